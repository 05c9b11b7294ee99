/*
 * Takes one e-mail address and asks the store for a new password for it. The frame's button
 * submits the form by its name, and the form's handler dispatches the request.
 */
import { reduxForm } from 'redux-form'

import { EmailField } from '@app/components/auth/fields'
import { PASSWORD_RECOVERY_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch } from '@app/store/hooks'

import { AuthLayout } from './AuthLayout'

type Values = { email: string }

const Form = reduxForm<Values>({ form: PASSWORD_RECOVERY_FORM })(function PasswordRecoveryView() {
  return <EmailField dataTestId={TEST_IDS.AuthPasswordRecovery.email.input} />
})

/** Asks for the e-mail that leads to a new password. */
export function PasswordRecovery() {
  const dispatch = useAppDispatch()
  // The address is lowercased on its way out, so a typed ABC is sent as abc while the field keeps
  // what was typed. The name in the button and the one in reduxForm must stay the same constant,
  // or a press reaches no form.
  return (
    <AuthLayout
      button={t('ForgotPassword:forgotPasswordButton')}
      form={PASSWORD_RECOVERY_FORM}
      location={ROUTES.AuthPasswordRecovery}
      texts={{ view: 'ForgotPassword' }}
    >
      <Form onSubmit={({ email }: Values) => void dispatch(auth.getNewPassword(email.toLowerCase()))} />
    </AuthLayout>
  )
}
