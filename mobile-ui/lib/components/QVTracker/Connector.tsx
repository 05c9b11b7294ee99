import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import Svg, { Line } from 'react-native-svg'

import { useTheme } from '../theme'
import { OVAL_SIZE } from './stepStyles'

const WIDTH = 2
const GAP = 5

type Props = {
  /** Where the ovals of the steps before and after it begin. */
  currentPosition?: number
  nextPosition?: number
  first: boolean
  style?: { container?: StyleProp<ViewStyle> }
}

/** The dashed line from one step to the next. */
export function Connector({ currentPosition = 0, nextPosition = 0, first, style }: Props) {
  const { Palette } = useTheme()
  const extra = first ? GAP : 0
  const top = currentPosition + OVAL_SIZE + GAP + extra
  const height = nextPosition - currentPosition - OVAL_SIZE - 2 * GAP - extra
  // Until the steps have been measured there is nothing to join.
  if (height <= 0) return null

  return (
    <View pointerEvents="none" style={[styles.container, { top, height }, style?.container]}>
      {/* A dashed border on one side only is drawn solid, or not at all, by some systems. */}
      <Svg width={WIDTH} height={height}>
        <Line
          x1={WIDTH / 2}
          x2={WIDTH / 2}
          y1={0}
          y2={height}
          stroke={Palette.gray['04']}
          strokeDasharray={[4, 4]}
          strokeWidth={WIDTH}
        />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { position: 'absolute', left: OVAL_SIZE / 2 - WIDTH / 2, width: WIDTH },
})
