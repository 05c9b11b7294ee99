import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type StatusModalPayload, type StatusModalState } from './types'

export const initialState: StatusModalState = {
  title: '',
  message: '',
  visible: false,
  statusType: '',
  acceptButton: {},
}

export const reducer = sliceReducer(initialState, {
  // Every field is replaced, also by nothing: a dialog without a button must not keep that of the one before.
  [actions.SHOW]: (state, { payload }: SliceAction<StatusModalPayload>) =>
    merge(state, {
      title: payload?.title,
      message: payload?.message,
      statusType: payload?.statusType,
      acceptButton: payload?.acceptButton,
      survey: payload?.survey,
      visible: true,
    }),
  [actions.HIDE]: () => initialState,
})
