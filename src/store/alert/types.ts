import { createActions } from '../slices'

export const actions = createActions('@@STATUS_MODAL', [], ['SHOW', 'HIDE'])

/** Laid over the dialog's own accept button. */
export type StatusModalButton = {
  text?: string
  onPress?: () => void
  colorTheme?: string
  disabled?: boolean
}

export type StatusType = 'success' | 'info' | 'error'

export type StatusModalPayload = {
  title?: string
  message?: string
  statusType?: StatusType
  acceptButton?: StatusModalButton
  /** The event whose survey opens once the dialog has been closed. */
  survey?: string
  /** Runs as the dialog is asked for, not when it closes. */
  callback?: () => void
}

export type StatusModalState = {
  title?: string
  message?: string
  visible: boolean
  statusType?: StatusType | ''
  acceptButton?: StatusModalButton
  survey?: string
}
