/*
 * Holds the screen's default styles in groups: layout, header, lower bar and single button. The
 * components merge each group with styles from the theme and from their callers. The lower bar's
 * group is built by a function, because its message colours come from the palette, and the two
 * insets are functions of a length known only while drawing.
 */
import { StyleSheet, type ViewStyle } from 'react-native'

import type { KitTheme } from '../../theme'

/**
 * StyleSheet.create is meant for style objects, so the function for the inset is added beside its
 * result.
 */
export const layoutStyles = {
  ...StyleSheet.create({
    layoutContainer: { flex: 1 },
    container: { flex: 1, flexDirection: 'column', width: '100%', backgroundColor: 'white' },
    body: { flex: 1 },
    content: { paddingLeft: 16, paddingRight: 16, paddingBottom: 16 },
  }),
  topSafeArea: (inset: number): ViewStyle => ({ paddingTop: inset }),
}

/**
 * Empty entries change nothing by themselves; they are names the header already reads, for the
 * theme or the caller to fill.
 */
export const headerStyles = StyleSheet.create({
  header: { flexDirection: 'column', paddingTop: 24, paddingBottom: 16 },
  child: { marginBottom: 16 },
  title: { marginBottom: 12 },
  tagline: {},
  subtitle: {},
  requiredFieldInfo: {},
  helpText: {},
})

/**
 * Stacking uses a reversed column: the return button comes first in the tree and so ends below the
 * next button, and the top margin of actionsChildStacked keeps the two apart.
 */
const fixedBottomStyles = {
  ...StyleSheet.create({
    bottomNav: { backgroundColor: 'white' },
    summary: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: 16,
      borderTopLeftRadius: 20,
      borderTopRightRadius: 20,
    },
    summaryCheckbox: { flexDirection: 'column' },
    // A long total wraps instead of pushing the actions off the screen.
    summaryTitles: { flexShrink: 1 },
    summaryTitlesChild: { marginBottom: 8 },
    summaryActions: { flexDirection: 'row', alignItems: 'center' },
    summaryActionsChild: { marginRight: 16 },
    summaryActionBadge: { position: 'absolute', top: -6, right: -6, zIndex: 1 },
    summaryActionContainer: { paddingVertical: 8 },
    summaryActionButton: {},
    message: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: 16,
      paddingVertical: 4,
    },
    messageChild: { marginRight: 8, flexShrink: 1 },
    actionsContainer: {
      flexDirection: 'row',
      flexWrap: 'nowrap',
      width: '100%',
      alignItems: 'center',
      justifyContent: 'space-between',
      padding: 16,
    },
    actionsContainerStacked: { flexDirection: 'column-reverse', alignItems: 'stretch' },
    actionsChild: { marginRight: 16 },
    actionsChildStacked: { marginTop: 8 },
    returnActionButton: {},
    nextActionButton: {},
    returnButtonContainer: {},
    nextButtonContainer: {},
  }),
  bottomSafeArea: (length: number): ViewStyle => ({ paddingBottom: length }),
}

/** A message lies on the theme's blue, red, green or orange. */
export const createBottomStyles = ({ Palette }: KitTheme) => ({
  ...fixedBottomStyles,
  message: { ...fixedBottomStyles.message, backgroundColor: Palette.information['04'] },
  messageError: { backgroundColor: Palette.error['04'] },
  messageSuccess: { backgroundColor: Palette.success['04'] },
  messageWarning: { backgroundColor: Palette.warning['04'] },
})

/**
 * Derived, so that a part added above reaches Summary's styles without a second declaration.
 */
export type BottomStyles = ReturnType<typeof createBottomStyles>

/**
 * In a bar 360 wide, 32 of padding and 16 of spacing leave 312, so each of two buttons gets 156.
 * Stacked, the main axis is vertical, and a basis of 'auto' lets each keep its content's height.
 */
export const buttonStyles = StyleSheet.create({
  // Equal shares, however long the labels are.
  actionButton: { flexGrow: 1, flexBasis: 0 },
  actionButtonStacked: { flexGrow: 0, flexBasis: 'auto' },
  buttonContainer: { alignItems: 'center' },
  buttonContent: {},
})
