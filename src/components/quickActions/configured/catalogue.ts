/** The quick actions that a tenant can switch on, in the order that equal positions keep. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import type { TextKey } from '@app/i18n'
import { t } from '@app/i18n'
import { type RouteName, ROUTES } from '@app/navigation/routes'
import { FORM_CODES } from '@app/store/shortcuts/destinations'

import type { ActionPicture } from '../types'
import {
  INQUIRY_TYPE,
  manageAutomaticDebit,
  manageDigitalBill,
  openConsumption,
  openForm,
  openPaymentPlan,
  openProcedures,
  openTurns,
  type Press,
  PROCEDURE_TYPE,
} from './presses'

/** The page about the reduced rate, among the tenant's informative pages. */
const SOCIAL_RATE = 'social_rate'

/**
 * Key stays a literal type, so that the keys of the whole catalogue can be collected into a union
 * below.
 */
export type CatalogueEntry<Key extends string = string> = {
  key: Key
  label: TextKey
  /**
   * A function, so the registry is read when the picture is asked for and not while this module
   * loads.
   */
  picture: () => ActionPicture
  /**
   * Used by the newer list, and by the older one where old is left undefined. A press of its own
   * in old replaces it there, and false removes the action from that list.
   */
  onPress: Press
  testId: string
  /** The older generation has its own, or lacks the action. */
  old?: Press | false
}

/**
 * Reads the general dashboard pictures by name. A picture kept elsewhere, or one with a fallback,
 * is set by overriding the field after spreading the entry.
 */
const picture = (name: string) => () => AssetRegistry.Dashboard.quickActions[name]

/**
 * Builds a press that just opens a screen. The string type argument loosens the check of navigate,
 * so the compiler doesn't compare params with what the route expects.
 */
const goTo =
  (route: RouteName, params?: object): Press =>
  ({ navigation }) =>
    navigation.navigate<string>(route, params)

/**
 * Infers Key from the first argument, so 'myTurns' stays 'myTurns' and doesn't widen to string.
 * Leaving out old means that both generations share onPress.
 */
const entry = <Key extends string>(
  key: Key,
  label: TextKey,
  pictureName: string,
  onPress: Press,
  testId: string,
  old?: Press | false,
): CatalogueEntry<Key> => ({ key, label, picture: picture(pictureName), onPress, testId, old })

/**
 * The position in this array matters: both lists are sorted with a stable sort, so two actions
 * with the same configured order appear as they stand here. The array has no type annotation,
 * since one with plain string keys would lose the union of keys. The title of socialRate is
 * translated inside its press, and so at the time of the press rather than at loading.
 */
