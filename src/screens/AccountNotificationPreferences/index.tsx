/*
 * Reads the notification preferences of the account named in the route, lets the customer change
 * them in the store, and dispatches the save when the screen goes away. Reading and saving share
 * the store's saving flag: a read waits until no save is running. The customer's general
 * preferences must exist as well; if they turn out to be empty, the screen shows an error and
 * returns to the dashboard. Account details for the heading come from the route parameter, not
 * from the store.
 */
import { useCallback, useEffect, useLayoutEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { NoResults } from '@app/components/NoResults'
import { NotificationHeader } from '@app/components/notificationPreferences/NotificationHeader'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import type { AccountOfPreferences } from '@app/screens/AccountNotificationManager'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/notification/actions'
import { getEmailPushPreferences, hasPreferences } from '@app/store/notification/preferences'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { QVLabel, Surface } from '@kit'

/**
 * Adds this route's parameter to the shared interface by declaration merging, so `route.params`
 * here is typed along with it. It exists for the type checker alone.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    AccountNotificationPreferences: { account: AccountOfPreferences }
  }
}

/** What the customer wants to be told about one account. It is saved when the screen closes. */
export function AccountNotificationPreferences({
  navigation,
  route,
}: ScreenProps<'AccountNotificationPreferences'>) {
  const { accountId, city, subtitle, title } = route.params.account
  const dispatch = useAppDispatch()
  const {
    accountPreferences,
    accountPreferencesError: error,
    accountPreferencesLoading,
    notificationsPreferences,
    notificationsPreferencesError,
    notificationsPreferencesLoading,
    saveAccountPreferencesLoading: isSaving,
  } = useAppSelector((state) => state.notification)
  const loading = accountPreferencesLoading || isSaving

  // Serves both the first read and the retry button. A new account id makes a new function, which
  // sets off the effect below again.
  const read = useCallback(
    () => void dispatch(actionCreators.getAccountNotificationsPreferences(accountId)),
    [accountId, dispatch],
  )
  // The preferences of an account that was open before may still be being saved; reading waits for that.
  useLayoutEffect(() => {
    // Runs again when the flag changes: opened during a save, the screen skips the read, and the
    // fall of the flag to false then starts it.
    if (!isSaving) read()
  }, [isSaving, read])

  // Does nothing on mount; the inner function is the cleanup. It runs when the screen unmounts, or
  // when the account id changes, and then saves under the id it was created with, not the new one.
  useLayoutEffect(
    () => () => void dispatch(actionCreators.saveAccountPushStatusPreferences(accountId)),
    [accountId, dispatch],
  )

  // The screen beneath reads them; until it has, nobody knows that there are none.
  const hasNoUserPreferences =
    !notificationsPreferencesLoading &&
    !notificationsPreferencesError &&
    !hasPreferences(notificationsPreferences)
  useEffect(() => {
    // Stays put while the general preferences are loading or after they failed to load, so just a
    // finished read that found nothing sends the customer away.
    if (!hasNoUserPreferences) return
    dispatch(snackbar.displayError(t('ManageNotifications:emptyUserPreferences')))
    goToDashboardWithCleanStack(navigation)
  }, [dispatch, hasNoUserPreferences, navigation])

  // During a retry the old error may still be in the store, so it is shown only when nothing is
  // loading; until then the header appears in its loading state. The entry for this account can be
  // undefined before its first read.
  return (
    <QVErrorBoundary>
      <ScrollView contentContainerStyle={styles.content}>
        <Surface elevation={1} style={styles.account}>
          <QVLabel numberOfLines={1} variant="subtitle1" weight="bold">
            {title}
          </QVLabel>
          <QVLabel colorTheme="gray">{city}</QVLabel>
          <QVLabel colorTheme="gray">{subtitle}</QVLabel>
        </Surface>
        {error && !loading ? (
          <NoResults message={error} onRefresh={read} />
        ) : (
          <NotificationHeader
            accountId={accountId}
            loading={loading}
            preferences={getEmailPushPreferences(accountPreferences[accountId])}
            showWarning={() => dispatch(snackbar.displayInfo(t('ManageNotifications:warningMessage')))}
            userPreferences={getEmailPushPreferences(notificationsPreferences)}
            onChangeStatus={({ preferences }) =>
              dispatch(actionCreators.changeAccountPushStatus(accountId, preferences))
            }
          />
        )}
      </ScrollView>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  account: { gap: 2, padding: 16, borderRadius: 12 },
})
