import { SHORTCUT_ROUTES } from '@app/store/shortcuts/destinations'

/** The destination key of a route; of a route with several, the first. */
export const findMatchingRoute = (routeName?: string): string | undefined =>
  Object.entries(SHORTCUT_ROUTES).find(([, route]) => route === routeName)?.[0]
