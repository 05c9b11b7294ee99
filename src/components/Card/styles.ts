/*
 * Holds the card's frame, its spacing and the coloured edges it may take. The frame and the edges
 * come from functions that return plain objects, for a style array in which later entries win.
 */
import { StyleSheet } from 'react-native'
import { verticalScale } from '@kit'

import { AppColors } from '@app/components/theme/colors'

/**
 * Applies above and below, and React Native doesn't collapse margins, so two stacked cards stand
 * twice this apart.
 */
export const DEFAULT_CARD_MARGIN = verticalScale(4)

/** A frame with a strong left edge, for cards that stand out by their state. */
export const setCardBorder = (color: string) => ({ borderWidth: 2, borderLeftWidth: 5, borderColor: color })

/**
 * Touches the left edge only, so over `setCardBorder` the other three sides keep their width of 2.
 */
export const setCardLeftBorder = (color: string) => ({ borderLeftWidth: 6, borderLeftColor: color })

/**
 * Android draws the shadow from `elevation`, iOS from the `shadow` properties.
 */
export const createPanelStyle = () =>
  ({
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: 12,
    marginVertical: DEFAULT_CARD_MARGIN,
    padding: 16,
    borderRadius: 12,
    backgroundColor: AppColors.white,
    elevation: 1,
    shadowColor: AppColors.black,
    shadowOffset: { width: 0, height: 1 },
    shadowOpacity: 0.1,
    shadowRadius: 3,
  }) as const

export const styles = StyleSheet.create({
  pressable: { alignItems: 'center' },
  column: { flex: 1, gap: 8 },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  titles: { flexShrink: 1, gap: 2 },
  titlesBesideImage: { flexGrow: 1 },
  narrowTitles: { maxWidth: '75%' },
  title: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  titleLabel: { flexShrink: 1 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  right: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rightBottom: { alignSelf: 'stretch', justifyContent: 'flex-end' },
  rightMiddle: { justifyContent: 'center', alignItems: 'center' },
  socialRate: { alignSelf: 'flex-start' },
})
