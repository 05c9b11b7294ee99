/** What the analytics services hear of a payment flow. */
import {
  analyticsEvents,
  type AnalyticsEventName,
  eventMultitracking,
  generateDataForOrvelEvent,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'

import type { CardToPay } from './steps/form'

/** What became of the card after it has paid. */
export function trackCard({ rememberedCard, store_card }: CardToPay) {
  // The two checks are independent, so one payment can send both events, one or none. Nothing here
  // waits for the sending to end.
  if (rememberedCard) void eventMultitracking(analyticsEvents.PAYMENT_WITH_REMEMBERED_CARD)
  if (store_card) void eventMultitracking(analyticsEvents.REMEMBER_CARD)
}

/**
 * Every id may be missing or null; they are handed on as they are, without a check.
 */
export type FlowIds = { flowId?: string | null; flowUserId?: string | null; userId?: number | null }

/**
 * Places the same properties differently for each service: flat beside the dynamic data for
 * Mixpanel, inside data for Orvel. The properties are spread last, so they replace a generated
 * field of the same name, while the other fields of orvel.data are kept.
 */
const track = (event: AnalyticsEventName, properties: object, { flowId, flowUserId, userId }: FlowIds) => {
  // The numeric user id goes between the two flow ids, which isn't the order of FlowIds.
  const orvel = generateDataForOrvelEvent(flowId, userId, flowUserId)
  void eventMultitracking(event, {
    [MIXPANEL]: { ...mixpanelDynamicData(), ...properties },
    [ORVEL]: { ...orvel, data: { ...orvel.data, ...properties } },
  })
}

type Selection = { amount: number; currency: string; quantity: number; type: string }

export const trackPaymentFlowAmountSelectionStepFinished = (
  { amount, currency, quantity, type }: Selection,
  ids: FlowIds,
) =>
  track(
    analyticsEvents.PASO_DE_SELECCION_DE_DEUDA_FINALIZADO,
    { amount, currency, selection_quantity: quantity, type },
    ids,
  )

export const trackPaymentFlowSelectedMethodStepFinished = (method: string | undefined, ids: FlowIds) =>
  track(
    analyticsEvents.FLUJO_DE_PAGO_PASO_DE_SELECCION_DE_METODO_DE_PAGO_COMPLETADO,
    { payment_method: method },
    ids,
  )

export const trackPaymentFlowFinished = (
  { amount, currency, quantity, type, method }: Selection & { method?: string },
  ids: FlowIds,
) =>
  track(
    analyticsEvents.FLUJO_DE_PAGO_COMPLETADO,
    { amount, currency, selection_quantity: quantity, payment_method: method, type },
    ids,
  )
