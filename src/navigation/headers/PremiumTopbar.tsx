import { getFocusedRouteNameFromRoute } from '@react-navigation/native'

import { UtilityConfiguration } from '@app/config'

import { type AnyRoute, paramsOf } from '../params'
import { TopBar } from '../TopBar'

/** The home screen's header. The dashboard scrolls a top bar of its own, so there the header stays empty. */
export function PremiumTopbar({ route }: { route: AnyRoute }) {
  const { parameters } = UtilityConfiguration.dashboard
  const { dashboardRouteName } = UtilityConfiguration.base.parameters
  const focused = getFocusedRouteNameFromRoute(route) ?? paramsOf(route).screen ?? dashboardRouteName
  const showContent = parameters.showHeaderLikeTopbar.enabled || focused !== dashboardRouteName
  return <TopBar route={route} showContent={showContent} />
}
