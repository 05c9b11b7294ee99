/** What the card says of a configured graph: the newest period's value, and what it is held against. */
import { getPeriodValue } from '@app/components/charts/periodConcepts'
import { UtilityConfiguration } from '@app/config'
import type { ConceptSelector, IndicatorGraph } from '@app/config/types'
import { numberFormatter } from '@app/i18n/numbers'
import type { BilledPeriod } from '@app/services/accountTypes'
import { formatPeriod } from '@common/collections'
import { valueOrDash } from '@common/text'

const { amountFormat } = UtilityConfiguration.consumptionIndicators.parameters

type Graph = Pick<IndicatorGraph, 'bars'> & Partial<IndicatorGraph>

/**
 * Without bars, lines or a title value, getFigures has no selector to read with, so its value and
 * its reference both come out undefined.
 */
const NO_GRAPH: Graph = { bars: [] }

/**
 * The first graph with the label wins; an undefined label matches a graph that has none.
 */
export const findGraphOption = (label: string | undefined, graphs: readonly Graph[]): Graph =>
  graphs.find((graph) => graph.label === label) ?? NO_GRAPH

/**
 * Gives the parts separately because the card joins them in two ways: number and month in its
 * description, month and year above the value.
 */
export const getWordedPeriod = (period?: string) =>
  period
    ? {
        number: formatPeriod(period, 'MM'),
        month: formatPeriod(period, 'MMMM'),
        year: formatPeriod(period, 'YYYY'),
      }
    : undefined

export const formatValueToShow = (value?: number): string =>
  String(valueOrDash(value ? numberFormatter(value).format(amountFormat) : undefined))

/** None where a period doesn't have the value: an average over fewer periods would mislead. */
export function getKPIAverage(
  periods: readonly BilledPeriod[],
  selector: ConceptSelector,
): number | undefined {
  const values = periods.map((period) => getPeriodValue(period, selector))
  // Only undefined counts as unknown; a zero stays in the average.
  const known = values.filter((value) => value !== undefined)
  // With 100, 200 and undefined, 2 of 3 values are known and there is no average; with 100, 200
  // and 300 it is 600 / 3 = 200. The check for no values keeps the division below from being by
  // zero.
  if (known.length === 0 || known.length < values.length) return undefined
  return known.reduce((sum, value) => sum + value, 0) / known.length
}

export function getFigures(periods: readonly BilledPeriod[], graph: Graph) {
  const [newest] = periods
  // An explicit title value goes before the bars. These may be grouped in inner lists, so they are
  // flattened first, and those of the year before are passed over.
  const main = graph.valueTitle ?? graph.bars.flat().find(({ before }) => !before)
  const line = graph.lines?.[0]
  // A hired limit is read from the newest period alone; any other line is averaged over all the
  // periods given.
  const getReference = (selector: ConceptSelector) =>
    graph.hiredVariant ? getPeriodValue(newest, selector) : getKPIAverage(periods, selector)
  return {
    value: main && getPeriodValue(newest, main),
    reference: line && getReference(line),
  }
}
