/*
 * Animates the height of a clipped area between 0 and the measured height of its content. Folded
 * children stay mounted but are hidden from screen readers on both platforms.
 */
import { useEffect, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

/** Opens and shuts its content. */
export function Folding({ folded, children }: { folded: boolean; children: ReactNode }) {
  // Starts at its target, so nothing moves on the first render.
  const openness = useSharedValue(folded ? 0 : 1)
  const height = useSharedValue(0)
  useEffect(() => {
    openness.set(withTiming(folded ? 0 : 1))
  }, [folded, openness])
  // Content 200 high at half openness gives 100. Content that grows while open resizes the area at
  // once.
  const area = useAnimatedStyle(() => ({ height: openness.get() * height.get() }))

  return (
    <Animated.View
      accessibilityElementsHidden={folded}
      importantForAccessibility={folded ? 'no-hide-descendants' : 'auto'}
      style={[styles.area, area]}
    >
      <View style={styles.content} onLayout={({ nativeEvent }) => height.set(nativeEvent.layout.height)}>
        {children}
      </View>
    </Animated.View>
  )
}

/**
 * The content is positioned absolutely so that it keeps its natural height, and can be measured,
 * while the area around it is shut.
 */
const styles = StyleSheet.create({
  area: { overflow: 'hidden' },
  content: { position: 'absolute', top: 0, width: '100%' },
})
