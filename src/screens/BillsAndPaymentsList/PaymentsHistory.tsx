/*
 * Asks for the payments of the current account in a layout effect, reads them back from the store
 * and lets draw choose between skeletons, a refusal, a message and the list. It follows the same
 * steps as the bills, but a refusal here is a plain message without a link to a form.
 */
import { useCallback, useLayoutEffect } from 'react'
import { StyleSheet, View } from 'react-native'

import { Banner } from '@app/components/bills/Banner'
import { HistorySkeletons } from '@app/components/bills/HistorySkeletons'
import { useShownAccount } from '@app/components/bills/useShownAccount'
import { NoResults } from '@app/components/NoResults'
import { t } from '@app/i18n'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'

import { PaymentsHistoryLayout } from './PaymentsHistoryLayout'

/** What was paid for the current account. */
export function PaymentsHistory() {
  const dispatch = useAppDispatch()
  const { account, isChanging } = useShownAccount()
  const { payments, paymentsError, paymentsLoading } = useAppSelector((state) => state.payment)

  const accountId = account?.id
  const isRefused = account?.can_manage_payments === false
  // Does nothing without an account, after a refusal or during a change of account. Once the
  // change ends, isChanging turns false, which makes a new load and so runs the effect for the new
  // account.
  const load = useCallback(() => {
    if (accountId !== undefined && !isRefused && !isChanging)
      void dispatch(paymentActions.getPayments(accountId))
  }, [accountId, dispatch, isChanging, isRefused])
  // Asked for before anything is drawn: the store may still hold another account's payments.
  useLayoutEffect(load, [load])

  const draw = () => {
    // paymentsLoading counts only if payments may be seen; otherwise a request begun for another
    // account could hide the refusal behind skeletons.
    if (isChanging || (paymentsLoading && !isRefused)) {
      return <HistorySkeletons withCollapsible withRightContent />
    }
    if (isRefused) return <NoResults message={t('PaymentsHistory:messageNotAuthorized')} />
    // An error is shown even if payments from an earlier load are still in the store.
    if (paymentsError || !account || payments.length === 0) {
      return (
        <NoResults
          colorTheme="error"
          CustomIcon="IconExclamationCircle"
          message={t(paymentsError ? 'PaymentsHistory:messageError' : 'PaymentsHistory:messageNoPayments')}
          onRefresh={load}
        />
      )
    }
    return <PaymentsHistoryLayout loading={paymentsLoading} paymentsList={payments} onRefresh={load} />
  }

  return (
    <View style={styles.screen}>
      <Banner />
      <View style={styles.screen}>{draw()}</View>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
