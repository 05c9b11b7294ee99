/*
 * Puts a Mixpanel client behind the app's own analytics interface, so that callers know only that
 * interface.
 */
import type { Mixpanel } from 'mixpanel-react-native'

import type { ProductAnalytics } from './types'

export const over = (client: Mixpanel): ProductAnalytics => ({
  // The false is the default for opting out, so tracking starts switched on.
  start: (superProperties) => client.init(false, superProperties),
  identify: (identity) => void client.identify(identity),
  setPeople: (properties) => client.getPeople().set(properties),
  setGroupProfile: (key, id, properties) => {
    const group = client.getGroup(key, id)
    // A group takes one property per call, so two properties make two calls.
    for (const [name, value] of Object.entries(properties)) group.set(name, value)
  },
  registerSuperProperties: (properties) => client.registerSuperProperties(properties),
  track: (name, properties) => client.track(name, properties),
  reset: () => client.reset(),
  flush: () => client.flush(),
})
