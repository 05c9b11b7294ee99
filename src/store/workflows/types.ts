import type { WorkflowRecord, WorkflowResponseItem } from '@app/services/workflowsService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@WORKFLOWS',
  [
    'GET_WORKFLOW',
    'CREATE_WORKFLOW_RESPONSE',
    'UPDATE_WORKFLOW_RESPONSE',
    'GET_WORKFLOW_RESPONSES',
    'GET_WORKFLOW_RESPONSE',
    'CANCEL_WORKFLOW_RESPONSE',
  ],
  ['SET_WORKFLOW_DISABLED'],
)

export type WorkflowsState = RequestState<{
  /** The one on screen. */
  workflow: WorkflowRecord | null
  /** What was begun for the current account. */
  workflowResponses: WorkflowResponseItem[]
}> & {
  /** A step has nothing to send yet. */
  disabled: boolean
  /** The account that the workflow on screen was opened for; another one may become the current one meanwhile. */
  accountId?: number
  /** When it was opened, to tell what it has begun from what was begun before. */
  openedAt?: number
}
