/** The four kinds that the bar has colours for; the backend may name others. */
export const snackbarMessageType = {
  error: 'error',
  info: 'info',
  warning: 'warning',
  success: 'success',
} as const

export type SnackbarState = {
  alert?: string
  /** May contain Markdown. */
  message?: string
  visible: boolean
}
