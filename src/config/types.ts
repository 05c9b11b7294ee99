/** Shapes that recur in the tenant configuration. Each section's own type is that of its values. */

import type { FieldRule } from '@forms/types'

/** "V0" is meant where no version stands. */
export type Version = 'V0' | 'V1' | 'V2'

/**
 * Fields of an account (or user) with the values that they must have. A list passes when it is empty or when
 * one of its records matches in every key.
 */
export type Condition = Readonly<Record<string, unknown>>
export type ConditionList = readonly Condition[]

export type Conditions = {
  accountConditions?: ConditionList
  userConditions?: ConditionList
  appConditions?: ConditionList
}

/** What every section and entry may have. */
export type FeatureConfig<Parameters = Record<string, unknown>> = Conditions & {
  enabled?: boolean
  version?: Version
  parameters?: Parameters
  /** The same lists, grouped; readers spread it over the entry before they test it. */
  conditions?: Conditions
  order?: number
  position?: number
  active?: boolean
  show?: boolean
}

export type Switch = { enabled: boolean }
export type OrderedSwitch = { enabled: boolean; order?: number | null }

/** A component of a layout, by name, with what it is given. */
export type LayoutEntry<Name extends string = string> = Conditions & {
  name: Name
  enabled?: boolean
  active?: boolean
  configuration?: Record<string, unknown>
  /** Hides the entry for accounts for which it is false. */
  shouldShow?: (account: object) => boolean
}

/** Picks one concept of the backend's consumption records; null means "any". */
export type ConceptSelector = {
  label: string | null
  service_quantity_identifier: string | null
  time_of_use: string | null
  unit_of_measure: string | null
  format?: string
  /** Off where the label or the sentence names the unit. */
  showUnit?: boolean
  icon?: string
  /** A sentence with the placeholder "{{value}}". */
  text?: string
  /** Take the previous year's value. */
  before?: boolean
  /** Take what is projected. */
  projected?: boolean
  conditions?: Conditions
}

export type SelectOption = { id: string; name: string; order: string; value: string }
export type LabelledValue = { label: string; value: string }

/** A value whose type is wider than what stands there: a list that a tenant may fill, a text that may be unset. */
export const setting = <T>(value: T): T => value

export type Step = { identifier?: string; title?: string; description?: string; name?: string }
export type GuidedSteps = { enabled: boolean; steps: Step[] }

/** The `walkthrough` section. */
export type WalkthroughConfig = {
  enabled: boolean
  walkthroughs: { name: string; steps: Step[] }[]
}

export type HelpCardConfig = {
  id: number
  conditions: Conditions
  title: string
  description: string
  icon: string
  destination: string
  onBoarding: boolean
  enabled: boolean
}

/** Before a bill is downloaded, accounts that pass may be offered the digital bill. */
export type DigitalBillAdherenceDialog = {
  enabled: boolean
  isRestricted: boolean
  accountConditions: ConditionList
}

/**
 * A way to find the account to associate. `Icon` is the name of a kit icon; further attributes of a form field
 * make the method its own input.
 */
export type AssociationMethod = {
  id: number
  label: string
  name: string
  order: number
  Icon?: string
  fields?: AssociationField[]
  [attribute: string]: unknown
}

/** One of the values by which a method looks supplies up; `key` names it in the lookup. */
export type AssociationField = {
  key: string
  title?: string
  placeholder?: string
  tooltip?: string
  helpText?: string
  validations?: FieldRule[]
  normalizers?: FieldRule[]
}

/** A field of the forms engine, as a tenant writes it; the engine reads its attributes. */
export type ConfiguredField = { id?: string | number; key?: string; [attribute: string]: unknown }

export type DashboardLayout = {
  /** Conditions, or the marker "noAccounts" for users without accounts. */
  accountConditions: readonly (Condition | 'noAccounts')[]
  components: LayoutEntry[][]
}

export type HomeTabConfig = { name: string; component: string; props?: Record<string, unknown> }

export type QuickActionEntry = { enabled: boolean; order: number; accountConditions?: ConditionList }

export type AboutUsItem = {
  title: string
  subtitle: string
  url: string
  /** The name of a kit icon. */
  RightIcon?: string
  dataTestId?: string
}

export type FaqItem = { name: string; question: string }

export type ContactBlock =
  | { type: 'text'; text: string }
  | { type: 'phone'; title: string; phone: string }
  | { type: 'alert'; Icon: string; text: string }
  | { type: 'table'; elements: string[][] }
  | { type: 'image'; images: { Icon: string; text: string; id: string | number }[] }
export type ContactEntry = { key: string; title: string; Icon?: string; content: ContactBlock[] }

export type InformativePage = {
  enabled: boolean
  order?: number
  label?: string
  title?: string
  sections?: { title?: string; body?: string; image?: number }[]
  link?: { url: string; label: string }
}

/** A document type: the code of a built-in one, or a tenant's own. */
export type DocumentTypeEntry =
  | string
  | {
      value: string
      key: string
      name: string
      keyboardType?: string
      validations?: { name: string; params?: Record<string, unknown> }[]
      normalizers?: { name: string; params?: Record<string, unknown> }[]
    }

/** A row of a bill or a payment; `format` is a number or date pattern. */
export type FormattedRow = {
  enabled: boolean
  order?: number
  format?: string | null
  hasComponent?: boolean
}

/** A consumption chart: groups of bars, lines over them, and what the selected period amounts to. */
export type ConsumptionGraphConfig = {
  label: string
  unit_of_measure: string
  bars: ConceptSelector[][]
  lines?: ConceptSelector[]
  detail?: ConceptSelector[]
  conditions?: Conditions
}

