/*
 * Draws one field of the adherence form, choosing the input by the field's key and passing on its
 * validators. The keys must match the names under which the form's values are read elsewhere,
 * since each key is also the name of its field.
 */
import { useMemo } from 'react'

import type { EBillingField } from '@app/components/ebilling/fields'
import { TermsField } from '@app/components/ebilling/TermsField'
import { CheckField, TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { t } from '@app/i18n'
import { email, required, type Validator } from '@common/validators'
import { QVCheckList } from '@kit'

const mustBeFilled = required('Campo obligatorio')
const isAddress = email('El email ingresado no es válido')

/** The field's own checks speak after the one for an empty field and before the one of its type. */
const checksOf = ({ key, required: isRequired, validate = [] }: EBillingField): Validator[] => [
  ...(isRequired ? [mustBeFilled] : []),
  ...validate,
  ...(key === 'emailValue' || key === 'confirmationEmailValue' ? [isAddress] : []),
]

export function AdherenceField({ field }: { field: EBillingField }) {
  // Keeps the array the same until the field changes, as redux-form registers a field again when
  // its validators change identity.
  const validate = useMemo(() => checksOf(field), [field])
  const { configuration, field_options: options = [], key, title = '' } = field

  switch (key) {
    // The check list wants `label` where the options have `name`. "Select all" appears from two
    // options on.
    case 'accounts':
      return (
        <FormField<string[]>
          name={key}
          draw={({ value, onChange }) => (
            <QVCheckList<string>
              onChange={onChange}
              options={options.map(({ name, ...option }) => ({ ...option, label: name }))}
              selectAllLabel={t('App:selectAll')}
              showSelectAll={options.length > 1}
              value={value}
            />
          )}
        />
      )
    case 'tcDisclaimer':
      return (
        <TermsField name={key} title={title} validate={validate} withMarkdown={configuration?.withMarkdown} />
      )
    case 'dontShowAgain':
      return <CheckField name={key} title={title} validate={validate} />
    // Any other key becomes an e-mail input, so a new kind of field needs a case of its own.
    default:
      return <TextField name={key} required title={title} type="email" validate={validate} />
  }
}
