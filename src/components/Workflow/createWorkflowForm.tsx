import { type InjectedFormProps, reduxForm, submit } from 'redux-form'

import { useIsArmed } from '@app/components/payments/steps/guards'
import { useAppDispatch } from '@app/store/hooks'

import { Workflow, type WorkflowProps } from '.'

/**
 * A workflow whose steps fill in one form, which keeps what was typed while they come and go and ends with the
 * screen. The way on submits it: `onSubmit` belongs to the current step.
 */
export const createWorkflowForm = <Values extends object>(form: string) =>
  reduxForm<Values, WorkflowProps>({ form })(function WorkflowForm({
    invalid,
    submitFailed,
    ...workflow
  }: WorkflowProps & InjectedFormProps<Values, WorkflowProps>) {
    const dispatch = useAppDispatch()
    const isArmed = useIsArmed(workflow.currentStep ?? 1)
    return (
      <Workflow
        {...workflow}
        disabled={(invalid && submitFailed) || !isArmed}
        handleGoToNextStep={() => dispatch(submit(form))}
        topSafeAreaDisabled
        version="V1"
      />
    )
  })
