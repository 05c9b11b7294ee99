/*
 * Decides from the tenant's configuration whether to show notifications, alerts, both in tabs or
 * nothing. Both lists share one loading flag and one refresh function, so pulling down on either
 * asks for the same reload.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs'
import type { ComponentProps } from 'react'

import { AppColors } from '@app/components/theme/colors'
import { BOLD_FONT_FAMILY, MEDIUM_FONT_SIZE } from '@app/components/theme/fonts'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AccountAlert } from '@app/services/accountTypes'

import { AlertList, NotificationList } from './lists'

/**
 * Created once, outside the component: a navigator made during render would be a new component
 * type each time, and its tabs would be mounted afresh.
 */
const Tab = createMaterialTopTabNavigator()

const screenOptions = (): MaterialTopTabNavigationOptions => ({
  tabBarActiveTintColor: AppColors.actionAccent04,
  tabBarInactiveTintColor: AppColors.gray04,
  tabBarLabelStyle: {
    fontFamily: BOLD_FONT_FAMILY,
    fontSize: MEDIUM_FONT_SIZE * 1.1,
    textTransform: 'none',
  },
  tabBarIndicatorStyle: { backgroundColor: AppColors.background.tabBarNotifications, height: 4 },
})

type Props = ComponentProps<typeof NotificationList> & {
  alerts: readonly AccountAlert[]
  /** The tab to open first, by its text. */
  initialRoute?: string
}

/** Notifications and the account's alerts: side by side, or the one that the tenant has. */
export function NotificationsLayout({ alerts, initialRoute, ...list }: Props) {
  const hasNotifications = UtilityConfiguration.notifications.enabled
  const hasAlerts = UtilityConfiguration.alerts.enabled

  // These are only elements; a list is mounted when one of the returns below places it.
  const notificationList = <NotificationList {...list} />
  const alertList = <AlertList alerts={alerts} loading={list.loading} refresh={list.refresh} />
  if (!hasAlerts) return hasNotifications ? notificationList : null
  if (!hasNotifications) return alertList

  const tabs = [t('App:notifications'), t('App:Alerts')]
  // The route is compared with the translated titles, so it must be in the current language.
  // Anything else gives undefined, and the navigator opens its first tab.
  const firstTab = tabs.find((tab) => tab === initialRoute)
  return (
    <Tab.Navigator initialRouteName={firstTab} screenOptions={screenOptions()}>
      <Tab.Screen name={tabs[0]}>{() => notificationList}</Tab.Screen>
      <Tab.Screen name={tabs[1]}>{() => alertList}</Tab.Screen>
    </Tab.Navigator>
  )
}
