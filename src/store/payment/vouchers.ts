/** Interbanking payment vouchers, validated, created and deleted. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { PAYMENT_STRATEGIES } from '@app/services/payments/constants'
import { paymentService } from '@app/services/paymentService'
import { Polling } from '@app/services/polling'
import { ERROR_CODES, existsErrorCode } from '@common/errors'

import { actionCreators as alertActions } from '../alert/actions'
import { type AskingScreen, leaveScreen } from '../askingScreen'
import { getErrorMessage, getSuccessMessage } from '../messages'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { actions, type InterbankingVoucher, type VoucherItem } from './types'

const target = 'interbankingVoucher'
const isByConcept = () =>
  UtilityConfiguration.payment.parameters.balances.strategy === PAYMENT_STRATEGIES.BALANCE_FORWARD

type ValidationOptions = {
  goToNextStep?: () => void
  goToPrevStep?: () => void
  items?: readonly VoucherItem[]
}

const getInterbankingVoucher =
  (
    screen: AskingScreen,
    balanceType: string,
    balanceAmount: number,
    clientNumber: string,
    { goToNextStep, goToPrevStep, items = [] }: ValidationOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState, navigation) => {
    if (getState().payment.interbankingVoucherLoading) return
    dispatch({ type: actions.GET_INTERBANKING_VOUCHER, target })
    const answer = await Polling.handle<InterbankingVoucher>(
      isByConcept()
        ? paymentService.getInterbankingVoucherBalance({
            client_number: clientNumber,
            balance_type: balanceType,
          })
        : paymentService.getInterbankingVoucherOpen({ client_number: clientNumber, items }),
    )
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.GET_INTERBANKING_VOUCHER_FAILURE, target, payload: message })
      if (existsErrorCode(ERROR_CODES.UNPROCESSABLE_ENTITY, answer.error)) {
        leaveScreen(screen)
        dispatch(
          alertActions.show({
            title: t('Interbanking:modalTitle'),
            message: t('Interbanking:modalBody'),
            statusType: 'info',
          }),
        )
        return
      }
      dispatch(snackbar.displayError(message))
      goToPrevStep?.()
      return
    }
    const payload = { ...answer.data, balance_amount: balanceAmount, balance_type: balanceType }
    dispatch({ type: actions.GET_INTERBANKING_VOUCHER_SUCCESS, target, payload })
    if (goToNextStep) goToNextStep()
    else navigation.navigate(ROUTES.Interbanking)
  }

const createInterbankingVoucher =
  (
    _screen: AskingScreen,
    clientNumber: string,
    balanceType: string,
    balanceAmount: number,
    payerCuit: string,
    onCreated?: () => void,
    items: readonly VoucherItem[] = [],
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (getState().payment.interbankingVoucherLoading) return
    dispatch({ type: actions.CREATE_INTERBANKING_VOUCHER, target })
    const answer = await Polling.handle<InterbankingVoucher>(
      isByConcept()
        ? paymentService.createInterbankingVoucherBalance({
            client_number: clientNumber,
            payer_cuit: payerCuit,
            balance_amount: balanceAmount,
            balance_type: balanceType,
          })
        : paymentService.createInterbankingVoucherOpen({ payer_cuit: payerCuit, items }),
    )
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.CREATE_INTERBANKING_VOUCHER_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    dispatch({ type: actions.CREATE_INTERBANKING_VOUCHER_SUCCESS, target, payload: answer.data })
    onCreated?.()
  }

const deleteInterbankingVoucher =
  (screen: AskingScreen, debtIdentifier: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: actions.DELETE_INTERBANKING_VOUCHER, target })
    const answer = await Polling.handle<InterbankingVoucher>(
      paymentService.deleteInterbankingVoucher(debtIdentifier),
    )
    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.DELETE_INTERBANKING_VOUCHER_FAILURE, target, payload: message })
      dispatch(snackbar.displayError(message))
      return
    }
    leaveScreen(screen)
    dispatch({ type: actions.DELETE_INTERBANKING_VOUCHER_SUCCESS, target, payload: answer.data })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
  }

export const voucherActions = {
  getInterbankingVoucher,
  createInterbankingVoucher,
  deleteInterbankingVoucher,
  clearInterbankingVoucher: () => ({ type: actions.CLEAR_INTERBANKING_VOUCHER }),
  hideInterbankingModal: () => ({ type: actions.HIDE_INTERBANKING_MODAL }),
}
