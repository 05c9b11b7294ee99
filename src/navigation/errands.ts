import { navigationRef } from './navigationRef'
import { type RouteName, ROUTES } from './routes'

/** Where something is being paid or filled in, besides the workflows that say so by their names. */
const ERRANDS: readonly RouteName[] = [
  ROUTES.AddressSelector,
  ROUTES.CommercialClaim,
  ROUTES.CustomNewNisForm,
  ROUTES.EBillingAdherence,
  ROUTES.GatewayPaymentMethods,
  ROUTES.InterbankingLoading,
  ROUTES.MacroPayment,
  ROUTES.NewNisForm,
  ROUTES.NewSupplyForm,
  ROUTES.NewTurn,
  ROUTES.OrderSummary,
  ROUTES.PaymentFlow,
  ROUTES.PaymentMethodSelector,
  ROUTES.ProductDetail,
  ROUTES.ProductsSummary,
  ROUTES.QuickOrder,
  ROUTES.RipsaPaymentWebView,
  ROUTES.SOSRecharge,
  ROUTES.Survey,
  ROUTES.TensionLevels,
  ROUTES.TransferVoucher,
  ROUTES.UserCase,
  ROUTES.UserForm,
  ROUTES.WorkflowProcedure,
]

/** Nothing from outside may lead a customer away from there: a payment would end unknown, a form unsent. */
export function isOnErrand(): boolean {
  const name = navigationRef.getCurrentRoute()?.name
  return name !== undefined && (name.endsWith('Workflow') || ERRANDS.some((route) => route === name))
}
