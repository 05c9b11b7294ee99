/** Procedures that the backend leads step by step. */
import { StackActions } from '@react-navigation/native'

import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { formService } from '@app/services/formService'
import type { FormField } from '@app/services/formTypes'
import { logException } from '@app/services/logger'
import { Polling } from '@app/services/polling'
import {
  type WorkflowDefinition,
  type WorkflowRecord,
  type WorkflowResponse,
  type WorkflowResponseItem,
  workflowsService,
} from '@app/services/workflowsService'
import type { ErrorValue } from '@common/errors'
import { uploadFiles } from '@common/formUtils'
import { mapResponseValues } from '@forms/values'

import { actionCreators as alertModal } from '../alertModal/actions'
import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { paidResponses } from './paidResponses'
import { actions } from './types'

export { actions } from './types'

type Values = Readonly<Record<string, unknown>>

const REQUEST = 'workflows/workflow'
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
    const isNewest = beginRequest(REQUEST)
    dispatch({ type: actions.GET_WORKFLOW, target, payload: { accountId: account?.id } })
    if (replaces) navigation.dispatch(StackActions.replace(ROUTES.WorkflowProcedure, params))
    else navigation.navigate(ROUTES.WorkflowProcedure, params)

    const answer = await Polling.handle<WorkflowDefinition>(
      workflowsService.getWorkflow(code, account?.client_number),
    )
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_WORKFLOW_FAILURE, target, payload: message })
      // Whoever has left meanwhile stays where they are.
      if (navigation.getCurrentRoute()?.name === ROUTES.WorkflowProcedure) navigation.goBack()
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.GET_WORKFLOW_SUCCESS, target, payload: answer.data })
  }

/** What is sent; nothing when a picked file could not be uploaded. */
async function getInputValues(values: Values, fields?: readonly FormField[]) {
  if (!fields) return { ...values }
  const uploaded = await uploadFiles({ ...values }, fields, formService.getImageUploadUrl)
  return uploaded && mapResponseValues(uploaded, fields)
}

type Answer = {
  type: 'CREATE_WORKFLOW_RESPONSE' | 'UPDATE_WORKFLOW_RESPONSE'
  values: Values
  fields?: readonly FormField[]
  send: (inputValues: Values) => ReturnType<typeof workflowsService.updateWorkflowResponse>
}

/** Answers the step on screen. What the backend refuses stays there, with everything that was filled in. */
const answerStep =
  ({ fields, send, type, values }: Answer): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // A second press while the first one is under way would answer the next step as well.
    if (getState().workflows.workflowLoading) return false
    const isNewest = beginRequest(REQUEST)
    dispatch({ type: actions[type], target })
    const fail = (error?: ErrorValue) => {
      const message = getErrorMessage(error)
      if (isNewest()) dispatch({ type: actions[`${type}_FAILURE`], target, payload: message })
      dispatch(snackbar.displayError(message))
      return false
    }
    const inputValues = await getInputValues(values, fields)
    if (!inputValues) return fail()
    const answer = await Polling.handle<WorkflowResponse>(send(inputValues))
    if (answer.error) return fail(answer.error)
    if (isNewest()) dispatch({ type: actions[`${type}_SUCCESS`], target, payload: answer.data })
    return true
  }

/** Answers the first step. With fields, the values travel under their keys. */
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
  })

/** Answers any later step. */
const updateWorkflowResponse = (id: number, values: Values, fields?: readonly FormField[]) =>
  answerStep({
    type: 'UPDATE_WORKFLOW_RESPONSE',
    values,
    fields,
    send: (inputValues) => workflowsService.updateWorkflowResponse(id, inputValues),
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
    const isTaken =
      workflow?.id === id && !workflowLoading
        ? await dispatch(updateWorkflowResponse(id, end))
        : !(await Polling.handle(workflowsService.updateWorkflowResponse(id, end))).error
    if (isTaken && end.payment_success) await paidResponses.forget(id).catch(logException)
  }

/** Replaces the record on screen by one that was just read. */
const showWorkflow = (workflow: WorkflowRecord) => ({
  type: actions.UPDATE_WORKFLOW_RESPONSE_SUCCESS,
  target,
  payload: workflow,
})

const getWorkflowResponses =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const list = 'workflowResponses'
    const isNewest = beginRequest('workflows/workflowResponses')
    dispatch({ type: actions.GET_WORKFLOW_RESPONSES, target: list })
    const answer = await Polling.handle<{ workflow_responses?: WorkflowResponseItem[] }>(
      workflowsService.getWorkflowResponses(accountId),
    )
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_WORKFLOW_RESPONSES_FAILURE, target: list, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    const payload = answer.data.workflow_responses ?? []
    dispatch({ type: actions.GET_WORKFLOW_RESPONSES_SUCCESS, target: list, payload })
  }

/** Goes on with a workflow that was begun before, for the account that it was begun for. */
const getWorkflowResponse =
  (id: number, accountId?: number): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const isNewest = beginRequest(REQUEST)
    const askedOn = navigation.getCurrentRoute()?.key
    dispatch({ type: actions.GET_WORKFLOW_RESPONSE, target, payload: { accountId } })
    const answer = await Polling.handle<WorkflowResponse>(workflowsService.getWorkflowResponse(id))
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_WORKFLOW_RESPONSE_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.GET_WORKFLOW_RESPONSE_SUCCESS, target, payload: answer.data })
    if (navigation.getCurrentRoute()?.key !== askedOn) return
    navigation.navigate(ROUTES.WorkflowProcedure, { title: answer.data.workflow_name })
  }

const cancelWorkflowResponse =
  (id: number, accountId: number, reload?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.CANCEL_WORKFLOW_RESPONSE })
    dispatch(alertModal.loading(t('CustomerSupport:cancelling')))
    const answer = await Polling.handle(workflowsService.deleteWorkflowResponse(id))
    dispatch(alertModal.hide())
    if (answer.error) {
      const message = getErrorMessage(answer.error, t('CustomerSupport:procedureCancellationFailure'))
      dispatch({ type: actions.CANCEL_WORKFLOW_RESPONSE_FAILURE, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.CANCEL_WORKFLOW_RESPONSE_SUCCESS })
    dispatch(
      snackbar.display(getSuccessMessage(answer.data, t('CustomerSupport:procedureCancellationSuccessful'))),
    )
    reload?.()
    await dispatch(getWorkflowResponses(accountId))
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
