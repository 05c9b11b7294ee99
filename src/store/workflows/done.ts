/** What became of an answer whose own answer got lost. */
import { Polling } from '@app/services/polling'
import {
  type WorkflowRecord,
  type WorkflowResponse,
  type WorkflowResponseItem,
  workflowsService,
} from '@app/services/workflowsService'

import { isFormPending } from '../forms/selectors'
import type { Answer } from '../requests'

const read = (id: number) => Polling.handle<WorkflowResponse>(workflowsService.getWorkflowResponse(id))

const list = (accountId: number) =>
  Polling.handle<{ workflow_responses?: WorkflowResponseItem[] }>(
    workflowsService.getWorkflowResponses(accountId),
  )

/** Whatever was begun since the workflow was opened is what its first step has begun. */
export async function findBegun(
  code: string,
  accountId: number | undefined,
  openedAt = Infinity,
): Promise<Answer<WorkflowResponse>> {
  if (accountId === undefined) return {}
  const { data, error } = await list(accountId)
  if (error) return { error }
  const begun = data.workflow_responses?.find(
    ({ created_at, workflow_code }) => workflow_code === code && Date.parse(created_at ?? '') > openedAt,
  )
  return begun ? read(begun.id) : {}
}

const stepOf = (workflow: WorkflowRecord | null) =>
  workflow && 'current_step' in workflow
    ? JSON.stringify([workflow.current_step.name, workflow.current_step.form.code])
    : undefined

/** A workflow that has gone on from the step that was answered. */
export async function findAnswered(
  id: number,
  answered: WorkflowRecord | null,
): Promise<Answer<WorkflowResponse>> {
  const { data, error } = await read(id)
  if (error) return { error }
  return { data: stepOf(data) === stepOf(answered) ? undefined : data }
}

export async function findCancelled(id: number, accountId: number): Promise<Answer<object>> {
  const { data, error } = await list(accountId)
  if (error) return { error }
  const isOpen = data.workflow_responses?.some((item) => item.id === id && isFormPending(item))
  return { data: isOpen ? undefined : {} }
}
