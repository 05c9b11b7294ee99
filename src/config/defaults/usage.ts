/** Consumption, the smart bill, customer support and appointments. */
import {
  type ConceptSelector,
  type ConditionList,
  type Conditions,
  type ConsumptionGraphConfig,
  type ConsumptionTab,
  type HistoryTabConfig,
  type IndicatorGraph,
  type KPIConfig,
  type LayoutEntry,
  type PeriodSpan,
  type ProgressBarConcept,
  setting,
  type SmartBillTabOption,
  type StatisticsTabOption,
  type Switch,
  type Version,
} from '../types'

const concept = (fields: Partial<ConceptSelector>): ConceptSelector => ({
  label: null,
  service_quantity_identifier: null,
  time_of_use: null,
  unit_of_measure: null,
  ...fields,
})

const noAccountConditions = setting<Conditions>({ accountConditions: [] })

const consumption = {
  consumption: {
    enabled: true,
    parameters: {
      periodSpan: setting<PeriodSpan>('monthly'),
      graph: {
        concept: concept({ unit_of_measure: 'kWh' }),
        linearData: setting<ConceptSelector[]>([
          concept({ label: 'Temperatura', time_of_use: 'average', unit_of_measure: '°C' }),
        ]),
        periods: 6,
      },
      rate: {
        enabled: true,
        concept: concept({ unit_of_measure: 'kWh' }),
        conditions: noAccountConditions,
      },
      contrast: {
        enabled: true,
        concept: concept({
          label: 'Registrada',
          service_quantity_identifier: 'registrada',
          unit_of_measure: 'kW',
        }),
        contrastConcept: concept({
          label: 'Contratada',
          service_quantity_identifier: 'contratada',
          unit_of_measure: 'kW',
        }),
        conditions: noAccountConditions,
      },
      carbonFootprint: {
        enabled: true,
        concept: concept({ unit_of_measure: 'kgCO2' }),
        kpis: setting<ConceptSelector[]>([]),
        conditions: noAccountConditions,
      },
      kpis: setting<ConceptSelector[]>([]),
      redirectToCarbonFootprintHistory: { enabled: true },
      tabs: setting<ConsumptionTab[]>([]),
    },
  },
  consumptionEvolution: { parameters: { redirectionCard: false } },
  consumptionHistory: {
    enabled: true,
    version: setting<Version>('V2'),
    parameters: {
      graphs: setting<ConsumptionGraphConfig[]>([]),
      disclaimerText: '',
      hideCarbonFootprint: false,
      hideLabels: false,
      hideTangent: false,
    },
  },
  consumptionIndicators: {
    enabled: false,
    parameters: {
      version: setting<Version>('V0'),
      periodsAmount: 13,
      amountFormat: '0,0',
      KPIs: setting<KPIConfig[]>([]),
      graphs: setting<IndicatorGraph[]>([]),
      hasEvolution: false,
      hasMedia: true,
      redirectToConsumption: { enabled: false, conditions: noAccountConditions },
    },
  },
  consumptionProjection: {
    version: setting<Version>('V2'),
    periodSpan: setting<PeriodSpan>('monthly'),
    accountCollapsibleHeader: { enabled: true },
    decimalsInLastReading: { enabled: true },
    onboarding: { enabled: true },
    estimatedBillingCost: { enabled: true },
    bimestralProjection: { enabled: true },
    showPeriodTitle: { enabled: false },
    withReadMeterCollapsibleButton: false,
  },
  consumptionSimulator: {
    onboarding: { enabled: true },
    estimatedBillingCost: { enabled: true },
    simulationDisclaimer: { enabled: false },
    rateCategoryLink: setting<string | null>(null),
    socialRateDiscount: { accountConditions: setting<ConditionList>([{ is_social_rate: true }]) },
    consumptionPeriod: {
      amount: concept({ unit_of_measure: '$' }),
      consumption: concept({ unit_of_measure: 'kWh' }),
      consumptionUnit: 'kWh',
    },
  },
  /** How many decimals a metric of a smart meter is rounded to; none for those that are missing. */
  metricDecimals: setting<Record<string, number>>({}),
  consumptionTarget: { enabled: false, reductionOptions: [10, 15, 25], unit: 'kWh' },
  smartConsumption: { parameters: { version: setting<Version>('V1') } },
  smartConsumptionHistory: {
    enabled: true,
    smart: { enabled: true },
    version: setting<Version>('V1'),
    tabs: setting<HistoryTabConfig[]>([]),
  },
  smartPeriodDetail: { enabled: true, tabs: setting<HistoryTabConfig[]>([]) },
  statistics: { enabled: true, tabs: setting<StatisticsTabOption[]>([]) },
}

