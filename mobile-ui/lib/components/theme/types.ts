import type { ASTNode } from '@ronradtke/react-native-markdown-display'
import type { ReactNode } from 'react'
import type { StyleProp, TextStyle } from 'react-native'

import type { Palette } from './colors'

/** Draws one kind of Markdown element; `onLinkPress` is the one that the label was given. */
export type MarkdownRule = (
  node: ASTNode,
  children: ReactNode[],
  parents: ASTNode[],
  styles: Record<string, StyleProp<TextStyle>>,
  onLinkPress?: (address: string) => void,
) => ReactNode
export type MarkdownRules = Record<string, MarkdownRule | undefined>

type FontVariant = { fontFamily?: string; fontSize?: number; color?: string }

/**
 * The theme as the kit reads it. The app builds it and may hold more sections for its own screens. A
 * component whose section is more than styles by part adds it to this interface beside its own code
 * (`declare module '../theme/types' { interface KitTheme { … } }`).
 */
export interface KitTheme {
  Palette: Palette
  componentsProps: { QVLabel?: { rules?: MarkdownRules } }
  fonts: {
    fontFamily?: string
    fontColor: string
    fontDisabledColor: string
    fontSizes: Record<'xbig' | 'base' | 'medium' | 'small' | 'xsmall', number>
    customVariants: Record<string, FontVariant | undefined>
  }
  colors: {
    primary: string
    secondary: string
    disabled: string
    error: string
    effect: string
    buttonLabelColor: string
    appBackgroundColor: string
    inputBackground: string
    overlayColor: string
    separatorColor: string
    checkbox: { unchecked: string }
  }
  button: { elevation: number; borderWidth: number }
  loading: { color?: string; thickness: number }
  modal: { accept: string; cancel: string }
  badge: { backgroundColor: string }
  picker: { iconColor: string }
  forms: { fieldsTitleProps: object }
  alert: { error: string; info: string; warning: string; success: string }
  switch: { container: { onColor: string }; thumb: { onColor: string; offColor: string } }

  /** Styles by part, laid over those of the component. */
  QVButtonGroup?: object
  QVSelectableCard?: object
  QVSkeletonLoader?: object
  QVStatus?: object
  QVProductItem?: object
  QVTracker?: object
  QVTooltip?: object
  QVStepper?: object
  StepFeedback?: object
  progressBar?: object
  roundView?: object
  simpleButton?: object
}
