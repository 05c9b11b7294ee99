import { DISPLAYS } from '@app/components/serverForm/displays'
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

/** Without the questions that were left open, which would read as if their answers had been lost. */
export const getFilledFields = (
  fields: readonly FormField[],
  values: Readonly<Record<string, unknown>>,
): FormField[] => fields.filter((field) => field.type in DISPLAYS || Object.hasOwn(values, fieldName(field)))
