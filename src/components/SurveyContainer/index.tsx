/*
 * Shows the survey held in the store as a bottom sheet that goes from rating to comment to thanks.
 * `SurveyContainer` decides whether there is a sheet at all, and `SurveySheet` keeps the state of
 * one offer. Choosing a rating sends the score at once and keeps the promise of its response id;
 * the comment waits for that promise, because it is sent with the id. Closing goes through the
 * store, by dispatching `hideSurvey`.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { QVBottomSheet, QVLabel, QVRating, QVTextArea } from '@kit'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/survey/actions'
import { sendComment, sendScore } from '@app/store/survey/response'
import { SURVEY_CATEGORIES, type SurveyData } from '@app/store/survey/types'

import { getFieldRules } from '@forms/checks'
import type { FormField } from '@forms/types'
import { fieldName } from '@forms/values'

import {
  trackSurveyFlowCancelled,
  trackSurveyFlowCommentsExtraFinished,
  trackSurveyFlowRankingFinished,
  trackSurveyFlowStarted,
} from './tracking'

/** One switch for every survey that opens over the app, whatever occasion asks for it. */
const { enabled } = UtilityConfiguration.surveys.inactivitySurvey

/**
 * Used where the rating field's own configuration leaves out the scale or the variant. A category
 * without an entry here gets undefined for both.
 */
const POP_UP_SURVEY_DEFAULT_VALUES: Partial<Record<string, { scale: number; variant: string }>> = {
  [SURVEY_CATEGORIES.NPS]: { scale: 10, variant: 'text' },
  [SURVEY_CATEGORIES.CSAT]: { scale: 5, variant: 'faces' },
}

type Step = 'rating' | 'comments' | 'thanks'

/** What the field's own rules have against a text. */
const findProblem = (field: FormField, text: string): string | undefined => {
  // The rules see an object with this field alone, so a rule that compares it with other fields
  // would not find them. The first message ends the search.
  const values = { [fieldName(field)]: text }
  for (const check of getFieldRules(field).validate) {
    const message = check(text, values)
    if (message) return message
  }
  return undefined
}

/** Surveys of a rating and a comment, as a sheet over the app. Others have a screen of their own. */
export function SurveyContainer() {
  const survey = useAppSelector((state) => state.survey.surveyData)
  // A survey without a category counts as no pop-up either, so nothing is drawn for it.
  const isPopUp = survey?.category && survey.category !== SURVEY_CATEGORIES.CUSTOM_FORM
  if (!enabled || !survey || !isPopUp) return null
  // The route is read at the moment of drawing and is not subscribed to: a change of route does
  // not by itself draw this component again.
  if (navigationRef.getCurrentRoute()?.name === ROUTES.Survey) return null
  // Every offer starts at its own rating, also when it takes the place of another.
  return <SurveySheet key={`${survey.survey_history_id}/${survey.form.id}`} survey={survey} />
}

