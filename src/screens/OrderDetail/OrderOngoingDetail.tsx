/*
 * Draws an ongoing order from its own status history: each entry becomes a step of the tracker and
 * the entry's events become the sub-steps. The order is shown as it was passed in and isn't read
 * again. Cancelling runs through `useCancellation`, whose `ask` opens the modal that is rendered
 * at the end of the screen.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { ActionButton } from '@app/components/ActionButton'
import { formatDatePreservingOffset, writeDate } from '@app/components/calendarDates'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Order } from '@app/services/orderService'
import { QVButton, QVTracker } from '@kit'

import { CancelModal } from './CancelModal'
import { useCancellation } from './useCancellation'

/**
 * Ids are positions, which matches `currentStep`, an index into the same history. Two entries with
 * three events and none give steps 0 and 1, the first with sub-steps 0 to 2 and the second with an
 * empty list.
 */
const getOrderSteps = ({ status_history = [] }: Order) =>
  status_history.map(({ events = [], status_description }, id) => ({
    id,
    title: status_description,
    subSteps: events.map(({ datetime, message }, index) => ({
      id: index,
      title: message,
      subtitle: writeDate(datetime, 'DD MMMM YYYY, hh:mm A'),
    })),
  }))

/** An order on its way, by the steps that it has taken. */
export function OrderOngoingDetail({ order }: { order: Order }) {
  const { ask, modal } = useCancellation(order)
  const { cancellable, estimated_delivery_date: estimated, status, status_history = [] } = order
  // One event in any step is enough to offer the details tab; entries without an `events` list
  // count as empty.
  const hasEvents = status_history.some(({ events = [] }) => events.length > 0)
  // The end of the estimated range wins over its start. When the result is empty, the tracker gets
  // no sentence about the delivery date.
  const date = formatDatePreservingOffset(estimated?.end_date || estimated?.start_date, 'DD [de] MMMM')

  // The current step is the first history entry with the order's status: for "a", "b", "c" and
  // status "b" it is 1. It is -1 when no entry has that status.
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <QVTracker
        currentStep={status_history.findIndex((step) => step.status === status)}
        // The single events of each step fold open.
        detailsTab={hasEvents ? { enabled: true, title: t('Orders:detail') } : undefined}
        description={date && t('Orders:orderDetailEstimatedDeliveryDate', { date })}
        steps={getOrderSteps(order)}
        title={t('Orders:orderDetailTitleInProgress')}
      />
      <ActionButton
        label={t('Orders:purchaseDetail')}
        LeftIcon="IconReceipt2"
        leftIconSize={24}
        onPress={() => navigationRef.navigate(ROUTES.OrderSummary, { selectedOrder: order })}
      />
      {cancellable ? (
        <QVButton colorTheme="error" Icon="IconX" size="large" variant="text" onPress={ask}>
          {t('Orders:cancelOrder')}
        </QVButton>
      ) : null}
      <CancelModal {...modal} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 16 } })
