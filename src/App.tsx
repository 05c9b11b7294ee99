/*
 * Brings the app up and picks the one view that fills the screen. Loading the module prepares
 * push, base64, dates and the default look; an effect of App then hands startUp its setters and
 * the calls to the backend. Their answers land in the store, from which selectors feed findGate,
 * and its verdict chooses between splash, loading, maintenance, update and the app itself. A
 * change of user type travels through applyBundle, which passes a new theme up to the root and
 * remounts the screens. The store is also read directly, outside rendering, where only the value
 * of that moment matters.
 */
import { useCallback, useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVButton, QVLoading } from '@kit'

import { AlertModal } from '@app/components/AlertModal'
import { AnimatedSplash } from '@app/components/AnimatedSplash'
import { IdleWrapper } from '@app/components/InactivityWrapper'
import { Maintenance } from '@app/components/Maintenance'
import { NewsModal } from '@app/components/NewsModal'
import { QVOnboarding } from '@app/components/Onboarding'
import { MAX_ONBOARDING_STEPS, MIN_ONBOARDING_STEPS } from '@app/components/Onboarding/constants'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { Snackbar } from '@app/components/RootSnackbar'
import { QVAlert } from '@app/components/StatusAlertModal'
import { SurveyContainer } from '@app/components/SurveyContainer'
import { AppColors } from '@app/components/theme/colors'
import {
  getUserConfigs,
  trackSessionStarted,
  USER_CONFIGURATIONS,
  type UserTypeConfig,
} from '@app/components/theme/userTypes'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { DrawerContainer } from '@app/navigation/Navigation'
import { AppUpdateScene } from '@app/screens/AppUpdate'
import { Biometric } from '@app/screens/Biometric'
import { userConfigStorage } from '@app/services/storage'
import { attempt } from '@app/setup/attempt'
import { installBase64 } from '@app/setup/base64'
import { setUpDates } from '@app/setup/dates'
import { findGate } from '@app/setup/gate'
import { setUpPush } from '@app/setup/push'
import { startUp } from '@app/setup/startUp'
import { applyUserBundle } from '@app/setup/userBundle'
import { store } from '@app/store'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { selectIsAuthenticated } from '@app/store/auth/selectors'
import { useAppSelector } from '@app/store/hooks'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { actionCreators as utilityActions } from '@app/store/utility/actions'
import { selectIsUnreachable } from '@app/store/utility/selectors'

/** How long the animated splash takes. */
const ANIMATION_TIME = 2500

// These calls are made once, as the module loads, so they come before App is first drawn and
// before startUp can apply another bundle.
setUpPush()
installBase64()
setUpDates()
applyUserBundle(USER_CONFIGURATIONS.default)
/**
 * Kept outside the component, so it is remembered even if App is mounted anew. It must name the
 * bundle last handed to applyUserBundle, or applyBundle could skip a change that is needed.
 */
let appliedBundle: UserTypeConfig = USER_CONFIGURATIONS.default

/** Asks the backend how it is, and then who is signed in. */
const initializeApp = async () => {
  // A snapshot from before both requests: the fallbacks below use these ids even if the store
  // changes meanwhile. An empty flowId or flowUserId falls back too, while userId does so only
  // when null or undefined.
  const { auth } = store.getState()
  // Awaited so that the session is asked for only after init has settled; if init rejects, the
  // session isn't requested at all.
  await store.dispatch(utilityActions.init())
  await store.dispatch(
    authActions.getSession({
      provider: '',
      trackLogin: true,
      trackSessionStarted: (flowId, flowUserId, userId) =>
        trackSessionStarted(
          flowId || auth.flowId,
          flowUserId || auth.flowUserId,
          userId ?? auth.currentUser?.id,
        ),
    }),
  )
}

/**
 * Repeats only the two requests; startUp isn't run again.
 */
const retry = () => void initializeApp()

type Props = { setThemeToUse: (theme: object) => void }

