import { accounts } from './accounts'
import { money } from './money'
import { platform } from './platform'
import { usage } from './usage'

/** The platform's defaults, the first layer of the tenant configuration. */
export const defaults = { ...platform, ...accounts, ...money, ...usage }
