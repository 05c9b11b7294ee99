/*
 * Keeps the state of the form on screen, the form categories and the two lists of filed responses.
 * The listed actions get their handlers from primaryActionHandlers, and the overrides stand where
 * an action needs more, such as emptying the old data at once.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type FormsState } from './types'

export const initialState: FormsState = {
  forms: null,
  formsLoading: false,
  formsError: null,
  categories: [],
  categoriesType: null,
  categoriesLoading: false,
  categoriesError: null,
  claimFormResponses: [],
  claimFormResponsesLoading: false,
  claimFormResponsesError: null,
  procedureFormResponses: [],
  procedureFormResponsesLoading: false,
  procedureFormResponsesError: null,
}

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<FormsState>({
    primaryActions: [
      actions.GET_FORM,
      actions.GET_FEEDBACK_FIELDS,
      actions.GET_FORM_RESPONSES,
      actions.GET_CATEGORIES,
      actions.FETCH_NEW_NIS_FORM,
    ],
    override: {
      // The form before must not be filled in for this one.
      [actions.GET_FORM]: (state) => merge(state, { forms: null, formsLoading: true }),
      // The target names the list, so 'claimFormResponses' empties that list, sets
      // claimFormResponsesLoading and leaves the procedures as they are.
      [actions.GET_FORM_RESPONSES]: (state, { target }: SliceAction) =>
        merge(state, { [String(target)]: [], [`${target}Loading`]: true }),
      // The type is kept beside the categories, so a reader can tell which type they were loaded
      // for.
      [actions.GET_CATEGORIES_SUCCESS]: (
        state,
        { payload }: SliceAction<{ categories: FormsState['categories']; type: string }>,
      ) =>
        merge(state, {
          categories: payload?.categories ?? [],
          categoriesType: payload?.type ?? null,
          categoriesLoading: false,
          categoriesError: null,
        }),

      [actions.CLEAN_CATEGORIES]: (state) =>
        merge(state, {
          categories: [],
          categoriesType: null,
          categoriesLoading: false,
          categoriesError: null,
        }),
    },
  }),
)
