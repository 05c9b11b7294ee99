/** The steps of the bill explainer, reported to the backend's own analytics; nothing else is tracked by its action. */
import type { Action } from 'redux'

import { FACTURACION, type InHouseAnalyticsEvent, sendInHouseAnalytics } from '@app/services/analytics'
import { analyticsUtils } from '@kit/analytics'

import { actions as billActions } from '../bill/types'

/** By the id of the step that the customer enters. */
export const SMART_BILL_STEP_LABELS = [
  'Acceso inicial',
  'Te presentamos los datos principales de tu factura',
  'Período de consumo',
  'Consumo incluído en la factura',
  'Comparación de tu consumo',
  'Definición de tarifa',
  'Cálculo de la factura',
  'Resumen de la factura',
]

const stepOf = (action: Action): number => ('id' in action && typeof action.id === 'number' ? action.id : 0)

const trackStep = analyticsUtils.trackEvent((action) => {
  const event: InHouseAnalyticsEvent = {
    metric_name: 'factura_inteligente',
    value: 1,
    dimensions: { event_category: FACTURACION, event_label: SMART_BILL_STEP_LABELS[stepOf(action)] },
  }
  return event
})

export const inHouseEventsMapper = ({ type }: Action) =>
  (type === billActions.INIT_SMART_BILL_FLOW || type === billActions.SMART_BILL_NEXT_STEP) && trackStep

export const analyticsMiddlewares = analyticsUtils.multiTracking([
  { eventsMapper: inHouseEventsMapper, analytics: { logEvent: sendInHouseAnalytics } },
])
