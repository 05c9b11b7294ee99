/*
 * Collects a new password and its repetition and sends both, with the token that the route
 * carried, to the store's recovery action. The frame's button lies outside the form and finds it
 * by the shared form name, so the form draws fields alone. redux-form calls submit once the
 * validators of the fields have passed.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { KnownPasswordField, NewPasswordField } from '@app/components/auth/fields'
import { CHANGE_PASSWORD_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch } from '@app/store/hooks'

import { AuthLayout } from './AuthLayout'
import type { AuthParams } from './params'

type Values = { new_password: string; repeat_new_password: string }

const Form = reduxForm<Values>({ form: CHANGE_PASSWORD_FORM })(function ChangePasswordView() {
  return (
    <View style={styles.fields}>
      <NewPasswordField name="new_password" title={t('ChangePassword:newPassword')} />
      <KnownPasswordField name="repeat_new_password" title={t('ChangePassword:repeatNewPassword')} />
    </View>
  )
})

/** A new password for whoever came with the link of the e-mail. */
export function ChangePassword({ params: { resetPasswordToken = '' } }: { params: AuthParams }) {
  const dispatch = useAppDispatch()
  // The repetition goes along as the confirmation. Because of void the handler returns nothing, so
  // redux-form doesn't wait for the request.
  const submit = ({ new_password: password, repeat_new_password: confirmation }: Values) =>
    void dispatch(auth.recoveryPassword(password, confirmation, resetPasswordToken))

  return (
    <AuthLayout
      button={t('ChangePassword:changePasswordAction')}
      form={CHANGE_PASSWORD_FORM}
      location={ROUTES.AuthChangePassword}
      texts={{ view: 'ChangePassword' }}
    >
      <Form onSubmit={submit} />
    </AuthLayout>
  )
}

const styles = StyleSheet.create({ fields: { gap: 24 } })
