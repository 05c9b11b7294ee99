/*
 * Builds the event senders for the bill offer, each of which reports one event to Mixpanel and
 * Orvel in a single call. `createTracker` fixes the event and whether the account goes along; the
 * function it returns takes the session at the moment of the event.
 */
import {
  ACCOUNT_ID,
  analyticsEvents,
  eventMultitracking,
  generateDataForOrvelEvent,
  mergeObjects,
  MIXPANEL,
  mixpanelDynamicData,
  ORVEL,
} from '@app/services/analytics'

type Id = string | number | null | undefined
export type TrackedSession = { accountId?: Id; flowId?: Id; userId?: Id; flowUserId?: Id }

type Event = (typeof analyticsEvents)[keyof typeof analyticsEvents]

/** An event of an offer of the digital bill; some also tell the account that it was offered for. */
export const createTracker =
  (event: Event, { withAccount }: { withAccount: boolean }) =>
  ({ accountId, flowId, userId, flowUserId }: TrackedSession): void => {
    // An empty object when the account is left out, so the spread for Mixpanel adds no key at all.
    const account = withAccount ? { [ACCOUNT_ID]: accountId } : {}
    const session = generateDataForOrvelEvent(flowId, userId, flowUserId)
    // The two services get the account in different places: flat among the Mixpanel properties,
    // but under `data` for Orvel, merged into the session's data.
    eventMultitracking(event, {
      [MIXPANEL]: { ...mixpanelDynamicData(), ...account },
      [ORVEL]: withAccount ? mergeObjects(session, { data: account }) : session,
    })
  }

export const trackDownloadStarted = createTracker(analyticsEvents.MODAL_DESCARGA_FACTURA_INICIADO, {
  withAccount: true,
})
/**
 * Reports no account, unlike the started and finished events.
 */
export const trackDownloadCancelled = createTracker(analyticsEvents.MODAL_DESCARGA_FACTURA_CANCELADO, {
  withAccount: false,
})
export const trackDownloadFinished = createTracker(analyticsEvents.MODAL_DESCARGA_FACTURA_COMPLETADO, {
  withAccount: true,
})
export const trackDownloadTermsPressed = createTracker(
  analyticsEvents.MODAL_CLICK_DESCARGA_FACTURA_TERMINOS,
  { withAccount: false },
)
