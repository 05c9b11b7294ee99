import type { FormField, ResponseInputValues } from '@app/services/formTypes'
import { uploadFiles } from '@common/formUtils'
import { mapResponseValues } from '@forms/values'

import { CLIENT_ERROR, getErrorMessage } from '../messages'
import type { Answer } from '../requests'

/** What a step's fields send: their files uploaded, and everything under the names that the backend knows. */
export async function toInputValues(
  values: Readonly<Record<string, unknown>>,
  fields: readonly FormField[],
  getUploadUrl: Parameters<typeof uploadFiles>[2],
): Promise<Answer<ResponseInputValues>> {
  let reason: unknown
  const uploaded = await uploadFiles(values, fields, getUploadUrl, (failure) => {
    reason = failure
  })
  if (uploaded) return { data: mapResponseValues(uploaded, fields) }
  // The answers themselves have not been sent, so they can't have arrived.
  return { error: { errors: [{ message: getErrorMessage(reason) }], problem: CLIENT_ERROR } }
}