function SurveySheet({ survey }: { survey: SurveyData }) {
  const dispatch = useAppDispatch()
  const [step, setStep] = useState<Step>('rating')
  const [score, setScore] = useState('')
  const [comment, setComment] = useState('')
  const [problem, setProblem] = useState<string>()
  // Holds the promise of the score's response id, undefined until a rating is chosen. It is a ref
  // because nothing drawn depends on it.
  const response = useRef<Promise<number | undefined>>(undefined)
  const { flowId, flowUserId, currentUser } = useAppSelector((state) => state.auth)

  const flow = { flowId, flowUserId, userId: currentUser?.id }
  // Position decides the role: the first field is the rating, the second the comment. Without
  // fields both are undefined.
  const [ratingField, commentField] = survey.form.fields ?? []
  const defaults = POP_UP_SURVEY_DEFAULT_VALUES[survey.category]
  // The form's own scale wins. A csat survey without one gets 5, an nps survey 10.
  const scale = ratingField?.configuration?.scale ?? defaults?.scale

  useEffect(() => {
    trackSurveyFlowStarted(flow)
    // Once for each offer.
    // oxlint-disable-next-line react/exhaustive-deps
  }, [])

  const close = () => dispatch(actionCreators.hideSurvey())
  // Leaving before the end is tracked as cancelled. The thanks step closes with `close` directly,
  // so a finished survey is not counted here.
  const cancel = () => {
    trackSurveyFlowCancelled()
    close()
  }

  // Moves on without waiting for the answer, which `handleSend` picks up later from the ref. The
  // value arrives as text and is tracked as a number, so '4' becomes 4.
  const handleRating = (value: string) => {
    setScore(value)
    trackSurveyFlowRankingFinished(Number(value), scale, flow)
    const sent = dispatch(sendScore(survey, value))
    response.current = sent
    setStep('comments')
  }

  // Typing takes the message away; the text is checked again at the next send.
  const handleComment = (text: string) => {
    setComment(text)
    setProblem(undefined)
  }

  const handleSend = () => {
    // A required comment left empty yields a message here, which is shown at the field and keeps
    // the step. With no comment field there is nothing to refuse.
    const refusal = commentField && findProblem(commentField, comment)
    setProblem(refusal)
    if (refusal) return
    setStep('thanks')
    // A form with a rating alone still ends with the thanks, but has no comment to track or send.
    if (!commentField) return
    trackSurveyFlowCommentsExtraFinished(Number(score), scale, comment, flow)
    // The score may still be on its way; the comment follows it, also after the sheet has closed.
    void response.current?.then((id) => (id ? dispatch(sendComment(survey, id, comment, close)) : undefined))
  }

  // The button and the sheet's own closing both cancel. On the comment step this gives up the
  // comment only: the score has already been sent.
  const skip = {
    buttonText: t('WorkflowSurveys:skip'),
    onButtonPress: cancel,
    onCloseProps: { colorTheme: 'secondary', variant: 'text' },
    onClose: cancel,
    title: t('WorkflowSurveys:bottomSheetTitle'),
  } as const
  // The entry of the current step is spread over the sheet as its props. The comment step adds
  // sending to what the rating step offers, and the thanks step has no button.
  const sheet = {
    rating: skip,
    comments: {
      ...skip,
      primaryAction: handleSend,
      primaryActionText: t('App:send'),
      primaryActionProps: { variant: 'filled', colorTheme: 'primary' },
    },
    thanks: { title: t('WorkflowSurveys:endTitle'), onClose: close },
  } as const

  // A step whose field is absent draws no body, but keeps its title and buttons, so the customer
  // can still leave.
  return (
    <QVBottomSheet visible adjustableHeight titleProps={titleProps} {...sheet[step]}>
      {step === 'rating' && ratingField ? (
        <View style={styles.last}>
          <QVRating
            title={ratingField.title}
            options={ratingField.field_options}
            value={score}
            onChange={handleRating}
            helpTextStart={
              ratingField.configuration?.helpTextStart ?? t('WorkflowSurveys:ratingStepDissatisfied')
            }
            helpTextEnd={ratingField.configuration?.helpTextEnd ?? t('WorkflowSurveys:ratingStepSatisfied')}
            variant={ratingField.configuration?.variant ?? defaults?.variant}
          />
        </View>
      ) : null}
      {step === 'comments' && commentField ? (
        <QVTextArea
          title={commentField.title}
          required={commentField.required}
          value={comment}
          onChange={handleComment}
          placeholder={commentField.placeholder}
          maxLength={commentField.configuration?.maxLength}
          error={problem}
        />
      ) : null}
      {step === 'thanks' ? (
        <QVLabel colorTheme="gray" style={styles.last}>
          {t('WorkflowSurveys:endDescription')}
        </QVLabel>
      ) : null}
    </QVBottomSheet>
  )
}

const titleProps = { variant: 'title3' } as const

/** Where no button follows, the sheet would end right under its text. */
const styles = StyleSheet.create({ last: { paddingBottom: 24 } })
