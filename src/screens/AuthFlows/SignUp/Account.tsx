/*
 * Asks for what a new account needs: the federated options where the configuration has them, then
 * an e-mail, a second entry of it if that is enabled, and a new password. It has no button; the
 * sign-up around it submits the form by name and supplies the handler.
 */
import { StyleSheet, View } from 'react-native'
import { reduxForm } from 'redux-form'

import { AuthOptions } from '@app/components/auth/AuthOptions'
import { EmailField, NewPasswordField } from '@app/components/auth/fields'
import { sameEmailRules } from '@app/components/auth/rules'
import { LabelledSeparator } from '@app/components/LabelledSeparator'
import { UtilityConfiguration } from '@app/config'
import { SIGNUP_USER_REGISTER } from '@app/config/constants'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'

/**
 * Both are optional because redux-form drops a field that is left blank. The confirmation of the
 * e-mail isn't part of the type: it serves validation, and the submit handler picks the e-mail and
 * the password alone.
 */
export type AccountValues = { email?: string; password?: string }

/** The account to be: one that the customer has elsewhere, or an e-mail and a password. */
export const Account = reduxForm<AccountValues>({ form: SIGNUP_USER_REGISTER })(function AccountView() {
  const { logIn, signUp } = UtilityConfiguration.auth
  return (
    <View style={styles.column}>
      {logIn.hasFederativeLogIn ? (
        <>
          <AuthOptions screen={ROUTES.AuthSignUp} />
          <LabelledSeparator>{t('UnifiedAuth:orLocalSignIn')}</LabelledSeparator>
        </>
      ) : null}
      <EmailField dataTestId="unifiedAuth.emailField" />
      {signUp.fields.emailConfirmation.enabled ? (
        <EmailField
          name="emailConfirmation"
          title={t('UserDataForm:emailConfirmation')}
          validate={sameEmailRules}
        />
      ) : null}
      <NewPasswordField dataTestId="unifiedAuth.passwordField" />
    </View>
  )
})

const styles = StyleSheet.create({ column: { gap: 24 } })
