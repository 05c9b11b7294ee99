/*
 * Builds two thunks that fetch the energy places and the tips of one place. Both run through the
 * shared `load`, which is given the slice field to target and `asList` to shape the answer.
 */
import { energyAdvisorService, type EnergyPlace, type EnergyTip } from '@app/services/energyAdvisorService'

import { asList, load } from '../requests'
import { actions } from './types'

export { actions } from './types'

const getEnergyPlaces = () =>
  load<EnergyPlace[] | null>({
    type: actions.GET_ENERGY_PLACES,
    target: 'energyPlaces',
    ask: energyAdvisorService.getEnergyPlaces,
    toPayload: asList,
    isQuiet: true,
  })

const getEnergyTips = (placeId: number) =>
  load<EnergyTip[] | null>({
    type: actions.GET_ENERGY_TIPS,
    target: 'energyTips',
    ask: () => energyAdvisorService.getEnergyTips(placeId),
    toPayload: asList,
    isQuiet: true,
  })

export const actionCreators = { getEnergyPlaces, getEnergyTips }
