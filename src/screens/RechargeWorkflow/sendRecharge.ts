/*
 * Sends the payment of a prepaid recharge as a thunk. The account, the form and the user's e-mail
 * are taken from the store at dispatch, the typed amount is turned into a number, and the request
 * is awaited. On success the card is tracked first and the caller's onSuccess runs after that.
 */
import { getCardToPay } from '@app/components/payments/steps/form'
import { tellOutcome } from '@app/components/payments/steps/outcome'
import { trackCard } from '@app/components/payments/trackers'
import { readAmount } from '@app/components/payments/typedAmount'
import { PREPAID_RECHARGE } from '@app/config/constants'
import { t } from '@app/i18n'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { selectRechargeForm } from './form'

type Options = { isOpen: () => boolean; onSuccess: () => void }

/** Charges the card that is chosen now, with nothing of a card that was chosen before. */
export const sendRecharge =
  ({ isOpen, onSuccess }: Options): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The state is read once, so card, amount and account belong to the same moment even if the
    // store changes during the request.
    const state = getState()
    const { currentAccount } = state.account
    const card = getCardToPay(selectRechargeForm(state))
    // Without a card or an account nothing is charged: the promise still resolves, but onSuccess
    // is not called.
    if (!card || !currentAccount) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
      return
    }
    await dispatch(
      paymentActions.processPrepaidRecharge(
        {
          accountId: currentAccount.id,
          amount: readAmount(selectRechargeForm(state).amount),
          clientNumber: currentAccount.client_number,
          concept: PREPAID_RECHARGE,
          email: state.auth.currentUser?.email,
          meterPrepaidNumber: currentAccount.meter_prepaid_number ?? undefined,
          ...card,
        },
        {
          currentAccount,
          onSuccess: () => {
            trackCard(card)
            onSuccess()
          },
        },
      ),
    )
    // isOpen is a function so that it can be asked after the wait, when the steps may have been
    // closed.
    if (!isOpen()) dispatch(tellOutcome())
  }
