/** Places the order and has it paid: once each, whatever the connection does and however often it is tried. */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef } from 'react'

import { useIsOpen } from '@app/components/payments/steps/guards'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { ORDER_SUCCESS } from '@app/config/constants'
import { t } from '@app/i18n'
import { navigateWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Order, OrderDraft, PaymentIdentification } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { isUnconfirmed } from '@app/store/messages'
import { actionCreators as orderActions } from '@app/store/order/actions'
import {
  GATEWAY_CODES_MAPPER,
  GATEWAY_CODES_WITH_ONLINE_PAYMENT,
  GATEWAY_CODES_WITH_STORED_CARDS,
} from '@app/store/order/gateways'
import type { Answer } from '@app/store/requests'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as survey } from '@app/store/survey/actions'

/**
 * `working` lasts while requests run. After `failed` the customer may try again, whereas `submit`
 * refuses an `unknown` attempt, since a second payment could charge twice; such an order can only
 * be looked up with `track`.
 */
export type Stage = 'working' | 'failed' | 'succeeded' | 'unknown'

/** What is known of the last attempt; it outlives the step, to which the customer can come back. */
export type Attempt = {
  /** Of one that is `unknown` nobody can tell whether it was paid. */
  stage: Stage
  /**
   * Kept as the very object the store held when it was placed. `submit` compares it with the
   * current draft by identity, so a copy with equal contents would count as a changed order.
   */
  draft?: OrderDraft
  /** Placed already: what a new attempt owes it is its payment alone. */
  order?: Order
}

const { automaticGoToDetail, cancelReasons } = UtilityConfiguration.orders.parameters

/**
 * Submits as soon as the step mounts and hands back `retry` and `track` for what follows. Every
 * change goes through `remember` to `onAttempt`, so the caller can hand the attempt back in when
 * the step is mounted again.
 */
