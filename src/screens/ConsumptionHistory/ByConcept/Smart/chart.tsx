/** Turns the history into the bars, lines and levels of a chart, and says what their colours stand for. */
import dayjs from 'dayjs'

import { fillOf } from '@app/components/charts/BarChart'
import type { ChartLine, ChartPosition } from '@app/components/charts/ConceptChart'
import { LineSwatch } from '@app/components/charts/ConceptChart/Legend'
import { formatConcept, getConsumptionData } from '@app/components/charts/consumptionRecords'
import type { LegendEntry } from '@app/components/charts/PeriodBlocks/modals'
import { AppColors } from '@app/components/theme/colors'
import type {
  ChartLevelDefinition,
  ChartLineDefinition,
  ConceptSelector,
  HistoryTabConfig,
} from '@app/config/types'
import { t } from '@app/i18n'
import {
  type ConceptRecord,
  FORMAT_DATE,
  HISTORY_GRAPHIC_GRANULARITY,
  type SmartHistoryPeriod,
} from '@app/services/consumptionTypes'
import { formatPeriod } from '@common/collections'

import { type HistoryDay, type Shown, yearOf } from './selection'

const { PERIOD, YEAR } = HISTORY_GRAPHIC_GRANULARITY

/** A value as a number; nothing where the record has none. */
export function readValue(record: ConceptRecord | undefined, selector: Partial<ConceptSelector>) {
  const { value } = getConsumptionData(record, selector)
  // Number turns null and an empty string into 0, which would draw a missing reading as a real
  // zero. So '12.5' gives 12.5 and 0 stays 0, while '', null and 'abc' give undefined.
  const number = value === null || value === undefined || value === '' ? Number.NaN : Number(value)
  return Number.isFinite(number) ? number : undefined
}

export type HistorySlot = ChartPosition & {
  /** Of the bar as a whole. */
  value?: number
  isOver: boolean
  /** What a press opens. */
  record: ConceptRecord & { period?: string; day?: string; hour?: number }
  /** Stands above the first and the last label of a period. */
  month?: string
}

/**
 * One shape for periods, days and hours, so the same slot code serves each level. Fields a level
 * doesn't have stay undefined.
 */
type SlotRecord = HistorySlot['record'] & { smart?: boolean; hours?: HistoryDay['hours'] }

/** Days without a record keep their place. */
function getDays({ start_date, end_date, days = [] }: SmartHistoryPeriod): SlotRecord[] {
  // Without both ends the gaps can't be known, so the days are returned as recorded.
  if (!start_date || !end_date) return days
  // Both ends count: from the 1st to the 31st the difference is 30 days, which makes 31 slots.
  const count = dayjs(end_date).diff(start_date, 'day') + 1
  return Array.from({ length: Math.max(0, count) }, (_, index) => {
    // Matched as text, so recorded days must be written in FORMAT_DATE. A gap becomes a record
    // with only its day, which later reads as no data rather than zero.
    const day = dayjs(start_date).add(index, 'day').format(FORMAT_DATE)
    return days.find((one) => one.day === day) ?? { day }
  })
}

/**
 * Periods keep the order they came in, which is why callers pass them from the oldest to the
 * newest. Hours are sorted here, on a copy, and gaps between them are not filled.
 */
function getRecords({ granularity, year, period, day }: Shown, periods: readonly SmartHistoryPeriod[]) {
  if (granularity === YEAR) return periods.filter((one) => yearOf(one) === year)
  if (granularity === PERIOD) return period ? getDays(period) : []
  return (day?.hours ?? []).toSorted((one, other) => one.hour - other.hour)
}

/**
 * Dayjs counts weekdays from Sunday as 0 to Saturday as 6. Public holidays are not considered.
 */
const isWeekend = (day: string) => [0, 6].includes(dayjs(day).day())

function getLabels({ period, day, hour }: SlotRecord): Omit<ChartPosition, 'stacks'> {
  if (day) {
    const date = dayjs(day)
    return {
      key: day,
      label: date.format('dd'),
      secondaryLabel: date.format('D'),
      description: date.format('D [de] MMMM'),
      isShaded: isWeekend(day),
    }
  }
  // Compared with undefined because hour 0 is valid: it gets the label '00' and the description '0
  // h'.
  if (hour !== undefined)
    return { key: String(hour), label: String(hour).padStart(2, '0'), description: `${hour} h` }
  const label = formatPeriod(period, 'MM/YY')
  return { key: period ?? '', label, description: label }
}

