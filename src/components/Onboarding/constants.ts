/** The app introduces itself in no fewer and no more steps than these. */
export const MIN_ONBOARDING_STEPS = 2
export const MAX_ONBOARDING_STEPS = 4
