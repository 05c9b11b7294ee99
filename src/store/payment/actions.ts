/*
 * Gathers the action creators for payments into one object and passes on the action types.
 */
import { cardActions } from './cards'
import { processPaymentFirstData } from './firstData'
import { flowActions } from './flow'
import { gatewayActions } from './gateways'
import { recordActions } from './records'
import { voucherActions } from './vouchers'

export { actions } from './types'

/**
 * If two groups shared a name, the later one would win.
 */
export const actionCreators = {
  ...flowActions,
  ...cardActions,
  processPaymentFirstData,
  ...gatewayActions,
  ...recordActions,
  ...voucherActions,
}
