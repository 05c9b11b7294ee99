import { CommonActions } from '@react-navigation/native'

import type { ActionNavigation, Destination } from './navigationRef'
import { type RouteName, ROUTES } from './routes'

const homeShowing = (route: { name: RouteName; params?: object }) => ({
  name: ROUTES.Home,
  state: { routes: [route] },
})

/** Ends a flow on the home screen, with nothing to go back to: on the dashboard, or on the tab that `route` names. */
export function goToDashboardWithCleanStack(
  navigation: ActionNavigation,
  route: Partial<Destination> = {},
): void {
  const home = homeShowing({ ...route, name: route.name ?? ROUTES.Dashboard })
  navigation.dispatch(CommonActions.reset({ index: 0, routes: [home] }))
}

/** Ends a flow on a route from which the way back leads to the dashboard. */
export function navigateWithCleanStack({
  homeRouteEnabled = true,
  navigation,
  params = {},
  routeName,
}: {
  homeRouteEnabled?: boolean
  navigation: ActionNavigation
  params?: object
  routeName: RouteName
}): void {
  const home = homeShowing({ name: ROUTES.Dashboard, params: { forceNotShowAccountList: true } })
  const routes = [...(homeRouteEnabled ? [home] : []), { name: routeName, params }]
  navigation.dispatch(CommonActions.reset({ index: routes.length - 1, routes }))
}