export function usePlacedOrder(lastAttempt: Attempt, onAttempt: (attempt: Attempt) => void) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const draft = useAppSelector((state) => state.order.currentOrder)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  // Seeded from `lastAttempt` on the first render alone. A ref lets answers that arrive much later
  // read and extend the newest attempt, not the one of the render that sent the request.
  const attempt = useRef(lastAttempt)
  // Set in the same tick as the press, so a second press is refused before a render could disable
  // anything. `end` is what releases it.
  const isBusy = useRef(false)
  const isAtGateway = useRef(false)
  const isOpen = useIsOpen()
  const code = draft.payment_method.code ?? ''

  const remember = (changes: Partial<Attempt>) => {
    attempt.current = { ...attempt.current, ...changes }
    onAttempt(attempt.current)
  }
  const end = (stage: Stage) => {
    isBusy.current = false
    remember({ stage })
  }

  // Loads the order and replaces the stack with its detail. `isNew` tells an order that was just
  // completed, which also gets the success message and the survey, from one that is merely looked
  // up.
  const goToDetail = (order_id: number, isNew: boolean) => {
    // The order stands all the same; only its detail may not show now.
    const next = attempt.current.stage === 'unknown' ? 'unknown' : 'succeeded'
    // Must come after `next` is read: overwriting the stage first would turn an `unknown` attempt
    // into a `succeeded` one whenever its detail fails to load.
    remember({ stage: 'working' })
    const onAnswer = ({ data, error }: Answer<Order>) => {
      if (!isOpen.current) return
      // Also ends here when another screen has come on top meanwhile, so that the customer isn't
      // pulled away from it.
      if (error || !data || !navigation.isFocused()) {
        end(next)
        return
      }
      navigateWithCleanStack({
        navigation: navigationRef,
        routeName: ROUTES.OrderDetail,
        params: { order: data },
      })
      if (!isNew) return
      dispatch(snackbar.display(t('OrderWorkflow:orderOutcomeTitleSuccess')))
      void dispatch(survey.showSurvey({ surveyData: { name: ORDER_SUCCESS }, useDefaultRedirect: false }))
    }
    void dispatch(orderActions.getOrder(order_id, { onAnswer }))
  }

  const succeed = (order_id: number) => {
    // The step may have been left before the payment was answered; then a message is all that is
    // shown, without any navigation.
    if (!isOpen.current) dispatch(snackbar.display(t('OrderWorkflow:orderOutcomeTitleSuccess')))
    else if (automaticGoToDetail.enabled) goToDetail(order_id, true)
    else end('succeeded')
  }

  const payWith = (order_id: number, payment: PaymentIdentification) => {
    if (GATEWAY_CODES_WITH_STORED_CARDS.includes(code)) {
      const onAnswer = ({ error }: Answer<object>) => {
        // An error that leaves the outcome open must not become `failed`, because that would allow
        // `submit` to pay once more.
        if (error) end(isUnconfirmed(error) ? 'unknown' : 'failed')
        else succeed(order_id)
      }
      void dispatch(orderActions.payOrder(payment.external_payment_id, { onAnswer }))
      return
    }
    // Tells the focus listener below that a payment page is open. Both callbacks clear it before
    // they go on, so coming back with a result isn't taken for coming back without one.
    isAtGateway.current = true
    const leaveGateway = (next: () => void) => () => {
      isAtGateway.current = false
      next()
    }
    navigationRef.navigate(ROUTES.PaymentFlow, {
      gateway: GATEWAY_CODES_MAPPER[code] ?? '',
      responseData: payment,
      options: {
        successCallback: leaveGateway(() => succeed(order_id)),
        failureCallback: leaveGateway(() => end('failed')),
      },
    })
  }

  const pay = ({ order_id }: Order) => {
    // With a method that isn't paid online, the placed order is all there is to do.
    if (!GATEWAY_CODES_WITH_ONLINE_PAYMENT.includes(code)) {
      succeed(order_id)
      return
    }
    const onAnswer = ({ data, error }: Answer<PaymentIdentification>) => {
      if (error || !data) end('failed')
      // Whoever has left is charged nothing.
      else if (isOpen.current) payWith(order_id, data)
    }
    void dispatch(orderActions.generatePaymentIdentifier(order_id, { onAnswer }))
  }

  const place = () => {
    // Noted before the request goes out: if no order comes back and the draft is changed
    // afterwards, `submit` can still ask `findPlacedOrder` about the draft that was sent.
    remember({ draft, order: undefined })
    const onAnswer = async ({ data: order, error }: Answer<Order>) => {
      if (error || !order) {
        end('failed')
        return
      }
      // Remembered before anything is paid, so that a retry after a failed payment goes straight
      // to `pay` and places no second order.
      remember({ order })
      await getRequestReview(dispatch, preferences)
      pay(order)
    }
    void dispatch(orderActions.generateOrder({ isQuiet: true, onAnswer: (answer) => void onAnswer(answer) }))
  }

  /** Takes back an order that was never paid, as long as the distributor allows it. */
  const withdraw = async ({ cancellable, order_id }: Order): Promise<boolean> => {
    if (!cancellable) return false
    // Filled in by `onAnswer` while the dispatch is awaited; without an answer by then, the order
    // counts as not withdrawn.
    let isWithdrawn = false
    const onAnswer = ({ error }: Answer<object>) => {
      isWithdrawn = !error
    }
    const reason = cancelReasons.at(-1) ?? ''
    const observations = t('OrderWorkflow:orderOutcomeTitleError')
    await dispatch(orderActions.cancelOrder(order_id, { observations, reason }, { isQuiet: true, onAnswer }))
    return isWithdrawn
  }

  // Chooses by what the last attempt left behind. Say order 81 was placed: with the same draft
  // only its payment is tried again; with a changed draft 81 is cancelled first and a new order
  // placed, or, if it can't be cancelled, 81 itself is shown. Without an earlier draft, or with
  // the same one and no order, it places.
  const submit = async () => {
    if (isBusy.current || attempt.current.stage === 'unknown') return
    isBusy.current = true
    remember({ stage: 'working' })
    const { draft: lastDraft, order } = attempt.current
    if (!lastDraft || (lastDraft === draft && !order)) {
      place()
      return
    }
    if (lastDraft === draft && order) {
      pay(order)
      return
    }
    // Changed since. What was placed as it was must not come besides the new order.
    const found = order ? { data: order } : await dispatch(orderActions.findPlacedOrder(lastDraft))
    // While it can't be told whether the earlier draft was placed, placing another could leave the
    // customer with two orders.
    if (found.error) {
      end('failed')
      return
    }
    // An order known only from the lookup is never withdrawn here; like one that can't be
    // cancelled, it is remembered and shown instead of placing the new draft.
    if (found.data && !(order && (await withdraw(order)))) {
      remember({ order: found.data })
      goToDetail(found.data.order_id, false)
      return
    }
    place()
  }

  const begin = useEffectEvent(() => void submit())
  // The empty dependencies tie this to the mount; a later change of the draft must not submit by
  // itself.
  useEffect(() => begin(), [])

  // Back from the gateway's page without a result: it may have been paid there.
  const handleReturn = useEffectEvent(() => {
    // Focus also comes when the step is first shown or another screen closes over it, and neither
    // says anything about a payment.
    if (!isAtGateway.current) return
    isAtGateway.current = false
    end('unknown')
  })
  useEffect(() => navigation.addListener('focus', () => handleReturn()), [navigation])

  const track = () => {
    // Without a placed order there is nothing to look up, and the call does nothing.
    const id = attempt.current.order?.order_id
    if (id !== undefined) goToDetail(id, false)
  }
  return { retry: () => void submit(), track }
}
