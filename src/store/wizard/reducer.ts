/*
 * Keeps two independent flags, both off at the start. Each action sets one of them to a fixed
 * value and merges it over the rest, so repeating an action leaves the flags as they are.
 */
import { merge } from '@common/immutable'

import { sliceReducer } from '../slices'
import { actions, type WizardState } from './types'

export const initialState: WizardState = { helpTooltipEnabled: false, helpTooltipEnabledDashboard: false }

export const reducer = sliceReducer(initialState, {
  [actions.OPEN_HELP_TOOLTIP]: (state) => merge(state, { helpTooltipEnabled: true }),
  [actions.CLOSE_HELP_TOOLTIP]: (state) => merge(state, { helpTooltipEnabled: false }),
  [actions.OPEN_HELP_TOOLTIP_DASHBOARD]: (state) => merge(state, { helpTooltipEnabledDashboard: true }),
  [actions.CLOSE_HELP_TOOLTIP_DASHBOARD]: (state) => merge(state, { helpTooltipEnabledDashboard: false }),
})
