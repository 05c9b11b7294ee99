/** The state of payments: the flow in progress, outcomes, identifiers, vouchers, stored cards and histories. */
import type { Debt } from '@app/services/accountTypes'
import type {
  CardData,
  InterbankingVoucher,
  PaymentHistoryItem,
  PaymentIdentifier,
  Recharge,
  RechargeToken,
  SOSRechargeInfo,
  StoredCard,
} from '@app/services/payments/types'

import { createActions } from '../slices'

export type * from '@app/services/payments/types'

export const actions = createActions(
  '@@PAYMENT',
  [
    'GET_PAYMENTS',
    'GET_RECHARGES',
    'GET_PAYMENT_TOKEN',
    'PAYMENT_REQUEST',
    'PREPAID_RECHARGE',
    'PROCESS_PAYMENT_FIRSTDATA',
    'PROCESS_PAYMENT_MERCADOPAGO',
    'PROCESS_PAYMENT_PAGADITO',
    'PROCESS_PAYMENT_PAYWAY',
    'PROCESS_PAYMENT_RIPSA_BUTTON_SIMPLE',
    'GENERATE_RIPSA_QR',
    'GET_SOS_RECHARGE_INFO',
    'SOS_RECHARGE',
    'GET_INTERBANKING_VOUCHER',
    'CREATE_INTERBANKING_VOUCHER',
    'DELETE_INTERBANKING_VOUCHER',
    'NEW_PAYMENT_IDENTIFIER',
    'GET_TOKENIZED_CARDS',
    'DELETE_TOKENIZED_CARD',
    'GET_CARD_INFO',
  ],
  [
    'ADD_PAYMENT_FLOW_DATA',
    'CLEAN_PAYMENT_IDENTIFIER',
    'CLEAN_SOS_RECHARGE',
    'CLEAR_CARD_INFO',
    'CLEAR_CURRENT_PAYMENT_ERROR',
    'CLEAR_CURRENT_PAYMENT_FLOW',
    'CLEAR_INTERBANKING_VOUCHER',
    'DELETE_CURRENT_RECHARGES',
    'HIDE_INTERBANKING_MODAL',
    'INIT_PAYMENT_FLOW',
    'PAYMENT_FLOW_STEP_CHANGE',
    'PAYMENT_INIT',
  ],
)

/**
 * The payment in progress. It may hold a card's number and code while the customer pays:
 * it is emptied when the flow is left, and never logged, reported or kept on the device.
 */
export type PaymentFlowData = {
  /** Counted from 1. */
  currentStep?: number
  accountId?: number
  clientNumber?: string
  concept?: string
  amount?: number
  payableByInterbanking?: boolean
  signature?: string | null
  timestamp?: string | null
  debts?: readonly Debt[]
  paymentSelection?: string
  payment_method?: string
  /** A stored card, or the word that stands for a new one. */
  rememberedCard?: StoredCard | string
  securityCode?: string
  credit_card?: CardData
  payerCuit?: string
  /** The address at which the gateway's page ended. */
  summary_information?: { url?: string }
}

export type AccountFailure = { message: string; accountId?: number }
export type AmountOutcome = { amount?: string; message: string }
export type PaymentOutcome = AmountOutcome & { formCode?: string; title?: string }
export type FirstDataFailure = {
  errorMessage: string
  accountId?: number
  amount?: string
}
export type RechargeOutcome = AmountOutcome & { title?: string; token?: string; tokens?: RechargeToken[] }

export type PaymentState = {
  payments: PaymentHistoryItem[]
  paymentsLoading: boolean
  paymentsError: string | null
  recharges: Recharge[]
  rechargesLoading: boolean
  rechargesError: string | null
  paymentTokenLoading: boolean
  paymentTokenError: string | null
  paymentRequestLoading: boolean
  paymentRequestError: boolean | null
  prepaidRechargeLoading: boolean
  prepaidRechargeError: boolean | null
  /** The last card payment or recharge succeeded. */
  success: boolean
  /** The text of the last outcome. */
  message: string | null
  title?: string | null
  /** A form that the backend offers after a payment, such as the automatic debit's. */
  formCode?: string | null
  /** The code to type on the meter after a recharge. */
  token?: string | null
  tokens?: RechargeToken[] | null
  paymentIdentifier: PaymentIdentifier | null
  paymentIdentifierLoading: boolean
  paymentIdentifierError: string | null
  interbankingVoucher: InterbankingVoucher | null
  interbankingVoucherLoading: boolean
  interbankingVoucherError: string | null
  interbankingModal: boolean
  tokenizedCards: StoredCard[]
  tokenizedCardsLoading?: boolean
  tokenizedCardsError?: string | null
  deleteStoredCard?: { message?: string }
  deleteStoredCardLoading?: boolean
  deleteStoredCardError?: string | null
  cardInfo: { payment_method?: string } | null
  cardInfoLoading: boolean
  cardInfoError: unknown
  paymentFlowData: PaymentFlowData
  SOSRechargeInfo: SOSRechargeInfo
  SOSRechargeInfoLoading: boolean
  SOSRechargeInfoError: AccountFailure | null
  SOSRecharge: { message?: string; accountId?: number } | null
  SOSRechargeLoading: boolean
  SOSRechargeError: AccountFailure | null
  firstDataPayment?: string | null
  firstDataPaymentLoading?: boolean
  firstDataPaymentError?: FirstDataFailure | null
  mercadoPagoPayment?: PaymentIdentifier | null
  mercadoPagoPaymentLoading?: boolean
  mercadoPagoPaymentError?: AccountFailure | null
  ripsaQrTransferPayment?: PaymentIdentifier | null
  ripsaQrTransferPaymentLoading?: boolean
  ripsaQrTransferPaymentError?: string | null
}
