/*
 * Takes an order from its draft to its price, its placing, its payment and, if need be, its
 * cancellation. The draft lies in the state as currentOrder: simulateOrder has it priced,
 * generateOrder places it under the id of that pricing, then generatePaymentIdentifier and
 * payOrder charge it. Reading goes through `load`; steps that change something go through
 * `submit`, which is also told by findDone how to deal with an attempt whose answer got lost.
 * Several thunks copy the draft before they ask, so that request and analytics speak of the same
 * order.
 */
import { ORDER_FAILURE } from '@app/config/constants'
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
  STATUS_CANCELED,
  type StoredPaymentMethod,
} from '@app/services/orderService'
import { Polling } from '@app/services/polling'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { abandon, type Answer, type Callbacks, load, submit } from '../requests'
import { actionCreators as survey } from '../survey/actions'
import type { AppThunk, RootState } from '../types'
import { trackUserEvent } from '../userEvents'
import { sendCreateOrderEvents, sendSimulationEvent } from './events'
import { GATEWAY_CODES_MAPPER } from './gateways'
import { requestMapper, responseMapper } from './mappers'
import { paymentActionCreators } from './paymentActions'
import { actions, keepError, type Outcome } from './types'

export { actions } from './types'

/**
 * The id is undefined while no user is signed in.
 */
const personOf = ({ auth }: RootState) => ({ person_external_id: auth.currentUser?.person_external_id })

/** Read again and again while it is shown, so every answer counts until a later one has come. */
const getOrder = (order_id: Id, callbacks: Callbacks<Order> = {}) =>
  load<Order>({
    type: actions.GET_ORDER,
    target: 'order',
    repeats: true,
    job: (state) => orderService.getOrder({ order_id, ...personOf(state) }),
    ...callbacks,
  })

type OrdersAnswer = { orders?: Order[] } | null

const getOrders = (): AppThunk<Promise<void>> => (dispatch, getState) =>
  dispatch(
    load<OrdersAnswer>({
      type: actions.GET_ORDERS,
      target: 'orders',
      repeats: true,
      // Where the list would stand its screens tell of the failure.
      isQuiet: getState().order.orders.length === 0,
      job: (state) => orderService.getOrders(personOf(state)),
      // An answer of null, or one without orders, becomes an empty list, as getOrders reads the
      // length of what is stored.
      toPayload: (answer) => answer?.orders ?? [],
    }),
  )

/** An order that was placed although its answer got lost: it is known by the pricing that it was placed with. */
const findPlacedOrder =
  ({ simulation_external_id: wanted }: OrderDraft): AppThunk<Promise<Answer<Order | undefined>>> =>
  async (_dispatch, getState) => {
    // Asked through Polling and not through `load`, so this search doesn't itself write to the
    // orders in the state.
    const { data, error } = await Polling.handle<OrdersAnswer>(orderService.getOrders(personOf(getState())))
    // An error means that nobody knows whether the order exists; data that is undefined means that
    // the list was read and doesn't hold it. The two must not be mixed up, or an order could be
    // placed twice.
    if (error) return { error }
    // Ids are compared as text, so 12 and '12' match. Without the first check an order that has no
    // pricing id would match a draft that has none either, both being 'undefined' as text.
    const isWanted = ({ simulation_external_id: id }: Order) =>
      id !== undefined && String(id) === String(wanted)
    return { data: data?.orders?.find(isWanted) }
  }

/** Whether the customer may place an order. A refusal is no failure to tell of: nothing is offered then. */
const validateOrder = () =>
  load<object>({
    type: actions.VALIDATE_ORDER,
    target: 'validateOrder',
    isQuiet: true,
    job: (state) => orderService.validateOrder(personOf(state).person_external_id),
    toFailure: keepError,
  })

type SimulationOptions = Callbacks<OrderSimulation> & {
  /** Takes the place of the draft's own fields, in this request alone. */
  additionalData?: Partial<OrderDraft>
  hideSnackbar?: boolean
}

/**
 * Shared by simulateOrder and cleanCurrentSimulation, so that the request that is abandoned is the
 * one that was started.
 */
const simulation = { type: actions.SIMULATE_ORDER, target: 'simulateOrder' }

