/** The ways to pay an order, and the cards and accounts that gateways keep for it. */
import { UtilityConfiguration } from '@app/config'
import { analyticsEvents } from '@app/services/analytics'
import { GATEWAY, SUCCESS } from '@app/services/analytics/vocabulary'
import type { ApiResponse } from '@app/services/api'
import { type GatewayPageData, type OrderPaymentMethod, orderService } from '@app/services/orderService'
import { type AsyncJobTicket, Polling } from '@app/services/polling'
import { getResponseError } from '@common/errors'

import { type Answer, type Callbacks, load, submit } from '../requests'
import type { AppThunk } from '../types'
import { trackUserEvent } from '../userEvents'
import { actions, keepError, type Outcome } from './types'

/**
 * The answer may be null or come without its list, so both cases have to be handled before it
 * reaches the state.
 */
type PaymentMethodsAnswer = { payment_methods?: OrderPaymentMethod[] } | null

/** The ways to pay that are offered for the draft, as it was priced last. */
const getPaymentMethods = (callbacks: Callbacks<PaymentMethodsAnswer> = {}) =>
  load<PaymentMethodsAnswer>({
    type: actions.GET_PAYMENT_METHODS,
    target: 'paymentMethods',
    // The id is read from the draft in the state that is handed in, so callers pass none. A fresh
    // draft has no such id.
    job: ({ order }) =>
      orderService.getPaymentMethods({ simulation_external_id: order.currentOrder.simulation_external_id }),
    // Null or a missing list becomes an empty array, the value the state starts with, so readers
    // of paymentMethods get a list either way.
    toPayload: (answer) => answer?.payment_methods ?? [],
    toFailure: keepError,
    ...callbacks,
  })

/** Some gateways answer at once, others start a job. */
async function readInscription(
  pending: Promise<ApiResponse<AsyncJobTicket | GatewayPageData>>,
  withPolling: boolean,
): Promise<Answer<GatewayPageData>> {
  // The types cannot tell a ticket from page data; withPolling alone decides, hence the cast. The
  // promise is handed over without being awaited here.
  if (withPolling) return Polling.handle<GatewayPageData>(pending as Promise<ApiResponse<AsyncJobTicket>>)
  const response = await pending
  // Either data or error is set, never both, and tracking later takes a missing error for success.
  return response.ok ? { data: response.data as GatewayPageData } : { error: getResponseError(response) }
}

type InscriptionOptions = Callbacks<GatewayPageData> & { values?: object; hideSnackbar?: boolean }

/** Begins to store a card or an account at a gateway, whose own page does the rest. */
const addPaymentMethod =
  (
    gateway: string,
    { hideSnackbar, values, ...callbacks }: InscriptionOptions = {},
  ): AppThunk<Promise<void>> =>
  (dispatch) => {
    const { paymentMethods } = UtilityConfiguration.orders.parameters
    // A gateway that is not configured, or is configured without withPolling, falls back to false:
    // its first response is then read as the page data itself.
    const { withPolling = false } = paymentMethods.find(({ id }) => id === gateway) ?? {}
    return dispatch(
      submit<GatewayPageData>({
        ...callbacks,
        type: actions.ADD_PAYMENT_METHOD,
        target: 'addPaymentMethod',
        isQuiet: hideSnackbar,
        // Nothing is stored before the customer has been at the gateway's page.
        findDone: 'repeatable',
        // The choice between polling and a direct answer is made inside send, which has to give
        // back a finished answer. The person's id is undefined when nobody is logged in.
        send: ({ auth }) =>
          readInscription(
            orderService.addPaymentMethod(gateway, auth.currentUser?.person_external_id, values),
            withPolling,
          ),
        toFailure: keepError,
        onAnswer: ({ error }) =>
          dispatch(
            trackUserEvent(analyticsEvents.ENROLAMIENTO, {
              properties: { [SUCCESS]: !error, [GATEWAY]: gateway },
            }),
          ),
      }),
    )
  }

type Deletion = { gateway: string; stored_payment_method_token: string }

/**
 * The caller's onAnswer is taken out of the callbacks because the one set below would otherwise
 * replace it.
 */
const deletePaymentMethod =
  (method: Deletion, { onAnswer, ...callbacks }: Callbacks<Outcome> = {}): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      submit<Outcome>({
        ...callbacks,
        type: actions.DELETE_PAYMENT_METHOD,
        target: 'deletePaymentMethod',
        job: () => orderService.deletePaymentMethod(method),
        findDone: 'repeatable',
        toFailure: keepError,
        done: 'FallbackCommonSuccess:default',
        // The caller hears first, then the event goes out, for failures as well as successes. If
        // the caller's callback throws, nothing is tracked.
        onAnswer: (answer) => {
          onAnswer?.(answer)
          const properties = { [SUCCESS]: !answer.error, [GATEWAY]: method.gateway }
          dispatch(trackUserEvent(analyticsEvents.DESENROLAMIENTO, { properties }))
        },
      }),
    )

export const paymentActionCreators = {
  getPaymentMethods,
  addPaymentMethod,
  deletePaymentMethod,
}
