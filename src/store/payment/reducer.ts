/*
 * Computes the next payment state from the current one and an action, starting from initialState.
 * Requests listed in primaryActions go to the handlers that primaryActionHandlers builds, and the
 * override map spells out those that store more or store it differently. The kinds of payment keep
 * their own loading and error fields but share success and message, so those two describe the
 * latest outcome, whichever kind it was. The data that the customer enters gathers in
 * paymentFlowData: an init action begins it, step changes add to it, and
 * CLEAR_CURRENT_PAYMENT_FLOW empties it.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import {
  type AmountOutcome,
  actions,
  type FirstDataFailure,
  type PaymentFlowData,
  type PaymentIdentifier,
  type PaymentOutcome,
  type PaymentState,
  type RechargeOutcome,
} from './types'

/**
 * Spread into initialState and merged again by CLEAN_SOS_RECHARGE, so cleaning gives these six
 * fields exactly their starting values. A new field of the emergency recharge belongs here, or
 * cleaning will miss it.
 */
const emergencyRecharge = {
  SOSRechargeInfo: {},
  SOSRechargeInfoLoading: false,
  SOSRechargeInfoError: null,
  SOSRecharge: null,
  SOSRechargeLoading: false,
  SOSRechargeError: null,
}

/**
 * Fields that PaymentState marks as optional, such as token, tokens and the mercadoPagoPayment
 * ones, have no entry here and read as undefined until a handler sets them.
 */
export const initialState: PaymentState = {
  payments: [],
  paymentsLoading: false,
  paymentsError: null,
  recharges: [],
  rechargesLoading: false,
  rechargesError: null,
  paymentTokenLoading: false,
  paymentTokenError: null,
  paymentRequestLoading: false,
  paymentRequestError: null,
  prepaidRechargeLoading: false,
  prepaidRechargeError: null,
  success: false,
  message: null,
  title: null,
  formCode: null,
  firstDataPayment: null,
  firstDataPaymentLoading: false,
  firstDataPaymentError: null,
  ripsaQrTransferPayment: null,
  ripsaQrTransferPaymentLoading: false,
  ripsaQrTransferPaymentError: null,
  paymentIdentifier: null,
  paymentIdentifierLoading: false,
  paymentIdentifierError: null,
  interbankingVoucher: null,
  interbankingVoucherLoading: false,
  interbankingVoucherError: null,
  interbankingModal: false,
  tokenizedCards: [],
  cardInfo: null,
  cardInfoLoading: false,
  cardInfoError: false,
  paymentFlowData: {},
  ...emergencyRecharge,
}

/**
 * Builds the flow data from the payload alone, without spreading the earlier data as addToFlow
 * does. A missing payload spreads to an empty object.
 */
const startFlow = (state: PaymentState, { payload }: SliceAction<PaymentFlowData>) =>
  merge(state, { paymentFlowData: { ...payload } })

/**
 * Keys of the payload win and the others stay: { currentStep: 1, amount: 100 } with a payload of {
 * currentStep: 2 } gives { currentStep: 2, amount: 100 }.
 */
