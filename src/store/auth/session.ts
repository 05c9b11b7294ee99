/** Restoring the session, signing in with an e-mail or a provider's token, and signing out. */
import { Platform } from 'react-native'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { initialNavigation } from '@app/navigation/postSignIn'
import { ROUTES } from '@app/navigation/routes'
import {
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  mixpanelRegisterSuperProperties,
  mixpanelReset,
  mixpanelUserTracker,
} from '@app/services/analytics'
import { generateFlowId } from '@app/services/analytics/flowId'
import type { ApiResponse } from '@app/services/api'
import { authService, type FlowIds } from '@app/services/authService'
import type {
  RememberedUser,
  SignInAnswer,
  SignInProvider,
  SignUpInformation,
  User,
  UserPreferences,
} from '@app/services/authTypes'
import { askAhead } from '@app/services/headStart'
import { logException } from '@app/services/logger'
import { shortcutsService } from '@app/services/shortcutsService'
import { userConfigStorage } from '@app/services/storage'
import { ERROR_CODES, EXPIRED_SESSION, existsErrorCode, existsErrorCodes } from '@common/errors'
import type { Credentials } from '@platform/signIn/types'

import { hasNoAccounts } from '../account/selectors'
import { actionCreators as linkActions } from '../links/actions'
import { getErrorMessage, isUnconfirmed } from '../messages'
import { actionCreators as newsActions } from '../news/actions'
import { abandon, forgetSubmissions, load, submit } from '../requests'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { providers, signOutAt } from './clients'
import { sessionNeighbours } from './neighbours'
import { plainActions } from './plain'
import { isClassicVersion, personalDataStep, restartSignUp } from './restart'
import { EMAIL_VALIDATION } from './steps'
import { actions, type SignOutOrigin } from './types'

/** The switch of biometric sign-in shows its loader this long after it was turned on. */
const BIOMETRY_TIMEOUT_CACHE = 6000
/** How long signing out waits for the backend to forget the device. */
const DEVICE_TOKEN_TIME = 2000

const LOGIN_ERROR_LABELS: [code: string, label: string][] = [
  [ERROR_CODES.INVALID_CREDENTIALS, t('AppMaintenanceErrorMessage:invalidCredentials')],
  [ERROR_CODES.NOT_CONFIRMED, t('AppMaintenanceErrorMessage:emailNotConfirm')],
  [ERROR_CODES.NETWORK_ERROR, t('AppMaintenanceErrorMessage:errorConnection')],
  [ERROR_CODES.TIMEOUT_ERROR, t('AppMaintenanceErrorMessage:errorConnection')],
]
const DEFAULT_LOGIN_ERROR = t('AppMaintenanceErrorMessage:maintenance')

export const getLoginErrorLabel = (response: unknown): string =>
  LOGIN_ERROR_LABELS.find(([code]) => existsErrorCode(code, response))?.[1] ?? DEFAULT_LOGIN_ERROR

type SessionOptions = {
  /** Named in the sign-in event. */
  provider?: string | null
  trackLogin?: boolean
  trackSessionStarted?: (flowId?: string, flowUserId?: string | null, userId?: number) => void
}

type SignInOrigin = { email?: string | null; provider?: string }
type Profile = Credentials['profile']

const flowIdsOf = ({ auth }: RootState): FlowIds => ({ flowId: auth.flowId, flowUserId: auth.flowUserId })

/** Steps that must not stop what comes after them: a provider's client, a device's store. */
async function attempt(step: () => unknown): Promise<void> {
  try {
    await step()
  } catch (error) {
    logException(error instanceof Error ? error : String(error))
  }
}

const showFailure = (error: unknown) => snackbar.displayError(getErrorMessage(error))

function trackLoginCompleted(provider: string | null | undefined, flowIds: FlowIds, userId: number) {
  const data = { Provider: provider ?? t('Auth:email') }
  eventMultitracking(analyticsEvents.LOGIN_COMPLETADO, {
    orvel: mergeObjects({ data }, generateDataForOrvelEvent(flowIds.flowId, userId, flowIds.flowUserId)),
  })
}

