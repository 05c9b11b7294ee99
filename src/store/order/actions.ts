import { ORDER_FAILURE, ORDER_SUCCESS } from '@app/config/constants'
import type { AddressDraft, Id } from '@app/services/addressService'
import { analyticsEvents, generateDataForOrvelEvent, mergeObjects } from '@app/services/analytics'
import { CANCEL_REASON, GATEWAY, SUCCESS } from '@app/services/analytics/vocabulary'
import {
  type ChosenPaymentMethod,
  type Order,
  type OrderBenefit,
  type OrderDraft,
  type OrderProduct,
  orderService,
  type OrderSimulation,
  type PaymentIdentification,
  type StoredPaymentMethod,
} from '@app/services/orderService'
import { Polling } from '@app/services/polling'
import type { ApiErrorEntry, ErrorValue } from '@common/errors'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import { actionCreators as survey } from '../survey/actions'
import type { AppThunk, RootState } from '../types'
import { trackUserEvent } from '../userEvents'
import { sendCreateOrderEvents, sendSimulationEvent } from './events'
import { GATEWAY_CODES_MAPPER } from './gateways'
import { requestMapper, responseMapper } from './mappers'
import { paymentActionCreators } from './paymentActions'
import { actions, type Outcome } from './types'

export { actions } from './types'

type Callbacks<Data> = { successCallback?: (data: Data) => void; failureCallback?: () => void }

const personOf = ({ auth }: RootState) => ({ person_external_id: auth.currentUser?.person_external_id })

const getOrder =
  (order_id: Id, { failureCallback, successCallback }: Callbacks<Order> = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'order'
    const isNewest = beginRequest('order/order')
    dispatch({ type: actions.GET_ORDER, target })
    const answer = await Polling.handle<Order>(orderService.getOrder({ order_id, ...personOf(getState()) }))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_ORDER_FAILURE, target, payload: message })
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GET_ORDER_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
  }

const getOrders =
  ({ failureCallback, successCallback }: Callbacks<Order[]> = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'orders'
    const isNewest = beginRequest('order/orders')
    dispatch({ type: actions.GET_ORDERS, target })
    const answer = await Polling.handle<{ orders: Order[] }>(orderService.getOrders(personOf(getState())))
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_ORDERS_FAILURE, target, payload: message })
      failureCallback?.()
      return
    }
    dispatch({ type: actions.GET_ORDERS_SUCCESS, target, payload: answer.data.orders })
    successCallback?.(answer.data.orders)
  }

/** Whether the customer may place an order. A refusal is no failure to tell of: nothing is offered then. */
const validateOrder =
  ({ failureCallback, successCallback }: Callbacks<void> = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'validateOrder'
    const isNewest = beginRequest('order/validateOrder')
    dispatch({ type: actions.VALIDATE_ORDER, target })
    const { person_external_id } = personOf(getState())
    const answer = await Polling.handle(orderService.validateOrder(person_external_id))
    if (!isNewest()) return

    if (answer.error) {
      dispatch({ type: actions.VALIDATE_ORDER_FAILURE, target, payload: answer.error })
      failureCallback?.()
      return
    }
    dispatch({ type: actions.VALIDATE_ORDER_SUCCESS, target })
    successCallback?.()
  }

type SimulationOptions = {
  /** Takes the place of the draft's own fields, in this request alone. */
  additionalData?: Partial<OrderDraft>
  hideSnackbar?: boolean
  successCallback?: () => void
  failureCallback?: (error: ErrorValue) => void
  trackCallback?: (success: boolean, error?: ApiErrorEntry) => void
}

/** Has the draft priced. */
const simulateOrder =
  ({
    additionalData,
    failureCallback,
    hideSnackbar = false,
    successCallback,
    trackCallback,
  }: SimulationOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'simulateOrder'
    dispatch({ type: actions.SIMULATE_ORDER, target })
    const person = personOf(getState())
    const currentOrder = { ...getState().order.currentOrder, ...additionalData }
    const order = requestMapper({ currentOrder, ...person })
    const answer = await Polling.handle<OrderSimulation>(orderService.simulateOrder({ order }))
    trackCallback?.(!answer.error, answer.error?.errors[0])

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.SIMULATE_ORDER_FAILURE, target, payload: message })
      if (!hideSnackbar) dispatch(snackbar.displayError(message))
      failureCallback?.(answer.error)
      sendSimulationEvent(order, false)
      return
    }
    const payload = responseMapper({ currentOrder: answer.data, ...person })
    dispatch({ type: actions.SIMULATE_ORDER_SUCCESS, target, payload })
    successCallback?.()
    sendSimulationEvent(order, true)
  }

type GenerationOptions = {
  showSurveyOnSuccess?: boolean
  withSnackbar?: boolean
  isQuickOrder?: boolean
  successCallback?: (order: Order) => void | Promise<void>
}

const offerSurvey = (name: string) => survey.showSurvey({ surveyData: { name }, useDefaultRedirect: false })

/** Places the order. */
const generateOrder =
  (
    {
      isQuickOrder = false,
      showSurveyOnSuccess = false,
      successCallback,
      withSnackbar = false,
    }: GenerationOptions = { showSurveyOnSuccess: true },
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'generateOrder'
    dispatch({ type: actions.GENERATE_ORDER, target })
    const { auth, order } = getState()
    const { currentOrder } = order
    const answer = await Polling.handle<Order>(orderService.generateOrder({ order: currentOrder }))
    const describe = (outcome: object) =>
      mergeObjects(
        { data: { ...currentOrder, ...outcome } },
        generateDataForOrvelEvent(auth.flowId, auth.currentUser?.id, auth.flowUserId),
      )

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      const [entry] = answer.error.errors
      if (withSnackbar) dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GENERATE_ORDER_FAILURE, target, payload: message })
      const data = describe({ success: false, message, meta: entry?.meta })
      sendCreateOrderEvents(currentOrder, false, data, entry, isQuickOrder)
      void dispatch(offerSurvey(ORDER_FAILURE))
      return
    }
    dispatch({ type: actions.GENERATE_ORDER_SUCCESS, target, payload: answer.data })
    sendCreateOrderEvents(currentOrder, true, describe({ success: true }), undefined, isQuickOrder)
    await successCallback?.(answer.data)
    if (showSurveyOnSuccess) void dispatch(offerSurvey(ORDER_SUCCESS))
  }

