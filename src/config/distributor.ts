/** This distributor's values, where they differ from the platform's defaults. */
import { maxLength, normalizeDni } from '@common/normalizers'
import { symbols } from '@common/patterns'

import type { defaults } from './defaults'
import { IS_PROD } from './environment'
import type {
  ConceptSelector,
  Condition,
  FormattedRow,
  LabelledValue,
  Layer,
  QuickActionEntry,
} from './types'

/** Set while a feature is tried out everywhere but in production. */
const preview = !IS_PROD

const DISTRIBUTOR_SITE = 'https://www.kalvexdigital.example'
const PRIVACY_POLICY = `${DISTRIBUTOR_SITE}/politica-de-privacidad`

const concept = (fields: Partial<ConceptSelector>): ConceptSelector => ({
  label: null,
  service_quantity_identifier: null,
  time_of_use: null,
  unit_of_measure: null,
  ...fields,
})

const withProfile = (profiles: string[], also: Condition = {}): Condition[] =>
  profiles.map((profile) => ({ ...also, profile }))

const POST_PROFILES = ['0_POSTES', '1_POSTES', '2_POSTES', '3_POSTES', 'M_POSTES']

const action = (enabled: boolean, order: number, accountConditions?: Condition[]): QuickActionEntry => ({
  enabled,
  order,
  ...(accountConditions ? { accountConditions } : {}),
})

const row = (enabled: boolean, order: number, format?: string): FormattedRow => ({
  enabled,
  order,
  ...(format ? { format } : {}),
})

const relationships: LabelledValue[] = [
  'Titular',
  'Inquilino',
  'Propietario',
  'Familiar',
  'Representante',
  'Otro',
].map((relationship) => ({ label: relationship, value: relationship }))

const signInAndAccounts: Layer<typeof defaults> = {
  auth: {
    version: 'V0',
    federatedProviders: { facebook: { enabled: true } },
    genderOptions: [
      { id: '1', name: 'Masculino', order: '1', value: 'male' },
      { id: '2', name: 'Femenino', order: '2', value: 'female' },
    ],
    externalLinks: [{ text: 'Política de privacidad', url: PRIVACY_POLICY }],
    showFederativeValidationMessage: true,
    registrationSteps: {
      emailValidation: { includeSubtitle: true },
      identityValidation: { includeSubtitle: true },
    },
    signIn: { biometric: { enabled: preview }, logIn: { order: 1 }, signUp: { order: 2 } },
    signUp: {
      fields: {
        documentNumber: { normalizeIdCard: [normalizeDni(), maxLength(8)] },
        phoneDescription: { enabled: false },
        termsAndConditions: { enabled: true },
      },
      termsAndConditions: true,
      summaryIconFormat: 'customIcon',
      withNonBinary: false,
    },
  },
  userRecovery: { enabled: true },

  accountAssociation: {
    accountRegularExpression: /^(^$|^[0-9]{1,2}-[0-9]{1,7}$)$/,
    digitsBeforeDash: 2,
    associationMethods: [
      { id: 1, label: 'N° cuenta', name: 'account', order: 1, Icon: 'IconFileInvoice' },
      { id: 2, label: 'CUIT/CUIL', name: 'document', order: 2, Icon: 'IconBuilding' },
      { id: 3, label: 'Documento', name: 'dni', order: 3, Icon: 'IconId' },
    ],
    selectAccountsList: { rows: { district: { enabled: false } } },
  },
  accountNormalizations: { normalization: 'dashedAccountFormatter' },
  accountValidations: { lengthEquals: false, maxLength: true, pattern: true, required: true },
  accountConfiguration: {
    accountData: {
      city: { enabled: true },
      socialRate: { enabled: false },
      subsidyLevel: { enabled: true },
    },
    includeCheckIcon: false,
    useAccountDataForDelegation: false,
  },
  alerts: { enabled: false, useAccountAlerts: false },

  fields: { relationshipFieldOptions: relationships },
  inputs: { password: { maxLength: 13, symbols } },
  passwordValidations: {
    enabledValidations: [
      'passwordAtLeastOneDigit',
      'passwordAtLeastOneLowercase',
      'passwordAtLeastOneUppercase',
      'passwordMaxLength',
      'passwordMinLength',
      'passwordRequired',
    ],
    minimumValidations: 0,
  },
  contactData: {
    alternativesPhones: { order: 0 },
    document: { order: 1 },
    email: { order: 0 },
    fullName: { order: 0 },
    password: { order: 3 },
    phone: { order: 2, validation: { enabled: false }, validationWarning: { enabled: false } },
  },
}

