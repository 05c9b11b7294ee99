/** Hands a late order over to an agent, who gets to know what it is about. */
import { useRef, useState } from 'react'
import { useStore } from 'react-redux'

import { useIsOpen } from '@app/components/payments/steps/guards'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { tellClosedView } from '@app/screens/AgentChat/bridge'
import { analyticsEvents } from '@app/services/analytics'
import { chatbotPageRoute, getConversationRequiredParams } from '@app/services/chatbotRoute'
import type { Order } from '@app/services/orderService'
import { getPremiseExternalIdForAddress } from '@app/store/address/selectors'
import { chatbotActionCreators } from '@app/store/chatbot/actions'
import type { ConversationsHistory } from '@app/store/chatbot/types'
import { useAppDispatch } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import type { Answer } from '@app/store/requests'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { RootState } from '@app/store/types'
import { trackUserEvent } from '@app/store/userEvents'
import type { WebViewReference } from '@platform/webview'

import { parseFieldInfo } from './fieldInfo'

/**
 * Conversations are searched on this page alone; an active one further back isn't found and a new
 * chat opens instead.
 */
const FIRST_PAGE = 1
const { states } = UtilityConfiguration.orders.parameters.detail

/**
 * The steps run in a chain: `ask` reads the order again, `findConversation` looks for a chat to
 * resume, and `openChat` navigates. `isOpening` is true from the first step until the chat opens
 * or the attempt ends.
 */
export function useAgentChat(order: Order) {
  const dispatch = useAppDispatch()
  // The callbacks run long after the render that created them, so they take the state from the
  // store when they need it.
  const store = useStore<RootState>()
  const webviewRef = useRef<WebViewReference>(null)
  const [isOpening, setIsOpening] = useState(false)
  const isOpen = useIsOpen()
  const { order_id } = order

  const openChat = (params: Record<string, string> = {}) => {
    // Cleared before the check below, so the loader ends whether or not the screen is still open.
    setIsOpening(false)
    if (!isOpen.current) return
    const { auth, order: slice } = store.getState()
    // Each entry of the mapping names a parameter and the path of its value, in the customer if
    // the source is 'user' and in the stored order otherwise. A `field` of "first+ +last" gives
    // "Ana Paz" for a customer with those two values.
    const fields = Object.entries(UtilityConfiguration.onboardingFormFieldsMapping).map(
      ([name, { field, source }]) => [
        name,
        parseFieldInfo(source === 'user' ? auth.currentUser : slice.order, field),
      ],
    )
    // `params` comes last and wins over a form field of the same name. `URLSearchParams` does the
    // escaping, so "Ana Paz" becomes "Ana+Paz".
    const pairs = new URLSearchParams({ ...Object.fromEntries(fields), ...params })
    const query = `auto_onboarding=true&bot_disabled=true&${pairs.toString()}`
    // The chat screen gets the ref itself, which lets this side reach the web view once it is
    // mounted there.
    navigationRef.navigate(ROUTES.CustomerSupportAgentChat, {
      routeSuffix: chatbotPageRoute(auth.accessToken, query),
      webviewRef,
      handleExitChatView: () => navigationRef.navigate(ROUTES.OrderDetail, { order }),
      eventOnArrowFunction: () => tellClosedView(webviewRef),
    })
  }

  const findConversation = () => {
    // A failed search counts as an empty one, so the customer still reaches an agent, just in a
    // new conversation.
    const onAnswer = ({ data, error }: Answer<ConversationsHistory>) => {
      const found = (error ? [] : (data?.conversations ?? []))
        .filter(({ conversation }) => conversation?.status?.active)
        .map((one) => getConversationRequiredParams(one, { reconnect: 'true' }))
        .find(Boolean)
      // A null has to become undefined here, as the default `{}` of `openChat` applies to
      // undefined alone.
      openChat(found ?? undefined)
    }
    const options = { onAnswer, serviceData: { ORDER_ID: order_id } }
    void dispatch(chatbotActionCreators.getConversationsHistory(FIRST_PAGE, options))
  }

  // The intention is tracked before the order is read again, so it also counts when no chat comes
  // of it.
  const ask = () => {
    setIsOpening(true)
    const state = store.getState()
    const shown = state.order.order
    const data = {
      delivery_responsible: shown.delivery_responsible,
      estimated_delivery_date: shown.estimated_delivery_date,
      order_status: shown.status,
      person_external_id: shown.person_external_id,
      simulation_external_id: shown.simulation_external_id,
      order_external_id: order_id,
      premise_external_id: getPremiseExternalIdForAddress(state, shown.address),
    }
    dispatch(trackUserEvent(analyticsEvents.INTENCION_DE_CHATEAR_CON_UN_AGENTE, { data }))
    // The fresh answer decides, not the order on the screen: it must still be delayed and in one
    // of the configured states, as it may have moved on since the last reading.
    const onAnswer = ({ data, error }: Answer<Order>) => {
      if (data && !error && data.delayed_order && states.some(({ id }) => id === data.status)) {
        findConversation()
        return
      }
      setIsOpening(false)
      // The message says that the order isn't late, so it is held back when the reading failed and
      // nothing is known about that.
      if (!error && isOpen.current) dispatch(snackbar.displayError(t('Orders:notDelayed')))
    }
    void dispatch(orderActions.getOrder(order_id, { onAnswer }))
  }

  return { ask, isOpening, webviewRef }
}
