/** Bills: one function per endpoint, and the addresses of the documents that are fetched as they are. */
import { api } from './api'
import type { BillFormat, BillQuestion, BillQuestionBody, Glossary } from './billTypes'
import type { AsyncJobTicket } from './polling'

/**
 * These are also the keys of getPaymentCoupon, so a caller can pick the endpoint with
 * getPaymentCoupon[version](body).
 */
export type CouponVersion = 'V1' | 'V2'

/** A coupon for an amount ("V1"), or for the debts that a workflow has chosen ("V2"). */
export type CouponBody =
  | { client_number: string; amount: number }
  | { email: string; items: readonly object[]; total_amount: number }

/**
 * Only builds the full address and requests nothing. Both values are encoded because a raw "&" or
 * "#" would break the query: "12&3" becomes "12%263".
 */
const documentAddress = (path: string, clientNumber: string, externalId: string) =>
  `${api.getBaseURL()}/api/v1/bills/${path}?client_number=${encodeURIComponent(clientNumber)}&external_id=${encodeURIComponent(externalId)}`

export const billsService = {
  getBills: (accountId: number) =>
    api.get<AsyncJobTicket>(`/api/v1/accounts/${encodeURIComponent(accountId)}/bills/async`),
  getLastBill: (clientNumber: string) =>
    api.get<AsyncJobTicket>('/api/v1/accounts/bills/last', { client_number: clientNumber }),
  getBillDetails: (billExternalId: string, clientNumber?: string) =>
    api.get<AsyncJobTicket>('/api/v1/bills/bill_detail', {
      bill_external_id: billExternalId,
      client_number: clientNumber,
    }),
  getSmartBill: (billExternalId?: string) =>
    api.get<AsyncJobTicket>('api/v1/bills/smart_bill', { bill_external_id: billExternalId }),
  getBillRateStages: (billExternalId: string) =>
    api.get<AsyncJobTicket>('api/v1/bills/rate_stages', { bill_external_id: billExternalId }),

  // Without a format, or with an empty one, bill_format is left out altogether and the choice is
  // the backend's. The answer is a job's ticket, unlike getDownloadURL, which gives an address at
  // once.
  getDownloadBill: (clientNumber: string, externalId: string, format?: BillFormat | string) =>
    api.get<AsyncJobTicket>('/api/v1/bills/printed_bill', {
      client_number: clientNumber,
      external_id: externalId,
      ...(format ? { bill_format: format } : {}),
    }),
  getPrintedSmartBill: (externalId: string) =>
    api.get<AsyncJobTicket>('/api/v2/bills/printed_smart_bill', { external_id: externalId }),
  getPaymentCoupon: {
    // The type accepts either body for either version, so the caller must pair them: client_number
    // and amount here, items and total_amount for V2.
    V1: (body: CouponBody) => api.post<AsyncJobTicket>('api/v1/bills/payment_document', body),
    V2: (body: CouponBody) => api.post<AsyncJobTicket>('api/v2/payments/payment_coupon', body),
  },

  // Answers with the glossary itself rather than a ticket, and callers must allow for undefined.
  getGlossaryData: (delinquency: boolean, normalizedRate?: string) =>
    api.get<Glossary | undefined>('/api/v1/bills/smart_bill/glossary', {
      normalized_rate: normalizedRate,
      delinquency,
    }),
  getSmartBillAIQuestions: () => api.get<BillQuestion[]>('/api/v1/smart_bill_questions/faqs'),
  // The body's fields bear the names that a question lists in faq_required_params, so that list
  // tells which ones to fill.
  getSmartBillAIAnswer: (type: string | number, body: BillQuestionBody) =>
    api.post<AsyncJobTicket>(`/api/v1/smart_bill_questions/${encodeURIComponent(type)}`, body),

  getDownloadURL: (clientNumber: string, externalId: string) =>
    documentAddress('pdf', clientNumber, externalId),
  // Differs from getDownloadURL only in the path; neither sends the session's headers, which is
  // left to whoever fetches the address.
  getPaymentVoucher: (clientNumber: string, externalId: string) =>
    documentAddress('payment_document_pdf', clientNumber, externalId),
}
