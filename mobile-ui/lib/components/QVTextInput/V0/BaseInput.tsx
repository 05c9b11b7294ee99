/*
 * Renders the platform's text input and, when there is an icon or secret text, a button beside it.
 * Typed text goes both to useShownText and to the owner's onChange, and the input displays what
 * the hook returns instead of the raw value. Focus is held by the parent, which passes it in as a
 * flag; the only state here is whether secret text is masked.
 */
import { isValidElement, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, TextInput, type LayoutChangeEvent } from 'react-native'

import { Icon } from '@kit/Icon'
import { describeField } from '@kit/QVBaseInputField/describeField'
import { useShownText } from '@kit/QVBaseInputField/useShownText'
import { getIconLabel } from '@kit/QVIcon/accessibility'
import { useTheme } from '@kit/theme'
import { Touchable } from '@kit/Touchable'
import { IS_WEB } from '@kit/utils/platform'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { getTextPadding } from './looks'
import type { LookStyle, TextInputV0Props } from './types'

/**
 * The eye's icon shows the present state, visibility-off while the text is masked, whereas its
 * accessibility label names what a press will do.
 */
export const VISIBILITY = 'visibility'
export const VISIBILITY_OFF = 'visibility-off'
/**
 * Fills the button exactly: a side of 34 less a padding of 2 on both sides leaves 30.
 */
const ICON_SIZE = 30

/**
 * The parent owns the focus and the theme's look. It takes the input's height from onMeasure to
 * place the floating label.
 */
type Props = TextInputV0Props & {
  focused: boolean
  look?: LookStyle
  onMeasure: (event: LayoutChangeEvent) => void
}

/** The platform's text input and the button at its right. */
export function BaseInput({
  dataTestId,
  disabled = false,
  error,
  focused,
  hiddenInput = false,
  iconStyle,
  id,
  InputRef,
  label,
  look,
  onBlur,
  onChange,
  onMeasure,
  onRightIconPress,
  placeholder,
  RightIcon,
  select = false,
  styles: given,
  value,
  variant = 'standard',
  ...input
}: Props) {
  const theme = useTheme()
  const { fonts } = theme
  // Seeded from hiddenInput on mount and then switched by the eye. Masking needs both flags, so an
  // ordinary field is never masked.
  const [isSecret, setIsSecret] = useState(hiddenInput)
  const textInput = useRef<TextInput>(null)
  const { shown, type } = useShownText(value ?? '')

  // Owners get only these two methods, not the native input itself. Both do nothing while no input
  // is mounted.
  useImperativeHandle(InputRef, () => ({
    focus: () => textInput.current?.focus(),
    blur: () => textInput.current?.blur(),
  }))

  // The outlined frame grows from 1 to 2 on focus. A margin of -1 on the text and the button takes
  // that growth back, so the content doesn't shift.
  const isFocusedFrame = variant === 'outlined' && focused
  // RightIcon is either a finished element or properties for Icon. As properties they are spread
  // last, so they win over the eye's own name, size and colour.
  const description = isValidElement(RightIcon) ? undefined : RightIcon
  const side = description?.size ?? styles.icon.height
  // An icon without a press handler is mere decoration: its button is disabled and has the role
  // none.
  const isDecoration = !hiddenInput && !onRightIconPress

  // The order of the properties matters: what stands before the input spread, such as autoCorrect,
  // can be overridden by the caller, while value, testID and the handlers after it can't. With a
  // label, the placeholder waits for the focus, because the resting label occupies its place.
  return (
    <>
      <TextInput
        {...describeField({ error, label: label ?? placeholder })}
        // The keyboard would change the first letter of a secret.
        autoCapitalize={hiddenInput ? 'none' : undefined}
        autoCorrect={false}
        editable={!select && !disabled}
        focusable={!select}
        {...input}
        id={id === undefined ? undefined : String(id)}
        onBlur={onBlur}
        onChangeText={(text) => {
          type(text)
          onChange(text)
        }}
        onEndEditing={onBlur}
        onLayout={onMeasure}
        placeholder={!label || focused ? placeholder : undefined}
        ref={textInput}
        secureTextEntry={hiddenInput && isSecret}
        style={[
          styles.text,
          getTextPadding(variant, !!label),
          isFocusedFrame && styles.inFrame,
          select && { color: disabled ? fonts.fontDisabledColor : fonts.fontColor },
          look?.input,
          disabled && look?.inputDisabled,
          { fontSize: look?.fontSize ?? fonts.fontSizes.medium, fontFamily: fonts.fontFamily },
          given?.input,
        ]}
        testID={dataTestId}
        value={shown}
      />
      {RightIcon || hiddenInput ? (
        <Touchable
          accessibilityLabel={
            hiddenInput
              ? isSecret
                ? 'Mostrar contraseña'
                : 'Ocultar contraseña'
              : getIconLabel(description?.name)
          }
          accessibilityRole={isDecoration ? 'none' : 'button'}
          borderless
          disabled={isDecoration}
          onPress={() => (hiddenInput ? setIsSecret(!isSecret) : onRightIconPress?.())}
          style={[
            styles.icon,
            { width: side, height: side },
            isFocusedFrame && styles.inFrame,
            iconStyle ?? (variant === 'standard' && styles.iconAtBottom),
          ]}
          testID={partTestId(dataTestId, TEST_ID_CONSTANTS.icon)}
        >
          {isValidElement(RightIcon) && !hiddenInput ? (
            RightIcon
          ) : (
            <Icon
              name={isSecret ? VISIBILITY_OFF : VISIBILITY}
              {...(hiddenInput && {
                size: ICON_SIZE,
                color: theme.QVTextInput?.passwordEyeColor ?? theme.colors.primary,
              })}
              {...description}
            />
          )}
        </Touchable>
      ) : null}
    </>
  )
}

/**
 * Browsers draw their own outline round a focused input; elsewhere nothing is added.
 */
const browserText: object = IS_WEB ? { outlineStyle: 'none' } : {}

const styles = StyleSheet.create({
  text: { flex: 1, minWidth: 0, zIndex: 4, padding: 0, ...browserText },
  inFrame: { margin: -1 },
  icon: {
    width: 34,
    height: 34,
    padding: 2,
    borderRadius: 17,
    alignItems: 'center',
    justifyContent: 'center',
  },
  iconAtBottom: { alignSelf: 'flex-end' },
})
