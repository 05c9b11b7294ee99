import type { SurveyAnswer } from '@app/services/surveyService'

import { createActions, type RequestState } from '../slices'

export const actions = createActions(
  '@@SURVEY',
  ['GET_SURVEY_FORM', 'SEND_SCORE', 'SEND_COMMENT'],
  ['SHOW_SURVEY', 'HIDE_SURVEY'],
)

/** How a survey is shown: the first two as a sheet over the app, the last one as a screen. */
export const SURVEY_CATEGORIES = { CSAT: 'csat', NPS: 'nps', CUSTOM_FORM: 'custom_form' } as const

export const SURVEY_DELAY_DASHBOARD = 5000

export type SurveyData = SurveyAnswer & { category: string }

/** The occasion that a flow names; whether there is a survey for it is the tenant's choice. */
export type SurveyTrigger = { name: string; form?: { id?: number } | null }

export type SurveyState = RequestState<{ surveyData: SurveyData | null }>
