/*
 * Answers both energy requests with the shared primary handlers. Each list starts empty, so a
 * screen has something to map over before the first answer.
 */
import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type EnergyAdvisorState } from './types'

export const initialState: EnergyAdvisorState = requestState({ energyPlaces: [], energyTips: [] })

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<EnergyAdvisorState>({
    primaryActions: [actions.GET_ENERGY_PLACES, actions.GET_ENERGY_TIPS],
  }),
)
