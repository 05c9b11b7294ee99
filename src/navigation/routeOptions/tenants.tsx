/** What other distributors of the platform change. A build reads only its own distributor's table. */
import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { IS_QAEV } from '@app/config/environment'
import { t } from '@app/i18n'
import { AlternativeHeader } from '@app/navigation/headers/AlternativeHeader'
import { CheckButtonDrawer } from '@app/navigation/headers/CheckButtonDrawer'
import { HelpSection } from '@app/navigation/headers/HelpSection'

import { goToDashboardWithCleanStack } from '../cleanStack'
import { type RouteName, ROUTES } from '../routes'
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
import { defaultRouteOptions } from './default'
import { billDetailsEntry } from './shared'
import type { RouteOptionsEntry, RouteOptionsTable, ScreenNavOptions } from './types'

/**
 * Builds the table of route options for each distributor, keyed by the distributor's name. Most
 * tables come from over, which spreads a distributor's changes on top of the platform's default
 * table; a changed route replaces the default entry whole, so fields that are not repeated are
 * lost. One distributor instead copies a fixed list of default entries and adds its own. The small
 * builders above the tables hold what several distributors share. Table building is deferred
 * behind functions, so it runs only when the chosen function is called.
 */
const SIGN_IN_SCREENS = [
  'ChangeForgottenPassword',
  'DocumentValidation',
  'EmailValidation',
  'ForgotPassword',
  'Login',
  'RecoveryConfirmation',
] as const

/**
 * Used both as a callback handed to titledByParam and as a direct call whose result is spread, so
 * it must keep working without arguments.
 */
const onLight = (): ScreenNavOptions => ({
  iconColor: 'neutral',
  labelColor: 'dark',
  backgroundContainerStyle: { backgroundColor: AppColors.light01 },
})

/**
 * Keeps the route's title in the options although the stack's header is not shown.
 */
const hiddenTitled = (name: string) => titled(name, { headerShown: false })
/**
 * The argument is spread last, so a caller can override the icon or the background setting; called
 * with nothing, it gives the defaults written here.
 */
const consumptionTab = (more: ScreenNavOptions = {}) =>
  titled('ConsumptionHistory', { icon: 'IconChartBarPopular', withBackgroundImage: false, ...more })

/**
 * The opener of the form can pass both the title and the arrow's behaviour as parameters. When
 * there is no arrowAction parameter the value is undefined, and the arrow goes back as usual.
 */
const userForm: RouteOptionsEntry = ({ route }) => ({
  ...simpleHeaderOptions,
  title: textParam(route, 'title') ?? routeTitle('UserForm'),
  arrowAction: actionParam(route, 'arrowAction'),
})

/**
 * The fallback title is worked out once, when the module loads, because this is a constant outside
 * the table functions; a title parameter on the route still takes precedence each time.
 */
const agentChat: RouteOptionsEntry = titledByParam(routeTitle('CustomerSupportAgentChat'))

/**
 * Two distributors share this entry. Since it supplies a complete header, the colours and the
 * title have to be given to AlternativeHeader directly instead of as stack options.
 */
const applianceDetails: RouteOptionsEntry = ({ route }) => ({
  // Two sources meet here: the title comes from the route of the enclosing entry, and navigation
  // from the properties the header is drawn with.
  header: ({ navigation }) => (
    <AlternativeHeader
      back={() => navigation.goBack()}
      title={textParam(route, 'title') ?? ''}
      titleProps={{ weight: 'medium' }}
      containerStyle={{ backgroundColor: AppColors.light01, padding: 16 }}
    />
  ),
})

/** The workflow draws a top bar of its own; this header is there for whoever shows the stack's. */
const withChosenAccounts: RouteOptionsEntry = ({ route }) => ({
  title: routeTitle('ManageEbillingWorkflow'),
  headerShown: false,
  // Ignores the properties the header is drawn with and uses the entry's route, so the drawer
  // works from the parameters of that screen.
  header: () => <CheckButtonDrawer route={route} />,
})

/**
 * Can be a constant because it holds icon names only and no translated text. Several tables spread
 * the same object, so its entries are shared between them and must not be changed in place.
 * Spreading it replaces the default Dashboard and Profile entries completely, leaving each with
 * just its icon.
 */
