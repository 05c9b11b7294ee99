/** The first list of recharges: cards that open, and the ticket in a dialog. */
import { useState } from 'react'
import { FlatList, RefreshControl, ScrollView, StyleSheet, View } from 'react-native'

import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { Card } from '@app/components/Card'
import { NoResults } from '@app/components/NoResults'
import { getRechargeLines, writeMoment } from '@app/components/recharges/rows'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { IN_PROGRESS, PAYMENT_APPROVED_STATUS } from '@app/services/payments/constants'
import type { Recharge } from '@app/services/payments/types'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { Icon, QVButton, QVLabel, QVModal } from '@kit'

const ICON_SIZE = 24

function getStatusIcon({ status }: Recharge) {
  if (PAYMENT_APPROVED_STATUS.includes(String(status).toLowerCase())) {
    return { name: 'check-circle', color: AppColors.green }
  }
  if (status === IN_PROGRESS) return { name: 'info', color: AppColors.darkBlue }
  return { name: 'cancel', color: AppColors.red }
}

function PaymentStatus({ recharge }: { recharge: Recharge }) {
  const label = recharge.status_label || recharge.status
  return (
    <>
      {label ? (
        <QVLabel variant="small" dataTestId={TEST_IDS.paymentsHistory.paymentStatus}>
          {label}
        </QVLabel>
      ) : null}
      <Icon size={ICON_SIZE} {...getStatusIcon(recharge)} />
    </>
  )
}

const RechargeData = ({ recharge, onSeeTicket }: { recharge: Recharge; onSeeTicket: () => void }) => (
  <View style={styles.lines}>
    {getRechargeLines(recharge).map(({ title, value }) => (
      <View key={title} accessible>
        <QVLabel variant="small" colorTheme="gray">
          {title}
        </QVLabel>
        <QVLabel variant="small">{value}</QVLabel>
      </View>
    ))}
    <View style={styles.button}>
      <QVButton size="large" disabled={!recharge.ticket} onPress={onSeeTicket}>
        {t('RechargeHistory:seeTicket')}
      </QVButton>
    </View>
  </View>
)

export function RechargesHistory() {
  const dispatch = useAppDispatch()
  const { recharges, rechargesLoading } = useAppSelector((state) => state.payment)
  const [ticket, setTicket] = useState<string>()
  const refresh = () => void dispatch(paymentActions.deleteCurrentRecharges())
  const close = () => setTicket(undefined)

  if (rechargesLoading) return <HistorySkeletons withCollapsible withRightContent />
  if (recharges.length === 0) {
    return <NoResults message={t('RechargeHistory:messageNoRecharges')} onRefresh={refresh} />
  }
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <FlatList
        contentContainerStyle={styles.list}
        data={recharges}
        keyExtractor={({ transaction_code }, index) => transaction_code ?? String(index)}
        refreshControl={<RefreshControl refreshing={rechargesLoading} onRefresh={refresh} />}
        renderItem={({ item }) => (
          <Card
            collapsible
            iconStyle={{ color: AppColors.gray04 }}
            rightContent={<PaymentStatus recharge={item} />}
            title={writeMoment(item)}
            customTitleProps={{ variant: 'subtitle1' }}
          >
            <RechargeData recharge={item} onSeeTicket={() => setTicket(item.ticket)} />
          </Card>
        )}
      />
      <QVModal
        visible={ticket !== undefined}
        cancelButton={{ text: t('PaymentsHistory:back'), onPress: close }}
        onRequestClose={close}
      >
        <ScrollView bounces={false}>
          <QVLabel selectable>{ticket}</QVLabel>
        </ScrollView>
      </QVModal>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  list: { padding: 16 },
  lines: { gap: 12, paddingTop: 8 },
  button: { alignItems: 'flex-end' },
})
