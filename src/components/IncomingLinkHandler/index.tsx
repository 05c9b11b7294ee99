import { createContext, type ReactNode, useCallback, useEffect, useMemo } from 'react'
import { Platform } from 'react-native'

import { openPasswordLink } from '@app/components/auth/passwordLink'
import { getRequestReview } from '@app/components/storeReview'
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { PAYMENT_RESULT, PAYMENT_SUCCESS } from '@app/services/payments/constants'
import { sendErrorReport } from '@app/services/utilityService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as linksActions } from '@app/store/links/actions'
import { getErrorMessage } from '@app/store/messages'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { closeInAppBrowser } from '@platform/browser'
import { getInitialAddress, onIncomingAddress, openAddress } from '@platform/links'

import { getPaymentMessage } from './outcome'

const APP_ADDRESS = `${buildKeys.APP_IDENTIFIER}://${buildKeys.URL_HOST}/`

/** Lets a screen open an address as the app's links are opened. */
export const LINK_CONTEXT = createContext<{ handleLink: (url: string) => void }>({
  handleLink: () => undefined,
})

/** Addresses that lead into the app wait until a session has loaded; then each is handled once, oldest first. */
export function Linker({ children }: { children?: ReactNode }) {
  const dispatch = useAppDispatch()
  const link = useAppSelector((state) => (state.links.sessionLoaded ? state.links.links[0] : undefined))
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)

  useEffect(() => {
    // The way back from a forgotten password works signed out, so it doesn't wait for a session.
    const push = (url: string) => dispatch(openPasswordLink(url)) || dispatch(linksActions.push({ url }))
    const stop = onIncomingAddress(push)
    getInitialAddress().then(
      (url) => url && push(url),
      () => undefined,
    )
    return stop
  }, [dispatch])

  useEffect(() => {
    if (!link) return
    // First off the queue: whatever goes wrong below, the next one gets its turn and this one never comes back.
    dispatch(linksActions.pop())
    const { url } = link
    const handle = async () => {
      const message = getPaymentMessage(url)
      if (message) dispatch(message)
      if (Platform.OS !== 'ios') return
      if (url.includes(`${APP_ADDRESS}${PAYMENT_RESULT}`)) await closeInAppBrowser()
      if (url.includes(`${APP_ADDRESS}${PAYMENT_SUCCESS}`)) {
        await getRequestReview(dispatch, preferences).catch(() => undefined)
      }
    }
    handle().catch((failure: unknown) => {
      dispatch(snackbar.displayError(getErrorMessage(failure)))
      void sendErrorReport(t('BillsHistory:deepLinkingError', { linkingError: String(failure) }))
    })
    // A link is handled with the user's data as they are when its turn comes.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [link, dispatch])

  const handleLink = useCallback(
    (url: string) => {
      if (Platform.OS !== 'android') {
        dispatch(linksActions.push({ url }))
        return
      }
      openAddress(url).catch((failure: unknown) => dispatch(snackbar.displayError(getErrorMessage(failure))))
    },
    [dispatch],
  )
  const context = useMemo(() => ({ handleLink }), [handleLink])

  return <LINK_CONTEXT.Provider value={context}>{children}</LINK_CONTEXT.Provider>
}
