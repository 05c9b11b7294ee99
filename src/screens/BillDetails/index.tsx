import type { PeriodWithAmounts } from '@app/components/charts/concepts'
import type { BillReference } from '@app/services/billTypes'

import { BillDetails as FirstGeneration } from './V0'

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

export const BillDetailsScreen = FirstGeneration
