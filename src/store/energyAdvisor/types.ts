/*
 * Names the two energy requests and shapes their slice, which keeps one list of tips rather than
 * one per place.
 */
import type { EnergyPlace, EnergyTip } from '@app/services/energyAdvisorService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions('@@ENERGYPLACES', ['GET_ENERGY_PLACES', 'GET_ENERGY_TIPS'])

export type EnergyAdvisorState = RequestState<{
  energyPlaces: EnergyPlace[]
  /** Of the place that was opened last. */
  energyTips: EnergyTip[]
}>
