/** The vendors, and what every event tells them about the app. */
import { Platform } from 'react-native'

import { buildKeys } from '@app/config/buildKeys'

import { APP_VERSION } from '../appInformation'
import { getScreenResolution } from './screen'

export const MIXPANEL = 'mixpanel'
export const ORVEL = 'orvel'
export const IN_HOUSE = 'inHouse'
/** Some events have a part under this key; nothing sends it. */
export const GOOGLE_ANALYTICS = 'googleAnalytics'

export const UTILITY_ID_KEY = 'Utility id'
export const CLIENT_KEY = 'Client'

const PRODUCT = 'KZ'

/** Registered with the product-analytics client, which adds them to every event. */
export const mixpanelSuperProperties = {
  Channel: `App_${Platform.OS}`,
  Producto: PRODUCT,
  [UTILITY_ID_KEY]: buildKeys.UTILITY_ID,
  [CLIENT_KEY]: buildKeys.UTILITY_NAME,
  resolution: getScreenResolution(),
}

/** The part that all events of the events service share. */
export const orvelStaticData = {
  data: { app_version: APP_VERSION, resolution: getScreenResolution() },
  channel: `mobile_${Platform.OS}`,
  product: PRODUCT,
  source: 'quorvella-office-mobile',
  utility_code: buildKeys.UTILITY_ID,
}
