/*
 * Stores both lists with their loading flags and errors, under the key that each action names.
 */
import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type SmartConsumptionState } from './types'

/**
 * The error keys must follow the spread, which sets them to null.
 */
export const initialState: SmartConsumptionState = {
  ...requestState({ categories: null, consumptionLevels: null }),
  categoriesError: '',
  consumptionLevelsError: '',
}

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<SmartConsumptionState>({
    primaryActions: [actions.GET_APPLIANCES_CATEGORIES, actions.GET_CONSUMPTION_LEVELS],
  }),
)
