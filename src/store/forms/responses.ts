/** What customers have filed: the lists, and what can be done with an entry of them. */
import { UtilityConfiguration } from '@app/config'
import { formResponseStatus } from '@app/config/constants'
import { t, translate } from '@app/i18n'
import { formService, type FormResponsesFilter } from '@app/services/formService'
import type { FormResponse, FormResponsesPage } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'
import { capitalize } from '@common/text'

import { actionCreators as alertModal } from '../alertModal/actions'
import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { fail } from './failures'
import { FORM_SCOPES, OPEN_FORM_STATUS } from './formTypes'
import { actions, type ListedType } from './types'

type ListOptions = {
  pageNumber?: number
  pageSize?: number
  successCallback?: (responses: FormResponse[]) => unknown
  /** The screen that shows nothing but the list, and is left when there is none. */
  screen?: AskingScreen
  /** The caller shows the failure in the list's own place. */
  quiet?: boolean
}

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

/** Only backends that page the lists read this; the others give every entry. */
function readFilter({ account }: RootState, status?: string): FormResponsesFilter {
  const { selectedAccounts, groupExternalKeys, scopes } = account.procedureFilters
  return {
    client_numbers: listOf(selectedAccounts).map(
      (address) => account.accounts.find((candidate) => candidate.address === address)?.client_number,
    ),
    group_external_keys: listOf(groupExternalKeys),
    scopes: scopes ? [FORM_SCOPES.USER] : [FORM_SCOPES.USER, FORM_SCOPES.ACCOUNT],
    statuses: [
      OPEN_FORM_STATUS.includes(status ?? '') ? formResponseStatus.IN_PROGRESS : formResponseStatus.FINISHED,
    ],
  }
}

type PagedAnswer = { data: { form_responses: FormResponse[] }; meta?: FormResponsesPage['meta'] }

const getFormResponses =
  (
    type: ListedType,
    accountId?: number,
    status?: string,
    { successCallback, screen, quiet, ...page }: ListOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { showPending, showFinished } = UtilityConfiguration.customerSupport[type]
    if (!showPending && !showFinished) return

    const target = `${type}FormResponses`
    const isNewest = beginRequest(`forms/${target}`)
    dispatch({ type: actions.GET_FORM_RESPONSES, target })
    const answer = await Polling.handle<FormResponse[] | PagedAnswer>(
      formService.getFormResponses(type, accountId, { ...readFilter(getState(), status), ...page }),
    )
    if (!isNewest()) return

    if (answer.error && quiet) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_FORM_RESPONSES_FAILURE, target, payload: { message } })
      return
    }
    if (answer.error) {
      leaveScreen(screen)
      const title = translate(`CustomerSupport:get${capitalize(type)}Error`)
      dispatch(
        fail({ type: actions.GET_FORM_RESPONSES_FAILURE, target, error: answer.error, modal: { title } }),
      )
      return
    }
    const listed = answer.data
    const responses = Array.isArray(listed) ? listed : listed.data.form_responses
    const payload = Array.isArray(listed) ? listed : { data: responses, meta: listed.meta }
    dispatch({ type: actions.GET_FORM_RESPONSES_SUCCESS, target, payload })
    await successCallback?.(responses)
  }

/** Asks the distributor again for something that is still open. */
const reiterateFormResponse =
  (accountId: number, responseId: number, formName?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'formModal'
    dispatch({ type: actions.REITERATE_FORM_RESPONSE, target })
    dispatch(alertModal.loading(t('CustomerSupport:reiterating')))
    const answer = await Polling.handle(formService.reiterateForm(accountId, responseId))
    dispatch(alertModal.hide())

    if (answer.error) {
      const error = getErrorMessage(answer.error)
      dispatch({ type: actions.REITERATE_FORM_RESPONSE_FAILURE, target, payload: { error, formName } })
      dispatch(snackbar.displayError(error))
      return
    }
    const payload = { data: answer.data, formName }
    dispatch({ type: actions.REITERATE_FORM_RESPONSE_SUCCESS, target, payload })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
  }

const cancelFormResponse =
  (
    accountId: number,
    responseId: number,
    formType: ListedType,
    formName?: string,
    /** Loads the list in view anew, where it is narrowed in some way. */
    reload?: () => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'formModal'
    dispatch({ type: actions.CANCEL_FORM_RESPONSE, target })
    dispatch(alertModal.loading(t('CustomerSupport:cancelling')))
    const answer = await Polling.handle(formService.cancelForm(accountId, responseId))
    dispatch(alertModal.hide())

    if (answer.error) {
      const payload = { error: getErrorMessage(answer.error), formName, formType }
      dispatch({ type: actions.CANCEL_FORM_RESPONSE_FAILURE, target, payload })
      dispatch(snackbar.displayError(getErrorMessage(answer.error, t('CustomerSupport:cancellationFailure'))))
      return
    }
    const payload = { data: answer.data, formType, formName }
    dispatch({ type: actions.CANCEL_FORM_RESPONSE_SUCCESS, target, payload })
    dispatch(snackbar.display(getSuccessMessage(answer.data, t('CustomerSupport:cancellationSuccessful'))))
    if (reload) reload()
    else await dispatch(getFormResponses(formType, accountId))
  }

export const responseActions = {
  getFormResponses,
  reiterateFormResponse,
  cancelFormResponse,
  cleanClaimFormResponseError: () => ({ type: actions.CLEAN_CLAIM_FORM_RESPONSE_ERROR }),
}
