import { formService } from '@app/services/formService'
import type { FormResponse, FormSubmitAnswer, ResponseInputValues } from '@app/services/formTypes'
import { Polling } from '@app/services/polling'

import type { Answer } from '../requests'
import { isFormPending } from './selectors'
import type { ListedType } from './types'

/** Clocks differ; who files the same thing again within a day hasn't heard of the first time. */
const RECENT = 24 * 60 * 60 * 1000

/** Files get another address each time that they are sent. */
const isComparable = (value: unknown) => typeof value !== 'object'

export const isSameFiling = (
  { created_at, form_id, input_values = {}, status }: FormResponse,
  formId: number,
  sent: ResponseInputValues,
): boolean =>
  form_id === formId &&
  isFormPending({ status }) &&
  Math.abs(Date.now() - Date.parse(created_at ?? '')) < RECENT &&
  Object.entries(sent).every(
    ([key, value]) =>
      !isComparable(value) ||
      !Object.hasOwn(input_values, key) ||
      String(input_values[key]) === String(value),
  )

type Listed = FormResponse[] | { data: { form_responses: FormResponse[] } }

/** What an attempt has filed although its answer got lost: the same answers to the same form. */
export async function findFiled(
  type: ListedType,
  accountId: number | undefined,
  formId: number,
  sent: ResponseInputValues,
): Promise<Answer<FormSubmitAnswer>> {
  const { data, error } = await Polling.handle<Listed>(
    formService.getFormResponses(type, accountId, { statuses: ['in_progress'], pageSize: 50 }),
  )
  if (error) return { error }
  const responses = Array.isArray(data) ? data : data.data.form_responses
  const filed = responses.find(
    (response) =>
      (accountId === undefined || response.account_id === accountId) && isSameFiling(response, formId, sent),
  )
  return { data: filed && { form_response_id: filed.id } }
}
