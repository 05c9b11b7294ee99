import type { AddressDraft, Id, Premise } from '@app/services/addressService'
import type { ErrorValue } from '@common/errors'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@ADDRESS',
  ['GET_ADDRESSES', 'DELETE_ADDRESS', 'EDIT_ADDRESS', 'GET_COORDINATES', 'ADD_ADDRESS'],
  ['UPDATE_CURRENT_ADDRESS', 'CLEAN_CURRENT_ADDRESS'],
)

type Told = {
  addresses: Premise[]
  /** The one that orders go to, or the one that is being added or changed; an empty record without any. */
  currentAddress: AddressDraft
}
type Raw = { deleteAddress: { premise_external_id: Id; message?: string } | null }

export type AddressState = RequestState<Told> & RequestState<Raw, ErrorValue>
