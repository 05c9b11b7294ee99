/*
 * Puts the two histories into swipeable top tabs, with bills open first. Labels come from the
 * app's table of screen options, colours and fonts from the theme. The tabs pass nothing to each
 * other: each reads the current account and loads its own records. As lazy is not set, the
 * navigator mounts both at the start, so payments are asked for even while bills are in view.
 */
import {
  createMaterialTopTabNavigator,
  type MaterialTopTabNavigationOptions,
} from '@react-navigation/material-top-tabs'

import { AppColors } from '@app/components/theme/colors'
import { MEDIUM_FONT_SIZE, SEMI_BOLD_FONT_FAMILY } from '@app/components/theme/fonts'
import { screensNavOptions } from '@app/navigation/routeOptions'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { verticalScale } from '@kit'

import { Bills } from './Bills'
import { PaymentsHistory } from './PaymentsHistory'

/**
 * The keys are the route names and must agree with ROUTES.Bills and ROUTES.Payments; undefined
 * means that a tab takes no params.
 */
const Tab = createMaterialTopTabNavigator<{ Bills: undefined; Payments: undefined }>()

/**
 * Being a function, it reads the theme's colours when the tabs render and not at import.
 */
const screenOptions = (): MaterialTopTabNavigationOptions => ({
  sceneStyle: { backgroundColor: AppColors.background.appBackgroundColor },
  tabBarActiveTintColor: AppColors.actionAccent04,
  tabBarInactiveTintColor: AppColors.darkGray,
  tabBarLabelStyle: {
    fontFamily: SEMI_BOLD_FONT_FAMILY,
    fontSize: MEDIUM_FONT_SIZE * 1.1,
    textTransform: 'none',
  },
  tabBarIndicatorStyle: { backgroundColor: AppColors.actionAccent04, height: verticalScale(4) },
  tabBarStyle: {
    backgroundColor: AppColors.transparent,
    borderBottomColor: AppColors.light04,
    borderBottomWidth: 1,
    elevation: 0,
    shadowOpacity: 0,
  },
})

/** Bills and payments side by side, for tenants that show both. */
export function HistoryTabs() {
  const table = screensNavOptions()
  const optionsOf = (name: 'Bills' | 'Payments', tabBarButtonTestID: string) => {
    // Only an entry that is an object can give a label. Otherwise the label is undefined and the
    // navigator shows the route name.
    const entry = table[name]
    const tabBarLabel = typeof entry === 'object' ? entry.tabBarLabel : undefined
    return { tabBarLabel, tabBarButtonTestID }
  }
  const { billsTab, paymentsTab } = TEST_IDS.billsAndPayments

  return (
    <Tab.Navigator initialRouteName={ROUTES.Bills} screenOptions={screenOptions()}>
      <Tab.Screen component={Bills} name={ROUTES.Bills} options={optionsOf(ROUTES.Bills, billsTab)} />
      <Tab.Screen
        component={PaymentsHistory}
        name={ROUTES.Payments}
        options={optionsOf(ROUTES.Payments, paymentsTab)}
      />
    </Tab.Navigator>
  )
}
