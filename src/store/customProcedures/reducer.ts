import { sliceReducer } from '../slices'

export const initialState = {}

export const reducer = sliceReducer(initialState, {})
