/** Sends events to the vendors, and keeps the product-analytics profile of the user. */
import { buildKeys } from '@app/config/buildKeys'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { analyticsUtils, type Identification } from '@kit/analytics'
import { mergeProperties } from '@kit/analytics/mergeProperties'
import { randomUUID } from '@platform/crypto'
import { createProductAnalytics, type Properties } from '@platform/productAnalytics'

import type { User } from '../authTypes'
import { singleEventDefinitions } from './definitions'
import type { AnalyticsEventName } from './events'
import { sendInHouseAnalytics, sendOrvelAnalytics } from './senders'
import {
  CLIENT_KEY,
  type GOOGLE_ANALYTICS,
  IN_HOUSE,
  MIXPANEL,
  mixpanelSuperProperties,
  ORVEL,
} from './vendors'
import { USER_RELATIONSHIPS } from './vocabulary'

/** None without a token: then every function of the product analytics does nothing. */
export const mixpanelInstance = createProductAnalytics(buildKeys.MIXPANEL_TOKEN)

export const sendSingleOrvelEvent = analyticsUtils.singleOrvelEvent(sendOrvelAnalytics)
export const sendSingleInhouseEvent = analyticsUtils.singleInhouseEvent(sendInHouseAnalytics)
export const sendSingleMixpanelEvent = analyticsUtils.singleMixpanelEvent(mixpanelInstance)

/** What one call tells each vendor; `sharedProps` go to all of them. */
export type EventParts = Partial<
  Record<
    typeof MIXPANEL | typeof ORVEL | typeof IN_HOUSE | typeof GOOGLE_ANALYTICS | 'sharedProps',
    Properties
  >
>

const sendToVendors = analyticsUtils.singleEventMultitracking(
  {
    [ORVEL]: sendSingleOrvelEvent,
    [IN_HOUSE]: sendSingleInhouseEvent,
    [MIXPANEL]: sendSingleMixpanelEvent,
  },
  singleEventDefinitions,
)

/**
 * Sends one event of the catalog to each vendor that has a part in its definition or in the call.
 *
 *   eventMultitracking(analyticsEvents.CLICK_EN_ATAJO, { [MIXPANEL]: { ...mixpanelDynamicData(), destination } })
 */
export const eventMultitracking = (event: AnalyticsEventName, parts?: EventParts): void =>
  sendToVendors(event, parts)

type Id = string | number | null | undefined

const textOf = (id: Id) => (id === null || id === undefined ? '' : String(id))

/** What a call tells the product analytics on its own. */
export const mixpanelDynamicData = () => ({ location: navigationRef.getCurrentRoute()?.name })

/** What a call tells the events service on its own. */
export const generateDataForOrvelEvent = (flowId: Id, userId: Id, flowUserId: Id) => ({
  data: mixpanelDynamicData(),
  event_id: randomUUID(),
  flow_id: textOf(flowId),
  user_id: textOf(userId),
  flow_user_id: textOf(flowUserId),
  timestamp: new Date().toISOString(),
})

/** The fields of both records; where both hold a record, that of both. */
export const mergeObjects = (first: Properties, second: Properties): Properties =>
  mergeProperties(first, second)

/** A sign-in or a sign-up, with the provider that the user chose. */
export function authEvents(
  provider: string | null | undefined,
  event: AnalyticsEventName | '' | null | undefined,
  extra: Properties = {},
  flowId?: Id,
  flowUserId?: Id,
  userId?: Id,
  email?: string | null,
): void {
  if (!event) return
  const providerText = provider || t('Auth:email')
  const parts: EventParts = {
    [MIXPANEL]: { Provider: providerText, ...extra },
    [ORVEL]: mergeObjects(
      { data: { email, provider: providerText.toLowerCase(), ...extra } },
      generateDataForOrvelEvent(flowId, userId, flowUserId),
    ),
  }
  eventMultitracking(event, parts)
}

export const mixpanelIdentify = analyticsUtils.mixpanelUserIdentify(mixpanelInstance)
export const mixpanelRegister = analyticsUtils.mixpanelSuperPropertiesRegister(mixpanelInstance)
export const mixpanelUserUpdate = analyticsUtils.mixpanelPeopleSet(mixpanelInstance)
export const mixpanelGroupProfile = analyticsUtils.mixpanelGroupProfileSet(mixpanelInstance)
export const mixpanelReset = analyticsUtils.mixpanelUserReset(mixpanelInstance)

/** Further properties of every event from now on, beside those of the tenant. */
export const mixpanelRegisterSuperProperties = (extra: Properties = {}): void => {
  mixpanelRegister({ ...mixpanelSuperProperties, ...extra })
}

/** Whom the events belong to. No personal data beside the e-mail address goes out. */
export function mixpanelUserTracker(user: Pick<User, 'id' | 'email' | 'external_id' | 'preferences'>): void {
  const identification: Identification = {
    [CLIENT_KEY]: mixpanelSuperProperties[CLIENT_KEY],
    email: user.email,
    externalId: user.external_id,
    id: user.id,
    preferences: user.preferences,
  }
  mixpanelIdentify(identification, buildKeys.UTILITY_ID)
}

export const setPremiumUser = (): void => {
  mixpanelUserUpdate({ premium: true })
}

/** How many of the user's accounts have which rate. */
export function setUserRelationships(accounts: readonly { normalized_rate?: string | null }[]): void {
  const counts: Record<string, number> = {}
  for (const { normalized_rate: rate } of accounts) {
    const key = rate ?? 'undefined'
    counts[key] = (counts[key] ?? 0) + 1
  }
  mixpanelUserUpdate({ [USER_RELATIONSHIPS]: counts })
}
