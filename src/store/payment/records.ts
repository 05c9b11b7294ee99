/** What the backend keeps of payments: histories, stored cards, card information, the emergency recharge. */
import { t } from '@app/i18n'
import { getFilteredStoredCards } from '@app/services/payments/payload'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import type { ErrorValue } from '@common/errors'

import { getErrorMessage, getSuccessMessage, isUnconfirmed } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import {
  actions,
  type PaymentHistoryItem,
  type Recharge,
  type SOSRechargeInfo,
  type StoredCard,
} from './types'

const getPayments =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'payments'
    const isNewest = beginRequest('payment/payments')
    dispatch({ type: actions.GET_PAYMENTS, target })
    const answer = await Polling.handle<PaymentHistoryItem[]>(
      paymentService.getCurrentAccountPayments(accountId),
    )
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_PAYMENTS_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.GET_PAYMENTS_SUCCESS, target, payload: answer.data ?? [] })
  }

const getCurrentRecharges =
  (accountId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'recharges'
    const isNewest = beginRequest('payment/recharges')
    dispatch({ type: actions.GET_RECHARGES, target })
    const answer = await Polling.handle<Recharge[]>(paymentService.getCurrentAccountRecharges(accountId))
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_RECHARGES_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.GET_RECHARGES_SUCCESS, target, payload: answer.data ?? [] })
  }

/** Empties the list and loads it again. */
const deleteCurrentRecharges =
  (accountId?: number): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.DELETE_CURRENT_RECHARGES })
    const id = accountId ?? getState().account.currentAccount?.id
    if (id !== undefined) await dispatch(getCurrentRecharges(id))
  }

type CardsOptions = {
  successCallback?: (cards: StoredCard[]) => void
  failureCallback?: (error: ErrorValue) => void
}

/** The user's stored cards; with an amount, those that may pay it. */
const getTokenizedCards =
  (amount?: number, { successCallback, failureCallback }: CardsOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'tokenizedCards'
    // Asked with another amount, the list holds other cards.
    const isNewest = beginRequest('payment/tokenizedCards')
    dispatch({ type: actions.GET_TOKENIZED_CARDS, target })
    const answer = await Polling.handle<{ tokens?: StoredCard[] }>(paymentService.getTokenizedCards())
    if (!isNewest()) return
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_TOKENIZED_CARDS_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      failureCallback?.(answer.error)
      return
    }
    const cards = getFilteredStoredCards(answer.data?.tokens ?? [], amount)
    dispatch({ type: actions.GET_TOKENIZED_CARDS_SUCCESS, target, payload: cards })
    successCallback?.(cards)
  }

const deleteTokenizedCard =
  (token: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'deleteStoredCard'
    dispatch({ type: actions.DELETE_TOKENIZED_CARD, target })
    const answer = await Polling.handle<{ message?: string }>(paymentService.deleteTokenizedCard(token))
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.DELETE_TOKENIZED_CARD_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.DELETE_TOKENIZED_CARD_SUCCESS, target, payload: answer.data })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
    await dispatch(getTokenizedCards())
  }

/** The card's method by its first digits. A failure is silent: the customer chooses the card's type. */
const getCardInfo =
  (bin: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'cardInfo'
    const isNewest = beginRequest('payment/cardInfo')
    dispatch({ type: actions.GET_CARD_INFO, target })
    const answer = await Polling.handle<{ payment_method?: string }>(paymentService.getCardInfo(bin))
    if (!isNewest()) return
    if (answer.error) dispatch({ type: actions.GET_CARD_INFO_FAILURE, target, payload: answer.error })
    else dispatch({ type: actions.GET_CARD_INFO_SUCCESS, target, payload: answer.data })
  }

/** Also makes a running lookup void: it is about a card that is gone. */
const clearCardInfo = (): AppThunk => (dispatch) => {
  abandonRequest('payment/cardInfo')
  dispatch({ type: actions.CLEAR_CARD_INFO })
}

const getSOSRechargeInfo = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const accountId = getState().account.currentAccount?.id
  if (accountId === undefined) return
  const target = 'SOSRechargeInfo'
  const isNewest = beginRequest('payment/SOSRechargeInfo')
  dispatch({ type: actions.GET_SOS_RECHARGE_INFO, target })
  const answer = await Polling.handle<SOSRechargeInfo>(paymentService.getSOSRechargeInfo(accountId))
  if (!isNewest()) return
  if (answer.error) {
    const message = getErrorMessage(answer.error)
    dispatch({ type: actions.GET_SOS_RECHARGE_INFO_FAILURE, target, payload: { message, accountId } })
    dispatch(snackbar.displayError(message))
    return
  }
  dispatch({ type: actions.GET_SOS_RECHARGE_INFO_SUCCESS, target, payload: answer.data })
}

/** Asks for the emergency recharge; its screen shows the outcome in a dialog. */
const SOSRecharge = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { account, payment } = getState()
  const accountId = account.currentAccount?.id
  if (accountId === undefined || payment.SOSRechargeLoading) return
  const target = 'SOSRecharge'
  dispatch({ type: actions.SOS_RECHARGE, target })
  const answer = await Polling.handle<{ message?: string }>(paymentService.SOSRecharge(accountId))
  if (answer.error) {
    const message = isUnconfirmed(answer.error)
      ? t('RechargeWorkflow:unconfirmedRecharge')
      : getErrorMessage(answer.error)
    dispatch({ type: actions.SOS_RECHARGE_FAILURE, target, payload: { message, accountId } })
    return
  }
  // A recharge that nothing tells of would be asked for again.
  const payload = { ...answer.data, message: getSuccessMessage(answer.data), accountId }
  dispatch({ type: actions.SOS_RECHARGE_SUCCESS, target, payload })
}

export const recordActions = {
  getPayments,
  getCurrentRecharges,
  deleteCurrentRecharges,
  getTokenizedCards,
  deleteTokenizedCard,
  getCardInfo,
  clearCardInfo,
  getSOSRechargeInfo,
  SOSRecharge,
  cleanSOSRecharge: () => ({ type: actions.CLEAN_SOS_RECHARGE }),
}