const shell: Layer<typeof defaults> = {
  base: {
    parameters: {
      baseColorPalette: 'warm',
      general: {
        has_dashboard_topbar_color: true,
        max_credit_payment_amount: 999999,
        prepaid_recharge_maximum: 500,
        prepaid_recharge_minimum: 50,
        store_links: {
          android: 'https://play.google.com/store/apps/details?id=com.kalvex.digital',
          ios: 'https://apps.apple.com/ar/app/kalvexdigital',
        },
        use_balance_ep: false,
      },
    },
  },
  dashboard: {
    parameters: {
      layouts: [
        {
          accountConditions: [],
          components: [
            [
              { name: 'AccountStatus', active: true },
              { name: 'QuickActions', active: true },
              { name: 'BillDetails', active: true },
              { name: 'ConsumptionIndicators', active: preview },
              { name: 'ConsumptionEvolution', active: preview },
            ],
          ],
        },
        { accountConditions: ['noAccounts'], components: [[{ name: 'NoAccountsLayout', active: true }]] },
      ],
      includeWalkthrough: false,
      touchableBill: false,
      noAccountsLayout: { imageHasBackground: true },
      accountList: { includeFilterBar: false, quickFilter: { automaticDebit: { enabled: false } } },
      quickActions: {
        buttonRadius: 150,
        accountSettings: action(true, 1),
        technicalSupport: action(true, 2),
        customerSupport: action(true, 3),
        paymentPlan: action(true, 4, withProfile(['1', '2', '3'])),
        digitalBill: action(true, 5, withProfile(['1', '2', '3'], { is_prepaid: false })),
        automaticDebit: action(true, 6, [{ is_prepaid: false }]),
        delegateAccount: action(false, 7),
        myTurns: action(true, 8),
        advanceDeposit: action(true, 9),
        procedures: action(false, 10),
        inquiries: action(true, 12),
        scheduledCut: action(false, 13, withProfile(['1', '2', '3'])),
        subvention: action(false, 14),
        sendDigitalInvoice: action(false, 15),
        socialRate: action(false, 16),
        accountExecutive: action(false, 17, withProfile(POST_PROFILES)),
        consumption: action(false, 17, []),
      },
    },
  },
  profile: {
    aboutUs: {
      enabled: true,
      items: [
        {
          title: 'Políticas de privacidad',
          subtitle: 'Importante para ti y para nosotros',
          url: PRIVACY_POLICY,
          RightIcon: 'IconExternalLink',
        },
      ],
    },
    inquiries: { enabled: true },
    newAccount: { enabled: true },
    myProcedures: { enabled: false },
    quickActions: { enabled: false },
  },
  maintenance: { Icon: 'IconTool' },
  charts: {
    barChart: {
      simpleGranularityHistory: { showGrid: true },
      variableGranularityHistory: { showGrid: true },
    },
    stackedBarChart: { chartDetails: { withSubtitle: true } },
  },
  shortcuts: { enabled: preview, parameters: { edition: { enabled: true } } },
  form: { inquiryTitle: { enabled: true }, userFormCardContainer: false },
  favoriteProceduresAndClaims: { useNewTypeOfFilter: false },
  digitalInvoiceManagement: { aviableFilters: false, includeAlertIcon: false },
  createForm: { hasCustomProcedures: false, version: 'V1' },
}

