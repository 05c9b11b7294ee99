/** The products that can be ordered: their record, and their endpoint. */
import type { Id } from './addressService'
import { api } from './api'
import type { AsyncJobTicket } from './polling'

type Priced = {
  name: string
  unit_price: number
  /** An earlier price, shown beside the one in force. */
  previous_price?: number | null
  discount_detail?: string | null
}

export type Product = Priced & {
  product_id: Id
  image_url?: string | null
  image_details_url?: string | null
  message?: string | null
  category?: { long_name?: string }
  subcategory?: string | null
  /** What can be added to it. */
  subproducts_options?: (Priced & { external_id: Id; description?: string })[]
}

export const productService = {
  getProducts: (person_external_id?: Id, premise_external_id?: Id) =>
    api.get<AsyncJobTicket>('/api/v1/products', { person_external_id, premise_external_id, available: true }),
}
