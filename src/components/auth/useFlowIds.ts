import { shallowEqual } from 'react-redux'

import { useAppSelector } from '@app/store/hooks'

/** The ids that every analytics event of signing in and up carries. */
export const useFlowIds = () =>
  useAppSelector(
    ({ auth: { flowId, flowUserId, currentUser } }) => ({ flowId, flowUserId, userId: currentUser?.id }),
    shallowEqual,
  )

export type AuthFlowIds = ReturnType<typeof useFlowIds>
