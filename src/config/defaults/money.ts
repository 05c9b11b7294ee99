/** Bills, payments, payment plans, recharges, and what tenants that sell products need. */
import {
  type ConditionList,
  type DigitalBillAdherenceDialog,
  type FormattedRow,
  type LabelledValue,
  type LayoutEntry,
  type OrderPaymentMethodConfig,
  type OrderState,
  setting,
  type Version,
  type VoucherDetailRow,
} from '../types'

const digitalBillAdherenceDialog = setting<DigitalBillAdherenceDialog>({
  enabled: false,
  isRestricted: false,
  accountConditions: [],
})

const row = (enabled: boolean, order = 0): FormattedRow => ({ enabled, order })

const bills = {
  billDetails: {
    version: setting<Version>('V0'),
    parameters: {
      actions: {
        downloadBill: { enabled: false },
        showHistoric: { enabled: false },
        smartBill: {
          enabled: false,
          hasSmartBillCondition: false,
          borderGradientColors: setting<string[] | undefined>(undefined),
        },
        balanceToPay: { enabled: false },
      },
      layouts: setting<LayoutEntry[]>([
        { name: 'actionCards', enabled: true },
        { name: 'detailToggle', enabled: true },
        { name: 'chartDetails', enabled: true },
        { name: 'billTable', enabled: true },
        { name: 'CarouselBanner', enabled: false, configuration: {} },
        { name: 'Delinquency', enabled: false },
      ]),
      formatDetailsConceptText: { enabled: false },
      downloadBill: { digitalBillAdherenceDialog },
      showExpiration: false,
      hasTooltip: false,
      showOnGoToDetails: true,
    },
  },
  lastBill: {
    enabled: true,
    parameters: {
      version: setting<Version>('V0'),
      canViewLastBillDetail: true,
      issueDate: { enabled: false },
      firstExpirationOn: { enabled: true },
      showStatus: false,
      billViewer: { enabled: false },
      downloadBill: { digitalBillAdherenceDialog },
      smartBill: {
        hasBilledConsumption: false,
        hasRatesDefinitionStep: false,
        showBanner: true,
        showDownloadBill: true,
        stepsOrder: [1, 2, 3, 4, 5, 6, 7],
        workFlowButtonRadius: 4,
      },
    },
  },
  billsAndPayments: {
    enabled: true,
    parameters: {
      version: setting<Version>('V0'),
      onlyBills: false,
      billFormat: {
        issuedDate: row(true, 1),
        periodDiference: row(true, 2),
        expiration: row(true, 3),
        amount: row(false, 4),
        balance: row(false),
        billPeriodEnd: row(false),
        billPeriodStart: row(false),
        consumption: row(false),
        dateSecondExpirationDate: row(false),
        documentStatus: setting<FormattedRow>({ enabled: false, order: 0, hasComponent: true }),
        documentType: row(false),
        externalId: row(false),
        importSecondExpirationDate: row(false),
        onlyPeriod: setting<FormattedRow>({ enabled: false, order: 0, format: null }),
        paymentOn: row(false),
        paymentAmount: row(false),
        paymentLocation: row(false),
        readOn: row(false),
        readType: row(false),
        settlementNumber: row(false),
        ticketTypeAndNumber: row(false),
      },
      payments: {
        amount: setting<FormattedRow>({ enabled: false }),
        dateTime: setting<FormattedRow>({ enabled: false }),
        paymentCode: setting<FormattedRow>({ enabled: false }),
        paymentDateTime: setting<FormattedRow>({ enabled: false }),
        paymentMethod: setting<FormattedRow>({ enabled: false }),
      },
      billHistoryDetail: {
        enabled: false,
        showAmount: true,
        showDocumentType: false,
        showExternalId: false,
        showFirstExpirationOn: true,
        showPaymentOn: true,
        showPeriod: true,
        showSettlementNumber: true,
        showStatus: true,
      },
      banner: setting<
        {
          enabled: boolean
          accountConditions: ConditionList
          userConditions?: ConditionList
          form: { code?: string; type?: string }
        }[]
      >([{ enabled: false, accountConditions: [], form: {} }]),
      downloadBill: { digitalBillAdherenceDialog },
      smartBill: { enabled: false },
      billViewer: { enabled: false },
      onBoardingInfo: { enabled: false },
      xlsDownload: { enabled: false },
      collapsibleHeader: { includeRate: true },
      withoutBorderColor: false,
    },
  },

  ebill: {
    disableDigitalBillSuggestions: true,
    reasonForDisengagement: { enabled: false, reasons: setting<LabelledValue[]>([]) },
    useBase64Download: true,
    enableManageFeatures: true,
    enableSubscribeEmail: false,
    periodFormat: setting<string | null>(null),
  },
  manageEBilling: {
    enabled: true,
    accountConditions: setting<ConditionList>([]),
    userConditions: setting<ConditionList>([]),
    canSelectMultipleAccounts: true,
    enableWorkFlow: true,
    hideSummary: true,
    isCancelable: true,
    maxEmails: 3,
    showProfile: false,
    collapsibleHeader: false,
    termsAndConditions: { enabled: true },
  },
  digitalInvoiceManagement: {
    aviableFilters: true,
    includeAlertIcon: true,
    accountConditions: setting<ConditionList>([]),
    userConditions: setting<ConditionList>([]),
  },
}

