/*
 * Types a password rule and the styles its list takes from a caller or the theme. The augmentation
 * adds an optional `QVPasswordField` entry to the kit's theme, in which each level may be missing,
 * so readers need a fallback at every step.
 */
import type { ComponentType } from 'react'
import type { StyleProp, TextStyle, ViewStyle } from 'react-native'

import type { LabelProps } from '@kit/Label'

/** A rule with a `requirement` is always listed; one with an `error` only while it fails. */
export type PasswordRule = { expression: string; requirement?: string; error?: string }

type PasswordIcon = ComponentType<{ height?: number; width?: number }>

/**
 * The icon keys are the `icon` names of `STATES`, which look these styles up directly.
 */
export type RuleStyles = {
  container?: StyleProp<ViewStyle>
  label?: StyleProp<TextStyle>
  ValidationPassedIcon?: StyleProp<ViewStyle>
  ValidationFailedIcon?: StyleProp<ViewStyle>
  NoValueIcon?: StyleProp<ViewStyle>
}

declare module '../../theme/types' {
  interface KitTheme {
    QVPasswordField?: {
      validation?: RuleStyles & {
        iconSize?: number
        validationPassedColor?: string
        validationFailedColor?: string
        noValueColor?: string
        validationLabelProps?: LabelProps
      }
      ErrorMessage?: Pick<RuleStyles, 'container' | 'label'> & {
        color?: string
        errorLabelProps?: LabelProps
      }
      container?: { errorsContainer?: StyleProp<ViewStyle> }
      passwordIcons?: {
        [Name in 'ValidationPassedIcon' | 'ValidationFailedIcon' | 'ErrorIcon' | 'NoValueIcon']?: PasswordIcon
      }
    }
  }
}
