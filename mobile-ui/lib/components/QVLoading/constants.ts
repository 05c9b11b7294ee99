/**
 * Opacities, vertical offsets and durations in milliseconds for the three-dot loading animation.
 */
export const OPACITY_LOW = 0.33
export const OPACITY_MEDIUM = 0.66
export const OPACITY_HIGH = 1
export const TRANSLATE_INITIAL_VALUE = -12
export const TRANSLATE_FINAL_VALUE = 0
export const TRANSLATE_DURATION = 280
export const OPACITY_DURATION = 200
export const HOLD_DURATION = 500
