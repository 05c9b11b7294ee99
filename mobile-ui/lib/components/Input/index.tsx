/*
 * Renders a text field whose text belongs to the caller, while focus, password visibility and
 * leave to show the placeholder are kept here. Focus and value together decide whether
 * `FloatingTitle` is raised; when its move ends, it reports back and the placeholder may appear or
 * must stay away. The colours of the title and the underline are worked out on each render from
 * error, lock, focus and value. A press on the box around the text focuses the input through a ref
 * that the caller can share.
 */
import { useImperativeHandle, useRef, useState, type ReactNode, type Ref } from 'react'
import {
  StyleSheet,
  TextInput,
  View,
  type BlurEvent,
  type FocusEvent,
  type StyleProp,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native'

import { CaptionLabel, type CaptionLabelProps } from '../CaptionLabel'
import { DEFAULT_ICON_SIZE, Icon, type IconProps } from '../Icon'
import { ICON_MARGIN, IconButton, type IconButtonProps } from '../IconButton'
import { QVTooltip, type QVTooltipProps } from '../QVTooltip'
import { useTheme } from '../theme'
import { IS_WEB } from '../utils/platform'
import { portraitModerateVerticalScale } from '../utils/scale'
import { INPUT_ICON_MARGIN, RATIO } from './constants'
import { FloatingTitle } from './FloatingTitle'
import { ShowPassword } from './ShowPassword'

/**
 * `onChange` receives the text itself, not an event. The single `style` is left out because the
 * outer box and the text are styled apart, through `containerStyle` and `textStyles`.
 */
export type InputProps = Omit<TextInputProps, 'onChange' | 'style' | 'value'> & {
  value?: string
  onChange?: (text: string) => void
  onSubmit?: () => void
  title?: string
  caption?: string
  captionProps?: CaptionLabelProps
  /** A text is shown in place of the caption. */
  error?: boolean | string
  /**
   * Reaches the title, the underline and the caption.
   */
  errorColor?: string
  activeColor?: string
  /**
   * Replaces `activeColor` for the focused title alone; the underline and the caption keep
   * `activeColor`.
   */
  titleActiveColor?: string
  inactiveColor?: string
  /**
   * Colours the title and the underline of a filled field at rest; focus, an error or a lock takes
   * precedence over it.
   */
  withValueColor?: string
  backgroundColor?: string
  containerPadding?: number
  containerStyle?: StyleProp<ViewStyle>
  textStyles?: StyleProp<TextStyle>
  disabledTextStyles?: StyleProp<TextStyle>
  disabled?: boolean
  /** With hidden characters, a button that shows them. */
  showEye?: boolean
  leadingIcon?: IconProps
  trailingIcon?: IconButtonProps
  iconColor?: string
  /**
   * Both icons take this size unless their own props set another. The caption's margins are worked
   * out from this value, so a `size` given inside `leadingIcon` does not move the caption.
   */
  iconSize?: number
  underlineHeight?: number
  /** What a help icon beside the field tells. */
  tooltip?: ReactNode
  tooltipProps?: QVTooltipProps
  tooltipIconProps?: Partial<IconProps>
  inputRef?: Ref<TextInput | null>
}

/** The older text field: a title that rises, an underline, and a caption that turns into the error. */
export function Input({
  value,
  onChange,
  onSubmit,
  title,
  placeholder,
  caption,
  captionProps,
  error,
  errorColor,
  activeColor,
  titleActiveColor,
  inactiveColor,
  withValueColor,
  backgroundColor,
  containerPadding = INPUT_ICON_MARGIN,
  containerStyle,
  textStyles,
  disabledTextStyles,
  disabled = false,
  editable = true,
  multiline = false,
  secureTextEntry = false,
  showEye = false,
  leadingIcon,
  trailingIcon,
  iconColor,
  iconSize = DEFAULT_ICON_SIZE,
  underlineHeight = 1,
  tooltip,
  tooltipProps,
  tooltipIconProps,
  inputRef,
  autoCorrect = false,
  onFocus,
  onBlur,
  ...inputProps
}: InputProps) {
  const { colors, fonts } = useTheme()
  const base = fonts.fontSizes.base
  const hasValue = !!value
  // Either prop locks the field. The input gets its `editable` from here, so a disabled field
  // stays closed even when `editable` is true.
  const locked = disabled || !editable
  const textInput = useRef<TextInput>(null)
  // The press on the box needs a ref of its own, so the caller's ref is filled with the same
  // input. The empty list is enough because the input stays mounted as long as the field does.
  useImperativeHandle<TextInput | null, TextInput | null>(inputRef, () => textInput.current, [])
  const [focused, setFocused] = useState(false)
  const [passwordVisible, setPasswordVisible] = useState(false)
  // The title reports moves, not its starting place. A field that opens with a value has its title
  // raised from the start, so this must begin as true or the placeholder would stay hidden once
  // the text is cleared under the focus.
  const [showPlaceholder, setShowPlaceholder] = useState(hasValue)

  const restColor = inactiveColor ?? fonts.fontColor
  const failedColor = errorColor ?? colors.error
  const focusColor = activeColor ?? colors.primary
  // The lock comes first here, then the error, then the focus. An empty `withValueColor` falls
  // through to the resting colour.
  const getTitleColor = () => {
    if (locked) return colors.disabled
    if (error) return failedColor
    if (focused) return titleActiveColor ?? focusColor
    return (hasValue && withValueColor) || restColor
  }
  // Here the error comes before the lock, unlike in the title: a disabled field with an error has
  // a title in the disabled colour over an underline in the error colour.
  const getUnderlineColor = () => {
    if (error) return failedColor
    if (locked) return colors.disabled
    return focused ? focusColor : (hasValue && withValueColor) || restColor
  }

  // Lines the caption up with the text when `containerPadding` has its default: the padding, the
  // icon and the gap after it. With a margin of 5 and an icon size of 24 that makes 34, against 5
  // without an icon.
  const captionMargin = (icon: unknown) => (icon ? 2 * INPUT_ICON_MARGIN + iconSize : INPUT_ICON_MARGIN)
  // The rest of the vertical space that the title does not use. With a base of 16, the text column
  // has 12.8 above, 28.8 for a single line and 3.2 below, which adds up to 44.8, the `minHeight`
  // of 2.8 times the base. A change to one of these terms has to be matched in the others.
  const column = { paddingBottom: base * (1 - RATIO) }
  const iconLook = { color: iconColor, size: iconSize }

  return (
    <View style={[{ flex: 1, minHeight: base * (2 + RATIO) }, containerStyle]}>
      <View style={styles.row}>
        {/* No Pressable: a disabled one would disable the buttons inside it, too. */}
        <View
          style={[
            styles.field,
            {
              backgroundColor: backgroundColor ?? colors.inputBackground,
              paddingHorizontal: containerPadding,
            },
          ]}
          onResponderRelease={() => textInput.current?.focus()}
          onStartShouldSetResponder={() => !locked}
        >
          {leadingIcon && (
            <View style={[column, { marginRight: INPUT_ICON_MARGIN }]}>
              <Icon {...iconLook} style={{ paddingBottom: INPUT_ICON_MARGIN }} {...leadingIcon} />
            </View>
          )}
          <View style={[styles.textColumn, column, { paddingTop: base * RATIO }]}>
            <TextInput
              accessibilityLabel={title ?? placeholder}
              // The keyboard would change the first letter of a secret.
              autoCapitalize={secureTextEntry ? 'none' : undefined}
              {...inputProps}
              ref={textInput}
              allowFontScaling={false}
              autoCorrect={autoCorrect}
              editable={!locked}
              multiline={multiline}
              placeholder={!title || (focused && showPlaceholder) ? placeholder : ''}
              secureTextEntry={secureTextEntry && !passwordVisible}
              style={[
                styles.text,
                { fontFamily: fonts.fontFamily, fontSize: base, color: fonts.fontColor },
                textStyles,
                locked && disabledTextStyles,
                multiline ? { flex: 1 } : { height: base * (1 + RATIO) },
              ]}
              underlineColorAndroid="transparent"
              value={value ?? ''}
              onBlur={(event: BlurEvent) => {
                // `onBlur` is taken out of the props given to the input, so the caller's handler
                // has to be called by hand. Without the state change the title would stay raised
                // over an empty field.
                setFocused(false)
                onBlur?.(event)
              }}
              onChangeText={onChange}
              onFocus={(event: FocusEvent) => {
                // Starts the title's move in an empty field. In a filled one the title is already
                // up, so just the colours and the font change.
                setFocused(true)
                onFocus?.(event)
              }}
              onSubmitEditing={onSubmit}
            />
            {!!title && (
              <FloatingTitle
                active={focused || hasValue}
                color={getTitleColor()}
                focused={focused}
                fontSize={base}
                title={title}
                onMoved={setShowPlaceholder}
              />
            )}
          </View>
          {secureTextEntry && showEye && (
            <View style={column}>
              <ShowPassword
                passwordVisible={passwordVisible}
                onShowPassword={() => setPasswordVisible((shown) => !shown)}
              />
            </View>
          )}
          {trailingIcon && (
            <View style={column}>
              <IconButton {...iconLook} {...trailingIcon} />
            </View>
          )}
          <View
            pointerEvents="none"
            style={[styles.underline, { height: underlineHeight, backgroundColor: getUnderlineColor() }]}
          />
        </View>
        {!!tooltip && (
          <View
            style={[styles.help, column, { height: ICON_MARGIN + iconSize, marginBottom: underlineHeight }]}
          >
            <QVTooltip content={tooltip} position="left" {...tooltipProps}>
              <Icon name="questioncircleo" size={25} type="antdesign" {...tooltipIconProps} />
            </QVTooltip>
          </View>
        )}
      </View>
      <CaptionLabel
        color={activeColor}
        error={error}
        errorColor={errorColor}
        style={{ marginLeft: captionMargin(leadingIcon), marginRight: captionMargin(trailingIcon) }}
        {...captionProps}
      >
        {caption}
      </CaptionLabel>
    </View>
  )
}

// The underline shows the focus, so the browser's own frame would be one too many.
const browserText: object = IS_WEB ? { outlineStyle: 'none' } : {}

/**
 * The underline lies over the bottom edge, so a thicker one moves no text. Zero padding keeps the
 * platform's own inset out of the heights worked out from the font size.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'flex-end',
    borderTopLeftRadius: 3,
    borderTopRightRadius: 3,
    paddingTop: portraitModerateVerticalScale(4),
  },
  textColumn: { flex: 1, justifyContent: 'flex-start' },
  text: { flex: 1, padding: 0, textAlignVertical: 'top', ...browserText },
  underline: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  help: { justifyContent: 'center', paddingLeft: 10 },
})
