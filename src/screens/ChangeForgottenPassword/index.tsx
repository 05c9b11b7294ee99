/*
 * Asks for a new password twice and sends it with the token from the route. The submit button
 * stands in the frame's footer and is tied to the form by the shared name `FORM`. While the store
 * reports the request as running, `FormLoading` is told to show it.
 */
import { reduxForm } from 'redux-form'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { KnownPasswordField, NewPasswordField } from '@app/components/auth/fields'
import { FormLoading } from '@app/components/auth/FormLoading'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * Both the token and the params as a whole may be absent, hence the optional chaining in
     * `submit`.
     */
    ChangeForgottenPassword: { resetPasswordToken?: string } | undefined
  }
}

// The request for the e-mail has a form of its own, whose address must not turn up here.
const FORM = 'ChangeForgottenPasswordForm'

/**
 * The keys must equal the `name` of the fields, since redux-form files each value under its
 * field's name.
 */
type Values = { new_password: string; repeat_new_password: string }

/**
 * Wrapped once, outside the screen component. Wrapped during a render, it would be a new component
 * type each time, and React would remount the fields.
 */
const Form = reduxForm<Values>({ form: FORM })(function NewPasswordView() {
  return (
    <AuthFrame
      footer={<SubmitButton form={FORM} label={t('ChangePassword:changeMyPassword')} />}
      subtitle={t('ChangePassword:newPasswordSubtitle')}
      title={t('ChangePassword:changeYourPassword')}
    >
      <NewPasswordField name="new_password" title={t('ChangePassword:newPassword')} />
      <KnownPasswordField name="repeat_new_password" title={t('ChangePassword:repeatNewPassword')} />
    </AuthFrame>
  )
})

/** A new password for whoever came with the link of the e-mail. */
export function ChangeForgottenPassword({ route }: ScreenProps<'ChangeForgottenPassword'>) {
  const loading = useAppSelector((state) => Boolean(state.auth.recoveryPasswordLoading))
  const dispatch = useAppDispatch()

  // The action takes three strings by position (password, confirmation, token), so the type
  // checker wouldn't notice two of them swapped.
  const submit = ({ new_password: password, repeat_new_password: confirmation }: Values) =>
    void dispatch(auth.recoveryPassword(password, confirmation, route.params?.resetPasswordToken ?? ''))

  return (
    <QVErrorBoundary>
      <FormLoading loading={loading}>
        <Form onSubmit={submit} />
      </FormLoading>
    </QVErrorBoundary>
  )
}
