import { accounts } from './accounts'
import { auth } from './auth'
import { bills } from './bills'
import { consumption } from './consumption'
import { fallbacks } from './fallbacks'
import { forms } from './forms'
import { orders } from './orders'
import { payments } from './payments'
import { profile } from './profile'
import { shell } from './shell'
import { smartBill } from './smartBill'
import { support } from './support'

export { additions } from './additions'

/** The Spanish text table: namespaces, their keys, and groups of keys. */
export const texts = {
  ...shell,
  ...fallbacks,
  ...auth,
  ...accounts,
  ...bills,
  ...payments,
  ...consumption,
  ...smartBill,
  ...forms,
  ...support,
  ...profile,
  ...orders,
} as const
