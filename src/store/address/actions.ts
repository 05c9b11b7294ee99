/*
 * Loads, adds, edits and deletes the customer's addresses, and keeps one of them current both in
 * the slice and, by its id, in the device's storage. Each thunk hands load or submit the call to
 * make and a function that shapes the answer into the payload for the reducer. Adding and editing
 * take their address from currentAddress in the state, so updateCurrentAddress or getCoordinates
 * has to fill it first. The values read when a thunk starts are used again when the answer comes,
 * so later edits don't change what was sent or reported.
 */
import { addressService, type AddressDraft, type Id, type Premise } from '@app/services/addressService'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import { ADDRESS, MESSAGE, META, SUCCESS } from '@app/services/analytics/vocabulary'
import { logException } from '@app/services/logger'
import { Polling } from '@app/services/polling'
import { userConfigStorage } from '@app/services/storage'
import { findPlaceDetails } from '@platform/placeSearch'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { abandon, type Answer, type Callbacks, load, submit } from '../requests'
import type { AppThunk, RootState } from '../types'
import { trackUserEvent } from '../userEvents'
import { getAddressData } from './place'
import { getPremiseExternalIdForAddress } from './selectors'
import { actions } from './types'

export { actions } from './types'

type Saved = (address: AddressDraft, message: string) => void
type SaveOptions = { successCallback?: Saved; failureCallback?: (message: string) => void }

/** A device that can't remember it doesn't keep the customer from going on. */
const rememberAddress = (id: Id) =>
  userConfigStorage.setCurrentAddress(id).catch((error: unknown) => logException(error))

/**
 * Without a signed-in user the key is still there with undefined, so spreading this last also
 * overwrites an owner that the address already had.
 */
const ownerOf = ({ auth }: RootState) => ({ person_external_id: auth.currentUser?.person_external_id })

/** The address that orders go to: the one chosen last, else the one in use, else the first. */
export async function getCurrentAddress(
  premises: readonly Premise[],
  currentAddress: AddressDraft,
): Promise<AddressDraft> {
  // A device that can't tell what was chosen knows no choice.
  const id = await userConfigStorage.getCurrentAddress().catch(() => null)
  // The stored id is compared as text, so a premise with the number 12 matches '12'. A null from a
  // failed read matches no premise.
  const remembered = premises.find((premise) => String(premise.premise_external_id) === id)
  if (remembered) return remembered
  // Any key at all makes the current address count, even if the list doesn't hold it. An empty
  // record gives way to the first premise, and without premises the result is an empty record
  // again.
  return Object.keys(currentAddress).length > 0 ? currentAddress : (premises[0] ?? {})
}

type AddressesAnswer = { premises?: Premise[] } | null

const getAddresses =
  (callbacks: Callbacks<Premise[]> = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Read before the request goes out: the object in before is the mark by which toPayload later
    // sees whether the customer has changed the address meanwhile.
    const { addresses: held, currentAddress: before } = getState().address
    let remembered: AddressDraft = {}
    const ask = async (state: RootState): Promise<Answer<Premise[]>> => {
      const { person_external_id } = ownerOf(state)
      const answer = await Polling.handle<AddressesAnswer>(addressService.getAddresses(person_external_id))
      if (answer.error) return answer
      const premises = answer.data?.premises ?? []
      // Reading the storage is asynchronous and toPayload is not, so the choice is made here and
      // carried over in the closure.
      remembered = await getCurrentAddress(premises, before)
      return { data: premises }
    }
    return dispatch(
      load<Premise[]>({
        ...callbacks,
        type: actions.GET_ADDRESSES,
        target: 'addresses',
        // Where the list would stand its screens tell of the failure.
        isQuiet: held.length === 0,
        ask,
        toPayload: (addresses) => {
          // An address that was chosen, or begun, while the list was on its way is not taken from the customer.
          const { currentAddress } = getState().address
          // The comparison is by reference, not by content. Emptying the address also puts a new
          // object in the state, so a form that was just cleaned isn't filled with the remembered
          // address.
          return { addresses, currentAddress: currentAddress === before ? remembered : currentAddress }
        },
      }),
    )
  }

