/** What lies between a screen and the dialog or sheet in front of it. */
export const VEIL = 'rgba(0, 0, 0, 0.4)'
