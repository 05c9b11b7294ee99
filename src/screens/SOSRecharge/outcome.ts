import { createSelector } from 'reselect'

import type { RootState } from '@app/store/types'

/** How the current account's recharge ended; another account's code would be of no use on this meter. */
export const selectOutcome = createSelector(
  [({ payment }: RootState) => payment, ({ account }: RootState) => account.currentAccount?.id],
  ({ SOSRecharge, SOSRechargeError, SOSRechargeLoading }, accountId) => {
    if (SOSRechargeLoading || accountId === undefined) return undefined
    const failed = SOSRechargeError?.accountId === accountId
    const outcome = failed ? SOSRechargeError : SOSRecharge
    return outcome?.accountId === accountId && outcome.message
      ? { failed, message: outcome.message }
      : undefined
  },
)