const getSession =
  ({ provider, trackLogin = false, trackSessionStarted }: SessionOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    const fetchesAccounts = UtilityConfiguration.auth.getAccountsOnSignIn.enabled
    const target = 'session'
    dispatch({ type: actions.GET_SESSION, target })

    try {
      await authService.getAccessToken(flowIdsOf(getState()))
      await dispatch(getStoredUser())
      // On a device that can't keep the token, the one of a sign-in just now still serves until the app closes.
      const token = authService.getAccessTokenFromHeader()
      if (token) dispatch(plainActions.saveAccessToken(token))

      if (!token || !getState().utility.healthCheck.healthy) {
        trackSessionStarted?.()
        dispatch({ type: actions.GET_SESSION_FAILURE, target })
      } else {
        await dispatch(
          getUser(fetchesAccounts ? {} : { successCallback: () => void dispatch(initSession()) }),
        )
        if (fetchesAccounts) await dispatch(sessionNeighbours.getAccounts())

        const { currentUser, flowId, flowUserId } = getState().auth
        trackSessionStarted?.(flowId, flowUserId, currentUser?.id)
        if (currentUser) {
          // What follows asks whether the customer has accounts, so it waits for them.
          if (fetchesAccounts) void dispatch(initSession())
          mixpanelUserTracker(currentUser)
          dispatch(plainActions.setUserStoredData())
          dispatch({ type: actions.GET_SESSION_SUCCESS, target })
          if (trackLogin) trackLoginCompleted(provider, { flowId, flowUserId }, currentUser.id)
        } else {
          const { currentUserError: error } = getState().auth
          if (error && isUnconfirmed(error)) {
            // Only an answer that refuses the session ends it: the customer stays signed in, and can try again.
            dispatch(snackbar.hide())
            dispatch({ type: actions.GET_SESSION_FAILURE, target, payload: error })
            return
          }
          // Signing out empties the message bar too, so the reason is told once it is done.
          const reason = existsErrorCodes(EXPIRED_SESSION, error) ? t('App:sessionExpired') : error
          const explain = () => void (reason && dispatch(showFailure(reason)))
          void dispatch(signOut(undefined, undefined, { successCallback: explain }))
          dispatch({ type: actions.GET_SESSION_FAILURE, target })
        }
      }
    } catch (error) {
      logException(error instanceof Error ? error : String(error))
      dispatch({ type: actions.GET_SESSION_FAILURE, target })
    }
    await initialNavigation(dispatch, getState, navigation)
    // The notification that has opened the app leads on from the first screen.
    if (getState().auth.currentUser) void dispatch(sessionNeighbours.processPendingNotifications())
  }

/** A session whose token the backend gave for something else than signing in. */
const startSession =
  (token?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (token) {
      await authService.setAccessToken(token, flowIdsOf(getState()))
      dispatch(plainActions.saveAccessToken(token))
    }
    await dispatch(getSession())
  }

/** What greets a customer whose data have arrived: news, the welcome, links that waited, the digital bill. */
const initSession = (): AppThunk<Promise<void>> => async (dispatch) => {
  await dispatch(newsActions.getNews())
  await dispatch(showWelcomeDialogIfCanHandle())
  dispatch(linkActions.setSessionLoaded())
  void dispatch(sessionNeighbours.navigateToEbillScreen())
}

const getStoredFlowUserId = (): AppThunk<Promise<void>> => async (dispatch) => {
  let id: string | null | undefined
  await attempt(async () => {
    id = await userConfigStorage.getFlowUserId()
  })
  if (!id) {
    const created = generateFlowId()
    id = created
    await attempt(() => userConfigStorage.setFlowUserId(created))
  }
  dispatch({ type: actions.SET_STORED_FLOW_USER_ID, payload: id })
}

const device = ({ pushNotifications }: RootState) => ({
  device_type: Platform.OS,
  device_token: pushNotifications.token || undefined,
})

const beginSignIn = (): AppThunk => (dispatch) => {
  // What a sign-up still asks about somebody else says nothing of this customer.
  abandon({ type: actions.GET_USER_IDENTIFICATION, target: 'userIdentification' })
  dispatch({ type: actions.SIGN_IN, target: 'signIn' })
}

/** Whatever goes wrong after this point must end the loading view that the attempt has opened. */
function endSignIn(error: unknown): AppThunk {
  return (dispatch) => {
    logException(error instanceof Error ? error : String(error))
    dispatch({ type: actions.SIGN_IN_FAILURE, target: 'signIn', payload: DEFAULT_LOGIN_ERROR })
    dispatch(showFailure(null))
  }
}

