/*
 * Holds the list of addresses, the current one and the outcome of the last deletion, each with its
 * loading flag and error. The shared handlers cover the requests' usual steps; the overrides are
 * for actions that change the current address by rules of its own.
 */
import type { AddressDraft } from '@app/services/addressService'
import type { ErrorValue } from '@common/errors'
import { mergeDeep } from '@common/immutable'

import { primaryActionHandlers, requestState, type SliceAction, sliceReducer } from '../slices'
import { actions, type AddressState } from './types'

/**
 * The deletion is set up apart because its error is kept as an ErrorValue, which the thunk passes
 * on unchanged.
 */
export const initialState: AddressState = {
  ...requestState({ addresses: [], currentAddress: {} }),
  ...requestState<{ deleteAddress: null }, ErrorValue>({ deleteAddress: null }),
}

/** A whole address replaces the one before, whose floor or door must not stay with it; parts are laid over it. */
const mergeCurrent = ({ currentAddress }: AddressState, changes: AddressDraft = {}): AddressDraft =>
  changes.premise_external_id === undefined ? mergeDeep(currentAddress, changes) : changes

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<AddressState>({
    primaryActions: [
      actions.GET_ADDRESSES,
      actions.DELETE_ADDRESS,
      actions.EDIT_ADDRESS,
      actions.GET_COORDINATES,
      actions.ADD_ADDRESS,
    ],
    override: {
      // One payload fills two fields. A remembered address has an id and replaces the current one;
      // without a payload the list becomes empty and the current address keeps its content.
      [actions.GET_ADDRESSES_SUCCESS]: (
        state,
        { payload }: SliceAction<Pick<AddressState, 'addresses' | 'currentAddress'>>,
      ) => ({
        ...state,
        addresses: payload?.addresses ?? [],
        addressesLoading: false,
        addressesError: null,
        currentAddress: mergeCurrent(state, payload?.currentAddress),
      }),
      [actions.GET_COORDINATES_SUCCESS]: (state, { payload }: SliceAction<AddressDraft>) => ({
        ...state,
        currentAddress: mergeCurrent(state, payload),
        currentAddressLoading: false,
        currentAddressError: null,
      }),
      // Deleting 12 while 12 is current empties the current address; deleting 13 leaves it. The
      // list itself isn't touched here, as the thunk names getAddresses for the reload.
      [actions.DELETE_ADDRESS_SUCCESS]: (
        state,
        { payload = null }: SliceAction<AddressState['deleteAddress']>,
      ) => ({
        ...state,
        deleteAddress: payload,
        deleteAddressLoading: false,
        deleteAddressError: null,
        currentAddress:
          state.currentAddress.premise_external_id === payload?.premise_external_id
            ? {}
            : state.currentAddress,
      }),
      [actions.UPDATE_CURRENT_ADDRESS]: (state, { payload }: SliceAction<AddressDraft>) => ({
        ...state,
        currentAddress: mergeCurrent(state, payload),
      }),
      // The loading flag is reset here because an abandoned lookup is no longer there to end it.
      [actions.CLEAN_CURRENT_ADDRESS]: (state) => ({
        ...state,
        currentAddress: {},
        currentAddressLoading: false,
      }),
    },
  }),
)
