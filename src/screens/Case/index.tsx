/*
 * Loads a case by its code and shows its steps one after another. The record in the store has two
 * shapes: with a `code` it is a case not begun yet, otherwise one under way with a
 * `workflow_response`. `locate` brings both to a step and a count, and `send` picks the request
 * that fits the shape. The record that the store holds next decides which step follows, so no step
 * number is kept here.
 */
import { useEffect, useState } from 'react'
import { StyleSheet } from 'react-native'

import { HeldStep } from '@app/components/filing/HeldStep'
import { NoResults } from '@app/components/NoResults'
import { useIsArmed } from '@app/components/payments/steps/guards'
import { QVErrorBoundary } from '@app/components/QVErrorBoundary'
import { formResponseStatus } from '@app/config/constants'
import { navigateWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import type { CaseRecord } from '@app/services/casesService'
import type { FormField } from '@app/services/formTypes'
import { actionCreators } from '@app/store/cases/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { Step } from './Step'

/** Where a case stands: its step, and how many were answered before. */
const locate = (record: CaseRecord) =>
  'code' in record
    ? { step: record.workflow.initial_step, answered: 0 }
    : {
        step: record.workflow_response.current_step,
        answered: record.workflow_response.step_responses_count ?? 0,
      }

/**
 * Counts for a case not begun yet; once it is under way, the last step is known by `is_final`
 * instead.
 */
const isSingleStep = (record: CaseRecord) => 'code' in record && record.workflow.max_input_steps_count === 1

/** A claim or a procedure that the backend leads step by step, from its first answer to the confirmation. */
export function Case({ navigation, route }: ScreenProps<'UserCase'>) {
  const { caseCode, type } = route.params
  const dispatch = useAppDispatch()
  const { case: record, caseError, caseLoading } = useAppSelector((state) => state.cases)
  const currentClient = useAppSelector((state) => state.account.currentAccount?.client_number)
  // The case belongs to the account for which it was opened; another one may become the current one meanwhile.
  const [accountClient] = useState(currentClient)

  // When `caseCode` changes, the cleanup runs before the next load, so the former case is dropped
  // before the new one is requested.
  useEffect(() => {
    void dispatch(actionCreators.getCaseConfigs(caseCode))
    return () => void dispatch(actionCreators.cleanCase())
  }, [caseCode, dispatch])

  // The count of answers also serves as the key of `Step`: when it goes from 0 to 1, a new `Step`
  // mounts with a form name of its own, even if both steps look alike.
  const place = record ? locate(record) : undefined
  const isArmed = useIsArmed(place?.answered ?? 0)

  // The error takes the whole screen just while there is no record. With one at hand the step
  // stays mounted, and so does what was typed in it.
  if (!record && caseError) {
    return (
      <NoResults
        message={caseError}
        style={styles.fill}
        onRefresh={() => dispatch(actionCreators.getCaseConfigs(caseCode))}
      />
    )
  }

  const leave = () =>
    navigateWithCleanStack({
      navigation,
      routeName: ROUTES.FormsResponses,
      params: { formStatus: formResponseStatus.PENDING, formType: type },
    })

  // The shape is checked before `is_final`, so a first step is submitted even when it is also the
  // last. A final step of a case under way sends nothing and goes on to the responses.
  const send = (values: object, fields: readonly FormField[]) => {
    if (!record) return
    // The client number is left undefined when the record carries a `user_case_config`; otherwise
    // it is the one held since the screen was opened.
    const answer = {
      fields,
      values: { ...values },
      clientNumber: record.user_case_config ? undefined : accountClient,
    }
    if ('code' in record) void dispatch(actionCreators.submitCase(record.code, answer))
    else if (place?.step.is_final) leave()
    else void dispatch(actionCreators.updateCase(record.id, answer))
  }

  return (
    <QVErrorBoundary>
      <HeldStep loading={caseLoading || !record}>
        {record && place ? (
          <Step
            key={place.answered}
            disabled={caseLoading || !isArmed}
            isLast={isSingleStep(record) || place.step.is_final === true}
            step={place.step}
            onSend={send}
          />
        ) : null}
      </HeldStep>
    </QVErrorBoundary>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
