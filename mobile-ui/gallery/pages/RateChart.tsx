/*
 * Shows RateChart for growing consumption values and then for unusual input: amounts given as
 * text, a stage without colour, no stages at all and a value that isn't a number. The first import
 * is there for its side effects alone.
 */
import '@app/i18n/numbers'
import { RateChart } from '@kit/RateChart'

import { Sample } from '../Sample'

const COLORS = ['#80D249', '#FED24F', '#FD6F85']
/**
 * Each range begins where the one before it ends, and null leaves the last one without an upper
 * end. A consumption of 240 falls in [150, 325].
 */
const RANGES: [number, number | null][] = [
  [0, 150],
  [150, 325],
  [325, null],
]
/**
 * Groups count from 1 and categories from 0: index 1 gives group 2, category 1 and the name R2.
 */
const rate = RANGES.map((range, index) => ({
  group: index + 1,
  range,
  unit: 'kWh',
  sub_rate_stages: [{ category: index, name: `R${index + 1}`, color: COLORS[index], range }],
}))
/**
 * The third stage gets four sub-stages with categories 0 to 3. They are copies of its first one,
 * so they share its name, colour and range.
 */
const grouped = rate.map((stage, index) => ({
  ...stage,
  sub_rate_stages: Array.from({ length: [1, 1, 4][index] }, (_, category) => ({
    ...stage.sub_rate_stages[0],
    category,
  })),
}))

export function RateChartPage() {
  return (
    <>
      {[0, 90, 240, 400, 9000].map((consumption) => (
        <Sample key={consumption} title={`${consumption} kWh`}>
          <RateChart
            amountUnit="$"
            amountValue={consumption * 123.4}
            consumptionUnit="kWh"
            consumptionValue={consumption}
            rateStages={rate}
            withoutStages
          />
        </Sample>
      ))}
      <Sample title="Stages, limit, category, caption" style={{ backgroundColor: '#BDBDBD', padding: 8 }}>
        <RateChart
          amountUnit="$"
          amountValue="-1200"
          category="R2"
          categoryButtonUrl="https://example.com"
          consumptionLimit={150}
          consumptionUnit="kWh"
          consumptionValue="260"
          rateStages={grouped}
          showCategory
          showCategoryButton
          texts={{ category: 'Tu categoría es', indicatorLabel: 'Tu consumo' }}
        />
      </Sample>
      <Sample title="One stage without colour; no stages; no number">
        <RateChart
          consumptionValue={30}
          rateStages={[{ group: 1, range: [0, 100], sub_rate_stages: [{ category: 1, range: [0, 100] }] }]}
        />
        <RateChart consumptionValue={30} consumptionUnit="kWh" />
        <RateChart consumptionValue="mucho" rateStages={rate} />
      </Sample>
    </>
  )
}
