import { type ComponentType, memo } from 'react'
import { StyleSheet } from 'react-native'
import { QVButton } from '@kit'

export type DotsMenuOption = {
  id?: string | number
  label: string
  /** Name of a kit icon, or a drawing. */
  Icon?: string | ComponentType
  testID?: string
  action?: () => void
}

type Props = { item: DotsMenuOption; onPress: (item: DotsMenuOption) => void }

/** One row of the app's own menus. */
export const MenuOption = memo(function MenuOption({ item, onPress }: Props) {
  return (
    <QVButton
      variant="text"
      Icon={item.Icon}
      onPress={() => onPress(item)}
      dataTestId={item.testID}
      style={styles}
    >
      {item.label}
    </QVButton>
  )
})

const styles = StyleSheet.create({ root: { justifyContent: 'flex-start', minHeight: 44 } })
