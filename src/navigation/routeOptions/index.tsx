import type { StackNavigationOptions } from '@react-navigation/stack'

import { AppColors } from '@app/components/theme/colors'
import { UTILITIES } from '@app/components/theme/fonts'
import { buildKeys } from '@app/config/buildKeys'
import { translate } from '@app/i18n'
import { PremiumTopbar } from '@app/navigation/headers/PremiumTopbar'

import { ROUTES } from '../routes'
import { defaultRouteOptions } from './default'
import { kalvexRouteOptions } from './kalvex'
import { tenantRouteOptions } from './tenants'
import type { RouteOptionsTable, ScreenInPlace, ScreenNavOptions } from './types'
import { simpleHeaderOptions, textParam } from './blocks'

export { simpleHeaderOptions } from './blocks'
export type { ScreenNavOptions } from './types'

/** The route table of this build's distributor, made anew: titles and switches are those of the moment. */
export const screensNavOptions = (utility: string = buildKeys.UTILITY_NAME): RouteOptionsTable => {
  if (utility === UTILITIES.KALVEX) return kalvexRouteOptions()
  return Object.hasOwn(tenantRouteOptions, utility) ? tenantRouteOptions[utility]() : defaultRouteOptions()
}

const premiumTopbar: ScreenNavOptions = {
  header: ({ route }) => <PremiumTopbar route={route} />,
}

/**
 * The options of a route in the stack. The home screen keeps the top bar; any other route without an entry
 * of its own gets the simple header, so that no screen stands without a title and a way back.
 */
export function resolveRouteOptions(table: RouteOptionsTable, screen: ScreenInPlace): ScreenNavOptions {
  const { name } = screen.route
  const entry = table[name]
  const own = typeof entry === 'function' ? entry(screen) : entry
  if (name === ROUTES.Home) return { ...premiumTopbar, ...own }
  const title = textParam(screen.route, 'title') ?? translate(`App:${name}`, '')
  return { ...simpleHeaderOptions, title, ...own }
}

/** Hands a route's options to the stack: our headers read them themselves. */
export const toStackOptions = (options: ScreenNavOptions): StackNavigationOptions => ({
  title: options.title,
  headerShown: options.headerShown ?? true,
  freezeOnBlur: options.freezeOnBlur,
  animation: options.animationEnabled === false ? 'none' : undefined,
  // Without `flex` a long screen grows beyond the window in the browser, and its fixed button with it.
  cardStyle: [{ flex: 1, backgroundColor: AppColors.background.appBackgroundColor }, options.cardStyle],
  // Only the title can be changed by the screen itself.
  header: ({ navigation, route, options: { title = options.title } }) =>
    options.header?.({ navigation, route, options: { ...options, title } }) ?? null,
})
