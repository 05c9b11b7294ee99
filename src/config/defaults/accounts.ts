/** Sign-in and sign-up, the user's accounts, the profile and the dashboard. */
import {
  type AboutUsItem,
  type AssociationMethod,
  type ConditionList,
  type ConfiguredField,
  type ContactEntry,
  type DashboardLayout,
  type DocumentTypeEntry,
  type FaqItem,
  type HomeTabConfig,
  type InformativePage,
  type OrderedSwitch,
  type QuickActionEntry,
  type SelectOption,
  setting,
  type Version,
} from '../types'

type FieldNormalizer = (
  value: string,
  previous?: string,
  allValues?: Record<string, unknown>,
) => string | undefined
type FieldValidator = (value: unknown, allValues?: Record<string, unknown>) => string | undefined

const signUp = {
  version: setting<Version>('V0'),
  autoSignInOnSignUp: true,
  canChooseDocumentType: false,
  defaultDocType: 'dni',
  customFields: setting<ConfiguredField[]>([]),
  phoneValidation: { enabled: false },
  resendCodeTimer: { enabled: false, seconds: 180 },
  requestGender: false,
  summaryIconFormat: setting<'number' | 'customIcon'>('number'),
  termsAndConditions: false,
  withSummary: true,
  withIdentityValidationStep: true,
  withNonBinary: true,
  fields: {
    documentType: { enabled: false, order: 0, optionTypes: setting<DocumentTypeEntry[]>(['dni']) },
    documentNumber: {
      enabled: true,
      order: 1,
      normalizeIdCard: setting<FieldNormalizer[] | null>(null),
      validateIdCard: setting<FieldValidator[]>([]),
    },
    documentNumberDescription: { enabled: true, order: 2 },
    gender: { enabled: false, order: 3 },
    secondaryDocumentNumber: { enabled: false, order: 3 },
    email: { enabled: false, order: 4 },
    emailConfirmation: { enabled: false, order: 5 },
    firstName: { enabled: false, order: 5 },
    lastName: { enabled: false, order: 6 },
    phone: { enabled: true, order: 7 },
    phoneDescription: { enabled: true, order: 8 },
    notifications: { enabled: false, order: 9 },
    termsAndConditions: { enabled: false, order: 10 },
    privacyPolicy: { enabled: true, order: 13 },
  },
  stages: {
    Summary: { order: 0, show: true, nextButtonLabel: '' },
    Signup: { order: 10, show: true, nextButtonLabel: '' },
    PersonalInformation: { order: 20, show: true, nextButtonLabel: '' },
    IdentityValidation: { order: 30, show: true, nextButtonLabel: '' },
    EmailValidation: { order: 40, show: true, nextButtonLabel: '' },
    PhoneValidation: { order: 50, show: false, nextButtonLabel: '' },
  },
}

const auth = {
  version: setting<Version>('V1'),
  useUtilityLoading: false,
  withNewExperienceModal: false,
  newExperience: { enabled: false, maxVisibleFederatedProviders: 2 },
  federatedProviders: {
    apple: setting<OrderedSwitch>({ enabled: true }),
    facebook: setting<OrderedSwitch>({ enabled: false }),
    google: setting<OrderedSwitch>({ enabled: true }),
    outlook: setting<OrderedSwitch>({ enabled: true }),
    twitter: setting<OrderedSwitch>({ enabled: false }),
  },
  maxVisibleFederatedProvidersSignIn: 2,
  showMoreIcon: true,
  showFederativeValidationMessage: false,
  logIn: { extraLabel: false, hasFederativeLogIn: true, withUserRecovery: true },
  signIn: {
    biometric: { enabled: false, parameters: { informativeDialog: { enabled: false } } },
    logIn: { order: 1, variant: 'semitransparent' },
    signUp: { order: 2, variant: 'filled' },
    withWelcomeText: true,
    withUtilityLogo: true,
  },
  rememberLastLogin: true,
  getAccountsOnSignIn: { enabled: true },
  phonePrefix: '+54',
  genderOptions: setting<SelectOption[]>([
    { id: '1', name: 'M - Masculino', order: '1', value: 'male' },
    { id: '2', name: 'F - Femenino', order: '2', value: 'female' },
    { id: '3', name: 'X - No Binario', order: '3', value: 'non_binary' },
  ]),
  externalLinks: setting<{ text: string; url: string }[]>([]),
  changePassword: { customFields: setting<ConfiguredField[]>([]) },
  userRecovery: { canChooseDocumentType: false },
  registrationSteps: {
    emailValidation: { includeOpenMailButton: true, includeSubtitle: false },
    identityValidation: { includeSubtitle: false },
    withIdentityValidationStep: true,
  },
  signUp,
}

/** Names a validator of the account number; those that are on apply in this order. */
const accountValidations = { lengthEquals: true, maxLength: true, pattern: false, required: true }

