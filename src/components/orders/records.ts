/** What several screens read from an order. */
import { formatDatePreservingOffset } from '@app/components/calendarDates'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import {
  type Order,
  type OrderProduct,
  STATUS_CANCELED,
  STATUS_CONFIRMED,
  STATUS_IN_PROGRESS,
  STATUS_SHIPPED,
} from '@app/services/orderService'

/**
 * Keeps the given order of the list. An order without a status is looked up as an empty text, so
 * it drops out unless the statuses include that.
 */
export const ordersByStatus = (orders: readonly Order[], statuses: readonly string[]): Order[] =>
  orders.filter(({ status = '' }) => statuses.includes(status))

/** Its street and number. */
export const getOrderAddress = ({ complete_address: parts }: Pick<Order, 'complete_address'>): string =>
  [parts?.street, parts?.street_number].filter(Boolean).join(' ')

/** "2x Garrafa 10 kg, Regulador" */
export const getProductsFormatted = (products: readonly OrderProduct[] = []): string =>
  products.map(({ name, quantity }) => (quantity ? `${quantity}x ${name}` : name)).join(', ')

/**
 * Every field is optional, because an unknown status gives an empty look.
 */
type StatusLook = {
  Icon?: string
  theme?: 'error' | 'information' | 'success'
  background?: string
  subtitle?: string
  IconSubtitle?: string
}

/**
 * An empty date stays an empty subtitle and isn't put into the sentence, so a card can leave the
 * line out.
 */
const onTheWay = (date: string): StatusLook => ({
  Icon: 'IconTruckDelivery',
  theme: 'information',
  background: AppColors.semanticInformation01,
  subtitle: date && t('Orders:orderCardInProgressSubtitle', { date }),
})

/** How an order stands, at a glance; a status that the app doesn't know has no look of its own. */
export function getStatusLook({
  cancellation_reason: reason,
  estimated_delivery_date: estimated,
  resolution_date: resolved,
  status,
}: Order): StatusLook {
  // The end of the window is preferred, as the time by which the order should be there. The ||
  // matters: an empty end_date falls back to start_date, which ?? would not do.
  const arrival = formatDatePreservingOffset(estimated?.end_date || estimated?.start_date)
  const end = formatDatePreservingOffset(resolved)
  // Built anew on each call, since the subtitles hold this order's dates and reason.
  const looks: Partial<Record<string, StatusLook>> = {
    [STATUS_CONFIRMED]: onTheWay(arrival),
    [STATUS_IN_PROGRESS]: onTheWay(arrival),
    [STATUS_SHIPPED]: {
      Icon: 'IconChecks',
      theme: 'success',
      background: AppColors.semanticSuccess01,
      subtitle: end && t('Orders:orderCardShippedSubtitle', { date: end }),
    },
    [STATUS_CANCELED]: {
      Icon: 'IconX',
      theme: 'error',
      background: AppColors.semanticError01,
      subtitle: reason ?? undefined,
      IconSubtitle: 'IconInfoCircle',
    },
  }
  // A missing or unknown status ends in an empty object, never undefined, so callers can
  // destructure the result unchecked.
  return looks[status ?? ''] ?? {}
}
