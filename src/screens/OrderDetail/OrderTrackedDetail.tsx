/*
 * Follows an ongoing order by reading it again at a fixed interval and drawing whatever the store
 * then holds. Each reading goes through the store, and its answer also decides whether to close
 * the agent's chat and whether to move on to the view of a finished order. The configured states
 * are the common index for the tracker's steps, the images and the banners. Until a first reading
 * has succeeded or failed a loader shows; after a failure the order from the route stands in.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { Image, ScrollView, StyleSheet, View } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { AssetRegistry } from '@app/components/AssetRegistry'
import { formatDatePreservingOffset } from '@app/components/calendarDates'
import { DATE_FORMATS } from '@app/components/dates'
import { LoadingRender } from '@app/components/LoadableWrapper'
import { useIsOpen } from '@app/components/payments/steps/guards'
import { UtilityConfiguration } from '@app/config'
import { t, translate } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { closeChat } from '@app/screens/AgentChat/bridge'
import { FINISHED_STATUSES, type Order, STATUS_CANCELED } from '@app/services/orderService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as orderActions } from '@app/store/order/actions'
import type { Answer } from '@app/store/requests'
import { QVButton, QVLabel, QVTracker, Surface } from '@kit'
import { factorScale } from '@kit/utils/scale'

import { CancelModal } from './CancelModal'
import { BannerCarousel, ImageCarousel } from './Carousels'
import { useAgentChat } from './useAgentChat'
import { useCancellation } from './useCancellation'

/**
 * These settings are taken once at module load and hold for every order shown here.
 */
const { digitalVouchers, orders } = UtilityConfiguration
const { detail, helpChat, paymentMethods } = orders.parameters
const { refreshInterval, states } = detail
/**
 * The list of states has to be in the order of progress, since its last entry is taken as the end
 * of the delivery. With an empty list this is undefined, which no status equals below because a
 * missing one becomes ''.
 */
const LAST_STATUS = states.at(-1)?.id

/**
 * Before scaling, the image is 300 high and the content starts at 200, so the content overlaps the
 * lower 100 of the image.
 */
const IMAGE_HEIGHT = factorScale(300)
const CONTENT_TOP = factorScale(200)

/**
 * The delay is marked on the current step alone: with `currentStep` 2 and a delay, step 2 gets the
 * banner and the others get none. A `currentStep` of -1 matches no id, so no step is marked then.
 */
const getOrderSteps = (currentStep: number, isDelayed = false) =>
  states.map(({ title }, id) => ({
    id,
    title,
    banner: isDelayed && id === currentStep ? { text: t('Orders:delayedOrder') } : undefined,
  }))

/**
 * Either a name or a company is enough to show the card; with neither it takes no space.
 */
function Responsible({ responsible }: { responsible: Order['delivery_responsible'] }) {
  if (!responsible?.full_name && !responsible?.company) return null
  return (
    <Surface elevation={2} style={styles.responsible}>
      <Image source={AssetRegistry.Orders.driver} style={styles.driver} />
      <View style={styles.names}>
        <QVLabel variant="title3" weight="medium">
          {responsible.full_name}
        </QVLabel>
        <QVLabel colorTheme="gray" variant="small">
          {responsible.company}
        </QVLabel>
      </View>
    </Surface>
  )
}