const addToFlow = (state: PaymentState, { payload }: SliceAction<PaymentFlowData>) =>
  merge(state, { paymentFlowData: { ...state.paymentFlowData, ...payload } })

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<PaymentState>({
    primaryActions: [
      actions.GET_PAYMENTS,
      actions.GET_RECHARGES,
      actions.GET_PAYMENT_TOKEN,
      actions.PROCESS_PAYMENT_FIRSTDATA,
      actions.PROCESS_PAYMENT_MERCADOPAGO,
      actions.GENERATE_RIPSA_QR,
      actions.GET_SOS_RECHARGE_INFO,
      actions.SOS_RECHARGE,
      actions.GET_INTERBANKING_VOUCHER,
      actions.CREATE_INTERBANKING_VOUCHER,
      actions.DELETE_INTERBANKING_VOUCHER,
      actions.NEW_PAYMENT_IDENTIFIER,
      actions.GET_TOKENIZED_CARDS,
      actions.DELETE_TOKENIZED_CARD,
      actions.GET_CARD_INFO,
    ],
    override: {
      // PAYMENT_REQUEST and PREPAID_RECHARGE are not in primaryActions, so their start, success
      // and failure are all written out here. The shared success flag falls at the start,
      // otherwise the previous payment's success would show while this one runs.
      [actions.PAYMENT_REQUEST]: (state) => merge(state, { paymentRequestLoading: true, success: false }),
      // Only message is turned into null when absent; formCode and title are passed on as they
      // come, undefined included.
      [actions.PAYMENT_REQUEST_SUCCESS]: (state, { payload }: SliceAction<PaymentOutcome>) =>
        merge(state, {
          message: payload?.message ?? null,
          formCode: payload?.formCode,
          title: payload?.title,
          paymentRequestLoading: false,
          success: true,
        }),
      // The error is a bare flag here; the text for the customer goes to the shared message.
      [actions.PAYMENT_REQUEST_FAILURE]: (state, { payload }: SliceAction<AmountOutcome>) =>
        merge(state, {
          message: payload?.message ?? null,
          paymentRequestLoading: false,
          paymentRequestError: true,
          success: false,
        }),
      // A recharge that fails after an earlier success must not pass for one that succeeded.
      [actions.PREPAID_RECHARGE]: (state) => merge(state, { prepaidRechargeLoading: true, success: false }),
      // A recharge may bring one token or a list of them. Both stay in the state after the
      // outcome, until CLEAR_CURRENT_PAYMENT_FLOW sets them to null.
      [actions.PREPAID_RECHARGE_SUCCESS]: (state, { payload }: SliceAction<RechargeOutcome>) =>
        merge(state, {
          message: payload?.message ?? null,
          title: payload?.title,
          token: payload?.token,
          tokens: payload?.tokens,
          prepaidRechargeLoading: false,
          success: true,
        }),
      // As with a failed payment request, the error is a flag and the text lands in message.
      [actions.PREPAID_RECHARGE_FAILURE]: (state, { payload }: SliceAction<AmountOutcome>) =>
        merge(state, {
          message: payload?.message ?? null,
          prepaidRechargeLoading: false,
          prepaidRechargeError: true,
          success: false,
        }),
      // The token itself is used once and not kept.
      [actions.GET_PAYMENT_TOKEN_SUCCESS]: (state) =>
        merge(state, { paymentTokenLoading: false, paymentTokenError: null }),
      // Unlike the two flags above, paymentTokenError holds the text itself, the same one that
      // goes to message.
      [actions.GET_PAYMENT_TOKEN_FAILURE]: (state, { payload }: SliceAction<AmountOutcome>) =>
        merge(state, {
          message: payload?.message ?? null,
          paymentTokenLoading: false,
          paymentTokenError: payload?.message ?? null,
          success: false,
        }),
      // Lowers the success flag as well, because the failure handler of this action leaves it
      // alone.
      [actions.PROCESS_PAYMENT_FIRSTDATA]: (state) =>
        merge(state, { firstDataPaymentLoading: true, success: false }),
      // The payload is a plain string that serves twice: as the result of the payment and as the
      // message.
      [actions.PROCESS_PAYMENT_FIRSTDATA_SUCCESS]: (state, { payload }: SliceAction<string>) =>
        merge(state, {
          firstDataPayment: payload,
          firstDataPaymentLoading: false,
          firstDataPaymentError: null,
          message: payload ?? null,
          success: true,
        }),
      // Keeps the whole failure, with its account and amount, and copies only errorMessage into
      // message.
      [actions.PROCESS_PAYMENT_FIRSTDATA_FAILURE]: (state, { payload }: SliceAction<FirstDataFailure>) =>
        merge(state, {
          firstDataPaymentLoading: false,
          firstDataPaymentError: payload,
          message: payload?.errorMessage ?? null,
        }),
      // Takes nothing from the answer: it ends the loading and raises the modal, which stays up
      // until HIDE_INTERBANKING_MODAL.
      [actions.CREATE_INTERBANKING_VOUCHER_SUCCESS]: (state) =>
        merge(state, { interbankingVoucherLoading: false, interbankingModal: true }),
      // The answer is stored both as the QR payment and as the general paymentIdentifier.
      // CLEAN_PAYMENT_IDENTIFIER later clears only the second.
      [actions.GENERATE_RIPSA_QR_SUCCESS]: (state, { payload }: SliceAction<PaymentIdentifier>) =>
        merge(state, {
          ripsaQrTransferPayment: payload,
          ripsaQrTransferPaymentLoading: false,
          ripsaQrTransferPaymentError: null,
          paymentIdentifier: payload ?? null,
          paymentIdentifierError: null,
        }),
      // Drops the identifier, so one from an earlier payment is not shown beside this error.
      [actions.GENERATE_RIPSA_QR_FAILURE]: (state, { payload }: SliceAction<{ message: string }>) =>
        merge(state, {
          ripsaQrTransferPaymentError: payload?.message,
          ripsaQrTransferPaymentLoading: false,
          paymentIdentifier: null,
          paymentIdentifierError: payload?.message ?? null,
        }),
      // What another account may ask for must not pass for this one's.
      [actions.GET_SOS_RECHARGE_INFO]: (state) =>
        merge(state, { SOSRechargeInfo: {}, SOSRechargeInfoLoading: true, SOSRechargeInfoError: null }),
      // Empties only the list; the loading and error fields of the recharges keep their values.
      [actions.DELETE_CURRENT_RECHARGES]: (state) => merge(state, { recharges: [] }),
      [actions.CLEAN_SOS_RECHARGE]: (state) => merge(state, emergencyRecharge),
      // Starts the flow as INIT_PAYMENT_FLOW does, and also lowers success, so a new payment does
      // not open with the outcome of the last one.
      [actions.PAYMENT_INIT]: (state, action: SliceAction<PaymentFlowData>) =>
        merge(startFlow(state, action), { success: false }),
      [actions.INIT_PAYMENT_FLOW]: startFlow,
      [actions.PAYMENT_FLOW_STEP_CHANGE]: addToFlow,
      [actions.ADD_PAYMENT_FLOW_DATA]: addToFlow,
      // Leaves an empty object, not the null of initialState, so a reader has to look at the
      // voucher's fields and not only test for null.
      [actions.CLEAR_INTERBANKING_VOUCHER]: (state) =>
        merge(state, { interbankingVoucher: {}, interbankingVoucherError: null }),
      // Drops what the customer entered, card data included, along with the form and tokens of the
      // outcome. The texts in message and title stay.
      [actions.CLEAR_CURRENT_PAYMENT_FLOW]: (state) =>
        merge(state, { formCode: null, paymentFlowData: {}, success: false, token: null, tokens: null }),
      // paymentRequestError and prepaidRechargeError go back to null here; the start or the
      // success of a new request does not touch them.
      [actions.CLEAR_CURRENT_PAYMENT_ERROR]: (state) =>
        merge(state, { paymentTokenError: null, paymentRequestError: null, prepaidRechargeError: null }),
      [actions.HIDE_INTERBANKING_MODAL]: (state) => merge(state, { interbankingModal: false }),
      [actions.CLEAN_PAYMENT_IDENTIFIER]: (state) =>
        merge(state, { paymentIdentifier: null, paymentIdentifierError: null }),
      [actions.CLEAR_CARD_INFO]: (state) => merge(state, { cardInfo: null, cardInfoError: null }),
    },
  }),
)
