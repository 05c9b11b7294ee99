/*
 * Asks for an e-mail address and dispatches the request for a new password. The view is a
 * redux-form whose footer button submits it by name, and the screen around it supplies the submit
 * handler and the loading state from the auth store. What follows the request is left to the
 * action, as nothing here navigates.
 */
import { reduxForm } from 'redux-form'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { EmailField } from '@app/components/auth/fields'
import { FormLoading } from '@app/components/auth/FormLoading'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

/**
 * The form and its button must carry the same name, or a press wouldn't reach this form.
 */
const FORGOT_PASSWORD = 'ForgotPasswordForm'

type Values = { email: string }

const Form = reduxForm<Values>({ form: FORGOT_PASSWORD })(function ForgotPasswordView() {
  return (
    <AuthFrame
      footer={<SubmitButton form={FORGOT_PASSWORD} label={t('ForgotPassword:forgotPasswordButton')} />}
      subtitle={t('ForgotPassword:forgotPasswordSubtitle')}
      title={t('ForgotPassword:forgotPasswordTitle')}
    >
      <EmailField />
    </AuthFrame>
  )
})

/** Asks for the e-mail that leads to a new password. */
export function ForgotPassword() {
  const loading = useAppSelector((state) => state.auth.loading)
  const dispatch = useAppDispatch()

  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <Form onSubmit={({ email }: Values) => void dispatch(auth.getNewPassword(email.toLowerCase()))} />
      </FormLoading>
    </QVErrorBoundary>
  )
}