/** The gateway that takes a flow's payments; none while null. */
const gateway = setting<string | null>(null)

/** A picture (or its width divided by its height) for the payment steps, by whether a promotion is on. */
const bannerPicture = setting<((promotion: boolean) => string) | null>(null)
const bannerRatio = setting<((promotion: boolean) => number) | null>(null)

const payments = {
  payment: {
    enabled: true,
    parameters: {
      paymentMethods: ['mercadopago', 'Tarjeta', 'interbanking'],
      cardPaymentMethods: ['visa_debito', 'master_debito', 'visa_credito', 'master_credito', 'amex_credito'],
      paymentGateways: {
        advanceDeposit: gateway,
        bills: gateway,
        paymentPlan: gateway,
        procedures: gateway,
        recharge: gateway,
      },
      balances: { strategy: setting<'balanceForward' | 'openItem'>('balanceForward') },
      canRememberCards: { enabled: true },
      bills: { storedCard: { enabled: true } },
      procedures: { storedCard: { enabled: true } },
      recharge: { storedCard: { enabled: true } },
      advanceDeposit: { storedCard: { enabled: false } },
      paymentPlan: { storedCard: { enabled: false } },
      creditCardTypeNumber: setting<number | null>(null),
      debitCardTypeNumber: setting<number | null>(null),
      externalPaymentMethods: { enabled: false },
      includesBarcode: setting<boolean | undefined>(undefined),
      showMethodAsGeneric: false,
      showTotalAmount: true,
      showPaymentSubtitle: false,
      galicia: { url: 'https://www.kalvexdigital.example/pagos/banca-personal' },
    },
  },
  paymentBanners: {
    amountBanner: bannerPicture,
    amountBannerRatio: bannerRatio,
    cardFormBanner: bannerPicture,
    cardFormBannerRatio: bannerRatio,
    methodTypeBanner: bannerPicture,
    methodTypeBannerRatio: bannerRatio,
  },
  paymentPlaces: { parameters: { search: false } },
  interbanking: { includeGoToInterbanking: false, showCreateVoucherButton: false },

  paymentWorkflow: {
    enabled: true,
    parameters: {
      /** The code of a server-driven workflow that takes this one's place. */
      workflowCode: setting<string | undefined>(undefined),
      validateAmount: { enabled: true },
      automaticCardRecognition: { enabled: true },
      useSelectCardTypeStep: false,
      canDownloadBill: true,
      canDownloadPaymentVoucher: false,
      debtPaymentInfo: {
        customAttributes: setting<{ label: string; key: string; order: number }[]>([]),
        amount: { enabled: false, order: 3, negativeBalance: { enabled: false } },
        balance: { enabled: false, order: 4, noPayableTooltipMessage: { enabled: false } },
        documentType: { enabled: false, order: 0, optionTypes: setting<string[]>([]) },
        externalId: { enabled: false, order: 0 },
        finalPeriodDate: { enabled: false, order: 0 },
        firstExpiration: { enabled: false, order: 2 },
        initialPeriodDate: { enabled: false, order: 0 },
        period: { enabled: false, order: 1 },
        serviceType: { enabled: false, order: 0 },
        settlementNumber: { enabled: false, order: 0 },
        status: { enabled: false, order: 0 },
      },
      debtSelection: {
        datePriority: { descendingPriority: { enabled: false } },
        multipleSelection: { enabled: true },
        selectedOnInit: { enabled: false },
      },
      debtSelectionAction: setting<string | null>(null),
      onlyInformative: {
        enabled: false,
        parameters: {
          totalToPay: { enabled: false },
          informativeView: { enabled: false },
          informativeMessage: { enabled: false },
        },
      },
      paymentMethods: {
        fintoc: { enabled: false },
        sencillito: {
          enabled: false,
          industriaId: setting<string | undefined>(undefined),
          convenioId: setting<string | undefined>(undefined),
        },
        servipag: { channelId: setting<string | null>(null) },
        pagadito: { maxLimitAmount: { enabled: false, maxLimit: 50000 } },
        payway: { maxLimitAmount: { enabled: false, maxLimit: 25000 } },
      },
      customDebtMessage: { enabled: false },
      showDebtSelectionLegend: { maxCreditPaymentAmount: false, maxPaymentAmount: false },
      paymentSelection: { skipIfSingleOption: true },
      useNonConsecutiveWarning: false,
      validateConsecutiveDebts: false,
      withMaxAmountPayment: false,
      withSubconcepts: false,
      showStepThreeSubtitle: false,
      skipPaymentMethodSelection: true,
    },
  },
}