/** Begins the payment of an order that was placed. */
const generatePaymentIdentifier =
  (
    order_id: Id,
    { successCallback }: { successCallback?: (payment: PaymentIdentification) => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'generatePaymentIdentifier'
    dispatch({ type: actions.GENERATE_PAYMENT_IDENTIFIER, target })
    const { payment_method: method, summary_details: details } = getState().order.currentOrder
    const answer = await Polling.handle<PaymentIdentification>(
      orderService.generatePaymentIdentifier({
        gateway: GATEWAY_CODES_MAPPER[method.code ?? ''],
        amount: details.payment_amount,
        order_id,
        ...personOf(getState()),
      }),
    )

    if (answer.error) {
      dispatch({ type: actions.GENERATE_PAYMENT_IDENTIFIER_FAILURE, target, payload: answer.error })
      return
    }
    dispatch({ type: actions.GENERATE_PAYMENT_IDENTIFIER_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
  }

type PaymentOptions = {
  successCallback?: (outcome: Outcome) => void
  /** With true, it may have been paid all the same: only the answer is missing. */
  failureCallback?: (isUncertain: boolean) => void
}

/** Pays with the card or account that was chosen for the draft. */
const payOrder =
  ({
    options: { failureCallback, successCallback } = {},
    payment_identification,
  }: {
    payment_identification: string
    options?: PaymentOptions
  }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'payOrder'
    dispatch({ type: actions.PAY_ORDER, target })
    const { currentOrder, currentStoredPaymentMethod } = getState().order
    const answer = await Polling.handle<Outcome>(
      orderService.payOrder({
        payment_identification,
        token: currentStoredPaymentMethod.stored_payment_method_token,
        user_id: personOf(getState()).person_external_id,
      }),
    )
    const track = (success: boolean) =>
      trackUserEvent(analyticsEvents.PAGAR_PEDIDO, {
        properties: { [SUCCESS]: success, [GATEWAY]: currentOrder.payment_method.name },
      })

    if (answer.error) {
      dispatch({ type: actions.PAY_ORDER_FAILURE, target, payload: answer.error })
      failureCallback?.(!answer.status || answer.status >= 500)
      dispatch(track(false))
      return
    }
    dispatch({ type: actions.PAY_ORDER_SUCCESS, target, payload: answer.data })
    successCallback?.(answer.data)
    dispatch(track(true))
  }

const cancelOrder =
  (
    order_external_id: Id,
    { observations, reason }: { reason: string; observations?: string },
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const target = 'cancelOrder'
    dispatch({ type: actions.DELETE_ORDER, target })
    const answer = await Polling.handle<Outcome>(
      orderService.cancelOrder({ orderId: order_external_id, reason, observations }),
    )
    const track = (success: boolean, message: string) =>
      trackUserEvent(analyticsEvents.CANCELAR_PEDIDO, {
        data: { order_external_id, reason, observations, message, success },
        properties: { [CANCEL_REASON]: reason, [SUCCESS]: success },
      })

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.DELETE_ORDER_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(message))
      dispatch(track(false, message))
      return
    }
    const message = getSuccessMessage(answer.data)
    dispatch({ type: actions.DELETE_ORDER_SUCCESS, target, payload: message })
    dispatch(snackbar.display(message))
    successCallback?.()
    dispatch(track(true, message))
  }

export const actionCreators = {
  getOrder,
  getOrders,
  validateOrder,
  simulateOrder,
  generateOrder,
  generatePaymentIdentifier,
  payOrder,
  cancelOrder,
  ...paymentActionCreators,

  // The draft.
  setCurrentAddress: (payload: AddressDraft) => ({ type: actions.SET_CURRENT_ADDRESS, payload }),
  cleanCurrentAddress: () => ({ type: actions.CLEAN_CURRENT_ADDRESS }),
  /** The whole new list. */
  setProduct: (payload: OrderProduct[]) => ({ type: actions.SET_PRODUCT, payload }),
  cleanCurrentProducts: () => ({ type: actions.CLEAN_CURRENT_PRODUCTS }),
  setCurrentPaymentMethod: (payload: ChosenPaymentMethod) => ({
    type: actions.SET_CURRENT_PAYMENT_METHOD,
    payload,
  }),
  cleanCurrentPaymentMethod: () => ({ type: actions.CLEAN_CURRENT_PAYMENT_METHOD }),
  setCurrentStoredPaymentMethod: (payload: StoredPaymentMethod) => ({
    type: actions.SET_CURRENT_STORED_PAYMENT_METHOD,
    payload,
  }),
  cleanCurrentStoredPaymentMethod: () => ({ type: actions.CLEAN_CURRENT_STORED_PAYMENT_METHOD }),
  setCurrentBenefit: (payload: OrderBenefit) => ({ type: actions.SET_CURRENT_BENEFIT, payload }),
  cleanCurrentBenefit: () => ({ type: actions.CLEAN_CURRENT_BENEFIT }),
  cleanCurrentSimulation: () => ({ type: actions.CLEAN_CURRENT_SIMULATION }),
}
