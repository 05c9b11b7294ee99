import { cardActions } from './cards'
import { flowActions } from './flow'
import { recordActions } from './records'
import { voucherActions } from './vouchers'

export { actions } from './types'

export const actionCreators = { ...flowActions, ...cardActions, ...recordActions, ...voucherActions }
