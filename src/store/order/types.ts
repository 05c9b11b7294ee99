import type {
  BenefitProduct,
  GatewayPageData,
  Order,
  OrderDraft,
  OrderPaymentMethod,
  PaymentIdentification,
  StoredPaymentMethod,
  StoredPaymentMethods,
} from '@app/services/orderService'
import type { ErrorValue } from '@common/errors'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@ORDER',
  [
    'GET_ORDER',
    'GET_ORDERS',
    'DELETE_ORDER',
    'VALIDATE_ORDER',
    'GET_PAYMENT_METHODS',
    'GET_STORED_PAYMENT_METHODS',
    'GET_STORED_PAYMENT_METHOD',
    'GET_BENEFITS',
    'SIMULATE_ORDER',
    'GENERATE_ORDER',
    'GENERATE_PAYMENT_IDENTIFIER',
    'PAY_ORDER',
    'ADD_PAYMENT_METHOD',
    'ADD_VOUCHER',
    'DELETE_PAYMENT_METHOD',
    'VALIDATE_DOCUMENT_NUMBER',
    'TRANSFER_PAYMENT_METHOD',
    'CANCEL_TRANSFER',
  ],
  [
    'SET_CURRENT_ADDRESS',
    'CLEAN_CURRENT_ADDRESS',
    'SET_PRODUCT',
    'CLEAN_CURRENT_PRODUCTS',
    'SET_CURRENT_PAYMENT_METHOD',
    'CLEAN_CURRENT_PAYMENT_METHOD',
    'SET_CURRENT_STORED_PAYMENT_METHOD',
    'CLEAN_CURRENT_STORED_PAYMENT_METHOD',
    'SET_CURRENT_BENEFIT',
    'CLEAN_CURRENT_BENEFIT',
    'CLEAN_CURRENT_SIMULATION',
  ],
)

/** For targets whose error is what the backend sent. */
export const keepError = (error: ErrorValue) => error

/** What the backend says about a change that it has made. */
export type Outcome = { message?: string }

/** Their errors are texts for the customer. */
export type Told = {
  order: Partial<Order>
  orders: Order[]
  /** Never written: what a simulation answers goes into the draft. */
  simulateOrder: null
  generateOrder: Order | null
}

/** Their errors are what the backend sent, from which screens read codes and details too. */
export type Raw = {
  /** The text of the last cancellation that went through. */
  cancelOrder: string | null
  /** Whether the customer may place an order. */
  validateOrder: boolean
  validateDocumentNumber: Outcome | null
  paymentMethods: OrderPaymentMethod[]
  storedPaymentMethods: Partial<StoredPaymentMethods>
  storedPaymentMethod: Partial<StoredPaymentMethod>
  benefits: BenefitProduct[]
  generatePaymentIdentifier: PaymentIdentification | null
  payOrder: Outcome | null
  addPaymentMethod: GatewayPageData | null
  addVoucher: Outcome | null
  deletePaymentMethod: Outcome | null
  transferPaymentMethod: Record<string, unknown>
  cancelTransfer: Outcome | null
}

export type OrderState = RequestState<Told> &
  RequestState<Raw, ErrorValue> & {
    /** The one chosen to pay the draft. */
    currentStoredPaymentMethod: Partial<StoredPaymentMethod>
    currentOrder: OrderDraft
  }
