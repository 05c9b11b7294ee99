/*
 * Draws one row of a menu: what leads, the label, then what trails. Each icon or image is drawn
 * only when the item brings settings for it, and a press on the row hands the rest of the item to
 * `onPress`.
 */
import { StyleSheet, View } from 'react-native'

import { Icon, type IconProps } from '../Icon'
import { IconButton, type IconButtonProps } from '../IconButton'
import { ImageButton, type ImageButtonProps } from '../ImageButton'
import { ImageIcon, type ImageIconProps } from '../ImageIcon'
import { Label, type LabelProps } from '../Label'
import { Touchable } from '../Touchable'
import { portraitModerateHorizontalScale } from '../utils/scale'

export type DropdownItem = {
  id: number | string
  label: string
  leadingIcon?: IconProps
  leadingImage?: ImageIconProps
  trailingIcon?: IconButtonProps
  trailingImage?: ImageButtonProps
}

type Props<Item extends DropdownItem> = {
  item: Item
  /**
   * Undefined or 0 makes the row fill its container.
   */
  itemWidth?: number
  labelProps?: LabelProps
  /** Called without what only serves to draw the item. */
  onPress: (item: PressedItem<Item>) => void
}

export type PressedItem<Item> = Omit<Item, 'leadingIcon' | 'leadingImage' | 'trailingIcon' | 'trailingImage'>

export function MenuItem<Item extends DropdownItem>({ item, itemWidth, labelProps, onPress }: Props<Item>) {
  // The rest keeps fields that a caller adds to its own item type: `{ id: 1, label: 'A', code: 7,
  // leadingIcon }` is handed over as `{ id: 1, label: 'A', code: 7 }`.
  const { leadingIcon, leadingImage, trailingIcon, trailingImage, ...pressed } = item
  return (
    <Touchable
      accessibilityRole="menuitem"
      style={{ width: itemWidth || '100%' }}
      onPress={() => onPress(pressed)}
    >
      <View style={styles.row}>
        {leadingIcon && <Icon {...leadingIcon} />}
        {leadingImage && <ImageIcon {...leadingImage} />}
        <Label {...labelProps} style={[styles.label, labelProps?.style]}>
          {item.label}
        </Label>
        {trailingIcon && <IconButton {...trailingIcon} />}
        {trailingImage && <ImageButton {...trailingImage} />}
      </View>
    </Touchable>
  )
}

/**
 * The label may shrink, so a long text gives way to the trailing buttons.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 28,
    marginHorizontal: portraitModerateHorizontalScale(4),
    marginVertical: portraitModerateHorizontalScale(8),
  },
  label: { flexShrink: 1, paddingHorizontal: portraitModerateHorizontalScale(8) },
})
