/*
 * Shows the sign-in form and decides how much of it is needed. Login works out which remembered
 * user, if any, may be shown, and supplies the submit and navigation handlers; the inner form
 * chooses between the card, the full fields or both. The values live in redux-form under
 * LOGIN_FORM, so the fields, the submit button and the change actions dispatched here meet in the
 * store and not through props. A successful press of the button comes back to Login as submit.
 */
import { useEffect, useState } from 'react'
import { View } from 'react-native'
import { change, reduxForm } from 'redux-form'

import { QVLabel } from '@kit'

import { AuthFrame } from '@app/components/auth/AuthFrame'
import { FederatedRow } from '@app/components/auth/FederatedRow'
import { EmailField, KnownPasswordField } from '@app/components/auth/fields'
import { PrivacyText } from '@app/components/auth/PrivacyText'
import { SubmitButton } from '@app/components/auth/SubmitButton'
import { TextLink } from '@app/components/auth/TextLink'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { LoadingWrapper } from '@app/components/LoadableWrapper'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { LOGIN_FORM } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, authEvents } from '@app/services/analytics'
import type { RememberedUser } from '@app/services/authTypes'
import { actionCreators as auth } from '@app/store/auth/actions'
import { isClassicVersion } from '@app/store/auth/restart'
import { selectIsSigningIn } from '@app/store/auth/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

import { RememberedUserCard } from './RememberedUserCard'

/**
 * Merges this screen's parameters into the shared RouteParams, which is what types route.params
 * below. They may be missing altogether, hence the optional access.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    Login: { email?: string } | undefined
  }
}

type Values = { email: string; password: string }
type ViewProps = {
  user: RememberedUser | null
  onForgotPassword: () => void
  onRecoverUser: () => void
}

const { passwordValidations } = UtilityConfiguration

/**
 * Wrapped once, at module level: wrapping during a render would create a new component type each
 * time, and React would remount the form and lose its local state.
 */
const Form = reduxForm<Values, ViewProps>({ form: LOGIN_FORM })(function LoginView({
  user,
  onForgotPassword,
  onRecoverUser,
}) {
  const { hasFederativeLogIn, withUserRecovery, extraLabel } = UtilityConfiguration.auth.logIn
  const [showForm, setShowForm] = useState(false)
  const dispatch = useAppDispatch()

  // Forgetting the customer stores an empty object, not null, so the e-mail decides whether there
  // is somebody to show.
  const remembered = user?.email ? user : null
  const isFederated = Boolean(remembered?.provider)
  // A customer with an account elsewhere may fill in the form instead of pressing the card.
  const showsFields = !remembered || isFederated
  // The submit button waits until there is a password field. Nobody remembered: fields and button
  // at once. Remembered with a provider: card, fields and button. Remembered without one: the card
  // alone, until showForm brings the password and the button.
  const isReady = showsFields || showForm

  // For a customer remembered without a provider the e-mail field is not rendered, so the address
  // is written into the form's state here; without it the form would be submitted with a password
  // and no e-mail.
  const showLoginForm = () => {
    setShowForm(true)
    dispatch(change(LOGIN_FORM, 'email', remembered?.email))
  }

  return (
    <AuthFrame footer={isReady ? <SubmitButton form={LOGIN_FORM} label={t('Login:loginButton')} /> : null}>
      {hasFederativeLogIn ? (
        <>
          <QVLabel accessibilityRole="header" variant="title2" weight="medium">
            {t('Login:fedEnterOffice')}
          </QVLabel>
          <FederatedRow user={user} />
        </>
      ) : (
        <QVLabel accessibilityRole="header" shade="04" variant="title3" weight="medium">
          {t('Login:enterOffice')}
        </QVLabel>
      )}
      {remembered ? (
        <RememberedUserCard
          deleteStoredUser={() => void dispatch(auth.setStoredUser({}))}
          showForm={showForm}
          showLoginForm={showLoginForm}
          user={remembered}
        />
      ) : null}
      {hasFederativeLogIn && showsFields ? (
        <QVLabel shade="04" variant="title3" weight="medium">
          {t('Login:enterOfficeWithAccount')}
        </QVLabel>
      ) : null}
      {showsFields ? (
        <>
          <EmailField />
          <KnownPasswordField withHints={passwordValidations.passwordValidationHints.enabled} />
        </>
      ) : null}
      <View>
        <TextLink onPress={onForgotPassword}>{t('Login:link')}</TextLink>
        {withUserRecovery ? (
          <TextLink before={extraLabel ? t('Auth:extraLabel') : undefined} onPress={onRecoverUser}>
            {t('Auth:recoverUser')}
          </TextLink>
        ) : null}
      </View>
      <PrivacyText />
    </AuthFrame>
  )
})

/** Signing in with e-mail and password, with an account elsewhere, or as the last customer of this device. */
export function Login({ navigation, route }: ScreenProps<'Login'>) {
  const email = route.params?.email
  const storedUser = useAppSelector((state) => state.auth.storedUser)
  const loading = useAppSelector(selectIsSigningIn)
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()

  // The remembered customer's card would hide the address that was found for somebody else.
  const isSomebodyElse = Boolean(email) && email !== storedUser?.email
  // The card needs both the configuration's consent and no conflicting address. A route without an
  // e-mail, or with the stored one, keeps the card; a different one gives null, so the full fields
  // appear and the effect below fills in the address.
  const user = UtilityConfiguration.auth.rememberLastLogin && !isSomebodyElse ? storedUser : null

  // The screen may be open already when a recovery comes back to it with the address that it found.
  useEffect(() => {
    if (email) dispatch(change(LOGIN_FORM, 'email', email))
  }, [dispatch, email])

  // The sign-in is not awaited, so the event records the attempt and not its outcome.
  const submit = (values: Values) => {
    void dispatch(auth.signIn(values))
    authEvents(t('Auth:email'), analyticsEvents.LOGIN, {}, flowId, flowUserId, userId)
  }

  // Both ways out of the form pass through here, so the message is hidden before the next screen
  // opens.
  const leaveFor = (route: 'ForgotPassword' | 'AuthPasswordRecovery' | 'DocumentValidation') => {
    // A refused sign-in is no news on the screen that helps with it.
    dispatch(snackbar.hide())
    navigation.navigate(route)
  }

  // The version is asked for when the link is pressed, not when the screen is drawn, so the choice
  // between the two recovery screens follows its value at that moment.
  return (
    <QVErrorBoundary>
      <LoadingWrapper loading={loading}>
        <Form
          onForgotPassword={() =>
            leaveFor(isClassicVersion() ? ROUTES.ForgotPassword : ROUTES.AuthPasswordRecovery)
          }
          onRecoverUser={() => leaveFor(ROUTES.DocumentValidation)}
          onSubmit={submit}
          user={user}
        />
      </LoadingWrapper>
    </QVErrorBoundary>
  )
}
