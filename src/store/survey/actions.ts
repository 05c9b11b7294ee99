import { UtilityConfiguration } from '@app/config'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { type SurveyAnswer, surveyService } from '@app/services/surveyService'
import type { SurveyEventsConfiguration } from '@app/services/utilityService'

import { load } from '../requests'
import type { AppThunk, RootState } from '../types'
import { actions, SURVEY_CATEGORIES, type SurveyTrigger } from './types'

export { actions } from './types'

type Offer = {
  accountId?: number
  failureCallback?: () => void
  /** Where the survey's screen leads afterwards: to the dashboard, or back. */
  useDefaultRedirect?: boolean
}

const categoryOf = ({ category }: SurveyAnswer) => category || SURVEY_CATEGORIES.CUSTOM_FORM

/** An occasion is named by an event, or by the destination that the user has reached. */
const getSurveyCode = (
  { name }: SurveyTrigger,
  { events = [], destinations = [] }: SurveyEventsConfiguration = {},
): string | undefined =>
  events.find((event) => event.name === name)?.code ??
  destinations.find(({ destination }) => destination === name)?.code

/** A survey that is being answered keeps its place: another one would take away what has been typed. */
const isAnswering = ({ survey: { surveyData } }: RootState): boolean =>
  navigationRef.getRootState()?.routes.some(({ name }) => name === ROUTES.Survey) ||
  (UtilityConfiguration.surveys.inactivitySurvey.enabled &&
    surveyData !== null &&
    surveyData.category !== SURVEY_CATEGORIES.CUSTOM_FORM)

/** Offers the survey that the tenant has set up for this occasion, if any. */
const showSurvey =
  ({ surveyData, ...offer }: Offer & { surveyData: SurveyTrigger }): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    dispatch({ type: actions.SHOW_SURVEY })
    const code = getSurveyCode(surveyData, getState().utility.surveyEvents)
    // Many flows also end because the session has.
    if (!code || !getState().auth.currentUser || isAnswering(getState())) return
    await dispatch(
      getSurveyForm({ ...offer, code, name: surveyData.name, originFormId: surveyData.form?.id }),
    )
  }

type SurveyRequest = Offer & { code: string; name: string; originFormId?: number }

const getSurveyForm = ({
  accountId,
  code,
  failureCallback,
  name,
  originFormId,
  useDefaultRedirect = true,
}: SurveyRequest) =>
  load<SurveyAnswer>({
    type: actions.GET_SURVEY_FORM,
    target: 'surveyData',
    ask: async () => {
      const query = { accountId, eventType: name, originFormId }
      const answer = await surveyService.getSurveyForm(code, query)
      if (!answer.ok) return answer
      return answer.data?.form ? { data: answer.data } : { error: { errors: [] } }
    },
    toPayload: (survey) => ({ ...survey, category: categoryOf(survey) }),
    toFailure: (error) => error,
    isQuiet: true,
    onDone: (survey, { navigation }) => {
      if (categoryOf(survey) === SURVEY_CATEGORIES.CUSTOM_FORM)
        navigation.navigate(ROUTES.Survey, { useDefaultRedirect })
    },
    onFailure: failureCallback,
  })

export const actionCreators = {
  showSurvey,
  getSurveyForm,
  hideSurvey: () => ({ type: actions.HIDE_SURVEY }),
}
