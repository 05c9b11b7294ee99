/*
 * Reads four ids from the store with one selector each, so a change elsewhere in the account or
 * user causes no render.
 */
import { useAppSelector } from '@app/store/hooks'

/** Whom the events of a screen are about. */
export function useTrackedSession() {
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const flowId = useAppSelector((state) => state.auth.flowId)
  const flowUserId = useAppSelector((state) => state.auth.flowUserId)
  const userId = useAppSelector((state) => state.auth.currentUser?.id)
  return { accountId, flowId, flowUserId, userId }
}