export const catalogue = [
  {
    ...entry(
      'accountSettings',
      'Actions:accountSettings',
      'Settings',
      goTo(ROUTES.AccountConfiguration),
      'AccountConfiguration',
    ),
    // Comes after the spread and so replaces the picture made by entry. Where the registry has no
    // Settings picture, the name of an icon stands in for it.
    picture: () => AssetRegistry.Dashboard.quickActions.Settings ?? 'IconSettings',
  },
  entry(
    'customerSupport',
    'Actions:customerSupport',
    'CustomerSupport',
    goTo(ROUTES.ProceduresTab),
    'ProceduresTab',
  ),
  entry(
    'technicalSupport',
    'Actions:technicalSupport',
    'TechnicalServiceIcon',
    goTo(ROUTES.TechnicalService),
    'TechnicalService',
  ),
  entry(
    'subvention',
    'Actions:subvention',
    'Subvention',
    goTo(ROUTES.Subventions, { formCode: FORM_CODES.subvention }),
    'Subventions',
  ),
  entry('digitalBill', 'Shortcuts:digitalBill', 'DigitalBill', manageDigitalBill, 'ManageEBilling'),
  entry(
    'automaticDebit',
    'AccountConfiguration:automaticDebit',
    'Debit',
    manageAutomaticDebit,
    'UserForm.automaticDebit',
  ),
  {
    ...entry(
      'delegateAccount',
      'Actions:delegateAccount',
      'DelegateAccount',
      goTo(ROUTES.UserDelegationWorkflow),
      'UserDelegationWorkflow',
    ),
    // Taken from the profile's pictures instead of the dashboard's; the picture name given to
    // entry above has no effect here.
    picture: () => AssetRegistry.Profile.quickActions.DelegateAccount,
  },
  entry('paymentPlan', 'Actions:paymentPlan', 'PaymentPlan', openPaymentPlan, 'PaymentPlan'),
  entry('myTurns', 'Actions:myTurns', 'MyTurns', openTurns, 'MyTurns', goTo(ROUTES.MyTurns)),
  entry(
    'outageInquiryByDate',
    'Actions:outageInquiryByDate',
    'MyTurns',
    openForm('outageInquiryByDate', INQUIRY_TYPE, 'Actions:outageInquiryByDate'),
    'UserForm.outageInquiryByDate',
    false,
  ),
  entry(
    'powerOutageInquiry',
    'Actions:powerOutageInquiry',
    'MyTurns',
    openForm('powerOutageInquiry', INQUIRY_TYPE, 'Actions:powerOutageInquiry'),
    'UserForm.powerOutageInquiry',
    false,
  ),
  entry(
    'socialRateInquiry',
    'Actions:socialRateInquiry',
    'Inquiries',
    openForm('socialRateInquiry', INQUIRY_TYPE, 'Actions:socialRateInquiry'),
    'UserForm.socialRateInquiry',
    false,
  ),
  entry(
    'reenrollment',
    'Actions:reenrollment',
    'Inquiries',
    openForm('reenrollment', PROCEDURE_TYPE, 'Actions:reenrollment'),
    'UserForm.reenrollment',
    false,
  ),
  entry(
    'advanceDeposit',
    'Actions:advanceDeposit',
    'AdvanceDeposit',
    goTo(ROUTES.AdvanceDepositWorkflow),
    'AdvanceDepositWorkflow',
  ),
  entry('procedures', 'Actions:procedures', 'Procedures', openProcedures, 'ProceduresTab'),
  entry('SOSRecharge', 'Actions:SOSRecharge', 'SOSRecharge', goTo(ROUTES.SOSRecharge), 'Inquiries'),
  entry('inquiries', 'Actions:inquiries', 'Inquiries', goTo(ROUTES.Inquiries), 'Inquiries'),
  entry(
    'accountExecutive',
    'Actions:accountExecutive',
    'AccountExecutive',
    goTo(ROUTES.AccountExecutive),
    'AccountExecutive',
  ),
  entry(
    'scheduledCut',
    'Actions:scheduledCut',
    'ScheduledCut',
    openForm('scheduledCut', INQUIRY_TYPE, 'AccountConfiguration:scheduledCutInquiry'),
    'UserForm.scheduledCutInquiry',
  ),
  entry(
    'sendDigitalInvoice',
    'Actions:sentDigitalInvoice',
    'sentInvoice',
    goTo(ROUTES.SendDigitalInvoice),
    'SendDigitalInvoice',
  ),
  entry(
    'socialRate',
    'Actions:socialRate',
    'Inquiries',
    (context) => goTo(ROUTES.InformativeView, { type: SOCIAL_RATE, title: t('Actions:socialRate') })(context),
    'InformativeView',
  ),
  entry(
    'consumption',
    'Actions:consumption',
    'Consumption',
    openConsumption,
    'ConsumptionHistory',
    goTo(ROUTES.ConsumptionHistory),
  ),
]

/**
 * The union of all keys above. The rules, the restricted set and the newer configuration are typed
 * with it, so a renamed key shows up there as a type error, and a new one needs its entry in the
 * configuration's type.
 */
export type ConfiguredActionKey = (typeof catalogue)[number]['key']
