/*
 * Turns the state of the bottom tab navigator into a row of equally wide buttons and wraps that
 * row in a step of the dashboard walkthrough. The options table supplies each tab's icon, title
 * and flags, while the store tells whether the current account is prepaid. A press either
 * navigates to the route or, on the shortcuts tab, calls back to the parent, which reports through
 * a prop whether the shortcuts are visible.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs'
import { useIsFocused } from '@react-navigation/native'
import { useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { DASHBOARD, findWalkthrough, WalkthroughPlace, WalkthroughStep } from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import { translate } from '@app/i18n'
import { eventMultitracking } from '@app/services/analytics'
import { useAppSelector } from '@app/store/hooks'
import { useTheme } from '@kit'

import { screensNavOptions } from '../routeOptions'
import { ROUTES } from '../routes'
import { TEST_IDS } from '../testIds'
import { RouteIcon } from './RouteIcon'

type Props = BottomTabBarProps & { onOpenShortcuts: () => void; shortcutsVisible: boolean }

/**
 * Looked up once, when the module loads; if nothing is found, the walkthrough gets no overlay.
 */
const tour = findWalkthrough(DASHBOARD)
const TOUR_CARD = { bottom: '18%', left: '15%' } as const

/** The home screen's tabs. A tab may be closed to accounts with a prepaid meter. */
export function TabBar({ state, navigation, onOpenShortcuts, shortcutsVisible }: Props) {
  const { width } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const theme = useTheme()
  // With no account, or one without the flag, this is false and no tab is disabled.
  const isPrepaid = useAppSelector((root) => root.account.currentAccount?.is_prepaid === true)
  const table = screensNavOptions()
  const isFocused = useIsFocused()

  const bar = (
    <View
      testID={TEST_IDS.tabBar.bar}
      accessibilityRole="tablist"
      style={[
        {
          flexDirection: 'row',
          paddingBottom: bottom,
          backgroundColor: AppColors.light01,
          borderTopWidth: 1,
          borderTopColor: AppColors.light04,
        },
        theme.tabBar?.container,
      ]}
    >
      {state.routes.map((route, index) => {
        const entry = table[route.name]
        // An entry is either an object or a function of route and navigation. A route without an
        // entry gets empty options and stays an ordinary, enabled tab.
        const options = (typeof entry === 'function' ? entry({ route, navigation }) : entry) ?? {}
        const isShortcuts = options.shortcuts === true

        const open = () => {
          // Returning before the navigation keeps the tab in front selected while the shortcuts
          // open.
          if (isShortcuts) {
            onOpenShortcuts()
            return
          }
          if (route.name === ROUTES.ConsumptionHistory) void eventMultitracking('Ver historial de consumos')
          navigation.navigate(route.name)
        }

        // While the shortcuts are visible, their tab and the tab in front both look active. Five
        // routes in a window 360 wide get 72 each.
        return (
          <RouteIcon
            key={route.key}
            routeName={route.name}
            active={state.index === index || (isShortcuts && shortcutsVisible)}
            disabled={options.disableOnPrepaidAccount === true && isPrepaid}
            icon={options.icon}
            label={isShortcuts ? undefined : options.title || translate(`App:${route.name}`)}
            shortcuts={isShortcuts}
            width={width / state.routes.length}
            onPress={open}
          />
        )
      })}
    </View>
  )

  return (
    <WalkthroughPlace
      tour={DASHBOARD}
      order={2}
      isActive={UtilityConfiguration.walkthrough.enabled && isFocused}
      overlay={
        tour && ((props) => <WalkthroughStep {...props} stepsConfig={tour} containerStyle={TOUR_CARD} />)
      }
    >
      {bar}
    </WalkthroughPlace>
  )
}
