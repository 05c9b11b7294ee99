/** The figures of the cards below the chart: of the year, the period or the day on show. */
import dayjs from 'dayjs'

import { formatConcept } from '@app/components/charts/consumptionRecords'
import { writeDay } from '@app/components/charts/smartHistory'
import type { ConceptSelector, HistoryDetailOption } from '@app/config/types'
import {
  type ConceptRecord,
  DAY_MONTH_DATE,
  HISTORY_GRAPHIC_GRANULARITY,
  type SmartHistoryPeriod,
} from '@app/services/consumptionTypes'
import { formatPeriod } from '@common/collections'

import { readValue } from './chart'
import { type Shown, yearOf } from './selection'

const { DAY, PERIOD } = HISTORY_GRAPHIC_GRANULARITY

type Filter = Record<string, unknown>
export type Figures = {
  title: string
  value: string
  subtitle: string
  sum: number
  mean: number
  max: number
}

/**
 * Every field has to match strictly, so 1 doesn't match '1'. Without a filter every record passes.
 */
const passes = (record: object, filter: Filter = {}) =>
  Object.entries(filter).every(([field, value]) => Reflect.get(record, field) === value)

/** The option itself names a concept; its other fields don't matter to those who read it. */
export const asSelector = ({
  showUnit: _showUnit,
  ...option
}: HistoryDetailOption): Partial<ConceptSelector> => option

/**
 * Replaces the first place for each mark, with or without spaces inside the braces. A missing
 * title stays empty.
 */
const fill = (title = '', value: string, time: string) =>
  title.replace(/\{\{ ?value ?\}\}/, value).replace(/\{\{ ?time ?\}\}/, time)

type Measured = { name: string; value?: number }

/** Records without a value tell nothing, so they don't count. */
function summarise(records: readonly Measured[]) {
  const known = records.flatMap(({ name, value }) => (value === undefined ? [] : [{ name, value }]))
  const sum = known.reduce((total, { value }) => total + value, 0)
  // On a tie the earlier record stays: for 5, 8 and 8 the subtitle names the first 8.
  const highest = known.reduce<(typeof known)[number] | undefined>(
    (one, other) => (one && one.value >= other.value ? one : other),
    undefined,
  )
  // With no known values the figures are 0 and the subtitle is empty. The guard on the mean
  // prevents 0 / 0, which would give NaN.
  return {
    sum,
    mean: known.length > 0 ? sum / known.length : 0,
    max: highest?.value ?? 0,
    subtitle: highest?.name ?? '',
  }
}

/**
 * A dash stands for no reading, so it can't be mistaken for a measured zero.
 */
const writeOrDash = (record: ConceptRecord | undefined, selector: Partial<ConceptSelector>) => {
  const value = readValue(record, selector)
  return value === undefined ? '-' : formatConcept(value, selector)
}

/**
 * The highest record gives the subtitle. For a period or a day, the title shows the figure
 * recorded on it, which the filter doesn't touch and which may differ from the sum of its parts.
 */
export function getFigures(
  option: HistoryDetailOption,
  { granularity, year, period, day }: Shown,
  periods: readonly SmartHistoryPeriod[],
  filter?: Filter,
): Figures {
  const own = asSelector(option)
  const title = (value: string, time: string) => ({ value, title: fill(option.title, value, time) })

  if (granularity === PERIOD) {
    // Days may hold the figure under another concept than the period does, so the most specific
    // selector wins.
    const selector = option.dayConcept ?? option.concept ?? own
    const days = (period?.days ?? []).filter((one) => passes(one, filter))
    return {
      ...summarise(
        days.map((one) => ({
          name: dayjs(one.day).format(DAY_MONTH_DATE),
          value: readValue(one, selector),
        })),
      ),
      ...title(writeOrDash(period, selector), formatPeriod(period?.period, '[Período] MM/YY')),
    }
  }
  if (granularity === DAY) {
    const hours = (day?.hours ?? []).filter((one) => passes(one, filter))
    return {
      ...summarise(hours.map((one) => ({ name: `${one.hour} h`, value: readValue(one, own) }))),
      ...title(writeOrDash(day, own), writeDay(day?.day, true)),
    }
  }
  // A year has no record of its own, so its title shows the sum of the periods that pass the
  // filter.
  const ofYear = periods.filter((one) => yearOf(one) === year && passes(one, filter))
  const summary = summarise(
    ofYear.map((one) => ({ name: formatPeriod(one.period, 'MM/YY'), value: readValue(one, own) })),
  )
  return { ...summary, ...title(formatConcept(summary.sum, own), year) }
}

/** How much of a progress bar is filled, in percent. Beyond a limit, the limit's share of the value is. */
export function getPercentage(value: number, reference = 0, isLimit = false): number {
  // Also keeps the divisions below from dividing by zero.
  if (!Number.isFinite(value) || !Number.isFinite(reference) || reference <= 0) return 0
  if (value < reference) return Math.max(0, (value / reference) * 100)
  // A value of 150 against a limit of 120 gives 80, the point on the bar where the limit lies;
  // against a plain reference it gives a full 100. Below the reference, 30 of 120 gives 25.
  return isLimit ? (reference / value) * 100 : 100
}
