import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import { isHomeTab } from '@app/navigation/homeTabs'
import type { ActionNavigation } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'

/** Where a claim or a procedure ends: the home tab of its kind, where this tenant has one. */
export function backToHome(navigation: ActionNavigation, isClaim: boolean): void {
  const tab = isClaim ? ROUTES.TechnicalService : ROUTES.ProceduresTab
  goToDashboardWithCleanStack(navigation, isHomeTab(tab) ? { name: tab } : {})
}
