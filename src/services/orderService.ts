/** Orders of delivered products, how they are paid, and digital vouchers: their records, and one function per endpoint. */
import { Platform } from 'react-native'

import { buildKeys } from '@app/config/buildKeys'

import type { CompleteAddress, Id } from './addressService'
import { api } from './api'
import type { AsyncJobTicket } from './polling'

/** The words that the backend uses for an order's status. */
export const STATUS_CONFIRMED = 'confirmed'
export const STATUS_IN_PROGRESS = 'in_progress'
export const STATUS_SHIPPED = 'shipped'
export const STATUS_CANCELED = 'cancelled'
export const ONGOING_STATUSES: readonly string[] = [STATUS_CONFIRMED, STATUS_IN_PROGRESS]
export const FINISHED_STATUSES: readonly string[] = [STATUS_CANCELED, STATUS_SHIPPED]

/** Kinds of lists of orders. */
export const ONGOING = 'ongoing'
export const FINISHED = 'finished'

/** Orders name a product by the first id, the catalogue by the second. */
export type OrderSubproduct = {
  subproduct_external_id?: Id
  external_id?: Id
  name?: string
  quantity?: number
  unit_price?: number
  description?: string
  discount_detail?: string | null
  previous_price?: number | string | null
}
export type OrderProduct = {
  product_external_id?: Id
  product_id?: Id
  name?: string
  quantity?: number
  unit_price?: number
  /** What the whole line costs: the first in a priced draft, the second in an order that was placed. */
  amount?: number
  total_amount?: number
  image_url?: string | null
  image_details_url?: string | null
  subproducts?: OrderSubproduct[]
}

export type OrderBenefit = { product_external_id?: Id; benefit_code?: string; benefit_category?: string }

export type OrderSummaryDetails = {
  original_amount?: number
  discount_amount?: number
  payment_amount?: number
}

/** A way to pay that the backend offers for an order. */
export type OrderPaymentMethod = { code: string; name: string; icon_url?: string | null; message?: string }
export type ChosenPaymentMethod = Partial<Pick<OrderPaymentMethod, 'code' | 'name'>>

export type Order = {
  order_id: number
  status?: string
  status_description?: string
  status_history?: {
    status?: string
    status_description?: string
    events?: { message?: string; datetime?: string }[]
  }[]
  estimated_delivery_date?: { start_date?: string | null; end_date?: string | null }
  resolution_date?: string | null
  cancellable?: boolean
  cancellation_reason?: string | null
  observation?: string | null
  delayed_order?: boolean
  delivery_responsible?: { company?: string; full_name?: string } | null
  payment_method?: ChosenPaymentMethod
  address?: string
  complete_address?: CompleteAddress
  premise_external_id?: Id
  person_external_id?: Id
  simulation_external_id?: Id
  products?: OrderProduct[]
  benefits?: OrderBenefit[]
  summary_details?: OrderSummaryDetails
}

/** The order that is being put together. */
export type OrderDraft = {
  premise_external_id: Id | null
  address: string | null
  complete_address: CompleteAddress
  products: OrderProduct[]
  benefits: OrderBenefit[]
  payment_method: ChosenPaymentMethod
  summary_details: OrderSummaryDetails
  /** Both come with the first simulation. */
  person_external_id?: Id
  simulation_external_id?: Id
}

export type OrderSimulation = Partial<OrderDraft>

/** A card, an account or a digital voucher that a gateway keeps for the customer. */
export type StoredPaymentMethod = {
  stored_payment_method_token: string
  type?: string
  status?: string
  status_label?: string
  attributes?: Record<string, unknown>
  /** The page of the list that it came with. */
  page?: number
}
export type StoredPaymentMethods = {
  stored_payment_methods?: StoredPaymentMethod[]
  /** None on the last page. */
  next_page?: number | null
  metadata?: Record<string, unknown>
}

/** What a gateway needs to take the payment of an order, or a new card. */
export type GatewayPageData = {
  token?: string
  url_webpay?: string
  external_token?: string
  redirect_url?: string
}
export type PaymentIdentification = GatewayPageData & { external_payment_id: string }

/** A discount, or what the customer is entitled to, for a product of the draft. */
export type BenefitProduct = {
  product_external_id: Id
  name?: string
  benefit: {
    benefit_code: string
    benefit_category: string
    type?: 'PERCENT' | 'FIXED'
    value?: number
  }
}

type Person = { person_external_id?: Id }

const ORDERS = 'api/v1/orders'
const PAYMENTS = 'api/v1/payments'

const part = (value: Id) => encodeURIComponent(value)
const storedMethodsOf = (gateway: string) => `${PAYMENTS}/${part(gateway)}/stored_methods`

