import type { FormField } from '@app/services/formTypes'
import type { WorkflowContext, WorkflowForm, WorkflowRecord } from '@app/services/workflowsService'

/** What a step asks of the frame around it. */
export type StepFrame = {
  nextLabel?: string
  /** The step goes on by itself, or has nowhere to go. */
  hidesNext?: boolean
  /** The step is a page of its own, such as a gateway's. */
  isWhole?: boolean
}

/** What the app's own steps are given. The frame's button submits `form`, where a step registers one. */
export type StepFormProps = {
  context: WorkflowContext
  workflow: WorkflowRecord
  workflowForm: WorkflowForm
  form: string
  /** Sends the answer, which brings the next step. With fields, the values travel under their keys. */
  answer: (values: object, fields?: readonly FormField[]) => void
  setFrame: (frame: StepFrame) => void
}
