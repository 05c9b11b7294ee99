/*
 * Wraps the base input field as a search box with a magnifier on the left and, while there is
 * text, a clear button on the right. The text lives with the caller: typing and clearing both go
 * through `onChange`, and the field shows whatever `value` comes back.
 */
import { useMemo, type Ref } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

import {
  QVBaseInputField,
  VARIANT,
  type AdornmentSpec,
  type InputFieldHandle,
  type SharedInputProps,
} from '@kit/QVBaseInputField'
import { useTheme } from '@kit/theme'

type Props = Pick<
  SharedInputProps,
  | 'accessibilityLabel'
  | 'dataTestId'
  | 'disabled'
  | 'onBlur'
  | 'onChange'
  | 'onFocus'
  | 'onSubmitEditing'
  | 'placeholder'
  | 'returnKeyType'
  | 'type'
> & {
  inputRef?: Ref<InputFieldHandle>
  size?: SharedInputProps['inputSize']
  style?: StyleProp<ViewStyle>
  value?: string
  variant?: string
}

const SEARCH_ICON: AdornmentSpec = {
  name: 'Icon',
  props: { Icon: 'IconSearch', shade: '02', changeOnFocus: true },
}

/** A one-line search term with a button that clears it. */
export function QVSearchField({
  inputRef,
  onChange,
  size,
  style,
  value = '',
  variant = VARIANT.white,
  ...field
}: Props) {
  const { Palette } = useTheme()
  const placeholderTextColor = Palette.gray['04']
  // Keeps the same style object between renders until the colour or the caller's `style` changes.
  const fieldStyle = useMemo(
    () => ({ container: style, input: { placeholderTextColor } }),
    [placeholderTextColor, style],
  )

  const clear: AdornmentSpec = {
    name: 'Action',
    props: {
      action: {
        accessibilityLabel: 'Borrar búsqueda',
        Icon: 'IconX',
        // Clearing reports an empty text like any other change; once it returns as `value`, the
        // button disappears.
        onPress: () => onChange?.(''),
        size: 'small',
      },
    },
  }

  // The caller's remaining props are spread first, so the ones set here take precedence.
  return (
    <QVBaseInputField
      {...field}
      alwaysShowPlaceholder
      inputSize={size}
      leftAdornments={[SEARCH_ICON]}
      onChange={onChange}
      ref={inputRef}
      rightAdornments={value ? [clear] : []}
      style={fieldStyle}
      value={value}
      variant={variant}
    />
  )
}
