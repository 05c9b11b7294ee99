import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { SHORTCUTS_PER_ROW } from '@app/store/shortcuts/destinations'

import { BUTTON_RADIUS, BUTTON_SIZE } from './sizes'

const SIZE = BUTTON_SIZE - 6

/** The look of a slot: one that a button covers isn't seen. */
export const getSlotStyle = (isOccupied: boolean) => ({
  borderColor: isOccupied ? AppColors.transparent : AppColors.gray01,
})

type Props = {
  length: number
  /** How many of the first slots lie under buttons. */
  occupied?: number
  /** Where the buttons stand in rows of a fixed height. */
  height?: number
}

/** Dashed places that tell how many more favourites fit. */
export function QuickActionSlots({ length, occupied = 0, height }: Props) {
  return Array.from({ length }, (_, index) => (
    <View key={index} pointerEvents="none" style={[styles.cell, { height }]}>
      <View style={[styles.slot, getSlotStyle(index < occupied)]} />
    </View>
  ))
}

const styles = StyleSheet.create({
  cell: { width: `${100 / SHORTCUTS_PER_ROW}%`, alignItems: 'center', paddingVertical: 8 },
  slot: {
    width: SIZE,
    height: SIZE,
    margin: 3,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderRadius: BUTTON_RADIUS,
  },
})
