/** Letting other people act on an account. */
import { api } from './api'
import type { AsyncJobTicket } from './polling'

const DELEGATIONS = '/api/v1/delegations'
/** Delegating takes the backend its time, above all for many accounts. */
const LONG = { timeout: 210000 }

/** What a person may do with the account. */
export type ProfileCode = 0 | 1 | 2 | 3 | 'M'

export type AccountDelegation = {
  client_number?: string
  email: string
  first_name: string
  last_name: string
  document_type: string
  document_number: number
  relationship: string
  /** As text in most answers. */
  profile: string | number
}

export type DelegatedAccount = {
  account_id: number
  relationship?: string
  profile?: ProfileCode | string
}

export type DelegationRequest = {
  first_name: string
  email: string
  document_type: string
  document_number: string
  phone?: { number: string }
  gender?: string
  accounts: DelegatedAccount[]
}

export type DelegationChange = {
  account_id: number
  users: (Omit<AccountDelegation, 'client_number' | 'document_number' | 'profile'> & {
    document_number: string
    profile?: ProfileCode
  })[]
}

export type DelegationRemoval = {
  account_id: number
  /** Of whoever removes the person, to the account. */
  relationship?: string
  users: Pick<AccountDelegation, 'document_number' | 'document_type' | 'relationship' | 'profile'>[]
}

export const delegationService = {
  getDelegations: (accountId: number) =>
    api.get<AsyncJobTicket>(DELEGATIONS, { account_id: accountId }, LONG),
  createDelegation: (delegation: DelegationRequest, async: boolean) =>
    api.post<AsyncJobTicket>(DELEGATIONS, { ...delegation, async }, LONG),
  updateDelegation: (change: DelegationChange) => api.put<AsyncJobTicket>(DELEGATIONS, change, LONG),
  deleteDelegation: (removal: DelegationRemoval) =>
    api.delete<AsyncJobTicket>(DELEGATIONS, {}, { data: removal }),
}