/** Has the draft priced. */
const simulateOrder =
  ({ additionalData, hideSnackbar, onAnswer, ...callbacks }: SimulationOptions = {}): AppThunk<
    Promise<void>
  > =>
  (dispatch, getState) => {
    const person = personOf(getState())
    // The additional fields replace whole fields of the draft: a list of products given here is
    // not joined with the one in the draft. The state itself isn't changed by this.
    const currentOrder = { ...getState().order.currentOrder, ...additionalData }
    // Mapped once, before the request: what is sent and what the analytics get is the same object,
    // even if the draft is edited meanwhile.
    const order = requestMapper({ currentOrder, ...person })
    return dispatch(
      load<OrderSimulation>({
        ...simulation,
        ...callbacks,
        isQuiet: hideSnackbar,
        job: () => orderService.simulateOrder({ order }),
        // The answer names products by the ids of orders; responseMapper adds those of the
        // catalogue, which the draft needs to recognise its products.
        toPayload: (answer) => responseMapper({ currentOrder: answer, ...person }),
        // Taken out of the callbacks above and wrapped here, so the caller's own handler still
        // runs, followed by the event, for a failure as well as for a success.
        onAnswer: (answer) => {
          onAnswer?.(answer)
          sendSimulationEvent(order, !answer.error)
        },
      }),
    )
  }

/** Begins anew: a price that was asked for the order before must not come into the next one. */
const cleanCurrentSimulation = (): AppThunk => (dispatch) => {
  abandon(simulation)
  dispatch({ type: actions.CLEAN_CURRENT_SIMULATION })
}

type GenerationOptions = Callbacks<Order> & {
  /** The screen tells a failure itself. */
  isQuiet?: boolean
  /**
   * Changes nothing in the request; it is passed on to the analytics.
   */
  isQuickOrder?: boolean
}

const offerSurvey = (name: string) => survey.showSurvey({ surveyData: { name }, useDefaultRedirect: false })

/** Places the order that is priced, once: what an attempt has placed unheard is found before the next one. */
const generateOrder =
  ({ isQuickOrder, isQuiet, onAnswer, ...callbacks }: GenerationOptions = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const { auth, order } = getState()
    // Taken once for the request, the search for a lost order and the analytics, so all three mean
    // the same order even if the draft is cleaned while the answer is awaited.
    const { currentOrder } = order
    const track = ({ error }: Answer<Order>) => {
      // Of several errors the first gives its meta to the analytics. After a success there is no
      // entry, and sendCreateOrderEvents falls back to an empty one.
      const [entry] = error?.errors ?? []
      const outcome = error
        ? { success: false, message: getErrorMessage(error), meta: entry?.meta }
        : { success: true }
      const data = mergeObjects(
        { data: { ...currentOrder, ...outcome } },
        generateDataForOrvelEvent(auth.flowId, auth.currentUser?.id, auth.flowUserId),
      )
      sendCreateOrderEvents(currentOrder, !error, data, entry, isQuickOrder)
      if (error) void dispatch(offerSurvey(ORDER_FAILURE))
    }
    return dispatch(
      submit<Order>({
        ...callbacks,
        type: actions.GENERATE_ORDER,
        target: 'generateOrder',
        part: currentOrder.simulation_external_id,
        isQuiet,
        job: () => orderService.generateOrder({ order: currentOrder }),
        // Looks for an order with the pricing id of this draft. The cast covers the case that none
        // was found, where data is undefined.
        findDone: () => dispatch(findPlacedOrder(currentOrder)) as Promise<Answer<Order>>,
        onAnswer: (answer) => {
          // Tracked before the caller is told, unlike in simulateOrder and payOrder.
          track(answer)
          onAnswer?.(answer)
        },
      }),
    )
  }

/** Begins the payment of an order that was placed. */
const generatePaymentIdentifier = (order_id: Id, callbacks: Callbacks<PaymentIdentification> = {}) =>
  submit<PaymentIdentification>({
    type: actions.GENERATE_PAYMENT_IDENTIFIER,
    target: 'generatePaymentIdentifier',
    part: order_id,
    isQuiet: true,
    // Nothing is charged yet.
    findDone: 'repeatable',
    // The gateway and the amount are read from the draft when the job runs, while the order is
    // given by its id. The draft must therefore still be the one that was placed: after
    // cleanCurrentSimulation its amount would be 0.
    job: (state) => {
      const { payment_method: method, summary_details: details } = state.order.currentOrder
      return orderService.generatePaymentIdentifier({
        gateway: GATEWAY_CODES_MAPPER[method.code ?? ''],
        amount: details.payment_amount,
        order_id,
        ...personOf(state),
      })
    },
    toFailure: keepError,
    ...callbacks,
  })

