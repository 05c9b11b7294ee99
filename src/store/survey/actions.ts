import { ROUTES } from '@app/navigation/routes'
import { surveyService } from '@app/services/surveyService'
import type { SurveyEventsConfiguration } from '@app/services/utilityService'

import type { AppThunk } from '../types'
import { actions, SURVEY_CATEGORIES, type SurveyTrigger } from './types'

export { actions } from './types'

type Offer = {
  accountId?: number
  failureCallback?: () => void
  /** Where the survey's screen leads afterwards: to the dashboard, or back. */
  useDefaultRedirect?: boolean
}

/** An occasion is named by an event, or by the destination that the user has reached. */
const getSurveyCode = (
  { name }: SurveyTrigger,
  { events = [], destinations = [] }: SurveyEventsConfiguration = {},
): string | undefined =>
  events.find((event) => event.name === name)?.code ??
  destinations.find(({ destination }) => destination === name)?.code

/** Offers the survey that the tenant has set up for this occasion, if any. */
const showSurvey =
  ({ surveyData, ...offer }: Offer & { surveyData: SurveyTrigger }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.SHOW_SURVEY })
    const code = getSurveyCode(surveyData, getState().utility.surveyEvents)
    if (!code) return
    await dispatch(
      getSurveyForm({ ...offer, code, name: surveyData.name, originFormId: surveyData.form?.id }),
    )
  }

const getSurveyForm =
  ({
    accountId,
    code,
    failureCallback,
    name,
    originFormId,
    useDefaultRedirect = true,
  }: Offer & { code: string; name: string; originFormId?: number }): AppThunk<Promise<void>> =>
  async (dispatch, _getState, navigation) => {
    const target = 'surveyData'
    dispatch({ type: actions.GET_SURVEY_FORM, target })
    const answer = await surveyService.getSurveyForm(code, { accountId, eventType: name, originFormId })

    if (!answer.ok || !answer.data?.form) {
      dispatch({ type: actions.GET_SURVEY_FORM_FAILURE, target, payload: answer.data })
      failureCallback?.()
      return
    }
    const category = answer.data.category || SURVEY_CATEGORIES.CUSTOM_FORM
    dispatch({ type: actions.GET_SURVEY_FORM_SUCCESS, target, payload: { ...answer.data, category } })
    if (category === SURVEY_CATEGORIES.CUSTOM_FORM) {
      navigation.navigate(ROUTES.Survey, { useDefaultRedirect })
    }
  }

export const actionCreators = {
  showSurvey,
  getSurveyForm,
  hideSurvey: () => ({ type: actions.HIDE_SURVEY }),
}
