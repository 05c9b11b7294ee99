import type { RootState } from '../types'

/** The tenant's parameters, the backend's over the built-in ones. */
export const selectServerConfiguration = (state: RootState) => state.utility.configuration

/** The start failed for want of a connection, not because the backend is down. */
export const selectIsUnreachable = ({ utility }: RootState): boolean =>
  Boolean(utility.healthCheck.unreachable || utility.configuration.unreachable)
