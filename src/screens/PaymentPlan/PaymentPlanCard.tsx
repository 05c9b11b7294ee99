/*
 * Draws one payment plan as a pressable card: its title, creation date, remaining amount and a
 * footer that points to the detail. The plan arrives whole as a prop and nothing is kept here; a
 * press hands the plan's id back through the callback, so the parent decides where it leads.
 * Configuration adds the status badge and the number of installments together, while the theme
 * sets the elevation, the card style, the footer colour and how the amount is written.
 */
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { formatMoney, NumberWithSuperIndex } from '@app/components/formatting'
import { FormResponseBadge } from '@app/components/FormResponseBadge'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { PaymentPlan } from '@app/services/paymentPlansService'
import { QVIcon, QVLabel, Surface, Touchable } from '@kit'

type Props = {
  paymentPlan: PaymentPlan
  onGoToPlanDetail: (paymentPlanId: PaymentPlan['payment_plan_id']) => void
}

/**
 * Read once when the module loads. The same flag switches two separate places of the card, the
 * badge in the header and the line with the number of installments, so they appear or vanish
 * together.
 */
const { statusAndInstallments: isDetailed } = UtilityConfiguration.paymentPlan.paymentPlanCard

/**
 * The value comes as children rather than as a string, because the remaining amount may be drawn
 * either by a plain label or by NumberWithSuperIndex. It reads `styles` from further down, which
 * works because the body runs only when a card is drawn.
 */
const Fact = ({ children, title }: { children: React.ReactNode; title: string }) => (
  <View style={styles.fact}>
    <QVLabel variant="small" colorTheme="gray">
      {title}
    </QVLabel>
    {children}
  </View>
)

/** A plan of the account; a press opens its installments. */
export function PaymentPlanCard({ onGoToPlanDetail, paymentPlan }: Props) {
  // `left` is tested for truth before the theme's way of writing it is looked at, so a missing
  // amount or a numeric 0 ends as a dash in both variants. The creation date falls back to a dash
  // as well when writeDate gives null or undefined.
  const { created_at, installments, payment_plan_id: id, remaining_amount: left, status } = paymentPlan
  const { amountWithSuperIndex, elevation, paymentPlanCard, viewDetail } =
    AppTheme.paymentPlan.paymentPlanCard
  return (
    <Surface
      elevation={elevation}
      style={[styles.card, { backgroundColor: AppColors.white }, paymentPlanCard]}
    >
      <Touchable
        accessibilityRole="button"
        onPress={() => onGoToPlanDetail(id)}
        testID={`paymentPlan.card.${id}`}
      >
        <View style={styles.content}>
          <View style={styles.header}>
            <QVLabel variant="subtitle1" weight="semibold" style={styles.title}>
              {t('PaymentPlan:paymentPlanTitle', { id })}
            </QVLabel>
            {isDetailed ? (
              <FormResponseBadge status={status} statusLabel={paymentPlan.status_label ?? ''} />
            ) : null}
          </View>
          <View style={styles.facts}>
            <Fact title={t('PaymentPlan:dateOfGeneration')}>
              <QVLabel>{writeDate(created_at) ?? '-'}</QVLabel>
            </Fact>
            <Fact title={t('PaymentPlan:pendingPayment')}>
              {left && amountWithSuperIndex ? (
                <NumberWithSuperIndex variant="subtitle1" weight="semibold">
                  {left}
                </NumberWithSuperIndex>
              ) : (
                <QVLabel>{left ? formatMoney(left) : '-'}</QVLabel>
              )}
            </Fact>
          </View>
          {isDetailed ? <QVLabel>{t('PaymentPlan:numberOfInstallments', { installments })}</QVLabel> : null}
        </View>
        <View style={[styles.footer, { borderTopColor: AppColors.light04 }]}>
          <QVLabel colorTheme={viewDetail.colorTheme} weight="medium">
            {t('PaymentPlan:viewDetail')}
          </QVLabel>
          <QVIcon name="IconChevronRight" size={20} colorTheme={viewDetail.colorTheme} />
        </View>
      </Touchable>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  content: { gap: 12, padding: 16 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
  facts: { flexDirection: 'row', gap: 16 },
  fact: { flex: 1, gap: 4 },
  footer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 16,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
})
