/*
 * Holds the offices and the choices of a booking. CLEAN_FIELDS puts back the whole of
 * bookingState, which includes commercialOffices, while paymentPlaces and officesWithTurns stay
 * loaded.
 */
import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type OfficesState } from './types'

const bookingState = requestState({ availableDays: [], availableTimeSlots: {}, commercialOffices: [] })

export const initialState: OfficesState = {
  ...requestState({ paymentPlaces: [], officesWithTurns: [] }),
  ...bookingState,
}

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<OfficesState>({
    primaryActions: [
      actions.GET_ZONES,
      actions.GET_AVAILABLE_DAYS,
      actions.GET_AVAILABLE_TIME_SLOTS,
      actions.GET_OFFICES_WITH_TURNS,
    ],
    override: { [actions.CLEAN_FIELDS]: (state) => ({ ...state, ...bookingState }) },
  }),
)
