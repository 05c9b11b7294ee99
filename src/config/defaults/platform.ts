/** Formats, start-up screens, form inputs, the map and the assistant. */
import {
  type Coordinates,
  type GuidedSteps,
  type HelpCardConfig,
  type LabelledValue,
  type Conditions,
  setting,
  type WalkthroughConfig,
} from '../types'

const DISTRIBUTOR_SITE = 'https://www.kalvexdigital.example'

/** Backend field names, since the backend's own configuration is laid over this record when the app starts. */
const general = {
  account_association_warning: 10,
  accounts_count_to_renavigate: 10,
  emergency_recharge_days_threshold: 15,
  emergency_recharge_energy_amount: 150,
  error_reporting_enabled: false,
  has_dashboard_topbar_color: false,
  invalid_bins: setting<string[]>([]),
  max_credit_payment_amount: 300000,
  max_debit_payment_amount: 9999999999999,
  max_file_byte_size: 4194304,
  max_payment_amount: 300000,
  maximum_accounts_association: 25,
  prepaid_help_docs_url: `${DISTRIBUTOR_SITE}/medidor-prepago/instructivo.pdf`,
  prepaid_recharge_maximum: 20000,
  prepaid_recharge_minimum: 500,
  show_zero_balance: true,
  show_negative_balance: false,
  store_links: {
    android: 'https://play.google.com/store/apps',
    ios: 'https://www.apple.com/app-store/',
  },
  survey_random_threshold: 0,
  use_balance_ep: true,
}

const helpCards: HelpCardConfig[] = [
  {
    id: 1,
    conditions: { accountConditions: [{}], appConditions: [], userConditions: [] },
    title: 'Explorá la oficina virtual',
    description: 'Conoce las gestiones que podés realizar.',
    icon: 'IconHelp',
    destination: 'Dashboard',
    onBoarding: true,
    enabled: true,
  },
  {
    id: 2,
    conditions: {
      accountConditions: [
        { can_view_simulator: true, chart_type: 'T1', normalized_rate: 'T1G' },
        { can_view_simulator: true, chart_type: 'T1', normalized_rate: 'T1R' },
      ],
      appConditions: [],
      userConditions: [],
    },
    title: 'Optimizador de consumo',
    description: 'Simulá tu consumo para ahorrar más energía.',
    icon: 'IconSearch',
    destination: 'ConsumptionSimulator',
    onBoarding: false,
    enabled: true,
  },
  {
    id: 3,
    conditions: {
      accountConditions: [
        { premium: false, can_view_projections: true, chart_type: 'T1', normalized_rate: 'T1G' },
        { premium: false, can_view_projections: true, chart_type: 'T1', normalized_rate: 'T1R' },
      ],
      appConditions: [],
      userConditions: [],
    },
    title: 'Proyección de consumo',
    description: 'Proyección de consumo',
    icon: 'IconPlug',
    destination: 'ConsumptionProjection',
    onBoarding: false,
    enabled: true,
  },
]

/** A closed ring around the served area: its last vertex is its first. */
const concessionPolygon: Coordinates[] = [
  { latitude: -34.34, longitude: -58.52 },
  { latitude: -34.42, longitude: -58.46 },
  { latitude: -34.5, longitude: -58.42 },
  { latitude: -34.56, longitude: -58.36 },
  { latitude: -34.62, longitude: -58.31 },
  { latitude: -34.69, longitude: -58.24 },
  { latitude: -34.76, longitude: -58.16 },
  { latitude: -34.84, longitude: -58.12 },
  { latitude: -34.92, longitude: -58.2 },
  { latitude: -34.97, longitude: -58.32 },
  { latitude: -34.99, longitude: -58.46 },
  { latitude: -34.98, longitude: -58.6 },
  { latitude: -34.94, longitude: -58.72 },
  { latitude: -34.87, longitude: -58.82 },
  { latitude: -34.78, longitude: -58.89 },
  { latitude: -34.68, longitude: -58.92 },
  { latitude: -34.57, longitude: -58.9 },
  { latitude: -34.47, longitude: -58.84 },
  { latitude: -34.39, longitude: -58.75 },
  { latitude: -34.35, longitude: -58.64 },
  { latitude: -34.34, longitude: -58.52 },
]

const noSteps: GuidedSteps = { enabled: false, steps: [] }

