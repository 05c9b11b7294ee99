/** The platform's table: distributors without a table of their own take it, most others start from it. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { HeaderWithAddressBadge } from '@app/navigation/headers/HeaderWithAddressBadge'
import { ManageEBillDotMenu } from '@app/navigation/headers/ManageEBillDotMenu'

import { navigationRef } from '../navigationRef'
import { paramsOf } from '../params'
import { ROUTES } from '../routes'
import {
  actionParam,
  entriesFor,
  getHeader,
  getIcon,
  lightTopbarStyle,
  routeTitle,
  simpleHeaderOptions,
  textParam,
  titled,
  titledByParam,
} from './blocks'
import { billDetailsEntry, defaultAuthEntry, downloadButton, sharedEntries } from './shared'
import type { RouteOptionsEntry, RouteOptionsTable, ScreenNavOptions } from './types'

/** A light bar on the page's own colour, without the rest of the light style. */
const onLight = (): ScreenNavOptions => ({
  backgroundContainerStyle: { backgroundColor: AppColors.light01 },
  labelColor: 'dark',
  iconColor: 'neutral',
})

/**
 * Builds an entry whose header shows the address badge. `more` is spread last, so it can replace
 * the title and the header as well as add to them. The payment workflows pass headerShown: false:
 * their title stays in the options although the bar is not drawn.
 */
const withAddressBadge = (name: string, more: ScreenNavOptions = {}): RouteOptionsEntry => ({
  title: routeTitle(name),
  // Only navigation and route are handed on. An option such as arrowAction in `more` would not
  // reach this header, which is why UserForm builds its own.
  header: ({ navigation, route }) => <HeaderWithAddressBadge navigation={navigation} route={route} />,
  ...more,
})

/**
 * Later spreads and keys replace earlier ones whole, without merging, so an entry here takes the
 * place of a shared one for the same route. In the stack, resolveRouteOptions lays each entry over
 * the simple header: { icon: 'IconCar' } alone still has a header and a translated title. An entry
 * that sets a title also hides the route's `title` parameter: titled('AboutUs') ignores it, while
 * titledByParam reads it and otherwise shows an empty title.
 */
