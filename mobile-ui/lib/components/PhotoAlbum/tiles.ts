/*
 * Holds the tile styles shared by the grid, computed once from the window width.
 */
import { StyleSheet } from 'react-native'

import { moderateHorizontalScale, moderateVerticalScale, WINDOW_WIDTH } from '@kit/utils/scale'

/**
 * A window of 390 gives (390 - 30) / 3 - 10, about 110, so three tiles fit in a row with room
 * between them.
 */
const side = (WINDOW_WIDTH - 30) * 0.333333 - 10

const tile = { width: side, height: side, borderRadius: 5, marginBottom: moderateVerticalScale(10) }

export const tiles = StyleSheet.create({
  photo: tile,
  filler: { ...tile, paddingHorizontal: moderateHorizontalScale(10) },
  add: {
    ...tile,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: moderateHorizontalScale(10),
    backgroundColor: '#F7F8F9',
  },
  addDisabled: { backgroundColor: 'rgba(247, 248, 249, 0.5)' },
})
