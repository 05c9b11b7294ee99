/*
 * Defines the starting state of the bills and how each action changes it. The requests listed in
 * `primaryActions` are handed to `primaryActionHandlers`, while `override` spells out the handlers
 * for the explainer's steps, the assistant's answers and the cleaning actions. An answer's start,
 * success and failure must carry the same question in `payload.type`, since that key ties the
 * three together.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type BillState, type QuestionFailure, type SmartBillFlow } from './types'

/**
 * `smartBillAIAnswerLoading` starts as false and `smartBillAIAnswerError` as null, not as records.
 * The handlers can still spread them, because spreading false or null adds no keys; other readers
 * have to allow for both shapes.
 */
export const initialState: BillState = {
  billDetails: {},
  billDetailsError: null,
  billDetailsLoading: null,
  billPaymentVoucher: null,
  billPaymentVoucherError: null,
  billPaymentVoucherLoading: false,
  billRateStages: {},
  billRateStagesError: null,
  billRateStagesLoading: false,
  bills: [],
  billsError: false,
  billsLoading: false,
  downloadBill: null,
  downloadBillError: null,
  downloadBillLoading: false,
  lastBill: null,
  lastBillError: false,
  lastBillLoading: false,
  paymentCoupon: null,
  paymentCouponError: false,
  paymentCouponLoading: false,
  smartBill: {},
  smartBillError: null,
  smartBillFlow: {},
  smartBillLoading: false,
  glossaryData: {},
  glossaryDataError: null,
  glossaryDataLoading: false,
  smartBillAIAnswer: {},
  smartBillAIAnswerError: null,
  smartBillAIAnswerLoading: false,
  smartBillAIQuestions: [],
  smartBillAIQuestionsError: null,
  smartBillAIQuestionsLoading: false,
  printedSmartBillFromUrl: null,
  printedSmartBillFromUrlError: null,
  printedSmartBillFromUrlLoading: false,
}

/**
 * Serves both directions, as the payload already holds the new step. The earlier flow is spread
 * first, so a payload of `{ currentSmartBillStep: 2 }` changes the step and keeps `externalId` and
 * `clientNumber`.
 */
const moveInFlow = (state: BillState, { payload }: SliceAction<Partial<SmartBillFlow>>) =>
  merge(state, { smartBillFlow: { ...state.smartBillFlow, ...payload } })

type AnswerAction<Answer> = SliceAction<{ type: string; answer: Answer }>

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<BillState>({
    primaryActions: [
      actions.GET_BILLS,
      actions.GET_LAST_BILL,
      actions.DOWNLOAD_BILL,
      actions.GET_SMART_BILL,
      actions.GET_BILL_DETAIL,
      actions.GET_BILL_RATE_STAGES,
      actions.GET_PAYMENT_COUPON,
      actions.DOWNLOAD_BILL_PAYMENT_VOUCHER,
      actions.GET_GLOSSARY_DATA,
      actions.GET_SMART_BILL_AI_ANSWER,
      actions.GET_SMART_BILL_AI_QUESTIONS,
      actions.GET_PRINTED_SMART_BILL_FROM_URL,
    ],
    override: {
      // Takes the payload as the flow without spreading the earlier one, so it has to be complete.
      [actions.INIT_SMART_BILL_FLOW]: (state, { payload }: SliceAction<SmartBillFlow>) =>
        merge(state, { smartBillFlow: payload }),
      [actions.SMART_BILL_NEXT_STEP]: moveInFlow,
      [actions.SMART_BILL_PREV_STEP]: moveInFlow,

      // Several questions can be open at once, so answers, errors and flags are kept by question.
      [actions.GET_SMART_BILL_AI_ANSWER]: (state, { payload }: SliceAction<{ type: string }>) =>
        payload
          ? merge(state, {
              smartBillAIAnswerLoading: { ...state.smartBillAIAnswerLoading, [payload.type]: true },
            })
          : state,
      // Clears the question's earlier error along with its flag, so a repeated question that now
      // succeeds doesn't show both. Other questions keep their entries.
      [actions.GET_SMART_BILL_AI_ANSWER_SUCCESS]: (state, { payload }: AnswerAction<string>) =>
        payload
          ? merge(state, {
              smartBillAIAnswer: { ...state.smartBillAIAnswer, [payload.type]: payload.answer },
              smartBillAIAnswerError: { ...state.smartBillAIAnswerError, [payload.type]: null },
              smartBillAIAnswerLoading: { ...state.smartBillAIAnswerLoading, [payload.type]: false },
            })
          : state,
      // An earlier answer to the question stays in `smartBillAIAnswer`; only the error and the
      // flag change.
      [actions.GET_SMART_BILL_AI_ANSWER_FAILURE]: (state, { payload }: AnswerAction<QuestionFailure>) =>
        payload
          ? merge(state, {
              smartBillAIAnswerError: { ...state.smartBillAIAnswerError, [payload.type]: payload.answer },
              smartBillAIAnswerLoading: { ...state.smartBillAIAnswerLoading, [payload.type]: false },
            })
          : state,
      // Goes back to the initial values. A success that is reduced after this would add its entry
      // again, which is why `resetSmartBillAIAnswers` abandons the requests first.
      [actions.CLEAN_SMART_BILL_AI_ANSWERS]: (state) =>
        merge(state, {
          smartBillAIAnswer: {},
          smartBillAIAnswerError: null,
          smartBillAIAnswerLoading: false,
        }),

      // Leaves `smartBillFlow` as it is, so the step and the bill's identifiers outlive the
      // content.
      [actions.CLEAN_SMART_BILL]: (state) =>
        merge(state, { smartBill: {}, smartBillError: null, smartBillLoading: false }),
      [actions.CLEAN_DOWNLOAD_SMARTBILL]: (state) =>
        merge(state, { printedSmartBillFromUrl: null, printedSmartBillFromUrlError: null }),
    },
  }),
)
