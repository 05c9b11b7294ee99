/** The screens of a signed-in user; each loads when it is first opened. */
import { UtilityConfiguration } from '@app/config'

import { technicalStatus } from './homeScreens'
import { screen, type Screens } from './stack'

/**
 * Pairs each signed-in route with a loader for its component, so that building the table does not
 * itself load the screens behind the inline requires. Screens looks entries up by route name and
 * draws those on its own list. Several routes share a loader: the form, the case and the user form
 * each have one defined ahead of the table. Whether claims and procedures are handled as cases is
 * read from the configuration once, when this module loads, and it decides the component behind
 * four of the routes.
 */
const newForm = () => (require('../screens/NewForm') as typeof import('../screens/NewForm')).NewForm
/**
 * Stands in for newForm on the NewClaim and NewProcedure routes when cases are enabled.
 * NewComplaint and NewInquiry keep newForm in either setting. With cases disabled the table never
 * refers to this loader, so nothing here loads the NewCase module.
 */
const newCase = () => (require('../screens/NewCase') as typeof import('../screens/NewCase')).NewCase
/** Some distributors handle each claim and each procedure as a case. */
const { enabled: hasCases } = UtilityConfiguration.cases
/**
 * Shared by UserForm, NewNisForm, NewSupplyForm and Subventions, which all open the same component
 * under different route names. A change to that screen therefore affects four routes, while their
 * headers can still differ, because navigation options are set by route name.
 */
const userForm = () => (require('../screens/UserForm') as typeof import('../screens/UserForm')).UserForm

/**
 * Adding a route takes an entry here and its name in the signed-in list of Screens; with only one
 * of the two, the route is not drawn. Keep the key equal to the name passed to screen, as the key
 * serves the lookup. The require paths are written out as literals because the React Native
 * bundler resolves them at build time and cannot follow a computed path. Route and module names
 * may differ: AccountListGroup loads AccountsList, and ProceduresTab picks between FormsCases and
 * CustomerSupport when its loader runs, so the unused one is not loaded by it.
 */
