/** The ways to pay an order, and the cards and accounts that gateways keep for it. */
import { UtilityConfiguration } from '@app/config'
import { analyticsEvents } from '@app/services/analytics'
import { GATEWAY, SUCCESS } from '@app/services/analytics/vocabulary'
import { type GatewayPageData, type OrderPaymentMethod, orderService } from '@app/services/orderService'
import { type AsyncJobTicket, Polling, type PollingResult } from '@app/services/polling'
import type { ApiResponse } from '@app/services/api'
import { type ErrorValue, getResponseError } from '@common/errors'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk } from '../types'
import { trackUserEvent } from '../userEvents'
import { actions, type Outcome } from './types'

type Callbacks<Data, Failure = void> = {
  successCallback?: (data: Data) => void
  failureCallback?: (failure: Failure) => void
}

/** The ways to pay that are offered for the draft, as it was priced last. */
const getPaymentMethods =
  ({ failureCallback, successCallback }: Callbacks<{ payment_methods: OrderPaymentMethod[] }> = {}): AppThunk<
    Promise<void>
  > =>
  async (dispatch, getState) => {
    const target = 'paymentMethods'
    const isNewest = beginRequest('order/paymentMethods')
    dispatch({ type: actions.GET_PAYMENT_METHODS, target })
    const { simulation_external_id } = getState().order.currentOrder
    const answer = await Polling.handle<{ payment_methods: OrderPaymentMethod[] }>(
      orderService.getPaymentMethods({ simulation_external_id }),
    )
    if (!isNewest()) return

    if (answer.error) {
      dispatch({ type: actions.GET_PAYMENT_METHODS_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GET_PAYMENT_METHODS_SUCCESS, target, payload: answer.data.payment_methods })
    successCallback?.(answer.data)
  }

/** Some gateways answer at once, others start a job. */
async function readInscription(
  pending: Promise<ApiResponse<AsyncJobTicket | GatewayPageData>>,
  withPolling: boolean,
): Promise<PollingResult<GatewayPageData>> {
  if (withPolling) return Polling.handle<GatewayPageData>(pending as Promise<ApiResponse<AsyncJobTicket>>)
  const response = await pending
  return response.ok
    ? { data: response.data as GatewayPageData }
    : { error: getResponseError(response), status: response.status ?? undefined }
}

/** Begins to store a card or an account at a gateway, whose own page does the rest. */
const addPaymentMethod =
  (
    gateway: string,
    {
      failureCallback,
      hideSnackbar = false,
      successCallback,
      values,
    }: Callbacks<GatewayPageData, ErrorValue> & { values?: object; hideSnackbar?: boolean } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'addPaymentMethod'
    dispatch({ type: actions.ADD_PAYMENT_METHOD, target })
    const { paymentMethods } = UtilityConfiguration.orders.parameters
    const { withPolling = false } = paymentMethods.find(({ id }) => id === gateway) ?? {}
    const person = getState().auth.currentUser?.person_external_id
    const answer = await readInscription(orderService.addPaymentMethod(gateway, person, values), withPolling)
    const track = (success: boolean) =>
      trackUserEvent(analyticsEvents.ENROLAMIENTO, { properties: { [SUCCESS]: success, [GATEWAY]: gateway } })

    if (answer.error) {
      dispatch({ type: actions.ADD_PAYMENT_METHOD_FAILURE, target, payload: answer.error })
      if (!hideSnackbar) dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      failureCallback?.(answer.error)
      dispatch(track(false))
      return
    }
    dispatch({ type: actions.ADD_PAYMENT_METHOD_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
    dispatch(track(true))
  }

const deletePaymentMethod =
  (
    method: { gateway: string; stored_payment_method_token: string },
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'deletePaymentMethod'
    dispatch({ type: actions.DELETE_PAYMENT_METHOD, target })
    const answer = await Polling.handle<Outcome>(orderService.deletePaymentMethod(method))
    const track = (success: boolean) =>
      trackUserEvent(analyticsEvents.DESENROLAMIENTO, {
        properties: { [SUCCESS]: success, [GATEWAY]: method.gateway },
      })

    if (answer.error) {
      dispatch({ type: actions.DELETE_PAYMENT_METHOD_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch(track(false))
      return
    }
    dispatch({ type: actions.DELETE_PAYMENT_METHOD_SUCCESS, target, payload: answer.data })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
    successCallback?.()
    dispatch(track(true))
  }

export const paymentActionCreators = {
  getPaymentMethods,
  addPaymentMethod,
  deletePaymentMethod,
}
