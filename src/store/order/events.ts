/** What the analytics learn of orders. */
import type { OrderDraft, OrderProduct } from '@app/services/orderService'
import { analyticsEvents, eventMultitracking, MIXPANEL, ORVEL } from '@app/services/analytics'
import {
  ADDRESS,
  BENEFITS,
  BENEFITS_CODES,
  MESSAGE,
  META,
  PAYMENT_AMOUNT,
  PAYMENT_METHOD,
  PRODUCTS,
  PRODUCTS_QUANTITY,
  QUICK_ORDER,
  SELECTED_PRODUCTS,
  SUBPRODUCTS_QUANTITY,
  SUCCESS,
} from '@app/services/analytics/vocabulary'
import type { ApiErrorEntry } from '@common/errors'

/**
 * Loose enough for the draft and for what requestMapper makes of it, so fields may be missing.
 */
type Described = Partial<Omit<OrderDraft, 'products'>> & { products?: readonly OrderProduct[] }

/**
 * PRODUCTS_QUANTITY counts the entries, while SUBPRODUCTS_QUANTITY adds up the quantities of the
 * products: entries of 2 and 3 give 2 and 5. A missing quantity adds 0. Names joined from an empty
 * list would be an empty text, which becomes null, just as a missing list does.
 */
const describePurchase = ({ payment_method, products }: Described) => ({
  [PAYMENT_METHOD]: payment_method?.name ?? null,
  [PRODUCTS]: products?.map(({ name, quantity }) => ({ name, quantity })) ?? null,
  [PRODUCTS_QUANTITY]: products?.length ?? 0,
  [SELECTED_PRODUCTS]: products?.map(({ name }) => name).join(',') || null,
  [SUBPRODUCTS_QUANTITY]: (products ?? []).reduce((total, { quantity = 0 }) => total + quantity, 0),
})

/**
 * Gets the order as it was sent for pricing, and goes to Mixpanel alone.
 */
export const sendSimulationEvent = (order: Described, success: boolean): void =>
  eventMultitracking(analyticsEvents.SIMULACION_PEDIDO, {
    [MIXPANEL]: {
      [ADDRESS]: order.address ?? null,
      [BENEFITS_CODES]: order.benefits?.map(({ benefit_code }) => benefit_code).join(',') || null,
      ...describePurchase(order),
      [SUCCESS]: success,
    },
  })

/**
 * Each service gets its own data: Orvel what the caller has put together, Mixpanel what is
 * described here. Without an error entry, message and meta are undefined. An amount of 0 is told
 * as null.
 */
export const sendCreateOrderEvents = (
  order: Described,
  success: boolean,
  orvelData: Record<string, unknown>,
  { message, meta }: ApiErrorEntry = {},
  isQuickOrder = false,
): void =>
  eventMultitracking(analyticsEvents.GENERAR_PEDIDO, {
    [ORVEL]: orvelData,
    [MIXPANEL]: {
      [BENEFITS]: (order.benefits ?? []).length > 0,
      [MESSAGE]: message,
      [META]: meta,
      [PAYMENT_AMOUNT]: order.summary_details?.payment_amount || null,
      ...describePurchase(order),
      [SUCCESS]: success,
      [QUICK_ORDER]: isQuickOrder,
    },
  })
