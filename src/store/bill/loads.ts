/**
 * What is loaded of bills. A job can take more than a minute and the customer changes account meanwhile, so of
 * each target only the newest load writes what it brings; whoever waits is called back all the same.
 */
import { getMockedData, SmartCustomer } from '@app/demo'
import { t } from '@app/i18n'
import { billsService } from '@app/services/billService'
import { Polling } from '@app/services/polling'

import { getErrorMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { markdownFormat } from './markdown'
import { BILLS_TARGET, LAST_BILL_TARGET } from './targets'
import { actions, type Bill, type BillDetailsRecord, type RateStage, type SmartBill } from './types'

type Callbacks<Data = void> = { successCallback?: (data: Data) => void; failureCallback?: () => void }

const getBills =
  (
    accountId: number,
    {
      hideAlertHandler = false,
      successCallback,
    }: { hideAlertHandler?: boolean; successCallback?: (bills: Bill[]) => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = BILLS_TARGET
    const isNewest = beginRequest('bill/bills')
    dispatch({ type: actions.GET_BILLS, target, payload: { accountId } })
    const answer = await Polling.handle<{ bills?: Bill[] | null }>(billsService.getBills(accountId))

    if (answer.error) {
      if (!isNewest()) return
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_BILLS_FAILURE, target, payload: message })
      if (!hideAlertHandler) dispatch(snackbar.displayError(message))
      return
    }
    const bills = answer.data?.bills ?? []
    if (isNewest()) dispatch({ type: actions.GET_BILLS_SUCCESS, target, payload: bills })
    successCallback?.(bills)
  }

/** The cards show the failure themselves. */
const getLastBill =
  (clientNumber: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = LAST_BILL_TARGET
    const { accounts, currentAccount } = getState().account
    const account = [currentAccount, ...accounts].find((one) => one?.client_number === clientNumber)
    const isNewest = beginRequest('bill/lastBill')
    dispatch({ type: actions.GET_LAST_BILL, target })
    const answer =
      getMockedData(account?.id, true, SmartCustomer.LAST_BILL) ??
      (await Polling.handle<Bill>(billsService.getLastBill(clientNumber)))
    if (!isNewest()) return

    dispatch(
      answer.error
        ? {
            type: actions.GET_LAST_BILL_FAILURE,
            target,
            payload: getErrorMessage(answer.error, t('AccountOptions:billError')),
          }
        : { type: actions.GET_LAST_BILL_SUCCESS, target, payload: answer.data },
    )
  }

const getBillDetails =
  (externalId: string, { failureCallback }: { failureCallback?: () => void } = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'billDetails'
    const isNewest = beginRequest('bill/billDetails')
    dispatch({ type: actions.GET_BILL_DETAIL, target })
    const answer = await Polling.handle<BillDetailsRecord>(
      billsService.getBillDetails(externalId, getState().account.currentAccount?.client_number),
    )
    if (answer.error) {
      if (isNewest()) {
        dispatch({ type: actions.GET_BILL_DETAIL_FAILURE, target, payload: answer.error })
        dispatch(snackbar.displayError(getErrorMessage(answer.error, t('BillDetails:getBillDetailsFailure'))))
      }
      failureCallback?.()
      return
    }
    if (isNewest()) dispatch({ type: actions.GET_BILL_DETAIL_SUCCESS, target, payload: answer.data })
  }

const getSmartBill =
  (
    externalId: string | undefined,
    { successCallback, failureCallback }: Callbacks<SmartBill> = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'smartBill'
    const isNewest = beginRequest('bill/smartBill')
    dispatch({ type: actions.GET_SMART_BILL, target })
    const answer = await Polling.handle<SmartBill>(billsService.getSmartBill(externalId))
    if (answer.error) {
      if (isNewest()) {
        dispatch({ type: actions.GET_SMART_BILL_FAILURE, target, payload: answer.error })
        dispatch(
          snackbar.displayError(
            getErrorMessage(answer.error, t('SmartBillNewExperience:getSmartBillFailure')),
          ),
        )
      }
      failureCallback?.()
      return
    }
    if (isNewest()) dispatch({ type: actions.GET_SMART_BILL_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
  }

const getBillRateStages =
  (externalId: string, { failureCallback }: { failureCallback?: () => void } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'billRateStages'
    const isNewest = beginRequest('bill/billRateStages')
    dispatch({ type: actions.GET_BILL_RATE_STAGES, target })
    const answer = await Polling.handle<RateStage[]>(billsService.getBillRateStages(externalId))
    if (answer.error) {
      if (isNewest()) {
        dispatch({ type: actions.GET_BILL_RATE_STAGES_FAILURE, target, payload: answer.error })
        dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      }
      failureCallback?.()
      return
    }
    if (isNewest()) dispatch({ type: actions.GET_BILL_RATE_STAGES_SUCCESS, target, payload: answer.data })
  }

/** The questions about bills that the assistant suggests. */
const getSmartBillAIQuestions = (): AppThunk<Promise<void>> => async (dispatch) => {
  const target = 'smartBillAIQuestions'
  const isNewest = beginRequest('bill/smartBillAIQuestions')
  dispatch({ type: actions.GET_SMART_BILL_AI_QUESTIONS, target })
  const answer = await billsService.getSmartBillAIQuestions()
  if (!isNewest()) return

  if (!answer.ok) {
    const message = getErrorMessage(answer.data, t('SmartBillNewExperience:getSmartBillAIQuestionsFailure'))
    dispatch({ type: actions.GET_SMART_BILL_AI_QUESTIONS_FAILURE, target, payload: message })
    dispatch(snackbar.displayError(message))
    return
  }
  dispatch({ type: actions.GET_SMART_BILL_AI_QUESTIONS_SUCCESS, target, payload: answer.data })
}

/** What the words on a bill mean, for the account's rate. */
const getGlossaryData =
  (delinquency: boolean, normalizedRate?: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'glossaryData'
    const isNewest = beginRequest('bill/glossaryData')
    dispatch({ type: actions.GET_GLOSSARY_DATA, target })
    const answer = await billsService.getGlossaryData(delinquency, normalizedRate)
    if (!isNewest()) return

    if (!answer.ok) {
      const message = getErrorMessage(answer.data, t('App:glossaryDataFailure'))
      dispatch({ type: actions.GET_GLOSSARY_DATA_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    const sections = (answer.data?.sections ?? [])
      .filter(Boolean)
      .map((section) => ({ ...section, description: markdownFormat(section.description) }))
    dispatch({ type: actions.GET_GLOSSARY_DATA_SUCCESS, target, payload: { ...answer.data, sections } })
  }

export const loadActions = {
  getBills,
  getLastBill,
  getBillDetails,
  getSmartBill,
  getBillRateStages,
  getSmartBillAIQuestions,
  getGlossaryData,
}
