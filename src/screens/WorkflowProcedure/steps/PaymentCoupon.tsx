/*
 * Requests a coupon for the context's debts once the step is mounted, and shows how that goes. The
 * request is a store action, and the screen is drawn from the store's loading and error flags, not
 * from what the action returns. One button repeats the request and the other leaves for the
 * dashboard; both are disabled while it loads.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { StyleSheet } from 'react-native'

import { t, translate } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { AppNavigation } from '@app/navigation/params'
import { actionCreators as billActions } from '@app/store/bill/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, QVStatusMessage } from '@kit'

import { toItems, totalToPay } from '../debts'
import type { StepFormProps } from '../types'

const COUPON = { version: 'V2' } as const

/** The coupon with which the chosen debts are paid elsewhere; it downloads at once, and again when asked for. */
export function PaymentCoupon({ context, setFrame }: StepFormProps) {
  const { debts, payment_type: type = '' } = context
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const email = useAppSelector((state) => state.auth.currentUser?.email ?? '')
  const isLoading = useAppSelector((state) => state.bill.paymentCouponLoading)
  const hasFailed = useAppSelector((state) => Boolean(state.bill.paymentCouponError))
  // A ref outlasts renders without causing one. It limits the automatic download to one for as
  // long as the step stays mounted.
  const hasAsked = useRef(false)

  // The items and the total are derived from the same debts at the moment of the call, so a
  // repeated download uses the current context and email.
  const download = useCallback(() => {
    const coupon = { email, items: toItems(debts), total_amount: totalToPay(debts) }
    void dispatch(billActions.getPaymentCoupon(coupon, COUPON))
  }, [debts, dispatch, email])

  // A change of the debts or the email gives `download` a new identity and runs this effect again.
  // The ref then stops a second automatic request, while the button already has the new values.
  useEffect(() => {
    setFrame({ hidesNext: true })
    if (hasAsked.current) return
    hasAsked.current = true
    download()
  }, [download, setFrame])

  const isMade = !isLoading && !hasFailed
  // The payment type is part of the key: type `x` looks up paymentCouponSuccessMessage_x. An empty
  // advice draws no line, and the general message below stands alone.
  const advice = translate(`PaymentWorkflow:paymentCouponSuccessMessage_${type}`, '')
  return (
    <QVStatusMessage
      colorTheme={hasFailed ? 'error' : 'success'}
      description={isMade ? t('PaymentWorkflow:paymentCouponSuccessScreenSubtitle') : undefined}
      icon={hasFailed ? 'IconX' : 'IconCheck'}
      loading={isLoading}
      primaryAction={download}
      primaryActionProps={{ disabled: isLoading, Icon: 'IconDownload' }}
      primaryActionText={t('Base:download')}
      secondaryAction={() => goToDashboardWithCleanStack(navigation)}
      secondaryActionProps={{ disabled: isLoading }}
      secondaryActionText={t('Base:goToDashboard')}
      showBanner={false}
      title={couponTitle(isLoading, hasFailed)}
    >
      {isMade && advice ? <QVLabel style={styles.text}>{advice}</QVLabel> : null}
      {isMade ? (
        <QVLabel style={styles.text}>{t('PaymentWorkflow:paymentCouponSuccessMessage')}</QVLabel>
      ) : null}
    </QVStatusMessage>
  )
}

/** A coupon is no payment, and one that failed to come is no coupon. */
function couponTitle(isLoading: boolean, hasFailed: boolean): string {
  // Loading is asked first, so that during a retry the title tells of the running request even if
  // the error flag of the last one is still set.
  if (isLoading) return t('AdvanceDeposit:downloadLoading')
  return hasFailed ? t('Base:errorDownload') : t('PaymentWorkflow:paymentCouponSuccessScreenTitle')
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } })
