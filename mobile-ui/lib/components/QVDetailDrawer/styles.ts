/*
 * Holds the look of a detail panel and the type by which a caller restyles its parts. The base
 * entries round the two left corners, which suits a panel at the right edge; `sheet` and
 * `sheetContainer` adapt it for the bottom.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { IS_WEB } from '../utils/platform'
import { WIDEST_COLUMN } from '../utils/scale'
import { VEIL } from '../utils/veil'

/**
 * The keys match entries of `styles`; `column`, `backdrop`, `sheetContainer`, `sheet` and
 * `closeIcon` have none here, so this type gives no way to restyle them.
 */
export type DrawerStyles = {
  drawer?: StyleProp<ViewStyle>
  container?: StyleProp<ViewStyle>
  contentContainer?: StyleProp<ViewStyle>
  headerContainer?: StyleProp<ViewStyle>
  title?: StyleProp<TextStyle>
  closeButton?: StyleProp<ViewStyle>
  scrollContainer?: StyleProp<ViewStyle>
}

/**
 * `sheet` must come after `contentContainer` in a style list: it then stops the growth and moves
 * the second radius of 40 from the bottom left to the top right.
 */
export const styles = StyleSheet.create({
  // In a wide browser window the panel keeps to the app's column.
  column: { flex: 1, width: '100%', maxWidth: IS_WEB ? WIDEST_COLUMN : undefined, alignSelf: 'center' },
  backdrop: { backgroundColor: VEIL },
  drawer: { flex: 1, alignItems: 'flex-end', margin: 0, padding: 0 },
  container: { flex: 1 },
  contentContainer: {
    flexGrow: 1,
    flexShrink: 1,
    padding: 10,
    backgroundColor: 'white',
    borderTopLeftRadius: 40,
    borderBottomLeftRadius: 40,
    overflow: 'hidden',
  },
  // A panel that comes from the bottom edge stands on it, as high as its content.
  sheetContainer: { justifyContent: 'flex-end' },
  sheet: { flexGrow: 0, maxHeight: '92%', borderTopRightRadius: 40, borderBottomLeftRadius: 0 },
  headerContainer: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    padding: 10,
    borderTopLeftRadius: 40,
  },
  title: { flexShrink: 1, margin: 10 },
  closeButton: {
    maxWidth: 40,
    marginLeft: 'auto',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
  },
  closeIcon: { maxWidth: 20, maxHeight: 20, marginHorizontal: 0 },
  scrollContainer: { marginLeft: 20 },
})