export const signedInScreens: Screens = {
  SmartBill: screen(
    'SmartBill',
    () => (require('../screens/SmartBill') as typeof import('../screens/SmartBill')).SmartBillEntry,
  ),
  BillDetails: screen(
    'BillDetails',
    () => (require('../screens/BillDetails') as typeof import('../screens/BillDetails')).BillDetailsScreen,
  ),
  BillsAndPayments: screen(
    'BillsAndPayments',
    () =>
      (require('../screens/BillsAndPayments') as typeof import('../screens/BillsAndPayments'))
        .BillsAndPayments,
  ),
  BillsAndPaymentsList: screen(
    'BillsAndPaymentsList',
    () =>
      (require('../screens/BillsAndPaymentsList') as typeof import('../screens/BillsAndPaymentsList'))
        .BillsAndPaymentsList,
  ),
  Home: screen('Home', () => (require('../screens/Home') as typeof import('../screens/Home')).Home),
  PaymentWorkflow: screen(
    'PaymentWorkflow',
    () =>
      (require('../screens/PaymentWorkflow') as typeof import('../screens/PaymentWorkflow')).PaymentWorkflow,
  ),
  PaymentPlan: screen(
    'PaymentPlan',
    () => (require('../screens/PaymentPlan') as typeof import('../screens/PaymentPlan')).PaymentPlan,
  ),
  PaymentPlanDetail: screen(
    'PaymentPlanDetail',
    () =>
      (require('../screens/PaymentPlanDetail') as typeof import('../screens/PaymentPlanDetail'))
        .PaymentPlanDetail,
  ),
  PaymentPlanWorkflow: screen(
    'PaymentPlanWorkflow',
    () =>
      (require('../screens/PaymentPlanWorkflow') as typeof import('../screens/PaymentPlanWorkflow'))
        .PaymentPlanWorkflow,
  ),
  Profile: screen(
    'Profile',
    () => (require('../screens/Profile') as typeof import('../screens/Profile')).Profile,
  ),
  RechargeWorkflow: screen(
    'RechargeWorkflow',
    () =>
      (require('../screens/RechargeWorkflow') as typeof import('../screens/RechargeWorkflow'))
        .RechargeWorkflow,
  ),
  ManageEbillingWorkflow: screen(
    'ManageEbillingWorkflow',
    () =>
      (require('../screens/ManageEbillingWorkflow') as typeof import('../screens/ManageEbillingWorkflow'))
        .ManageEbillingWorkflow,
  ),
  DigitalInvoiceManagement: screen(
    'DigitalInvoiceManagement',
    () =>
      (require('../screens/DigitalInvoiceManagement') as typeof import('../screens/DigitalInvoiceManagement'))
        .DigitalInvoiceManagement,
  ),
  EBillingAdherence: screen(
    'EBillingAdherence',
    () =>
      (require('../screens/EBillingAdherence') as typeof import('../screens/EBillingAdherence'))
        .EBillingAdherence,
  ),
  ManageEBilling: screen(
    'ManageEBilling',
    () => (require('../screens/ManageEBilling') as typeof import('../screens/ManageEBilling')).ManageEBilling,
  ),
  MacroPayment: screen(
    'MacroPayment',
    () =>
      (
        require('../components/payments/gateway/MacroPayment') as typeof import('../components/payments/gateway/MacroPayment')
      ).MacroPayment,
  ),
  ConsumptionHistory: screen(
    'ConsumptionHistory',
    () =>
      (require('../screens/ConsumptionHistory') as typeof import('../screens/ConsumptionHistory'))
        .ConsumptionHistoryEntry,
  ),
  Consumption: screen(
    'Consumption',
    () => (require('../screens/Consumption') as typeof import('../screens/Consumption')).Consumption,
  ),
  ConsumptionProjection: screen(
    'ConsumptionProjection',
    () =>
      (require('../screens/ConsumptionProjection') as typeof import('../screens/ConsumptionProjection'))
        .ConsumptionProjection,
  ),
  ConsumptionProjectionResult: screen(
    'ConsumptionProjectionResult',
    () =>
      (
        require('../screens/ConsumptionProjectionResult') as typeof import('../screens/ConsumptionProjectionResult')
      ).ConsumptionProjectionResult,
  ),
  ConsumptionTarget: screen(
    'ConsumptionTarget',
    () =>
      (require('../screens/ConsumptionTarget') as typeof import('../screens/ConsumptionTarget'))
        .ConsumptionTarget,
  ),
  ConsumptionIndicatorsPanel: screen(
    'ConsumptionIndicatorsPanel',
    () =>
      (
        require('../screens/ConsumptionIndicatorsPanel') as typeof import('../screens/ConsumptionIndicatorsPanel')
      ).ConsumptionIndicatorsPanel,
  ),
  PeriodConsumptionDetail: screen(
    'PeriodConsumptionDetail',
    () =>
      (require('../screens/PeriodConsumptionDetail') as typeof import('../screens/PeriodConsumptionDetail'))
        .PeriodConsumptionDetail,
  ),
  Co2FootprintDetail: screen(
    'Co2FootprintDetail',
    () =>
      (require('../screens/Co2FootprintDetail') as typeof import('../screens/Co2FootprintDetail'))
        .Co2FootprintDetail,
  ),
  ConsumptionSimulator: screen(
    'ConsumptionSimulator',
    () =>
      (require('../screens/ConsumptionSimulator') as typeof import('../screens/ConsumptionSimulator'))
        .ConsumptionSimulator,
  ),
  CategoryTips: screen(
    'CategoryTips',
    () => (require('../screens/CategoryTips') as typeof import('../screens/CategoryTips')).CategoryTips,
  ),
  ApplianceTips: screen(
    'ApplianceTips',
    () => (require('../screens/ApplianceTips') as typeof import('../screens/ApplianceTips')).ApplianceTips,
  ),
  EnergyAdvisor: screen(
    'EnergyAdvisor',
    () => (require('../screens/EnergyAdvisor') as typeof import('../screens/EnergyAdvisor')).EnergyAdvisor,
  ),
  EnergyTips: screen(
    'EnergyTips',
    () => (require('../screens/EnergyTips') as typeof import('../screens/EnergyTips')).EnergyTips,
  ),
  Orders: screen('Orders', () => (require('../screens/Orders') as typeof import('../screens/Orders')).Orders),
  OrdersHistory: screen(
    'OrdersHistory',
    () => (require('../screens/OrdersHistory') as typeof import('../screens/OrdersHistory')).OrdersHistory,
  ),
  OrderWorkflow: screen(
    'OrderWorkflow',
    () => (require('../screens/OrderWorkflow') as typeof import('../screens/OrderWorkflow')).OrderWorkflow,
  ),
  ProductDetail: screen(
    'ProductDetail',
    () => (require('../screens/ProductDetail') as typeof import('../screens/ProductDetail')).ProductDetail,
  ),
  OrderDetail: screen(
    'OrderDetail',
    () => (require('../screens/OrderDetail') as typeof import('../screens/OrderDetail')).OrderDetail,
  ),
  OrderSummary: screen(
    'OrderSummary',
    () => (require('../screens/OrderSummary') as typeof import('../screens/OrderSummary')).OrderSummary,
  ),
  ProductsSummary: screen(
    'ProductsSummary',
    () =>
      (require('../screens/ProductsSummary') as typeof import('../screens/ProductsSummary')).ProductsSummary,
  ),
  PaymentMethodSelector: screen(
    'PaymentMethodSelector',
    () =>
      (require('../screens/PaymentMethodSelector') as typeof import('../screens/PaymentMethodSelector'))
        .PaymentMethodSelector,
  ),
  GatewayPaymentMethods: screen(
    'GatewayPaymentMethods',
    () =>
      (require('../screens/GatewayPaymentMethods') as typeof import('../screens/GatewayPaymentMethods'))
        .GatewayPaymentMethods,
  ),
  PaymentFlow: screen(
    'PaymentFlow',
    () => (require('../screens/PaymentFlow') as typeof import('../screens/PaymentFlow')).PaymentFlow,
  ),
  AddressList: screen(
    'AddressList',
    () => (require('../screens/AddressList') as typeof import('../screens/AddressList')).AddressList,
  ),
  AddressSelectionList: screen(
    'AddressSelectionList',
    () =>
      (require('../screens/AddressSelectionList') as typeof import('../screens/AddressSelectionList'))
        .AddressSelectionList,
  ),
  AddressSelector: screen(
    'AddressSelector',
    () =>
      (require('../screens/AddressSelector') as typeof import('../screens/AddressSelector')).AddressSelector,
  ),
  AddressWorkflow: screen(
    'AddressWorkflow',
    () =>
      (require('../screens/AddressWorkflow') as typeof import('../screens/AddressWorkflow')).AddressWorkflow,
  ),
  BenefitsWorkflow: screen(
    'BenefitsWorkflow',
    () =>
      (require('../screens/BenefitsWorkflow') as typeof import('../screens/BenefitsWorkflow'))
        .BenefitsWorkflow,
  ),
  DigitalVouchers: screen(
    'DigitalVouchers',
    () =>
      (require('../screens/DigitalVouchers') as typeof import('../screens/DigitalVouchers')).DigitalVouchers,
  ),
  DigitalVoucherDetail: screen(
    'DigitalVoucherDetail',
    () =>
      (require('../screens/DigitalVoucherDetail') as typeof import('../screens/DigitalVoucherDetail'))
        .DigitalVoucherDetail,
  ),
  QuickOrder: screen(
    'QuickOrder',
    () => (require('../screens/QuickOrder') as typeof import('../screens/QuickOrder')).QuickOrder,
  ),
  TransferVoucher: screen(
    'TransferVoucher',
    () =>
      (require('../screens/TransferVoucher') as typeof import('../screens/TransferVoucher')).TransferVoucher,
  ),
  ModifyVoucherEmail: screen(
    'ModifyVoucherEmail',
    () =>
      (require('../screens/ModifyVoucherEmail') as typeof import('../screens/ModifyVoucherEmail'))
        .ModifyVoucherEmail,
  ),
  SecondaryDocumentValidationWorkflow: screen(
    'SecondaryDocumentValidationWorkflow',
    () =>
      (
        require('../screens/SecondaryDocumentValidationWorkflow') as typeof import('../screens/SecondaryDocumentValidationWorkflow')
      ).SecondaryDocumentValidationWorkflow,
  ),
  AboutUs: screen(
    'AboutUs',
    () => (require('../screens/AboutUs') as typeof import('../screens/AboutUs')).AboutUs,
  ),
  FrequentlyAskedQuestions: screen(
    'FrequentlyAskedQuestions',
    () =>
      (require('../screens/FrequentlyAskedQuestions') as typeof import('../screens/FrequentlyAskedQuestions'))
        .FrequentlyAskedQuestions,
  ),
  HelpSection: screen(
    'HelpSection',
    () => (require('../screens/HelpSection') as typeof import('../screens/HelpSection')).HelpSection,
  ),
  InformativeView: screen(
    'InformativeView',
    () =>
      (require('../screens/InformativeView') as typeof import('../screens/InformativeView')).InformativeView,
  ),
  AccountAssociationWorkflow: screen(
    'AccountAssociationWorkflow',
    () =>
      (
        require('../screens/AccountAssociationWorkflow') as typeof import('../screens/AccountAssociationWorkflow')
      ).AccountAssociationWorkflow,
  ),
  AccountConfiguration: screen(
    'AccountConfiguration',
    () =>
      (require('../screens/AccountConfiguration') as typeof import('../screens/AccountConfiguration'))
        .AccountConfiguration,
  ),
  AccountExecutive: screen(
    'AccountExecutive',
    () =>
      (require('../screens/AccountExecutive') as typeof import('../screens/AccountExecutive'))
        .AccountExecutive,
  ),
  AccountListGroup: screen(
    'AccountListGroup',
    () => (require('../screens/AccountsList') as typeof import('../screens/AccountsList')).AccountsList,
  ),
  AccountsAdministration: screen(
    'AccountsAdministration',
    () =>
      (require('../screens/AccountsAdministration') as typeof import('../screens/AccountsAdministration'))
        .AccountsAdministration,
  ),
  AccountsFilter: screen(
    'AccountsFilter',
    () => (require('../screens/AccountsFilter') as typeof import('../screens/AccountsFilter')).AccountsFilter,
  ),
  AccountsGroup: screen(
    'AccountsGroup',
    () => (require('../screens/AccountsGroup') as typeof import('../screens/AccountsGroup')).AccountsGroup,
  ),
  CreateAndEditGroup: screen(
    'CreateAndEditGroup',
    () =>
      (require('../screens/CreateAndEditGroup') as typeof import('../screens/CreateAndEditGroup'))
        .CreateAndEditGroup,
  ),
  ManageDelegations: screen(
    'ManageDelegations',
    () =>
      (require('../screens/ManageDelegations') as typeof import('../screens/ManageDelegations'))
        .ManageDelegations,
  ),
  Delegation: screen(
    'Delegation',
    () => (require('../screens/Delegation') as typeof import('../screens/Delegation')).Delegation,
  ),
  UserDelegation: screen(
    'UserDelegation',
    () => (require('../screens/UserDelegation') as typeof import('../screens/UserDelegation')).UserDelegation,
  ),
  UserDelegationWorkflow: screen(
    'UserDelegationWorkflow',
    () =>
      (require('../screens/UserDelegationWorkflow') as typeof import('../screens/UserDelegationWorkflow'))
        .UserDelegationWorkflow,
  ),
  AccountSelectionList: screen(
    'AccountSelectionList',
    () =>
      (require('../screens/AccountSelectionList') as typeof import('../screens/AccountSelectionList'))
        .AccountSelectionList,
  ),
  ChangePassword: screen(
    'ChangePassword',
    () => (require('../screens/ChangePassword') as typeof import('../screens/ChangePassword')).ChangePassword,
  ),
  AlternativePhones: screen(
    'AlternativePhones',
    () =>
      (require('../screens/AlternativePhones') as typeof import('../screens/AlternativePhones'))
        .AlternativePhones,
  ),
  ContactData: screen(
    'ContactData',
    () => (require('../screens/ContactData') as typeof import('../screens/ContactData')).ContactData,
  ),
  MyTurns: screen(
    'MyTurns',
    () => (require('../screens/MyTurns') as typeof import('../screens/MyTurns')).MyTurns,
  ),
  NewTurn: screen(
    'NewTurn',
    () => (require('../screens/NewTurn') as typeof import('../screens/NewTurn')).NewTurn,
  ),
  CommercialOffices: screen(
    'CommercialOffices',
    () =>
      (require('../screens/CommercialOffices') as typeof import('../screens/CommercialOffices'))
        .CommercialOffices,
  ),
  Notifications: screen(
    'Notifications',
    () => (require('../screens/Notifications') as typeof import('../screens/Notifications')).Notifications,
  ),
  ManageNotifications: screen(
    'ManageNotifications',
    () =>
      (require('../screens/ManageNotifications') as typeof import('../screens/ManageNotifications'))
        .ManageNotifications,
  ),
  AccountNotificationManager: screen(
    'AccountNotificationManager',
    () =>
      (
        require('../screens/AccountNotificationManager') as typeof import('../screens/AccountNotificationManager')
      ).AccountNotificationManager,
  ),
  AccountNotificationPreferences: screen(
    'AccountNotificationPreferences',
    () =>
      (
        require('../screens/AccountNotificationPreferences') as typeof import('../screens/AccountNotificationPreferences')
      ).AccountNotificationPreferences,
  ),
  Contact: screen(
    'Contact',
    () => (require('../screens/Contact') as typeof import('../screens/Contact')).Contact,
  ),
  ContactOption: screen(
    'ContactOption',
    () => (require('../screens/ContactOption') as typeof import('../screens/ContactOption')).ContactOption,
  ),
  ProceduresTab: screen('ProceduresTab', () =>
    hasCases
      ? (require('../screens/FormsCases') as typeof import('../screens/FormsCases')).ProcedureCases
      : (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport')).ProceduresTab,
  ),
  TechnicalService: screen('TechnicalService', () =>
    hasCases
      ? (require('../screens/FormsCases') as typeof import('../screens/FormsCases')).ClaimCases
      : (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport'))
          .TechnicalService,
  ),
  Inquiries: screen(
    'Inquiries',
    () => (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport')).Inquiries,
  ),
  Complaints: screen(
    'Complaints',
    () => (require('../screens/CustomerSupport') as typeof import('../screens/CustomerSupport')).Complaints,
  ),
  FormsResponses: screen(
    'FormsResponses',
    () => (require('../screens/FormsResponses') as typeof import('../screens/FormsResponses')).FormsResponses,
  ),
  ClaimDetails: screen(
    'ClaimDetails',
    () => (require('../screens/ClaimDetails') as typeof import('../screens/ClaimDetails')).ClaimDetails,
  ),
  FormResult: screen(
    'FormResult',
    () => (require('../screens/FormResult') as typeof import('../screens/FormResult')).FormResult,
  ),
  CustomNewNisForm: screen(
    'CustomNewNisForm',
    () =>
      (require('../screens/CustomNewNisForm') as typeof import('../screens/CustomNewNisForm'))
        .CustomNewNisForm,
  ),
  CustomerSupportAgentChat: screen(
    'CustomerSupportAgentChat',
    () => (require('../screens/AgentChat') as typeof import('../screens/AgentChat')).AgentChat,
  ),
  ChatbotConversationsHistory: screen(
    'ChatbotConversationsHistory',
    () =>
      (require('../screens/ConversationsHistory') as typeof import('../screens/ConversationsHistory'))
        .ConversationsHistory,
  ),
  TensionLevels: screen(
    'TensionLevels',
    () => (require('../screens/TensionLevels') as typeof import('../screens/TensionLevels')).TensionLevels,
  ),
  DamageAppliancesInputForm: screen(
    'DamageAppliancesInputForm',
    () =>
      (require('../screens/DamagedAppliance') as typeof import('../screens/DamagedAppliance'))
        .DamageAppliancesInputForm,
  ),
  DamageApplianceDetails: screen(
    'DamageApplianceDetails',
    () =>
      (require('../screens/DamagedAppliance') as typeof import('../screens/DamagedAppliance'))
        .DamageApplianceDetails,
  ),
  ChargeWorkflow: screen(
    'ChargeWorkflow',
    () => (require('../screens/ChargeWorkflow') as typeof import('../screens/ChargeWorkflow')).ChargeWorkflow,
  ),
  ChargingLocationDetail: screen(
    'ChargingLocationDetail',
    () => (require('../screens/LocationDetail') as typeof import('../screens/LocationDetail')).LocationDetail,
  ),
  ChargingLocationsScanner: screen(
    'ChargingLocationsScanner',
    () => (require('../screens/Scanner') as typeof import('../screens/Scanner')).Scanner,
  ),
  CutMap: screen('CutMap', () => (require('../screens/CutMap') as typeof import('../screens/CutMap')).CutMap),
  CommercialClaim: screen(
    'CommercialClaim',
    () =>
      (require('../screens/CommercialClaim') as typeof import('../screens/CommercialClaim')).CommercialClaim,
  ),
  ProceduresFilter: screen(
    'ProceduresFilter',
    () =>
      (require('../screens/ProceduresFilter') as typeof import('../screens/ProceduresFilter'))
        .ProceduresFilter,
  ),
  FavoriteProcedures: screen(
    'FavoriteProcedures',
    () =>
      (require('../screens/FavoriteProcedures') as typeof import('../screens/FavoriteProcedures'))
        .FavoriteProcedures,
  ),
  GeneratedForms: screen(
    'GeneratedForms',
    () => (require('../screens/GeneratedForms') as typeof import('../screens/GeneratedForms')).GeneratedForms,
  ),
  ProceduresAndClaimsWorkflow: screen(
    'ProceduresAndClaimsWorkflow',
    () => (require('../screens/NewForm') as typeof import('../screens/NewForm')).ProceduresAndClaimsWorkflow,
  ),
  TechnicalStatus: screen('TechnicalStatus', technicalStatus),
  NewClaim: screen('NewClaim', hasCases ? newCase : newForm),
  NewProcedure: screen('NewProcedure', hasCases ? newCase : newForm),
  NewComplaint: screen('NewComplaint', newForm),
  NewInquiry: screen('NewInquiry', newForm),
  Interbanking: screen(
    'Interbanking',
    () => (require('../screens/Interbanking') as typeof import('../screens/Interbanking')).Interbanking,
  ),
  InterbankingLoading: screen(
    'InterbankingLoading',
    () =>
      (require('../screens/InterbankingLoading') as typeof import('../screens/InterbankingLoading'))
        .InterbankingLoading,
  ),
  RipsaPaymentWebView: screen(
    'RipsaPaymentWebView',
    () =>
      (require('../screens/RipsaPaymentWebView') as typeof import('../screens/RipsaPaymentWebView'))
        .RipsaPaymentWebView,
  ),
  StoredCards: screen(
    'StoredCards',
    () => (require('../screens/StoredCards') as typeof import('../screens/StoredCards')).StoredCards,
  ),
  SOSRecharge: screen(
    'SOSRecharge',
    () => (require('../screens/SOSRecharge') as typeof import('../screens/SOSRecharge')).SOSRecharge,
  ),
  RechargesHistoryList: screen(
    'RechargesHistoryList',
    () =>
      (require('../screens/RechargesHistoryList') as typeof import('../screens/RechargesHistoryList'))
        .RechargesHistoryList,
  ),
  RechargesHistory: screen(
    'RechargesHistory',
    () =>
      (require('../screens/RechargesHistory') as typeof import('../screens/RechargesHistory'))
        .RechargesHistory,
  ),
  RechargeDetail: screen(
    'RechargeDetail',
    () => (require('../screens/RechargeDetail') as typeof import('../screens/RechargeDetail')).RechargeDetail,
  ),
  RechargeTicket: screen(
    'RechargeTicket',
    () => (require('../screens/RechargeTicket') as typeof import('../screens/RechargeTicket')).RechargeTicket,
  ),
  PaymentPlaces: screen(
    'PaymentPlaces',
    () => (require('../screens/PaymentPlaces') as typeof import('../screens/PaymentPlaces')).PaymentPlaces,
  ),
  BillViewer: screen(
    'BillViewer',
    () => (require('../screens/BillViewer') as typeof import('../screens/BillViewer')).BillViewer,
  ),
  SendDigitalInvoice: screen(
    'SendDigitalInvoice',
    () =>
      (require('../screens/SendDigitalInvoice') as typeof import('../screens/SendDigitalInvoice'))
        .SendDigitalInvoice,
  ),
  EbillDigitalSendDetail: screen(
    'EbillDigitalSendDetail',
    () =>
      (require('../screens/EbillDigitalSendDetail') as typeof import('../screens/EbillDigitalSendDetail'))
        .EbillDigitalSendDetail,
  ),
  AdvanceDepositWorkflow: screen(
    'AdvanceDepositWorkflow',
    () =>
      (require('../screens/AdvanceDepositWorkflow') as typeof import('../screens/AdvanceDepositWorkflow'))
        .AdvanceDepositWorkflow,
  ),
  SubconceptsPaymentWorkflow: screen(
    'SubconceptsPaymentWorkflow',
    () =>
      (
        require('../screens/SubconceptsPaymentWorkflow') as typeof import('../screens/SubconceptsPaymentWorkflow')
      ).SubconceptsPaymentWorkflow,
  ),
  WorkflowProcedure: screen(
    'WorkflowProcedure',
    () =>
      (require('../screens/WorkflowProcedure') as typeof import('../screens/WorkflowProcedure'))
        .WorkflowProcedure,
  ),
  UserCase: screen('UserCase', () => (require('../screens/Case') as typeof import('../screens/Case')).Case),
  Survey: screen('Survey', () => (require('../screens/Survey') as typeof import('../screens/Survey')).Survey),
  UserForm: screen('UserForm', userForm),
  NewNisForm: screen('NewNisForm', userForm),
  NewSupplyForm: screen('NewSupplyForm', userForm),
  Subventions: screen('Subventions', userForm),
}
