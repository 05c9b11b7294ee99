import { type Product, productService } from '@app/services/productService'

import { load } from '../requests'
import { actions } from './types'

export { actions } from './types'

/** What can be delivered to the address of the order that is being put together. */
const getProducts = () =>
  load<{ products?: Product[] } | null>({
    type: actions.GET_PRODUCTS,
    target: 'products',
    isQuiet: true,
    job: ({ auth, order }) =>
      productService.getProducts(
        auth.currentUser?.person_external_id,
        order.currentOrder.premise_external_id ?? undefined,
      ),
    toPayload: (answer) => answer?.products ?? [],
  })

export const actionCreators = { getProducts }