const accountData = {
  address: { enabled: true },
  alias: { enabled: true },
  automaticDebit: { enabled: true },
  city: { enabled: false },
  clientNumber: { enabled: true },
  customAttributes: {
    enabled: false,
    parameters: setting<{ label: string; key: string; order: number }[]>([]),
  },
  district: { enabled: false },
  electricityDependance: { enabled: false },
  holderName: { enabled: true },
  manageDelegation: { enabled: false },
  profiles: { enabled: true },
  rate: { enabled: true },
  relationship: { enabled: true },
  socialRate: { enabled: true },
  subsidyLevel: { enabled: false },
}

const profile = {
  quickActions: { enabled: true, items: setting<string[]>([]) },
  personalInfo: { enabled: true, order: 1 },
  newAccount: { enabled: false, order: 2 },
  helpSection: { enabled: false, order: 2 },
  myProcedures: { enabled: true, order: 3 },
  myFavoriteProcedures: { enabled: false, order: 4 },
  adminAccount: { enabled: true, order: 5 },
  complaints: { enabled: false, order: 6 },
  inquiries: { enabled: false, order: 7 },
  notificationConfig: { enabled: true, order: 8 },
  commercialOffices: { enabled: false, order: 9 },
  newComplaint: { enabled: false, order: 10 },
  paymentPlaces: { enabled: false, order: 10 },
  energyAdvisor: { enabled: false, order: 11, externalLink: setting<string | null>(null) },
  issueReport: { enabled: false, order: 11 },
  aboutUs: { enabled: false, order: 12, items: setting<AboutUsItem[]>([]) },
  addressManagement: { enabled: false, order: 13 },
  ordersHistory: { enabled: false, order: 14 },
  turns: { enabled: false, order: 14, externalLink: setting<string | null>(null) },
  FAQ: { enabled: false, order: 15, items: setting<FaqItem[]>([]) },
  claims: { enabled: false, order: 15 },
  digitalVouchers: { enabled: false, order: 15 },
  contact: { enabled: false, order: 16, contacts: setting<ContactEntry[]>([]) },
  chatbotConversationsHistory: { enabled: false, order: 17 },
  informativeView: {
    canales_de_atencion: setting<InformativePage>({ enabled: false }),
    complaints: setting<InformativePage>({ enabled: false }),
    conexiones_clandestinas: setting<InformativePage>({ enabled: false }),
    emergency: setting<InformativePage>({ enabled: false }),
    links_de_interes: setting<InformativePage>({ enabled: false }),
    retiress_and_pensioners: setting<InformativePage>({ enabled: false }),
    social_rate: setting<InformativePage>({ enabled: false }),
  },
}

const layouts: DashboardLayout[] = [
  {
    accountConditions: [],
    components: [
      [
        { name: 'QuickActions', active: true },
        { name: 'AccountStatus', active: true },
        { name: 'BillDetails', active: true },
        {
          name: 'ConsumptionIndicators',
          active: true,
          accountConditions: [{ can_view_consumptions: true }, { can_view_consumptions: null }],
        },
        {
          name: 'CarouselBanner',
          active: true,
          configuration: {
            sets: [
              {
                images: [
                  { bannerNumber: 1, href: 'https://www.kalvexdigital.example', id: 1, imgRatio: 3.185 },
                ],
              },
            ],
          },
        },
      ],
    ],
  },
]

const action = (enabled: boolean, order: number): QuickActionEntry => ({ enabled, order })

const dashboard = {
  enabled: true,
  parameters: {
    layouts,
    tabs: setting<HomeTabConfig[]>([]),
    includeWalkthrough: true,
    touchableBill: true,
    showAccountStatusTooltip: { enabled: false },
    showHeaderLikeTopbar: { enabled: false },
    unloggedNews: { enabled: false },
    noAccountsLayout: { allowNewSupply: false, imageHasBackground: false },
    accountList: {
      accountData: {
        address: { enabled: true, order: 0 },
        city: { enabled: true, order: 1 },
        rate: { enabled: false, order: 2 },
        clientNumber: { enabled: true, order: 3, withRelationship: true },
        relationship: { enabled: true, order: 3 },
        meterPrepaidNumber: { enabled: false, order: 4 },
        status: { enabled: false, order: 4 },
        alias: { enabled: false, order: 5 },
      },
      customFilters: { enabled: false, parameters: { filters: setting<string[]>([]) } },
      includeFilterBar: true,
      quickFilter: {
        enabled: true,
        automaticDebit: { enabled: true },
        digitalBill: { enabled: false },
      },
    },
    quickActions: {
      accountSettings: action(true, 1),
      consumption: action(true, 2),
      procedures: action(false, 2),
      technicalSupport: action(false, 2),
      delegateAccount: action(true, 3),
      digitalBill: action(true, 4),
      SOSRecharge: action(false, 5),
      accountExecutive: action(true, 5),
      automaticDebit: action(false, 6),
      paymentPlan: action(true, 7),
      myTurns: action(false, 8),
      advanceDeposit: action(false, 9),
      customerSupport: action(false, 10),
      inquiries: action(false, 11),
      scheduledCut: action(true, 12),
      sendDigitalInvoice: action(false, 13),
      subvention: action(false, 15),
      socialRate: action(false, 16),
      socialRateInquiry: action(false, 16),
      powerOutageInquiry: action(false, 18),
      outageInquiryByDate: action(false, 19),
      reenrollment: action(false, 20),
      buttonOffset: 22,
      buttonRadius: 15,
      buttonSize: 48,
      fullSizeImage: true,
      numberOfLines: 2,
    },
  },
}