export const platform = {
  base: {
    enabled: true,
    parameters: {
      baseColorPalette: setting<'cold' | 'warm'>('cold'),
      dashboardRouteName: 'Dashboard',
      formatter: {
        amount: '$0.0,[00]',
        consumption: setting<string | undefined>(undefined),
        consumptionWithoutDecimal: setting<string | undefined>(undefined),
        consumptionWithOptionalDecimal: setting<string | undefined>(undefined),
      },
      general,
      locale: 'es-AR',
      normalizers: {
        identityCard: { upperCase: false },
        name: { upperCase: false },
        passport: { upperCase: false },
      },
      premium: { enabled: false },
      timezone: 'America/Argentina/Buenos_Aires',
    },
  },

  currency: { parameters: { prefix: '$', superIndex: { enabled: true } } },
  metricsDecimals: { bill_amount: 2, energy: 0, power: 0 },
  encryptConfig: { size: 220 },
  sessionFlowId: { inactivityTimeUntilExpiration: 1800000 },
  statusBar: { barStyle: setting<'light-content' | 'dark-content'>('light-content') },
  /** Names of colours, or colours. */
  designTokens: {
    'balanceToPay-card-color-bg': 'actionNeutral05',
    'balanceToPay-card-theme-text': 'negative',
    'chart-line-color-default': 'chartSolidVariant10',
    'chart-line-color-limit': 'chartSolidVariant7',
  },
  identityColors: setting<Record<string, string> | undefined>(undefined),
  charts: {
    barChart: {
      simpleGranularityHistory: { showGrid: false },
      variableGranularityHistory: { showGrid: false, useAccessiblePalette: false },
    },
    pieChart: { useAccessiblePalette: false },
    stackedBarChart: {
      barWidth: setting<number | undefined>(undefined),
      chartDetails: { withSubtitle: false },
      useAccessiblePalette: false,
    },
  },
  QVStepFeedback: { disableTriangle: true },
  workflow: { borderWidthPrevButton: 0 },
  userType: setting<'default' | 'premium'>('default'),
  modelData: { account: true },
  mockSmartCustomer: false,
  updatedAccountsCache: { enabled: true },
  dashboardRouteName: setting<string | undefined>(undefined),

  maintenance: {
    Icon: setting<string | null>(null),
    showImage: true,
    showLogo: true,
    showTitle: true,
    showLinks: setting<false | { text: string; url: string }[]>(false),
  },
  appUpdate: { parameters: { Icon: setting<string | null>(null), withLogo: false } },
  animatedSplashScreen: { enabled: false },
  onboarding: {
    enabled: false,
    parameters: {
      steps: setting<{ title: { base: string; highlighted: string }; description: string; image: string }[]>(
        [],
      ),
    },
  },
  walkthrough: setting<WalkthroughConfig>({
    enabled: false,
    walkthroughs: [
      { name: 'dashboard', steps: [{ identifier: '1' }] },
      { name: 'smartbill', steps: [{ identifier: '1' }] },
    ],
  }),
  wizards: { consumptionSimulatorWalkthrough: noSteps, consumptionProjectionWalkthrough: noSteps },
  surveys: { inactivitySurvey: { enabled: false, idleTime: 20000 } },
  rating: { enabled: false },
  newServiceModal: { enabled: false },
  temporalyDisabled: setting<(Conditions & { enabled: boolean })[]>([
    { enabled: false, accountConditions: [] },
  ]),

  notifications: { enabled: true, parameters: { accountManagement: { enabled: true } } },
  pushNotifications: {
    parameters: { defaultNavigation: { route: 'Home', params: { screen: 'Dashboard' } } },
  },

  fields: {
    phone: {
      areaCode: { enabled: true },
      countryCode: { enabled: false },
      dashNormalization: { enabled: false },
      helpText: { enabled: false },
      maxLength: 10,
      minLength: 10,
      regexValidation: '/^[1-9]/',
    },
    relationshipFieldOptions: setting<LabelledValue[]>([]),
  },
  inputs: {
    password: {
      maxLength: setting<number | null>(null),
      minLength: setting<number | null>(null),
      symbols: setting<RegExp | string | null>(null),
    },
  },
  passwordValidations: {
    enabledValidations: setting<PasswordRule[]>([
      'passwordAtLeastOneDigit',
      'passwordAtLeastOneSymbol',
      'passwordAtLeastOneLowercase',
      'passwordAtLeastOneUppercase',
      'passwordMinLength',
      'passwordRequired',
    ]),
    /** How many of the "at least one" rules a password must meet; 0 means all of them. */
    minimumValidations: 3,
    passwordValidationHints: { enabled: false, parameters: { rules: setting<PasswordRule[]>([]) } },
  },
  form: { inquiryTitle: { enabled: false }, userFormCardContainer: true },
  maxFiles: 3,
  minFiles: 1,
  maxFileSize: setting<number | undefined>(undefined),
  allowedPDFUploadSizes: setting<
    { name: string; widthInPt: number; heightInPt: number; toleranceInPercentage: number }[]
  >([
    { name: 'A4', widthInPt: 595, heightInPt: 842, toleranceInPercentage: 1 },
    { name: 'Carta', widthInPt: 612, heightInPt: 792, toleranceInPercentage: 1 },
    { name: 'Oficio', widthInPt: 612, heightInPt: 935, toleranceInPercentage: 1 },
  ]),
  onboardingFormFieldsMapping: setting<Record<string, { source: string; field: string }>>({}),

  mapConfig: {
    defaultCoordinates: { latitude: -34.6, longitude: -58.45, latitudeDelta: 0.2, longitudeDelta: 0.2 },
    country: 'ar',
    concessionPolygon,
    concessionPolygonActived: false,
    useGeolocation: true,
  },

  pemoChatbot: {
    enabled: false,
    parameters: {
      topbarButton: { enabled: false },
      dashboardCard: { enabled: false },
      billExplainer: { enabled: false },
      searchConsumptionEvolution: { enabled: false },
      searchConsumptionHistory: { enabled: false },
      searchPowerButton: { enabled: false },
      searchProfile: { enabled: false },
      fab: { enabled: false },
      walkthrough: {
        enabled: false,
        steps: setting<{ title: string; description: string; imageSource: string }[]>([]),
      },
      messageStorage: { enabled: false, retentionHours: 6, maxMessages: 100 },
    },
  },
  virtualAgent: {
    enabled: false,
    parameters: { adornmentIconName: 'IconHeadset', tarrelParams: { enabled: false } },
  },
  chatbotConversationsHistory: { enabled: false, parameters: { onboardingKeyForService: 'DOCNUMBER' } },
  helpSection: { enabled: false, parameters: { cards: helpCards } },
}

export type PasswordRule =
  | 'passwordRequired'
  | 'passwordMinLength'
  | 'passwordMaxLength'
  | 'passwordAtLeastOneDigit'
  | 'passwordAtLeastOneLetter'
  | 'passwordAtLeastOneLowercase'
  | 'passwordAtLeastOneSymbol'
  | 'passwordAtLeastOneUppercase'
