import type { ComponentProps, ComponentType, ReactElement, Ref } from 'react'
import type {
  BlurEvent,
  FocusEvent,
  ReturnKeyTypeOptions,
  StyleProp,
  TextInput,
  TextInputEndEditingEvent,
  TextInputProps,
  TextInputSubmitEditingEvent,
  TextStyle,
  ViewStyle,
} from 'react-native'

import type { QVBadge } from '@kit/QVBadge'
import type { QVButton } from '@kit/QVButton'
import type { QVIcon } from '@kit/QVIcon'
import type { QVLabel } from '@kit/QVLabel'

export const TYPES = {
  email: 'email',
  number: 'number',
  numeric: 'numeric',
  password: 'password',
  password_numeric: 'password_numeric',
  phone: 'phone',
  text: 'text',
} as const

export const SIZES = { small: 'small', large: 'large' } as const
export const VARIANT = { white: 'white', gray: 'gray' } as const

export type FieldType = keyof typeof TYPES
export type InputSize = keyof typeof SIZES

/** The value of a form field and the ways to change it, as some inputs take it in one property. */
export type FieldBinding<Value = string> = {
  value?: Value | '' | null
  onChange: (value: Value) => void
  onBlur?: (value?: Value) => void
  onFocus?: () => void
  onQueryChange?: (query: string) => void
}

/** What a reference to a kit text box offers: the text box's own operations, and `truncate`. */
export type InputFieldHandle = TextInput & {
  /** Shows the owner's value again, cut to the width of the box. */
  truncate: () => void
}

export type IconSource = string | ComponentType<{ size?: number; fill?: string; testID?: string }>

export type ActionProps = Omit<ComponentProps<typeof QVButton>, 'children'> & { text?: string }

export type TooltipProps = {
  tooltip?: StyleProp<ViewStyle>
  arrowTouchable?: StyleProp<ViewStyle>
  labelProps?: Partial<ComponentProps<typeof QVLabel>>
}

type IconProps = ComponentProps<typeof QVIcon>

type Adornments = {
  Icon: {
    Icon?: IconSource
    changeOnError?: boolean
    changeOnFocus?: boolean
    colorTheme?: IconProps['colorTheme']
    shade?: IconProps['shade']
  }
  Prefix: { text?: string }
  Suffix: { text?: string }
  Action: { action?: ActionProps }
  Badge: { text?: string | number; colorTheme?: ComponentProps<typeof QVBadge>['colorTheme'] }
  Tooltip: { tooltip?: string | ReactElement; tooltipProps?: TooltipProps }
}

export type AdornmentName = keyof Adornments
export type AdornmentProps<Name extends AdornmentName> = Adornments[Name]

/** A decoration before or after the text. `key` tells two of the same kind apart. */
export type AdornmentSpec = {
  [Name in AdornmentName]: { name: Name; props: Adornments[Name]; key?: string }
}[AdornmentName]

export const COMPONENT_KEYS = {
  Action: 'Action',
  Badge: 'Badge',
  Icon: 'Icon',
  Prefix: 'Prefix',
  Suffix: 'Suffix',
  Tooltip: 'Tooltip',
} as const

export type InputStyle = {
  container?: StyleProp<ViewStyle>
  input?: StyleProp<TextStyle & { placeholderTextColor?: string }>
  action?: ComponentProps<typeof QVButton>['style']
}

/** A blur is reported when the focus leaves, when editing ends and, on request, on submit. */
export type FieldBlurEvent = BlurEvent | TextInputEndEditingEvent | TextInputSubmitEditingEvent

/** What every kit text box takes, whatever is drawn around it. */
export type SharedInputProps = {
  /** What a screen reader calls the field. */
  accessibilityLabel?: string
  alwaysShowPlaceholder?: boolean
  autoCapitalize?: TextInputProps['autoCapitalize']
  /** What the device may fill in by itself. */
  autoComplete?: TextInputProps['autoComplete']
  blurOnSubmit?: boolean
  dataTestId?: string
  disabled?: boolean
  /** What the field takes of a typed or pasted text; `maxLength` then counts only that. */
  filter?: (text: string) => string
  id?: string | number
  inputSize?: InputSize
  /** For a narrow field of a few characters, which must stay in view beside the error's icon. */
  isNarrow?: boolean
  maxLength?: number
  maxRows?: number
  /** The element that holds the field's messages, for screen readers. */
  messageId?: string
  onBlur?: (event: FieldBlurEvent) => void
  onChange?: (text: string) => void
  onFocus?: (event: FocusEvent) => void
  onSubmitEditing?: (event: TextInputSubmitEditingEvent) => void
  placeholder?: string
  readOnly?: boolean
  required?: boolean
  returnKeyType?: ReturnKeyTypeOptions
  showCharacterCount?: boolean
  /** One of `TYPES`; anything else is plain text. */
  type?: string
  value?: string | number | null
}

export type BaseInputProps = SharedInputProps & {
  editable?: boolean
  error?: string | boolean | null
  leftAdornments?: AdornmentSpec[]
  ref?: Ref<InputFieldHandle>
  rightAdornments?: AdornmentSpec[]
  style?: InputStyle
  variant?: string
}
