/*
 * Draws a bill as a stack of cards: first the total with its due date and consumption, then one
 * card for each concept. All amounts pass through `Line` and `money`, so totals and single lines
 * are written alike. Most parts of the bill are optional, and a missing one leaves out its own
 * label or card without stopping the rest.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { formatMoney } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { SmartBill, SmartBillConcept } from '@app/services/billTypes'
import { QVLabel, Surface } from '@kit'

/**
 * Holds the two formatting flags in one place. The amount may be undefined and is passed on as it
 * is.
 */
const money = (amount?: number) => formatMoney(amount, true, true)

const Line = ({ amount, title, isTotal = false }: { amount?: number; title: string; isTotal?: boolean }) => (
  <View style={styles.line}>
    <QVLabel
      colorTheme={isTotal ? 'dark' : 'gray'}
      style={styles.text}
      weight={isTotal ? 'medium' : undefined}
    >
      {title}
    </QVLabel>
    <QVLabel weight={isTotal ? 'medium' : undefined}>{money(amount)}</QVLabel>
  </View>
)

/**
 * Without lines the card still shows its title, total and description.
 */
const Concept = ({ description, lines = [], title, total }: SmartBillConcept) => (
  <Surface style={styles.card}>
    <Line isTotal amount={total} title={title} />
    <QVLabel colorTheme="gray" variant="small">
      {description}
    </QVLabel>
    {lines.map((line, index) => (
      <Line key={index} amount={line.amount} title={line.title} />
    ))}
  </Surface>
)

/** What the disputed bill is made of, in the distributor's own words. */
export function BillExplanation({ bill }: { bill: SmartBill }) {
  // Three optional picks: the period marked current, within it the consumption of type `total`,
  // and the first expiration. No current period also means no consumption text.
  const period = bill.periods?.find(({ current }) => current)
  const consumption = period?.consumptions?.find(({ type }) => type === 'total')
  // Only the first expiration is shown; if its date can't be formatted, it is written as it came.
  const due = bill.expirations?.[0]
  return (
    <View style={styles.cards}>
      <Surface style={[styles.card, { backgroundColor: AppColors.actionAccent01 }]}>
        <Line isTotal amount={bill.detail?.total_amount} title={t('BillDetails:totalToPay')} />
        {due ? (
          <QVLabel colorTheme="gray" variant="small">
            {t('CommercialClaim:expiration', { date: writeDate(due.date, 'DD/MM/YYYY') ?? due.date })}
          </QVLabel>
        ) : null}
        {consumption ? (
          <QVLabel colorTheme="gray" variant="small">
            {`${consumption.magnitude}: ${consumption.value} ${consumption.unit}`}
          </QVLabel>
        ) : null}
      </Surface>
      {bill.detail?.concepts?.map((concept) => (
        <Concept key={concept.title} {...concept} />
      ))}
    </View>
  )
}

/**
 * `flexShrink` lets a long title wrap beside its amount instead of pushing it out of the row.
 */
const styles = StyleSheet.create({
  cards: { gap: 12 },
  card: { gap: 8, padding: 16, borderRadius: 8 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  text: { flexShrink: 1 },
})
