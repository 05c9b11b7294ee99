/*
 * Draws a text field and ties its helpers together. A keystroke runs through handleChange, which
 * notes the caret, filters the text, shows it at once and reports it to the owner; the owner's
 * answer returns as value and passes through useShownText before it is drawn. Focus is kept here
 * and decides the border, the placeholder and the colours of the adornments. On native platforms a
 * long single line without focus is measured and covered by a shortened copy, while the text box
 * keeps the whole text.
 */
import { useCallback, useImperativeHandle, useMemo, useRef, useState } from 'react'
import {
  StyleSheet,
  Text,
  TextInput,
  View,
  type FocusEvent,
  type LayoutChangeEvent,
  type TextInputSubmitEditingEvent,
} from 'react-native'

import { QVLabel } from '@kit/QVLabel'
import { useTheme } from '@kit/theme'
import { IS_WEB } from '@kit/utils/platform'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import { Adornments } from './adornments'
import { describeField } from './describeField'
import { getPropsByType } from './fieldTypes'
import { getBoxStyle, getMinHeight, getTextStyle, styles } from './styles'
import { truncate } from './truncate'
import type { BaseInputProps, FieldBlurEvent, InputFieldHandle } from './types'
import { useKeptCaret } from './useKeptCaret'
import { useShownText } from './useShownText'

export { COMPONENT_KEYS, SIZES, TYPES, VARIANT } from './types'
export type {
  ActionProps,
  AdornmentSpec,
  BaseInputProps,
  FieldBinding,
  FieldBlurEvent,
  FieldType,
  IconSource,
  InputFieldHandle,
  InputSize,
  InputStyle,
  SharedInputProps,
  TooltipProps,
} from './types'

