/*
 * Covers its parent with an overlay that fades in, lets two rings grow and vanish, shows the
 * success message, rests, and then calls onComplete. The overlay is mounted only while visible is
 * true, so each showing begins with fresh animated values. Hiding it early stops the sequence
 * without reporting completion.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon, QVLabel } from '@kit'
import { NATIVE_DRIVER } from '@kit/utils/platform'

const FADE = 200
const WAVE = 1000
const CONTENT = 500
const REST = 1000

const move = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: NATIVE_DRIVER })

const startValues = () => ({
  overlay: new Animated.Value(0),
  content: new Animated.Value(0),
  scale: new Animated.Value(1),
  ring: new Animated.Value(1),
})

type Props = { visible: boolean; onComplete: () => void }

/** Tells over the whole screen that the driver has scanned the voucher. */
export const ScanAnimation = ({ visible, ...props }: Props) => (visible ? <Overlay {...props} /> : null)

function Overlay({ onComplete }: Omit<Props, 'visible'>) {
  // The initializer is passed uncalled, so the values are created once and survive the renders.
  const [{ content, overlay, ring, scale }] = useState(startValues)
  // Calls the latest onComplete without making it a dependency, so a new callback from the parent
  // doesn't restart the animation.
  const complete = useEffectEvent(onComplete)

  useEffect(() => {
    // The steps take 200 + 1000 + 500 + 1000 = 2700 ms in all. The outer ring, 100 wide, grows to
    // 1800 while it fades out.
    const animation = Animated.sequence([
      move(overlay, 1, FADE),
      Animated.parallel([move(scale, 18, WAVE), move(ring, 0, WAVE)]),
      move(content, 1, CONTENT),
      Animated.delay(REST),
    ])
    animation.start(({ finished }) => {
      // Stopping the animation also calls this, with finished false, so an unmount doesn't count
      // as completion.
      if (finished) complete()
    })
    return () => animation.stop()
  }, [content, overlay, ring, scale])

  const wave = { opacity: ring, transform: [{ scale }] }
  return (
    <Animated.View
      accessibilityLiveRegion="polite"
      style={[
        StyleSheet.absoluteFill,
        styles.overlay,
        { backgroundColor: AppColors.light01, opacity: overlay },
      ]}
    >
      <Animated.View
        style={[styles.ring, styles.outer, { borderColor: AppColors.semanticSuccess04 }, wave]}
      />
      <Animated.View
        style={[styles.ring, styles.inner, { borderColor: AppColors.semanticSuccess03 }, wave]}
      />
      <Animated.View style={[styles.content, { opacity: content }]}>
        <View style={[styles.circle, { backgroundColor: AppColors.semanticSuccess01 }]}>
          <QVIcon colorTheme="success" name="IconCircleCheck" size={48} />
        </View>
        <QVLabel variant="subtitle1" weight="medium">
          Vale escaneado exitosamente
        </QVLabel>
      </Animated.View>
    </Animated.View>
  )
}

/**
 * The rings touch: the outer one ends inwards at 50 - 12 = 38, which is the radius of the inner
 * one.
 */
const styles = StyleSheet.create({
  overlay: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  ring: { position: 'absolute', borderWidth: 12, pointerEvents: 'none' },
  outer: { width: 100, height: 100, borderRadius: 50 },
  inner: { width: 76, height: 76, borderRadius: 38 },
  content: { alignItems: 'center', gap: 16, padding: 16 },
  circle: { padding: 16, borderRadius: 40 },
})
