/*
 * Translates the name of the focused nested route into a header title.
 */
import { getFocusedRouteNameFromRoute } from '@react-navigation/native'

import { translate } from '@app/i18n'
import { QVLabel } from '@kit'

import type { AnyRoute } from '../params'
import { ROUTES } from '../routes'

/** The title of the tab in front. */
export function RouteNameLabel({ route }: { route: AnyRoute }) {
  // Until the nested navigator has state there is no focused name, so the accounts title stands
  // in.
  return (
    <QVLabel colorTheme="light" variant="subtitle1" weight="medium" accessibilityRole="header">
      {translate(`App:${getFocusedRouteNameFromRoute(route) ?? ROUTES.Accounts}`)}
    </QVLabel>
  )
}
