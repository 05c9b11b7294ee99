/** How the configured graphs read billed periods. */
import type { ChartLine, ChartPosition } from '@app/components/charts/ConceptChart'
import { YEAR_FILLS } from '@app/components/charts/ConceptChart/yearFills'
import { getPeriodValue } from '@app/components/charts/periodConcepts'
import { AppColors } from '@app/components/theme/colors'
import type { ConceptSelector, ConsumptionGraphConfig } from '@app/config/types'
import { numberFormatter } from '@app/i18n/numbers'
import type { BilledPeriod } from '@app/services/accountTypes'
import { formatPeriod } from '@common/collections'

/** A bar that is made of several concepts tells them apart by colour; else the colour tells the year. */
export const isSeries = ({ bars }: ConsumptionGraphConfig): boolean => (bars[0]?.length ?? 0) > 1

export const getSeriesColor = (index: number): string =>
  AppColors[`identitySolidTone${index + 1}`] || AppColors[`chartSolidVariant${index + 1}`] || AppColors.gray03

/** The value as the details write it; nothing when the period has none. */
export function writeValue(period: BilledPeriod, selector: ConceptSelector): string | undefined {
  const value = getPeriodValue(period, selector)
  if (value === undefined) return undefined
  // A sentence names what it counts.
  const { format = '0,00', text, showUnit = !text, unit_of_measure } = selector
  const unit = showUnit && !format.includes('$') ? (unit_of_measure ?? '') : ''
  return `${numberFormatter(value).format(format)} ${unit}`.trim()
}

const yearOf = ({ period }: BilledPeriod) => String(period).slice(0, 4)

/** One position for each period, in their order. */
export function getPositions(
  periods: readonly BilledPeriod[],
  graph: ConsumptionGraphConfig,
  newestYear?: string,
): ChartPosition[] {
  return periods.map((period) => {
    const yearFill = yearOf(period) === newestYear ? YEAR_FILLS.current : YEAR_FILLS.last
    const label = formatPeriod(period.period, 'MM/YY')
    const values = graph.bars.flat().flatMap((selector) => writeValue(period, selector) ?? [])
    return {
      key: String(period.period),
      label,
      description: `${label}: ${values.join(', ')}`,
      stacks: graph.bars.map((group) =>
        group.map((selector, index) => ({
          value: getPeriodValue(period, selector),
          fill: isSeries(graph) ? getSeriesColor(index) : yearFill,
        })),
      ),
    }
  })
}

export const getNewestYear = (newestFirst: readonly BilledPeriod[]): string | undefined =>
  newestFirst.filter(({ period }) => period).map(yearOf)[0]

export const getLines = (
  periods: readonly BilledPeriod[],
  { lines = [] }: ConsumptionGraphConfig,
): ChartLine[] =>
  lines.map((selector) => ({
    key: selector.label ?? '',
    color: AppColors.actionNeutral03,
    isDashed: true,
    unit: selector.unit_of_measure,
    points: periods.map((period, x) => ({ x, value: getPeriodValue(period, selector) })),
  }))
