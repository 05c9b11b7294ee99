/*
 * Lays out a modal dialog in two sheets. Each part of `styles` has an optional key in
 * `ModalStyles`, which is derived from the sheet itself, while the parts of `fixedStyles` have
 * none. The card takes the backdrop's padded width, on the web up to one column, and grows with
 * its content up to the height that is left.
 */
import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { IS_WEB } from '../utils/platform'

import { verticalScale, WIDEST_COLUMN, WINDOW_HEIGHT } from '../utils/scale'
import { VEIL } from '../utils/veil'

/**
 * `title` is taken out because it is typed as text below; a new key in `styles` becomes a view
 * part by itself.
 */
type ViewPart = Exclude<keyof typeof styles, 'title'>

export type ModalStyles = { [Part in ViewPart]?: StyleProp<ViewStyle> } & { title?: StyleProp<TextStyle> }

export const styles = StyleSheet.create({
  keyboardAvoidingView: { flex: 1 },
  childView: { flex: 1 },
  viewContainer: { flex: 1 },
  modalBackground: {
    flex: 1,
    justifyContent: 'center',
    padding: 16,
    backgroundColor: VEIL,
  },
  innerContainer: {
    width: '100%',
    // A dialog never outgrows the screen: its content scrolls, and the buttons stay in sight.
    maxHeight: '100%',
    maxWidth: IS_WEB ? WIDEST_COLUMN : undefined,
    alignSelf: 'center',
    alignItems: 'stretch',
    borderRadius: 15,
    backgroundColor: 'white',
  },
  loading: { alignItems: 'center', justifyContent: 'center', height: WINDOW_HEIGHT * 0.2 },
  content: { padding: 16, gap: 12 },
  headerContainer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end' },
  closeButtonContainer: { justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  closeButton: { alignSelf: 'flex-end' },
  imageContainer: { alignItems: 'center', height: verticalScale(35), marginBottom: verticalScale(25) },
  buttonsContainer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
    padding: 16,
  },
})

/**
 * `body` is as tall as its content but may shrink, so it is what gives way once the card reaches
 * its `maxHeight`.
 */
export const fixedStyles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1 },
  // Two long labels share the row instead of leaving the card.
  button: { flexShrink: 1 },
  picture: { position: 'absolute' },
})
