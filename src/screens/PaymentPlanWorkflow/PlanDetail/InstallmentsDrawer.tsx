/*
 * Lays out the installment schedule of a plan in a drawer that slides up over the screen. The rows
 * arrive already written as text by formatRows, so nothing is computed here but the layout: a line
 * of column titles, then one line per installment with the tooltip beside its amount. The parent
 * owns the open state; the drawer and its button only report through onClose.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'

import { DrawerTitle } from '@app/components/DrawerTitle'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVButton, QVDetailDrawer, QVLabel } from '@kit'

import { InstallmentsTooltip } from './InstallmentsTooltip'
import type { InstallmentScheduleRow } from './rows'

/**
 * Share of the window's height that the content may take: a window 800 high leaves it 720.
 */
const HEIGHT = 0.9
/**
 * The order must match the tuple in InstallmentScheduleRow, or figures would stand under the wrong
 * title. The texts are translated once, when the module loads, and they serve as React keys, so no
 * two may be equal.
 */
export const INSTALLMENTS_HEADER = [
  t('PaymentPlan:installmentN'),
  t('PaymentPlan:expirationDate'),
  t('PaymentPlan:amountInstalment'),
]

type Props = { data: readonly InstallmentScheduleRow[]; visible: boolean; onClose: () => void }

/** When each installment is due, and how much it is. */
export function InstallmentsDrawer({ data, onClose, visible }: Props) {
  const { height } = useWindowDimensions()
  // Goes on the installment lines but not on the titles. Shading is added at odd indexes, so the
  // second and fourth installments are tinted.
  const line = { borderTopWidth: 1, borderTopColor: AppColors.light04 }
  return (
    <QVDetailDrawer
      visible={visible}
      onClose={onClose}
      width="100%"
      header={<DrawerTitle title={t('PaymentPlan:installmentsDetail')} colorTheme="dark" />}
      styles={{ contentContainer: { maxHeight: height * HEIGHT } }}
      ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: null }}
    >
      <View style={styles.content} testID="paymentPlan.schedule">
        <QVLabel colorTheme="gray">{t('PaymentPlan:installmentsDetailSubtitle')}</QVLabel>
        <View style={styles.row}>
          {INSTALLMENTS_HEADER.map((title) => (
            <QVLabel key={title} variant="small" weight="bold" style={styles.cell}>
              {title}
            </QVLabel>
          ))}
        </View>
        {data.map(({ installment: [position, expires, amount], number, tooltipInfo }, index) => (
          <View
            key={number}
            style={[styles.row, line, index % 2 === 1 && { backgroundColor: AppColors.light02 }]}
          >
            <QVLabel style={styles.cell}>{position}</QVLabel>
            <QVLabel style={styles.cell}>{expires}</QVLabel>
            <View style={[styles.cell, styles.amount]}>
              <QVLabel weight="bold">{amount}</QVLabel>
              <InstallmentsTooltip tooltipInfo={tooltipInfo} />
            </View>
          </View>
        ))}
        <QVButton colorTheme="negative" variant="shadow" onPress={onClose} style={{ root: styles.button }}>
          {t('PaymentPlan:understood')}
        </QVButton>
      </View>
    </QVDetailDrawer>
  )
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingVertical: 12 },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingVertical: 8 },
  cell: { flex: 1, textAlign: 'center' },
  amount: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, flexGrow: 1.4 },
  button: { alignSelf: 'flex-end', marginTop: 16 },
})
