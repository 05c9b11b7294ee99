import type { ClaimablePeriod, ClaimedLine, ClaimType } from '@app/services/commercialClaimService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@COMMERCIAL_CLAIMS',
  ['CREATE_CLAIM', 'GET_CLAIMABLE_PERIODS', 'INIT_NEW_CLAIM_FLOW', 'VALIDATE_CLAIM'],
  ['CLEAN_NEW_CLAIM_FLOW', 'UPDATE_CLAIM_FLOW', 'COMMERCIAL_CLAIM_FLOW_CONTEXT_RESTORE'],
)

/** The claim in progress. */
export type NewClaimFlow = {
  accountId?: number | null
  clientNumber?: string
  /** The disputed bill, and its period as the backend writes it. */
  externalId?: string | null
  period?: string | null
  claimType?: ClaimType | null
  claimedLines?: readonly ClaimedLine[]
  /** Meter readings by key. */
  inputValues?: Readonly<Record<string, unknown>>
  comments?: string
  /** False once the backend has refused the claim. */
  validClaim?: boolean
  validateClaimLoading?: boolean
  invalidClaimMsg?: string | null
  createClaimLoading?: boolean
  invalidCreationMsg?: string | null
  /** What the backend answered to the claim. */
  claimInfo?: { id?: number; external_id?: string; message?: string }
  /** The next clean leaves the flow as it is. */
  avoidCleanup?: boolean
}

export type CommercialClaimState = RequestState<{
  newClaimFlow: NewClaimFlow
  claimablePeriods: ClaimablePeriod[]
}> & {
  /** Whose periods they are. */
  claimablePeriodsOf?: string
}
