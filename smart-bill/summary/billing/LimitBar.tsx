/*
 * Draws a consumption against a contracted limit: a sentence with both figures, a progress bar,
 * and a scale below it. The scale runs from 0 to the larger of the two figures, and the smaller
 * one is marked at its place in between. Both numbers come from the caller, while texts,
 * formatters and the bill's period come from the card's context.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, QVProgressBar, useTheme } from '@kit'

import { Help } from '../../components/Help'
import { getCurrentPeriod } from '../../record'
import { writeDay } from '../../writing'
import { useBillCard } from '../context'

const HEIGHT = 9

/** The consumption against what is contracted, for rates that have no stages. */
export function LimitBar({ consumption, limit }: { consumption: number; limit: number }) {
  // The limit has to be above 0, as it is divided by; RateCard takes it from getLimit, which
  // returns nothing else.
  const { bill, formatters, texts } = useBillCard()
  const { currentValueWithUnitLabel, maxValueWithUnitLabel, tooltipContent } = texts.billing.rate
  const { Palette } = useTheme()
  // The period's number serves as the month: 3 in 2024 is written from "2024-03-01", and the
  // format leaves out the year.
  const { number = '', year } = getCurrentPeriod(bill)
  const isOver = consumption > limit
  const write = (value: number) => String(formatters.numberFormatter(value))
  const marked = isOver ? limit : consumption
  // With 150 of 100, the mark says 100 and stands at 66.7%, and the scale ends at 150. With 50 of
  // 100, it says 50 at 50%, and the scale ends at 100. At 0, or exactly at the limit, the mark is
  // left out, as it would fall on an end label.
  const markedShare = isOver ? limit / consumption : consumption / limit
  return (
    <View style={styles.block}>
      <View style={styles.header}>
        <QVLabel style={styles.texts} variant="subtitle1">
          {currentValueWithUnitLabel?.({
            value: write(consumption),
            day: writeDay(`${year}-${String(number).padStart(2, '0')}-01`, 'D MMM'),
          })}{' '}
          <QVLabel colorTheme="gray" variant="small">
            {maxValueWithUnitLabel?.({ value: write(limit), detailLabel: 'contratada' })}
          </QVLabel>
        </QVLabel>
        <Help>{tooltipContent}</Help>
      </View>
      <QVProgressBar
        styles={{
          barContainer: { height: HEIGHT, borderRadius: HEIGHT, backgroundColor: Palette.light['04'] },
          progressBar: { borderRadius: HEIGHT, backgroundColor: Palette.accent['04'] },
          overheadBar: { fill: Palette.error['04'] },
        }}
        // Nothing consumed leaves all of it.
        value={consumption / limit || 1}
      />
      <View style={styles.labels}>
        <QVLabel colorTheme="gray" variant="xsmall">
          0
        </QVLabel>
        {marked > 0 && markedShare < 1 ? (
          <View style={[styles.mark, { left: `${markedShare * 100}%` }]}>
            <QVLabel colorTheme="gray" variant="xsmall">
              {write(marked)}
            </QVLabel>
          </View>
        ) : null}
        <QVLabel colorTheme="gray" variant="xsmall">
          {write(isOver ? consumption : limit)}
        </QVLabel>
      </View>
    </View>
  )
}

/**
 * Half of this is taken back as a negative margin, so the middle of the mark, not its left edge,
 * stands at the given share.
 */
const MARK_WIDTH = 60

const styles = StyleSheet.create({
  block: { gap: 4 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  texts: { flexShrink: 1 },
  labels: { flexDirection: 'row', justifyContent: 'space-between' },
  mark: { position: 'absolute', width: MARK_WIDTH, marginLeft: -MARK_WIDTH / 2, alignItems: 'center' },
})
