/*
 * Turns the name of a field type into the text box props that suit it. The name is checked against
 * the table first, and defaults then fill what the entry leaves open.
 */
import type { TextInputProps } from 'react-native'

import type { FieldType } from './types'

type TypeProps = Pick<TextInputProps, 'autoCapitalize' | 'autoComplete' | 'keyboardType' | 'secureTextEntry'>

const PROPS_BY_TYPE: Record<FieldType, TypeProps> = {
  email: { keyboardType: 'email-address', autoCapitalize: 'none', autoComplete: 'email' },
  number: { keyboardType: 'number-pad' },
  numeric: { keyboardType: 'numeric' },
  password: { keyboardType: 'default', autoCapitalize: 'none', secureTextEntry: true },
  password_numeric: { keyboardType: 'numeric', autoCapitalize: 'none', secureTextEntry: true },
  phone: { keyboardType: 'phone-pad', autoComplete: 'tel' },
  text: { keyboardType: 'default' },
}

/**
 * Looks at the table's own keys, so a name like "toString", which objects inherit, doesn't pass as
 * a type.
 */
const isFieldType = (type?: string): type is FieldType => !!type && Object.hasOwn(PROPS_BY_TYPE, type)

/** Keyboard, capitals and hidden entry of a field type; one that isn't known is plain text. */
export const getPropsByType = (type?: string, autoCapitalize?: TextInputProps['autoCapitalize']) => {
  const props = PROPS_BY_TYPE[isFieldType(type) ? type : 'text']
  // The order matters: the entry may overrule the false above it, and the caller's capitals
  // outrank the entry's.
  return {
    secureTextEntry: false,
    ...props,
    autoCapitalize: autoCapitalize ?? props.autoCapitalize ?? 'sentences',
  }
}