type Level = ChartLevelDefinition & { value?: number }

/**
 * The value of a level comes from the period on show, also in the year and day views, so a single
 * figure applies to all slots of the chart. Where that period has none, the level stays in the
 * list with an undefined value and nothing can break it.
 */
export const getLevels = ({ levels = [] }: HistoryTabConfig, { granularity, period }: Shown): Level[] =>
  levels
    .filter((level) => level.granularity?.includes(granularity))
    .map((level) => ({ ...level, value: readValue(period, level) }))

/**
 * Reaching a level exactly doesn't break it. With a value of 100, an upper limit is broken by 101
 * and a lower one by 99, but neither by 100. A missing value on either side breaks nothing.
 */
const breaks = (value: number | undefined, level: Level) =>
  value !== undefined &&
  level.value !== undefined &&
  (level.upperLimit ? value > level.value : value < level.value)

/**
 * Variants are numbered from 1, so the first bar takes chartSolidVariant1. Past the palette,
 * segments share one gray.
 */
const getSegmentColor = (index: number) => AppColors[`chartSolidVariant${index + 1}`] ?? AppColors.gray03

type Options = { tab: HistoryTabConfig; shown: Shown; withLastYear?: boolean }

/** One slot for each period, day or hour. */
export function getSlots(
  periods: readonly SmartHistoryPeriod[],
  { tab, shown, withLastYear = false }: Options,
): HistorySlot[] {
  const { granularity } = shown
  const levels = getLevels(tab, shown)
  const hasSeries = tab.bars.length > 1
  const records: SlotRecord[] = getRecords(shown, periods)
  // Relies on the tab listing its granularities from the coarsest to the finest.
  const isFinest = tab.granularity.at(-1) === granularity

  return records.map((record, index) => {
    // The separate colours for periods that aren't smart apply only in the year view; days and
    // hours always take the smart ones.
    const isPlain = tab.segregateSmart && granularity === YEAR && !record.smart
    // Builds one segment for each bar of the tab. The colour of a broken level wins over the
    // colour of the series, which wins over the smart or plain fill. Last year's segments are
    // measured against the same levels.
    const toStack = (isLastYear: boolean) => {
      const fill = isLastYear
        ? fillOf(isPlain ? 'noSmartPrevious' : 'smartPrevious')
        : fillOf(isPlain ? 'noSmartCurrent' : 'smartCurrent')
      return tab.bars.map((selector, place) => {
        const value = readValue(record, isLastYear ? { ...selector, before: true } : selector)
        const isOver = levels.some((level) => breaks(value, level))
        if (isOver) return { value, isOver, fill: AppColors.chartSolidVariant7 }
        return { value, isOver, fill: hasSeries ? getSegmentColor(place) : fill }
      })
    }
    const current = toStack(false)
    // Drops only missing values; a zero stays. Segments of 3, nothing and 2 add up to 5, while a
    // slot with no value in any segment stays undefined and is described as without data.
    const known = current.flatMap(({ value }) => value ?? [])
    const value = known.length > 0 ? known.reduce((sum, one) => sum + one, 0) : undefined
    const labels = getLabels(record)
    const isEdge = index === 0 || index === records.length - 1
    // The description must follow the spread labels, since it extends theirs with the value. Only
    // this year's segments decide isOver, so last year's can't raise the banner. A period is
    // highlighted only where the year is the finest level, because there a press selects it
    // instead of opening it. Last year's stack comes before the current one.
    return {
      ...labels,
      record,
      value,
      isOver: current.some(({ isOver }) => isOver),
      description: `${labels.description}: ${value === undefined ? t('Base:noData') : formatConcept(value, tab.bars[0])}`,
      highlighted: granularity === YEAR && isFinest && record.period === shown.period?.period,
      month: granularity === PERIOD && isEdge ? dayjs(record.day).format('MMM') : undefined,
      stacks: withLastYear && granularity === YEAR ? [toStack(true), current] : [current],
    }
  })
}

/** The lines that can be drawn here. */
export const getOfferedLines = ({ linear = [] }: HistoryTabConfig, { granularity }: Shown) =>
  linear.filter((line) => line.granularity?.includes(granularity))

