/*
 * Draws the total in a raised row, or nothing at all when the tenant's showTotalAmount is off, so
 * a step can include it without a condition of its own. A falsy result of formatMoney becomes an
 * empty string before asLabel gets it.
 */
import { StyleSheet } from 'react-native'

import { asLabel, formatMoney } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVLabel, Surface } from '@kit'

/** What the card is about to pay, where the tenant wants it in sight. */
export const AmountToPay = ({ amount }: { amount?: number }) =>
  UtilityConfiguration.payment.parameters.showTotalAmount ? (
    <Surface elevation={2} style={styles.total}>
      <QVLabel>{t('PaymentWorkflow:totalToPay')}</QVLabel>
      <QVLabel variant="title3" weight="bold">
        {asLabel(formatMoney(amount) || '')}
      </QVLabel>
    </Surface>
  ) : null

const styles = StyleSheet.create({
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: 16,
    borderRadius: 12,
  },
})
