/** What the fields of a shortcut mean in the app. */
import { IS_PROD } from '@app/config/environment'
import { type RouteName, ROUTES } from '@app/navigation/routes'

/** The place of the app where a shortcut may appear. No screen asks for those of groups. */
export const SHORTCUTS_SCOPES = {
  ACCOUNT: 'account',
  BOTTOM_SHEET: 'bottom_sheet',
  CONSUMPTION: 'consumption',
  GROUPS: 'groups',
  USER: 'user',
} as const

export const MOBILE_ANDROID = 'mobile_android'
export const MOBILE_IOS = 'mobile_ios'

export const SHORTCUTS_PER_ROW = 4

/** Destinations that share a route differ by the parameters that the backend sends with them. */
export const SHORTCUT_ROUTES = {
  account_config: ROUTES.AccountConfiguration,
  account_executive: ROUTES.AccountExecutive,
  account_groups: ROUTES.AccountsGroup,
  advanced_deposit: ROUTES.AdvanceDepositWorkflow,
  associate_account: ROUTES.AccountAssociationWorkflow,
  bill_details: ROUTES.BillDetails,
  bills_and_payments_history: ROUTES.BillsAndPaymentsList,
  change_ownership: ROUTES.UserForm,
  claims: ROUTES.TechnicalService,
  consumption_comparation: ROUTES.ConsumptionProjection,
  consumption_history: ROUTES.ConsumptionHistory,
  consumption_projection: ROUTES.ConsumptionProjection,
  consumption_simulator: ROUTES.ConsumptionSimulator,
  custom_new_nis_form: ROUTES.CustomNewNisForm,
  dashboard: ROUTES.Home,
  delegate_account: ROUTES.UserDelegation,
  delegation_list: ROUTES.UserDelegationWorkflow,
  digital_bill: ROUTES.DigitalInvoiceManagement,
  drop_account: ROUTES.AccountConfiguration,
  new_claim: ROUTES.NewClaim,
  new_complaint: ROUTES.NewComplaint,
  new_form: ROUTES.UserForm,
  new_inquiry: ROUTES.NewInquiry,
  new_procedure: ROUTES.NewProcedure,
  notifications: ROUTES.Notifications,
  offices: ROUTES.CommercialOffices,
  payment_plans: ROUTES.PaymentPlan,
  procedures: ROUTES.ProceduresTab,
  shifts: ROUTES.MyTurns,
  user_data: ROUTES.ContactData,
  consumption_section: ROUTES.Consumption,
  technical_status: ROUTES.TechnicalStatus,
} as const satisfies Record<string, RouteName>

export type ShortcutDestination = keyof typeof SHORTCUT_ROUTES

const isDestination = (destination: string): destination is ShortcutDestination =>
  Object.hasOwn(SHORTCUT_ROUTES, destination)

/** The screen of a destination; nothing for one that the app doesn't know. */
export const getRoute = (destination?: string | null): RouteName | undefined =>
  destination && isDestination(destination) ? SHORTCUT_ROUTES[destination] : undefined

/** Forms that configured quick actions open by their code. */
export const FORM_CODES = {
  newSupply: 'form_218',
  subvention: IS_PROD ? 'form_304' : 'form_402',
} as const
