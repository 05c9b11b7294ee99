import type { CardProps, ScreenProps } from './types'
import { CardWorkflow } from './V0'
import { ScreenWorkflow } from './V1'

export { defaultStepCounter, getProgressValue } from './V0/steps'
export { ARROW_BACK_NAME, ARROW_FOWARD_NAME, CHECK_NAME } from './V0/ActionButton'
export type { MessagePropTypes, SummaryPropTypes, WorkflowButton } from './types'

export type QVWorkflowContainerProps = CardProps & ScreenProps & { version?: string }

/** The frame of a task in several steps. The caller owns the steps and moves between them. */
export function QVWorkflowContainer({ version = 'V0', ...properties }: QVWorkflowContainerProps) {
  return version === 'V1' ? <ScreenWorkflow {...properties} /> : <CardWorkflow {...properties} />
}
