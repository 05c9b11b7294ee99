/** Digital bills: one function per endpoint. */
import { api } from './api'
import type { ContactEmailsEntry } from './billTypes'
import type { AsyncJobTicket } from './polling'

/**
 * Calls that return an AsyncJobTicket need polling for their result. The terms come directly in
 * the answer, and getDownloadURL sends no request at all: it only puts an address together.
 */
export const ebillService = {
  // Both the whole answer and the address in it may be missing, so callers have to check for each.
  ebillingTermsAndConditions: () =>
    api.get<{ digital_bill_terms_and_conditions_url?: string } | null>(
      '/api/v1/utilities/digital_bill_terms_and_conditions',
    ),
  // All accounts travel in one request, and so share one job.
  updateMultipleEmails: (accounts: readonly ContactEmailsEntry[]) =>
    api.put<AsyncJobTicket>('/api/v2/accounts/contact_emails', { accounts }),
  /** The address of a bill that was made public under a token. */
  getDownloadURL: (token: string) =>
    `${api.getBaseURL()}/api/v1/bills/public_pdf?token=${encodeURIComponent(token)}`,
  getSentDigitalBills: (clientNumber: string) =>
    api.get<AsyncJobTicket>('/api/v1/procedures/sent_digital_bills', { client_number: clientNumber }),
  forwardDigitalBill: (clientNumber: string, billExternalId: string, emails: readonly string[]) =>
    api.post<AsyncJobTicket>('/api/v1/procedures/forward_digital_bill', {
      client_number: clientNumber,
      bill_external_id: billExternalId,
      emails,
    }),
}
