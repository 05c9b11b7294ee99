import { isStoredCard, REMEMBERED_CARD, SECURITY_CODE_FIELD } from '@app/components/payments/steps/form'
import { tellOutcome } from '@app/components/payments/steps/outcome'
import { PREPAID_RECHARGE } from '@app/config/constants'
import { t } from '@app/i18n'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { actionCreators as paymentActions } from '@app/store/payment/actions'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { AppThunk } from '@app/store/types'

import { readAmount, RECHARGE_AMOUNT_FIELD, selectRechargeValue } from './amount'

type Options = { isOpen: () => boolean; onSuccess: () => void }

/** Charges the card that is chosen now, with nothing of a card that was chosen before. */
export const sendRecharge =
  ({ isOpen, onSuccess }: Options): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState()
    const { currentAccount } = state.account
    const card: unknown = selectRechargeValue(state, REMEMBERED_CARD)
    if (!isStoredCard(card) || !currentAccount) {
      dispatch(snackbar.displayError(t('PaymentWorkflow:noPaymentMethodsAvailable')))
      return
    }
    await dispatch(
      paymentActions.processPrepaidRecharge(
        {
          accountId: currentAccount.id,
          amount: readAmount(selectRechargeValue(state, RECHARGE_AMOUNT_FIELD)),
          clientNumber: currentAccount.client_number,
          concept: PREPAID_RECHARGE,
          email: state.auth.currentUser?.email,
          meterPrepaidNumber: currentAccount.meter_prepaid_number ?? undefined,
          payment_method: card.payment_method,
          rememberedCard: card,
          securityCode: selectRechargeValue(state, SECURITY_CODE_FIELD),
        },
        {
          currentAccount,
          onSuccess: () => {
            void eventMultitracking(analyticsEvents.PAYMENT_WITH_REMEMBERED_CARD)
            onSuccess()
          },
        },
      ),
    )
    if (!isOpen()) dispatch(tellOutcome())
  }
