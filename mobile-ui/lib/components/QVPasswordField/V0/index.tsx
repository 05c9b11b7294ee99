/*
 * Joins a masked text input with an optional checklist of password rules. The value stays with the
 * caller: it comes in through `input`, feeds both the field and the list, and changes go back
 * through `input.onChange`. `shouldShowError` reaches the list alone.
 */
import { View } from 'react-native'

import type { FieldBinding } from '@kit/QVBaseInputField'
import { QVTextInput } from '@kit/QVTextInput'
import type { TextInputV0Props } from '@kit/QVTextInput/V0'

import { PasswordValidations, type ValidationStyles } from './PasswordValidations'
import type { PasswordRule } from './types'

/**
 * The omitted props are set here: `hiddenInput` is fixed, `value` and `onChange` come in `input`,
 * and `style` is for the list.
 */
export type PasswordFieldV0Props = Omit<TextInputV0Props, 'hiddenInput' | 'onChange' | 'style' | 'value'> & {
  input: Pick<FieldBinding, 'onChange' | 'value'>
  passwordValidations?: readonly PasswordRule[] | null
  shouldShowError: boolean
  showValidations?: boolean
  style?: ValidationStyles
}

/** The earlier password field, which tests its rules itself. */
export function PasswordFieldV0({
  error,
  input,
  passwordValidations,
  shouldShowError,
  showValidations = false,
  style,
  ...field
}: PasswordFieldV0Props) {
  const value = input.value ?? ''

  return (
    <View>
      <QVTextInput
        {...field}
        // The list says what is wrong, so the field only shows that something is.
        error={showValidations ? !!error : error}
        hiddenInput
        onChange={input.onChange}
        value={value}
      />
      {showValidations && passwordValidations ? (
        <PasswordValidations
          disabled={!!field.disabled}
          rules={passwordValidations}
          shouldShowError={shouldShowError}
          style={style}
          value={value}
        />
      ) : null}
    </View>
  )
}
