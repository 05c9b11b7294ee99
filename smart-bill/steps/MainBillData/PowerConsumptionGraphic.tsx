/*
 * Compares the registered power with the purchased one, as a bar and as two values below it. The
 * three figures come from the same period through getTotalConsumption, and the alert message of
 * the exceeded one decides on the error look, the order of the values and the extra lines at the
 * end.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, QVProgressBar, useTheme } from '@kit'

import { AlertValue, LimitAlert } from '../../components/badges'
import { Card } from '../../components/Card'
import { Magnitude } from '../../components/Magnitude'
import { type StepProps, useSmartBill } from '../../context'
import { getCurrentPeriod, getTotalConsumption, POWER_TYPES } from '../../record'
import { stringOrDash } from '../../writing'

/** The registered power against the contracted one; nothing for a supply that is charged without it. */
export function PowerConsumptionGraphic({ bill }: StepProps) {
  const { texts } = useSmartBill().config
  const { Palette } = useTheme()
  const period = getCurrentPeriod(bill)
  const registered = getTotalConsumption(period, POWER_TYPES.REGISTERED)
  const purchased = getTotalConsumption(period, POWER_TYPES.PURCHASED)
  const exceeded = getTotalConsumption(period, POWER_TYPES.EXCEEDED)
  // One known value is enough to draw the card. A value of 0 counts as known, since the test is
  // for undefined.
  if (registered.value === undefined && purchased.value === undefined) return null

  // The message decides, not a comparison of the numbers, so the card shows an alert exactly when
  // the bill brings one.
  const isAlert = Boolean(exceeded.alert_message)
  const blocks = [
    { ...registered, colorTheme: isAlert ? 'error' : 'accent', title: texts.registered },
    { ...purchased, colorTheme: 'gray', title: texts.purchased },
  ]
  // The bar gets a ratio: 8 registered of 10 purchased gives 0.8, and 12 of 10 gives 1.2, past the
  // full bar. A purchased value of 0 or undefined gives 0, which avoids a division by zero.
  // toReversed returns a new array and leaves blocks as it was.
  return (
    <Card title={texts.power}>
      <QVProgressBar
        styles={{
          barContainer: { height: 10, borderRadius: 10, backgroundColor: Palette.light['04'] },
          progressBar: { borderRadius: 10, backgroundColor: Palette.accent['04'] },
          overheadBar: { fill: Palette.error['04'] },
        }}
        value={purchased.value ? (registered.value ?? 0) / purchased.value : 0}
      />
      <View style={styles.blocks}>
        {/* The larger value stands at the bar's end. */}
        {(isAlert ? blocks.toReversed() : blocks).map(({ colorTheme, title, unit, value }, index) => (
          <View key={title} style={index > 0 && styles.last}>
            <Magnitude colorTheme={colorTheme} unit={unit} value={value} />
            <QVLabel colorTheme="gray" variant="small">
              {title}
            </QVLabel>
          </View>
        ))}
      </View>
      {exceeded.alert_message ? (
        <>
          <AlertValue title={texts.exceeded}>
            {`${stringOrDash(exceeded.value)} ${stringOrDash(exceeded.unit)}`}
          </AlertValue>
          <LimitAlert>{exceeded.alert_message}</LimitAlert>
        </>
      ) : null}
    </Card>
  )
}

const styles = StyleSheet.create({
  blocks: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  last: { alignItems: 'flex-end' },
})