export type IndicatorGraph = ConsumptionGraphConfig & {
  active: boolean
  mainIcon: { name: string; variant: 1 | 2 | 3 | 4 }
  hiredVariant: boolean
  valueTitle?: ConceptSelector
}

export type KPIConfig = { id: string; enabled: boolean; accountConditions?: ConditionList }

/** A line of the projections' chart; the values that it reads have this type and unit. */
export type ProjectionSeries = {
  label: string
  /** Where a point is told in full. */
  detailLabel?: string
  type: string
  unit: string
  color: string
  /** Goes through every projection of the period, not straight to the newest one. */
  linear?: boolean
  /** How the legend draws it; without one it isn't shown. */
  line_type?: 'dotted' | 'line' | 'square'
}

/** What only the tab of the projections reads. */
export type ProjectionTabParameters = {
  tabs?: { metric: string; data: ProjectionSeries[] }[]
  hasCharge?: boolean
  /** The backend's names for what a projection is billed by, and how they read. */
  constants?: Partial<
    Record<
      | 'ENERGY'
      | 'BILL_AMOUNT'
      | 'PROJECTED'
      | 'FIXED_AMOUNT'
      | 'VARIABLE_AMOUNT'
      | 'CONCEPT_FIXED'
      | 'CONCEPT_VARIABLE',
      string
    >
  >
}

export type ConsumptionTab = Conditions & {
  label: string
  value: string
  icon?: string
  badge?: boolean
  conditions?: Conditions
  billingUnit?: string
  unitAlignment?: 'left' | 'right'
  parameters?: ProjectionTabParameters
}

/** An inner tab of the smart-meter history. */
/** A line over the bars. Those with `limit` are always drawn, the others where the customer wants them. */
export type ChartLineDefinition = ConceptSelector & { granularity?: string[]; limit?: boolean }

/** A value of the period that its bars must not rise above, or fall below. */
export type ChartLevelDefinition = ConceptSelector & {
  granularity?: string[]
  exceededLabel?: string
  upperLimit?: boolean
  /** Shown as long as a bar breaks the level. */
  banner?: { icon?: string; theme?: string; title: string; label?: string }
}

/** What a card below the chart tells of the year, period or day on show. */
export type HistoryDetailOption = Partial<Omit<ConceptSelector, 'showUnit'>> & {
  id: string
  /** Another one, or none, shows the concept's own value. */
  type?: 'maxProgressBar' | 'max' | 'mean' | 'sum' | 'amountChart'
  /** Read from the days, and from the period, where they name it in another way. */
  dayConcept?: ConceptSelector
  concept?: ConceptSelector
  /** May hold "{{ value }}" and "{{ time }}". */
  title?: string
  value?: string
  subtitle?: string
  tooltipText?: string
  /** A text after the value. */
  showUnit?: string
  /** Restricts which records count; each entry's `filter` names what they must hold. */
  selectable?: { label?: string; name?: string; value: string; filter?: Record<string, unknown> }[]
  /** What a progress bar is held against: a limit for the highest value, else a goal for the sum. */
  contrast?: ConceptSelector
  isLimit?: boolean
  /** The total first, then what it is made of. */
  concepts?: ConceptSelector[]
  goToDetail?: boolean
}

export type HistoryTabConfig = Conditions & {
  label: string
  /** From the coarsest to the finest. */
  granularity: string[]
  /** The segments of a bar. */
  bars: ConceptSelector[]
  linear?: ChartLineDefinition[]
  levels?: ChartLevelDefinition[]
  detail?: Record<string, HistoryDetailOption[] | undefined>
  segregateSmart?: boolean
  refLabels?: Record<string, string | undefined>
  lastYearConsumption?: boolean
  showChart?: boolean
  radialDetail?: { label?: string; showMaxValue?: boolean }
  unit_of_measure?: string
  conditions?: Conditions
}

export type StatisticsTabOption = Conditions & {
  id: string
  label: string
  concept: ConceptSelector
  graphicType: Record<
    string,
    { enabled: boolean; label: string; graphs: string[]; withDayTypeOptions?: boolean }
  >
  unit_of_measure?: string
  conditions?: Conditions
}

export type SmartBillTabOption = {
  value: 'consumptionsTab' | 'billingTab' | 'glossaryTab'
  label: string
  icon?: string
  enabled: boolean
  defaultSelected: boolean
  header: boolean
  alternativeHeader: boolean
}

export type ProgressBarConcept = {
  id: string | number
  title: string
  tooltip?: string
  min?: boolean
  data: Record<'registered' | 'limit' | 'excess', { magnitude: string; label: string }>
  accountConditions: { rate: string }[]
  banner?: string
  doubleBanner?: string
}

export type PeriodSpan = 'monthly' | 'bimestral'

/** A gateway that takes payments of orders. */
export type OrderPaymentMethodConfig = {
  id: string
  code: string
  withStoredCards?: boolean
  withOnlinePayment?: boolean
  withPolling?: boolean
  type?: string
  /** Texts that mark the addresses to which its page leads in the end. */
  flowKeys?: { success?: string[]; error?: string[] }
}

/** A step of an order's way to the customer. `image` is the name of a registered picture. */
export type OrderState = { id: string; title: string; image?: string; banner?: string }

export type VoucherDetailRow = {
  enabled: boolean
  order: number
  statuses: string[]
  withClipboard?: boolean
}

export type Coordinates = { latitude: number; longitude: number }

/** What a later layer may set of an earlier one: records in part, lists and everything else whole. */
export type Layer<T> = T extends readonly unknown[] | RegExp | ((...args: never[]) => unknown)
  ? T
  : T extends object
    ? { [K in keyof T]?: Layer<T[K]> }
    : T
