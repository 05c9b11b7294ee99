/*
 * Bridges a phone input that works with one text and a form value kept as a record of two parts.
 * The first of childKeys names the area code and the second the number, so their order matters.
 */
import type { ComponentProps } from 'react'

import { type FieldOfForm, FormField } from '@app/components/forms/FormField'
import { t } from '@app/i18n'
import { QVPhoneInput } from '@kit/QVPhoneInput'

type Parts = Readonly<Record<string, string>>

type Props = FieldOfForm &
  Omit<ComponentProps<typeof QVPhoneInput>, 'onChange' | 'value'> & {
    /** Under which names area code and number travel. */
    childKeys: readonly string[]
  }

/** A telephone that the backend wants in two parts. */
export const PartedPhone = ({
  childKeys: [areaKey, numberKey],
  name,
  normalize,
  validate,
  placeholder = t('PhoneInput:phoneNumberExample'),
  ...input
}: Props) => (
  <FormField<Parts>
    name={name}
    normalize={normalize}
    validate={validate}
    draw={({ onChange, value, ...binding }) => (
      <QVPhoneInput
        areaCodePlaceholder={t('PhoneInput:areaCodeExample')}
        placeholder={placeholder}
        {...input}
        {...binding}
        withAreaCode
        value={value ? `${value[areaKey] ?? ''}-${value[numberKey] ?? ''}` : ''}
        onChange={(text) => {
          // '11-44445555' is stored as area '11' and number '44445555', and joined with the hyphen
          // again for display. An emptied input stores '' and not a record of two blank parts.
          const [area, number] = text.split('-')
          onChange(text ? { [areaKey]: area, [numberKey]: number } : '')
        }}
      />
    )}
  />
)
