/** Content that folds away under the row or title that it belongs to. */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native'

import Animated, { interpolate, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'

import { QVButton } from '../QVButton'

const FOLDING = { duration: 300 }

/** `gap` is the free space above the content while it is open. */
export function useFold(gap: number) {
  const openness = useSharedValue(1)
  const height = useSharedValue(0)
  const [isOpen, setIsOpen] = useState(true)

  const toggleCollapsed = () => {
    // A press while it is still folding opens it again.
    const next = openness.get() === 1 ? 0 : 1
    setIsOpen(next === 1)
    openness.set(withTiming(next, FOLDING))
  }
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => height.set(nativeEvent.layout.height + gap)

  const areaStyle = useAnimatedStyle(() => ({ height: openness.get() * height.get() }))
  const chevronStyle = useAnimatedStyle(() => ({
    borderRadius: interpolate(openness.get(), [0, 0.5, 1], [0, 100, 0]),
    transform: [{ rotate: `${openness.get() * 180}deg` }],
  }))

  return { isOpen, toggleCollapsed, handleLayout, areaStyle, chevronStyle }
}

type FoldState = ReturnType<typeof useFold>

export const FoldControl = ({ fold }: { fold: FoldState }) => (
  <Animated.View style={[styles.clipped, fold.chevronStyle]}>
    <QVButton
      variant="text"
      Icon="IconChevronDown"
      accessibilityLabel={fold.isOpen ? 'Ocultar detalle' : 'Ver detalle'}
      onPress={fold.toggleCollapsed}
    />
  </Animated.View>
)

type AreaProps = { fold: FoldState; fullWidth?: boolean; children: ReactNode }

/** The content stands on the area's lower edge, so that it slides up as the area closes. */
export const FoldArea = ({ fold, fullWidth = false, children }: AreaProps) => (
  <Animated.View
    accessibilityElementsHidden={!fold.isOpen}
    importantForAccessibility={fold.isOpen ? 'auto' : 'no-hide-descendants'}
    style={[styles.clipped, fold.areaStyle]}
  >
    <View style={[styles.content, fullWidth && styles.fullWidth]} onLayout={fold.handleLayout}>
      {children}
    </View>
  </Animated.View>
)

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  content: { position: 'absolute', bottom: 0, maxWidth: '100%' },
  fullWidth: { width: '100%' },
})
