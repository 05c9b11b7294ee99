import { StyleSheet, View } from 'react-native'

import { CardItem } from '@app/components/CardItem'
import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { INSTALLMENT_STATUS } from '@app/config/statuses'
import { t } from '@app/i18n'
import { InstallmentsTooltip } from '@app/screens/PaymentPlanWorkflow/PlanDetail/InstallmentsTooltip'
import { getComposition } from '@app/screens/PaymentPlanWorkflow/PlanDetail/rows'
import type { Installment } from '@app/services/paymentPlansService'
import { capitalize } from '@common/text'
import { QVLabel } from '@kit'

import { getInstallmentInfo } from './plan'

const { badgeIcon, status: statusRow } = UtilityConfiguration.paymentPlan.paymentPlanDetail.installment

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
  const { status, status_label: label } = installment
  const { icon, ...look } = getLook(status)
  const line = { borderTopWidth: 1, borderTopColor: AppColors.light04 }
  return (
    <CardItem elevation={1} testID={`paymentPlan.installment.${installment.installment_number}`}>
      {getInstallmentInfo(installment).map(({ hasBreakdown, title, value }, index) => (
        <View key={title} style={[styles.row, index > 0 && line]}>
          <QVLabel variant="small" colorTheme="gray" weight="semibold">
            {title}
          </QVLabel>
          <View style={styles.value}>
            <QVLabel weight={hasBreakdown ? 'semibold' : 'regular'}>{value}</QVLabel>
            {hasBreakdown ? (
              <InstallmentsTooltip tooltipInfo={getComposition(installment.details, true)} />
            ) : null}
          </View>
        </View>
      ))}
      {statusRow.enabled ? (
        <View style={[styles.row, line]}>
          <QVLabel variant="small" colorTheme="gray" weight="semibold">
            {t('PaymentsHistory:paymentStatus')}
          </QVLabel>
          <StatusBadgeItem
            {...look}
            Icon={label && badgeIcon.enabled ? icon : undefined}
            styles={{ root: styles.badge }}
            value={label ? capitalize(label.toLowerCase()) : '-'}
          />
        </View>
      ) : null}
    </CardItem>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    minHeight: 40,
    paddingVertical: 6,
  },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  badge: { alignSelf: 'center' },
})