export const accounts = {
  auth,
  /** Older tenants set the non-binary option here. */
  signUp: setting<{ withNonBinary?: boolean } | undefined>(undefined),
  userRecovery: { enabled: false, parameters: { extraType: setting<DocumentTypeEntry[]>([]) } },
  secondaryDocumentValidationWorkflow: {
    enabled: false,
    parameters: {
      signUp: { enabled: true },
      phoneChangeWarning: { enabled: true },
      entitlements: { enabled: true },
      profile: { enabled: true },
      steps: {
        VALIDATION_SUMMARY: { enabled: true },
        VALIDATION_FORM: { enabled: true, validationRegex: '^[0-9a-zA-Z]{8,9}$' },
        VALIDATION_OUTCOME: { enabled: true },
      },
    },
  },

  accountAssociation: {
    accountLength: 10,
    accountRegularExpression: setting<RegExp | string>('/^.*$/'),
    digitsBeforeDash: setting<number | null>(null),
    inputType: 'numeric',
    associationMethods: setting<AssociationMethod[]>([
      { id: 1, label: 'Nº cuenta', name: 'account', order: 1 },
    ]),
    accountDetails: { alias: { enabled: true }, relationship: { enabled: true } },
    selectAccountsList: { rows: { district: { enabled: true } } },
  },
  accountValidations,
  accountNormalizations: {
    normalization: setting<'normalizeOnlyNumbers' | 'dashedAccountFormatter' | ''>('normalizeOnlyNumbers'),
  },
  accountConfiguration: {
    accountData,
    includeCheckIcon: true,
    useAccountDataForDelegation: true,
    accountConditions: setting<ConditionList>([]),
    userConditions: setting<ConditionList>([]),
  },
  accountGroup: {
    parameters: {
      selectionAccountList: {
        accountNumber: { enabled: true, order: 0, wrap: false },
        address: { enabled: true, order: 1, wrap: true },
        relationship: { enabled: true, order: 2, wrap: true },
        profile: { enabled: true, order: 3, wrap: false },
        status: { enabled: true, order: 4, wrap: false },
        alias: { enabled: false, order: 5, wrap: true },
        district: { enabled: false, order: 6, wrap: true },
        city: { enabled: false, order: 7, wrap: true },
      },
    },
  },
  accountSelector: { parameters: { aliasInsteadOfAddress: { enabled: false } } },
  accountStatus: {
    version: setting<Version>('V0'),
    parameters: { withActionHint: false, withDate: true },
  },
  accountsAdministration: {
    delegationActivated: { enabled: false },
    eBillManagementActivated: {
      enabled: true,
      accountConditions: setting<ConditionList>([]),
      userConditions: setting<ConditionList>([]),
    },
    groupAccountsActivated: { enabled: false },
  },
  collectiveAccounts: { enabled: false, parameters: { accumulatedConsumption: { enabled: false } } },
  alerts: { enabled: true, useAccountAlerts: true },
  smartFeatures: {
    enabled: false,
    parameters: {
      accountConditions: setting<ConditionList>([
        { smart_meter: true, is_prepaid: false },
        { smart_meter: true, is_prepaid: null },
      ]),
    },
  },
  digitalBillDialog: { enabled: false, accountConditions: setting<ConditionList>([]) },

  contactData: {
    acceptButtonColorTheme: setting<'error' | 'primary' | 'accent'>('error'),
    alternativesPhones: setting<OrderedSwitch>({ enabled: false }),
    backgroundImage: { enabled: true },
    deleteUser: setting<OrderedSwitch>({ enabled: true }),
    document: setting<OrderedSwitch>({ enabled: true }),
    email: setting<OrderedSwitch>({ enabled: true }),
    fullName: setting<OrderedSwitch>({ enabled: false }),
    password: setting<OrderedSwitch>({ enabled: true, order: 3 }),
    phone: {
      enabled: true,
      order: setting<number | undefined>(undefined),
      prefix: { enabled: true },
      validation: { enabled: true },
      validationWarning: { enabled: true },
    },
    storedCards: setting<OrderedSwitch>({ enabled: false }),
    userName: setting<OrderedSwitch>({ enabled: false }),
  },
  profile,
  dashboard,
  shortcuts: {
    enabled: false,
    parameters: {
      staticPaymentShortcut: {
        enabled: false,
        parameters: {
          icon: 'IconCash',
          badge: { id: 0, name: '', badgeType: 'success', enabled: false },
        },
      },
      colorConfig: { enabled: false },
      edition: { enabled: false },
      hideDisabledShortcuts: false,
    },
  },
  carouselBanner: { version: setting<Version>('V0') },
}
