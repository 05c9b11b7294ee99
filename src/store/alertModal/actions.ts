/*
 * Builds the modal's actions; fields left out of show still travel as undefined keys, which
 * matters because the reducer looks for the key `message`, not for a value.
 */
import { actions, type AlertModalContent } from './types'

export { actions } from './types'

export const actionCreators = {
  show: ({
    message,
    title,
    acceptButton,
    cancelButton,
    hideOnAccept = true,
    imageUrl,
  }: Partial<AlertModalContent>) => ({
    type: actions.SHOW,
    payload: { message, title, acceptButton, cancelButton, hideOnAccept, imageUrl },
  }),
  loading: (loadingText: string) => ({ type: actions.LOADING, payload: { loadingText } }),
  hide: () => ({ type: actions.HIDE }),
}
