/*
 * Shows the entry to signing in and signing up, and starts either one. The store says who was here
 * last and whether session data remains, and the tenant's configuration selects between two
 * layouts built from the same pieces. Both ways to the sign-in pass through goToSignIn, which
 * first signs out when old data is left. A previousEmail parameter triggers that same path without
 * a press, and the sign-up takes the flow's ids along.
 */
import { StackActions } from '@react-navigation/native'
import { Fragment, useCallback, useEffect, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton, QVLabel } from '@kit'

import { AuthOptions, offeredProviders } from '@app/components/auth/AuthOptions'
import { StoredUser } from '@app/components/auth/StoredUserCard'
import { useFlowIds } from '@app/components/auth/useFlowIds'
import { WelcomePanel } from '@app/components/auth/WelcomePanel'
import { LabelledSeparator } from '@app/components/LabelledSeparator'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { analyticsEvents, eventMultitracking, generateDataForOrvelEvent } from '@app/services/analytics'
import { actionCreators as statusModal } from '@app/store/alert/actions'
import { actionCreators as auth } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

const NEW_EXPERIENCE_DELAY = 500
const ids = TEST_IDS.AuthWelcome

/** The first view of the unified flow: the last customer of this device, and every way in for others. */
export function AuthWelcome({ navigation, route }: ScreenProps<'AuthWelcome'>) {
  // True when the caller wants the sign-in opened at once for the remembered customer; missing
  // parameters count as false.
  const previousEmail = route.params?.previousEmail ?? false
  const hadStoredData = useAppSelector((state) => state.auth.hadStoredData)
  const storedUser = useAppSelector((state) => state.auth.storedUser)
  const { flowId, flowUserId, userId } = useFlowIds()
  const dispatch = useAppDispatch()

  const { logIn, newExperience, rememberLastLogin, signIn } = UtilityConfiguration.auth
  const isNew = newExperience.enabled
  // Null unless the tenant remembers logins and the stored user has an e-mail. An empty stored
  // user thus counts as nobody, and no card is shown.
  const remembered = rememberLastLogin && storedUser?.email ? storedUser : null
  // Needs both the tenant's switch and at least one provider on offer; with the switch on but an
  // empty list, the ordinary log-in button appears instead.
  const hasProviders = logIn.hasFederativeLogIn && offeredProviders(storedUser).length > 0

  // The picture reaches up to the status bar, whatever the tenant's table says of routes without an entry.
  useLayoutEffect(() => navigation.setOptions({ headerShown: false }), [navigation])

  useEffect(() => {
    if (!UtilityConfiguration.dashboard.parameters.unloggedNews.enabled) return undefined
    const news = {
      title: t('Auth:newExpModalTitle'),
      message: t('Auth:newExpModalText'),
      statusType: 'info',
    } as const
    // The cleanup clears this timer, so leaving within the 500 ms means the news is never shown.
    // It also hides the modal, which would otherwise stay over the next view.
    const timer = setTimeout(() => dispatch(statusModal.show(news)), NEW_EXPERIENCE_DELAY)
    return () => {
      clearTimeout(timer)
      dispatch(statusModal.hide())
    }
  }, [dispatch])

  // Memoized because the effect below depends on it; a new function on each render would run that
  // effect each time.
  const goToSignIn = useCallback(
    (withPreviousEmail = false) => {
      // What is left of the last session goes first; the next press opens the sign-in.
      if (hadStoredData) {
        void dispatch(auth.signOut(ROUTES.AuthWelcome))
        return
      }
      // Pushed, so the welcome stays beneath the sign-in and the way back leads here.
      const params = { screen: ROUTES.AuthSignIn, previousEmail: withPreviousEmail }
      navigation.dispatch(StackActions.push(ROUTES.Auth, params))
    },
    [dispatch, hadStoredData, navigation],
  )

  // Asked for once: a customer who comes back from the sign-in wants to stay here.
  useEffect(() => {
    // Waits for both: the parameter alone does nothing until there is a remembered customer, and
    // the effect runs again when one appears.
    if (!previousEmail || !remembered) return
    // Cleared before goToSignIn. That call may sign out, which changes hadStoredData and with it
    // the callback, and the effect would run again with the request still standing.
    navigation.setParams({ previousEmail: false })
    goToSignIn(true)
  }, [previousEmail, remembered, navigation, goToSignIn])

  const goToSignUp = () => {
    // A late answer to a sign-up that was left must not carry over into this one.
    dispatch(auth.resetSignUpInfo())
    eventMultitracking(analyticsEvents.FLUJO_REGISTRACION_INICIADO, {
      orvel: generateDataForOrvelEvent(flowId, userId, flowUserId),
    })
    // The ids are the ones just sent with the start event, so the sign-up's later events can
    // belong to the same flow.
    const params = { flowId, flowUserId, screen: ROUTES.AuthSignUp, step: ROUTES.SignUpSummary, userId }
    navigation.navigate(ROUTES.Auth, params)
  }

  const card = remembered ? <StoredUser showLoginForm={() => goToSignIn(true)} user={remembered} /> : null
  // The card uses remembered, but the providers get storedUser as it is, even when the tenant
  // doesn't remember logins.
  const options = hasProviders ? (
    <AuthOptions goToSignIn={() => goToSignIn()} screen={ROUTES.AuthWelcome} user={storedUser} />
  ) : null
  const title = signIn.withWelcomeText ? (
    <QVLabel
      accessibilityRole="header"
      dataTestId={ids.newFlowWelcomeText}
      shade="04"
      variant="title2"
      weight="medium"
    >
      {t('Auth:newFlowWelcomeText')}
    </QVLabel>
  ) : null
  const or = <LabelledSeparator>{t('Auth:or')}</LabelledSeparator>

  // Left out when there are providers, because AuthOptions then receives goToSignIn itself. The
  // arrow keeps the press event from arriving as withPreviousEmail.
  const logInButton = hasProviders ? null : (
    <QVButton
      colorTheme="primary"
      dataTestId={ids.logInButtonText}
      onPress={() => goToSignIn()}
      size="large"
      variant={signIn.logIn.variant}
    >
      {remembered ? t('Auth:logInWithAnotherAccountButtonText') : t('Auth:logInButtonText')}
    </QVButton>
  )
  const registerButton = (
    <QVButton
      colorTheme="primary"
      dataTestId={ids.registerButtonText}
      onPress={goToSignUp}
      size="large"
      variant={signIn.signUp.variant}
    >
      {t('Auth:registerButtonText')}
    </QVButton>
  )
  // The tenant's order decides: with logIn at 2 and signUp at 1, registering comes first. Equal
  // orders keep logging in first. A null log-in button keeps its entry and renders nothing.
  const buttons = [
    { name: 'logIn', order: signIn.logIn.order, button: logInButton },
    { name: 'signUp', order: signIn.signUp.order, button: registerButton },
  ].sort((one, other) => one.order - other.order)

  // For the new layout with a remembered customer. Its button stores an empty user, which has no
  // e-mail, so remembered turns null and withoutCard takes this one's place.
  const withCard = (
    <>
      {card}
      {or}
      <QVButton
        colorTheme="primary"
        dataTestId={ids.anotherUserButton}
        onPress={() => void dispatch(auth.setStoredUser({}))}
        variant="text"
      >
        {t('Auth:accessWithAnotherUser')}
      </QVButton>
    </>
  )
  // For the new layout without a card. Logging in stands above registering here whatever signIn
  // configures; those orders and variants apply only to the other layout. The separator appears
  // only if provider options follow it.
  const withoutCard = (
    <>
      <QVButton
        colorTheme="primary"
        dataTestId={ids.logInButtonText}
        onPress={() => goToSignIn()}
        size="large"
      >
        {t('Auth:logInButtonText')}
      </QVButton>
      <QVButton
        colorTheme="primary"
        dataTestId={ids.registerButtonText}
        onPress={goToSignUp}
        size="large"
        variant="text"
      >
        {t('Auth:registerButtonText')}
      </QVButton>
      {options ? or : null}
      {options}
    </>
  )

  // In the new layout the card and the provider options exclude each other; in the other one both
  // can show, followed by the sorted buttons.
  return (
    <QVErrorBoundary>
      <WelcomePanel>
        {isNew ? (
          <>
            {title}
            {card ? withCard : withoutCard}
          </>
        ) : (
          <>
            <View style={styles.heading}>
              {title}
              {hasProviders ? <QVLabel colorTheme="gray">{t('UnifiedAuth:federatedTitle')}</QVLabel> : null}
            </View>
            {card}
            {options}
            {buttons.map(({ name, button }) => (
              <Fragment key={name}>{button}</Fragment>
            ))}
          </>
        )}
      </WelcomePanel>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({ heading: { gap: 4 } })