/** Makes an address the current one, for the next start too, or changes parts of the one that is being edited. */
const updateCurrentAddress =
  (payload: AddressDraft): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // The state changes before the storage is awaited, so the screen doesn't wait for the device.
    // Only a payload with an id is remembered; parts such as a floor leave the stored choice as it
    // was.
    dispatch({ type: actions.UPDATE_CURRENT_ADDRESS, target: 'currentAddress', payload })
    if (payload.premise_external_id !== undefined) await rememberAddress(payload.premise_external_id)
  }

/**
 * Shared by getCoordinates and cleanCurrentAddress, so that what is abandoned is the same request
 * that was started.
 */
const lookup = { type: actions.GET_COORDINATES, target: 'currentAddress' }

/** Takes the address of a place that the place search has predicted. */
const getCoordinates = ({ address }: { address: string }, callbacks: Callbacks<AddressDraft> = {}) =>
  load<AddressDraft>({
    ...lookup,
    ...callbacks,
    ask: async (state) => {
      const place = await findPlaceDetails(address)
      if (!place) return { error: { errors: [] } }
      // The result has no premise_external_id, so the reducer lays it over the current address
      // instead of replacing it.
      return { data: getAddressData(place, ownerOf(state)) }
    },
    fallback: 'QvMapView:commonError',
  })

/** How events describe an address. */
export const describeAddress = (
  state: RootState,
  { address, complete_address: parts = {} }: AddressDraft,
) => ({
  address,
  administrative_area_level_1: parts.administrative_area_level_1 ?? '',
  administrative_area_level_2: parts.administrative_area_level_2 ?? '',
  administrative_area_level_3: parts.administrative_area_level_3 ?? '',
  ...ownerOf(state),
})

type AddedAddress = { premise_external_id: Id; message?: string }

const addAddress =
  ({ failureCallback, successCallback }: SaveOptions = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Owner, known addresses and draft are fixed here, because the check for a finished addition
    // and the success payload must describe the same address that was sent.
    const owner = ownerOf(getState())
    const { addresses: known, currentAddress } = getState().address
    const address = { ...currentAddress, ...owner }
    const isNew = ({ premise_external_id: id }: Premise) =>
      !known.some((one) => one.premise_external_id === id)
    const track = (saved: AddressDraft, { error }: Answer<AddedAddress>) => {
      // The list of errors can be empty, as in getCoordinates; the empty object then leaves
      // message and meta undefined.
      const { message, meta } = error?.errors[0] ?? {}
      const reason = error && { message, meta }
      // The id is looked up by the address text in the list that the state holds now, and is an
      // empty string when no entry has that text.
      const data = {
        ...describeAddress(getState(), address),
        premise_external_id: getPremiseExternalIdForAddress(getState(), address.address),
        success: !error,
        ...reason,
      }
      const properties = {
        [ADDRESS]: saved,
        [SUCCESS]: !error,
        ...(error && { [MESSAGE]: message, [META]: meta }),
      }
      dispatch(trackUserEvent(analyticsEvents.ALTA_DIRECCION, { data, properties }))
    }
    return dispatch(
      submit<AddedAddress>({
        type: actions.ADD_ADDRESS,
        target: 'currentAddress',
        isQuiet: true,
        job: () => addressService.addAddress({ address, ...owner }),
        // Recognises the addition in the backend's own list by two conditions: an id that wasn't
        // known at the start, and the same text. If 12 was already 'Mitre 1480' and the same text
        // is added again, 12 is passed over and only a new id such as 14 counts. Without a match
        // data is undefined.
        findDone: async () => {
          const answer = await Polling.handle<AddressesAnswer>(
            addressService.getAddresses(owner.person_external_id),
          )
          if (answer.error) return answer
          const added = answer.data?.premises?.find((one) => isNew(one) && one.address === address.address)
          return { data: added && { premise_external_id: added.premise_external_id } }
        },
        // The answer brings only the id and perhaps a message, so the rest of the address comes
        // from the draft that was sent.
        toPayload: ({ premise_external_id }) => ({ ...address, premise_external_id }),
        onAnswer: (answer) => {
          if (answer.error) {
            failureCallback?.(getErrorMessage(answer.error))
            track(address, answer)
            return
          }
          const { premise_external_id } = answer.data as AddedAddress
          const saved = { ...address, premise_external_id }
          // Not awaited, so the callback doesn't wait for the device; rememberAddress catches a
          // failed write itself.
          void rememberAddress(premise_external_id)
          successCallback?.(saved, getSuccessMessage(answer.data))
          track(saved, answer)
        },
      }),
    )
  }

