/** Digital vouchers, and whatever else a gateway keeps for the customer: listing, reading, adding and handing over. */
import { analyticsEvents } from '@app/services/analytics'
import { SUCCESS } from '@app/services/analytics/vocabulary'
import { orderService, type StoredPaymentMethod, type StoredPaymentMethods } from '@app/services/orderService'
import { Polling } from '@app/services/polling'
import type { ErrorValue } from '@common/errors'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { trackUserEvent } from '../userEvents'
import { mergeStoredPaymentMethods } from './mappers'
import { actions, type Outcome } from './types'

type PageOptions = {
  /** Adds the page to those that are loaded, instead of replacing them. */
  paginated?: boolean
  page?: number
  page_size?: number
  filters?: Record<string, string[]>
  /** Gets this page alone. */
  successCallback?: (page: StoredPaymentMethods) => void
  /** Also when a newer request has taken this one's place. */
  failureCallback?: () => void
}

const getStoredPaymentMethods =
  (
    gateway: string,
    { failureCallback, paginated = false, successCallback, ...query }: PageOptions = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'storedPaymentMethods'
    const isNewest = beginRequest('order/storedPaymentMethods')
    dispatch({ type: actions.GET_STORED_PAYMENT_METHODS, target })
    const answer = await Polling.handle<StoredPaymentMethods>(
      orderService.getStoredPaymentMethods(gateway, query),
    )
    // A list of other filters, or of another gateway, must not be mixed with the one that is shown.
    if (!isNewest()) {
      failureCallback?.()
      return
    }

    if (answer.error) {
      dispatch({ type: actions.GET_STORED_PAYMENT_METHODS_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      failureCallback?.()
      return
    }
    const { stored_payment_methods: previous } = getState().order.storedPaymentMethods
    const payload = paginated
      ? mergeStoredPaymentMethods({ data: answer.data, page: query.page ?? 1, previous })
      : answer.data
    dispatch({ type: actions.GET_STORED_PAYMENT_METHODS_SUCCESS, target, payload })
    successCallback?.(answer.data)
  }

type Kept = { gateway: string; id: string }

/** Reads one of them, a voucher as it can be used at the current address. */
const getStoredPaymentMethod =
  (
    { gateway, id }: Kept,
    {
      failureCallback,
      successCallback,
    }: { successCallback?: (method: StoredPaymentMethod) => void; failureCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'storedPaymentMethod'
    const isNewest = beginRequest('order/storedPaymentMethod')
    dispatch({ type: actions.GET_STORED_PAYMENT_METHOD, target })
    const { premise_external_id: premiseId } = getState().address.currentAddress
    const answer = await Polling.handle<StoredPaymentMethod>(
      orderService.getStoredPaymentMethod({ gateway, id, premiseId }),
    )
    if (!isNewest()) return

    if (answer.error) {
      dispatch({ type: actions.GET_STORED_PAYMENT_METHOD_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GET_STORED_PAYMENT_METHOD_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
  }

type VoucherEvent = Parameters<typeof trackUserEvent>[0]

/** How a change of a voucher went. */
const track = (event: VoucherEvent, data: Record<string, unknown>, success: boolean, message: string) =>
  trackUserEvent(event, {
    data: { ...data, message, success },
    properties: { ...data, [SUCCESS]: success },
  })

/** Adds a voucher by its code, which is a secret: only the backend gets it. */
const addVoucher =
  (
    { code, gateway }: { gateway: string; code: string },
    {
      failureCallback,
      successCallback,
    }: { successCallback?: (outcome: Outcome) => void; failureCallback?: (error: ErrorValue) => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'addVoucher'
    const event = analyticsEvents.ALTA_VALE_DIGITAL_COMPLETADA
    dispatch({ type: actions.ADD_VOUCHER, target })
    const answer = await Polling.handle<Outcome>(orderService.addVoucher(gateway, code))

    if (answer.error) {
      dispatch({ type: actions.ADD_VOUCHER_FAILURE, target, payload: answer.error })
      failureCallback?.(answer.error)
      dispatch(track(event, { gateway }, false, getErrorMessage(answer.error)))
      return
    }
    dispatch({ type: actions.ADD_VOUCHER_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
    dispatch(track(event, { gateway }, true, getSuccessMessage(answer.data)))
  }

export type Recipient = { email: string; first_name?: string; name?: string }

type TransferOptions = {
  eventName: VoucherEvent
  hideSnackbar?: boolean
  successCallback?: (transfer: Record<string, unknown>) => void
  failureCallback?: (message: string) => void
}

/** Hands the voucher that is shown to somebody else; one that is on its way already goes to the new recipient. */
const transferPaymentMethod =
  (
    { gateway, values }: { gateway: string; values: Recipient & { token?: string } },
    { eventName, failureCallback, hideSnackbar = false, successCallback }: TransferOptions,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'transferPaymentMethod'
    dispatch({ type: actions.TRANSFER_PAYMENT_METHOD, target })
    const { address, order } = getState()
    const { stored_payment_method_token: token = '' } = order.storedPaymentMethod
    const data = {
      premise_external_id: address.currentAddress.premise_external_id,
      voucher_id: token,
      email: values.email,
      first_name: values.first_name || values.name,
    }
    const answer = await Polling.handle<Outcome>(
      orderService.transferPaymentMethod({ gateway, token, ...values }),
    )

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.TRANSFER_PAYMENT_METHOD_FAILURE, target, payload: answer.error })
      if (!hideSnackbar) dispatch(snackbar.displayError(message))
      failureCallback?.(message)
      dispatch(track(eventName, data, false, message))
      return
    }
    const payload = { ...values, ...answer.data }
    dispatch({ type: actions.TRANSFER_PAYMENT_METHOD_SUCCESS, target, payload })
    successCallback?.(payload)
    dispatch(track(eventName, data, true, getSuccessMessage(answer.data)))
  }

/** Takes a voucher back that nobody has added yet. */
const cancelTransfer =
  (
    { gateway, id }: Kept,
    {
      failureCallback,
      successCallback,
    }: { successCallback?: (outcome: Outcome) => void; failureCallback?: (message: string) => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'cancelTransfer'
    const event = analyticsEvents.CANCELAR_TRANSFERENCIA_VALE_DIGITAL_COMPLETADA
    dispatch({ type: actions.CANCEL_TRANSFER, target })
    const { premise_external_id } = getState().address.currentAddress
    const data = { gateway, voucher_id: id, premise_external_id }
    const answer = await Polling.handle<Outcome>(orderService.cancelTransfer({ gateway, id }))

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.CANCEL_TRANSFER_FAILURE, target, payload: answer.error })
      failureCallback?.(message)
      dispatch(track(event, data, false, message))
      return
    }
    dispatch({ type: actions.CANCEL_TRANSFER_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
    dispatch(track(event, data, true, getSuccessMessage(answer.data)))
  }

export const voucherActions = {
  getStoredPaymentMethods,
  getStoredPaymentMethod,
  addVoucher,
  transferPaymentMethod,
  cancelTransfer,
}
