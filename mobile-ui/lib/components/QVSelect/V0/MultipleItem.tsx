/*
 * Shows a menu option as a checkbox whose tick follows the menu's `selected`.
 */
import type { ComponentProps } from 'react'

import { Checkbox } from '@kit/Checkbox'
import type { MenuOptionProps } from '@kit/QVMenu'

type Props = MenuOptionProps & { checkboxProps?: Partial<ComponentProps<typeof Checkbox>> }

/** The menu's row for a multiple choice. */
export function MultipleItem({ checkboxProps, dataTestId, item, label, onPress, selected }: Props) {
  // `checkboxProps` come last and can replace any prop above them, `checked` and `onPress`
  // included.
  return (
    <Checkbox
      checked={selected}
      dataTestId={dataTestId}
      label={label}
      onPress={() => onPress(item)}
      style={{ paddingLeft: 5 }}
      {...checkboxProps}
    />
  )
}
