/*
 * Signs a customer in with e-mail and password, or with the password alone when a remembered
 * customer was chosen before arriving. The outer component fixes at its first render who that
 * customer is, writes a known address into the form, and hands the frame the form's name for its
 * button. The inner form draws the fields and the links to recovery, in an arrangement that
 * depends on whether the new experience is enabled. A submit first reports to analytics and then
 * dispatches the sign-in with the form's values.
 */
import { StackActions, useNavigation } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { change, reduxForm } from 'redux-form'

import { QVButton } from '@kit'

import { AuthOptions } from '@app/components/auth/AuthOptions'
import { EmailField, KnownPasswordField } from '@app/components/auth/fields'
import { StoredUser } from '@app/components/auth/StoredUserCard'
import { TextLink } from '@app/components/auth/TextLink'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { UtilityConfiguration } from '@app/config'
import { SIGN_IN_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  type AnalyticsEventName,
  authEvents,
  eventMultitracking,
} from '@app/services/analytics'
import type { RememberedUser } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { AuthLayout } from './AuthLayout'
import type { AuthParams } from './params'

type Values = { email: string; password: string }
type ViewProps = {
  /**
   * The customer remembered in the store, passed on to the federated options; unlike the chosen
   * one, it follows the store.
   */
  storedUser: RememberedUser | null
  /** The customer who was chosen on the welcome screen: only the password is missing. */
  chosen: RememberedUser | null
}

/**
 * Read once when the module loads, whereas the auth settings below are read again at each render.
 */
const { passwordValidations, userRecovery } = UtilityConfiguration

const Form = reduxForm<Values, ViewProps>({ form: SIGN_IN_FORM })(function SignInView({
  storedUser,
  chosen,
}) {
  const { newExperience, logIn } = UtilityConfiguration.auth
  const isNew = newExperience.enabled
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()

  // Shared by both recovery links: clears the message, reports the click with this screen's name,
  // and then opens the view.
  const open = (event: AnalyticsEventName, screen: RouteName) => {
    // A refused sign-in is no news on the screen that helps with it.
    dispatch(snackbar.hide())
    eventMultitracking(event, { mixpanel: { screen: ROUTES.AuthSignIn } })
    // The views share the one Auth route, so a push is needed: it adds a further entry with other
    // params, and going back returns to this sign-in.
    navigation.dispatch(StackActions.push(ROUTES.Auth, { screen }))
  }
  const recoverPassword = () =>
    open(analyticsEvents.CLICK_EN_RECUPERAR_CONTRASEÑA, ROUTES.AuthPasswordRecovery)
  // Undefined stands for "not offered", and both arrangements below test it before drawing their
  // link. A chosen customer is already known, so there is no user to recover.
  const recoverUser =
    userRecovery.enabled && !chosen
      ? () => open(analyticsEvents.CLICK_EN_RECUPERAR_USUARIO, ROUTES.AuthDocumentValidation)
      : undefined

  // The link to user recovery stands above the fields in the older arrangement, and below them,
  // next to the password link, in the new one.
  return (
    <View style={styles.column}>
      {recoverUser && !isNew ? (
        <TextLink
          before={t('Auth:newFlowRecoveryUserTitle')}
          dataTestId="userRecoveryLink.newFlowRecoveryUserLink"
          onPress={recoverUser}
        >
          {t('Auth:newFlowRecoveryUserLink')}
        </TextLink>
      ) : null}
      {chosen ? (
        <StoredUser showForm showLoginForm={() => undefined} user={chosen} />
      ) : (
        <>
          {isNew && logIn.hasFederativeLogIn ? (
            <AuthOptions screen={ROUTES.AuthSignIn} user={storedUser} />
          ) : null}
          <EmailField dataTestId="unifiedAuth.emailField" />
          <KnownPasswordField
            dataTestId="unifiedAuth.passwordField"
            withHints={passwordValidations.passwordValidationHints.enabled}
          />
        </>
      )}
      {isNew ? (
        <View>
          <TextLink dataTestId="unifiedAuth.passwordRecoveryButton" onPress={recoverPassword}>
            {t('UnifiedAuth:forgotPassword')}
          </TextLink>
          {recoverUser ? (
            <TextLink dataTestId="unifiedAuth.userRecoveryButton" onPress={recoverUser}>
              {t('Auth:recoverUser')}
            </TextLink>
          ) : null}
        </View>
      ) : (
        <QVButton
          colorTheme="primary"
          dataTestId="unifiedAuth.passwordRecoveryButton"
          onPress={recoverPassword}
          size="small"
          variant="text"
        >
          {t('UnifiedAuth:passwordRecovery')}
        </QVButton>
      )}
    </View>
  )
})

/** E-mail and password; for the last customer of this device, the password alone. */
export function SignIn({ params: { previousEmail = false, recoveryEmail } }: { params: AuthParams }) {
  const storedUser = useAppSelector((state) => state.auth.storedUser)
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()

  // Both parameters speak of how the customer arrived. What is stored may change later, what is shown must not.
  const [chosen] = useState(() =>
    previousEmail && UtilityConfiguration.auth.rememberLastLogin && storedUser?.email ? storedUser : null,
  )
  // A chosen customer's address wins over the one brought back from a recovery. With neither, the
  // effect below leaves the field alone.
  const [arrivedWith] = useState(chosen?.email ?? recoveryEmail)
  // For a chosen customer this view draws no e-mail field of its own, so the address has to be put
  // into the form's values here for the submit to carry it.
  useEffect(() => {
    if (arrivedWith) dispatch(change(SIGN_IN_FORM, 'email', arrivedWith))
  }, [dispatch, arrivedWith])

  // Reports, then signs in. Without a chosen customer the count runs 2, 1 and two events go out;
  // with one it starts at 1 and a single event does.
  const submit = (values: Values) => {
    // The wish to sign in and the attempt are counted apart; the wish of a chosen customer was their card.
    for (let count = chosen ? 1 : 2; count > 0; count -= 1)
      authEvents(t('Auth:email'), analyticsEvents.LOGIN, {}, flowId, flowUserId, userId, values.email)
    void dispatch(auth.signIn(values))
  }

  return (
    <AuthLayout
      button={
        UtilityConfiguration.auth.newExperience.enabled ? t('Auth:logInButtonText') : t('UnifiedAuth:start')
      }
      form={SIGN_IN_FORM}
      location={ROUTES.AuthSignIn}
      texts={{ view: 'SignIn' }}
    >
      <Form chosen={chosen} onSubmit={submit} storedUser={storedUser} />
    </AuthLayout>
  )
}

const styles = StyleSheet.create({ column: { gap: 24 } })
