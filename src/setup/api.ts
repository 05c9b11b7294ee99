import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { api, type ApiResponse, create, DEFAULT_TIMEOUT } from '@app/services/api'
import { errorReporter, logException } from '@app/services/logger'
import { store } from '@app/store'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { API_MONITORS, createApiMonitors } from '@common/monitors'

let isSigningOut = false
let askedWith: string | undefined

/** Monitors run in order, so what this one keeps belongs to the answer that the others look at. */
const rememberToken = ({ config }: ApiResponse) => {
  const headers = Object.entries(config?.headers ?? {})
  const token: unknown = headers.find(([name]) => name.toLowerCase() === 'authorization')?.[1]
  askedWith = typeof token === 'string' ? token : undefined
}

/** An answer to the session before, which came late, must not end the one that has begun since. */
const isAboutThisSession = () =>
  Boolean(api.headers.Authorization) && (!askedWith || askedWith === api.headers.Authorization)

/**
 * Signing out calls the backend with the expired token and so meets the same answer again, and several
 * requests may expire at once: all of them are one expired session.
 */
const handleSessionExpired = async () => {
  if (isSigningOut || !isAboutThisSession()) return
  isSigningOut = true
  try {
    // Signing out empties the message bar, so the reason is told once it is done.
    const successCallback = () => void store.dispatch(snackbar.displayInfo(t('App:sessionExpired')))
    await store.dispatch(authActions.signOut({ expired: true }, undefined, { successCallback }))
  } catch (failure) {
    logException(failure)
  } finally {
    isSigningOut = false
  }
}

export const monitorsOptions = {
  [API_MONITORS.SESSION_EXPIRED]: { callback: handleSessionExpired },
}

/** An expired session signs the user out. Once per process. */
export const apiSetup = () => {
  api.addMonitor(rememberToken)
  createApiMonitors(api, errorReporter, monitorsOptions)
}

/** For trying out endpoints that the backend doesn't have yet; only builds that name such a server have it. */
export const mockApi = buildKeys.API_MOCK_URL
  ? create({ baseURL: buildKeys.API_MOCK_URL, timeout: DEFAULT_TIMEOUT })
  : undefined
