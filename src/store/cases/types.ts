import type { CaseCategory, CaseRecord } from '@app/services/casesService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@CASES',
  ['GET_CASE_CATEGORIES', 'GET_CASE_CONFIGS', 'SUBMIT_CASE', 'UPDATE_CASE'],
  ['CLEAN_CASE_CATEGORIES', 'CLEAN_CASE'],
)

/** Nothing until it is known; an empty list is an answer too. */
export type CasesState = RequestState<{
  caseCategories: CaseCategory[] | null
  /** The one on screen: what it begins with, and from the first answer on the case itself. */
  case: CaseRecord | null
}>
