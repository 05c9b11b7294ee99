/*
 * Names one request and one plain action, and describes a state whose debt is `null` until it is
 * loaded.
 */
import type { SupplyDebt } from '@app/services/customProceduresService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@CUSTOM_PROCEDURES',
  ['GET_ACCOUNT_TOTAL_DEBT'],
  ['CLEAN_ACCOUNT_TOTAL_DEBT'],
)

export type CustomProceduresState = RequestState<{ accountTotalDebt: SupplyDebt | null }>
