/*
 * Builds the actions that show or hide one message; those that show it share a type and differ in
 * the kind they carry.
 */
import { createActions } from '../slices'
import { snackbarMessageType } from './types'

export const actions = createActions('@@SNACKBAR', [], ['DISPLAY', 'HIDE'])

export const actionCreators = {
  display: (message: string, alert: string = snackbarMessageType.success) => ({
    type: actions.DISPLAY,
    payload: { message, alert },
  }),
  displayInfo: (message: string, alert: string = snackbarMessageType.info) => ({
    type: actions.DISPLAY,
    payload: { message, alert },
  }),
  // Takes no kind from the caller, unlike the two above.
  displayError: (message: string) => ({
    type: actions.DISPLAY,
    payload: { message, alert: snackbarMessageType.error },
  }),
  hide: () => ({ type: actions.HIDE }),
}
