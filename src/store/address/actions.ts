import { t } from '@app/i18n'
import { addressService, type AddressDraft, type Id, type Premise } from '@app/services/addressService'
import { analyticsEvents, mixpanelDynamicData } from '@app/services/analytics'
import { ADDRESS, MESSAGE, META, SUCCESS } from '@app/services/analytics/vocabulary'
import { Polling } from '@app/services/polling'
import { userConfigStorage } from '@app/services/storage'
import { findPlaceDetails } from '@platform/placeSearch'

import { getErrorMessage, getSuccessMessage } from '../messages'
import { abandonRequest, beginRequest } from '../newest'
import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppThunk, RootState } from '../types'
import { trackUserEvent } from '../userEvents'
import { getAddressData } from './place'
import { getPremiseExternalIdForAddress } from './selectors'
import { actions } from './types'

export { actions } from './types'

type Saved = (address: AddressDraft, message: string) => void
type SaveOptions = { successCallback?: Saved; failureCallback?: (message: string) => void }

const ownerOf = ({ auth }: RootState) => ({ person_external_id: auth.currentUser?.person_external_id })

/** The address that orders go to: the one chosen last, else the one in use, else the first. */
export async function getCurrentAddress(
  premises: readonly Premise[],
  currentAddress: AddressDraft,
): Promise<AddressDraft> {
  // A device that can't tell what was chosen knows no choice.
  const id = await userConfigStorage.getCurrentAddress().catch(() => null)
  const remembered = premises.find((premise) => String(premise.premise_external_id) === id)
  if (remembered) return remembered
  return Object.keys(currentAddress).length > 0 ? currentAddress : (premises[0] ?? {})
}

const getAddresses =
  ({
    failureCallback,
    successCallback,
  }: { successCallback?: (addresses: Premise[]) => void; failureCallback?: () => void } = {}): AppThunk<
    Promise<void>
  > =>
  async (dispatch, getState) => {
    const target = 'addresses'
    const isNewest = beginRequest('address/addresses')
    const { currentAddress: before } = getState().address
    dispatch({ type: actions.GET_ADDRESSES, target })
    const { person_external_id } = ownerOf(getState())
    const answer = await Polling.handle<{ premises: Premise[] }>(
      addressService.getAddresses(person_external_id),
    )
    if (!isNewest()) return

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_ADDRESSES_FAILURE, target, payload: message })
      failureCallback?.()
      return
    }
    const { premises } = answer.data
    const remembered = await getCurrentAddress(premises, before)
    // An address that was chosen, or begun, while the list was on its way is not taken from the customer.
    const { currentAddress } = getState().address
    const payload = {
      addresses: premises,
      currentAddress: currentAddress === before ? remembered : currentAddress,
    }
    dispatch({ type: actions.GET_ADDRESSES_SUCCESS, target, payload })
    successCallback?.(premises)
  }

/** Makes an address the current one, for the next start too, or changes parts of the one that is being edited. */
const updateCurrentAddress =
  (payload: AddressDraft, { callback }: { callback?: () => void } = {}): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { premise_external_id } = payload
    if (premise_external_id !== undefined) await userConfigStorage.setCurrentAddress(premise_external_id)
    dispatch({ type: actions.UPDATE_CURRENT_ADDRESS, target: 'currentAddress', payload })
    callback?.()
  }

const LOOKUP = 'address/coordinates'

