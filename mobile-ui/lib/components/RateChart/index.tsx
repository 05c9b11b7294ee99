/*
 * Shows an optional category button and, below it, the bars of a rate with pointers at the
 * consumption and its limit. Input that may be text is turned into numbers first, and without a
 * usable consumption no graph is drawn. The graph draws the bars before the indicator, measures
 * them, and passes their height on; the indicator in turn reports how much room its limit needs
 * above.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { openAddress } from '@platform/links'

import { QVButton } from '../QVButton'
import { BAR_HEIGHT, Bars } from './Bars'
import { getTotalRange } from './geometry'
import { Indicator, type IndicatorProps } from './Indicator'
import type { RateStagesTypes } from './types'

export type { RateStagesTypes, StageType, SubStageType } from './types'

type NumberOrText = number | string | null

export type RateChartProps = {
  rateStages?: RateStagesTypes | null
  consumptionValue?: NumberOrText
  consumptionUnit?: string
  amountValue?: NumberOrText
  amountUnit?: string
  withoutAmountValue?: boolean
  /** The consumption up to which it is subsidised. */
  consumptionLimit?: number | false | null
  /** One row of bars as wide as their ranges, instead of stages beside each other. */
  withoutStages?: boolean
  showCategoryButton?: boolean
  category?: string
  showCategory?: boolean
  /**
   * Without an address the button is still drawn, but a press does nothing.
   */
  categoryButtonUrl?: string
  texts?: { category?: string; indicatorLabel?: string }
  rate?: string
}

/** What is no number counts as absent. */
function toNumber(value?: NumberOrText): number | undefined {
  // Blank text is left as it is and then rejected below, since `Number('')` would make it 0. So
  // '12.5' gives 12.5, while ' ', 'abc' and null give undefined.
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Number.isFinite(number) ? number : undefined
}

function Graph({
  stages,
  withoutStages,
  ...indicator
}: IndicatorProps & { stages: RateStagesTypes; withoutStages: boolean }) {
  const totalRange = getTotalRange(stages)
  // Only a first guess: stages with headings are higher than a bar, and the limit is placed from
  // the measured height.
  const [barsHeight, setBarsHeight] = useState(BAR_HEIGHT)
  const [limitHeight, setLimitHeight] = useState(0)
  // The 15 has to equal the gap between the limit's text and the bars in the indicator, or the
  // text would overlap what is above the graph or leave a space.
  const room = indicator.consumptionLimit ? limitHeight + 15 : 0

  return (
    <View style={[styles.graph, { paddingTop: room }]}>
      <View onLayout={({ nativeEvent }) => setBarsHeight(nativeEvent.layout.height)}>
        <Bars stages={stages} totalRange={totalRange} withoutStages={withoutStages} />
      </View>
      <Indicator
        {...indicator}
        barsHeight={barsHeight}
        stages={stages}
        totalRange={totalRange}
        onLimitLayout={setLimitHeight}
      />
    </View>
  )
}

/** The consumption stages of a rate, and where the customer stands in them. */
export function RateChart({
  rateStages,
  consumptionValue,
  consumptionUnit,
  amountValue,
  amountUnit,
  withoutAmountValue = false,
  consumptionLimit,
  withoutStages = false,
  showCategoryButton = false,
  category,
  showCategory = false,
  categoryButtonUrl,
  texts = {},
}: RateChartProps) {
  // A consumption of 0 is a number and still draws the graph; only undefined leaves it out.
  const consumption = toNumber(consumptionValue)

  // The consumption is rounded once, so the pointer and the text use the same number; the amount
  // isn't. Filtering the button's parts avoids a stray space when one of them is absent.
  return (
    <View style={styles.container}>
      {showCategoryButton ? (
        <QVButton
          size="large"
          variant="semitransparent"
          onPress={() => {
            // Where nothing can open a page, the chart has nothing else to offer.
            if (categoryButtonUrl) openAddress(categoryButtonUrl).catch(() => {})
          }}
        >
          {[texts.category, showCategory && category].filter(Boolean).join(' ')}
        </QVButton>
      ) : null}
      {consumption === undefined ? null : (
        <Graph
          amountUnit={amountUnit}
          amountValue={toNumber(amountValue)}
          consumptionLimit={consumptionLimit}
          consumptionUnit={consumptionUnit}
          consumptionValue={Math.round(consumption)}
          label={texts.indicatorLabel}
          stages={rateStages ?? []}
          withoutAmountValue={withoutAmountValue}
          withoutStages={withoutStages}
        />
      )}
    </View>
  )
}

/**
 * The container centres its children, so the graph needs its own full width for the bars'
 * percentages to refer to.
 */
const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center', width: '100%' },
  graph: { width: '100%', marginVertical: 10 },
})
