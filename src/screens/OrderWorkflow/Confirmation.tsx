/*
 * Shows the current order from the store as text, without a handler that would change it. Address,
 * products, payment method and benefit codes each become a Detail block, and the amounts
 * underneath are read from the summary details stored with the order. Placing the order is left to
 * the workflow, whose button stands outside this component.
 */
import { ScrollView, StyleSheet, View } from 'react-native'

import { AmountRow } from '@app/components/orders/AmountRow'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { DistanceBanner } from '@app/screens/OrderSummary/DistanceBanner'
import { useAppSelector } from '@app/store/hooks'
import { QVLabel, Surface } from '@kit'

/**
 * The text of a line is also its React key, so the lines within one block have to differ from each
 * other.
 */
const Detail = ({ label, lines }: { label: string; lines: readonly string[] }) => (
  <View style={styles.detail}>
    <QVLabel colorTheme="gray" weight="medium">
      {label}
    </QVLabel>
    {lines.map((line) => (
      <QVLabel key={line}>{line}</QVLabel>
    ))}
  </View>
)

/** The last look at an order before it is placed. */
export function Confirmation() {
  const order = useAppSelector((state) => state.order.currentOrder)
  const { address, benefits, payment_method, products, summary_details: details } = order
  // An undefined amount counts as 0, since toLocaleString cannot be called on undefined.
  const lines = products.map(({ amount = 0, name, quantity }) =>
    t('OrderWorkflow:nonEditableSummaryProduct', { name, quantity, price: amount.toLocaleString() }),
  )

  // Without benefits their whole block is left out, whereas a missing address or payment name
  // keeps its label above an empty line.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <DistanceBanner />
      <Surface elevation={2} style={styles.box}>
        <View style={[styles.heading, { backgroundColor: AppColors.actionNeutral01 }]}>
          <QVLabel colorTheme="accent" weight="medium">
            {t('OrderWorkflow:nonEditableSummaryDetails')}
          </QVLabel>
        </View>
        <Detail label={t('OrderWorkflow:nonEditableSummaryAddress')} lines={[address ?? '']} />
        <Detail label={t('OrderWorkflow:nonEditableSummaryProducts')} lines={lines} />
        <Detail
          label={t('OrderWorkflow:nonEditableSummaryPaymentMethod')}
          lines={[payment_method.name ?? '']}
        />
        {benefits.length > 0 ? (
          <Detail
            label={t('OrderWorkflow:nonEditableSummaryBenefits')}
            lines={benefits.map(({ benefit_code = '' }) => benefit_code)}
          />
        ) : null}
      </Surface>
      <AmountRow amount={details.original_amount} label={t('Orders:subTotal')} withSeparator={false} />
      <AmountRow amount={details.discount_amount} label={t('Orders:discounts')} withSeparator={false} />
      <AmountRow
        amount={details.payment_amount}
        label={t('Orders:total')}
        labelProps={{ weight: 'bold' }}
        valueProps={{ weight: 'bold' }}
        withSeparator={false}
      />
    </ScrollView>
  )
}

/**
 * The hidden overflow of the box cuts the coloured heading to its rounded corners.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  box: { gap: 16, paddingBottom: 16, borderRadius: 12, overflow: 'hidden' },
  heading: { padding: 16 },
  detail: { gap: 4, paddingHorizontal: 16 },
})
