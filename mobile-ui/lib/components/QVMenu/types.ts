import type { ComponentType, ReactElement, ReactNode } from 'react'
import type { StyleProp, ViewStyle } from 'react-native'

/** An option of the kit's menus and choice fields. Callers add fields of their own for their own rows. */
export type SelectOption<Value = unknown> = {
  id?: string | number
  label?: string
  value?: Value
  /** Runs in place of the menu's `onPress`. */
  action?: () => void
  disabled?: boolean
  checked?: boolean
  subOptions?: SelectOption<Value>[]
}

export type MenuStyles = {
  menu?: StyleProp<ViewStyle>
  searchContainer?: StyleProp<ViewStyle>
  menuOptionBase?: StyleProp<ViewStyle>
  menuOptionSelected?: StyleProp<ViewStyle>
}

export type MenuOptionProps<Option extends SelectOption = SelectOption> = {
  onPress(option: Option): void
  label?: string
  selected: boolean
  styles?: MenuStyles
  item: Option
  dataTestId?: string
}

export type ListViewProps<Option extends SelectOption = SelectOption> = {
  filteredOptions: Option[]
  /** The `id` of the chosen option, or the chosen values of a multiple choice. */
  selectedOption?: string | number | readonly unknown[] | null
  query?: string
  isMultiple?: boolean
  handleOptionPress: (run: () => void, value: Option['value']) => void
  onPress?: (option: Option) => void
  MenuOptionComponent?: ComponentType<MenuOptionProps<Option>> | false
  propStyles?: MenuStyles
  maxHeight?: number
  windowHeight: number
  usableWindowHeight: number
  ItemSeparatorComponent?: ComponentType | null
  ListEmptyComponent?: ReactElement | ComponentType | null
  dataTestId?: string
}

export type QVMenuProps<Option extends SelectOption = SelectOption> = Pick<
  ListViewProps<Option>,
  | 'isMultiple'
  | 'ItemSeparatorComponent'
  | 'ListEmptyComponent'
  | 'maxHeight'
  | 'MenuOptionComponent'
  | 'onPress'
  | 'selectedOption'
> & {
  /** What a screen reader calls the anchor, when its own texts don't tell. */
  accessibilityLabel?: string
  autoCompletePlaceholder?: string
  avoidOverlappingAnchor?: boolean
  /** The anchor. */
  children?: ReactNode
  dataTestId?: string
  disabled?: boolean
  /** The menu filters the options by what is typed; otherwise the caller loads them. */
  filterOptions?: boolean
  /** The list is as wide as the anchor. */
  fullWidth?: boolean
  horizontalOffset?: number
  onClose?: () => void
  onOpen?: () => void
  onQueryChange?: (query: string) => void
  options?: Option[]
  styles?: MenuStyles & ViewStyle
  verticalOffset?: number
  withAutocomplete?: boolean
  withGoogleAttribution?: boolean
  withoutOpacity?: boolean
}
