/** Asked just before paying: whether what the customer is about to pay is still owed, as it was shown. */
import { UtilityConfiguration } from '@app/config'
import { AccountsService } from '@app/services/accountService'
import type { AccountDebtsAnswer, Debt } from '@app/services/accountTypes'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { owedAmount } from '@app/services/payments/payload'
import type { PaymentBillSource, PaymentRequestPayload } from '@app/services/payments/types'
import { Polling } from '@app/services/polling'

import { actionCreators as accountActions } from '../account/actions'
import type { AppThunk } from '../types'

/** Two debts that lack a barcode have nothing in common by that. */
const isSameDebt = (selected: PaymentBillSource, owed: Debt) =>
  (Boolean(selected.barcode) && owed.barcode === selected.barcode) ||
  owed.external_id === (selected.external_id ?? selected.id)

/** Whether every selected debt is still owed with the same amount. Without an answer none counts as owed. */
export async function isValidDebt(
  selected: readonly PaymentBillSource[],
  accountId: number | undefined,
): Promise<boolean> {
  if (accountId === undefined) return false
  const answer = await Polling.handle<AccountDebtsAnswer>(AccountsService.getAccountDebts(accountId))
  if (answer.error) return false
  const owed = answer.data?.debts ?? []
  return selected.every((debt) =>
    owed.some((held) => isSameDebt(debt, held) && owedAmount(held) === Number(debt.amount)),
  )
}

type Payment = Pick<PaymentRequestPayload, 'account_id' | 'concept' | 'total_amount' | 'bills'>

/** Balance by concept: the entry must still be shown, payable and of the same amount. */
export const verifyBalances =
  ({ account_id: accountId, concept, total_amount: total }: Payment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (accountId === undefined) return true
    await dispatch(accountActions.getCurrentBalance(accountId))
    const entry = getState().account.balance[accountId]?.find((held) => held.concept === concept)
    return !(entry?.is_visible && entry.is_payable && entry.amount === total)
  }

export const verifyDebts =
  ({ account_id: accountId, bills }: Payment): AppThunk<Promise<boolean>> =>
  async () =>
    !(await isValidDebt(bills, accountId))

/** True when the payment must not go ahead. */
export const isInvalidPayment =
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD
    ? verifyBalances
    : verifyDebts
