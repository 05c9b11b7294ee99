import { useState } from 'react'

import { actionCreators as addressActions } from '@app/store/address/actions'
import { useAppDispatch } from '@app/store/hooks'

/** Pulling a list of addresses down loads it again; the list itself stays meanwhile. */
export function useAddressRefresh() {
  const dispatch = useAppDispatch()
  const [refreshing, setRefreshing] = useState(false)
  const refresh = async () => {
    setRefreshing(true)
    await dispatch(addressActions.getAddresses())
    setRefreshing(false)
  }
  return { refreshing, onRefresh: () => void refresh() }
}
