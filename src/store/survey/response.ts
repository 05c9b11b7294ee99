import { t } from '@app/i18n'
import { getInputValues, surveyService } from '@app/services/surveyService'

import { actionCreators as statusModal } from '../alert/actions'
import { getErrorMessage } from '../messages'
import { submit } from '../requests'
import type { AppThunk } from '../types'
import { actionCreators as surveyActions } from './actions'
import { actions, type SurveyData } from './types'

type Scored = { form_response_id: number }

/**
 * Sends the score of a survey shown over the app. Gives the id of the response, for the comment that may follow.
 * Without a response there is nothing to comment on, so a failure closes the survey.
 */
export const sendScore =
  (survey: SurveyData, score: string): AppThunk<Promise<number | undefined>> =>
  async (dispatch, getState) => {
    const field = survey.form.fields?.[0]
    if (!survey.survey_history_id || !field) return undefined
    let responseId: number | undefined
    await dispatch(
      submit<Scored>({
        type: actions.SEND_SCORE,
        part: `/${survey.survey_history_id}`,
        job: ({ account }) =>
          surveyService.createResponse(
            { accountId: account.currentAccount?.id, survey },
            getInputValues(field, score),
          ),
        findDone: 'unknown',
        isQuiet: true,
        onAnswer: ({ data, error }) => {
          if (!error) responseId = data?.form_response_id
          // Another survey may have taken its place meanwhile.
          else if (getState().survey.surveyData === survey) dispatch(surveyActions.hideSurvey())
        },
      }),
    )
    return responseId
  }

/** Adds the comment to a response. `onClose` runs when the customer has read that it failed. */
export const sendComment =
  (survey: SurveyData, responseId: number, comment: string, onClose: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const field = survey.form.fields?.[1]
    if (!field) return
    const tell = (error: unknown) =>
      statusModal.show({
        title: t('App:submitSurveyFailure'),
        message: getErrorMessage(error),
        statusType: 'error',
        acceptButton: {
          onPress: () => {
            onClose()
            dispatch(statusModal.hide())
          },
        },
      })
    await dispatch(
      submit<object>({
        type: actions.SEND_COMMENT,
        part: `/${responseId}`,
        job: ({ account }) =>
          surveyService.updateResponse(
            responseId,
            account.currentAccount?.id,
            getInputValues(field, comment),
          ),
        findDone: 'repeatable',
        isQuiet: true,
        onAnswer: ({ error }) => {
          if (error) dispatch(tell(error))
        },
      }),
    )
  }