/** The gateway returns here. It reads one value, `data`, with the three pairs in it. */
const confirmationAddress = (gateway: string, person_external_id?: Id) =>
  [
    `${buildKeys.API_BASE_URL}/${PAYMENTS}/${gateway}/confirm_inscription?data=utility_id=${buildKeys.UTILITY_ID}`,
    `channel=${Platform.OS === 'android' ? 'mobile_android' : 'mobile_ios'}`,
    `external_id=${person_external_id}`,
  ].join('?')

export const orderService = {
  getOrder: ({ order_id, person_external_id }: Person & { order_id: Id }) =>
    api.get<AsyncJobTicket>(`${ORDERS}/${part(order_id)}`, { person_external_id }),
  getOrders: ({ person_external_id }: Person) => api.get<AsyncJobTicket>(ORDERS, { person_external_id }),
  cancelOrder: ({ orderId, ...body }: { orderId: Id; reason: string; observations?: string }) =>
    api.put<AsyncJobTicket>(`${ORDERS}/${part(orderId)}/cancelation`, body),
  validateOrder: (person_external_id?: Id) =>
    api.post<AsyncJobTicket>(`${ORDERS}/validation`, { person_external_id }),
  simulateOrder: ({ order }: { order: object }) =>
    api.post<AsyncJobTicket>(`${ORDERS}/simulation`, { ...order }),
  generateOrder: ({ order }: { order: OrderDraft }) => api.post<AsyncJobTicket>(ORDERS, { ...order }),

  getPaymentMethods: ({ simulation_external_id }: { simulation_external_id?: Id }) =>
    api.get<AsyncJobTicket>('api/v1/payment_methods', { simulation_id: simulation_external_id }),
  getBenefits: ({
    benefit_code,
    simulation_external_id,
  }: {
    simulation_external_id?: Id
    benefit_code?: string
  }) =>
    api.get<AsyncJobTicket>('api/v1/benefits/products', {
      simulation_id: simulation_external_id,
      benefit_code,
    }),
  generatePaymentIdentifier: ({
    amount,
    gateway,
    order_id,
    person_external_id,
  }: Person & { gateway?: string; amount?: number; order_id: Id }) =>
    api.post<AsyncJobTicket>(`${PAYMENTS}/payment_identification`, {
      gateway,
      items: [{ amount, concept: 'pedido', id: order_id }],
      user_external_id: person_external_id,
    }),
  payOrder: (payment: { payment_identification: string; token?: string; user_id?: Id }) =>
    api.post<AsyncJobTicket>(PAYMENTS, payment),

  getStoredPaymentMethods: (
    gateway: string,
    { filters, ...pages }: { page?: number; page_size?: number; filters?: Record<string, unknown> } = {},
  ) => api.get<AsyncJobTicket>(storedMethodsOf(gateway), { ...pages, ...filters }),
  getStoredPaymentMethod: ({
    gateway,
    id,
    premiseId,
  }: {
    gateway: string
    id: string
    premiseId?: Id | null
  }) =>
    api.get<AsyncJobTicket>(`${storedMethodsOf(gateway)}/${part(id)}`, {
      address_id: premiseId ?? undefined,
    }),
  /** Some gateways answer at once instead of starting a job. */
  addPaymentMethod: (gateway: string, person_external_id?: Id, values: object = {}) =>
    api.post<AsyncJobTicket | GatewayPageData>(`${PAYMENTS}/${part(gateway)}/method_inscription`, {
      url: confirmationAddress(gateway, person_external_id),
      values,
    }),
  addVoucher: (gateway: string, inscription_token: string) =>
    api.post<AsyncJobTicket>(`${PAYMENTS}/${part(gateway)}/confirm_inscription`, { inscription_token }),
  deletePaymentMethod: ({
    gateway,
    stored_payment_method_token,
  }: {
    gateway: string
    stored_payment_method_token: string
  }) => api.delete<AsyncJobTicket>(storedMethodsOf(gateway), { stored_payment_method_token }),
  transferPaymentMethod: ({
    email,
    first_name,
    gateway,
    name,
    token,
  }: {
    gateway: string
    token: string
    email: string
    first_name?: string
    name?: string
  }) =>
    api.post<AsyncJobTicket>(`${storedMethodsOf(gateway)}/${part(token)}/transfer`, {
      email,
      name: first_name || name,
    }),
  cancelTransfer: ({ gateway, id }: { gateway: string; id: string }) =>
    api.delete<AsyncJobTicket>(`${storedMethodsOf(gateway)}/${part(id)}/cancel_transfer`),

  /** The customer's second document, by which benefits are granted. */
  validateDocumentNumber: (body: object) => api.put<AsyncJobTicket>('api/v1/users', body),
}
