/*
 * Draws a label with a row of dots that shows which banner is in front; it keeps no state, so the
 * parent passes the count and the index.
 */
import { StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { moderateHorizontalScale, QVLabel } from '@kit'

/**
 * The dots have no gap of their own: before scaling, a dot 10 across in a width of 18 leaves 8
 * between neighbours.
 */
const ITEM_WIDTH = moderateHorizontalScale(18)
const ITEM_RADIUS = moderateHorizontalScale(5)

/**
 * Before scaling, the height is 18 + 2 × 5 = 28 and the centre 9 + 5 = 14, so the dot stands
 * midway.
 */
export function IndexIndicator({ selected }: { selected: boolean }) {
  const { currentItem, notCurrentItem } = AppColors.Dashboard.Banner
  return (
    <Svg height={ITEM_WIDTH + 2 * ITEM_RADIUS} width={ITEM_WIDTH}>
      <Circle
        cx={ITEM_WIDTH / 2}
        cy={ITEM_WIDTH / 2 + ITEM_RADIUS}
        fill={selected ? currentItem : notCurrentItem}
        r={ITEM_RADIUS}
      />
    </Svg>
  )
}

/**
 * `current` counts from 0.
 */
type Props = { label: string; count: number; current: number }

/** What the banners are about, and a dot for each of them. */
export const TitleRow = ({ label, count, current }: Props) => (
  <View style={styles.row}>
    <QVLabel variant="subtitle1" weight="semibold">
      {label}
    </QVLabel>
    <View style={styles.dots}>
      {Array.from({ length: count }, (_, index) => (
        <IndexIndicator key={index} selected={index === current} />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dots: { flexDirection: 'row' },
})
