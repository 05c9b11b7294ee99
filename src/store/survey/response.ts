import { t } from '@app/i18n'
import { Polling } from '@app/services/polling'
import { getInputValues, surveyService } from '@app/services/surveyService'

import { actionCreators as statusModal } from '../alert/actions'
import { getErrorMessage } from '../messages'
import type { AppThunk } from '../types'
import { actionCreators as surveyActions } from './actions'
import type { SurveyData } from './types'

/**
 * Sends the score of a survey shown over the app. Gives the id of the response, for the comment that may follow.
 * Without a response there is nothing to comment on, so a failure closes the survey.
 */
export const sendScore =
  (survey: SurveyData, score: string): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const field = survey.form.fields?.[0]
    if (!survey.survey_history_id || !field) return undefined
    const accountId = getState().account.currentAccount?.id
    const answer = await Polling.handle<{ form_response_id: number }>(
      surveyService.createResponse({ accountId, survey }, getInputValues(field, score)),
    )
    // Another survey may have taken its place meanwhile.
    if (answer.error && getState().survey.surveyData === survey) dispatch(surveyActions.hideSurvey())
    return answer.data?.form_response_id
  }

/** Adds the comment to a response. `onClose` runs when the customer has read that it failed. */
export const sendComment =
  (survey: SurveyData, responseId: number, comment: string, onClose: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const field = survey.form.fields?.[1]
    if (!field) return
    const accountId = getState().account.currentAccount?.id
    const answer = await Polling.handle(
      surveyService.updateResponse(responseId, accountId, getInputValues(field, comment)),
    )
    if (!answer.error) return
    dispatch(
      statusModal.show({
        title: t('App:submitSurveyFailure'),
        message: getErrorMessage(answer.error),
        statusType: 'error',
        acceptButton: {
          onPress: () => {
            onClose()
            dispatch(statusModal.hide())
          },
        },
      }),
    )
  }
