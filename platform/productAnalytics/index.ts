import { over } from './client'
import type { ProductAnalytics } from './types'

export type { ProductAnalytics, Properties } from './types'

/** None without a token: then nothing is tracked, and the vendor's code isn't even loaded. */
export function createProductAnalytics(token: string | undefined): ProductAnalytics | undefined {
  if (!token) return undefined
  const { Mixpanel } = require('mixpanel-react-native') as typeof import('mixpanel-react-native')
  return over(new Mixpanel(token, false))
}