const money: Layer<typeof defaults> = {
  billDetails: { parameters: { showOnGoToDetails: false } },
  lastBill: {
    parameters: {
      version: IS_PROD ? 'V0' : 'V1',
      canViewLastBillDetail: false,
      smartBill: { showBanner: false, showDownloadBill: false, stepsOrder: [1, 2, 5, 6, 7, 4] },
    },
  },
  billsAndPayments: {
    parameters: {
      version: 'V1',
      onlyBills: true,
      withoutBorderColor: true,
      billFormat: {
        onlyPeriod: row(true, 1, 'MM-YYYY'),
        settlementNumber: row(true, 2),
        expiration: row(true, 3),
        amount: row(true, 4, '$0,0.00'),
        paymentOn: row(true, 5),
        documentStatus: row(true, 6),
        issuedDate: row(false, 0),
        periodDiference: row(false, 0),
      },
      payments: {
        dateTime: row(true, 0),
        paymentDateTime: row(false, 1),
        paymentCode: row(true, 2),
        paymentMethod: row(true, 3),
        amount: row(true, 4, '$0,0.00'),
      },
    },
  },
  payment: {
    parameters: {
      paymentMethods: ['macro'],
      paymentGateways: {
        advanceDeposit: 'bco_macro',
        bills: 'bco_macro',
        paymentPlan: 'bco_macro',
        procedures: 'bco_macro',
        recharge: null,
      },
      cardPaymentMethods: [
        'visa_credito',
        'visa_debito',
        'master_credito',
        'maestro_debito',
        'amex_credito',
        'naranja_credito',
        'cabal_credito',
        'diners_credito',
      ],
      balances: { strategy: 'openItem' },
      creditCardTypeNumber: 1,
      debitCardTypeNumber: 2,
      canRememberCards: { enabled: false },
      bills: { storedCard: { enabled: false } },
      procedures: { storedCard: { enabled: false } },
      recharge: { storedCard: { enabled: false } },
      showMethodAsGeneric: true,
      showTotalAmount: false,
    },
  },
  paymentWorkflow: {
    parameters: {
      automaticCardRecognition: { enabled: false },
      canDownloadBill: false,
      debtSelectionAction: 'download',
      showStepThreeSubtitle: true,
      validateConsecutiveDebts: true,
      debtPaymentInfo: {
        period: { enabled: true, order: 1 },
        settlementNumber: { enabled: true, order: 2 },
        initialPeriodDate: { enabled: true, order: 3 },
        finalPeriodDate: { enabled: true, order: 4 },
        firstExpiration: { enabled: true, order: 5 },
        amount: { enabled: true, order: 6 },
        balance: { enabled: true, order: 7 },
        status: { enabled: true, order: 8 },
        documentType: { enabled: false },
        serviceType: { enabled: false },
      },
    },
  },
  paymentPlan: {
    validateConsecutiveDebts: true,
    showAllDebts: true,
    hasCalculatedInterest: false,
    generatedPaymentPlansTooltip: true,
    installmentsSelection: { showAmountTooltip: false },
    detailStepTable: {
      installmentCount: { enabled: false },
      interest: { enabled: true },
      tna: { enabled: true },
    },
    confirmedPlanTable: {
      creationDate: { enabled: false },
      installmentAmount: { enabled: true },
      tna: { enabled: true },
      totalAmount: { enabled: true },
    },
    paymentPlanDetail: {
      installment: {
        amountTooltip: { enabled: true },
        expirationOn: { enabled: true },
        status: { enabled: true },
      },
      showDetailsSubtitle: false,
      showDetailsTitle: false,
      showLateChargeAmount: true,
      showTaxAmount: true,
    },
    clientInfoFields: { gender: { show: false } },
    paymentMethods: {
      macro: { enabled: true, order: 4 },
      creditCard: { enabled: false, order: 0 },
      coupon: { enabled: false, order: 1 },
      externalPayment: { enabled: false, order: 2 },
      mercadoPago: { enabled: false, order: 3 },
      plusPagos: { enabled: false, order: 5 },
      servipag: { enabled: false, order: 6 },
      webpay: { enabled: false, order: 0 },
    },
  },
  orders: {
    parameters: {
      benefits: {
        steps: {
          DOCUMENT_FORM: {
            normalizationRegex: /[^Aa0-9]/,
            validationRegex: /^([0-9]{9}|[Aa][0-9]{9})$/,
          },
        },
      },
    },
  },
}

const noConcept = concept({})
const consumed = concept({ label: 'Consumo', unit_of_measure: 'kWh' })

