import type { FormField, ResponseInputValues } from '@app/services/formTypes'
import { fieldName } from '@forms/values'

/** What was filed, under the names that the form gives its fields. */
export const getFiledValues = (
  fields: readonly FormField[],
  filed: ResponseInputValues = {},
): Record<string, unknown> =>
  Object.fromEntries(
    fields.flatMap((field) => (filed[field.key] ? [[fieldName(field), filed[field.key]]] : [])),
  )
