/*
 * Draws the stages as a row of bars with a pointer and the consumption's value below. The geometry
 * functions answer in shares from 0 to 1, which are multiplied here by the measured width. Sizes
 * are known after layout, so the first render works with zeros and the onLayout handlers bring the
 * right positions with a second one.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVLabel, useTheme } from '@kit'

import { Magnitude } from '../../components/Magnitude'
import { useSmartBill } from '../../context'
import type { RateStage } from '../../types'
import { getIndicatorPosition, getStageShares } from './geometry'

/**
 * Half the pointer's width: its two side borders make it 16 wide, so moving it left by 8 puts its
 * tip on the position.
 */
const POINTER = 8

type Props = { value: number; unit?: string; rateStages: readonly RateStage[] }

/** The rate's stages of consumption as bars, with the bill's consumption under them. */
export function RateStagesGraph({ value, unit, rateStages }: Props) {
  const { texts } = useSmartBill().config
  const { Palette } = useTheme()
  const [width, setWidth] = useState(0)
  const [textWidth, setTextWidth] = useState(0)
  // One share per stage, in the same order, used as flexGrow. With a flexBasis of 0 the widths
  // follow the shares and not the length of the names.
  const shares = getStageShares(rateStages)
  const position = getIndicatorPosition(value, rateStages) * width
  // Centres the text under the pointer but keeps it inside the row. With a width of 300 and a text
  // of 80, position 20 gives -20, raised to 0, and position 290 gives 250, lowered to 220. The
  // outer maximum also gives 0 for a text wider than the row.
  const textLeft = Math.max(Math.min(position - textWidth / 2, width - textWidth), 0)
  return (
    <View onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View style={styles.stages}>
        {rateStages.map(({ group, sub_rate_stages }, index) => (
          <View key={group} style={[styles.stage, { flexGrow: shares[index] }]}>
            {rateStages.length > 1 ? (
              <QVLabel colorTheme="gray" style={styles.group} variant="xsmall">
                {String(group)}
              </QVLabel>
            ) : null}
            <View style={styles.bars}>
              {sub_rate_stages.map(({ category, color, name }) => (
                <View key={category} style={[styles.bar, { backgroundColor: color || Palette.accent['04'] }]}>
                  <QVLabel colorTheme="light" numberOfLines={1} variant="small" weight="semibold">
                    {name}
                  </QVLabel>
                </View>
              ))}
            </View>
          </View>
        ))}
      </View>
      <View style={[styles.pointer, { left: position - POINTER, borderBottomColor: Palette.accent['04'] }]} />
      <View
        style={[styles.value, { left: textLeft }]}
        onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
      >
        <Magnitude unit={unit} value={value} />
        <QVLabel colorTheme="accent" variant="small" weight="medium">
          {texts.indicatorLabel}
        </QVLabel>
      </View>
    </View>
  )
}

/**
 * The bars of a stage share its width equally, as getIndicatorPosition assumes. The pointer is a
 * box without size whose bottom border shows as a triangle between two transparent ones. Without
 * flex-start the value would stretch to the full row, and its measured width would no longer be
 * the text's.
 */
const styles = StyleSheet.create({
  stages: { flexDirection: 'row', gap: 2 },
  stage: { flexBasis: 0, gap: 4 },
  group: { textAlign: 'center' },
  bars: { flexDirection: 'row', gap: 1 },
  bar: { flex: 1, height: 33, alignItems: 'center', justifyContent: 'center' },
  pointer: {
    width: 0,
    height: 0,
    marginTop: 4,
    borderLeftWidth: POINTER,
    borderRightWidth: POINTER,
    borderBottomWidth: POINTER,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  value: { alignSelf: 'flex-start', alignItems: 'center' },
})
