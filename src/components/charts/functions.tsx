/** What the consumption charts share: the arithmetic of periods, scales, and the fills that bars refer to. */
import { scaleLinear } from 'd3-scale'
import dayjs, { type ConfigType } from 'dayjs'
import { Defs, Line, LinearGradient, Pattern, Polygon, Rect, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import type { ConsumptionMetric, PeriodConsumption } from '@app/services/consumptionTypes'

/** In days, both ends counted. A period that begins and ends on the same day has none. */
export function getPeriodDuration(start: ConfigType, end: ConfigType): number {
  const [from, to] = [dayjs(start), dayjs(end)]
  return from.isSame(to) ? 0 : to.diff(from, 'day') + 1
}

/** `multiply` turns consumption into another quantity, such as its carbon footprint. */
export function getPeriodData(
  metrics: readonly ConsumptionMetric[] | undefined,
  metric: string,
  type: string,
  multiply = false,
  factor = 1,
): number | undefined {
  const entry = metrics?.find((one) => one.metric === metric)
  if (!entry) return 0
  const found = entry.values?.find((one) => one.type === type)?.value
  const value = typeof found === 'number' ? found : undefined
  return multiply ? (value ?? Number.NaN) * factor : value
}

type Period = Pick<PeriodConsumption, 'start_date' | 'end_date'>

/** The last day is over. */
export const hasPeriodFinished = (period?: Period): boolean =>
  Boolean(period?.end_date) && !dayjs().isBefore(dayjs(period?.end_date).endOf('day'))

/** The last day has begun. */
export const isPastPeriod = (period?: Period): boolean =>
  Boolean(period?.end_date) && dayjs(period?.end_date).startOf('day').isBefore(dayjs())

export const isFuturePeriod = (period?: Period): boolean =>
  Boolean(period?.start_date) && dayjs(period?.start_date).startOf('day').isAfter(dayjs())

const PERIODS_OF_YEAR = 12

/** Of the newest twelve periods, which stand at the end of the list. */
export const getAnnualConsumption = (periods: readonly { consumption?: number }[]): number =>
  periods.slice(-PERIODS_OF_YEAR).reduce((sum, { consumption = 0 }) => sum + consumption, 0)

export const linearScaler = (domain: readonly [number, number], range: readonly [number, number]) =>
  scaleLinear(domain, range)

const TURN = 2 * Math.PI
/** Sectors of a round chart, in radians. */
export const getStartAngle = (index: number, count: number): number => (index / count) * TURN
export const getEndAngle = (index: number, count: number): number => ((index + 1) / count) * TURN

const VERTICAL = { x1: '50%', y1: '100%', x2: '50%', y2: '0%' }

/** The gradients of this year's and last year's bars. */
export function generateGradients(
  scope: string,
  currentInit?: string,
  currentFinish?: string,
  lastYearInit?: string,
  lastYearFinish?: string,
) {
  const fallback = AppColors.charts.barChart
  const gradients = [
    {
      id: 'lastYearGrad',
      from: lastYearInit || fallback.lastGradInitColor,
      to: lastYearFinish || fallback.lastGradFinishColor,
    },
    {
      id: 'currentYearGrad',
      from: currentInit || fallback.currentYearGradInitColor,
      to: currentFinish || fallback.currentYearGradFinishColor,
    },
  ]
  return (
    <Defs>
      {gradients.map(({ id, from, to }) => (
        <LinearGradient key={id} id={id + scope} {...VERTICAL}>
          <Stop offset="0%" stopColor={from} stopOpacity={1} />
          <Stop offset="100%" stopColor={to} stopOpacity={1} />
        </LinearGradient>
      ))}
    </Defs>
  )
}

const TILE = 10
const OVERLAY = { opacity: 0.2 }
const stripe = <Line x1={0} y1={0} x2={0} y2={TILE} stroke="#FFFFFF" strokeWidth={TILE} {...OVERLAY} />
const diamond = <Polygon points="0,5 5,0 10,5  5,10" fill="#FFFFFF" {...OVERLAY} />

const PATTERNS = [
  { id: 'fixed_amount', transform: 'rotate(45)' },
  { id: 'power_amount' },
  { id: 'purchased_power_amount', transform: 'rotate(135)', overlay: stripe },
  { id: 'exceeded_power_amount' },
  { id: 'variable_amount', overlay: stripe },
  { id: 'other_concepts' },
  { id: 'adjustments', overlay: diamond },
  { id: 'taxes', overlay: diamond },
  { id: 'previous_balance', overlay: stripe },
  { id: 'hired_power_amount' },
]

/** What a concept of a bill is drawn in: its pattern, if the tenant wants patterns, or its colour. */
export function getConceptFill(type: string, usesPatterns: boolean): string {
  if (usesPatterns && PATTERNS.some(({ id }) => id === type)) return `url(#${type})`
  const { default: other, ...colors }: Record<string, string> = AppColors.charts.stackedBarChart
  return colors[type] ?? other ?? AppColors.gray03
}

/** Fills that can be told apart without their colours; each is named like the concept that it stands for. */
export function generateAccessiblePaletteGradients(scope: string) {
  const colors: Record<string, string | undefined> = { ...AppColors.charts.stackedBarChart }
  return (
    <Defs>
      {PATTERNS.map(({ id, transform, overlay }) => (
        <Pattern
          key={id}
          height={TILE}
          id={id + scope}
          patternTransform={transform}
          patternUnits="userSpaceOnUse"
          width={TILE}
        >
          <Rect fill={colors[id]} height={TILE} width={TILE} x={0} y={0} />
          {overlay}
        </Pattern>
      ))}
    </Defs>
  )
}
