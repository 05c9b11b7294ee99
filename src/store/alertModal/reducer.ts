/*
 * Keeps one dialog that shows either content or progress. SHOW ends the loading state, while
 * LOADING leaves title, message and buttons as they were. A payload without the expected key
 * leaves the state as it is.
 */
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type AlertModalContent, type AlertModalState } from './types'

/**
 * The undefined fields are listed on purpose: HIDE merges this object in, so a field must be named
 * here to be reset.
 */
export const initialState: AlertModalState = {
  title: '',
  message: '',
  visible: false,
  acceptButton: undefined,
  cancelButton: undefined,
  loading: false,
  loadingText: '',
  hideOnAccept: true,
  imageUrl: undefined,
}

export const reducer = sliceReducer(initialState, {
  // Buttons are replaced whole: a part kept from the dialog before could run what that one asked about.
  [actions.SHOW]: (state, { payload }: SliceAction<AlertModalContent>) =>
    payload && 'message' in payload
      ? merge(state, { ...payload, visible: true, loading: false, loadingText: '' })
      : state,
  [actions.LOADING]: (state, { payload }: SliceAction<{ loadingText: string }>) =>
    payload && 'loadingText' in payload
      ? merge(state, { visible: true, loading: true, loadingText: payload.loadingText })
      : state,
  [actions.HIDE]: (state) => merge(state, initialState),
})
