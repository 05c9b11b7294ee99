/**
 * Answers false without any check, so callers need no browser case.
 */
export const isDeviceCompromised = (): boolean => false