const usage: Layer<typeof defaults> = {
  consumption: {
    enabled: preview,
    parameters: {
      kpis: [
        concept({ icon: 'IconBulb', label: 'ENERGÍA', unit_of_measure: 'kWh' }),
        concept({
          icon: 'IconFileDescription',
          label: 'IMPORTE',
          unit_of_measure: '$',
          format: '$ 0,0.00',
        }),
      ],
      carbonFootprint: {
        conditions: {},
        kpis: [
          concept({ icon: 'IconCar', label: 'RECORRIDOS EN AUTO', unit_of_measure: 'km' }),
          concept({
            icon: 'IconTree',
            label: 'ÁRBOLES PARA SEMBRAR',
            unit_of_measure: 'trees',
            format: '0',
          }),
          concept({ icon: 'IconFiles', label: 'HOJAS FABRICADAS', unit_of_measure: 'paper', format: '0' }),
        ],
      },
      graph: { linearData: [] },
      rate: { enabled: false, concept: noConcept },
      contrast: { enabled: false, concept: noConcept, contrastConcept: noConcept },
    },
  },
  consumptionHistory: {
    version: 'V1',
    parameters: {
      hideCarbonFootprint: IS_PROD,
      hideTangent: true,
      graphs: [
        {
          label: 'Energía',
          unit_of_measure: 'kWh',
          bars: [[consumed]],
          conditions: { accountConditions: [] },
        },
        {
          label: 'Importe',
          unit_of_measure: '$',
          bars: [[concept({ label: 'Importe', unit_of_measure: '$', format: '$0,0.00' })]],
        },
        {
          label: 'Huella',
          unit_of_measure: 'kgCO2',
          bars: [[concept({ label: 'Huella de carbono', unit_of_measure: 'kgCO2' })]],
          detail: [
            concept({
              icon: 'IconTree',
              unit_of_measure: 'trees',
              format: '0,0',
              text: 'Para compensar tu consumo eléctrico, es necesario plantar {{value}} árboles.',
            }),
            concept({
              icon: 'IconCar',
              unit_of_measure: 'km',
              format: '0,0',
              text: 'Tu consumo eléctrico emite la misma cantidad de dióxido de carbono que recorrer {{value}} km en un auto liviano.',
            }),
            concept({
              icon: 'IconBook',
              unit_of_measure: 'paper',
              format: '0,0',
              text: 'Tu consumo eléctrico equivale a la producción de {{value}} hojas de papel.',
            }),
          ],
        },
      ],
    },
  },
  consumptionIndicators: {
    enabled: preview,
    parameters: {
      version: 'V1',
      KPIs: [
        { id: 'Energy', enabled: true },
        { id: 'CarbonFootprint', enabled: true },
      ],
      graphs: [
        {
          label: 'Energía',
          active: true,
          mainIcon: { name: 'IconBulb', variant: 1 },
          hiredVariant: false,
          unit_of_measure: 'kWh',
          bars: [[{ ...consumed, before: true }], [consumed]],
          lines: [concept({ label: 'Energía', unit_of_measure: 'kWh' })],
          conditions: { accountConditions: [] },
        },
      ],
    },
  },
  consumptionTarget: { enabled: true },

  smartBill: {
    parameters: {
      version: IS_PROD ? 'V0' : 'V1',
      tabOptions: [
        {
          value: 'consumptionsTab',
          label: 'Consumo',
          enabled: true,
          defaultSelected: true,
          header: false,
          alternativeHeader: false,
        },
        {
          value: 'billingTab',
          label: 'Facturación',
          enabled: true,
          defaultSelected: false,
          header: true,
          alternativeHeader: false,
        },
        {
          value: 'glossaryTab',
          label: 'Glosario',
          enabled: true,
          defaultSelected: false,
          header: false,
          alternativeHeader: false,
        },
      ],
    },
  },
  customerSupport: {
    claim: {
      showDetailScreen: false,
      showFormDetails: false,
      startedAtDate: { enabled: true },
      createdAtDate: { enabled: false },
      technicalStatus: { enabled: preview },
    },
    procedure: {
      version: 'V0',
      newForm: { version: 'V1' },
      startedAtDate: { enabled: true },
      createdAtDate: { enabled: false },
    },
  },
}

/** What the older quick actions ask of the current account; there may be none. */
type AccountFacts = { is_prepaid?: boolean | null } | null | undefined

export type DrawerQuickAction = {
  position: number
  active: boolean
  hide?: (account?: AccountFacts) => boolean
}

const never = () => false
const always = () => true
const forPrepaid = (account?: AccountFacts) => account?.is_prepaid === true

const drawerAction = (
  position: number,
  active: boolean,
  hide?: DrawerQuickAction['hide'],
): DrawerQuickAction => ({
  position,
  active,
  ...(hide ? { hide } : {}),
})

/** Place and visibility of the drawer's quick actions; no default exists for this section. */
const Dashboard = {
  QuickActions: {
    buttonRadius: 150,
    accountSettings: drawerAction(1, true),
    technicalSupport: drawerAction(2, true),
    customerSupport: drawerAction(3, true),
    paymentPlan: drawerAction(4, true, never),
    digitalBill: drawerAction(5, true, forPrepaid),
    automaticDebit: drawerAction(6, true, forPrepaid),
    delegateAccount: drawerAction(7, false),
    myTurns: drawerAction(8, true),
    advanceDeposit: drawerAction(9, true),
    procedures: drawerAction(10, false),
    SOSRecharge: drawerAction(11, false, never),
    inquiries: drawerAction(12, true),
    scheduledCut: drawerAction(13, false),
    subvention: drawerAction(14, false, always),
    SendDigitalInvoice: drawerAction(15, false, always),
    socialRate: drawerAction(16, false, always),
    accountExecutive: drawerAction(17, false, never),
    consumption: drawerAction(17, false, always),
  },
}

export const distributor = { ...signInAndAccounts, ...shell, ...money, ...usage, Dashboard }
