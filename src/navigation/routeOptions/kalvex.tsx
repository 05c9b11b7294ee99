/** This distributor's table. A route that it leaves out gets the simple header. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { DownloadSmartBillButton } from '@app/navigation/headers/DownloadSmartBillButton'
import { HelpSection } from '@app/navigation/headers/HelpSection'
import { asBill, billIdOf, SBDownloadButton } from '@app/navigation/headers/SBDownloadButton'

import { paramsOf } from '../params'
import {
  actionParam,
  entriesFor,
  getIcon,
  lightTopbarStyle,
  routeTitle,
  simpleHeaderOptions,
  textParam,
  titled,
  titledByParam,
  whiteHeaderOptions,
} from './blocks'
import { billDetailsEntry, defaultAuthEntry, downloadButton, sharedEntries } from './shared'
import type { RouteOptionsTable } from './types'

/**
 * The table starts from the shared entries and not from the default table, so nothing is inherited
 * from there: a change to a route in the default table has to be made here too if it should hold
 * for both. The same route can differ between them. NewNisForm has a visible header here and a
 * hidden one there. Within the table the last entry for a route wins whole, so the keys below can
 * replace what the shared entries set.
 */
export const kalvexRouteOptions = (): RouteOptionsTable => ({
  ...sharedEntries(),

  ...entriesFor(
    [
      'AboutUs',
      'AccountConfiguration',
      'AccountExecutive',
      'AccountNotificationManager',
      'AccountNotificationPreferences',
      'AccountSelectionList',
      'AccountsAdministration',
      'AddressList',
      'AddressSelectionList',
      'AddressSelector',
      'AlternativePhones',
      'ApplianceLoad',
      'CategoryEdition',
      'Consumption',
      'ConsumptionIndicatorsPanel',
      'Contact',
      'ContactData',
      'CustomNewNisForm',
      'CutMap',
      'EBillingAdherence',
      'FavoriteProcedures',
      'HelpSection',
      'ManageDelegations',
      'ManageNotifications',
      'NewNisForm',
      'NewSupplyForm',
      'Notifications',
      'ProceduresAndClaimsWorkflow',
      'StoredCards',
      'Survey',
    ],
    (name) => titled(name),
  ),
  ...entriesFor(
    [
      'BillsAndPayments',
      'BillsAndPaymentsList',
      'ConsumptionProjectionResult',
      'ManageEBilling',
      'PaymentPlan',
      'RechargesHistory',
      'RechargesHistoryList',
    ],
    (name) => titled(name, { withBackgroundImage: false }),
  ),
  ...entriesFor(
    [
      'AccountAssociationWorkflow',
      'AdvanceDepositWorkflow',
      'ManageEbillingWorkflow',
      'PaymentPlanWorkflow',
      'PaymentWorkflow',
      'RechargeWorkflow',
      'UserDelegationWorkflow',
    ],
    (name) => titled(name, { headerShown: false }),
  ),
  ...entriesFor(['AccountsFilter', 'ChangePassword', 'ProceduresFilter', 'UserDelegation'], (name) => ({
    title: routeTitle(name),
    headerShown: false,
  })),
  ...entriesFor(
    [
      'AddressWorkflow',
      'CommercialClaim',
      'ConsumptionSimulator',
      'OnBoarding',
      'OrderWorkflow',
      'PaymentFlow',
      'RegistrationSteps',
      'TensionLevels',
    ],
    () => ({ headerShown: false }),
  ),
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
    () => whiteHeaderOptions(),
  ),
  ...entriesFor(['ApplianceTips', 'CategoryTips', 'GeneratedForms', 'PaymentPlanDetail'], () =>
    titledByParam(),
  ),
  ...entriesFor(
    ['DigitalVoucherDetail', 'DigitalVouchers', 'ModifyVoucherEmail', 'QuickOrder', 'TransferVoucher'],
    () => ({ ...simpleHeaderOptions, ...lightTopbarStyle(), title: '' }),
  ),
  // In the middle of a claim, whose bar is light.
  ...entriesFor(['DamageApplianceDetails', 'DamageAppliancesInputForm'], () =>
    titledByParam('', lightTopbarStyle),
  ),
  // A function, because the parameters are known only once the route is open. A missing hideArrow
  // becomes false and the arrow stays.
  SecondaryDocumentValidationWorkflow: ({ route }) =>
    titled('SecondaryDocumentValidationWorkflow', { hideArrow: Boolean(paramsOf(route).hideArrow) }),

  // Takes the shared sign-in entry and lays the white style over it. The overrides follow the
  // spread; placed before it, they would lose to any equal key of the shared entry.
  Auth: (screen) => {
    // The shared entry may be a function or an object. A function has to be called with the screen
    // first: spreading it directly would raise no error but add no options, and its header would
    // be lost.
    const entry = defaultAuthEntry()
    return {
      ...(typeof entry === 'function' ? entry(screen) : entry),
      backgroundContainerStyle: { backgroundColor: AppColors.white },
      statusBarColor: AppColors.white,
      title: '',
      withBackgroundImage: false,
    }
  },
  BillDetails: billDetailsEntry({
    second: downloadButton,
    // Route parameters are of unknown type, so asBill and billIdOf turn them into what the button
    // accepts. The bill and its external id come from two separate parameters, `bill` and
    // `period`, and either can be missing.
    first: (route) => {
      const { bill, period } = paramsOf(route)
      return <SBDownloadButton bill={asBill(bill)} billExternalId={billIdOf(period)} />
    },
  }),
  ChargingLocationsMap: { icon: 'IconCar' },
  ConsumptionHistory: titled('ConsumptionHistory', {
    icon: 'IconChartBarPopular',
    disableOnPrepaidAccount: true,
    withBackgroundImage: false,
  }),
  ConsumptionProjection: titled('ConsumptionProjection', {
    withBackgroundImage: false,
    // getHeader spreads the options onto the top bar, so headerRight reaches it as a prop.
    headerRight: () => <HelpSection consumption />,
  }),
  ConsumptionSimulatorWorkflow: titled('ConsumptionSimulatorWorkflow', {
    // SimulationResult below borrows this route's title but not its help button, since titled
    // copies nothing from another entry.
    headerRight: () => <HelpSection consumption />,
  }),
  Dashboard: { icon: 'EnergyIconHome' },
  NewProcedure: titled('NewProcedure', { freezeOnBlur: true }),
  Procedures: { tabBarLabel: t('App:Procedures') },
  Orders: titled('Orders', { icon: 'IconPackage' }),
  ProceduresTab: { icon: 'IconReceipt' },
  Profile: { icon: 'IconUser' },
  Shortcuts: {
    icon: getIcon({
      Icon: AssetRegistry.Footer?.Shortcuts,
      FocusedIcon: AssetRegistry.Footer?.ShortcutsFocused,
      PressedIcon: AssetRegistry.Footer?.ShortcutsPressed,
    }),
    shortcuts: true,
  },
  SimulationResult: titled('ConsumptionSimulatorWorkflow'),
  SmartBill: titled('SmartBill', {
    headerShown: UtilityConfiguration.smartBill.parameters.version === 'V1',
    // The button gets no bill from the route, unlike the one in BillDetails. It belongs to the
    // header, so it appears only with version V1; for other versions the whole bar is hidden.
    headerRight: () => <DownloadSmartBillButton />,
  }),
  TechnicalService: { icon: 'EnergyIconTruck' },
  UserForm: titledByParam(routeTitle('UserForm')),
  // The empty title is set explicitly: left out, the translated route name would show instead. The
  // arrow's action comes from the goToDashboard parameter, which actionParam wraps so that it is
  // called without arguments; when the parameter is not a function, arrowAction is undefined.
  WorkflowProcedure: ({ route }) => ({
    ...simpleHeaderOptions,
    title: textParam(route, 'title') ?? '',
    arrowAction: actionParam(route, 'goToDashboard'),
  }),
})
