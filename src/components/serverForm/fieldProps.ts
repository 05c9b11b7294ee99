/** What the inputs of a backend-defined form take from their field. */
import type { View } from 'react-native'

import type { FieldOption, FormField } from '@app/services/formTypes'
import { getFieldRules } from '@forms/checks'
import { fieldName } from '@forms/values'

export type FieldProps = {
  field: FormField
  /** The whole form, of which the field's condition may speak. */
  allFields: readonly FormField[]
  /** Those that the choices elsewhere in the form leave. */
  options: readonly FieldOption[]
  disabled: boolean
  /** Tells where the field stands on the page. */
  onPlace?: (field: FormField, place: View | null) => void
}

export type InputProps = Omit<FieldProps, 'options'> & {
  options: (FieldOption & { label: string })[]
  onProblem: (message: string) => void
}

/** Its part in the form. */
export const bound = ({ allFields, field, options }: InputProps) => ({
  name: fieldName(field),
  ...getFieldRules(field, allFields, !field.showWithoutOptions || options.length > 0),
})

/** Its looks and its state. */
export const common = ({ disabled, field }: InputProps) => ({
  dataTestId: `form.${field.key}`,
  disabled: disabled || field.read_only || field.disabled,
  required: field.required,
  title: field.title,
})

/** What the backend may set of a text that is typed. */
export const typed = ({ field: { configuration, placeholder, tooltip } }: InputProps) => {
  const { autoCapitalize, helpText, maxLength, tooltipProps, type } = configuration ?? {}
  return { autoCapitalize, helpText, maxLength, placeholder, tooltip, tooltipProps, type }
}