export function getLines(
  slots: readonly HistorySlot[],
  definitions: readonly ChartLineDefinition[],
  withLastYear: boolean,
): ChartLine[] {
  // Each slot gives a point, even without a value, so x stays equal to the slot's index and the
  // line keeps in step with the bars. The key includes the year flag, as both lines of a
  // definition share one label.
  const toLine = (selector: ChartLineDefinition, isLastYear: boolean): ChartLine => ({
    key: `${selector.label} ${isLastYear}`,
    color: AppColors.chartSolidVariant1 ?? AppColors.dark05,
    isDashed: isLastYear,
    unit: selector.unit_of_measure,
    points: slots.map(({ record }, x) => ({
      x,
      value: readValue(record, isLastYear ? { ...selector, before: true } : selector),
    })),
  })
  return [
    ...(withLastYear ? definitions.map((selector) => toLine(selector, true)) : []),
    ...definitions.map((selector) => toLine(selector, false)),
  ]
}

type LegendOptions = Options & { lines: readonly ChartLineDefinition[]; isRadial: boolean }

/**
 * Must mirror the colours chosen in getSlots and getLines; a change of fill there needs the same
 * change here. A circle is explained by its levels alone, and a tab with several bars by its
 * series alone, without lines or levels.
 */
export function getLegend({ tab, shown, withLastYear, lines, isRadial }: LegendOptions): LegendEntry[] {
  const write = (key: Parameters<typeof getText>[1]) => getText(tab, key)
  const isYear = shown.granularity === YEAR
  const hasLastYear = Boolean(withLastYear) && isYear
  const levelColor = AppColors.chartSolidVariant7 ?? AppColors.dark05
  // A level gives one entry for its dashed line and, if it has a text for being exceeded, a second
  // one for the bars in that colour.
  const levels = getLevels(tab, shown).flatMap(({ label, exceededLabel }) => [
    { label: label ?? '', drawing: <LineSwatch isDashed color={levelColor} /> },
    ...(exceededLabel ? [{ label: exceededLabel, color: levelColor }] : []),
  ])
  if (isRadial) return levels
  if (tab.bars.length > 1)
    return tab.bars.map(({ label }, index) => ({ label: label ?? '', color: getSegmentColor(index) }))

  const color = AppColors.chartSolidVariant1 ?? AppColors.dark05
  // Lists the candidates with a flag, filtered below. Outside the year view a segregated tab keeps
  // only its smart entry, and other tabs name no bars.
  const bars: (LegendEntry & { isShown: boolean })[] = tab.segregateSmart
    ? [
        { label: write('currentYearSmart'), color: fillOf('smartCurrent'), isShown: true },
        { label: write('currentYearNoSmart'), color: fillOf('noSmartCurrent'), isShown: isYear },
        { label: write('prevYearSmart'), color: fillOf('smartPrevious'), isShown: hasLastYear },
        { label: write('prevYearNoSmart'), color: fillOf('noSmartPrevious'), isShown: hasLastYear },
      ]
    : [
        { label: write('currentYear'), color: fillOf('smartCurrent'), isShown: isYear },
        { label: write('prevYear'), color: fillOf('smartPrevious'), isShown: hasLastYear },
      ]
  return [
    ...bars.filter(({ isShown }) => isShown),
    ...(shown.granularity === PERIOD ? [{ label: write('nonBusinessDays'), color: AppColors.light04 }] : []),
    ...lines.flatMap(({ label }) => [
      {
        label: `${label}${isYear ? write('selectedYearSuffix') : ''}`,
        drawing: <LineSwatch color={color} />,
      },
      ...(hasLastYear
        ? [{ label: `${label}${write('prevYearSuffix')}`, drawing: <LineSwatch isDashed color={color} /> }]
        : []),
    ]),
    ...levels,
  ]
}

/**
 * The keys are also the names a tab uses in refLabels, so renaming one here stops the tab's own
 * wording from being found.
 */
const TEXTS = {
  currentYearSmart: 'VariableGranularityHistory:currentYearSmart',
  currentYearNoSmart: 'VariableGranularityHistory:currentYearNoSmart',
  prevYearSmart: 'VariableGranularityHistory:prevYearSmart',
  prevYearNoSmart: 'VariableGranularityHistory:prevYearNoSmart',
  currentYear: 'VariableGranularityHistory:currentYear',
  prevYear: 'VariableGranularityHistory:prevYear',
  nonBusinessDays: 'VariableGranularityHistory:nonBusinessDays',
  selectedYearSuffix: 'VariableGranularityHistory:selectedYearSuffix',
  prevYearSuffix: 'VariableGranularityHistory:prevYearSuffix',
} as const

/** A tab may word its own legend. */
const getText = ({ refLabels }: HistoryTabConfig, key: keyof typeof TEXTS): string =>
  refLabels?.[key] ?? t(TEXTS[key])
