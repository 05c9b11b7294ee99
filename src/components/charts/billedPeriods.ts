/** Turns the billed periods of an account into the bars of its consumption history. */
import { translate } from '@app/i18n'
import { CHART_TYPE_T2, CHART_TYPE_T3, METRICS } from '@app/services/consumptionTypes'
import dayjs from 'dayjs'

import { writeDate } from '../calendarDates'
import type { BilledPeriod } from '@app/services/accountTypes'
import { AppColors } from '../theme/colors'
import { getAnnualConsumption } from './functions'

export type ChartBarValue = {
  value: number
  /** What it measures; the details name it by this. */
  type: string
  /** A colour, or the reference to a gradient or pattern that stands in the same drawing. */
  color?: string
  /** In kWh, where `value` is something worked out from it. */
  consumption?: number
  /** Takes the place of `color` above the hired power. */
  powerExceededColor?: string
}

export type ChartBar = {
  /** Identifies the bar; "YYYYMM" for a billed period. */
  key: string
  label: string
  /** The first one stands at the bottom. */
  values: ChartBarValue[]
  initialDate?: string
  finalDate?: string
  purchased_power?: number
}

/** A point of the line of hired power, over the bar at the index `xValue`. */
export type HiredPowerPoint = { value: number; xValue: number }

export type DataTypeOption = { id: string; label: string; type: string; title: string; Icon: string }

/** What the search for an initial tab gives when no option has its name. */
export const TAB_NOT_FOUND = -1

/** For the bars; the details take the backend's coefficients. */
const KG_OF_CO2_PER_KWH = 0.53

type BarColors = Partial<Record<string, string>>

/** Below this, the time bands are rounding noise of a meter without bands. */
const hasBands = (...bands: (number | null | undefined)[]): boolean =>
  bands.reduce<number>((sum, band) => sum + (band ?? 0), 0) >= 1

export function getValuesByType(
  period: BilledPeriod,
  type: string,
  colors: BarColors,
  isCurrentYear: boolean,
  isCarbonFootprint: boolean,
): ChartBarValue[] {
  const single = isCurrentYear ? colors.simpleBar : colors.prevSimpleBar
  const inBands = (values: Record<string, number | null | undefined>) =>
    Object.entries(values).map(([band, value]) => ({
      value: value ?? 0,
      type: band,
      color: colors[isCurrentYear ? band : `prev_${band}`],
    }))

  switch (type) {
    case METRICS.ENERGY: {
      const { consumption = 0, consumption_on_peak, consumption_remainder, consumption_valley } = period
      if (!isCarbonFootprint && hasBands(consumption_on_peak, consumption_remainder, consumption_valley))
        return inBands({ consumption_on_peak, consumption_remainder, consumption_valley })
      const value = isCarbonFootprint ? consumption * KG_OF_CO2_PER_KWH : consumption
      return [{ value, consumption, type: 'consumption', color: single }]
    }
    case METRICS.AMOUNT:
      return [{ value: period.amount, type: 'amount', color: single }]
    case METRICS.POWER: {
      const { billed_power = 0, power_billed_on_peak, power_billed_remainder, power_billed_valley } = period
      const values = hasBands(power_billed_on_peak, power_billed_remainder, power_billed_valley)
        ? inBands({
            consumption_on_peak: power_billed_on_peak,
            consumption_remainder: power_billed_remainder,
            consumption_valley: power_billed_valley,
          })
        : [{ value: billed_power, type: 'billed_power', color: single }]
      return values.map((value) => ({ ...value, powerExceededColor: colors.exceeded_power }))
    }
    case METRICS.TANGENT:
      return [{ value: period.phi_tangent ?? 0, type: 'phi_tangent', color: single }]
    default:
      return []
  }
}

export const processChartData = (
  periods: readonly BilledPeriod[] = [],
  type: string,
  isCarbonFootprint: boolean,
): ChartBar[] =>
  periods.map((record) => {
    const { period, period_started_on, period_ended_on, purchased_power } = record
    const year = period.slice(0, 4)
    return {
      key: period,
      label: `${period.slice(4)}/${year.slice(2)}`,
      initialDate: writeDate(period_started_on, 'DD/MM/YY'),
      finalDate: writeDate(period_ended_on, 'DD/MM/YY'),
      purchased_power,
      values: getValuesByType(
        record,
        type,
        AppColors.NoSmartConsumption,
        year === dayjs().format('YYYY'),
        isCarbonFootprint,
      ),
    }
  })

export const processLinearData = (periods: readonly BilledPeriod[]): HiredPowerPoint[] =>
  periods
    .map(({ purchased_power = 0 }, xValue) => ({ value: purchased_power, xValue }))
    .filter(({ value }) => value > 0)

/** The periods come with the oldest first. */
export const getCarbonFootprintAnnualValues = (periods: readonly BilledPeriod[]): number =>
  getAnnualConsumption(periods)

/** What the account's history can show, by the kind of its tariff. */
export function dataTypeOptions(
  chartType: string | null | undefined,
  hideTangent: boolean,
  hideCarbonFootprint: boolean,
): DataTypeOption[] {
  const hasPower = [CHART_TYPE_T2, CHART_TYPE_T3, 'T3P'].includes(chartType ?? '')
  const options = [
    { id: METRICS.ENERGY, label: 'Energía', title: 'consumptionTitle', Icon: 'IconBolt', show: true },
    {
      id: METRICS.CARBON_FOOTPRINT,
      label: 'Huella',
      type: METRICS.ENERGY,
      title: 'consumptionTitle',
      Icon: 'IconLeaf',
      show: !hideCarbonFootprint,
    },
    { id: METRICS.AMOUNT, label: 'Importe', title: 'amountTitle', Icon: 'IconCash', show: true },
    { id: METRICS.POWER, label: 'Potencia', title: 'powerTitle', Icon: 'IconGauge', show: hasPower },
    {
      id: METRICS.TANGENT,
      label: 'Tangente',
      title: 'tangentTitle',
      Icon: 'IconChartLine',
      show: chartType === CHART_TYPE_T3 && !hideTangent,
    },
  ]
  return options
    .filter(({ show }) => show)
    .map(({ id, label, type = id, title, Icon }) => ({
      id,
      label,
      type,
      Icon,
      title: translate(`Graphics:${title}`),
    }))
}
