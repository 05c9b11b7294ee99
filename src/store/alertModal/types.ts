import { createActions } from '../slices'

export const actions = createActions('@@ALERT_MODAL', [], ['SHOW', 'HIDE', 'LOADING'])

export type AlertModalButton = {
  text: string
  onPress?: () => void
  backgroundColor?: string
  /** A colour theme of the kit, such as "error". */
  color?: string
  textColor?: string
  disabled?: boolean
}

export type AlertModalContent = {
  title?: string
  /** May contain Markdown. */
  message?: string
  /** Without one, the dialog offers a button that only closes it. */
  acceptButton?: AlertModalButton
  cancelButton?: AlertModalButton
  imageUrl?: string
  hideOnAccept: boolean
}

export type AlertModalState = AlertModalContent & {
  visible: boolean
  loading: boolean
  loadingText: string
}
