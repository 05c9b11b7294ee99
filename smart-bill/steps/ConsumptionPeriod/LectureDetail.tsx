/*
 * Shows one meter reading in a card: its date, its mode and the state of the meter. LectureDetail
 * names the moment of the reading in the title and, for some final readings, adds a help that
 * explains how the value was obtained.
 */
import { StyleSheet, View } from 'react-native'

import { Card } from '../../components/Card'
import { Help } from '../../components/Help'
import { IconAndDetails } from '../../components/IconAndDetails'
import { useSmartBill } from '../../context'
import { getMeterState, READING_MOMENTS } from '../../record'
import type { ReadingPeriod } from '../../types'
import { writeDay } from '../../writing'

/**
 * Compared with the type after it has been put in capitals, so this has to stay in capitals too.
 */
const READ_ON_SITE = 'REAL'

/** What was read of the meter at one end of the period. */
export function LectureDetail({ reading }: { reading: ReadingPeriod }) {
  const { formatters, texts } = useSmartBill().config
  // Capitals make "real" and "REAL" count as the same, and they are also what the card displays as
  // the mode. A missing type stays undefined and gets no help.
  const mode = reading.type?.toUpperCase()
  // Each mode other than READ_ON_SITE picks the estimated text here, but the condition on action
  // lets it through only for 'EST'.
  const explanation = mode === READ_ON_SITE ? texts.realConsumptionTooltip : texts.estimatedConsumptionTooltip
  return (
    <Card
      // A remote reading is neither of the two that the explanations are about.
      action={
        reading.moment === READING_MOMENTS.FINAL && (mode === READ_ON_SITE || mode === 'EST') ? (
          <Help>{explanation}</Help>
        ) : undefined
      }
      title={`${texts.measureTitle} ${texts.ofPreposition} ${reading.moment}`}
    >
      <View style={styles.columns}>
        <View style={styles.column}>
          <IconAndDetails
            icon="ReadingDateIcon"
            mainText={writeDay(reading.date)}
            secondaryText={texts.readingDate}
          />
        </View>
        <View style={styles.column}>
          <IconAndDetails icon="ReadingTypeIcon" mainText={mode} secondaryText={texts.readingMode} />
        </View>
      </View>
      <IconAndDetails
        icon="MeterIcon"
        mainText={formatters.numberFormatter(getMeterState(reading))}
        secondaryText={texts.meterReading}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  column: { flexGrow: 1 },
})
