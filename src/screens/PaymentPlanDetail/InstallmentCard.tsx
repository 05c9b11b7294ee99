/*
 * Draws one installment of a plan as a card with two rows: number and amount above, dates and
 * status below. The card holds no state; it derives colours and icon from the status code, while
 * the words on the badge come from the separate status label. Configuration decides whether the
 * tooltip with the composition of the amount, the badge and its icon appear.
 */
import { StyleSheet, View } from 'react-native'

import { formatMoney } from '@app/components/formatting'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { INSTALLMENT_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { InstallmentsTooltip } from '@app/screens/PaymentPlanWorkflow/PlanDetail/InstallmentsTooltip'
import { getComposition } from '@app/screens/PaymentPlanWorkflow/PlanDetail/rows'
import type { Installment } from '@app/services/paymentPlansService'
import { capitalize } from '@common/text'
import { QVLabel, Surface } from '@kit'

import { getInstallmentDates } from './plan'

const {
  amountTooltip,
  badgeIcon,
  status: statusRow,
} = UtilityConfiguration.paymentPlan.paymentPlanDetail.installment

/**
 * Finished and approved look alike, and pending has a look of its own. Whatever else arrives falls
 * to the error colours, an undefined status included, so a new status has to be added here to look
 * different.
 */
function getLook(status?: string) {
  if (status === INSTALLMENT_STATUS.FINISHED || status === INSTALLMENT_STATUS.APPROVED) {
    return {
      backgroundColor: AppColors.semanticSuccess01,
      colorTheme: 'success' as const,
      icon: 'IconCircleCheck',
    }
  }
  return status === INSTALLMENT_STATUS.PENDING
    ? {
        backgroundColor: AppColors.semanticInformation01,
        colorTheme: 'information' as const,
        icon: 'IconClock',
      }
    : { backgroundColor: AppColors.semanticError01, colorTheme: 'error' as const, icon: 'IconClock' }
}

/** One installment: until when, how much, and whether it is paid. */
export function InstallmentCard({ installment }: { installment: Installment }) {
  const {
    details,
    installment_number: number,
    status,
    status_label: label,
    total_amount: total,
  } = installment
  // The icon is split off because it has a condition of its own, while the rest is spread into the
  // badge as it is. A status without a label keeps its colours but shows a dash and no icon.
  const { icon, ...look } = getLook(status)
  // Kept in a variable because it is also the condition: if the formatting gives an empty text,
  // the amount and its tooltip are both left out.
  const amount = formatMoney(total)
  return (
    <Surface style={styles.card} testID={`paymentPlan.installment.${number}`}>
      <View style={styles.row}>
        <QVLabel weight="semibold">{`${t('PaymentPlan:installmentNumber')} ${number}`}</QVLabel>
        {amount ? (
          <View style={styles.amount}>
            <QVLabel weight="semibold">{amount}</QVLabel>
            {amountTooltip.enabled ? (
              <InstallmentsTooltip tooltipInfo={getComposition(details, true)} />
            ) : null}
          </View>
        ) : null}
      </View>
      <View style={styles.row}>
        <View style={styles.dates}>
          {getInstallmentDates(installment).map((date) => (
            <QVLabel key={date} variant="small" colorTheme="gray">
              {date}
            </QVLabel>
          ))}
        </View>
        {statusRow.enabled ? (
          <StatusBadgeItem
            {...look}
            Icon={label && badgeIcon.enabled ? icon : undefined}
            styles={{ root: styles.badge }}
            value={label ? capitalize(label.toLowerCase()) : '-'}
          />
        ) : null}
      </View>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { gap: 4, paddingHorizontal: 16, paddingVertical: 12, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dates: { flex: 1 },
  badge: { alignSelf: 'center' },
})