const homeAndMenu: RouteOptionsTable = {
  Dashboard: { icon: 'EnergyIconHome' },
  Profile: { icon: 'IconMenu2' },
}

/** Screens that three distributors show under the simple header instead of the one with the account's badge. */
const withoutAddressBadge = (): RouteOptionsTable => ({
  NewProcedure: titled('NewProcedure', { freezeOnBlur: true }),
  RechargeWorkflow: hiddenTitled('RechargeWorkflow'),
  PaymentWorkflow: hiddenTitled('PaymentWorkflow'),
  PaymentPlanWorkflow: hiddenTitled('PaymentPlanWorkflow'),
  AccountAssociationWorkflow: hiddenTitled('AccountAssociationWorkflow'),
  NewSupplyForm: titled('NewSupplyForm'),
  UserForm: userForm,
  AccountListGroup: titledByParam(),
})

/**
 * The changes two distributors have in common; each spreads this first and then adds its own, so
 * an entry of its own for the same route would win. billDetailsEntry is called without buttons,
 * which leaves the bill's header without one in both generations.
 */
const ivraAndPelvano = (): RouteOptionsTable => ({
  ...withoutAddressBadge(),
  BillDetails: billDetailsEntry(),
  ...entriesFor(['BillsAndPaymentsList', 'Inquiries', 'MyTurns', 'NewTurn'] as const, (name) => titled(name)),
  AdvanceDepositWorkflow: hiddenTitled('AdvanceDepositWorkflow'),
})

/** One distributor holds a table of its own that starts empty: these entries it shares with the platform. */
const FELWICK_KEEPS: RouteName[] = [
  'AboutUs',
  'AccountConfiguration',
  'AccountNotificationManager',
  'AccountNotificationPreferences',
  'AccountSelectionList',
  'Accounts',
  'AccountsAdministration',
  'AccountsFilter',
  'AccountsGroup',
  'AlternativePhones',
  'AmountGraphic',
  'BillDetails',
  'Bills',
  'BillsAndPayments',
  'BillsAndPaymentsList',
  'ChangePassword',
  'ClaimDetails',
  'Co2FootprintDetail',
  'ConsumptionIndicatorsPanel',
  'ConsumptionTarget',
  'Contact',
  'ContactData',
  'ContactOption',
  'CreateAndEditGroup',
  'CustomNewNisForm',
  'Delegation',
  'DigitalInvoiceManagement',
  'EBillingAdherence',
  'EnergyGraphic',
  'FormsResponses',
  'Graphics',
  'ManageDelegations',
  'ManageNotifications',
  'NewNisForm',
  'Notifications',
  'OnBoarding',
  'Payments',
  'PeriodConsumptionDetail',
  'PhiTangentGraphic',
  'PowerGraphic',
  'Procedures',
  'Profile',
  'RechargeDetail',
  'RechargeTicket',
  'RechargesHistory',
  'RegistrationSteps',
  'Shortcuts',
  'Survey',
  'TechnicalService',
  'UserDelegation',
  'WorkflowProcedure',
]

/**
 * Does not go through over: the result starts empty, so a default entry reaches this distributor
 * only if its route is in FELWICK_KEEPS. A route newly added to the default table therefore has no
 * options here until it is listed there or given an entry below.
 */
const felwick = (): RouteOptionsTable => {
  // Built once and then read for each kept name, instead of building the default table again for
  // every lookup. A kept name that the default table lacks would give a key with the value
  // undefined, which the table's type allows.
  const base = defaultRouteOptions()
  // Later entries win over earlier ones. At present no route appears in two of these groups, so
  // their order has no effect; but a route added to FELWICK_KEEPS that is also set further down
  // would keep the entry from below, not the platform's.
  return {
    ...Object.fromEntries(FELWICK_KEEPS.map((name) => [name, base[name]])),
    ...withoutAddressBadge(),
    ...entriesFor([...SIGN_IN_SCREENS, 'Signup'] as const, () => whiteHeaderOptions()),
    ...entriesFor(['ManageEBilling', 'PaymentPlan', 'RechargesHistoryList'] as const, (name) => titled(name)),
    Auth: { headerShown: false },
    ConsumptionHistory: { icon: 'IconChartBarPopular' },
    Dashboard: { icon: 'EnergyIconHome3' },
    ManageEbillingWorkflow: withChosenAccounts,
    NewClaim: { title: routeTitle('NewClaim'), freezeOnBlur: true, headerShown: false },
    PaymentPlanDetail: titledByParam(),
    ProceduresTab: { title: routeTitle('ProceduresTab'), icon: 'IconReceipt' },
    SmartBill: hiddenTitled('SmartBill'),
  }
}

