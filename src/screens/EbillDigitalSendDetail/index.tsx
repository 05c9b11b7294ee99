/*
 * Shows the details of one sent digital bill as rows of a label and a value. The bill comes whole
 * from the route parameters, so nothing is loaded here; formatInvoice turns it into rows and the
 * view draws them in that order.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { DATE_FORMATS } from '@app/components/dates'
import { asLabel, formatMoney } from '@app/components/formatting'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import type { SentDigitalBill } from '@app/services/billTypes'
import { formatPeriod } from '@common/collections'
import { QVLabel } from '@kit'

declare module '@app/navigation/params' {
  interface RouteParams {
    EbillDigitalSendDetail: { invoice: SentDigitalBill }
  }
}

/**
 * The translated label doubles as the React key of its row, so no two labels may be equal. The
 * period uses formatPeriod's default format, while the sending date asks for day, month and year.
 */
const formatInvoice = ({ amount, email, external_id, period, sent_at }: SentDigitalBill) => [
  { text: t('SendDigitalInvoice:amountDetail'), value: asLabel(formatMoney(amount)) },
  { text: t('SendDigitalInvoice:emailDetail'), value: email },
  { text: t('SendDigitalInvoice:externalIdDetail'), value: external_id },
  { text: t('SendDigitalInvoice:periodDetail'), value: formatPeriod(period) },
  {
    text: t('SendDigitalInvoice:sentDateDetail'),
    value: formatPeriod(sent_at, DATE_FORMATS.DAY_MONTH_YEAR),
  },
]

/** One digital bill that was sent by e-mail. */
export const EbillDigitalSendDetail = ({ route }: ScreenProps<'EbillDigitalSendDetail'>) => (
  <ScrollView contentContainerStyle={styles.rows}>
    {formatInvoice(route.params.invoice).map(({ text, value }) => (
      <View key={text} accessible>
        <QVLabel colorTheme="gray">{text}</QVLabel>
        <QVLabel selectable weight="semibold">
          {value}
        </QVLabel>
      </View>
    ))}
  </ScrollView>
)

const styles = StyleSheet.create({ rows: { gap: 16, padding: 24 } })
