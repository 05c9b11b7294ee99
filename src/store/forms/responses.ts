/** What customers have filed: the lists, and what can be done with an entry of them. */
import { UtilityConfiguration } from '@app/config'
import { formResponseStatus } from '@app/config/constants'
import { t } from '@app/i18n'
import { formService, type FormResponsesFilter } from '@app/services/formService'
import type { FormResponse, FormResponsesPage } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'

import { actionCreators as alertModal } from '../alertModal/actions'
import { getErrorMessage } from '../messages'
import { load, submit } from '../requests'
import type { AppThunk, RootState } from '../types'
import { FORM_SCOPES, OPEN_FORM_STATUS } from './formTypes'
import { isFormPending } from './selectors'
import { actions, type ListedType } from './types'

type ListOptions = {
  pageNumber?: number
  pageSize?: number
  /** In place of what the customer has set in the filter of procedures. */
  filter?: Partial<FormResponsesFilter>
  successCallback?: (responses: FormResponse[]) => unknown
  /** The caller shows the failure in the list's own place. */
  quiet?: boolean
}

const { ALL, FINISHED, IN_PROGRESS } = formResponseStatus

const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

function toStatuses(status = ''): string[] {
  if (status === ALL) return [IN_PROGRESS, FINISHED]
  return [OPEN_FORM_STATUS.includes(status) ? IN_PROGRESS : FINISHED]
}

/** Only backends that page the lists read this; the others give every entry. */
function readFilter({ account }: RootState, status?: string): FormResponsesFilter {
  const { selectedAccounts, groupExternalKeys, scopes } = account.procedureFilters
  const addresses = listOf(selectedAccounts)
  return {
    // One address may have several meters.
    client_numbers: account.accounts
      .filter(({ address }) => addresses.includes(address))
      .map(({ client_number }) => client_number),
    group_external_keys: listOf(groupExternalKeys),
    scopes: scopes ? [FORM_SCOPES.USER] : [FORM_SCOPES.USER, FORM_SCOPES.ACCOUNT],
    statuses: toStatuses(status),
  }
}

type Listed = FormResponse[] | { data: { form_responses?: FormResponse[] }; meta?: FormResponsesPage['meta'] }

/** The backend can neither cancel nor repeat what belongs to no account. */
const withActions = (response: FormResponse): FormResponse =>
  response.account_id === undefined ? { ...response, cancellable: false, reiterable: false } : response

const responsesOf = (listed: Listed): FormResponse[] =>
  (Array.isArray(listed) ? listed : (listed.data.form_responses ?? [])).map(withActions)

const getFormResponses = (
  type: ListedType,
  accountId?: number,
  status?: string,
  { filter, quiet, successCallback, ...page }: ListOptions = {},
): AppThunk<Promise<void>> => {
  const { showPending, showFinished } = UtilityConfiguration.customerSupport[type]
  if (!showPending && !showFinished) return () => Promise.resolve()
  return load<Listed>({
    type: actions.GET_FORM_RESPONSES,
    target: `${type}FormResponses`,
    job: (state) =>
      formService.getFormResponses(type, accountId, { ...readFilter(state, status), ...filter, ...page }),
    toPayload: (listed) =>
      Array.isArray(listed) ? responsesOf(listed) : { data: responsesOf(listed), meta: listed.meta },
    toFailure: (error) => ({ message: getErrorMessage(error) }),
    isQuiet: quiet,
    onDone: (listed) => void successCallback?.(responsesOf(listed)),
  })
}

/** Changes an entry of a list, under a dialog that waits for it. */
const whileWaiting =
  (text: string, change: AppThunk<Promise<void>>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(alertModal.loading(text))
    await dispatch(change)
    dispatch(alertModal.hide())
  }

/** Asks the distributor again for something that is still open. */
const reiterateFormResponse = (accountId: number, responseId: number) =>
  whileWaiting(
    t('CustomerSupport:reiterating'),
    submit<object>({
      type: actions.REITERATE_FORM_RESPONSE,
      part: responseId,
      job: () => formService.reiterateForm(accountId, responseId),
      findDone: 'repeatable',
      done: 'FallbackCommonSuccess:default',
    }),
  )

const cancelFormResponse = (
  accountId: number,
  responseId: number,
  formType: ListedType,
  /** Loads the list in view anew, where it is narrowed in some way. */
  reload?: () => void,
) =>
  whileWaiting(
    t('CustomerSupport:cancelling'),
    submit<object>({
      type: actions.CANCEL_FORM_RESPONSE,
      part: responseId,
      job: () => formService.cancelForm(accountId, responseId),
      findDone: async () => {
        const { data, error } = await Polling.handle<Listed>(
          formService.getFormResponses(formType, accountId, { statuses: [FINISHED] }),
        )
        if (error) return { error }
        return { data: responsesOf(data).find((one) => one.id === responseId && !isFormPending(one)) }
      },
      done: 'CustomerSupport:cancellationSuccessful',
      reload: () =>
        reload ? async () => reload() : getFormResponses(formType, accountId, ALL, { quiet: true }),
    }),
  )

export const responseActions = {
  getFormResponses,
  reiterateFormResponse,
  cancelFormResponse,
}
