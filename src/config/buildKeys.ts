import { buildExtra } from '@platform/build'

import { type BuildKeys, SAME_ORIGIN } from './buildKeyRules'

const origin = typeof window !== 'undefined' && window.location ? window.location.origin : ''

const resolve = (value: unknown) =>
  typeof value === 'string' && value.startsWith(SAME_ORIGIN)
    ? origin + value.slice(SAME_ORIGIN.length)
    : value

/** The build-configuration keys that this app was built with. They were checked when it was built. */
export const buildKeys = Object.fromEntries(
  Object.entries((buildExtra.buildKeys ?? {}) as BuildKeys).map(([name, value]) => [name, resolve(value)]),
) as BuildKeys
