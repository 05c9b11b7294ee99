/** Claims about one bill: what was charged in it, or the consumption that it bills. */
import { api } from './api'
import type { AsyncJobTicket } from './polling'

/**
 * The values double as segments of the request path, and `as const` keeps them literal, so
 * ClaimType is exactly 'billing' | 'consumption'.
 */
export const CLAIMS = { BILLING: 'billing', CONSUMPTION: 'consumption' } as const
export type ClaimType = (typeof CLAIMS)[keyof typeof CLAIMS]

/** A billed period, by its bill. */
export type ClaimablePeriod = { external_id: string; period: string }

export type ClaimedLine = { concept: string; title: string; amount: number }

/**
 * Goes to the backend as the request body unchanged, so the field names here are those of the
 * endpoint.
 */
export type NewClaim = {
  client_number?: string
  bill_external_id?: string | null
  comments?: string
  claimed_lines?: readonly ClaimedLine[]
  /** Meter readings. */
  input_values?: { key: string; value: unknown }[]
}

/**
 * Ends in a slash because the claim type follows at once: 'billing' gives
 * /api/v1/commercial_claims/billing, and its check adds /validation. The type must therefore be
 * chosen before either call.
 */
const CLAIMS_PATH = '/api/v1/commercial_claims/'

export const commercialClaimService = {
  getClaimablePeriods: (clientNumber: string) =>
    api.get<AsyncJobTicket>('/api/v1/procedures/claimable_periods', { client_number: clientNumber }),
  // Sends only the client number and the bill, so it can run before any lines, comments or
  // readings are filled in.
  validateClaim: (clientNumber?: string, billExternalId?: string | null, type?: ClaimType | null) =>
    api.post<AsyncJobTicket>(`${CLAIMS_PATH}${type}/validation`, {
      client_number: clientNumber,
      bill_external_id: billExternalId,
    }),
  createClaim: (claim: NewClaim, type?: ClaimType | null) =>
    api.post<AsyncJobTicket>(`${CLAIMS_PATH}${type}`, claim),
}