const signIn =
  ({ email, password }: { email: string; password: string }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(beginSignIn())
    try {
      const response = await authService.signIn({ email, password, ...device(getState()) })
      const provider = t('Auth:email').toLowerCase()
      if (response.ok) await dispatch(signInSuccess(response.data, false, { email, provider }))
      else dispatch(signInFailure(response, { email, password }))
    } catch (error) {
      dispatch(endSignIn(error))
    }
  }

/** A session, or the way into the sign-up for an identity that the backend knows but can't serve yet. */
const signInSuccess =
  (
    answer: SignInAnswer | null | undefined,
    federated = false,
    { provider }: SignInOrigin = {},
    profile?: Profile,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const done = { type: actions.SIGN_IN_SUCCESS, target: 'signIn', payload: answer }

    if (answer?.access_token) {
      await authService.setAccessToken(answer.access_token, flowIdsOf(getState()))
      void askAhead(flowIdsOf(getState()))
      dispatch(plainActions.saveAccessToken(answer.access_token))
      dispatch(done)
      void dispatch(getSession({ provider, trackLogin: true }))
      return
    }

    // Half an answer says nothing about the customer, who may have been registered for years.
    if (!answer?.user && !answer?.identification) {
      dispatch(endSignIn('A sign-in was answered with neither a session nor a user'))
      return
    }

    if (federated && UtilityConfiguration.auth.showFederativeValidationMessage)
      dispatch(snackbar.display(t('Auth:federativeValidation')))
    if (!answer.user?.email) dispatch(plainActions.setEmailValidationRequired())
    dispatch({
      type: actions.GET_USER_IDENTIFICATION_SUCCESS,
      target: 'userIdentification',
      payload: answer.identification,
    })
    const { firstName, lastName } = profile?.name ?? {}
    const names = firstName && lastName ? { first_name: firstName, last_name: lastName } : {}
    // Not awaited: it waits for the navigation, which comes back only when the sign-in has ended.
    void dispatch(restartSignUp(personalDataStep(), { ...answer.user, ...names }))
    dispatch(done)
  }

const signInFailure =
  (response: ApiResponse, { password }: { email?: string; password?: string } = {}): AppThunk =>
  (dispatch) => {
    const failed = {
      type: actions.SIGN_IN_FAILURE,
      target: 'signIn',
      payload: getLoginErrorLabel(response),
    }
    if (existsErrorCode(ERROR_CODES.NOT_CONFIRMED, response.data)) {
      const { email, provider, uid } = response.data as SignUpInformation
      dispatch(plainActions.setEmailValidationRequired())
      void dispatch(restartSignUp(EMAIL_VALIDATION, { email, provider, uid, password }))
      dispatch(failed)
      return
    }
    dispatch(failed)
    dispatch(showFailure(response.data))
  }

const federatedSignIn =
  (
    credentials: { provider?: SignInProvider; access_token: string; email?: string },
    profile?: Profile,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch(beginSignIn())
    const { provider, access_token, email } = credentials
    const origin = { email, provider }
    try {
      // The flow of a provider without a name of its own has ended in a session already.
      if (!provider) {
        await dispatch(signInSuccess({ access_token }, true, origin, profile))
        return
      }
      const response = await authService.federatedLogin({ ...credentials, provider, ...device(getState()) })
      if (response.ok) {
        await dispatch(signInSuccess(response.data, true, origin, profile))
      } else {
        await attempt(() => signOutAt(providers.google))
        dispatch(signInFailure(response))
      }
    } catch (error) {
      dispatch(endSignIn(error))
    }
  }

const getUser =
  ({ successCallback }: { successCallback?: (user: User) => void } = {}): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      load<User>({
        type: actions.GET_USER,
        target: 'currentUser',
        job: () => authService.getUser(),
        // After a sign-out the answer belongs to nobody any more.
        about: () => authService.getAccessTokenFromHeader(),
        toFailure: (error) => error,
        repeats: true,
        onAnswer: ({ data: user, error }) => {
          if (error || !user) return
          void dispatch(setStoredUser(user))
          successCallback?.(user)
        },
      }),
    )

/** The customer's record anew, and what greets them with it. */
const refreshUser = (): AppThunk<Promise<void>> => (dispatch) =>
  dispatch(getUser({ successCallback: () => void dispatch(initSession()) }))

