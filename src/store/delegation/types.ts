import type { AccountDelegation } from '@app/services/delegationService'

import { createActions } from '../slices'

export const actions = createActions('@@DELEGATE', [
  'DELEGATE_ACCOUNTS',
  'GET_DELEGATIONS',
  'UPDATE_DELEGATION',
  'DELETE_DELEGATION',
])

export type DelegationState = {
  delegations: AccountDelegation[] | null
  /** Whose delegations they are. */
  accountId?: number
  delegationsLoading: boolean
  delegationsError: string | null
  /** A delegation is being made, changed or removed. */
  delegateLoading: boolean
}
