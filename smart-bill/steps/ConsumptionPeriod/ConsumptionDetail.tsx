/*
 * Sets out the consumption of the current period as a sum on paper: the final meter reading, the
 * initial one with a minus before it, a bar, and the result. ConsumptionDetail reads each meter
 * state through getReadingPeriod and getMeterState, but takes the result from the period's
 * recorded total. The heading gives the period and its dates, with the length in days.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, SeparatorBar } from '@kit'

import { Card } from '../../components/Card'
import { Label } from '../../components/Label'
import { Magnitude } from '../../components/Magnitude'
import { usePeriodWord } from '../../components/Period'
import { type StepProps, useSmartBill } from '../../context'
import {
  ENERGY_TYPES,
  getCurrentPeriod,
  getMeterState,
  getReadingPeriod,
  getTotalConsumption,
  READING_MOMENTS,
} from '../../record'
import { stringOrDash, writeDay, writeShortPeriod } from '../../writing'

/** Written as a subtraction: what the meter showed at the end, less what it showed at the start. */
export function ConsumptionDetail({ bill }: StepProps) {
  const { formatters, texts } = useSmartBill().config
  const periodWord = usePeriodWord()
  const period = getCurrentPeriod(bill)
  // Without settlements the three values are undefined, and stringOrDash decides what the heading
  // shows in their place.
  const { end_date, start_date, total_settlements_days: days } = period.settlements ?? {}
  // Not worked out from the two readings above it, so the figures agree only as far as the bill's
  // own data does.
  const total = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
  // The final reading comes first because the rows are read from top to bottom as a subtraction.
  // With readings of 1500 and 1200 the card shows 1500, then 1200 with the minus. The moment both
  // selects the reading and serves as the row's key.
  const states = [
    { title: texts.finalReading, moment: READING_MOMENTS.FINAL, sign: '' },
    { title: texts.initialReading, moment: READING_MOMENTS.INITIAL, sign: '− ' },
  ]
  return (
    <Card>
      <View style={styles.header}>
        <QVLabel
          variant="subtitle1"
          weight="semibold"
        >{`${periodWord(period)} ${writeShortPeriod(period)}`}</QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {`${stringOrDash(writeDay(start_date))} - ${stringOrDash(writeDay(end_date))} (${stringOrDash(days)} ${texts.days})`}
        </QVLabel>
      </View>
      {states.map(({ moment, sign, title }) => (
        <View key={moment} style={styles.row}>
          <QVLabel colorTheme="gray">{title}</QVLabel>
          <Label weight="medium">
            {`${sign}${stringOrDash(formatters.numberFormatter(getMeterState(getReadingPeriod(bill, moment))))}`}
          </Label>
        </View>
      ))}
      <SeparatorBar />
      <View style={styles.row}>
        <QVLabel colorTheme="accent" style={styles.total} weight="semibold">
          {texts.currentPeriodConsumption}
        </QVLabel>
        <Magnitude unit={total.unit} value={total.value} variant="title1" />
      </View>
    </Card>
  )
}

/**
 * The label of the total may shrink and wrap, which leaves room for the large figure beside it.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  total: { flexShrink: 1 },
})
