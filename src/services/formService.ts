/** Procedures, claims, complaints and inquiries: one function per endpoint. */
import { UtilityConfiguration } from '@app/config'

import { api } from './api'
import type { FormCategory, FormDefinition, ResponseInputValues, UploadTarget } from './formTypes'
import type { AsyncJobTicket } from './polling'

/**
 * Every field is optional to the compiler, so it is up to the caller to name the form, by
 * `form_id` or by `code`.
 */
export type FormQuery = { form_id?: number; code?: string; account_id?: number; client_number?: string }

/** What the user's list is narrowed by, where the backend pages it. */
export type FormResponsesFilter = {
  client_numbers?: (string | undefined)[]
  group_external_keys?: unknown[]
  scopes?: string[]
  statuses?: string[]
  pageNumber?: number
  pageSize?: number
  orderBy?: string
  sort?: string
}

/**
 * The path for requests that name no account in it; those that do are built by ofAccount.
 */
const RESPONSES = '/api/v1/form_responses'

/**
 * Account 7 alone gives /api/v1/accounts/7/form_responses; with response 12 the path ends in
 * /form_responses/12. The test is against undefined rather than for truthiness, so a response id
 * of 0 would still be written.
 */
const ofAccount = (accountId: number, responseId?: number) =>
  `/api/v1/accounts/${encodeURIComponent(accountId)}/form_responses${responseId === undefined ? '' : `/${encodeURIComponent(responseId)}`}`

export const formService = {
  getFormAsync: (query: FormQuery) => api.get<AsyncJobTicket>('/api/v1/forms/show_async', query),

  // The account stands beside `form_response` in the body, not inside it. Apart from the account,
  // the body is the same as that of createUserForm.
  createAccountForm: (
    accountId: number,
    formId: number,
    inputValues: ResponseInputValues,
    surveyHistoryId?: number,
  ) =>
    api.post<AsyncJobTicket>(RESPONSES, {
      account_id: accountId,
      form_response: { form_id: formId, input_values: inputValues },
      survey_history_id: surveyHistoryId,
    }),

  createUserForm: (formId: number, inputValues: ResponseInputValues, surveyHistoryId?: number) =>
    api.post<AsyncJobTicket>(RESPONSES, {
      form_response: { form_id: formId, input_values: inputValues },
      survey_history_id: surveyHistoryId,
    }),

  // The response is named in the path and the account in the body, where it may be undefined for a
  // form filed without one.
  updateForm: (accountId: number | undefined, responseId: number, inputValues: ResponseInputValues) =>
    api.put<AsyncJobTicket>(`${RESPONSES}/${encodeURIComponent(responseId)}`, {
      account_id: accountId,
      input_values: inputValues,
    }),

  fetchFeedbackFields: (formId: number, accountId: number | undefined, keys: string[]) =>
    api.get<AsyncJobTicket>(`/api/v1/forms/${encodeURIComponent(formId)}/fields/async`, {
      keys,
      account_id: accountId,
    }),

  // Answers with the categories directly, unlike getFormAsync, whose ticket has to be polled.
  getFormCategories: (accountId: number | undefined, formsType: string, scopes?: string[]) =>
    api.get<FormCategory[]>('/api/v1/form_categories', {
      account_id: accountId,
      forms_type: formsType,
      scopes,
    }),

  /** All of an account, all of the user without one, or one page where the tenant's backend pages them. */
  getFormResponses: (
    type: 'claim' | 'procedure',
    accountId: number | undefined,
    filter: FormResponsesFilter = {},
  ) => {
    // The version is configured separately for claims and procedures, so one may be paged while
    // the other is not. On this branch `filter` is not used: the list comes for the account or,
    // without one, for the user.
    if (UtilityConfiguration.customerSupport[type].version !== 'V1') {
      return api.get<AsyncJobTicket>(accountId === undefined ? RESPONSES : ofAccount(accountId), { type })
    }
    // Here `accountId` is not used: to narrow the list to an account, pass its client number in
    // the filter. Missing lists are sent as empty ones, and an empty filter asks for page 1 with 5
    // responses. With pageNumber 3 and pageSize 10 the request is for the third ten.
    return api.post<AsyncJobTicket>(`${RESPONSES}/retrieve`, {
      filters: {
        client_numbers: filter.client_numbers ?? [],
        group_external_keys: filter.group_external_keys ?? [],
        scopes: filter.scopes ?? [],
        statuses: filter.statuses ?? [],
        type,
      },
      order_by: filter.orderBy,
      order_sort: filter.sort,
      page_size: filter.pageSize ?? 5,
      page: filter.pageNumber ?? 1,
    })
  },

  // Needs the account as well as the response, since both are part of the path; the same holds for
  // cancelForm.
  reiterateForm: (accountId: number, responseId: number) =>
    api.post<AsyncJobTicket>(`${ofAccount(accountId, responseId)}/reiteration`),

  cancelForm: (accountId: number, responseId: number) =>
    api.put<AsyncJobTicket>(`${ofAccount(accountId, responseId)}/cancelation`),

  getImageUploadUrl: () => api.get<UploadTarget>(`${RESPONSES}/upload_url`),

  // Returns the form definition itself, chosen by the three answers, with no job to poll.
  fetchNewNisForm: (clientType: string, activityType: string, requestedPower: string) =>
    api.get<FormDefinition>('/api/v1/utilities/new_service_form', {
      client_type: clientType,
      activity_type: activityType,
      requested_power: requestedPower,
    }),
}
