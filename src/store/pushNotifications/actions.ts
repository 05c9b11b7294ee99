/*
 * Decides what a push notification does to the app. `handleNotification` queues it while the
 * session loads; otherwise an opened one may change the account, navigate and show its message,
 * and opened or not it is reported to another slice and recorded here.
 * `processPendingNotifications` sends the queue down the same path, so it has to be dispatched
 * once the session has loaded.
 */
import { UtilityConfiguration } from '@app/config'
import { CLAIM, formResponseStatus, PROCEDURE } from '@app/config/constants'
import { isOnErrand } from '@app/navigation/errands'
import { findRoute, ROUTES } from '@app/navigation/routes'
import { navigationRef } from '@app/navigation/navigationRef'
import { type PushNotification, setBadgeNumber } from '@platform/push'
import { capitalize } from '@common/text'

import { actionCreators as accountActions } from '../account/actions'
import { plainActions as authActions } from '../auth/plain'
import { findCustomProcedure } from '../forms/customProcedures'
import { responseActions } from '../forms/responses'
import { actionCreators as notificationActions } from '../notification/actions'
import type { AppThunk } from '../types'
import { actions } from './types'

export { actions } from './types'

const queueNotification = (notification: PushNotification) => ({
  type: actions.QUEUE_NOTIFICATION,
  payload: { notification },
})

/** What forms are about; nobody else's word opens one. */
const FORM_TYPES = ['claim', 'complaint', 'inquiry', 'procedure']

/** Opens what the notification is about. */
const openDestination =
  ({ data }: PushNotification): AppThunk =>
  (dispatch, getState) => {
    const { form_code: formCode, form_type: type } = data.notification_params ?? {}
    // Comes before the check of `form_type`, so a form with a screen of its own opens whatever
    // type was sent. The result depends on the current account, which must therefore be changed
    // before this runs.
    const ownScreen = findCustomProcedure(formCode, getState().account.currentAccount)
    if (ownScreen) return navigationRef.navigate(ownScreen)
    if (type) {
      // A type that isn't listed opens nothing at all, not even the default screen.
      if (!FORM_TYPES.includes(type)) return undefined
      const kind = capitalize(type)
      if (formCode) {
        // A form that may not be filed again leads to those that are still open.
        if (type === CLAIM || type === PROCEDURE)
          void dispatch(
            responseActions.getFormResponses(type, undefined, formResponseStatus.ALL, { quiet: true }),
          )
        return navigationRef.navigate(ROUTES.UserForm, { formCode, formType: `Forms::${kind}` })
      }
      const route = findRoute(`New${kind}`)
      return route && navigationRef.navigate(route, { type })
    }
    // Reached without a `form_type`; a configured name that matches no route leads to Home.
    const { route, params } = UtilityConfiguration.pushNotifications.parameters.defaultNavigation
    return navigationRef.navigate(findRoute(route) ?? ROUTES.Home, params ?? {})
  }

/** While the session loads, a notification waits; one that the customer opened leads to what it tells of. */
const handleNotification =
  (notification: PushNotification): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().auth.sessionLoading) {
      dispatch(queueNotification(notification))
      return
    }
    // `'42'` gives 42; a missing id gives `NaN`, which is falsy, so the account stays and the auth
    // slice is told instead.
    const accountId = Number.parseInt(notification.data.account_id ?? '', 10)
    if (notification.userInteraction) {
      const { notification_id: id, title, message, image_url } = notification.data
      if (!isOnErrand() && accountId && accountId !== getState().account.currentAccount?.id) {
        await dispatch(accountActions.changeCurrentAccount(accountId))
      }
      if (id !== undefined) void dispatch(notificationActions.markReadNotification(id))
      setBadgeNumber(0)
      // Asked again: a payment may have begun while the account was changing.
      if (!isOnErrand()) dispatch(openDestination(notification))
      // Outside the check for errands, so the message can be read even when nothing was opened.
      dispatch(notificationActions.openNotificationModal({ id, title, image_url }, message))
    }
    dispatch((accountId ? accountActions : authActions).notificationReceive({ notification }))
    dispatch({ type: actions.NOTIFICATION_RECEIVED, payload: { notification } })
  }

const processPendingNotifications = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Read before the next dispatch empties the list. Emptying comes before handling, since a
  // notification that finds the session loading again is queued anew and would be lost if the list
  // were cleared afterwards.
  const { pendingNotifications } = getState().pushNotifications
  dispatch({ type: actions.PROCESS_PENDING_NOTIFICATIONS })
  await Promise.all(pendingNotifications.map((notification) => dispatch(handleNotification(notification))))
}

export const actionCreators = {
  register: (token: string) => ({ type: actions.REGISTER, payload: { token } }),
  queueNotification,
  handleNotification,
  processPendingNotifications,
}
