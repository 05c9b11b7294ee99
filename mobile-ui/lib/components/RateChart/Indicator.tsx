/*
 * Places a pointer and its text under the bars for the consumption and, if there is a limit, a
 * second pair above them. Positions depend on the measured widths of the bars and of the texts, so
 * the first drawing uses zeros and each layout event corrects it. The component has to follow the
 * bars directly and be as wide as they are, because it measures itself in their place and reaches
 * the limit with negative offsets.
 */
import { useState } from 'react'
import { StyleSheet, View, type LayoutRectangle } from 'react-native'

import { QVLabel } from '../QVLabel'
import { getIndicatorPosition, getTextPosition, holdOverBars, holdTextOverBars } from './geometry'
import { Magnitude } from './Magnitude'
import type { RateStagesTypes } from './types'

/** How far above the bars the limit's pointer and its text stand. */
const LIMIT_POINTER_GAP = 12
/**
 * Must exceed the pointer's gap: with bars 33 high the pointer begins at -45 and ends at -35,
 * while the text ends at -48, 3 points above it.
 */
const LIMIT_TEXT_GAP = 15

export type IndicatorProps = {
  consumptionValue: number
  consumptionUnit?: string
  amountValue?: number
  amountUnit?: string
  /**
   * Null, false and 0 all mean that no limit is drawn.
   */
  consumptionLimit?: number | false | null
  withoutAmountValue: boolean
  label?: string
}

type Props = IndicatorProps & {
  stages: RateStagesTypes
  totalRange: number
  barsHeight: number
  /** Tells how much room the limit needs above the bars. */
  onLimitLayout: (height: number) => void
}

/**
 * Stands in until the limit's text has been laid out.
 */
const UNKNOWN: LayoutRectangle = { x: 0, y: 0, width: 0, height: 0 }

type PointerProps = { left: number; /** Where it hangs above the area, pointing down. */ top?: number }

/**
 * Without `top` the pointer stays in the flow and pushes the texts down; with it, it is taken out
 * of the flow and turned over.
 */
const Pointer = ({ left, top }: PointerProps) => (
  <View style={[styles.pointer, { left }, top !== undefined && [styles.pointerDown, { top }]]} />
)

/** Points at the customer's consumption under the bars, and at the subsidy's limit above them. */
export function Indicator({
  stages,
  totalRange,
  barsHeight,
  consumptionValue,
  consumptionUnit,
  amountValue,
  amountUnit,
  consumptionLimit,
  withoutAmountValue,
  label,
  onLimitLayout,
}: Props) {
  // While this is 0, `place` puts every pointer and text at the start of the bars.
  const [barWidth, setBarWidth] = useState(0)
  const [textWidth, setTextWidth] = useState(0)
  const [limitLayout, setLimitLayout] = useState(UNKNOWN)

  // The pointer is held over the bars first, because its text is placed from the result. For 212.5
  // of 425 on bars 400 wide, one stage passed, the pointer stands at 196.5 and a text 100 wide at
  // 106.5.
  const place = (value: number, width: number) => {
    const pointer = holdOverBars(getIndicatorPosition(value, stages, barWidth, totalRange), barWidth)
    return { pointer, text: holdTextOverBars(getTextPosition(pointer, width), width, barWidth) }
  }
  const consumption = place(consumptionValue, textWidth)
  const limit = consumptionLimit ? place(consumptionLimit, limitLayout.width) : undefined

  return (
    <View onLayout={({ nativeEvent }) => setBarWidth(nativeEvent.layout.width)}>
      <Pointer left={consumption.pointer} />
      <View
        style={[styles.texts, { left: consumption.text }]}
        onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
      >
        <Magnitude value={consumptionValue} unit={consumptionUnit} />
        {withoutAmountValue || consumptionValue <= 0 || amountValue === undefined ? null : (
          <Magnitude unitFirst value={amountValue} unit={amountUnit} />
        )}
        {label ? (
          <QVLabel colorTheme="accent" weight="bold" style={styles.label}>
            {label}
          </QVLabel>
        ) : null}
      </View>
      {limit && consumptionLimit ? (
        <>
          <View
            style={[
              styles.limit,
              { left: limit.text, top: -barsHeight - LIMIT_TEXT_GAP - limitLayout.height },
            ]}
            onLayout={({ nativeEvent }) => {
              // The height is needed twice: here to lift the text above the bars, and in the
              // parent to make room for it.
              setLimitLayout(nativeEvent.layout)
              onLimitLayout(nativeEvent.layout.height)
            }}
          >
            <Magnitude value={consumptionLimit} unit={consumptionUnit} />
            <QVLabel colorTheme="gray">Limite a subsidiar</QVLabel>
          </View>
          <Pointer left={limit.pointer} top={-barsHeight - LIMIT_POINTER_GAP} />
        </>
      ) : null}
    </View>
  )
}

/**
 * The borders of an empty box form the triangle: 5 + 5 wide and 10 high, which agrees with the
 * pointer width used in the geometry. `alignSelf` keeps the texts as wide as their content, so
 * that the measured width can centre them.
 */
const styles = StyleSheet.create({
  pointer: {
    width: 0,
    height: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderBottomWidth: 10,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
    borderBottomColor: '#A8A8A8',
  },
  pointerDown: { position: 'absolute', transform: [{ rotate: '180deg' }] },
  texts: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    alignSelf: 'flex-start',
    marginTop: 5,
    columnGap: 8,
  },
  label: { marginLeft: 4 },
  limit: { position: 'absolute', alignItems: 'center' },
})
