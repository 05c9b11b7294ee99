import { createActions } from '../slices'

export const actions = createActions(
  '@@WIZARD',
  [],
  ['OPEN_HELP_TOOLTIP', 'CLOSE_HELP_TOOLTIP', 'OPEN_HELP_TOOLTIP_DASHBOARD', 'CLOSE_HELP_TOOLTIP_DASHBOARD'],
)

/** Whether the header's help button points at itself, on consumption screens and everywhere. */
export type WizardState = { helpTooltipEnabled: boolean; helpTooltipEnabledDashboard: boolean }
