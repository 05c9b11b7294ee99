/*
 * Describes what the earlier text field accepts and what a theme may change about it. The theme's
 * interface is extended here, so the components can read their looks from it with full typing. The
 * field's own properties replace those of the same name in the platform's input, and the remaining
 * ones pass through.
 */
import type { ComponentProps, ReactElement, Ref } from 'react'
import type { FocusEvent, StyleProp, TextInputProps, TextProps, TextStyle, ViewStyle } from 'react-native'

import type { Icon } from '@kit/Icon'
import type { FieldBlurEvent } from '@kit/QVBaseInputField'
import type { QVTooltip } from '@kit/QVTooltip'

/**
 * Also the key into the paddings, the box styles and the theme's looks, so a new name needs an
 * entry in the first two.
 */
export type Variant = 'standard' | 'outlined' | 'filled'

/** What the app's theme may say about one of the looks. */
export type LookStyle = {
  root?: ViewStyle
  innerContainer?: ViewStyle
  container?: ViewStyle
  containerDisabled?: ViewStyle
  input?: TextStyle
  inputDisabled?: TextStyle
  errorLabel?: TextStyle
  fontSize?: number
  /**
   * Size of the floating label. Divided by fontSize it gives the scale: 12 over 16 is 0.75.
   */
  scaledFontSize?: number
  focused?: { color?: string }
  error?: { color?: string }
  inactive?: {
    color?: string
    labelColor?: string
    disabledLabelColor?: string
    /**
     * Width of the outlined frame while the field is disabled and not focused; 1 when absent.
     */
    disabledBorderWidth?: number
  }
  label?: { backgroundColor?: string; horizontalPadding?: number }
  tooltip?: { color?: string }
}

/**
 * Merges into the existing KitTheme interface, so the path must lead to the module that declares
 * it. Both entries are optional, and readers have to allow for a theme without them.
 */
declare module '../../theme/types' {
  interface KitTheme {
    QVTextInput?: { [Look in Variant]?: LookStyle } & { passwordEyeColor?: string }
    QVSelect?: { [Look in Variant]?: LookStyle }
  }
}

type IconProps = ComponentProps<typeof Icon>
type IconDescription = Partial<IconProps>

/**
 * scallingFactor is the share of the root's width that an unfocused label may take, 0.8 when left
 * out.
 */
export type OverflowControl = Pick<TextProps, 'ellipsizeMode' | 'numberOfLines'> & { scallingFactor?: number }

type OwnProps = {
  borderless?: boolean
  captionLabel?: string
  configuration?: { overflowControl?: OverflowControl }
  /** Draws the field as focused, whatever has the focus. */
  controlledFocus?: boolean
  dataTestId?: string
  disabled?: boolean
  /**
   * true colours the field as wrong without giving a text of its own.
   */
  error?: string | boolean | null
  errorTextProps?: TextProps
  /** Secret text, with an eye that shows it. */
  hiddenInput?: boolean
  iconStyle?: StyleProp<ViewStyle>
  id?: number | string
  InputRef?: Ref<{ focus: () => void; blur: () => void }>
  /**
   * Without a label the placeholder is visible even when unfocused, and it serves as the
   * accessibility label.
   */
  label?: string
  labelBackgroundColor?: string
  labelBackgroundColorDisabled?: string
  onBlur?: (event: FieldBlurEvent) => void
  /**
   * Receives the text, not an event as the platform's onChange does. It is the one required
   * property of this type.
   */
  onChange: (text: string) => void
  onFocus?: (event: FocusEvent) => void
  onRightIconPress?: () => void
  /**
   * An element is drawn as it is, except with hiddenInput, where the eye takes its place.
   */
  RightIcon?: IconDescription | ReactElement
  /** The field only shows what a list offers. */
  select?: boolean
  styles?: {
    container?: StyleProp<ViewStyle>
    innerContainer?: StyleProp<ViewStyle>
    inputContainer?: StyleProp<ViewStyle>
    input?: StyleProp<TextStyle>
    errorLabel?: StyleProp<TextStyle>
  }
  tooltip?: string
  tooltipIconProps?: IconDescription
  tooltipProps?: Partial<ComponentProps<typeof QVTooltip>>
  /**
   * null and undefined are both shown as an empty text.
   */
  value?: string | null
  variant?: Variant
}

/** Every other property goes to the platform's text input. */
export type TextInputV0Props = OwnProps & Omit<TextInputProps, keyof OwnProps | 'onChangeText'>
