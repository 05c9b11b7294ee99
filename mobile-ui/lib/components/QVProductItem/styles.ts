/*
 * Builds the default styles of a product row from the theme's palette, and derives from them the
 * type that names the parts open to overriding. The left section may grow and shrink while the
 * right one keeps its width, so long texts give way before the quantities do.
 */
import type { TextStyle, ViewStyle } from 'react-native'

import type { KitTheme } from '../theme'

/**
 * Parts without a default look still need an entry, because the keys of the returned object are
 * the parts that can be styled. The wide type lets an override set any view or text property on
 * them.
 */
const none: ViewStyle & TextStyle = {}

/**
 * The casts widen a part from its literal properties to a full style type, which is what overrides
 * are checked against. `spaceBetween` only works when it is listed after `rightSection`, since
 * both set `justifyContent`.
 */
export const getQVProductItemStyles = ({ Palette }: KitTheme) => ({
  container: {
    borderBottomColor: Palette.light['04'],
    borderBottomWidth: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 24,
  } as ViewStyle,
  leftSection: {
    flexDirection: 'row',
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    paddingRight: 8,
  } as ViewStyle,
  image: { borderRadius: 14, marginRight: 16 },
  mainInfo: { flexGrow: 1, flexShrink: 1, flexBasis: 160 } as ViewStyle,
  gap: { marginBottom: 4 },
  status: { alignSelf: 'flex-start' } as ViewStyle,
  // A price that finds no room beside the discount stands under it, in one piece.
  amountContainer: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', rowGap: 4 } as ViewStyle,
  discountChip: {
    backgroundColor: Palette.accent['04'],
    borderRadius: 4,
    marginRight: 8,
    paddingHorizontal: 8,
    paddingVertical: 4,
  } as ViewStyle,
  previousAmount: { textDecorationLine: 'line-through', textDecorationStyle: 'solid' } as TextStyle,
  rightSection: { alignItems: 'flex-end', justifyContent: 'center' } as ViewStyle,
  spaceBetween: { justifyContent: 'space-between' } as ViewStyle,
  counter: {
    backgroundColor: Palette.information['01'],
    overflow: 'hidden',
    borderRadius: 4,
    color: Palette.information['05'],
    paddingHorizontal: 8,
    paddingVertical: 4,
    marginBottom: 8,
  } as TextStyle,
  quantitiesContainer: { flexDirection: 'row', alignItems: 'center' } as ViewStyle,
  quantityContainer: {
    backgroundColor: Palette.neutral['04'],
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 4,
    marginRight: 12,
  } as ViewStyle,
  actionsContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: Palette.neutral['01'],
    borderRadius: 8,
  } as ViewStyle,
  action: { paddingHorizontal: 4 } as ViewStyle,
  selectedQuantity: { paddingHorizontal: 8 } as TextStyle,
  title: none,
  additionalInfo: none,
  discount: none,
  amount: none,
  actionIcon: none,
  secondaryActionIcon: none,
})

/**
 * A part added to or removed from the function above changes this type, and with it the keys that
 * the row's `style` prop accepts.
 */
export type ProductItemStyles = ReturnType<typeof getQVProductItemStyles>
