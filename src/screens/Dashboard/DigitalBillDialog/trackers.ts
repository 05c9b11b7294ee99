/*
 * Builds the four event senders of the digital bill dialog from one shared factory, each bound to
 * its analytics event. The dialog calls them with the tracked session.
 */
import { createTracker } from '@app/components/DigitalBillAdherence/trackers'
import { analyticsEvents } from '@app/services/analytics'

export const trackDigitalBillOnboardingStarted = createTracker(
  analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_INICIADO,
  { withAccount: true },
)
/**
 * Unlike the started and finished events, this one and the terms event are created with
 * withAccount off.
 */
export const trackDigitalBillOnboardingCancelled = createTracker(
  analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_CANCELADO,
  { withAccount: false },
)
export const trackDigitalBillOnboardingFinished = createTracker(
  analyticsEvents.MODAL_ADHERIR_FACTURA_DIGITAL_COMPLETADO,
  { withAccount: true },
)
export const trackDigitalBillOnboardingTermsPressed = createTracker(
  analyticsEvents.MODAL_CLICK_TERMINOS_Y_CONDICIONES,
  { withAccount: false },
)
