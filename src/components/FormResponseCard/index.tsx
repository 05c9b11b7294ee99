import { UtilityConfiguration } from '@app/config'

import { CompactCard } from './CompactCard'
import { DetailedCard } from './DetailedCard'

/** Something that the customer filed, how far it is, and what can still be done with it. */
export const FormResponseCard =
  UtilityConfiguration.customerSupport.procedure.version === 'V0' ? CompactCard : DetailedCard
