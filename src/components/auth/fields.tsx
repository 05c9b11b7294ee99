/** The fields that several sign-in screens ask for. */
import { QVPasswordField } from '@kit'

import { TextField } from '@app/components/forms/fields'
import { FormField } from '@app/components/forms/FormField'
import { newPasswordRules, passwordChecklist, passwordHints } from '@app/components/forms/passwordRules'
import { AppTheme } from '@app/components/theme'
import { MAX_DNI_LENGTH } from '@app/config/constants'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { normalizeDni, removeWhitespaces } from '@common/normalizers'
import type { Validator } from '@common/validators'

import { dniRules, emailRules, isRequired } from './rules'

type Props = { name?: string; title?: string; dataTestId?: string; readOnly?: boolean }

export function EmailField({
  name = 'email',
  title = t('Forms:email'),
  validate = emailRules,
  ...field
}: Props & { validate?: Validator[] }) {
  return (
    <TextField
      {...field}
      name={name}
      // Keyboards add a blank after a completed word.
      normalize={removeWhitespaces}
      required
      title={title}
      type="email"
      validate={validate}
    />
  )
}

type PasswordProps = Props & {
  /** A tooltip tells what the distributor's passwords look like. */
  withHints?: boolean
}

/** A password that exists already: whatever it is, it may be typed. */
export function KnownPasswordField({
  name = 'password',
  title = t('Forms:password'),
  withHints = false,
  ...field
}: PasswordProps) {
  return (
    <FormField
      name={name}
      validate={isRequired}
      draw={(binding) => (
        <QVPasswordField
          {...field}
          {...binding}
          required
          title={title}
          tooltip={withHints ? passwordHints() : undefined}
          tooltipProps={AppTheme.passwordTooltip}
          version="V1"
        />
      )}
    />
  )
}

/** A password to be: its rules stand below and get their marks while it is typed. */
export function NewPasswordField({ name = 'password', title = t('Forms:password'), ...field }: Props) {
  return (
    <FormField
      name={name}
      validate={newPasswordRules}
      draw={(binding) => (
        <QVPasswordField
          {...field}
          {...binding}
          required
          title={title}
          validations={passwordChecklist(binding.value, Boolean(binding.error))}
          version="V1"
        />
      )}
    />
  )
}

const dniNormalizer = normalizeDni()

export function DniField({ name = 'documentNumber', title = t('Forms:docPlaceholder'), ...field }: Props) {
  return (
    <TextField
      dataTestId={`${TEST_IDS.fields.input.document}dni`}
      {...field}
      maxLength={MAX_DNI_LENGTH}
      name={name}
      normalize={dniNormalizer}
      required
      title={title}
      type="numeric"
      validate={dniRules}
    />
  )
}
