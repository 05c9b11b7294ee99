import { isHomeTab } from '@app/navigation/homeTabs'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'

/** Opens the history, which can show one kind of figure first. Smart meters have it in a tab of their own. */
export function openHistory(navigation: AnyNavigation, initialTab?: string) {
  eventMultitracking(analyticsEvents.VER_HISTORIAL_DE_CONSUMOS)
  const params = { screen: 'Historic', initialTab, params: { initialTab } }
  if (isHomeTab(ROUTES.ConsumptionHistory))
    navigation.navigate(ROUTES.Home, { screen: ROUTES.ConsumptionHistory, params })
  else navigation.navigate(ROUTES.ConsumptionHistory, params)
}
