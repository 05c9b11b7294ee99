import { UtilityConfiguration } from '@app/config'

import { ActionButton as FirstGeneration } from './V0'
import { ActionButton as SecondGeneration } from './V1'

export type { ActionButtonProps } from './types'

/** What can be done with a bill, at the foot of its card. */
export const ActionButton =
  UtilityConfiguration.billsAndPayments.parameters.version === 'V0' ? FirstGeneration : SecondGeneration
