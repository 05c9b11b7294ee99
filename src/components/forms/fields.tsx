/** The kit's inputs as fields of a form. */
import type { ComponentProps } from 'react'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { maxLength as cutTo, normalizeAll, phoneDashedNormalizer } from '@common/normalizers'
import { QVCheckBox, QVPasswordField, QVSelect, QVTextInput } from '@kit'
import { QVCuit } from '@kit/QVCuit'
import type { PasswordFieldV1Props } from '@kit/QVPasswordField/V1'
import { QVPhoneInput } from '@kit/QVPhoneInput'
import { separateAreaCode } from '@kit/QVPhoneInput/phone'
import type { SelectV1Props } from '@kit/QVSelect/V1'
import type { TextInputV1Props } from '@kit/QVTextInput/V1'

import { type Binding, type FieldOfForm, FormField } from './FormField'

const { phone } = UtilityConfiguration.fields
/**
 * These values are worked out once, when the module loads, and serve as defaults of `PhoneField`.
 */
const phonePrefix = phone.countryCode.enabled ? UtilityConfiguration.auth.phonePrefix : undefined
const phoneHelp = phone.helpText.enabled ? t('PhoneInput:phoneHelpText') : undefined
// With an area code its own dash stands in the number already.
const phoneNormalizer =
  phone.dashNormalization.enabled && !phone.areaCode.enabled ? phoneDashedNormalizer : undefined

/** An input's own properties; the form gives it the others. */
type Own<Props> = FieldOfForm & Omit<Props, keyof Binding | keyof FieldOfForm>

/**
 * `binding` is spread after `input`, here and in the fields below, so the form's value and
 * handlers win over anything of the same name.
 */
export function TextField({ name, validate, normalize, maxLength, ...input }: Own<TextInputV1Props>) {
  // The box would count the points of "28.456.123" too, and refuse its last digits before the form drops them.
  const isCutByForm = normalize !== undefined && maxLength !== undefined
  // The normalizer stands ahead of the cut. With one that drops points and a `maxLength` of 8,
  // "28.456.123" becomes "28456123" and keeps its eight digits; cut first, it would shrink to
  // "28.456.1". Without a normalizer the box enforces the limit itself.
  return (
    <FormField
      name={name}
      normalize={isCutByForm ? normalizeAll([normalize, cutTo(maxLength)]) : normalize}
      validate={validate}
      draw={(binding) => (
        <QVTextInput {...input} {...binding} maxLength={isCutByForm ? undefined : maxLength} version="V1" />
      )}
    />
  )
}

/**
 * `name`, `validate` and `normalize` are taken out for the form; the rest, a `maxLength` included,
 * goes to the input.
 */
export function PasswordField({ name, validate, normalize, ...input }: Own<PasswordFieldV1Props>) {
  return (
    <FormField
      name={name}
      normalize={normalize}
      validate={validate}
      draw={(binding) => <QVPasswordField {...input} {...binding} version="V1" />}
    />
  )
}

/**
 * `onBlur` is not handed on, so leaving the select doesn't mark the field as touched; its error
 * waits until the form marks it, as on an attempt to send.
 */
export function SelectField({ name, validate, normalize, ...input }: Own<SelectV1Props>) {
  return (
    <FormField
      name={name}
      normalize={normalize}
      validate={validate}
      draw={({ value, onChange, error }) => (
        <QVSelect {...input} error={error} onChange={onChange} value={value} version="V1" />
      )}
    />
  )
}

/**
 * Until the customer makes a choice the value is '', not false, as `Binding` lays down. As with
 * the select, `onBlur` stays unused.
 */
export function CheckField({ name, validate, normalize, ...input }: Own<ComponentProps<typeof QVCheckBox>>) {
  return (
    <FormField<boolean>
      name={name}
      normalize={normalize}
      validate={validate}
      draw={({ value, onChange, error }) => (
        <QVCheckBox {...input} error={error} onChange={onChange} value={value} />
      )}
    />
  )
}

/** A telephone: area code and number. */
export function PhoneField({
  name,
  validate,
  normalize = phoneNormalizer,
  countryCode = phonePrefix,
  helpText = phoneHelp,
  maxLength = phone.maxLength,
  placeholder = t('PhoneInput:phoneNumberExample'),
  withAreaCode = phone.areaCode.enabled,
  ...input
}: Own<ComponentProps<typeof QVPhoneInput>>) {
  // The form holds the telephone as one string, and `separateAreaCode` splits it for display on
  // each render, so `value` comes last, after both spreads. The defaults above also step in for an
  // explicit undefined: passing `normalize={undefined}` doesn't switch the dash off. That default
  // follows the configuration and not the `withAreaCode` of this one field, so a caller who
  // changes the latter should consider `normalize` as well.
  return (
    <FormField
      name={name}
      normalize={normalize}
      validate={validate}
      draw={({ value, ...binding }) => (
        <QVPhoneInput
          areaCodePlaceholder={t('PhoneInput:areaCodeExample')}
          {...{ countryCode, helpText, maxLength, placeholder, withAreaCode }}
          {...input}
          {...binding}
          value={withAreaCode ? separateAreaCode(value) : value}
        />
      )}
    />
  )
}

/** A CUIT or CUIL in its three parts. */
export function TaxIdField({
  name,
  validate,
  normalize,
  ...input
}: Omit<Own<ComponentProps<typeof QVCuit>>, 'formError'>) {
  // `QVCuit` takes the form's error as `formError`, hence the renaming; the type keeps callers
  // from setting it themselves.
  return (
    <FormField
      name={name}
      normalize={normalize}
      validate={validate}
      draw={({ error, ...binding }) => <QVCuit {...input} {...binding} formError={error} />}
    />
  )
}
