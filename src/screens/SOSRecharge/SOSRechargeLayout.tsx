/*
 * Draws the emergency recharge as a card: up to three rows of figures, a button and, while no
 * recharge can be had, a help text. Everything comes in through props, so the component keeps no
 * state and starts no request itself. A press goes back to the caller through onRecharge, and the
 * caller's loading flag is handed to the wrapper around the card.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { Card } from '@app/components/Card'
import { t } from '@app/i18n'
import type { SOSRechargeInfo } from '@app/services/payments/types'
import { QVButton, QVLabel, QVLoading } from '@kit'

/**
 * Two-digit year and 24-hour clock: 5 March 2031 at 14:07:09 reads 05/03/31 14:07:09.
 */
const MOMENT = 'DD/MM/YY HH:mm:ss'

/**
 * The accessible flag makes a screen reader take label and value as one element. Only the label
 * may shrink, so a long one wraps instead of pushing the value off the row.
 */
const Row = ({ label, value }: { label: string; value: string }) => (
  <View accessible style={styles.row}>
    <QVLabel colorTheme="gray" style={styles.label}>
      {label}
    </QVLabel>
    <QVLabel colorTheme="gray" weight="semibold">
      {value}
    </QVLabel>
  </View>
)

const energy = (PowerAmount: number) => t('PrepaidPaymentSos:kwAmount', { PowerAmount })

type Props = { SOSRechargeInfo: SOSRechargeInfo; loading: boolean; onRecharge: () => void }

/** What the emergency recharge gives, what it leaves to be paid, and whether it can be asked for now. */
export function SOSRechargeLayout({ SOSRechargeInfo: info, loading, onRecharge }: Props) {
  // An empty result leaves out the date row, just as an amount of 0 or none leaves out its own.
  // The rows use a ternary with null because a bare 0 from && would be rendered as text outside a
  // text element, which React Native rejects.
  const nextDate = writeDate(info.next_available_date, MOMENT)
  return (
    <QVLoading loading={loading} style={styles.loading}>
      <Card style={styles.card}>
        <View style={styles.content}>
          <QVLabel>{t('PrepaidPaymentSos:description')}</QVLabel>
          <View style={styles.rows}>
            {info.energy_amount ? (
              <Row label={t('PrepaidPaymentSos:kwToCharge')} value={energy(info.energy_amount)} />
            ) : null}
            {info.accumulated_energy ? (
              <Row label={t('PrepaidPaymentSos:accumulatedEnergy')} value={energy(info.accumulated_energy)} />
            ) : null}
            {nextDate ? (
              <Row
                label={t('PrepaidPaymentSos:nextRecharge')}
                value={t('PrepaidPaymentSos:rechargeDate', { date: nextDate })}
              />
            ) : null}
          </View>
          <QVButton colorTheme="primary" size="large" disabled={info.available !== true} onPress={onRecharge}>
            {t('PrepaidPaymentSos:recharge')}
          </QVButton>
          {info.available === true ? null : (
            <QVLabel colorTheme="gray" style={styles.help}>
              {t('PrepaidPaymentSos:helpMessage')}
            </QVLabel>
          )}
        </View>
      </Card>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  card: { marginHorizontal: 16, marginVertical: 16 },
  content: { gap: 24 },
  rows: { gap: 12 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  label: { flexShrink: 1 },
  help: { textAlign: 'center' },
})
