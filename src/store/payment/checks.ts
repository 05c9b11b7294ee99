/** Asked just before paying: whether what the customer is about to pay is still owed, as it was shown. */
import { UtilityConfiguration } from '@app/config'
import { t, type TextKey } from '@app/i18n'
import { AccountsService } from '@app/services/accountService'
import type { AccountDebtsAnswer, Debt } from '@app/services/accountTypes'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { owedAmount } from '@app/services/payments/payload'
import type { PaymentBillSource, PaymentRequestPayload } from '@app/services/payments/types'
import { Polling } from '@app/services/polling'
import { AppError } from '@common/errors'

import { actionCreators as accountActions } from '../account/actions'
import { CLIENT_ERROR, getErrorMessage } from '../messages'
import type { AppThunk } from '../types'

/** Two debts that lack a barcode have nothing in common by that. */
const isSameDebt = (selected: PaymentBillSource, owed: Debt) =>
  (Boolean(selected.barcode) && owed.barcode === selected.barcode) ||
  owed.external_id === (selected.external_id ?? selected.id)

/** A debt that became not payable since it was shown is being paid elsewhere. */
const isOwed = (selected: PaymentBillSource, held: Debt) =>
  isSameDebt(selected, held) && held.payable !== false && owedAmount(held) === Number(selected.amount)

/**
 * Whether every selected debt is still owed with the same amount. Fails with the reason when nobody could be
 * asked: nothing is paid then, and the customer must not take the debts for outdated.
 */
export async function isValidDebt(
  selected: readonly PaymentBillSource[],
  accountId: number | undefined,
): Promise<boolean> {
  if (accountId === undefined) return false
  const answer = await Polling.handle<AccountDebtsAnswer>(AccountsService.getAccountDebts(accountId))
  if (answer.error) throw new AppError(getErrorMessage(answer.error))
  const owed = answer.data?.debts ?? []
  return selected.every((debt) => owed.some((held) => isOwed(debt, held)))
}

type Payment = Pick<PaymentRequestPayload, 'account_id' | 'concept' | 'total_amount' | 'bills'>

/** Balance by concept: the entry must still be shown, payable and of the same amount. What was held says nothing. */
export const verifyBalances =
  ({ account_id: accountId, concept, total_amount: total }: Payment): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (accountId === undefined) return true
    await dispatch(accountActions.getCurrentBalance(accountId))
    const { balance, balanceError } = getState().account
    if (balanceError) throw new AppError(getErrorMessage(balanceError))
    const entry = balance[accountId]?.find((held) => held.concept === concept)
    return !(entry?.is_visible && entry.is_payable && entry.amount === total)
  }

export const verifyDebts =
  ({ account_id: accountId, bills }: Payment): AppThunk<Promise<boolean>> =>
  async () =>
    !(await isValidDebt(bills, accountId))

/** True when the payment must not go ahead. */
const isInvalidPayment =
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD
    ? verifyBalances
    : verifyDebts

/** What keeps a payment from being sent, as the answer that it gets instead. */
export const refuse = (reason: unknown) => ({
  error: { errors: [{ message: getErrorMessage(reason) }], problem: CLIENT_ERROR },
})

/** Nothing when what the customer is about to pay is still owed as it was shown. */
export const getRefusal =
  (
    payment: Payment,
    outdated: TextKey = 'App:isStillPayableError',
  ): AppThunk<Promise<ReturnType<typeof refuse> | undefined>> =>
  async (dispatch) => {
    try {
      return (await dispatch(isInvalidPayment(payment))) ? refuse(t(outdated)) : undefined
    } catch (failure) {
      return refuse(failure)
    }
  }