/** An order on its way, by the states that the tenant tells apart; it is read anew all the time. */
export function OrderTrackedDetail({ order }: { order: Order }) {
  const dispatch = useAppDispatch()
  // The order in the store is shared with other screens, so its id is compared with the route's
  // order before it is used.
  const held = useAppSelector((state) => state.order.order)
  // Nothing sets this back to false, so after one failure the screen stays visible and later
  // readings replace the fallback without showing the loader again.
  const [isFailed, setIsFailed] = useState(false)
  const chat = useAgentChat(order)
  // After a cancellation this view leads to the list of orders, by way of the destination passed
  // here.
  const cancellation = useCancellation(order, { name: ROUTES.Orders })
  const { order_id } = order
  // Until this order has come, the store may hold another one.
  const fresh = held.order_id === order_id ? held : undefined

  // A ref rather than state, because the next tick has to see the change at once and no render
  // depends on it.
  const isReading = useRef(false)
  const isOpen = useIsOpen()
  // It goes on below other screens, as the agent's chat ends with the order.
  const load = useEffectEvent(() => {
    // On a slow connection the next reading waits for the one before.
    if (isReading.current) return
    // Set before the dispatch and released first thing in the answer, ahead of every early return.
    // If a return came before the release, no later tick would read again.
    isReading.current = true
    // The callback handles the side effects of a reading, while the order that is drawn comes from
    // the store through `held`.
    const onAnswer = ({ data: next, error }: Answer<Order>) => {
      isReading.current = false
      // An answer that comes after the screen has closed must neither set state nor navigate.
      if (!isOpen.current) return
      if (error || !next) {
        setIsFailed(true)
        return
      }
      // A missing status becomes '', so the comparisons below always work on a string.
      const { status = '' } = next
      // `chat.webviewRef` is the ref that `useAgentChat` hands to the chat screen, which is how
      // this view reaches a chat lying on top of it. The last state ends the chat even if it isn't
      // among the finished statuses.
      if (status === LAST_STATUS || status === STATUS_CANCELED) closeChat(chat.webviewRef)
      // The new order has to travel in the params: `OrderDetail` picks its view by the status
      // found there, and with the old order it would pick this view again.
      if (FINISHED_STATUSES.includes(status)) navigationRef.navigate(ROUTES.OrderDetail, { order: next })
    }
    void dispatch(orderActions.getOrder(order_id, { onAnswer }))
  })
  // The first reading starts at once, since `setInterval` alone would leave the loader up for a
  // whole interval. The cleanup ends the readings when the view goes or the id changes.
  useEffect(() => {
    load()
    const timer = setInterval(() => load(), refreshInterval)
    return () => clearInterval(timer)
  }, [order_id])

  // The loader also covers the time in which a chat is being prepared. This return has to stay
  // below all hooks, which must run in the same order on every render.
  if (chat.isOpening || (!fresh && !isFailed)) return <LoadingRender />
  // `fresh` is missing here only after a failed reading, and the order from the route is then the
  // best one at hand.
  const shown = fresh ?? order
  const { cancellable, delayed_order, estimated_delivery_date: estimated, payment_method } = shown
  // A status that isn't configured gives -1. `states[-1]` is undefined, so image and banner are
  // left out while the rest of the screen still shows.
  const currentStep = states.findIndex(({ id }) => id === shown.status)
  // The end of the estimated range goes first and its start is the fallback; the banners get it as
  // a time of day.
  const arrival = estimated?.end_date || estimated?.start_date
  const date = formatDatePreservingOffset(arrival, DATE_FORMATS.HOUR_MINUTE)
  const hasImage = Boolean(states[currentStep]?.image)
  // `paymentMethods` works as a list of exclusions: with "a" and "b" in it, an order paid with "c"
  // gets the voucher button and one paid with "a" doesn't.
  const takesVouchers =
    digitalVouchers.enabled && !paymentMethods.some(({ code }) => code === payment_method?.code)

  // The image is positioned absolutely and rendered first, so the content is painted over it.
  // Images and banners are mapped over all states without filtering, because dropping the empty
  // ones would shift the indexes away from `currentStep`.
  return (
    <ScrollView>
      {hasImage ? (
        <View style={styles.image}>
          <ImageCarousel
            currentIndex={currentStep}
            height={IMAGE_HEIGHT}
            images={states.map(({ image }) => image)}
          />
        </View>
      ) : null}
      <View style={[styles.content, hasImage && { paddingTop: CONTENT_TOP }]}>
        {states[currentStep]?.banner ? (
          <BannerCarousel
            banners={states.map(({ banner }) => banner && translate(banner, { date }))}
            currentIndex={currentStep}
          />
        ) : null}
        <QVTracker currentStep={currentStep} steps={getOrderSteps(currentStep, delayed_order)} />
        {delayed_order && helpChat.enabled ? (
          <ActionButton
            label={t('Orders:finishedHelp')}
            LeftIcon="IconHeadset"
            leftIconSize={28}
            RightIcon=""
            subtitle={t('Orders:finishedHelpSubtitle')}
            onPress={chat.ask}
          />
        ) : null}
        <Responsible responsible={shown.delivery_responsible} />
        <ActionButton
          label={t('Orders:purchaseDetail')}
          LeftIcon="IconReceipt2"
          leftIconSize={24}
          onPress={() => navigationRef.navigate(ROUTES.OrderSummary, { selectedOrder: order })}
        />
        {takesVouchers ? (
          <ActionButton
            label={t('Orders:digitalVouchers')}
            LeftIcon="IconTicket"
            leftIconSize={24}
            onPress={() => navigationRef.navigate(ROUTES.DigitalVouchers)}
          />
        ) : null}
        {cancellable ? (
          <QVButton colorTheme="error" size="large" variant="text" onPress={cancellation.ask}>
            {t('Orders:cancelOrder')}
          </QVButton>
        ) : null}
      </View>
      <CancelModal {...cancellation.modal} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  image: { position: 'absolute', top: 0, right: 0, left: 0 },
  content: { gap: 16, padding: 16 },
  responsible: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16, borderRadius: 8 },
  driver: { width: 48, height: 48 },
  names: { flex: 1 },
})
