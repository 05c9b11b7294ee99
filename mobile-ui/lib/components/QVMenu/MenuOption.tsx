/*
 * Draws one pressable row of a menu and reports the whole option when pressed. It is memoised, so
 * a row whose props keep their identity is skipped when the list renders again; this needs a
 * stable `onPress` and `styles` from the caller.
 */
import { memo } from 'react'
import { Pressable, StyleSheet } from 'react-native'

import { QVLabel } from '@kit/QVLabel'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

import type { MenuOptionProps } from './types'

const SELECTED_BACKGROUND = 'rgba(36, 41, 46, 0.2)'

/** The default row of a menu. */
export const MenuOption = memo(function MenuOption({
  dataTestId,
  item,
  label,
  onPress,
  selected,
  styles: given,
}: MenuOptionProps) {
  // Later styles win: selected over base, and for each of the two the caller's over the kit's.
  return (
    <Pressable
      accessibilityRole="menuitem"
      aria-selected={selected}
      onPress={() => onPress(item)}
      style={({ pressed }) => [
        styles.row,
        given?.menuOptionBase,
        selected && [styles.selected, given?.menuOptionSelected],
        pressed && styles.pressed,
      ]}
      testID={dataTestId}
    >
      <QVLabel dataTestId={partTestId(dataTestId, TEST_ID_CONSTANTS.label)}>{label}</QVLabel>
    </Pressable>
  )
})

const styles = StyleSheet.create({
  row: { justifyContent: 'center', minHeight: 44, paddingHorizontal: 10, paddingVertical: 8 },
  selected: { backgroundColor: SELECTED_BACKGROUND },
  pressed: { opacity: 0.2 },
})
