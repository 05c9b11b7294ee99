/*
 * Shows the energy of the current period in one of two forms, chosen by
 * showActiveReactiveComparison. In the short form ConsumptionCard puts the active energy beside
 * the title; in the long one PowerConsumptionData fills the card with active and reactive energy
 * side by side, followed by an alert if the record has one. The count of days is decided
 * separately and can follow either form.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, useTheme } from '@kit'

import { AlertValue, LimitAlert } from '../../components/badges'
import { Card } from '../../components/Card'
import { Magnitude } from '../../components/Magnitude'
import { type StepProps, useSmartBill } from '../../context'
import {
  ENERGY_TYPES,
  getCurrentConsumption,
  getCurrentPeriod,
  getTotalConsumption,
  POWER_FACTORS,
} from '../../record'
import { stringOrDash } from '../../writing'

/** Active and reactive energy, and what the distributor says about their ratio. */
function PowerConsumptionData({ bill }: StepProps) {
  // Renamed because a name that begins with "use" is taken for a React hook by linters; here it is
  // called as a check on the bill.
  const { useCosinePhi: readsCosine } = useSmartBill().config.validators
  const { Palette } = useTheme()
  const period = getCurrentPeriod(bill)
  // The chosen name is both the key for the lookup and the title of the alert.
  const factorName = readsCosine(bill) ? POWER_FACTORS.COSINE_PHI : POWER_FACTORS.TANGENT_PHI
  // The message comes with the power factor, not with the energies. Its presence alone turns the
  // reactive column to the error colour and brings up the factor with the alert, so a factor
  // without a message is not shown.
  const { alert_message, value: factor } = getTotalConsumption(period, factorName)
  const columns = [
    { name: ENERGY_TYPES.ACTIVE, colorTheme: 'accent' },
    { name: ENERGY_TYPES.REACTIVE, colorTheme: alert_message ? 'error' : 'dark' },
  ]
  return (
    <>
      <View style={styles.columns}>
        {columns.map(({ name, colorTheme }, index) => {
          // The name of the energy type finds the total and is also printed as the label under it.
          const { unit, value } = getTotalConsumption(period, name)
          return (
            <View
              key={name}
              style={[styles.column, index > 0 && [styles.second, { borderColor: Palette.light['04'] }]]}
            >
              <Magnitude colorTheme={colorTheme} unit={unit} value={value} />
              <QVLabel colorTheme="gray" variant="small">
                {name}
              </QVLabel>
            </View>
          )
        })}
      </View>
      {alert_message ? (
        <>
          <AlertValue title={factorName}>{stringOrDash(factor)}</AlertValue>
          <LimitAlert>{alert_message}</LimitAlert>
        </>
      ) : null}
    </>
  )
}

/** What this bill charges of the consumption. */
export function ConsumptionCard({ bill }: StepProps) {
  const { texts, validators } = useSmartBill().config
  const period = getCurrentPeriod(bill)
  // This is the current consumption, while the two columns of the long form read the period's
  // total, so the two forms may show different figures for active energy.
  const { unit, value } = getCurrentConsumption(period, ENERGY_TYPES.ACTIVE)
  const isCompared = validators.showActiveReactiveComparison(bill)
  return (
    <Card
      action={isCompared ? undefined : <Magnitude unit={unit} value={value} />}
      title={texts.consumptionTitle}
    >
      {isCompared ? <PowerConsumptionData bill={bill} /> : null}
      {validators.showConsumptionDays(bill) ? (
        <View style={styles.days}>
          <QVLabel colorTheme="gray">{texts.consumptionDays}</QVLabel>
          <QVLabel colorTheme="accent">{stringOrDash(period.settlements?.total_settlements_days)}</QVLabel>
        </View>
      ) : null}
    </Card>
  )
}

/**
 * Both columns take equal widths; the second alone has the border and padding that separate them.
 */
const styles = StyleSheet.create({
  columns: { flexDirection: 'row' },
  column: { flex: 1, gap: 2 },
  second: { paddingLeft: 16, borderLeftWidth: 1 },
  days: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
})