/**
 * Sorts routes by the look they need: titled with the light top bar, the same with freezeOnBlur
 * added, titled without the light bar, and no header at all. To change a route's look, move its
 * name to another group rather than listing it twice, because the later group would silently
 * replace the earlier one. It is passed to over, so routes not named here keep the platform's
 * entry.
 */
const borix = (): RouteOptionsTable => ({
  ...entriesFor(
    [
      'AboutUs',
      'AddressList',
      'AddressSelectionList',
      'BenefitsWorkflow',
      'ChatbotConversationsHistory',
      'ContactData',
      'FrequentlyAskedQuestions',
      'GatewayPaymentMethods',
      'Notifications',
      'OrderDetail',
      'OrdersHistory',
      'PaymentMethodSelector',
      'ProductDetail',
      'ProductsSummary',
    ] as const,
    (name) => titled(name, lightTopbarStyle()),
  ),
  ...entriesFor(['NewComplaint', 'NewInquiry'] as const, (name) =>
    titled(name, { ...lightTopbarStyle(), freezeOnBlur: true }),
  ),
  ...entriesFor(['AddressSelector', 'OrderSummary'] as const, (name) => titled(name)),
  ...entriesFor(['AddressWorkflow', 'OrderWorkflow', 'PaymentFlow'] as const, () => ({ headerShown: false })),
  // A function, unlike the simpler entries around it, because the arrow needs the route's
  // parameters as well as its navigation. The animation setting is read from the configuration
  // whenever the entry is resolved.
  CustomerSupportAgentChat: ({ navigation, route }) =>
    titled('CustomerSupportAgentChat', {
      ...lightTopbarStyle(),
      animationEnabled: UtilityConfiguration.orders.parameters.helpChat.enableScreenTransitionAnimation,
      // Order matters: the callback that came with the route runs first, while the chat is still
      // the open screen, and only then does the screen close.
      arrowAction: () => {
        // The parameter is optional; without it the call is skipped and the arrow simply goes
        // back. The result is not awaited, but an exception thrown synchronously would keep the
        // next line from running.
        actionParam(route, 'eventOnArrowFunction')?.()
        // Needed because arrowAction replaces the arrow's default; without it the arrow would only
        // run the callback and leave the chat open.
        navigation.goBack()
      },
    }),
  Orders: { icon: 'IconHome', title: routeTitle('Orders') },
  // Differs from the userForm entry above in two ways: it adds the light top bar, and it does not
  // look at the arrowAction parameter, since the arrow has a fixed destination here.
  UserForm: ({ navigation, route }) => ({
    ...simpleHeaderOptions,
    ...lightTopbarStyle(),
    title: textParam(route, 'title') ?? routeTitle('UserForm'),
    // Opens the Profile screen nested inside Home, whatever screen the form was opened from. Home
    // is named first because Profile is addressed as a screen of the navigator that Home contains.
    arrowAction: () => navigation.navigate(ROUTES.Home, { screen: ROUTES.Profile }),
  }),
})

/**
 * Returns a function and runs nothing itself: both the default table and the changes are built
 * when that function is called. The merge is shallow and by route. If the default has { title:
 * 'A', icon: 'B' } and the changes have { icon: 'C' } for the same route, the result is { icon:
 * 'C' } without a title. That is why entries that still want the simple header spread
 * simpleHeaderOptions or use titled.
 */
const over = (changes: () => RouteOptionsTable) => (): RouteOptionsTable => ({
  ...defaultRouteOptions(),
  ...changes(),
})

/**
 * The values are functions so that picking one distributor builds one table and not all of them.
 * One distributor takes the default table unchanged, another uses its own builder directly, and
 * the rest layer changes with over. The key type is a plain string, so the compiler does not catch
 * a misspelt distributor name; looking one up gives undefined.
 */
