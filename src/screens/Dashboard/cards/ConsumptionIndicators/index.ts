import type { FunctionComponent } from 'react'

import { UtilityConfiguration } from '@app/config'

import { ConsumptionIndicatorsV0 } from './V0'
import { ConsumptionIndicatorsV1 } from './V1'

const generations: Record<string, FunctionComponent | undefined> = {
  V0: ConsumptionIndicatorsV0,
  V1: ConsumptionIndicatorsV1,
}

/** None for a version that nobody knows: the dashboard then leaves the card out. */
export const ConsumptionIndicators =
  generations[UtilityConfiguration.consumptionIndicators.parameters.version || 'V0']