const clientInfoField = { show: true, disabledIfInitialized: true, hiddenIfInitialized: false }

const plans = {
  paymentPlan: {
    actions: { enabled: true },
    activationRequestButton: { enabled: false },
    canSelectDebts: true,
    canSkipDebtSelection: false,
    canUpdatePlan: false,
    canViewGeneratedPlans: true,
    canViewGeneratedPaymentPlansLabel: true,
    generatedPaymentPlansTooltip: false,
    getPlanAfterConfirmation: true,
    hasCalculatedInterest: true,
    useAccountSelector: true,
    showAllDebts: false,
    showDebtsDetails: true,
    showDetailTableSuccess: true,
    showTitleStepOne: true,
    showTooltipDebts: false,
    validateConsecutiveDebts: false,
    workFlowButtonRadius: 4,
    confirmPaymentPlan: { termsAndConditions: { enabled: false }, previousStep: { enabled: true } },
    debtSelection: { exclusiveSelection: { enabled: false } },
    installmentsSelection: {
      showAmountTooltip: true,
      showInstallmentAmount: false,
      likeConfirmationStep: false,
    },
    detailStepTable: {
      initialPayment: { enabled: true },
      installmentAmount: { enabled: true },
      installmentCount: { enabled: true },
      totalAmount: { enabled: true },
      debtToFinance: { enabled: false },
      interest: { enabled: false },
      remainingPaymentAmount: { enabled: false },
      showInterest: { enabled: false },
      tna: { enabled: false },
    },
    confirmedPlanTable: {
      accountNumber: { enabled: true },
      initialPayment: { enabled: true },
      createdAt: { enabled: true, format: 'DD/MM/YYYY - HH:mm' },
      creationDate: { enabled: true },
      debtTofinance: { enabled: false },
      installmentAmount: { enabled: false },
      operationID: { enabled: false },
      paymentReference: { enabled: false },
      showInstallmentsDetails: { enabled: false },
      tna: { enabled: false },
      totalAmount: { enabled: false },
      totalDebt: { enabled: false },
      download: { enabled: false },
    },
    paymentPlanCard: { statusAndInstallments: false },
    paymentPlanDetail: {
      installment: {
        amountTooltip: { enabled: false },
        badgeIcon: { enabled: false },
        expirationOn: { enabled: false },
        issuedOn: { enabled: false },
        status: { enabled: false },
      },
      download: { enabled: false },
      showDetailsSubtitle: true,
      showDetailsTitle: true,
      showLateChargeAmount: false,
      showStampsAmount: false,
      showTaxAmount: false,
    },
    paymentMethods: {
      mercadoPago: { enabled: true, order: 0 },
      creditCard: { enabled: true, order: 1 },
      coupon: { enabled: false, order: 2, withRefreshCurrentPaymentPlan: { enabled: false } },
      externalPayment: { enabled: true, order: 3 },
      macro: { enabled: false, order: 4 },
      plusPagos: { enabled: false, order: 5, paymentPlanDocType: '19' },
      servipag: { enabled: false, order: 6, channelId: '' },
      fintoc: { enabled: false, order: 0 },
      sencillito: { enabled: false, order: 0 },
      webpay: { enabled: false, order: 0 },
    },
    canCancelPlan: false,
    clientInfoFields: {
      client_number: clientInfoField,
      document_number: clientInfoField,
      document_type: clientInfoField,
      gender: clientInfoField,
    },
    manageExternalNisEnabled: false,
  },
}

const recharge = {
  enabled: false,
  parameters: {
    version: setting<Version>('V0'),
    keyboardBindindMeterRegexp: setting<string | null>(null),
    actions: {
      enabled: true,
      details: { enabled: true, energyAmount: { enabled: false } },
      ticket: { enabled: true },
    },
    collapsibleHeader: {
      accountNumber: { enabled: true },
      relationship: { enabled: true },
      bill: { enabled: false },
      meterPrepaidNumber: { enabled: false },
      rate: { enabled: false },
    },
    instructionRechargeStep: { enabled: false },
    rechargeButton: { enabled: true },
    rechargeColumn: { enabled: false },
  },
}

