import { UtilityConfiguration } from '@app/config'

import { StepExplainer } from './StepExplainer'
import { TabbedSummary } from './TabbedSummary'

/** Any other version gets the steps: a route without a screen would stop the whole app. */
export const SmartBillEntry =
  UtilityConfiguration.smartBill.parameters.version === 'V1' ? TabbedSummary : StepExplainer
