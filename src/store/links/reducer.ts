/*
 * Keeps the waiting links as a queue: new ones join at the end and the front one leaves first.
 */
import { merge } from '@common/immutable'

import { type SliceAction, sliceReducer } from '../slices'
import { actions, type Link, type LinksState } from './types'

export const initialState: LinksState = { links: [], sessionLoaded: false }

export const reducer = sliceReducer(initialState, {
  [actions.PUSH_LINK]: (state, { payload }: SliceAction<Link>) =>
    payload ? merge(state, { links: [...state.links, payload] }) : state,
  // With nothing waiting, the same state object is returned, so nobody sees a change.
  [actions.POP_LINK]: (state) =>
    state.links.length > 0 ? merge(state, { links: state.links.slice(1) }) : state,
  [actions.SET_SESSION_LOADED]: (state) => merge(state, { sessionLoaded: true }),
})