/** The backend takes an empty second area only as this character. */
const EMPTY_AREA = '\u0002'

const editAddress =
  ({ failureCallback, successCallback }: SaveOptions = {}): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const owner = ownerOf(getState())
    const { currentAddress } = getState().address
    const { complete_address: parts, premise_external_id } = currentAddress
    // A copy for the backend only. The || replaces an empty string as well as a missing area,
    // where ?? would let the empty string through.
    const address = {
      ...currentAddress,
      ...owner,
      complete_address: {
        ...parts,
        administrative_area_level_2: parts?.administrative_area_level_2 || EMPTY_AREA,
      },
    }
    return dispatch(
      submit<{ message?: string }>({
        type: actions.EDIT_ADDRESS,
        target: 'currentAddress',
        isQuiet: true,
        job: () => addressService.editAddress({ address, premise_external_id, ...owner }),
        findDone: 'repeatable',
        // The state gets the draft without the placeholder character, which would otherwise show
        // up as the second area and be taken for a value.
        toPayload: () => currentAddress,
        onAnswer: ({ data, error }) => {
          if (error) failureCallback?.(getErrorMessage(error))
          else successCallback?.(currentAddress, getSuccessMessage(data))
          const properties = { [ADDRESS]: currentAddress, [SUCCESS]: !error }
          dispatch(trackUserEvent(analyticsEvents.MODIFICACION_DIRECCION, { properties }))
        },
      }),
    )
  }

const deleteAddress =
  (premise_external_id: Id): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // Looked up before the request, since the event is sent after the deletion, when a reloaded
    // list may no longer hold the premise.
    const premise = getState().address.addresses.find(
      (one) => one.premise_external_id === premise_external_id,
    )
    return dispatch(
      submit<{ message?: string }>({
        type: actions.DELETE_ADDRESS,
        target: 'deleteAddress',
        job: (state) => addressService.deleteAddress({ premise_external_id, ...ownerOf(state) }),
        findDone: 'repeatable',
        // The id is added to the answer because the reducer compares it with the current address
        // to decide whether that one must be emptied.
        toPayload: (outcome) => ({ ...outcome, premise_external_id }),
        toFailure: (error) => error,
        done: 'FallbackCommonSuccess:default',
        reload: getAddresses,
        onAnswer: ({ error }) => {
          const properties = { [ADDRESS]: premise, [SUCCESS]: !error }
          dispatch(trackUserEvent(analyticsEvents.BAJA_DIRECCION, { properties }))
        },
      }),
    )
  }

/** Whoever opens the way to a new address tells so first. */
export const trackNewAddress = () =>
  trackUserEvent(analyticsEvents.INICIO_FLUJO_ALTA_DIRECCION, {
    data: {},
    properties: mixpanelDynamicData(),
  })

/** Ends the work on an address; a place that is still being looked up no longer belongs to anything. */
const cleanCurrentAddress = (): AppThunk => (dispatch) => {
  // Both steps are needed: cleaning alone would let a place that arrives late be laid over the
  // emptied address, and abandoning alone would leave the draft in place.
  abandon(lookup)
  dispatch({ type: actions.CLEAN_CURRENT_ADDRESS, target: 'currentAddress' })
}

export const actionCreators = {
  getAddresses,
  addAddress,
  editAddress,
  deleteAddress,
  getCoordinates,
  updateCurrentAddress,
  cleanCurrentAddress,
}
