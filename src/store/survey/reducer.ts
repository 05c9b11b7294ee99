/*
 * Keeps the survey that GET_SURVEY_FORM brings, along with that request's state, and sets
 * surveyData back to null on HIDE_SURVEY without touching the other fields.
 */
import { merge } from '@common/immutable'

import { primaryActionHandlers, requestState, sliceReducer } from '../slices'
import { actions, type SurveyData, type SurveyState } from './types'

export const initialState: SurveyState = requestState<{ surveyData: SurveyData | null }>({ surveyData: null })

export const reducer = sliceReducer(
  initialState,
  primaryActionHandlers<SurveyState>({
    primaryActions: [actions.GET_SURVEY_FORM],
    override: { [actions.HIDE_SURVEY]: (state) => merge(state, { surveyData: null }) },
  }),
)
