import { navigationRef } from './navigationRef'
import { type RouteName, ROUTES } from './routes'

/** Where something is being paid or filled in, besides the workflows that say so by their names. */
const ERRANDS: readonly RouteName[] = [
  ROUTES.CommercialClaim,
  ROUTES.NewTurn,
  ROUTES.RipsaPaymentWebView,
  ROUTES.Survey,
  ROUTES.TensionLevels,
  ROUTES.UserForm,
  ROUTES.WorkflowProcedure,
]

/** Nothing from outside may lead a customer away from there: a payment would end unknown, a form unsent. */
export function isOnErrand(): boolean {
  const name = navigationRef.getCurrentRoute()?.name
  return name !== undefined && (name.endsWith('Workflow') || ERRANDS.some((route) => route === name))
}
