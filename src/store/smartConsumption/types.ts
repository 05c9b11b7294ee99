/*
 * Derives six action types from two requests, and puts a loading flag and an error beside each of
 * the two lists.
 */
import type { ConsumptionCategory, ConsumptionLevel } from '@app/services/smartConsumptionService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions('@@SMART_CONSUMPTION', [
  'GET_APPLIANCES_CATEGORIES',
  'GET_CONSUMPTION_LEVELS',
])

export type SmartConsumptionState = RequestState<{
  categories?: ConsumptionCategory[] | null
  consumptionLevels?: ConsumptionLevel[] | null
}>
