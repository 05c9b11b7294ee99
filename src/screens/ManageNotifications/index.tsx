import { useCallback, useLayoutEffect } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { NoResults } from '@app/components/NoResults'
import { NotificationHeader } from '@app/components/notificationPreferences/NotificationHeader'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/notification/actions'
import { getEmailPushPreferences } from '@app/store/notification/preferences'

const { accountManagement } = UtilityConfiguration.notifications.parameters

/** What the customer wants to be told, for all accounts at once. It is saved when the screen closes. */
export function ManageNotifications({ navigation }: ScreenProps<'ManageNotifications'>) {
  const dispatch = useAppDispatch()
  const {
    notificationsPreferences,
    notificationsPreferencesError: error,
    notificationsPreferencesLoading,
    saveUserPreferencesLoading: isSaving,
  } = useAppSelector((state) => state.notification)
  const hasAccounts = useAppSelector((state) => state.account.accounts.length > 0)
  const loading = notificationsPreferencesLoading || isSaving

  const read = useCallback(
    () => void dispatch(actionCreators.getNotificationsPreferences({ isOpening: true })),
    [dispatch],
  )
  // Those of the last visit may still be being saved; reading waits for that.
  useLayoutEffect(() => {
    if (!isSaving) read()
  }, [isSaving, read])

  // Without a change there is nothing to save, and the action sends nothing.
  useLayoutEffect(() => () => void dispatch(actionCreators.saveUserPushStatusPreferences()), [dispatch])

  // Whoever has gone on to an account comes back to what failed meanwhile.
  if (error && !loading) return <NoResults message={error} style={styles.failure} onRefresh={read} />

  return (
    <QVErrorBoundary>
      <ScrollView contentContainerStyle={styles.content}>
        <NotificationHeader
          loading={loading}
          preferences={getEmailPushPreferences(notificationsPreferences)}
          onChangeStatus={(change) => dispatch(actionCreators.changeUserPushStatus(change.preferences))}
        />
        {accountManagement.enabled && hasAccounts ? (
          <ActionButton
            elevation={1}
            label={t('ManageNotifications:account')}
            style={{ label: { color: AppColors.dark05 } }}
            onPress={() => navigation.navigate(ROUTES.AccountNotificationManager)}
          />
        ) : null}
      </ScrollView>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({
  content: { gap: 30, padding: 16, paddingBottom: 32 },
  failure: { flex: 1, backgroundColor: 'transparent' },
})
