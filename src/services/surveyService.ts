/*
 * Fetches the survey offered for an event and sends the customer's answers to it. What
 * `getSurveyForm` answers goes whole into `createResponse`, so the form id and `survey_history_id`
 * come from the same offer. Both writers bring back a job ticket, not the stored response.
 */
import type { FormField } from '@forms/types'

import { api } from './api'
import type { AsyncJobTicket } from './polling'

export type SurveyForm = {
  id: number
  name?: string
  type?: string
  user_form?: boolean
  fields?: FormField[]
}

export type SurveyAnswer = {
  form: SurveyForm
  /** The backend's record of this offer, sent back with the answers. */
  survey_history_id?: number
  category?: string
}

type Target = { accountId?: number; survey: SurveyAnswer }

/** What the customer chose or wrote, under the name of its field. */
export const getInputValues = ({ key }: FormField, value: string) => ({ [key]: value })

type SurveyQuery = { accountId?: number; eventType: string; originFormId?: number }

export const surveyService = {
  getSurveyForm: (code: string, { accountId, eventType, originFormId }: SurveyQuery) =>
    api.get<SurveyAnswer>(`/api/v1/forms/surveys/${encodeURIComponent(code)}`, {
      account_id: accountId,
      event_type: eventType,
      origin_form_id: originFormId,
    }),
  // A form with `user_form` set is answered without `account_id`, even when the caller passes one.
  createResponse: ({ accountId, survey }: Target, inputValues: Record<string, string>) =>
    api.post<AsyncJobTicket>('/api/v1/form_responses', {
      ...(survey.form.user_form ? {} : { account_id: accountId }),
      form_response: { form_id: survey.form.id, input_values: inputValues },
      survey_history_id: survey.survey_history_id,
    }),
  // Unlike on creation, `input_values` stands at the top level of the body, and `account_id` is
  // passed on without a look at `user_form`.
  updateResponse: (responseId: number, accountId: number | undefined, inputValues: Record<string, string>) =>
    api.put<AsyncJobTicket>(`/api/v1/form_responses/${responseId}`, {
      account_id: accountId,
      input_values: inputValues,
    }),
}