const smartBill = {
  parameters: {
    /** "V0" explains the bill step by step, "V1" in tabs. */
    version: setting<Version>('V0'),
    periodSpan: setting<PeriodSpan>('monthly'),
    billingLayout: setting<LayoutEntry[]>([
      { name: 'TotalCard', enabled: true },
      { name: 'RateCard', enabled: true },
      { name: 'ActionCards', enabled: true },
      { name: 'TitularCard', enabled: true },
      { name: 'AccountCard', enabled: false },
    ]),
    consumptionLayout: setting<LayoutEntry[]>([
      { name: 'Billing', enabled: true },
      { name: 'ProgressBarCard', enabled: false },
      { name: 'CurrentConsumption', enabled: true },
    ]),
    progressBarConcept: setting<ProgressBarConcept[]>([]),
    aiQuestionsPanel: false,
    tabOptions: setting<SmartBillTabOption[]>([]),
  },
}

/**
 * What all form types share. Complaints and inquiries leave the settings of the lists unset, and no tenant sets
 * `list` yet, which is read before `workflows`.
 */
const formType = (version: Version) => ({
  newForm: { version, formTitle: { enabled: false } },
  allowWithoutAccounts: false,
  workflows: { enabled: false },
  list: setting<{ workflows?: Switch } | undefined>(undefined),
  version: setting<Version | undefined>(undefined),
  showAll: setting<boolean | undefined>(undefined),
  showPending: setting<boolean | undefined>(undefined),
  showFinished: setting<boolean | undefined>(undefined),
  showDetailScreen: setting<boolean | undefined>(undefined),
  showFormDetails: setting<boolean | undefined>(undefined),
  createdAtDate: setting<Switch | false | undefined>(undefined),
  startedAtDate: setting<Switch | undefined>(undefined),
})

const customerSupport = {
  version: setting<Version>('V1'),
  claim: {
    ...formType('V1'),
    version: setting<Version>('V0'),
    showAll: false,
    showPending: true,
    showFinished: true,
    showDetailScreen: true,
    showFormDetails: true,
    createdAtDate: setting<Switch | false>(false),
    startedAtDate: { enabled: false },
    technicalStatus: {
      enabled: true,
      map: { enabled: false, src: '' },
      truncateOutageSubtitle: false,
    },
  },
  procedure: {
    ...formType('V2'),
    version: setting<Version>('V1'),
    showAll: false,
    showPending: true,
    showFinished: true,
    showDetailScreen: false,
    showFormDetails: false,
    createdAtDate: setting<Switch | false>(false),
    startedAtDate: { enabled: false },
    stagesStepper: false,
    filters: {
      accounts: { enabled: true },
      groupExternalKeys: { enabled: true },
      scopes: { enabled: true },
    },
    previewImageNotEditable: false,
    showPreviewImage: false,
  },
  complaint: { ...formType('V1'), isInformativeComplaint: false },
  inquiry: { ...formType('V1'), type: 'inquiry_manager' },
}

export const usage = {
  ...consumption,
  smartBill,
  customerSupport,
  cases: {
    enabled: false,
    parameters: {
      allowWithoutAccounts: setting<boolean | undefined>(undefined),
      claim: {
        allowWithoutAccounts: false,
        showAll: false,
        showPending: true,
        showFinished: true,
        newForm: { version: setting<Version>('V1') },
        technicalStatus: {
          enabled: true,
          map: { enabled: false },
          truncateOutageSubtitle: setting<boolean | undefined>(undefined),
        },
        version: setting<Version>('V0'),
      },
      procedure: {
        allowWithoutAccounts: false,
        showAll: false,
        showPending: true,
        showFinished: true,
        newForm: { version: setting<Version>('V1') },
        version: setting<Version>('V0'),
      },
    },
  },
  createForm: { version: setting<Version>('V2'), hasCustomProcedures: true },
  favoriteProceduresAndClaims: { showFavoritesView: false, showIcons: false, useNewTypeOfFilter: true },
  commercialOffices: { parameters: { search: true } },
  chargingLocations: {
    chargingSpeedThresholds: { fast: 10, superFast: 20 },
    /** Who runs the tenant's chargers; without one, no vehicle can be charged through the app. */
    platform: setting<string | null>(null),
  },
  turns: {
    editableTurns: true,
    link: setting<string | undefined>(undefined),
    sameDayTurn: { enabled: false },
    userInformationFields: {
      clientNumber: { editable: false, private: { enabled: true, required: false } },
      documentNumber: { editable: false, private: { enabled: true, required: true } },
      documentType: { editable: false, private: { enabled: true, required: true } },
      email: { editable: true, private: { enabled: true, required: false } },
      phoneNumber: { editable: true, private: { enabled: true, required: true } },
    },
  },
  damagedApplienceClaim: { applianceTypeOptions: setting<{ name: string; value: string }[]>([]) },
}
