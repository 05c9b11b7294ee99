import type { RootState } from '../types'

/** The tenant's parameters, the backend's over the built-in ones. */
export const selectServerConfiguration = (state: RootState) => state.utility.configuration
