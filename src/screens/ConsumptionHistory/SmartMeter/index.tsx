import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs'

import { AppColors } from '@app/components/theme/colors'

import { Historic } from './Historic'
import { Period } from './Period'
import { Statistics } from './Statistics'
import { TabBar } from './TabBar'

export type SmartMeterTabs = {
  Period: undefined
  /** `initialTab` is the id of what to show first, such as "power". */
  Historic: { initialTab?: string } | undefined
  Statistics: undefined
}

const Tab = createMaterialTopTabNavigator<SmartMeterTabs>()

/** The consumption of an account whose meter reports every hour. */
export const SmartMeterHistory = () => (
  <Tab.Navigator
    screenOptions={{ lazy: true, swipeEnabled: false, sceneStyle: { backgroundColor: AppColors.white } }}
    tabBar={(props) => <TabBar {...props} />}
  >
    <Tab.Screen component={Period} name="Period" />
    <Tab.Screen component={Historic} name="Historic" />
    <Tab.Screen component={Statistics} name="Statistics" />
  </Tab.Navigator>
)
