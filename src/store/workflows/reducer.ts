/*
 * Holds the workflow on screen and the list of those begun, with their loading and error state.
 * Shared handlers serve most requests, but the two that open a workflow start with `open`, which
 * clears the screen and records the account before the answer arrives. Later steps rely on that
 * record to find out what became of a lost answer.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type WorkflowsState } from './types'

export const initialState: WorkflowsState = {
  ...requestState({ workflow: null, workflowResponses: [] }),
  disabled: false,
}

type Opening = Pick<WorkflowsState, 'accountId' | 'openedAt'>

/** Whatever was on screen before has no place in the workflow that opens. */
const open = (state: WorkflowsState, { payload }: SliceAction<Opening>) =>
  merge(state, {
    accountId: payload?.accountId,
    openedAt: payload?.openedAt,
    disabled: false,
    workflow: null,
    workflowError: null,
    workflowLoading: true,
  })

export const reducer = sliceReducer<WorkflowsState>(
  initialState,
  primaryActionHandlers({
    primaryActions: [
      actions.GET_WORKFLOW,
      actions.CREATE_WORKFLOW_RESPONSE,
      actions.UPDATE_WORKFLOW_RESPONSE,
      actions.GET_WORKFLOW_RESPONSES,
      actions.GET_WORKFLOW_RESPONSE,
      actions.CANCEL_WORKFLOW_RESPONSE,
    ],
    override: {
      [actions.GET_WORKFLOW]: open,
      [actions.GET_WORKFLOW_RESPONSE]: open,
      // Only a literal `true` disables; a missing payload enables.
      [actions.SET_WORKFLOW_DISABLED]: (state, { payload }: SliceAction<boolean>) =>
        merge(state, { disabled: payload === true }),
    },
  }),
)
