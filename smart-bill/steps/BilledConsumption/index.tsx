/*
 * Shows how a period's consumption is divided among its settlements. BilledConsumption takes the
 * current period from the bill, draws one card for the whole of it and then one card per item of
 * getSettlementItems, each joined to what stands above by a connector. Both kinds of card read the
 * period's active energy total, which the settlement cards set beside their own share. The
 * isCurrent flag of an item governs its icon, its colours and the sentence in its tag.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, QVStatus, SeparatorBar, Surface, useTheme } from '@kit'

import { Card } from '../../components/Card'
import { Magnitude } from '../../components/Magnitude'
import { type StepProps, useSmartBill } from '../../context'
import {
  ENERGY_TYPES,
  getCurrentPeriod,
  getSettlementItems,
  getTotalConsumption,
  isBimonthly,
  type SettlementItem,
} from '../../record'
import type { BillPeriod } from '../../types'
import { DASH, stringOrDash, writeDay } from '../../writing'

/**
 * Used for both sides of the icon. A connector comes to 72 in height: two lines of 16, this 24,
 * two gaps of 4, and 4 of padding above and below.
 */
const ICON_SIZE = 24

/**
 * Partial, since the fields of a period may be absent; the cards write DASH or a fallback instead
 * of counting on them.
 */
type PeriodProps = { period: Partial<BillPeriod> }

/** The whole period, which the settlements below divide. */
function ConsumptionInfoCard({ period }: PeriodProps) {
  const { texts } = useSmartBill().config
  const { number, settlements, year } = period
  const { unit, value } = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
  // The square brackets mark texts.of as literal text in the date format. If it were "de", the
  // format would be "DD [de] MMM"; without the brackets its letters could be read as date tokens.
  const writeEnd = (date?: string) => stringOrDash(writeDay(date, `DD [${texts.of}] MMM`))
  return (
    <Card>
      <View style={styles.center}>
        <QVLabel variant="subtitle1" weight="semibold">
          {isBimonthly(period) && number && year ? `${texts.bimester} ${number} ${texts.of} ${year}` : DASH}
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {`${writeEnd(settlements?.start_date)} ${texts.to} ${writeEnd(settlements?.end_date)} (${stringOrDash(settlements?.total_settlements_days)} ${texts.days})`}
        </QVLabel>
      </View>
      <SeparatorBar />
      <View style={styles.row}>
        <QVLabel>{`${texts.consumption}:`}</QVLabel>
        <Magnitude unit={unit} value={value} />
      </View>
    </Card>
  )
}

/** One settlement, and on which bill its consumption stands. */
function SettlementInfoCard({ item, period }: PeriodProps & { item: SettlementItem }) {
  const { assets, config } = useSmartBill()
  const { formatters, texts } = config
  const { Palette } = useTheme()
  const { days, isCurrent, number, unit, value } = item
  // These describe the whole period, whereas number and days belong to the one settlement. Number
  // 1 with a total_settlements of 2 is written as 1 of 2, and a missing total as 0. A number or a
  // count of days that is missing or 0 gives DASH for the whole phrase.
  const { total_settlements, total_settlements_days } = period.settlements ?? {}
  // The total of the period, not of the settlement: it follows the settlement's own value as
  // "value of total". With 120 in this settlement and 300 in the period, the strip reads 120 of
  // 300.
  const total = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
  const Icon = isCurrent ? assets.MiniCheck : assets.TimeIcon
  // Matters only for a settlement that is not the current one. Of two settlements, the first gets
  // the text about the last bill while the second is current, and the second gets the text about
  // not being billed while the first is current.
  const other = number === 1 ? texts.consumptionIncludedInLastBill : texts.consumptionNotBilled
  // Shared by the settlement's title, the calendar icon and the tag, so that the three change
  // together.
  const colorTheme = isCurrent ? 'accent' : 'gray'
  const line = { backgroundColor: Palette.light['05'] }
  return (
    <>
      <View style={styles.connector}>
        <View style={[styles.line, line]} />
        <Icon height={ICON_SIZE} width={ICON_SIZE} />
        <View style={[styles.line, line]} />
      </View>
      <Surface style={[styles.card, { borderColor: isCurrent ? Palette.accent['04'] : Palette.light['04'] }]}>
        <View style={styles.info}>
          <QVLabel colorTheme="gray" variant="small">
            {texts.billing}
          </QVLabel>
          <QVLabel colorTheme={colorTheme} variant="subtitle1" weight="semibold">
            {number ? `${texts.settlement} ${number} ${texts.of} ${total_settlements ?? 0}` : DASH}
          </QVLabel>
          <View style={styles.days}>
            <QVIcon colorTheme={colorTheme} name="IconCalendarEvent" size={18} />
            <QVLabel variant="small">
              {days ? `${days} ${texts.of} ${stringOrDash(total_settlements_days)} ${texts.days}` : DASH}
            </QVLabel>
          </View>
        </View>
        <View
          style={[
            styles.row,
            styles.info,
            { backgroundColor: isCurrent ? Palette.accent['04'] : Palette.gray['04'] },
          ]}
        >
          <QVLabel colorTheme="light" weight="semibold">{`${texts.consumption}:`}</QVLabel>
          <View style={styles.days}>
            <Magnitude colorTheme="light" unit={unit} value={value} />
            <QVLabel colorTheme="light" variant="small">
              {`${texts.of} ${stringOrDash(formatters.numberFormatter(total.value))} ${stringOrDash(total.unit)}`}
            </QVLabel>
          </View>
        </View>
      </Surface>
      <QVStatus
        withoutIcon
        labelProps={{ colorTheme, variant: 'small', weight: 'medium' }}
        style={TAG}
        variant={isCurrent ? 'accent' : 'light'}
        shade={isCurrent ? '01' : '04'}
      >
        {isCurrent ? texts.consumptionIncluded : other}
      </QVStatus>
    </>
  )
}

/** Which part of a period's consumption this bill charges, and which one another bill does. */
export function BilledConsumption({ bill }: StepProps) {
  const period = getCurrentPeriod(bill)
  // A period without its current part renders nothing at all, not even the card of the whole
  // period.
  if (!period.current) return null
  // The number of a settlement is its React key, so the items of one bill need different numbers.
  return (
    <View style={styles.step}>
      <ConsumptionInfoCard period={period} />
      {getSettlementItems(bill).map((item) => (
        <SettlementInfoCard key={item.number} item={item} period={period} />
      ))}
    </View>
  )
}

const TAG = { container: { alignSelf: 'center', marginTop: 8, borderRadius: 20 } } as const

/**
 * The card hides its overflow because the coloured strip at its foot would otherwise cover the
 * rounded corners.
 */
const styles = StyleSheet.create({
  step: { width: '100%' },
  center: { alignItems: 'center' },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  connector: { alignItems: 'center', gap: 4, paddingVertical: 4 },
  line: { width: 2, height: 16 },
  card: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  info: { gap: 4, padding: 16 },
  days: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
})
