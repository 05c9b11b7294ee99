/** What the backend keeps of payments: histories, stored cards, card information, the emergency recharge. */
import { t } from '@app/i18n'
import { getFilteredStoredCards } from '@app/services/payments/payload'
import { paymentService } from '@app/services/paymentService'
import type { ErrorValue } from '@common/errors'

import { getErrorMessage, getSuccessMessage, isUnconfirmed } from '../messages'
import { abandon, asList, load, submit } from '../requests'
import type { AppThunk } from '../types'
import {
  actions,
  type PaymentHistoryItem,
  type Recharge,
  type SOSRechargeInfo,
  type StoredCard,
} from './types'

const getPayments = (accountId: number) =>
  load<PaymentHistoryItem[] | null>({
    type: actions.GET_PAYMENTS,
    target: 'payments',
    job: () => paymentService.getCurrentAccountPayments(accountId),
    toPayload: asList,
    isQuiet: true,
  })

const getCurrentRecharges = (accountId: number) =>
  load<Recharge[] | null>({
    type: actions.GET_RECHARGES,
    target: 'recharges',
    job: () => paymentService.getCurrentAccountRecharges(accountId),
    toPayload: asList,
    isQuiet: true,
  })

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
  failureCallback?: () => void
}

/** The user's stored cards; with an amount, those that may pay it. */
const getTokenizedCards = (amount?: number, { successCallback, failureCallback }: CardsOptions = {}) => {
  const filter = (answer: { tokens?: StoredCard[] } | null) =>
    getFilteredStoredCards(answer?.tokens ?? [], amount)
  return load<{ tokens?: StoredCard[] } | null>({
    type: actions.GET_TOKENIZED_CARDS,
    target: 'tokenizedCards',
    job: () => paymentService.getTokenizedCards(),
    toPayload: filter,
    onDone: (answer) => successCallback?.(filter(answer)),
    onFailure: failureCallback,
  })
}

const deleteTokenizedCard = (token: string) =>
  submit({
    type: actions.DELETE_TOKENIZED_CARD,
    target: 'deleteStoredCard',
    job: () => paymentService.deleteTokenizedCard(token),
    findDone: 'repeatable',
    done: 'FallbackCommonSuccess:default',
    reload: getTokenizedCards,
  })

const cardInfo = { type: actions.GET_CARD_INFO, target: 'cardInfo' }

/** The card's method by its first digits. A failure is silent: the customer chooses the card's type. */
const getCardInfo = (bin: string) =>
  load<{ payment_method?: string }>({
    ...cardInfo,
    job: () => paymentService.getCardInfo(bin),
    toFailure: (error) => error,
    isQuiet: true,
  })

/** Also makes a running lookup void: it is about a card that is gone. */
const clearCardInfo = (): AppThunk => (dispatch) => {
  abandon(cardInfo)
  dispatch({ type: actions.CLEAR_CARD_INFO })
}

const getSOSRechargeInfo = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const accountId = getState().account.currentAccount?.id
  if (accountId === undefined) return
  await dispatch(
    load<SOSRechargeInfo>({
      type: actions.GET_SOS_RECHARGE_INFO,
      target: 'SOSRechargeInfo',
      job: () => paymentService.getSOSRechargeInfo(accountId),
      toFailure: (error) => ({ message: getErrorMessage(error), accountId }),
    }),
  )
}

/** Asks for the emergency recharge; its screen shows the outcome in a dialog. */
const SOSRecharge = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const accountId = getState().account.currentAccount?.id
  if (accountId === undefined) return
  const explain = (error: ErrorValue) =>
    isUnconfirmed(error) ? t('RechargeWorkflow:unconfirmedRecharge') : getErrorMessage(error)
  await dispatch(
    submit<{ message?: string } | null>({
      type: actions.SOS_RECHARGE,
      target: 'SOSRecharge',
      job: () => paymentService.SOSRecharge(accountId),
      // The code comes with the answer alone.
      findDone: 'unknown',
      // A recharge that nothing tells of would be asked for again.
      toPayload: (answer) => ({ ...answer, message: getSuccessMessage(answer), accountId }),
      toFailure: (error) => ({ message: explain(error), accountId }),
      isQuiet: true,
    }),
  )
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
