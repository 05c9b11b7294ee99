/*
 * Builds the two requests for appliance categories and subsidy levels, each handing `load` a
 * service call, the state key to fill and a function that takes the list out of the answer.
 */
import {
  type ConsumptionCategory,
  type ConsumptionLevel,
  smartConsumptionService,
} from '@app/services/smartConsumptionService'

import { load } from '../requests'
import { actions } from './types'

export { actions } from './types'

const getAppliancesCategories = () =>
  load<{ consumption_categories?: ConsumptionCategory[] } | null>({
    type: actions.GET_APPLIANCES_CATEGORIES,
    target: 'categories',
    ask: () => smartConsumptionService.getCategories(),
    // A null answer, or one without the list, gives undefined as payload, which the state's type
    // allows for.
    toPayload: (answer) => answer?.consumption_categories,
  })

/** The rates of every subsidy level. Screens that only add something with them keep a failure to themselves. */
const getConsumptionLevels = ({ isQuiet = false }: { isQuiet?: boolean } = {}) =>
  load<{ consumption_levels?: ConsumptionLevel[] } | null>({
    type: actions.GET_CONSUMPTION_LEVELS,
    target: 'consumptionLevels',
    ask: () => smartConsumptionService.getConsumptionLevels(),
    toPayload: (answer) => answer?.consumption_levels,
    isQuiet,
  })

export const actionCreators = { getAppliancesCategories, getConsumptionLevels }
