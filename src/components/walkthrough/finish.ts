import type { User } from '@app/services/authTypes'
import { userConfigStorage } from '@app/services/storage'
import type { AppDispatch } from '@app/store/types'
import { actionCreators as wizardActions } from '@app/store/wizard/actions'

/** The names of the tours in the tenant's configuration. */
export const DASHBOARD = 'dashboard'
export const SMARTBILL = 'smartbill'

const SEEN = 'true'
const HELP_DURATION = 3000

/** What happens when a tour ends, by its name. A tour that can't be marked as seen comes again next time. */
export const handleFinish = (
  currentUser: Pick<User, 'id'> | null | undefined,
  dispatch: AppDispatch,
  stop: () => void,
): Record<string, (() => Promise<void>) | undefined> => ({
  [DASHBOARD]: async () => {
    stop()
    try {
      await userConfigStorage.setWalkthrough(SEEN, currentUser?.id)
    } catch {
      return
    }
    // Points at the button where help can be found again.
    dispatch(wizardActions.openHelpTooltipDashboard())
    setTimeout(() => dispatch(wizardActions.closeHelpTooltipDashboard()), HELP_DURATION)
  },
  [SMARTBILL]: async () => {
    stop()
    await userConfigStorage.setSmartBillWalkthrough(SEEN, currentUser?.id).catch(() => undefined)
  },
})
