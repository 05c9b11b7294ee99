/**
 * How the colour travels from a finished step to the next, in milliseconds from the change: the finished step
 * fades, its ring drains, a bar sweeps down, the next ring fills and then takes the look of the current step.
 */
export const COMPLETED_STEP_OPACITY_DURATION = 300
export const COMPLETED_STEP_HEIGHT_DELAY = 800
export const COMPLETED_STEP_HEIGHT_DURATION = 300
export const BAR_HEIGHT_DELAY = 800
export const BAR_HEIGHT_DURATION = 600
export const ACTIVE_STEP_HEIGHT_DELAY = 1100
export const ACTIVE_STEP_HEIGHT_DURATION = 300
export const ACTIVE_STEP_DELAY = 1800