const orders = {
  enabled: false,
  parameters: {
    address: { canModify: false },
    automaticGoToDetail: { enabled: true },
    benefits: {
      noBenefitsPaymentMethods: setting<string[]>([]),
      steps: {
        BENEFIT_FORM: { show: true },
        BENEFIT_PRODUCT_SELECTOR: { show: true },
        BENEFIT_SELECTOR: { show: true },
        VALIDATION_SUMMARY: { show: false },
        VALIDATION_REQUIREMENT: { show: false },
        DOCUMENT_FORM: {
          show: false,
          maxLength: 10,
          normalizationRegex: setting<RegExp | string>(''),
          validationRegex: setting<RegExp | string>(''),
        },
      },
    },
    cancelReasons: [
      'Repartidor se atrasó',
      'Compré a otra compañía',
      'No tengo dinero',
      'Me equivoqué en el pedido',
      'Tuve que salir de mi casa',
      'Otro',
    ],
    carouselBanner: {
      enabled: false,
      code: '1',
      indexIndicator: setting<'top' | 'bottom'>('bottom'),
      loop: true,
    },
    detail: { refreshInterval: 20000, states: setting<OrderState[]>([]), version: setting<Version>('V0') },
    distanceWarningThreshold: 1000,
    groupOrdersHistory: true,
    helpChat: { enabled: false, enableScreenTransitionAnimation: true },
    maxOrdersFromOtherAddresses: 2,
    paymentMethods: setting<OrderPaymentMethodConfig[]>([]),
    products: {
      maxPerOrder: setting<number | null>(null),
      maxPerProduct: setting<number | null>(4),
      selector: { showPreviousAmount: true },
      showSubproductCounter: true,
    },
    showPaymentMethodModal: true,
    withDashboardAddressSelector: true,
  },
}

const transferred = ['on_transfer', 'transferred']
const redeemed = ['redeemed']

const voucherRows = {
  code: setting<VoucherDetailRow>({
    enabled: true,
    order: 1,
    statuses: ['on_transfer'],
    withClipboard: true,
  }),
  transferDate: setting<VoucherDetailRow>({ enabled: true, order: 2, statuses: transferred }),
  transferTime: setting<VoucherDetailRow>({ enabled: true, order: 3, statuses: transferred }),
  transferEmail: setting<VoucherDetailRow>({ enabled: true, order: 4, statuses: transferred }),
  name: setting<VoucherDetailRow>({ enabled: true, order: 5, statuses: transferred }),
  expirationDate: setting<VoucherDetailRow>({ enabled: true, order: 6, statuses: ['expired'] }),
  driverName: setting<VoucherDetailRow>({ enabled: true, order: 7, statuses: redeemed }),
  distributorName: setting<VoucherDetailRow>({ enabled: true, order: 8, statuses: redeemed }),
  scanDate: setting<VoucherDetailRow>({ enabled: true, order: 9, statuses: redeemed }),
  scanTime: setting<VoucherDetailRow>({ enabled: true, order: 10, statuses: redeemed }),
}

const digitalVouchers = {
  enabled: false,
  parameters: {
    addVoucher: { length: 8 },
    availableStatuses: ['available'],
    redeemedStatuses: ['redeemed'],
    processingStatuses: ['on_transfer'],
    quickOrder: { enabled: true },
    transferVoucher: { enabled: true },
    resendVoucher: { enabled: true },
    cancelTransfer: { enabled: true },
    modifyEmail: { enabled: true },
    refreshInterval: 5000,
    renderQrAsImage: false,
    digitalVoucherPaymentMethodCode: '',
    pageSize: 15,
    /** Filters under which the list is grouped by the month of expiry. */
    sectionConditions: setting<Record<string, string[]> | undefined>(undefined),
    detailRows: voucherRows,
    filters: [
      {
        title: 'Estados',
        key: 'status',
        options: [
          { order: 1, label: 'Disponible', value: 'available' },
          { order: 2, label: 'En transferencia', value: 'processing' },
          { order: 4, label: 'Transferido', value: 'transferred' },
          { order: 5, label: 'Vencido', value: 'expired' },
          { order: 3, label: 'Canjeado', value: 'redeemed' },
        ],
      },
    ],
  },
}

const addressWorkflow = {
  enabled: false,
  parameters: {
    autocompleteDebounceTime: 500,
    autocompleteMinCharacters: 4,
    fields: {
      address: { show: true },
      alias: { show: true },
      floor: { show: true },
      home: { show: true },
      reference: { show: true },
      street: { show: true },
      street_number: { show: true },
    },
    predictions: { countries: ['ar'] },
    showMinimap: false,
  },
}

export const money = {
  ...bills,
  ...payments,
  ...plans,
  recharge,
  orders,
  digitalVouchers,
  addressWorkflow,
}
