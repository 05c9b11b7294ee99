import { isConnectionLost } from '../messages'
import type { RootState } from '../types'

/** The start failed for want of a connection, not because the backend is down. */
export const selectIsUnreachable = ({ auth, utility }: RootState): boolean =>
  Boolean(utility.healthCheck.unreachable || utility.configuration.unreachable) ||
  isConnectionLost(auth.sessionError)
