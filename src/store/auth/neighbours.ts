/**
 * What other features do when a session starts. Their slices call this one back, so they are looked up only
 * when they are needed; that keeps the modules free of load cycles.
 */
import type { AppThunk } from '../types'

/** A feature that this build doesn't have yet has nothing to add. */
const nothing = (): AppThunk<Promise<void>> => async () => {}

export const sessionNeighbours = {
  getAccounts: nothing,
  openAccountAssociationDialog: () => ({ type: '@@ACCOUNT:OPEN_ACCOUNT_ASSOCIATION_DIALOG' }),
  navigateToEbillScreen: nothing,
  processPendingNotifications: nothing,
}