/** Takes the address of a place that the place search has predicted. */
const getCoordinates =
  (
    { address }: { address: string },
    {
      failureCallback,
      successCallback,
    }: { successCallback?: (address: AddressDraft) => void; failureCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'currentAddress'
    const isNewest = beginRequest(LOOKUP)
    dispatch({ type: actions.GET_COORDINATES, target })
    const place = await findPlaceDetails(address)

    if (!isNewest()) {
      dispatch({ type: actions.GET_COORDINATES_FAILURE, target, payload: null })
      failureCallback?.()
      return
    }
    if (!place) {
      const message = t('QvMapView:commonError')
      dispatch(snackbar.displayError(message))
      dispatch({ type: actions.GET_COORDINATES_FAILURE, target, payload: message })
      failureCallback?.()
      return
    }
    const found = getAddressData(place, ownerOf(getState()))
    dispatch({ type: actions.GET_COORDINATES_SUCCESS, target, payload: found })
    successCallback?.(found)
  }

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

const addAddress =
  ({ failureCallback, successCallback }: SaveOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'currentAddress'
    dispatch({ type: actions.ADD_ADDRESS, target })
    const owner = ownerOf(getState())
    const address = { ...getState().address.currentAddress, ...owner }
    const answer = await Polling.handle<{ premise_external_id: Id; message?: string }>(
      addressService.addAddress({ address, ...owner }),
    )
    const data = {
      ...describeAddress(getState(), address),
      premise_external_id: getPremiseExternalIdForAddress(getState(), address.address),
    }

    if (answer.error) {
      const error = getErrorMessage(answer.error)
      const { message, meta } = answer.error.errors[0] ?? {}
      dispatch({ type: actions.ADD_ADDRESS_FAILURE, target, payload: error })
      failureCallback?.(error)
      dispatch(
        trackUserEvent(analyticsEvents.ALTA_DIRECCION, {
          data: { ...data, success: false, message, meta },
          properties: { [ADDRESS]: address, [SUCCESS]: false, [MESSAGE]: message, [META]: meta },
        }),
      )
      return
    }
    const { premise_external_id } = answer.data
    const saved = { ...address, premise_external_id }
    // It is saved at the backend, whatever this device can remember.
    await userConfigStorage.setCurrentAddress(premise_external_id).catch(() => {})
    dispatch({ type: actions.ADD_ADDRESS_SUCCESS, target, payload: saved })
    successCallback?.(saved, getSuccessMessage(answer.data))
    dispatch(
      trackUserEvent(analyticsEvents.ALTA_DIRECCION, {
        data: { ...data, success: true },
        properties: { [ADDRESS]: saved, [SUCCESS]: true },
      }),
    )
  }

/** The backend takes an empty second area only as this character. */
const EMPTY_AREA = '\u0002'

const editAddress =
  ({ failureCallback, successCallback }: SaveOptions = {}): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'currentAddress'
    dispatch({ type: actions.EDIT_ADDRESS, target })
    const owner = ownerOf(getState())
    const { currentAddress } = getState().address
    const { complete_address: parts, premise_external_id } = currentAddress
    const address = {
      ...currentAddress,
      ...owner,
      complete_address: {
        ...parts,
        administrative_area_level_2: parts?.administrative_area_level_2 || EMPTY_AREA,
      },
    }
    const answer = await Polling.handle<{ message?: string }>(
      addressService.editAddress({ address, premise_external_id, ...owner }),
    )
    const track = (success: boolean) =>
      trackUserEvent(analyticsEvents.MODIFICACION_DIRECCION, {
        properties: { [ADDRESS]: currentAddress, [SUCCESS]: success },
      })

    if (answer.error) {
      const message = getErrorMessage(answer.error)
      dispatch({ type: actions.EDIT_ADDRESS_FAILURE, target, payload: message })
      failureCallback?.(message)
      dispatch(track(false))
      return
    }
    dispatch({ type: actions.EDIT_ADDRESS_SUCCESS, target, payload: currentAddress })
    successCallback?.(currentAddress, getSuccessMessage(answer.data))
    dispatch(track(true))
  }

const deleteAddress =
  (
    premise_external_id: Id,
    { successCallback }: { successCallback?: () => void } = {},
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const target = 'deleteAddress'
    dispatch({ type: actions.DELETE_ADDRESS, target })
    const { addresses } = getState().address
    const premise = addresses.find((one) => one.premise_external_id === premise_external_id)
    const answer = await Polling.handle<{ message?: string }>(
      addressService.deleteAddress({ premise_external_id, ...ownerOf(getState()) }),
    )
    const track = (success: boolean) =>
      trackUserEvent(analyticsEvents.BAJA_DIRECCION, {
        properties: { [ADDRESS]: premise, [SUCCESS]: success },
      })

    if (answer.error) {
      dispatch({ type: actions.DELETE_ADDRESS_FAILURE, target, payload: answer.error })
      dispatch(snackbar.displayError(getErrorMessage(answer.error)))
      dispatch(track(false))
      return
    }
    const payload = { ...answer.data, premise_external_id }
    dispatch({ type: actions.DELETE_ADDRESS_SUCCESS, target, payload })
    dispatch(snackbar.display(getSuccessMessage(answer.data)))
    successCallback?.()
    dispatch(track(true))
  }

/** Whoever opens the way to a new address tells so first. */
export const trackNewAddress = () =>
  trackUserEvent(analyticsEvents.INICIO_FLUJO_ALTA_DIRECCION, {
    data: {},
    properties: mixpanelDynamicData(),
  })

/** Ends the work on an address; a place that is still being looked up no longer belongs to anything. */
const cleanCurrentAddress = (): AppThunk => (dispatch) => {
  abandonRequest(LOOKUP)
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
