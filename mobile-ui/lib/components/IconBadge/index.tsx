/*
 * Lays a small round label over the top right corner of whatever element it is given. The badge is
 * positioned absolutely, so showing or hiding it doesn't move the element, and it lets touches
 * through to what lies below.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native'

import { QVLabel } from '../QVLabel'
import { useTheme } from '../theme'
import { verticalScale } from '../utils/scale'

export type IconBadgeProps = {
  /** What carries the badge. */
  mainElement: ReactNode
  /**
   * A label alone shows nothing; this must be true as well.
   */
  visible?: boolean
  badgeLabel?: string | number
  containerStyle?: StyleProp<ViewStyle>
  /**
   * Comes last in the badge's styles, so it can replace the theme's colour, the size and the
   * position.
   */
  iconBadgeStyle?: StyleProp<ViewStyle>
  badgeLabelStyle?: StyleProp<TextStyle>
}

const DIAMETER = verticalScale(25)

/** A count on the corner of an element. */
export function IconBadge({
  mainElement,
  visible = false,
  badgeLabel,
  containerStyle,
  iconBadgeStyle,
  badgeLabelStyle,
}: IconBadgeProps) {
  const { badge } = useTheme()
  return (
    <View style={containerStyle}>
      {mainElement}
      {visible && (
        <View
          pointerEvents="none"
          style={[circle, { backgroundColor: badge.backgroundColor }, iconBadgeStyle]}
        >
          <QVLabel colorTheme="light" style={[{ textAlign: 'center' }, badgeLabelStyle]} variant="xsmall">
            {/* A label draws no number 0, and none unread is worth saying. */}
            {String(badgeLabel ?? '')}
          </QVLabel>
        </View>
      )}
    </View>
  )
}

/**
 * Half the diameter outwards on both sides puts the centre on the corner of the outer View. That
 * View's size, set through `containerStyle`, therefore decides where the badge sits.
 */
const circle: ViewStyle = {
  position: 'absolute',
  top: -DIAMETER / 2,
  right: -DIAMETER / 2,
  width: DIAMETER,
  height: DIAMETER,
  borderRadius: 1000,
  alignItems: 'center',
  justifyContent: 'center',
}
