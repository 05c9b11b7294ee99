/**
 * What other features do when a session starts. Their slices call this one back, so they are looked up only
 * when they are needed; that keeps the modules free of load cycles.
 */
import type { actionCreators as AccountActions } from '../account/actions'
import type { actionCreators as PushActions } from '../pushNotifications/actions'
import type { actionCreators as BillActions } from '../bill/actions'
import type { actionCreators as EbillActions } from '../ebill/actions'
import type { AppThunk } from '../types'

const accountActions = (): typeof AccountActions => require('../account/actions').actionCreators
const billActions = (): typeof BillActions => require('../bill/actions').actionCreators
const ebillActions = (): typeof EbillActions => require('../ebill/actions').actionCreators
const pushActions = (): typeof PushActions => require('../pushNotifications/actions').actionCreators

export const sessionNeighbours = {
  getAccounts: (): AppThunk<Promise<void>> => accountActions().getAccounts(),
  openAccountAssociationDialog: () => accountActions().openAccountAssociationDialog(),
  getLastBill: (clientNumber: string): AppThunk<Promise<void>> => billActions().getLastBill(clientNumber),
  navigateToEbillScreen: (): AppThunk<Promise<void>> => ebillActions().navigateToEbillScreen(),
  processPendingNotifications: (): AppThunk<Promise<void>> => pushActions().processPendingNotifications(),
}
