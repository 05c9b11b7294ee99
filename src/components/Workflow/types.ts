import type { ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'
import type { QVWorkflowContainer } from '@kit'

export type ContainerProps = Parameters<typeof QVWorkflowContainer>[0]

export type WorkflowTopbar = {
  title?: string
  goBack?: () => void
  /** Name of a kit icon; an arrow to the left when absent. */
  Icon?: string
  withBackButton?: boolean
  colorTheme?: 'light' | 'dark'
  /** At the bar's right end. */
  action?: ReactNode
}

export type WorkflowProps = {
  /** What the current step shows, ready to be drawn. */
  Component?: ReactNode
  version?: 'V0' | 'V1'
  /** Counted from 1. */
  currentStep?: number
  stepsCount?: number
  title?: string | ReactElement | false
  subtitle?: string | false
  tagline?: string
  useMarkdown?: boolean
  topbar?: WorkflowTopbar
  topSafeAreaDisabled?: boolean
  handleGoToNextStep?: () => void
  goToPrevStep?: () => void
  /** Called once when the workflow leaves the screen, as it was given at the first drawing. */
  onExit?: () => void
  nextLabel?: string
  /** The next button can't be pressed. */
  disabled?: boolean
  /** Neither button can be pressed. */
  loading?: boolean
  confirmationStep?: boolean
  finalStep?: boolean
  hiddenNext?: boolean
  hiddenPrev?: boolean
  /** Keeps the way back also on a final step. */
  returnButtonVisibleAlways?: boolean
  hideHeader?: boolean
  hideStepCounter?: boolean
  stepCounter?: ContainerProps['stepCounter']
  /** One entry per stage of the stepper in the top bar: the fields that the stage asks for. */
  stepFields?: readonly unknown[]
  nextButtonStyle?: StyleProp<ViewStyle>
  prevButtonStyle?: StyleProp<ViewStyle>
  scrollAreaStyle?: StyleProp<ViewStyle>
  withoutScroll?: boolean
  wizardConfig?: ContainerProps['wizardConfig']
  /** Laid over the look of the chosen version, entry by entry. */
  workflowStyles?: ContainerProps['styles'] & ContainerProps['style']
}
