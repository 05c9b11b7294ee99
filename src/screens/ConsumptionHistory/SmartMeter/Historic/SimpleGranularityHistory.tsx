/*
 * A history view with the year as its one level. It takes the selected year's history from the
 * props, turns it into bars for the chosen metric and draws them under a toggle that reports
 * another year through onSelect. It holds no state, so the year on screen is the one its caller
 * keeps.
 */
import { BarChart } from '@app/components/charts/BarChart'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import { processYear } from '@app/components/charts/smartHistory'
import { UtilityConfiguration } from '@app/config'
import { HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'

import { getYearLevel, type HistoryViewProps } from './options'

const { YEAR } = HISTORY_GRAPHIC_GRANULARITY

/** A year month by month, of something that has no days behind it. */
export function SimpleGranularityHistory({
  chartData,
  selectedDataType: { dataType, unit },
  selection,
  onSelect,
}: HistoryViewProps) {
  const { year } = selection
  const history = chartData[year]
  // A year without a history gives an empty chart, and processYear isn't called for it.
  const bars = history ? processYear(year, history, { metric: dataType, unit }) : []
  return (
    <>
      <GranularityToggle
        selectedGranularity={YEAR}
        selectorOptions={[getYearLevel({ chartData, selection, onSelect })]}
      />
      <BarChart
        // A single kind of bar, whoever read the meter.
        chartData={bars.map((bar) => ({ ...bar, isSmart: true, selectable: false }))}
        showGrid={UtilityConfiguration.charts.barChart.simpleGranularityHistory.showGrid}
      />
    </>
  )
}
