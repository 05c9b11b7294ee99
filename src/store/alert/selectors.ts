/*
 * Returns the slice itself, so an unchanged dialog keeps its reference.
 */
import type { RootState } from '../types'

export const selectStatusModal = (state: RootState) => state.alert
