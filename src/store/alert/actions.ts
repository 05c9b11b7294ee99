import { actions, type StatusModalPayload } from './types'

export { actions }

/** Opens the app-wide dialog that reports the outcome of an operation. */
function show({ title, message, statusType, acceptButton, callback, survey }: StatusModalPayload) {
  callback?.()
  return { type: actions.SHOW, payload: { title, message, statusType, acceptButton, callback, survey } }
}

const hide = () => ({ type: actions.HIDE })

export const actionCreators = { show, hide }