export const defaultRouteOptions = (): RouteOptionsTable => ({
  ...sharedEntries(),

  ...entriesFor(
    [
      'AboutUs',
      'AccountConfiguration',
      'AccountNotificationManager',
      'AccountNotificationPreferences',
      'AccountSelectionList',
      'AccountsAdministration',
      'AlternativePhones',
      'BillsAndPaymentsList',
      'CommercialOffices',
      'Complaints',
      'Consumption',
      'ConsumptionIndicatorsPanel',
      'Contact',
      'ContactData',
      'CutMap',
      'EnergyAdvisor',
      'EnergyTips',
      'FormResult',
      'HelpSection',
      'MacroPayment',
      'ManageNotifications',
      'NewSupplyForm',
      'Notifications',
      'PaymentPlaces',
      'PaymentPlan',
      'RechargesHistoryList',
      'Subventions',
      'Survey',
      'TechnicalStatus',
    ],
    (name) => titled(name),
  ),
  ...entriesFor(
    [
      'AccountsFilter',
      'BillsAndPayments',
      'ChangePassword',
      'CommercialClaim',
      'CustomNewNisForm',
      'EBillingAdherence',
      'ManageEbillingWorkflow',
      'NewNisForm',
      'ProceduresFilter',
      'RechargesHistory',
      'UserDelegation',
    ],
    (name) => ({ title: routeTitle(name), headerShown: false }),
  ),
  ...entriesFor(['OnBoarding', 'RegistrationSteps', 'RipsaPaymentWebView', 'TensionLevels'], () => ({
    headerShown: false,
  })),
  ...entriesFor(['ApplianceLoad', 'CategoryEdition', 'ConsumptionSimulatorWorkflow'], (name) =>
    titled(name, lightTopbarStyle()),
  ),
  ...entriesFor(
    ['DigitalVoucherDetail', 'DigitalVouchers', 'ModifyVoucherEmail', 'QuickOrder', 'TransferVoucher'],
    () => ({ ...simpleHeaderOptions, ...lightTopbarStyle(), title: '' }),
  ),
  ...entriesFor(['ApplianceTips', 'CategoryTips'], () => titledByParam('', lightTopbarStyle)),
  // In the middle of a claim, whose bar is light.
  ...entriesFor(['DamageApplianceDetails', 'DamageAppliancesInputForm'], () =>
    titledByParam('', lightTopbarStyle),
  ),
  ...entriesFor(['NewComplaint', 'NewInquiry', 'NewProcedure'], (name) =>
    withAddressBadge(name, { freezeOnBlur: true }),
  ),
  // Their frame has a bar of its own, with the progress.
  ...entriesFor(
    ['AdvanceDepositWorkflow', 'PaymentPlanWorkflow', 'PaymentWorkflow', 'RechargeWorkflow'],
    (name) => withAddressBadge(name, { headerShown: false }),
  ),
  SubconceptsPaymentWorkflow: withAddressBadge('SubconceptsPaymentWorkflow'),
  ...entriesFor(
    ['ContactOption', 'InformativeView', 'PaymentPlanDetail', 'UserCase', 'WorkflowProcedure'],
    () => titledByParam(),
  ),

  // The sign-in family stands without a title, but for the recovery steps.
  ...entriesFor(
    [
      'ChangeForgottenPassword',
      'DocumentValidation',
      'EmailValidation',
      'ForgotPassword',
      'Login',
      'RecoveryConfirmation',
      'Signup',
    ],
    () => ({ ...simpleHeaderOptions, title: '' }),
  ),
  ...entriesFor(['AuthChangePassword', 'AuthPasswordRecovery'], () => titled('AuthPasswordRecovery')),
  ...entriesFor(['AuthConfirmation', 'AuthDocumentValidation', 'AuthEmailValidation'], () =>
    titled('AuthUserRecovery'),
  ),
  Auth: defaultAuthEntry(),
  AuthWelcome: {
    header: getHeader({ statusBarColor: AppColors.light01, hideHeader: true }),
  },

  AccountAssociationWorkflow: titled('AccountAssociationWorkflow', { headerShown: false }),
  BillDetails: billDetailsEntry({ second: downloadButton }),
  // As a function the entry runs whenever the route's options are resolved, so onLight reads the
  // colour then; plain object entries keep the colour from when the table was built.
  ChargeWorkflow: () =>
    titled('ChargeWorkflow', {
      ...onLight(),
      // The shared reference is used because the map can be a tab, which the root's history does
      // not list. It then opens inside the home screen, and an open home screen is gone back to,
      // which takes the workflow off the stack.
      arrowAction: () => navigationRef.navigate(ROUTES.ChargingLocationsMap),
    }),
  ChargingLocationDetail: titled('ChargingLocationDetail', onLight()),
  ChargingLocationsMap: { icon: 'IconCar' },
  ConsumptionHistory: titled('ConsumptionHistory', { icon: 'EnergyIconChartPie' }),
  Dashboard: { icon: 'EnergyIconHome2' },
  DigitalVouchersWrapper: { icon: 'IconTicket', title: t('App:DigitalVouchers') },
  EbillDigitalSendDetail: { ...simpleHeaderOptions, title: 'Detalle de factura' },
  Inquiries: titled('Inquiries', { icon: 'IconSearch' }),
  ManageDelegations: { title: routeTitle('ManageDelegations') },
  // The menu needs the navigation object of the screen itself, which is known only when the entry
  // is resolved; a plain object could not supply it.
  ManageEBilling: ({ navigation }) =>
    titled('ManageEBilling', {
      headerRight: () => <ManageEBillDotMenu navigation={navigation} singleAccount />,
    }),
  MyTurns: titled('MyTurns', onLight()),
  NewTurn: titled('NewTurn', onLight()),
  Procedures: { tabBarLabel: t('App:Procedures'), headerShown: false },
  ProceduresTab: titled('ProceduresTab', { icon: 'IconReceipt' }),
  Profile: { icon: 'IconUser' },
  // The navigation after sign-in opens this route with hideArrow: true, so that there is no arrow
  // back from a required step. Opened without the parameter, it gets false and keeps the arrow.
  // Boolean accepts any truthy value, so the text "false" would hide the arrow too.
  SecondaryDocumentValidationWorkflow: ({ route }) =>
    titled('SecondaryDocumentValidationWorkflow', {
      ...lightTopbarStyle(),
      hideArrow: Boolean(paramsOf(route).hideArrow),
    }),
  SendDigitalInvoice: { ...simpleHeaderOptions, title: 'Envío de factura digital' },
  Shortcuts: {
    icon: getIcon({
      Icon: AssetRegistry.Footer?.Shortcuts,
      FocusedIcon: AssetRegistry.Footer?.ShortcutsFocused,
      PressedIcon: AssetRegistry.Footer?.ShortcutsPressed,
    }),
    shortcuts: true,
  },
  SimulationResult: titled('ConsumptionSimulatorWorkflow', lightTopbarStyle()),
  SmartBill: titled('SmartBill', {
    headerShown: UtilityConfiguration.smartBill.parameters.version === 'V1',
  }),
  TechnicalService: { icon: 'EnergyIconTruck' },
  // An empty or non-text title counts as absent, because textParam returns undefined for both; the
  // translated route name then takes its place in the options.
  UserForm: ({ route }) => ({
    title: textParam(route, 'title') ?? routeTitle('UserForm'),
    // The header closes over the route given to the entry and takes only navigation from its own
    // props. Its title is the bare parameter, without the fallback used above, so it is undefined
    // when the route brings none. A title that the screen sets later does not reach this header,
    // since the options are not passed on. An arrowAction that is not a function arrives as
    // undefined.
    header: ({ navigation }) => (
      <HeaderWithAddressBadge
        navigation={navigation}
        route={route}
        title={textParam(route, 'title')}
        arrowAction={actionParam(route, 'arrowAction')}
      />
    ),
  }),
})
