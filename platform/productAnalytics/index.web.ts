import { over } from './client'
import type { ProductAnalytics } from './types'

export type { ProductAnalytics, Properties } from './types'

/** As on the phone, with the vendor's client in plain JavaScript. */
export function createProductAnalytics(token: string | undefined): ProductAnalytics | undefined {
  if (!token) return undefined
  const { Mixpanel } = require('mixpanel-react-native') as typeof import('mixpanel-react-native')
  return over(new Mixpanel(token, false, false))
}
