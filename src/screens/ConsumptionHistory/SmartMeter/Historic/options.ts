import type { GranularityLevel } from '@app/components/charts/GranularityToggle'
import {
  CHART_TYPE_T1,
  CHART_TYPE_T2,
  CHART_TYPE_T3,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  METRICS,
  type YearlyConsumptionHistory,
} from '@app/services/consumptionTypes'

export type DataTypeOption = {
  /** By which a link names it. */
  id: string
  /** The metric that the chart reads. */
  dataType: string
  label: string
  unit: string
  Icon: string
}

const ENERGY = {
  id: METRICS.ENERGY,
  dataType: METRICS.ENERGY,
  label: 'Energía',
  unit: 'kWh',
  Icon: 'IconBolt',
}
const POWER = { id: METRICS.POWER, dataType: METRICS.POWER, label: 'Potencia', unit: 'kW', Icon: 'IconGauge' }
const COSINE = {
  id: METRICS.COSINE_PHI,
  dataType: METRICS.COSINE_PHI,
  label: 'Coseno',
  unit: '',
  Icon: 'IconChartLine',
}
const TANGENT = {
  id: METRICS.TANGENT,
  dataType: METRICS.TANGENT_PHI,
  label: 'Tangente',
  unit: '',
  Icon: 'IconChartLine',
}
const CARBON = {
  id: METRICS.CARBON_FOOTPRINT,
  dataType: METRICS.ENERGY,
  label: 'Huella',
  unit: 'kgCO2',
  Icon: 'IconLeaf',
}
const AMOUNT = {
  id: METRICS.AMOUNT,
  dataType: METRICS.BALANCE,
  label: 'Importe',
  unit: '$',
  Icon: 'IconCash',
}

/** What the history shows, by the kind of the account's tariff. */
export const dataTypeOptions: Record<string, DataTypeOption[] | undefined> = {
  [CHART_TYPE_T1]: [ENERGY, POWER, COSINE, CARBON, AMOUNT],
  [CHART_TYPE_T2]: [ENERGY, POWER, COSINE, CARBON, AMOUNT],
  [CHART_TYPE_T3]: [ENERGY, POWER, TANGENT, CARBON, AMOUNT],
}

export type YearlyHistories = Record<string, YearlyConsumptionHistory | undefined>

/** The tab keeps these, so that every data type finds the year, the period and the day of the one before. */
export type Selection = { granularity: Granularity; year: string; periodId?: string; day?: string }

export type HistoryViewProps = {
  chartData: YearlyHistories
  selectedDataType: DataTypeOption
  selection: Selection
  onSelect: (changes: Partial<Selection>) => void
}

/** The choice of the year. What was chosen within the year before goes with it. */
export const getYearLevel = ({
  chartData,
  selection,
  onSelect,
}: Omit<HistoryViewProps, 'selectedDataType'>): GranularityLevel => ({
  granularity: HISTORY_GRAPHIC_GRANULARITY.YEAR,
  options: Object.keys(chartData)
    .sort()
    .map((year) => ({ id: year, value: year, label: year })),
  selectedValue: selection.year,
  onChange: (year) => onSelect({ year, periodId: undefined, day: undefined }),
  Icon: 'IconCalendar',
  actionLabel: 'Ver el año',
  placeholder: 'Elegí un año',
})
