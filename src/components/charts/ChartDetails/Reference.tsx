/*
 * Draws a small rounded square in a concept's colour or pattern. The fills hook resolves the
 * colour against the definitions placed in the same SVG, and black stands in when there is none.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import Svg, { Rect } from 'react-native-svg'

import { type FillDefinitions, useOwnFills } from '../useOwnFills'

export const REFERENCE_RADIUS = 3

type Props = {
  concept: { color?: string }
  generateGradients?: FillDefinitions
  /**
   * Applied after the default 16 by 16 box, so it can resize the swatch.
   */
  style?: { container?: StyleProp<ViewStyle> }
}

/** The colour under which a chart shows something. */
export function Reference({ concept, generateGradients, style }: Props) {
  const { definitions, toOwn } = useOwnFills(generateGradients)
  return (
    <View style={[styles.container, style?.container]}>
      <Svg width="100%" height="100%">
        {definitions}
        <Rect width="100%" height="100%" rx={REFERENCE_RADIUS} fill={toOwn(concept.color) || '#000'} />
      </Svg>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { width: 16, height: 16, marginRight: 16, alignSelf: 'center' },
})
