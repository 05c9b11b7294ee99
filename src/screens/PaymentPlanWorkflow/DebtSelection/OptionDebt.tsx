/*
 * Draws one debt as a row: period, issue date and label at the left, balance and an optional
 * message behind an icon at the right. It keeps no state and handles no press for choosing, so
 * ticking is left to the list that holds the row. Period, date and message are each left out when
 * the debt has none, while the label and the balance have a place in every row.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { formatMoney } from '@app/components/formatting'
import { TextTooltip } from '@app/components/TextTooltip'
import { t } from '@app/i18n'
import type { SelectedDebt } from '@app/services/payments/types'
import { formatPeriod } from '@common/collections'
import { QVIcon, QVLabel } from '@kit'

/** Two ids stand for something else than a bill. */
function debtLabel(id: string): string {
  // Both ids are matched exactly. Whatever else comes in is taken for a bill number and put into
  // the text as it is.
  if (id === 'saldo_total') return t('PaymentPlan:totalAmount')
  if (id === 'pago_inicial') return t('PaymentPlan:initialPayment')
  return t('PaymentPlan:billNumber', { bill: id })
}

/** A debt that can go into the plan. */
export function OptionDebt({ debt }: { debt: SelectedDebt }) {
  const { balance, debt_id: id, issued_on: issued, message, period } = debt
  const issueOn = writeDate(issued)
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        {period ? (
          <QVLabel weight="semibold">{t('PaymentPlan:period', { period: formatPeriod(period) })}</QVLabel>
        ) : null}
        {issueOn ? (
          <QVLabel variant="small" colorTheme="gray">
            {t('PaymentPlan:issueDate', { issueOn })}
          </QVLabel>
        ) : null}
        <QVLabel variant="small" colorTheme="gray">
          {debtLabel(id)}
        </QVLabel>
      </View>
      <View style={styles.amount}>
        <QVLabel variant="subtitle1" weight="semibold">
          {formatMoney(balance, true, true) || ''}
        </QVLabel>
        {message ? (
          <TextTooltip position="top" text={message}>
            <QVIcon name="IconInfoCircle" size={20} colorTheme="accent" />
          </TextTooltip>
        ) : null}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 8 },
  texts: { flex: 1, gap: 2 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
