/*
 * Builds actions without a payload that open or close two help tooltips; the type alone says which
 * and how.
 */
import { actions } from './types'

export { actions } from './types'

export const actionCreators = {
  openHelpTooltip: () => ({ type: actions.OPEN_HELP_TOOLTIP }),
  closeHelpTooltip: () => ({ type: actions.CLOSE_HELP_TOOLTIP }),
  openHelpTooltipDashboard: () => ({ type: actions.OPEN_HELP_TOOLTIP_DASHBOARD }),
  closeHelpTooltipDashboard: () => ({ type: actions.CLOSE_HELP_TOOLTIP_DASHBOARD }),
}
