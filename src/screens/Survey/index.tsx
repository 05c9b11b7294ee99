import { useEffect, useId, useRef, useState } from 'react'

import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { FormBody } from '@app/components/serverForm/FormBody'
import { useSending } from '@app/components/serverForm/useSending'
import { QV_FORM, SURVEY } from '@app/config/constants'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { actionCreators as formActions } from '@app/store/forms/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators } from '@app/store/survey/actions'

declare module '@app/navigation/params' {
  interface RouteParams {
    /** Whether it leads to the dashboard when it is over, or back to where it was offered. */
    Survey: { useDefaultRedirect: boolean }
  }
}

/** A survey of more than a rating and a comment, which has the whole screen. */
export function Survey({ navigation, route }: ScreenProps<'Survey'>) {
  const dispatch = useAppDispatch()
  // The one that it opened with; whatever is offered next doesn't take its answers away.
  const [survey] = useState(useAppSelector((state) => state.survey.surveyData))
  const formName = `${QV_FORM}/${useId()}`
  const { isSending, send } = useSending()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const isAnswered = useRef(false)

  useEffect(
    () => () => {
      if (!isAnswered.current) eventMultitracking(analyticsEvents.ENCUESTA_DESESTIMADA)
      dispatch(actionCreators.hideSurvey())
    },
    [dispatch],
  )

  if (!survey) return null
  const { form, survey_history_id: historyId } = survey
  const { fields = [], id, name = '', user_form } = form

  const leave = () => {
    if (route.params.useDefaultRedirect) goToDashboardWithCleanStack(navigation)
    else navigation.goBack()
  }
  const answer = (values: Record<string, unknown>) => {
    isAnswered.current = true
    const answered = { id, name, user_form, fields, type: SURVEY } as const
    send(formActions.createForm(accountId, id, values, answered, historyId, leave))
  }

  return (
    <QVErrorBoundary>
      <FormBody form={formName} formFields={fields} isSending={isSending} title={name} onSend={answer} />
    </QVErrorBoundary>
  )
}
