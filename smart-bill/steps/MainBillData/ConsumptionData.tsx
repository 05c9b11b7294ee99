/*
 * Shows the bill's consumption, either through ConsumptionCard or in a card of its own, as a
 * validator decides for the bill. The card built here has a row of boxes, one for each settlement
 * item, above a line with the period's total and its number of days. With temporalyDisabled the
 * boxes are left out, and the period is named by its end date instead of by writeShortPeriod.
 */
import { StyleSheet, View } from 'react-native'

import { QVLabel, useTheme } from '@kit'

import { Card } from '../../components/Card'
import { Label } from '../../components/Label'
import { Magnitude } from '../../components/Magnitude'
import { usePeriodWord } from '../../components/Period'
import { type StepProps, useSmartBill } from '../../context'
import {
  ENERGY_TYPES,
  getCurrentPeriod,
  getSettlementItems,
  getTotalConsumption,
  type SettlementItem,
} from '../../record'
import { stringOrDash, writeDay, writeShortPeriod } from '../../writing'
import { ConsumptionCard } from './ConsumptionCard'

/**
 * The current settlement is set apart by its colours alone. Its style comes last in the array, so
 * its border colour replaces the light one given before it.
 */
function SettlementBox({ item }: { item: SettlementItem }) {
  const { texts } = useSmartBill().config
  const { Palette } = useTheme()
  const { days, isCurrent, number, unit, value } = item
  // Item 2 gets the remaining label and every other number the past one, so item 1 reads as past.
  // This matters just for an item that isn't current, since isCurrent is tested first where the
  // label is written.
  const other = number === 2 ? texts.remainingConsumptionInSettlement : texts.pastConsumptionInSettlement
  return (
    <View
      style={[
        styles.box,
        { borderColor: Palette.light['04'] },
        isCurrent && { backgroundColor: Palette.accent['01'], borderColor: Palette.accent['04'] },
      ]}
    >
      <Magnitude colorTheme={isCurrent ? 'accent' : 'dark'} unit={unit} value={value} />
      <Label colorTheme="gray" variant="small">
        {days ? `${texts.inPreposition} ${days} ${texts.days}` : undefined}
      </Label>
      <QVLabel
        colorTheme={isCurrent ? 'accent' : 'gray'}
        variant="small"
        weight={isCurrent ? 'semibold' : undefined}
      >
        {isCurrent ? texts.currentConsumptionInSettlement : other}
      </QVLabel>
    </View>
  )
}

/** What was consumed: in the bill's only settlement, or in each one that the period is divided into. */
export function ConsumptionData({ bill, temporalyDisabled }: StepProps) {
  const { formatters, texts, validators } = useSmartBill().config
  const periodWord = usePeriodWord()
  // Both hooks stand above this return because React needs the same hooks in the same order on
  // every render, and the validator's answer can change with the bill.
  if (validators.showPowerConsumptionData(bill)) return <ConsumptionCard bill={bill} />

  const period = getCurrentPeriod(bill)
  const { value, unit } = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
  // A period without settlements leaves both undefined instead of making the destructuring throw.
  const { end_date, total_settlements_days } = period.settlements ?? {}
  const name = temporalyDisabled ? stringOrDash(writeDay(end_date, 'MM/YY')) : writeShortPeriod(period)
  return (
    <Card title={texts.consumptionTitle}>
      {temporalyDisabled ? null : (
        <View style={styles.boxes}>
          {getSettlementItems(bill).map((item) => (
            <SettlementBox key={item.number} item={item} />
          ))}
        </View>
      )}
      <View style={styles.total}>
        <QVLabel colorTheme="gray" variant="small">{`${periodWord(period)} ${name}:`}</QVLabel>
        <QVLabel variant="small" weight="semibold">
          {`${stringOrDash(formatters.numberFormatter(value))} ${stringOrDash(unit)} ${texts.inPreposition} ${stringOrDash(total_settlements_days)} ${texts.days}`}
        </QVLabel>
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 8 },
  box: { flex: 1, gap: 2, padding: 12, borderWidth: 1, borderRadius: 8 },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    gap: 4,
  },
})