const getStoredUser = (): AppThunk<Promise<void>> => async (dispatch) => {
  const user = await userConfigStorage.getRememberedUser()
  dispatch({ type: actions.GET_STORED_USER, payload: user ?? null })
}

/** Remembers the customer for the welcome screens; an empty record forgets. */
const setStoredUser =
  (user: Partial<User>): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const remembered: RememberedUser = {
      email: user.email,
      firstName: user.first_name,
      provider: user.provider ?? undefined,
      userName: user.username ?? undefined,
    }
    await attempt(() => userConfigStorage.setRememberedUser(remembered))
    dispatch({ type: actions.SET_STORED_USER, payload: remembered })
  }

const signOut =
  (
    origin?: SignOutOrigin,
    previousEmail?: boolean,
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.SIGN_OUT })
    const { auth, pushNotifications } = getState()

    if (auth.currentUser) {
      const { provider } = auth.currentUser
      // It goes out with the token that is about to go, but on a bad connection nobody waits for its answer.
      if (pushNotifications.token) {
        const removed = authService.deleteDeviceToken(pushNotifications.token)
        await Promise.race([removed, new Promise((resolve) => setTimeout(resolve, DEVICE_TOKEN_TIME))])
      }
      if (provider === 'google_oauth2') await attempt(() => signOutAt(providers.google))
      if (provider === 'facebook') await attempt(() => signOutAt(providers.facebook))
    }
    await attempt(authService.signOut)
    await attempt(() => {
      mixpanelReset()
      mixpanelRegisterSuperProperties()
    })

    forgetSubmissions()
    dispatch({ type: actions.SIGN_OUT_SUCCESS, target: 'signOut', payload: origin })
    void dispatch(getStoredUser())
    await attempt(() => userConfigStorage.setBiometricAuth(false))
    await attempt(() => userConfigStorage.setBiometricDialog(true))

    // Behind the biometric gate there is nothing to navigate in yet; the reference keeps this until there is.
    if (origin !== ROUTES.AuthWelcome)
      navigationRef.navigate(isClassicVersion() ? ROUTES.Auth : ROUTES.AuthWelcome, { previousEmail })
    successCallback?.()
  }

const setWalkthroughVisibility =
  (visible: boolean, analyticsAction?: string): AppThunk =>
  (dispatch, getState) => {
    const { auth, news } = getState()
    if (!visible) {
      const { modelData } = UtilityConfiguration
      if (modelData.account && hasNoAccounts(getState()) && news.newsToShow.length === 0)
        dispatch(sessionNeighbours.openAccountAssociationDialog())
      void attempt(authService.setWalkthroughVisited)
    }
    const analyticsLabel = auth.currentUser?.external_id || auth.currentUser?.id
    dispatch({
      type: actions.SET_WALKTHROUGH_VISIBILITY,
      payload: { analyticsAction, analyticsLabel, visible },
    })
  }

const showWelcomeDialogIfCanHandle = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!(await authService.getWalkthroughVisited())) {
    dispatch(setWalkthroughVisibility(true, t('Walkthrough:visited')))
    return
  }
  const hasNothing = hasNoAccounts(getState()) && getState().news.newsToShow.length === 0
  if (UtilityConfiguration.modelData.account && hasNothing)
    dispatch(sessionNeighbours.openAccountAssociationDialog())
}

const biometricAuthLoading =
  (loading: boolean): AppThunk =>
  (dispatch) => {
    const show = (payload: boolean) =>
      dispatch({ type: actions.SET_BIOMETRIC_AUTH_LOADING, target: 'biometricAuthLoading', payload })
    show(loading)
    if (loading) setTimeout(() => show(false), BIOMETRY_TIMEOUT_CACHE)
  }

const setShortcutPreferences = (preferences: UserPreferences) =>
  submit({
    type: actions.SET_SHORTCUT_PREFERENCES,
    send: () => shortcutsService.setShortcutPreferences(preferences),
    findDone: 'repeatable',
  })

export const sessionActions = {
  getSession,
  startSession,
  initSession,
  getStoredFlowUserId,
  signIn,
  signInSuccess,
  signInFailure,
  federatedSignIn,
  getUser,
  refreshUser,
  getStoredUser,
  setStoredUser,
  signOut,
  setWalkthroughVisibility,
  showWelcomeDialogIfCanHandle,
  biometricAuthLoading,
  setShortcutPreferences,
}
