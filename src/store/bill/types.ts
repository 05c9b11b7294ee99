/** The state of the bills' slice, and the names of its actions. */
import type {
  Bill,
  BillDetailsRecord,
  BillQuestion,
  Glossary,
  PrintedDocument,
  RateStage,
  SmartBill,
} from '@app/services/billTypes'
import type { ErrorValue } from '@common/errors'

import { createActions } from '../slices'

export type * from '@app/services/billTypes'

export const actions = createActions(
  '@@BILL',
  [
    'GET_BILLS',
    'GET_LAST_BILL',
    'DOWNLOAD_BILL',
    'GET_SMART_BILL',
    'GET_BILL_DETAIL',
    'GET_BILL_RATE_STAGES',
    'GET_PAYMENT_COUPON',
    'DOWNLOAD_BILL_PAYMENT_VOUCHER',
    'GET_GLOSSARY_DATA',
    'GET_SMART_BILL_AI_ANSWER',
    'GET_SMART_BILL_AI_QUESTIONS',
    'GET_PRINTED_SMART_BILL_FROM_URL',
  ],
  [
    'INIT_SMART_BILL_FLOW',
    'SMART_BILL_NEXT_STEP',
    'SMART_BILL_PREV_STEP',
    'CLEAN_SMART_BILL_AI_ANSWERS',
    'CLEAN_SMART_BILL',
    'CLEAN_DOWNLOAD_SMARTBILL',
  ],
)

/** Which bill is being explained, and how far its explanation has got. */
export type SmartBillFlow = { externalId: string; clientNumber: string; currentSmartBillStep: number }

/** Why a question has no answer: what the backend says, or that the account has too few bills to ask. */
export type QuestionFailure = string | { errorType: string; error: string }

export type BillState = {
  billDetails: Partial<BillDetailsRecord>
  billDetailsError: string | null
  billDetailsLoading: boolean | null
  billPaymentVoucher?: null
  billPaymentVoucherError: string | null
  billPaymentVoucherLoading: boolean
  /** An empty record until the first load. */
  billRateStages: RateStage[] | Record<string, never>
  billRateStagesError: string | null
  billRateStagesLoading: boolean
  bills: Bill[]
  billsError: string | false | null
  billsLoading: boolean
  downloadBill?: null
  downloadBillError: string | null
  downloadBillLoading: boolean
  lastBill: Bill | null
  lastBillError: string | false | null
  lastBillLoading: boolean
  paymentCoupon: PrintedDocument | null
  paymentCouponError: ErrorValue | string | false | null | undefined
  paymentCouponLoading: boolean
  smartBill: SmartBill
  smartBillError: string | null
  smartBillFlow: Partial<SmartBillFlow>
  smartBillLoading: boolean
  glossaryData: Glossary
  glossaryDataError: string | null
  glossaryDataLoading: boolean
  /** By question, like its errors and loading flags. */
  smartBillAIAnswer: Record<string, string>
  smartBillAIAnswerError: Record<string, QuestionFailure | null> | null
  smartBillAIAnswerLoading: Record<string, boolean> | false
  smartBillAIQuestions: BillQuestion[]
  smartBillAIQuestionsError: string | null
  smartBillAIQuestionsLoading: boolean
  printedSmartBillFromUrl?: null
  printedSmartBillFromUrlError: string | null
  printedSmartBillFromUrlLoading: boolean
}
