/*
 * Connects the notifications screen to the store: it selects the notifications, the current
 * account's alerts and the loading flags, and passes them down with callbacks that dispatch
 * actions. On mounting it refreshes the notifications and then marks them as seen.
 */
import { useCallback, useLayoutEffect } from 'react'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import type { ScreenProps } from '@app/navigation/params'
import type { AccountAlert } from '@app/services/accountTypes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/notification/actions'

import { NotificationsLayout } from './NotificationsLayout'

/**
 * Merges this screen's parameters into the shared route types. They may be undefined, hence the
 * optional access when the route is read.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    Notifications: { initialRoute?: string } | undefined
  }
}

/**
 * One shared array, because a new one made in the selector would differ at each run and render the
 * screen again without any change.
 */
const NO_ALERTS: AccountAlert[] = []

/** What the distributor has told the customer about the current account. */
export function Notifications({ route }: ScreenProps<'Notifications'>) {
  const dispatch = useAppDispatch()
  const { notifications, notificationsError, notificationsLoading } = useAppSelector(
    (state) => state.notification,
  )
  const loadingAccounts = useAppSelector((state) => state.account.loadingGetAccounts)
  const alerts = useAppSelector(({ account: { alerts: byAccount, currentAccount } }) =>
    currentAccount ? (byAccount[currentAccount.id] ?? NO_ALERTS) : NO_ALERTS,
  )

  // Kept stable by useCallback: the effect below depends on it, and a new function at each render
  // would run that effect every time.
  const refresh = useCallback(() => void dispatch(actionCreators.deleteCurrentNotifications()), [dispatch])
  // Before anything is drawn: the store may still hold another account's notifications.
  useLayoutEffect(() => {
    refresh()
    void dispatch(actionCreators.markSeenNotifications())
  }, [dispatch, refresh])

  return (
    <QVErrorBoundary>
      <NotificationsLayout
        alerts={alerts}
        error={notificationsError}
        goToProcedures={(notification) => dispatch(actionCreators.goToProcedures(notification))}
        initialRoute={route.params?.initialRoute}
        loading={notificationsLoading || Boolean(loadingAccounts)}
        notifications={notifications}
        read={(notification) =>
          dispatch(actionCreators.openNotificationModal(notification, notification.body))
        }
        refresh={refresh}
      />
    </QVErrorBoundary>
  )
}
