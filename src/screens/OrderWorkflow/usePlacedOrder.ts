/** Places the order and has it paid: once each, whatever the connection does and however often it is tried. */
import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'

import { findLostOrder } from '@app/components/orders/lostOrder'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { getRequestReview } from '@app/components/storeReview'
import { UtilityConfiguration } from '@app/config'
import { ORDER_SUCCESS } from '@app/config/constants'
import { t } from '@app/i18n'
import { navigateWithCleanStack } from '@app/navigation/cleanStack'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Order, OrderDraft } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import {
  GATEWAY_CODES_MAPPER,
  GATEWAY_CODES_WITH_ONLINE_PAYMENT,
  GATEWAY_CODES_WITH_STORED_CARDS,
} from '@app/store/order/gateways'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as survey } from '@app/store/survey/actions'

/** What is known of the last attempt; it outlives the step, to which the customer can come back. */
export type Attempt = {
  draft?: OrderDraft
  /** Placed already: what a new attempt owes it is its payment alone. */
  order?: Order
  /** Whether it was paid isn't known. */
  isOpenEnded?: boolean
}

export type Stage = 'working' | 'failed' | 'succeeded' | 'unknown'

const { automaticGoToDetail } = UtilityConfiguration.orders.parameters

export function usePlacedOrder(lastAttempt: Attempt, onAttempt: (attempt: Attempt) => void) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const draft = useAppSelector((state) => state.order.currentOrder)
  const preferences = useAppSelector((state) => state.auth.currentUser?.preferences)
  const [stage, setStage] = useState<Stage>('working')
  const attempt = useRef(lastAttempt)
  const isBusy = useRef(false)
  const isAtGateway = useRef(false)
  const isOpen = useIsOpen()
  const code = draft.payment_method.code ?? ''

  const remember = (next: Attempt) => {
    attempt.current = next
    onAttempt(next)
  }
  const end = (next: Stage) => {
    isBusy.current = false
    setStage(next)
  }
  const endOpen = () => {
    remember({ ...attempt.current, isOpenEnded: true })
    end('unknown')
  }

  const goToDetail = async (order_id: number, isNew: boolean) => {
    setStage('working')
    const successCallback = (order: Order) => {
      if (!isOpen.current) return
      navigateWithCleanStack({
        navigation: navigationRef,
        routeName: ROUTES.OrderDetail,
        params: { order },
      })
      if (!isNew) return
      dispatch(snackbar.display(t('OrderWorkflow:orderOutcomeTitleSuccess')))
      void dispatch(survey.showSurvey({ surveyData: { name: ORDER_SUCCESS }, useDefaultRedirect: false }))
    }
    // The order stands all the same; only its detail can't be shown now.
    const failureCallback = () => end(attempt.current.isOpenEnded ? 'unknown' : 'succeeded')
    await dispatch(orderActions.getOrder(order_id, { failureCallback, successCallback }))
  }

  const succeed = (order_id: number) => {
    if (!isOpen.current) dispatch(snackbar.display(t('OrderWorkflow:orderOutcomeTitleSuccess')))
    else if (automaticGoToDetail.enabled) void goToDetail(order_id, true)
    else end('succeeded')
  }

  const pay = async ({ order_id }: Order) => {
    if (!GATEWAY_CODES_WITH_ONLINE_PAYMENT.includes(code)) {
      succeed(order_id)
      return
    }
    let isIdentified = false
    await dispatch(
      orderActions.generatePaymentIdentifier(order_id, {
        successCallback: (responseData) => {
          isIdentified = true
          // Whoever has left is charged nothing.
          if (!isOpen.current) return
          if (GATEWAY_CODES_WITH_STORED_CARDS.includes(code)) {
            const options = {
              successCallback: () => succeed(order_id),
              failureCallback: (isUncertain: boolean) => (isUncertain ? endOpen() : end('failed')),
            }
            const { external_payment_id: payment_identification } = responseData
            void dispatch(orderActions.payOrder({ payment_identification, options }))
            return
          }
          isAtGateway.current = true
          const leaveGateway = (next: () => void) => () => {
            isAtGateway.current = false
            next()
          }
          navigationRef.navigate(ROUTES.PaymentFlow, {
            gateway: GATEWAY_CODES_MAPPER[code] ?? '',
            responseData,
            options: {
              successCallback: leaveGateway(() => succeed(order_id)),
              failureCallback: leaveGateway(() => end('failed')),
            },
          })
        },
      }),
    )
    if (!isIdentified) end('failed')
  }

  const proceed = async (order: Order) => {
    remember({ draft, order })
    await pay(order)
  }

  const submit = async () => {
    if (isBusy.current) return
    isBusy.current = true
    const { draft: lastDraft, isOpenEnded, order } = attempt.current
    if (isOpenEnded) {
      end('unknown')
      return
    }
    if (lastDraft) {
      const placed = order ? { order } : await dispatch(findLostOrder(lastDraft))
      if (!placed) {
        end('failed')
        return
      }
      if (placed.order && lastDraft === draft) {
        await proceed(placed.order)
        return
      }
      // Changed since, but placed as it was: the customer sees it before anything is ordered twice.
      if (placed.order && !order) {
        remember({ draft: lastDraft, order: placed.order })
        await goToDetail(placed.order.order_id, false)
        return
      }
    }
    remember({ draft })
    let isPlaced = false
    const successCallback = async (order: Order) => {
      isPlaced = true
      remember({ draft, order })
      await getRequestReview(dispatch, preferences)
      await pay(order)
    }
    await dispatch(orderActions.generateOrder({ showSurveyOnSuccess: false, successCallback }))
    if (!isPlaced) end('failed')
  }

  const begin = useEffectEvent(() => void submit())
  useEffect(() => begin(), [])

  // Back from the gateway's page without a result: it may have been paid there.
  const handleReturn = useEffectEvent(() => {
    if (!isAtGateway.current) return
    isAtGateway.current = false
    endOpen()
  })
  useEffect(() => navigation.addListener('focus', () => handleReturn()), [navigation])

  const track = () => {
    const id = attempt.current.order?.order_id
    if (id !== undefined) void goToDetail(id, false)
  }
  const retry = () => {
    setStage('working')
    void submit()
  }
  return { retry, stage, track }
}