/** Pays with the card or account that was chosen for the draft. */
const payOrder =
  (
    payment_identification: string,
    { onAnswer, ...callbacks }: Callbacks<Outcome> = {},
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // The stored method is read when the payment is dispatched, so a later choice doesn't change
    // the token that is sent. The person is read when the job runs.
    const { currentOrder, currentStoredPaymentMethod } = getState().order
    return dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.PAY_ORDER,
        target: 'payOrder',
        part: payment_identification,
        isQuiet: true,
        findDone: 'unknown',
        job: (state) =>
          orderService.payOrder({
            payment_identification,
            token: currentStoredPaymentMethod.stored_payment_method_token,
            user_id: personOf(state).person_external_id,
          }),
        toFailure: keepError,
        onAnswer: (answer) => {
          onAnswer?.(answer)
          const properties = { [SUCCESS]: !answer.error, [GATEWAY]: currentOrder.payment_method.name }
          dispatch(trackUserEvent(analyticsEvents.PAGAR_PEDIDO, { properties }))
        },
      }),
    )
  }

type Cancellation = { reason: string; observations?: string }

/**
 * Cancels an order by its id, whatever the draft holds, and reports the outcome to the analytics
 * with the reason given.
 */
const cancelOrder =
  (
    order_external_id: Id,
    { observations, reason }: Cancellation,
    { isQuiet, onAnswer, ...callbacks }: Callbacks<Outcome> & { isQuiet?: boolean } = {},
  ): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.DELETE_ORDER,
        target: 'cancelOrder',
        part: order_external_id,
        isQuiet,
        job: () => orderService.cancelOrder({ orderId: order_external_id, reason, observations }),
        // When it isn't known whether the cancellation arrived, the order itself tells. A canceled
        // one gives an empty outcome, which counts as done though it has no message; any other
        // status gives undefined, so it is not taken for done. An error is passed on, since the
        // question stays open.
        findDone: async (state) => {
          const { data, error } = await Polling.handle<Order>(
            orderService.getOrder({ order_id: order_external_id, ...personOf(state) }),
          )
          return error ? { error } : { data: data.status === STATUS_CANCELED ? {} : undefined }
        },
        // The state keeps the text to show under cancelOrder, not the answer itself.
        toPayload: (outcome) => getSuccessMessage(outcome),
        toFailure: keepError,
        done: 'FallbackCommonSuccess:default',
        onAnswer: (answer) => {
          onAnswer?.(answer)
          const success = !answer.error
          const message = answer.error ? getErrorMessage(answer.error) : getSuccessMessage(answer.data)
          dispatch(
            trackUserEvent(analyticsEvents.CANCELAR_PEDIDO, {
              data: { order_external_id, reason, observations, message, success },
              properties: { [CANCEL_REASON]: reason, [SUCCESS]: success },
            }),
          )
        },
      }),
    )

/**
 * The order of the parts matters: a payment action with the name of one listed above it would
 * replace that one, and would itself give way to those of the draft below.
 */
export const actionCreators = {
  getOrder,
  getOrders,
  findPlacedOrder,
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
  // Needs both code and name to be sent with a pricing, as requestMapper otherwise sends an empty
  // method. The code also picks the gateway in generatePaymentIdentifier.
  setCurrentPaymentMethod: (payload: ChosenPaymentMethod) => ({
    type: actions.SET_CURRENT_PAYMENT_METHOD,
    payload,
  }),
  cleanCurrentPaymentMethod: () => ({ type: actions.CLEAN_CURRENT_PAYMENT_METHOD }),
  // Has to be dispatched before payOrder, which takes its token from here.
  setCurrentStoredPaymentMethod: (payload: StoredPaymentMethod) => ({
    type: actions.SET_CURRENT_STORED_PAYMENT_METHOD,
    payload,
  }),
  cleanCurrentStoredPaymentMethod: () => ({ type: actions.CLEAN_CURRENT_STORED_PAYMENT_METHOD }),
  setCurrentBenefit: (payload: OrderBenefit) => ({ type: actions.SET_CURRENT_BENEFIT, payload }),
  cleanCurrentBenefit: () => ({ type: actions.CLEAN_CURRENT_BENEFIT }),
  cleanCurrentSimulation,
}
