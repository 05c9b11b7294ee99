/*
 * Draws past consumption as a row of bars that scrolls sideways. HistoryChart has formatPeriods
 * turn the periods into sorted items, finds the highest value among them and passes it to each
 * Column, so that all bars share one scale. Once the content has its size, the view jumps to the
 * newest period at the right end.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { QVLabel, useTheme } from '@kit'

import { Card } from '../../components/Card'
import { useSmartBill } from '../../context'
import type { BillPeriod } from '../../types'
import { formatPeriods, type HistoryChartItem } from './history'

const BARS_HEIGHT = 160
/** Narrower, the values would run into each other; the rest is scrolled to. */
const SMALLEST_COLUMN = 44

function Column({ item, highest }: { item: HistoryChartItem; highest: number }) {
  const { numberFormatter } = useSmartBill().config.formatters
  const { Palette } = useTheme()
  const { current, label, prevCurrent, value } = item
  const isMarked = current || prevCurrent
  // The bill's own period goes before the one of a year ago, and the remaining bars stay grey.
  const color = current ? Palette.accent['04'] : prevCurrent ? Palette.accent['02'] : Palette.light['04']
  const text = { colorTheme: isMarked ? 'accent' : 'gray', weight: isMarked ? 'bold' : undefined } as const
  // With a highest value of 400, a value of 100 gives a bar of 40 out of 160. A value of 1 would
  // give 0.4 and is raised to 2 so that it can still be seen. When the highest is 0 the division
  // is skipped and each bar gets 2.
  const height = highest > 0 ? Math.max((value / highest) * BARS_HEIGHT, 2) : 2
  return (
    <View accessible style={styles.column}>
      <QVLabel {...text} variant="xsmall">{`${numberFormatter(value)}`}</QVLabel>
      <View style={[styles.bar, { height, backgroundColor: color }]} />
      <View style={[styles.axis, { backgroundColor: Palette.light['04'] }]} />
      <QVLabel {...text} variant="xsmall">
        {label}
      </QVLabel>
    </View>
  )
}

/** The consumption of the last periods; this one and the same one a year before stand out. */
export function HistoryChart({ periods }: { periods?: readonly BillPeriod[] }) {
  const { texts } = useSmartBill().config
  const items = formatPeriods(periods)
  // The extra 0 is what an empty list yields; without it Math.max would return -Infinity.
  const highest = Math.max(...items.map(({ value }) => value), 0)
  // Used from onContentSizeChange, since the end of the content can't be scrolled to before its
  // width is known.
  const scroll = useRef<ScrollView>(null)
  return (
    <Card title={texts.chartTitle}>
      <ScrollView
        ref={scroll}
        horizontal
        contentContainerStyle={styles.columns}
        showsHorizontalScrollIndicator={false}
        // What the explanation is about stands at the end.
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
      >
        {items.map((item) => (
          <Column key={item.label} highest={highest} item={item} />
        ))}
      </ScrollView>
      <QVLabel colorTheme="gray" style={styles.caption} variant="small">
        {texts.chartXAxisLabel}
      </QVLabel>
    </Card>
  )
}

/**
 * The bar's negative margin cancels the column's gap of 4, so that it stands on the axis line.
 * Growing columns fill the card when there are few periods, and their smallest width makes the row
 * scroll when there are many.
 */
const styles = StyleSheet.create({
  columns: { flexGrow: 1, alignItems: 'flex-end' },
  column: { flex: 1, alignItems: 'center', gap: 4, minWidth: SMALLEST_COLUMN },
  bar: { width: 28, borderTopLeftRadius: 4, borderTopRightRadius: 4, marginBottom: -4 },
  axis: { alignSelf: 'stretch', height: 1 },
  caption: { textAlign: 'center' },
})
