import type { StyleProp, ViewStyle } from 'react-native'

import type { FieldLabelProps } from '@kit/QVFieldLabel'

export type CheckBoxState = {
  error?: string | boolean | null
  indeterminate?: boolean
  reversed?: boolean
  spacing?: string
  value?: boolean
  variant?: string
}

export type QVCheckBoxProps = Omit<CheckBoxState, 'value'> &
  Pick<FieldLabelProps, 'CustomTitleComponent' | 'dataTestId' | 'required' | 'withMarkdown'> & {
    disabled?: boolean
    /** A bare check mark in place of the box. */
    isSimple?: boolean
    onChange?: (value: boolean) => void
    style?: { root?: StyleProp<ViewStyle>; title?: StyleProp<ViewStyle> }
    title?: string
    /** The form's empty text counts as not ticked. */
    value?: boolean | string | null
  }
