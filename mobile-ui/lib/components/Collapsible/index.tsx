/*
 * Animates a panel between no height and the measured height of its content. A change of
 * `collapsed` moves `phase` on, the effect runs `progress` towards 0 or 1, and the end of that run
 * settles the phase. Children are not mounted before the first opening.
 */
import { type ReactNode, useEffect, useState } from 'react'
import { Animated, Easing, type LayoutChangeEvent, StyleSheet, View } from 'react-native'

const DURATION = 220

type Phase = 'closed' | 'opening' | 'open' | 'closing'
type Props = { collapsed: boolean; children?: ReactNode }

/** Opens and closes what it holds. Content that was open once keeps its state while it is closed. */
export function Collapsible({ collapsed, children }: Props) {
  const [phase, setPhase] = useState<Phase>(collapsed ? 'closed' : 'open')
  const [wasOpen, setWasOpen] = useState(!collapsed)
  const [progress] = useState(() => new Animated.Value(collapsed ? 0 : 1))
  const [height, setHeight] = useState(0)

  const isOpen = phase === 'open' || phase === 'opening'
  // Setting state during render makes React render again at once. The new phase makes this
  // condition false, so it does not loop.
  if (collapsed === isOpen) {
    setPhase(collapsed ? 'closing' : 'opening')
    if (!collapsed) setWasOpen(true)
  }

  useEffect(() => {
    if (phase === 'open' || phase === 'closed') return
    const opening = phase === 'opening'
    const animation = Animated.timing(progress, {
      toValue: opening ? 1 : 0,
      duration: DURATION,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: false,
    })
    // A stopped run reports `finished` as false, so a reversal halfway leaves the phase to the
    // newer run.
    animation.start(({ finished }) => finished && setPhase(opening ? 'open' : 'closed'))
    return () => animation.stop()
  }, [phase, progress])

  if (!wasOpen) return null

  // At rest the panel has no height of its own, so that it follows its content.
  const moving = phase === 'opening' || phase === 'closing'
  const animatedHeight = progress.interpolate({ inputRange: [0, 1], outputRange: [0, height] })
  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // A hidden panel can report no height; the last real one is kept for the next opening.
    if (nativeEvent.layout.height > 0) setHeight(nativeEvent.layout.height)
  }

  return (
    <Animated.View
      aria-hidden={collapsed}
      style={[moving && [styles.moving, { height: animatedHeight }], phase === 'closed' && styles.closed]}
    >
      <View onLayout={handleLayout} style={moving && styles.content}>
        {children}
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  moving: { overflow: 'hidden' },
  content: { position: 'absolute', left: 0, right: 0, top: 0 },
  closed: { display: 'none' },
})
