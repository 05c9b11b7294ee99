import type { ComponentProps, ReactElement, ReactNode, RefObject } from 'react'
import type { ScrollView, StyleProp, TextStyle, ViewStyle } from 'react-native'

import type { Checkbox } from '../Checkbox'
import type { Icon } from '../Icon'
import type { Label } from '../Label'
import type { MarkdownStyles } from '../QVLabel/MarkdownText'
import type { StagesPropTypes, TopbarLook, TopbarPropTypes } from '../QVTopbar'
import type { Touchable } from '../Touchable'
import type { WizardConfig } from '../QVWizard'

/** Text for the container's own label, or a view drawn in its place. */
export type TextOrView = string | ReactElement | null | false

/** One record serves both versions; each reads its own fields. */
export type WorkflowButton = {
  onPress?: () => void
  disabled?: boolean
  hidden?: boolean

  /** First version: a round button with a glyph. */
  name?: string
  withoutBorder?: boolean
  color?: string
  size?: number
  TouchableStyle?: StyleProp<ViewStyle>
  TouchableProps?: Partial<ComponentProps<typeof Touchable>>
  IconStyle?: StyleProp<ViewStyle>
  IconProps?: Partial<ComponentProps<typeof Icon>>

  /** Second version: a labelled button. */
  label?: string
  colorTheme?: string
  variant?: string
  icon?: string
  iconPlacement?: string
  dataTestId?: string
  style?: ActionButtonStyle
}

export type ActionButtonStyle = {
  actionButton?: StyleProp<ViewStyle>
  buttonContainer?: StyleProp<ViewStyle>
  buttonContent?: StyleProp<ViewStyle>
}

export type SummaryPropTypes = {
  title?: string
  mainInfo?: string
  actions?: readonly {
    Icon: string
    title?: string
    onPress?: () => void
    badge?: string | number | false
    disabled?: boolean
  }[]
  /** Takes the place of the texts and the actions. */
  checkbox?: ComponentProps<typeof Checkbox>
}

export type MessagePropTypes = { title?: string; variant?: string; Icon?: string }

type LabelSettings = Partial<ComponentProps<typeof Label>>

/** Styles of the first version. */
export type CardStyles = {
  container?: StyleProp<ViewStyle>
  title?: StyleProp<TextStyle>
  subtitle?: StyleProp<TextStyle>
  markdown?: MarkdownStyles
  labelProps?: { titleProps?: LabelSettings; subtitleProps?: LabelSettings }
  header?: StyleProp<ViewStyle>
  barContainer?: StyleProp<ViewStyle>
  borderStyle?: (height: number) => ViewStyle
  progressBar?: StyleProp<ViewStyle>
  stepsHandler?: StyleProp<ViewStyle>
  stepCounter?: StyleProp<TextStyle>
  bottomStepContainer?: StyleProp<ViewStyle>
  bottomStepHandler?: StyleProp<ViewStyle>
  bottomStepCounter?: StyleProp<TextStyle>
}

type ViewPart =
  | 'layoutContainer'
  | 'container'
  | 'content'
  | 'header'
  | 'child'
  | 'bottomNav'
  | 'summary'
  | 'summaryCheckbox'
  | 'summaryTitles'
  | 'summaryTitlesChild'
  | 'summaryActions'
  | 'summaryActionsChild'
  | 'summaryActionBadge'
  | 'summaryActionContainer'
  | 'summaryActionButton'
  | 'message'
  | 'messageError'
  | 'messageSuccess'
  | 'messageWarning'
  | 'messageChild'
  | 'actionsContainer'
  | 'actionsContainerStacked'
  | 'actionsChild'
  | 'actionsChildStacked'
  | 'returnActionButton'
  | 'nextActionButton'
  | 'returnButtonContainer'
  | 'nextButtonContainer'

type HeaderText = 'title' | 'tagline' | 'subtitle' | 'requiredFieldInfo' | 'helpText'

export type HeaderColors = { [Text in HeaderText as `${Text}Color`]?: string }

/** Styles of the second version. */
export type ScreenStyles = HeaderColors & { [Part in ViewPart]?: StyleProp<ViewStyle> } & {
  [Text in HeaderText]?: StyleProp<TextStyle>
} & { topSafeArea?: (inset: number) => ViewStyle; bottomSafeArea?: (length: number) => ViewStyle }

export type WorkflowContainerProps = {
  /** Counted from 1. */
  currentStep?: number
  stepsCount?: number
  nextButton?: WorkflowButton | ReactElement | false
  returnButton?: WorkflowButton | ReactElement | false
  title?: TextOrView
  subtitle?: TextOrView
  useMarkdown?: boolean
  /** Called once when the container leaves the screen, as it was given at the first drawing. */
  onExit?: () => void
  wizardConfig?: WizardConfig
  children?: ReactNode
}

/** The properties of the first version: a card with round arrow buttons. */
export type CardProps = WorkflowContainerProps & {
  hideStepCounter?: boolean
  stepCounter?: string | ((stepsCount?: number, currentStep?: number) => string | null | undefined)
  bottomHandler?: boolean
  hideHeader?: boolean
  styles?: CardStyles
}

/** The properties of the second version: a whole screen with a top bar and labelled buttons. */
export type ScreenProps = WorkflowContainerProps & {
  topbar?: TopbarPropTypes
  topSafeAreaDisabled?: boolean
  stages?: StagesPropTypes
  currentStage?: number
  tagline?: TextOrView
  requiredFieldInfo?: TextOrView
  helpText?: TextOrView
  banner?: { text?: string; icon?: { name?: string; colorTheme?: string }; withMarkdown?: boolean }
  scrollable?: boolean
  scrollViewRef?: RefObject<ScrollView | null>
  stackedBottomActions?: boolean
  summary?: SummaryPropTypes
  message?: MessagePropTypes
  style?: ScreenStyles
}

declare module '../theme/types' {
  interface KitTheme {
    QVWorkflowContainer?: CardStyles &
      ScreenStyles & {
        topbar?: { [colorTheme: string]: TopbarLook | undefined }
        actionButton?: ActionButtonStyle
      }
    QVHeader?: ScreenStyles
  }
}
