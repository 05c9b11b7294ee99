import type { PeriodWithAmounts } from '@app/components/charts/concepts'
import { UtilityConfiguration } from '@app/config'
import type { BillReference } from '@app/services/billTypes'

import { BillDetails as FirstGeneration } from './V0'
import { BillDetails as SecondGeneration } from './V1'

declare module '@app/navigation/params' {
  interface RouteParams {
    BillDetails:
      | {
          bill?: BillReference
          /** A consumption period whose bill is shown, or (second generation) the period in the title. */
          period?: string | (PeriodWithAmounts & { bill_external_id?: string })
          externalId?: string
          title?: string
        }
      | undefined
  }
}

/** Any other version gets the first generation: a route without a screen would stop the whole app. */
export const BillDetailsScreen =
  UtilityConfiguration.billDetails.version === 'V1' ? SecondGeneration : FirstGeneration
