import { useEffect, useLayoutEffect, useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { NotificationHeader } from '@app/components/notificationPreferences/NotificationHeader'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/notification/actions'
import { getEmailPushPreferences } from '@app/store/notification/preferences'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'

const { accountManagement } = UtilityConfiguration.notifications.parameters

/** What the customer wants to be told, for all accounts at once. It is saved when the screen closes. */
export function ManageNotifications({ navigation }: ScreenProps<'ManageNotifications'>) {
  const dispatch = useAppDispatch()
  const {
    notificationsPreferences,
    notificationsPreferencesError,
    notificationsPreferencesLoading,
    saveUserPreferencesLoading: isSaving,
  } = useAppSelector((state) => state.notification)
  const hasAccounts = useAppSelector((state) => state.account.accounts.length > 0)
  const [isRead, setIsRead] = useState(false)
  const preferences = getEmailPushPreferences(notificationsPreferences)
  const loading = !isRead || notificationsPreferencesLoading || isSaving

  // Those of the last visit may still be being saved; reading waits for that.
  useEffect(() => {
    if (isSaving) return
    void dispatch(actionCreators.getNotificationsPreferences()).then(() => setIsRead(true))
  }, [dispatch, isSaving])

  // Without a change there is nothing to save, and the action sends nothing.
  useLayoutEffect(() => () => void dispatch(actionCreators.saveUserPushStatusPreferences()), [dispatch])

  const isEmpty = !loading && !notificationsPreferencesError && Object.keys(preferences ?? {}).length === 0
  useEffect(() => {
    if (!isEmpty) return
    dispatch(snackbar.displayError(t('ManageNotifications:emptyUserPreferences')))
    goToDashboardWithCleanStack(navigation)
  }, [dispatch, isEmpty, navigation])

  return (
    <QVErrorBoundary>
      <ScrollView contentContainerStyle={styles.content}>
        <NotificationHeader
          loading={loading}
          preferences={preferences}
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

const styles = StyleSheet.create({ content: { gap: 30, padding: 16, paddingBottom: 32 } })
