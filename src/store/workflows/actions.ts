/** Procedures that the backend leads step by step. */
import { StackActions } from '@react-navigation/native'

import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { formService } from '@app/services/formService'
import type { FormField, ResponseInputValues } from '@app/services/formTypes'
import { logException } from '@app/services/logger'
import { Polling } from '@app/services/polling'
import {
  type WorkflowDefinition,
  type WorkflowRecord,
  type WorkflowResponse,
  type WorkflowResponseItem,
  workflowsService,
} from '@app/services/workflowsService'

import { actionCreators as alertModal } from '../alertModal/actions'
import { type Answer, type Callbacks, load, submit } from '../requests'
import type { AppThunk, RootState } from '../types'
import { findAnswered, findBegun, findCancelled } from './done'
import { toInputValues } from './inputValues'
import { paidResponses } from './paidResponses'
import { actions } from './types'

export { actions } from './types'

type Values = Readonly<Record<string, unknown>>

const target = 'workflow'

type Opening = {
  code: string
  title?: string
  /** In place of the current account. */
  accountId?: number | null
  /** What the header's arrow does, where it doesn't lead back. */
  goToDashboard?: () => void
  /** The screen that asks has nothing of its own to come back to. */
  replaces?: boolean
}

/** Opens a workflow at its first step, for the current account. */
const getWorkflow =
  ({ accountId, code, replaces = false, ...params }: Opening): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const { accounts, currentAccount } = getState().account
    const account = accounts.find(({ id }) => id === accountId) ?? currentAccount
    if (replaces) navigation.dispatch(StackActions.replace(ROUTES.WorkflowProcedure, params))
    else navigation.navigate(ROUTES.WorkflowProcedure, params)
    await dispatch(
      load<WorkflowDefinition>({
        type: actions.GET_WORKFLOW,
        target,
        payload: { accountId: account?.id, openedAt: Date.now() },
        job: () => workflowsService.getWorkflow(code, account?.client_number),
        onFailure: (opened) => opened.navigation.goBack(),
      }),
    )
  }

type Sending = {
  type: 'CREATE_WORKFLOW_RESPONSE' | 'UPDATE_WORKFLOW_RESPONSE'
  values: Values
  /** With fields, the values travel under their keys. */
  fields?: readonly FormField[]
  send: (inputValues: ResponseInputValues) => ReturnType<typeof workflowsService.updateWorkflowResponse>
  findDone: (state: RootState) => Promise<Answer<WorkflowResponse>>
  onAnswer?: Callbacks<WorkflowResponse>['onAnswer']
}

/** Answers the step on screen. What the backend refuses stays there, with everything that was filled in. */
const answerStep = ({ fields, send, type, values, ...request }: Sending) =>
  submit<WorkflowResponse>({
    ...request,
    type: actions[type],
    target,
    send: async () => {
      const { data, error } = fields
        ? await toInputValues(values, fields, formService.getImageUploadUrl)
        : { data: { ...values } }
      return error ? { error } : Polling.handle<WorkflowResponse>(send(data as ResponseInputValues))
    },
  })

/** Answers the first step. */
const createWorkflowResponse = (
  code: string,
  values: Values,
  accountId: number | undefined,
  fields?: readonly FormField[],
) =>
  answerStep({
    type: 'CREATE_WORKFLOW_RESPONSE',
    values,
    fields,
    send: (inputValues) => workflowsService.createWorkflowResponse(accountId, code, inputValues),
    findDone: ({ workflows }) => findBegun(code, accountId, workflows.openedAt),
  })

/** Answers any later step. */
const updateWorkflowResponse = (
  id: number,
  values: Values,
  fields?: readonly FormField[],
  onAnswer?: Sending['onAnswer'],
) =>
  answerStep({
    type: 'UPDATE_WORKFLOW_RESPONSE',
    values,
    fields,
    send: (inputValues) => workflowsService.updateWorkflowResponse(id, inputValues),
    findDone: ({ workflows }) => findAnswered(id, workflows.workflow),
    onAnswer,
  })

export type PaymentEnd = { payment_success: boolean; payment_message: string }

/**
 * Tells a workflow how its payment ended, also after the customer has left it. A success is kept on the device until
 * the backend has taken it.
 */
const reportPayment =
  (id: number, end: PaymentEnd): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (end.payment_success) await paidResponses.keep(id, end.payment_message)
    } catch (failure) {
      logException(failure instanceof Error ? failure : String(failure))
    }
    const { workflow, workflowLoading } = getState().workflows
    let isTaken = false
    const hear = ({ error }: Answer<unknown>) => (isTaken = !error)
    if (workflow?.id === id && !workflowLoading) {
      await dispatch(updateWorkflowResponse(id, end, undefined, hear))
    } else {
      hear(await Polling.handle(workflowsService.updateWorkflowResponse(id, end)))
    }
    if (isTaken && end.payment_success) await paidResponses.forget(id).catch(logException)
  }

/** Replaces the record on screen by one that was just read. */
const showWorkflow = (workflow: WorkflowRecord) => ({
  type: actions.UPDATE_WORKFLOW_RESPONSE_SUCCESS,
  target,
  payload: workflow,
})

const getWorkflowResponses = (accountId: number) =>
  load<{ workflow_responses?: WorkflowResponseItem[] }>({
    type: actions.GET_WORKFLOW_RESPONSES,
    target: 'workflowResponses',
    job: () => workflowsService.getWorkflowResponses(accountId),
    toPayload: ({ workflow_responses: responses = [] }) => responses,
  })

/** Goes on with a workflow that was begun before, for the account that it was begun for. */
const getWorkflowResponse = (id: number, accountId?: number) =>
  load<WorkflowResponse>({
    type: actions.GET_WORKFLOW_RESPONSE,
    target,
    payload: { accountId },
    job: () => workflowsService.getWorkflowResponse(id),
    onDone: ({ workflow_name: title }, { navigation }) =>
      navigation.navigate(ROUTES.WorkflowProcedure, { title }),
  })

const cancelWorkflowResponse =
  (id: number, accountId: number, reload?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(alertModal.loading(t('CustomerSupport:cancelling')))
    await dispatch(
      submit({
        type: actions.CANCEL_WORKFLOW_RESPONSE,
        part: id,
        job: () => workflowsService.deleteWorkflowResponse(id),
        findDone: () => findCancelled(id, accountId),
        done: 'CustomerSupport:procedureCancellationSuccessful',
        fallback: 'CustomerSupport:procedureCancellationFailure',
        reload: () => getWorkflowResponses(accountId),
        onAnswer: ({ error }) => {
          dispatch(alertModal.hide())
          if (!error) reload?.()
        },
      }),
    )
  }

export const workflowsActionCreators = {
  getWorkflow,
  createWorkflowResponse,
  updateWorkflowResponse,
  reportPayment,
  showWorkflow,
  getWorkflowResponses,
  getWorkflowResponse,
  cancelWorkflowResponse,
  setWorkflowDisabled: (disabled: boolean) => ({ type: actions.SET_WORKFLOW_DISABLED, payload: disabled }),
}
