/*
 * Renders one step of a workflow and sends its answer. The step's form is either one of the
 * special bodies or a generic one built from the backend's fields; each gets the same answer
 * function. The Next button belongs to the surrounding frame and submits the form by name, after
 * which the body calls answer and the store creates or updates the response. A body can adjust the
 * frame through setFrame.
 */
import { useCallback, useEffect, useId, useState } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import { destroy, getFormValues, hasSubmitFailed, isInvalid, submit } from 'redux-form'

import { StepIntro } from '@app/components/filing/StepIntro'
import { StepForm } from '@app/components/forms/StepForm'
import { ServerFields } from '@app/components/serverForm/ServerFields'
import { Workflow } from '@app/components/Workflow'
import { CUSTOM_WORKFLOW_FORM, WORKFLOW_FORM } from '@app/config/constants'
import type { FormField } from '@app/services/formTypes'
import type { WorkflowRecord } from '@app/services/workflowsService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import type { RootState } from '@app/store/types'
import { workflowsActionCreators } from '@app/store/workflows/actions'
import { getInitialValues } from '@forms/values'

import { findStepForm, STEP_FORMS } from './stepForms'
import type { StepFormProps, StepFrame } from './types'

/**
 * Shared constants, so that a step without fields or context passes the same reference at each
 * render instead of a new one that looks like a change.
 */
const NO_FIELDS: readonly FormField[] = []
const NO_CONTEXT = {}

/** A step that needs nothing but the backend's fields. */
function GenericStep({ answer, form, workflowForm }: StepFormProps) {
  const fields = workflowForm.fields ?? NO_FIELDS
  // The current values go back into the fields, so what they show can follow what has been filled
  // in.
  const values = useAppSelector(
    (state: RootState) => getFormValues(form)(state) as Record<string, unknown> | undefined,
  )
  return (
    <StepForm
      form={form}
      initialValues={getInitialValues(fields)}
      onSubmit={(filled: object) => answer(filled, fields)}
    >
      <ServerFields fields={fields} values={values} />
    </StepForm>
  )
}

/**
 * While isArmed is false the Next button stays disabled, whatever the state of the form.
 */
export function Step({ isArmed, workflow }: { isArmed: boolean; workflow: WorkflowRecord }) {
  const dispatch = useAppDispatch()
  const { accountId, disabled, workflowLoading } = useAppSelector((state) => state.workflows)
  // A workflow not yet begun carries initial_step, a running one current_step. The same test
  // decides below between creating and updating.
  const { form: workflowForm, ...step } =
    'initial_step' in workflow ? workflow.initial_step : workflow.current_step
  // The form of a step that closes must not empty the next one's.
  const form = (workflowForm.custom ? CUSTOM_WORKFLOW_FORM : WORKFLOW_FORM) + useId()
  // An invalid form alone doesn't block the button, so a first press can bring the errors out.
  // After that failed attempt it stays disabled until the fields are valid again.
  const isRefused = useAppSelector((state) => isInvalid(form)(state) && hasSubmitFailed(form)(state))
  // Empty means the default frame: a titled step with a visible Next button.
  const [frame, setFrame] = useState<StepFrame>({})

  // Only the cleanup matters: it removes the form's state when the step unmounts or the form's
  // name changes.
  useEffect(() => () => void dispatch(destroy(form)), [dispatch, form])

  const answer = useCallback(
    (values: object, fields?: readonly FormField[]) => {
      const { createWorkflowResponse, updateWorkflowResponse } = workflowsActionCreators
      // What was wrong with an earlier answer must not pass for what is wrong with this one.
      dispatch(snackbar.hide())
      // The first answer has no response to refer to and goes by the workflow's code and the
      // account; later ones go by the workflow's id.
      void dispatch(
        'initial_step' in workflow
          ? createWorkflowResponse(workflow.code, { ...values }, accountId, fields)
          : updateWorkflowResponse(workflow.id, { ...values }, fields),
      )
    },
    [accountId, dispatch, workflow],
  )

  // A form without a special body of its own falls back to the generic fields.
  const Body = STEP_FORMS[findStepForm(workflowForm)] ?? GenericStep
  // Only an explicit true makes a step final; a missing flag doesn't.
  const isFinal = step.is_final === true
  const body = (
    <Body
      answer={answer}
      context={workflow.context ?? NO_CONTEXT}
      form={form}
      setFrame={setFrame}
      workflow={workflow}
      workflowForm={workflowForm}
    />
  )

  // Next is off while the store says so, after a refused attempt, or before the step is armed. A
  // final step or a body that takes the whole space goes without the step's name as title.
  return (
    <>
      <Workflow
        hiddenPrev
        topSafeAreaDisabled
        Component={<View style={[frame.isWhole && styles.fill, isFinal && styles.final]}>{body}</View>}
        disabled={disabled || isRefused || !isArmed}
        finalStep={isFinal}
        handleGoToNextStep={() => {
          Keyboard.dismiss()
          // Runs the form's validation first; only valid values reach the body's onSubmit and from
          // there answer.
          dispatch(submit(form))
        }}
        hiddenNext={frame.hidesNext}
        loading={workflowLoading}
        nextLabel={frame.nextLabel}
        scrollAreaStyle={styles.fill}
        subtitle={workflowForm.brief_description}
        title={isFinal || frame.isWhole ? undefined : step.name}
        version="V1"
      />
      <StepIntro text={workflowForm.detailed_description} title={workflowForm.name} />
    </>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, final: { paddingTop: 24 } })
