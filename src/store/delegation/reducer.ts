/*
 * Keeps the delegations of one account, and one flag for the changes made to them. The primary
 * actions are the types that remain once those ending in `_SUCCESS` or `_FAILURE` are filtered
 * out. Loading the same account again keeps its list during the refresh, while another account
 * empties it at once.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type DelegationState } from './types'

export const initialState: DelegationState = {
  delegations: null,
  delegationsLoading: false,
  delegationsError: null,
  delegateLoading: false,
}

export const reducer = sliceReducer<DelegationState>(
  initialState,
  primaryActionHandlers({
    primaryActions: Object.values(actions).filter((type) => !/_(SUCCESS|FAILURE)$/.test(type)),
    override: {
      // People of another account must not be taken for this one's, not even when the request fails.
      [actions.GET_DELEGATIONS]: (state, { payload: accountId }: SliceAction<number>) =>
        merge(state, {
          accountId,
          delegations: state.accountId === accountId ? state.delegations : null,
          delegationsLoading: true,
          delegationsError: null,
        }),
    },
  }),
)
