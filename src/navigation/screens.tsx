/** The app's one stack: every route, and the screen that it loads when it is first opened. */
import { withinBoundary } from '@app/components/QVErrorBoundary'
import { UtilityConfiguration } from '@app/config'
import { selectIsAuthenticated } from '@app/store/auth/selectors'
import { DEFAULT_VERSION } from '@app/store/auth/steps'
import { useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit/QVLoading'

import { screensNavOptions } from './routeOptions'
import type { RouteName } from './routes'
import { screen, type Screens as ScreenTable, Stack } from './stack'
import { useSignedInScreens } from './useSignedInScreens'

/** Routes of a signed-in user, in order: the first one opens first. */
const SIGNED_IN =
  `Home HelpSection SendDigitalInvoice EbillDigitalSendDetail AlternativePhones ContactData AboutUs InformativeView
Complaints Inquiries ManageDelegations PaymentPlaces Delegation AccountConfiguration MyTurns NewTurn
AdvanceDepositWorkflow CommercialOffices EnergyAdvisor EnergyTips Interbanking InterbankingLoading UserForm
ClaimDetails UserDelegation AccountsFilter NewComplaint NewProcedure NewClaim NewInquiry ManageNotifications
AccountNotificationManager ChangePassword BillsAndPayments BillsAndPaymentsList Survey Notifications
AccountNotificationPreferences RechargesHistory Profile ManageEBilling EBillingAdherence SOSRecharge NewNisForm
CustomNewNisForm TensionLevels DamageAppliancesInputForm DamageApplianceDetails ChatbotConversationsHistory
CommercialClaim NewSupplyForm AccountSelectionList PeriodConsumptionDetail Co2FootprintDetail SmartBill
AccountsAdministration BillDetails ConsumptionIndicatorsPanel AccountListGroup AccountsGroup CreateAndEditGroup
PaymentWorkflow MacroPayment AccountAssociationWorkflow DigitalInvoiceManagement ManageEbillingWorkflow
FormsResponses FormResult FavoriteProcedures ProceduresAndClaimsWorkflow Contact ContactOption PaymentPlan
GeneratedForms PaymentPlanDetail PaymentPlanWorkflow RechargesHistoryList RechargeDetail RechargeTicket
RechargeWorkflow UserDelegationWorkflow ProceduresTab TechnicalService TechnicalStatus ChangeForgottenPassword
AuthChangePassword Consumption ConsumptionHistory ConsumptionProjection ConsumptionProjectionResult
ConsumptionSimulator ConsumptionTarget CategoryTips ApplianceTips UserCase WorkflowProcedure AccountExecutive
SubconceptsPaymentWorkflow Subventions ProceduresFilter StoredCards Orders AddressList AddressWorkflow
OrdersHistory OrderWorkflow FrequentlyAskedQuestions ProductDetail OrderDetail OrderSummary ProductsSummary
AddressSelector PaymentMethodSelector BenefitsWorkflow CutMap GatewayPaymentMethods PaymentFlow
CustomerSupportAgentChat AddressSelectionList BillViewer ChargingLocationDetail ChargingLocationsScanner
ChargeWorkflow DigitalVouchers DigitalVoucherDetail QuickOrder TransferVoucher ModifyVoucherEmail
RipsaPaymentWebView SecondaryDocumentValidationWorkflow`.split(/\s+/) as RouteName[]

/** Routes without a session; the classic screens and the unified flow open with different ones. */
const signedOutRoutes = (isClassic: boolean): RouteName[] => [
  ...(isClassic ? (['Auth', 'Signup'] as const) : (['AuthWelcome', 'Auth'] as const)),
  'RegistrationSteps',
  'Login',
  'ForgotPassword',
  'AuthPasswordRecovery',
  'DocumentValidation',
  'AuthDocumentValidation',
  'EmailValidation',
  'AuthEmailValidation',
  'AuthConfirmation',
  'RecoveryConfirmation',
  'ChangeForgottenPassword',
  'AuthChangePassword',
  'SignUpSummary',
]

/**
 * Six routes of the unified flow share this loader, so they all show the same component. The
 * require sits inside the function to put off loading the module until the loader is called; a
 * normal import would load it at start-up. Repeated calls are cheap, because the module system
 * keeps the loaded module. The typeof import in the cast only supplies types and disappears when
 * compiled.
 */
const unifiedFlow = () => (require('../screens/AuthFlows') as typeof import('../screens/AuthFlows')).AuthFlows

/**
 * Holds the screens of both the classic and the unified sign-in, because signedOutRoutes decides
 * which are offered and in what order; the order of the keys here has no effect. Each loader is
 * passed along uncalled. The keys must match the route names in the lists, since Screens looks
 * entries up by name and leaves out a name it does not find.
 */
const signedOutScreens: ScreenTable = {
  AuthWelcome: screen(
    'AuthWelcome',
    () => (require('../screens/AuthWelcome') as typeof import('../screens/AuthWelcome')).AuthWelcome,
  ),
  AuthChangePassword: screen('AuthChangePassword', unifiedFlow),
  AuthConfirmation: screen('AuthConfirmation', unifiedFlow),
  AuthDocumentValidation: screen('AuthDocumentValidation', unifiedFlow),
  AuthEmailValidation: screen('AuthEmailValidation', unifiedFlow),
  AuthPasswordRecovery: screen('AuthPasswordRecovery', unifiedFlow),
  SignUpSummary: screen('SignUpSummary', unifiedFlow),
  Signup: screen('Signup', () => (require('../screens/Signup') as typeof import('../screens/Signup')).Signup),
  Login: screen('Login', () => (require('../screens/Login') as typeof import('../screens/Login')).Login),
  RegistrationSteps: screen(
    'RegistrationSteps',
    () =>
      (require('../screens/RegistrationSteps') as typeof import('../screens/RegistrationSteps'))
        .RegistrationSteps,
  ),
  ForgotPassword: screen(
    'ForgotPassword',
    () => (require('../screens/ForgotPassword') as typeof import('../screens/ForgotPassword')).ForgotPassword,
  ),
  ChangeForgottenPassword: screen(
    'ChangeForgottenPassword',
    () =>
      (require('../screens/ChangeForgottenPassword') as typeof import('../screens/ChangeForgottenPassword'))
        .ChangeForgottenPassword,
  ),
  DocumentValidation: screen(
    'DocumentValidation',
    () =>
      (require('../screens/DocumentValidation') as typeof import('../screens/DocumentValidation'))
        .DocumentValidation,
  ),
  EmailValidation: screen(
    'EmailValidation',
    () =>
      (require('../screens/EmailValidation') as typeof import('../screens/EmailValidation')).EmailValidation,
  ),
  RecoveryConfirmation: screen(
    'RecoveryConfirmation',
    () =>
      (require('../screens/RecoveryConfirmation') as typeof import('../screens/RecoveryConfirmation'))
        .RecoveryConfirmation,
  ),
  Auth: screen('Auth', () => (require('../screens/Auth') as typeof import('../screens/Auth')).Auth),
}

/**
 * Chooses a list of route names by session and sign-in version, looks each name up in the merged
 * screen tables, and draws the results in one navigator. The hooks must stay above the early
 * return, because React needs them called in the same order on every render.
 */
export function Screens() {
  // Signing in or out renders this component again with another list of names. The navigator then
  // drops open routes that are no longer defined and, if none remain, starts from the first of the
  // new list.
  const isAuthenticated = useAppSelector(selectIsAuthenticated)
  // Any version other than the default one is treated as the unified flow, so a new version would
  // also get its list of routes.
  const isClassic = UtilityConfiguration.auth.version === DEFAULT_VERSION
  // The first name decides the opening screen: Home with a session, Auth in the classic sign-in
  // and AuthWelcome in the unified one.
  const names = isAuthenticated ? SIGNED_IN : signedOutRoutes(isClassic)
  // Called even without a session, since a hook cannot be made conditional. The result may be
  // empty at first, which the check below handles; once present, it is merged with the signed-out
  // screens.
  const signedInScreens = useSignedInScreens()
  // Fetched once per render and handed to every screen function below, so that all routes take
  // their options from the same table.
  const table = screensNavOptions()

  // Waits until the signed-in screens are there. Without this, the lookup below would skip nearly
  // every signed-in name and leave only the two password routes that the signed-out table also
  // holds, so the navigator would open on one of those instead of Home. Without a session there is
  // nothing to wait for: spreading an empty value adds no keys.
  if (isAuthenticated && !signedInScreens) return <QVLoading loading />
  // The link of a recovery e-mail opens its screen with and without a session.
  const screens = { ...signedOutScreens, ...signedInScreens }
  // Each table entry is a function that takes the options table and returns the screen's element.
  // The optional call skips a name that has no entry instead of failing, so a route missing from
  // the tables simply cannot be opened. The order of names is the order of the screens in the
  // navigator.
  return (
    <Stack.Navigator screenLayout={withinBoundary}>
      {names.map((name) => screens[name]?.(table))}
    </Stack.Navigator>
  )
}