/** Starts the app, and decides what fills the screen: the app itself, or why it isn't there yet. */
export function App({ setThemeToUse }: Props) {
  const [completeAnimation, setCompleteAnimation] = useState(false)
  // Counts the looks applied since mounting. It is the key of the error boundary, so each new
  // number discards the tree below and builds another.
  const [look, setLook] = useState(0)
  const [onboardingFinished, setOnboardingFinished] = useState(false)
  // Until the device has said whether this app is locked, nothing of it may show.
  const [showBiometricView, setShowBiometricView] = useState(
    UtilityConfiguration.auth.signIn.biometric.enabled ? undefined : false,
  )

  const user = useAppSelector(({ auth }) => auth.currentUser)
  const isAuthenticated = useAppSelector(selectIsAuthenticated)
  const sessionLoading = useAppSelector(({ auth }) => Boolean(auth.sessionLoading))
  const signInLoading = useAppSelector(({ auth }) => Boolean(auth.signInLoading))
  const message = useAppSelector(({ auth }) => auth.authLoadingMessage)
  const splashLoading = useAppSelector(
    // Any page can open a link to a new password; it takes nobody out of what they are doing.
    ({ auth, utility }) => Boolean(auth.tokenValidationLoading && !auth.currentUser) || utility.initLoading,
  )
  const healthCheck = useAppSelector(({ utility }) => utility.healthCheck)
  const configFailed = useAppSelector(({ utility }) => Boolean(utility.configuration.failed))
  const sessionFailed = useAppSelector(({ auth }) => Boolean(auth.sessionError))
  const unreachable = useAppSelector(selectIsUnreachable)
  const { forceUpdate, recommendUpdate } = useAppSelector(({ utility }) => utility.appVersionStatus)

  // Stays the same function while setThemeToUse does, which keeps the two effects that depend on
  // it from running again. Bundles are compared by identity, so an equal copy counts as a new
  // look.
  const applyBundle = useCallback(
    (bundle: UserTypeConfig) => {
      void attempt(async () => {
        if (!(await userConfigStorage.getThemeLoaded())) await userConfigStorage.setThemeLoaded()
      })
      // The look is already this one; building every screen anew would only lose where the customer is.
      if (bundle === appliedBundle) return
      appliedBundle = bundle
      // The bundle is applied before the key changes, so the screens built next are drawn after
      // it. Starting from the default, a first different bundle takes look from 0 to 1; the same
      // bundle again returns early and leaves it at 1.
      setThemeToUse(applyUserBundle(bundle))
      setLook((current) => current + 1)
    },
    [setThemeToUse],
  )

  useEffect(() => {
    const timer = setTimeout(() => setCompleteAnimation(true), ANIMATION_TIME)
    return () => clearTimeout(timer)
  }, [])

  // The effect below would run again if applyBundle changed; this ref holds startUp to one run for
  // each mount.
  const started = useRef(false)
  useEffect(() => {
    if (started.current) return
    started.current = true
    void startUp({
      applyBundle,
      setOnboardingFinished,
      setShowBiometricView,
      initialize: () => {
        void store.dispatch(authActions.getStoredFlowUserId())
        void initializeApp()
      },
    })
  }, [applyBundle])

  // Reduced to booleans so that the effect runs when somebody signs in or out or premium changes,
  // not for each new user object.
  const isKnown = Boolean(user)
  const isPremium = Boolean(user?.premium)
  const wasKnown = useRef(false)
  useEffect(() => {
    // Until somebody is known the app keeps the look with which it was last used.
    if (isKnown || wasKnown.current) applyBundle(getUserConfigs(store.getState().auth.currentUser))
    // Written after the test, so that the run after a sign-out still sees true. Nobody known at
    // the start: false and false, nothing happens. Signing in: the user's bundle. Signing out:
    // isKnown is false but the ref is true, so getUserConfigs is asked without a user.
    wasKnown.current = isKnown
  }, [applyBundle, isKnown, isPremium])

  const { enabled: onboardingEnabled, parameters: onboarding } = UtilityConfiguration.onboarding
  const steps = onboarding.steps
  // With too few or too many steps configured the onboarding is left out, whether or not the
  // customer has finished it.
  const showsOnboarding =
    !onboardingFinished &&
    isKnown &&
    Boolean(onboardingEnabled) &&
    steps.length >= MIN_ONBOARDING_STEPS &&
    steps.length <= MAX_ONBOARDING_STEPS

  const handleFinishOnboarding = async () => {
    // Onboarding stays on screen until the attempt to store this has come back.
    await attempt(userConfigStorage.setOnboardingFinished)
    setOnboardingFinished(true)
  }

  // A lock that is still undecided is reported as splash loading. Health must be exactly true:
  // until such an answer is there, it counts as not healthy.
  const gate = findGate({
    animatedSplash: Boolean(UtilityConfiguration.animatedSplashScreen.enabled),
    completeAnimation,
    splashLoading: splashLoading || showBiometricView === undefined,
    sessionLoading,
    signInLoading,
    healthy: healthCheck.healthy === true,
    configFailed,
    sessionFailed,
    updateOffered: forceUpdate || recommendUpdate,
  })

  const loadingView = (
    <QVLoading
      loading
      Logo={require('@app/assets/Auth/utility-logo.png')}
      message={message}
      useUtilityLoading={UtilityConfiguration.auth.useUtilityLoading}
      style={[styles.loading, { backgroundColor: AppColors.light01 }]}
    />
  )
  // box-none lets touches pass through the wrapper to the screen beneath, while the snackbar
  // itself can still be pressed.
  const snackbar = (
    <View pointerEvents="box-none" style={styles.snackbar}>
      <Snackbar />
    </View>
  )

  // These returns stand after the last hook. React needs the same hooks in the same order on each
  // render, so none may be added below.
  if (gate === 'splash') return <AnimatedSplash />
  if (gate === 'loading') return loadingView
  if (gate === 'maintenance') {
    return (
      <Maintenance
        message={healthCheck.display_message}
        unreachable={unreachable}
        trackMaintenanceSectionView
      >
        <QVButton colorTheme="primary" size="large" style={wide} onPress={retry}>
          {t('ErrorHandling:healthcheckReset')}
        </QVButton>
      </Maintenance>
    )
  }
  // A recommended update comes here as well as a forced one; forceUpdate tells the scene which it
  // is.
  if (gate === 'update') {
    return (
      <>
        <AppUpdateScene shouldForceUpdate={forceUpdate} />
        {snackbar}
      </>
    )
  }

  // Signing in lays the loading view over the mounted screens instead of replacing them, so they
  // keep their state. The 'loading' gate, by contrast, returns early and unmounts them.
  return (
    // A new look builds every screen anew: some of them keep colours and pictures from their first drawing.
    <QVErrorBoundary key={look} outOfBoundary>
      <IdleWrapper style={styles.app}>
        <SurveyContainer />
        {showsOnboarding ? (
          <QVOnboarding visible onboardingSteps={steps} onFinish={handleFinishOnboarding} />
        ) : isAuthenticated && showBiometricView ? (
          <Biometric setShowBiometricView={setShowBiometricView} />
        ) : (
          <>
            <DrawerContainer />
            <AlertModal />
            <NewsModal />
            <QVAlert onClose={offerSurvey} />
          </>
        )}
        {snackbar}
        {gate === 'signingIn' ? <View style={StyleSheet.absoluteFill}>{loadingView}</View> : null}
      </IdleWrapper>
    </QVErrorBoundary>
  )
}

/**
 * Where a form was sent, or failed, its dialog names the survey that asks how that went. It leads back to where the
 * customer is: what was refused is still there to be sent again.
 */
const offerSurvey = (name?: string) => {
  if (!name) return
  // Read when the dialog closes, not through selectors, so App isn't redrawn whenever an account
  // or a form changes.
  const { account, forms } = store.getState()
  const accountId = account.currentAccount?.id
  const surveyData = { form: forms.forms, name }
  void store.dispatch(surveyActions.showSurvey({ accountId, surveyData, useDefaultRedirect: false }))
}

const wide = { root: { flexGrow: 1 } }

const styles = StyleSheet.create({
  app: { flex: 1 },
  loading: { flex: 1, width: '100%', alignItems: 'center', justifyContent: 'center' },
  snackbar: { position: 'absolute', left: 0, right: 0, bottom: 0 },
})
