/*
 * Gathers the current account's balance, message, error and loading state from the store for both
 * looks of the card, and hands out the two actions they share. It also keeps the analytics
 * properties in step with the account and balance. Paying starts the payment flow; retrying picks
 * its request by the tenant's payment strategy.
 */
import { useEffect } from 'react'

import { numberFormatter } from '@app/i18n/numbers'
import {
  ACCOUNT_ID,
  analyticsEvents,
  BALANCE,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  mixpanelRegisterSuperProperties,
  ORVEL,
} from '@app/services/analytics'
import { balanceSelector, canPaySelector, messageSelector } from '@app/store/account/balance'
import { UtilityConfiguration } from '@app/config'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as paymentActions } from '@app/store/payment/actions'

import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { INVALID_AMOUNT } from './amount'

/** What both generations of the card show of the current account, and the way to pay. */
export function useAccountStatus() {
  const dispatch = useAppDispatch()
  const { flowId, flowUserId, userId } = useTrackedSession()
  const account = useAppSelector((state) => state.account.currentAccount)
  const balanceError = useAppSelector((state) => state.account.balanceError)
  // One flag for five loads, so the card keeps its skeleton until the last of them ends.
  const loading = useAppSelector(
    ({ account: state }) =>
      state.loadingGetAccount ||
      state.loadingGetAccounts ||
      state.alertsLoading ||
      state.balanceLoading ||
      state.changeAccountAndViewLoading,
  )
  // Turns undefined into null, because the cards and the amount helpers test for null alone.
  const balance = useAppSelector(balanceSelector) ?? null
  const isPayableBalance = useAppSelector(canPaySelector)
  const message = useAppSelector(messageSelector)

  // Runs again only when the account's id or the balance changes, not on every store update. With
  // no account, the id is registered as a dash.
  useEffect(() => {
    mixpanelRegisterSuperProperties({
      [BALANCE]: numberFormatter(balance).format('$0,00.00'),
      [ACCOUNT_ID]: account?.id ?? INVALID_AMOUNT,
    })
  }, [account?.id, balance])

  const pay = () => {
    eventMultitracking(analyticsEvents.INTENCION_DE_GENERAR_PAGO, {
      [ORVEL]: generateDataForOrvelEvent(flowId, userId, flowUserId),
      [MIXPANEL]: mixpanelDynamicData(),
    })
    dispatch(paymentActions.initPaymentFlow())
  }

  /** Asks for the balance once more, where the tenant keeps it. */
  const retry = () => {
    // With open items the balance is refreshed by loading the account itself; with any other
    // strategy it has a request of its own.
    const isInRecord =
      UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.OPEN_ITEM
    void dispatch(
      isInRecord
        ? accountActions.getCurrentAccount(account?.id, { afterPayment: true })
        : accountActions.getBalance(true),
    )
  }

  return { account, balance, balanceError, isPayableBalance, loading, message, pay, retry }
}
