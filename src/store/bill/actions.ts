/*
 * Gathers the loading, download and smart-bill actions into one object for callers.
 */
import { downloadActions } from './downloads'
import { loadActions } from './loads'
import { smartBillActions } from './smartBill'

export { generateBillName } from './names'
export { actions } from './types'

export const actionCreators = { ...loadActions, ...downloadActions, ...smartBillActions }
