import type { ReactNode } from 'react'
import { View, type LayoutChangeEvent, type StyleProp, type ViewStyle } from 'react-native'

import { useTheme } from '../theme'
import { withOpacity } from '../theme/colors'
import { SHADOW_COLOR } from '../utils/style'

type Props = {
  /** Depth of the shadow, from 0 (none) to 4. */
  elevation?: number
  /** "top" for a panel at the bottom of the screen, whose shadow falls upwards. */
  position?: 'top'
  style?: StyleProp<ViewStyle>
  testID?: string
  onLayout?: (event: LayoutChangeEvent) => void
  children?: ReactNode
}

/** One tight shadow for the edge and one wide and faint, as daylight gives. */
const surfaceShadow = (elevation: number, position?: 'top'): ViewStyle => {
  if (elevation <= 0) return {}
  const direction = position === 'top' ? -1 : 1
  const edge = `0px ${direction}px 2px ${withOpacity(SHADOW_COLOR, 0.07)}`
  const depth = `0px ${direction * elevation * 2}px ${elevation * 5 + 3}px ${withOpacity(SHADOW_COLOR, 0.08)}`
  return { boxShadow: `${edge}, ${depth}` }
}

/** A raised panel. */
export function Surface({ elevation = 1, position, style, testID, onLayout, children }: Props) {
  const { Palette } = useTheme()
  return (
    <View
      style={[{ backgroundColor: Palette.light['01'] }, surfaceShadow(elevation, position), style]}
      testID={testID}
      onLayout={onLayout}
    >
      {children}
    </View>
  )
}
