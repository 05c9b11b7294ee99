/*
 * Draws a row of dots with the current page marked. In the plain form each dot is in view; in the
 * complex one DotsWindow lays out the whole row too, but clips it and slides it sideways. The
 * functions in dots decide where the window stands and how large each dot is, and since the next
 * place depends on the one before, DotsWindow remembers the last page together with its place.
 */
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { verticalScale } from '@kit'

import { type DotSize, getDotSize, getFirstPosition, getNextPosition } from './dots'

/** How many dots the window has room for. */
const PAGING_AMOUNT = 6
const DOT_SIZE = verticalScale(10)
/**
 * Every size is smaller than DOT_SIZE and so fits in its slot.
 */
const SIZES: Record<DotSize, number> = {
  active: DOT_SIZE - 1,
  default: DOT_SIZE - verticalScale(3),
  medium: DOT_SIZE - verticalScale(4),
  small: DOT_SIZE - verticalScale(5),
}
/**
 * The same for each size of dot, so a dot that grows or shrinks does not push its neighbours, and
 * the shift can be counted in whole slots.
 */
const SLOT_WIDTH = DOT_SIZE + 2 * verticalScale(0.25)
const MOVE_DURATION = 200

function Dot({ size, color }: { size: DotSize; color: string }) {
  const side = SIZES[size]
  return (
    <View style={styles.slot}>
      <View style={{ width: side, height: side, borderRadius: side / 2, backgroundColor: color }} />
    </View>
  )
}

type Props = {
  /** Counted from 0. */
  activeIndex: number
  /**
   * With 0 nothing is drawn.
   */
  total: number
  activeColor?: string
  /** Shows only some of many dots, smaller ones at the edges. */
  isComplex?: boolean
  /** By how many dots the window is reckoned. */
  quantity?: number
}

function DotsWindow({ activeIndex, total, quantity = PAGING_AMOUNT, activeColor = '' }: Props) {
  const span = { total, quantity }
  // Index and position belong together: the position holds for that index alone, so they are set
  // as one.
  const [place, setPlace] = useState(() => ({
    index: activeIndex,
    position: getFirstPosition(activeIndex, span),
  }))
  const isCurrent = place.index === activeIndex
  // Worked out during the render, so the sizes already fit the new page. From page 4 at place 4 to
  // page 5, with twelve dots and a quantity of 6, the place becomes 5 % 4 = 1.
  const position = isCurrent
    ? place.position
    : getNextPosition(place.position, place.index, activeIndex, span)
  // Setting state while rendering makes React render again at once. The condition ends this,
  // because the stored index then equals activeIndex.
  if (!isCurrent) setPlace({ index: activeIndex, position })

  // Moves the window's first dot to the left edge: page 5 at place 1 shifts the row by four slots.
  const offset = -(activeIndex - position) * SLOT_WIDTH
  // Made once and begun at the first offset, so the row does not slide in when it appears.
  const [shift] = useState(() => new Animated.Value(offset))
  // Runs when the window moves; a step inside it leaves the offset as it was and just recolours
  // and resizes dots.
  useEffect(() => {
    Animated.timing(shift, { toValue: offset, duration: MOVE_DURATION, useNativeDriver: true }).start()
  }, [offset, shift])

  return (
    <View style={styles.window}>
      <Animated.View style={[styles.row, { transform: [{ translateX: shift }] }]}>
        {Array.from({ length: total }, (_, index) => (
          <Dot
            key={index}
            color={index === activeIndex ? activeColor : AppColors.translucentGray}
            size={getDotSize(index, activeIndex, position, span)}
          />
        ))}
      </Animated.View>
    </View>
  )
}

/** A dot for each page, and which one is in front. */
export function Pagination({ activeColor = AppColors.almostWhite, isComplex = false, ...props }: Props) {
  const { activeIndex, total } = props
  if (total === 0) return null
  // The plain row below ignores quantity, which matters to the window alone.
  if (isComplex) return <DotsWindow {...props} activeColor={activeColor} />

  return (
    <View style={[styles.row, styles.centred]}>
      {Array.from({ length: total }, (_, index) => (
        <Dot
          key={index}
          color={index === activeIndex ? activeColor : AppColors.translucentGray}
          size={index === activeIndex ? 'active' : 'default'}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  centred: { justifyContent: 'center' },
  window: { alignSelf: 'center', width: PAGING_AMOUNT * SLOT_WIDTH, overflow: 'hidden' },
  slot: {
    width: SLOT_WIDTH,
    height: DOT_SIZE + verticalScale(1),
    alignItems: 'center',
    justifyContent: 'center',
  },
})