/** The box of a text field: its states, its text, and what stands before and after the text. */
export function QVBaseInputField({
  accessibilityLabel,
  alwaysShowPlaceholder = false,
  autoCapitalize,
  autoComplete,
  blurOnSubmit = false,
  dataTestId,
  disabled = false,
  editable = true,
  error,
  filter,
  id,
  inputSize = 'large',
  isNarrow = false,
  leftAdornments,
  maxLength,
  maxRows = 1,
  messageId,
  onBlur,
  onChange,
  onFocus,
  onSubmitEditing,
  placeholder,
  readOnly = false,
  ref,
  required,
  returnKeyType,
  rightAdornments,
  showCharacterCount = false,
  style,
  type,
  value,
  variant = 'white',
}: BaseInputProps) {
  const theme = useTheme()
  const [focused, setFocused] = useState(false)
  const [textWidth, setTextWidth] = useState<number>()
  const textBox = useRef<TextInput>(null)

  // Tests for null and undefined rather than for falsy values, so the number 0 is shown as "0".
  // The character counter uses this text, the owner's, and not the one being typed.
  const text = value === undefined || value === null ? '' : String(value)
  const { shown, type: typeText, settle } = useShownText(text)
  const noteCaret = useKeptCaret(textBox, shown)

  // The handle is the native text box itself with truncate added to it, so focus and blur work on
  // it directly. It is null while no text box is mounted.
  useImperativeHandle<InputFieldHandle | null, InputFieldHandle | null>(
    ref,
    () => textBox.current && Object.assign(textBox.current, { truncate: settle }),
  )

  const isMultiline = maxRows > 1
  // Read-only outranks disabled, as it does in getBoxStyle: a field that is both keeps the normal
  // text colour.
  const isDisabled = disabled && !readOnly
  // Reduced to a boolean so that another error message doesn't make the memoized box style compute
  // again.
  const hasError = !!error
  const typeProps = getPropsByType(type, autoCapitalize)

  const boxStyle = useMemo(
    () => getBoxStyle(theme, { disabled, error: hasError, focused, inputSize, isNarrow, readOnly, variant }),
    [theme, disabled, hasError, focused, inputSize, isNarrow, readOnly, variant],
  )
  // The placeholder's colour is a property of the text box and not a style, so it is taken out
  // here. The owner's input style is spread last and may replace both it and the text style.
  const { placeholderTextColor, ...textStyle } = useMemo(
    () => ({
      // An example must be readable where it helps, and faint where nothing can be typed.
      placeholderTextColor: theme.Palette.gray[isDisabled ? '02' : '04'],
      ...getTextStyle(theme, isDisabled, maxRows),
      ...StyleSheet.flatten(style?.input),
    }),
    [theme, isDisabled, maxRows, style?.input],
  )

  // The whole value stays in the text box; only what is drawn over it is shortened. The browser
  // shortens by itself.
  const cut =
    IS_WEB || focused || isMultiline || typeProps.secureTextEntry ? shown : truncate(shown, textWidth)
  // When true, the real text turns transparent and the short copy is laid over it. At a width of
  // 100 points there is room for 12 characters, so a text of 20 is drawn as its first 9 and "...".
  const isCut = cut !== shown

  const handleFocus = (event: FocusEvent) => {
    setFocused(true)
    onFocus?.(event)
  }

  // Both onBlur and onEndEditing of the text box lead here, and a submit may too, so the owner's
  // onBlur can run more than once for a single departure and must bear repetition.
  const handleBlur = (event: FieldBlurEvent) => {
    setFocused(false)
    onBlur?.(event)
  }

  // The caret is noted with the raw text, because its position refers to that and not to the
  // filtered one. With a filter that keeps digits and a maxLength of 8, "12.345.678" becomes
  // "12345678" and loses nothing; without a maxLength slice keeps the whole text.
  const handleChange = (typed: string) => {
    noteCaret(typed)
    const next = filter ? filter(typed).slice(0, maxLength) : typed
    typeText(next)
    onChange?.(next)
  }

  const handleSubmit = (event: TextInputSubmitEditingEvent) => {
    // The blur is reported first, so an owner that validates on blur has done so before its submit
    // handler is called.
    if (blurOnSubmit) handleBlur(event)
    onSubmitEditing?.(event)
  }

  // Takes the width of the text box alone, without the adornments, as this is the room the
  // shortened text has. It isn't attached in the browser.
  const measure = useCallback(
    ({ nativeEvent }: LayoutChangeEvent) => setTextWidth(nativeEvent.layout.width),
    [],
  )

  // With editable false the slot also ignores presses and the text box can't take focus; disabled
  // and readOnly just stop the typing.
  const canType = editable && !disabled && !readOnly
  // Shared by both sides, which differ in test id and specs. It carries disabled but not readOnly,
  // so a read-only field doesn't disable its action button.
  const adornments = {
    actionStyle: style?.action,
    disabled,
    error: hasError,
    focused,
    textStyle,
  }

  return (
    <View
      // A press beside the text, on the padding of the box, is meant for the text too.
      onResponderRelease={() => textBox.current?.focus()}
      onStartShouldSetResponder={() => canType && !focused}
      style={[
        styles.box,
        { minHeight: getMinHeight(inputSize, maxRows, showCharacterCount && !!maxLength) },
        boxStyle,
        style?.container,
      ]}
    >
      <View style={[styles.row, !isMultiline && styles.singleLine, isNarrow && styles.narrowRow]}>
        <Adornments
          {...adornments}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.left)}
          specs={leftAdornments}
        />
        <View pointerEvents={editable ? 'auto' : 'none'} style={styles.slot}>
          <TextInput
            {...typeProps}
            {...describeField({ error, messageId, label: accessibilityLabel ?? placeholder, required })}
            autoComplete={autoComplete ?? typeProps.autoComplete}
            autoCorrect={false}
            cursorColor={theme.Palette.accent['04']}
            editable={canType}
            focusable={editable}
            id={id === undefined ? undefined : String(id)}
            // Cut before it is filtered, a pasted "12.345.678" would lose its last digits.
            maxLength={filter ? undefined : maxLength}
            multiline={isMultiline}
            numberOfLines={maxRows}
            onBlur={handleBlur}
            onChangeText={handleChange}
            onEndEditing={handleBlur}
            onFocus={handleFocus}
            onLayout={IS_WEB ? undefined : measure}
            onSubmitEditing={handleSubmit}
            placeholder={focused || alwaysShowPlaceholder ? placeholder : undefined}
            placeholderTextColor={placeholderTextColor}
            ref={textBox}
            returnKeyType={returnKeyType}
            selectionColor={theme.Palette.accent['02']}
            style={[styles.text, textStyle, isCut && styles.hiddenText]}
            testID={dataTestId}
            value={shown}
          />
          {isCut ? (
            <Text
              accessible={false}
              importantForAccessibility="no"
              numberOfLines={1}
              pointerEvents="none"
              style={[textStyle, styles.cutText]}
            >
              {cut}
            </Text>
          ) : null}
        </View>
        <Adornments
          {...adornments}
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.right)}
          specs={rightAdornments}
        />
      </View>
      {showCharacterCount && maxLength && !disabled && !readOnly ? (
        <QVLabel
          colorTheme="gray"
          dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.characterCount)}
          variant="small"
        >
          {`${text.length}/${maxLength}`}
        </QVLabel>
      ) : null}
    </View>
  )
}
