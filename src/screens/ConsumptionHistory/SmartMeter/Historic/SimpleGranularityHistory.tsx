import { BarChart } from '@app/components/charts/BarChart'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import { processYear } from '@app/components/charts/smartHistory'
import { UtilityConfiguration } from '@app/config'
import { HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'

import { type HistoryViewProps, toYearOptions } from './options'

const { YEAR } = HISTORY_GRAPHIC_GRANULARITY

/** A year month by month, of something that has no days behind it. */
export function SimpleGranularityHistory({
  chartData,
  selectedDataType: { dataType, unit },
  selection: { year },
  onSelect,
}: HistoryViewProps) {
  const history = chartData[year]
  const bars = history ? processYear(year, history, { metric: dataType, unit }) : []
  return (
    <>
      <GranularityToggle
        selectedGranularity={YEAR}
        selectorOptions={[
          {
            granularity: YEAR,
            options: toYearOptions(chartData),
            selectedValue: year,
            onChange: (chosen) => onSelect({ year: chosen, periodId: undefined, day: undefined }),
            Icon: 'IconCalendar',
            actionLabel: 'Ver el año',
            placeholder: 'Elegí un año',
          },
        ]}
      />
      <BarChart
        // A single kind of bar, whoever read the meter.
        chartData={bars.map((bar) => ({ ...bar, isSmart: true, selectable: false }))}
        showGrid={UtilityConfiguration.charts.barChart.simpleGranularityHistory.showGrid}
        xLabel={year}
      />
    </>
  )
}
