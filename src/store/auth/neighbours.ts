/**
 * What other features do when a session starts. Their slices call this one back, so they are looked up only
 * when they are needed; that keeps the modules free of load cycles.
 */
import type { actionCreators as AccountActions } from '../account/actions'
import type { actionCreators as PushActions } from '../pushNotifications/actions'
import type { AppThunk } from '../types'

/** A feature that this build doesn't have yet has nothing to add. */
const nothing = (): AppThunk<Promise<void>> => async () => {}

const accountActions = (): typeof AccountActions => require('../account/actions').actionCreators
const pushActions = (): typeof PushActions => require('../pushNotifications/actions').actionCreators

export const sessionNeighbours = {
  getAccounts: (): AppThunk<Promise<void>> => accountActions().getAccounts(),
  openAccountAssociationDialog: () => accountActions().openAccountAssociationDialog(),
  getLastBill: (_clientNumber: string): AppThunk<Promise<void>> => nothing(),
  navigateToEbillScreen: nothing,
  processPendingNotifications: (): AppThunk<Promise<void>> => pushActions().processPendingNotifications(),
}