export const tenantRouteOptions: Record<string, () => RouteOptionsTable> = {
  tovanda: defaultRouteOptions,
  demo: over(() => ({
    ...homeAndMenu,
    ConsumptionHistory: { ...simpleHeaderOptions, icon: 'IconChartBarPopular' },
    NewProcedure: titled('NewProcedure', { freezeOnBlur: true }),
    UserForm: titledByParam(routeTitle('UserForm')),
  })),
  nivost: over(() => ({ ...homeAndMenu, ConsumptionHistory: consumptionTab() })),
  felwick,
  ivra: over(() => ({
    ...ivraAndPelvano(),
    ConsumptionHistory: { icon: 'EnergyIconChartPie' },
    ManageEbillingWorkflow: withChosenAccounts,
    ProceduresTab: titled('ProceduresTab', {
      icon: getIcon({
        Icon: AssetRegistry.Footer.Procedures,
        PressedIcon: AssetRegistry.Footer.Procedures,
        FocusedIcon: AssetRegistry.Footer.CustomerSupportFocused,
      }),
    }),
  })),
  borixcl: over(borix),
  orquel: over(() => ({
    ...homeAndMenu,
    ConsumptionHistory: titled('ConsumptionHistory'),
    ConsumptionProjection: titled('ConsumptionProjection', {
      withBackgroundImage: false,
      // headerRight takes a function that returns the button, not the button itself. The
      // simulator's entry below uses the same button, so change both if they are to stay alike.
      headerRight: () => <HelpSection consumption />,
    }),
    ConsumptionProjectionResult: titled('ConsumptionProjectionResult', { withBackgroundImage: false }),
    ConsumptionSimulatorWorkflow: titled('ConsumptionSimulatorWorkflow', {
      headerRight: () => <HelpSection consumption />,
    }),
    CustomerSupportAgentChat: agentChat,
    DigitalInvoiceManagement: titled('DigitalInvoiceManagement'),
    Inquiries: { headerShown: false, icon: 'IconHelpCircle' },
    TechnicalService: { icon: 'IconMailbox' },
  })),
  pelvanocl: over(() => ({
    ...ivraAndPelvano(),
    ...homeAndMenu,
    ...entriesFor(SIGN_IN_SCREENS, () => whiteHeaderOptions()),
    BillViewer: titled('BillViewer'),
    ConsumptionHistory: consumptionTab(),
    ManageEbillingWorkflow: { headerShown: false },
    Notifications: {
      ...simpleHeaderOptions,
      title: UtilityConfiguration.notifications.enabled ? t('App:Notifications') : t('App:Alerts'),
    },
    SmartBill: hiddenTitled('SmartBill'),
  })),
  dolbrin: over(() => ({
    ConsumptionHistory: titled('ConsumptionHistory', { icon: 'EnergyIconGraphicCircle' }),
    DamageApplianceDetails: applianceDetails,
    DamageAppliancesInputForm: titledByParam('', () => ({
      iconColor: 'negative',
      labelColor: 'negative',
      backgroundContainerStyle: { backgroundColor: AppColors.actionNeutral05 },
    })),
    Dashboard: { icon: 'IconHome' },
    // The title comes from whoever opens the procedure and is empty if none is passed; there is no
    // fallback to the route's own name as in the user form.
    WorkflowProcedure: ({ navigation, route }) => ({
      ...simpleHeaderOptions,
      title: textParam(route, 'title') ?? '',
      // Replaces the ordinary step back: the arrow hands this screen's navigation to
      // goToDashboardWithCleanStack, which decides where the user lands.
      arrowAction: () => goToDashboardWithCleanStack(navigation),
    }),
  })),
  mervane: over(() => ({ Dashboard: { icon: 'IconHome' } })),
  caprel: over(() => ({
    ...homeAndMenu,
    Complaints: IS_QAEV ? titled('Complaints') : { headerShown: false, icon: 'EnergyIconMeterPlus' },
    ConsumptionHistory: { icon: 'IconChartBarPopular' },
    ConsumptionProjection: titled('ConsumptionProjection', { ...onLight(), withBackgroundImage: false }),
    ConsumptionProjectionResult: titled('ConsumptionProjectionResult'),
    CustomerSupportAgentChat: agentChat,
    DamageApplianceDetails: applianceDetails,
    DamageAppliancesInputForm: titledByParam('', onLight),
    TensionLevels: { headerShown: false },
  })),
}
