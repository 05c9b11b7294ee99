import { useNavigation, useRoute } from '@react-navigation/native'
import { useEffect } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { formatMoney } from '@app/components/formatting'
import { writeDate } from '@app/components/calendarDates'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TopBar } from '@app/navigation/TopBar'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { QVActionCard, QVButton, QVLabel, QVRoundView } from '@kit'

/** The customer's home: what the current account owes, and the way to pay it. */
export function Dashboard() {
  const navigation = useNavigation<AppNavigation>()
  const route = useRoute()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { lastBill, lastBillLoading } = useAppSelector((state) => state.bill)
  const clientNumber = account?.client_number

  useEffect(() => {
    if (clientNumber) void dispatch(billActions.getLastBill(clientNumber))
  }, [clientNumber, dispatch])

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content}>
      <TopBar route={route} />
      <QVRoundView>
        <View style={styles.cards}>
          <QVActionCard
            loading={lastBillLoading}
            title={t('BillsDetails:lastBill')}
            mainAction={
              lastBill ? () => navigation.navigate(ROUTES.BillDetails, { bill: lastBill }) : undefined
            }
          >
            <QVLabel variant="title3" weight="medium">
              {formatMoney(lastBill?.amount, true) || t('Base:noData')}
            </QVLabel>
            <QVLabel colorTheme="gray" variant="small">
              {writeDate(lastBill?.first_expiration_on, 'DD [de] MMMM')}
            </QVLabel>
          </QVActionCard>
          <QVButton
            colorTheme="primary"
            disabled={!account?.balance}
            size="large"
            onPress={() => dispatch(paymentActions.initPaymentFlow())}
          >
            {t('Base:pay')}
          </QVButton>
        </View>
      </QVRoundView>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  cards: { gap: 16, padding: 16 },
})
