/*
 * Holds the categories and the case on screen. Starting to load either one first drops what was
 * held, its error included, and the clean actions do the same without a load. Submitting and
 * updating have no override here, so they follow the common handlers.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type CasesState } from './types'

export const initialState: CasesState = requestState<Pick<CasesState, 'case' | 'caseCategories'>>({
  caseCategories: null,
  case: null,
})

/**
 * Data, error and flag are reset together, so a clean in the middle of a load leaves no loading
 * flag behind.
 */
const NO_CATEGORIES = { caseCategories: null, caseCategoriesError: null, caseCategoriesLoading: false }
const NO_CASE = { case: null, caseError: null, caseLoading: false }

/** What another screen has left has no place in the one that asks. */
export const reducer = sliceReducer<CasesState>(
  initialState,
  primaryActionHandlers({
    primaryActions: [
      actions.GET_CASE_CATEGORIES,
      actions.GET_CASE_CONFIGS,
      actions.SUBMIT_CASE,
      actions.UPDATE_CASE,
    ],
    override: {
      // The flag stands after the spread because NO_CATEGORIES sets it to false.
      [actions.GET_CASE_CATEGORIES]: (state) =>
        merge(state, { ...NO_CATEGORIES, caseCategoriesLoading: true }),
      [actions.GET_CASE_CONFIGS]: (state) => merge(state, { ...NO_CASE, caseLoading: true }),
      [actions.CLEAN_CASE_CATEGORIES]: (state) => merge(state, NO_CATEGORIES),
      [actions.CLEAN_CASE]: (state) => merge(state, NO_CASE),
    },
  }),
)
