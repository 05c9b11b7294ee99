import { merge } from '@common/immutable'

import { primaryActionHandlers, type SliceAction, sliceReducer } from '../slices'
import { actions, type FormsState } from './types'

export const initialState: FormsState = {
  forms: null,
  formsLoading: false,
  formsError: null,
  loading: false,
  isClaim: false,
  isSurvey: false,
  message: null,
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
  formModal: null,
  formModalLoading: false,
  formModalError: null,
  formsHistory: [],
}

type Sent = Pick<FormsState, 'formResponseId' | 'isClaim' | 'isSurvey'>
type Refused = Pick<FormsState, 'message' | 'error' | 'isClaim' | 'isSurvey'>

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<FormsState>({
    primaryActions: [
      actions.GET_FORM,
      actions.GET_FEEDBACK_FIELDS,
      actions.GET_FORM_RESPONSES,
      actions.GET_CATEGORIES,
      actions.REITERATE_FORM_RESPONSE,
      actions.CANCEL_FORM_RESPONSE,
      actions.FETCH_NEW_NIS_FORM,
    ],
    override: {
      // The form before must not be filled in for this one.
      [actions.GET_FORM]: (state) => merge(state, { forms: null, formsLoading: true, loading: false }),
      [actions.GET_FORM_RESPONSES]: (state, { target }: SliceAction) =>
        merge(state, { [String(target)]: [], [`${target}Loading`]: true }),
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

      [actions.CREATE_FORM]: (state) => merge(state, { formResponseId: null, loading: true }),
      [actions.CREATE_FORM_SUCCESS]: (state, { payload }: SliceAction<Sent>) =>
        merge(state, { ...payload, loading: false, error: null }),
      [actions.CREATE_FORM_FAILURE]: (state, { payload }: SliceAction<Refused>) =>
        merge(state, { ...payload, formResponseId: null, loading: false }),
      [actions.UPDATE_ACCOUNT_FORM]: (state) => merge(state, { loading: true }),
      [actions.UPDATE_ACCOUNT_FORM_SUCCESS]: (state, { payload }: SliceAction<{ message?: string }>) =>
        merge(state, { message: payload?.message ?? null, loading: false }),
      [actions.UPDATE_ACCOUNT_FORM_FAILURE]: (state) => merge(state, { loading: false }),

      [actions.SET_FORMS_HISTORY]: (state, { payload }: SliceAction<FormsState['formsHistory']>) =>
        merge(state, { formsHistory: payload ?? [] }),
      [actions.CLEAN_FORMS_HISTORY]: (state) => merge(state, { formsHistory: [] }),
      [actions.CLEAN_CLAIM_FORM_RESPONSE_ERROR]: (state) => merge(state, { claimFormResponsesError: null }),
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
