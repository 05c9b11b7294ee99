import { type ReactNode, type RefObject, useEffect, useRef, useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import type { LayoutRectangle } from 'react-native'

import { registerSpot, useCurrentSpot, walkthrough, type WalkthroughSpot } from './service'

const BACKDROP_OPACITY = '80'
const FRAME = 4

/** What a step's card gets. */
export type StepProps = {
  next: () => void
  previous: () => void
  stop: () => void
  step: { identifier: string }
}

type Props = {
  tour: string
  order: number
  /** A step of a screen that isn't in front takes no part. */
  isActive: boolean
  /** Draws the card. Without it the tour passes over this step. */
  overlay?: ((props: StepProps) => ReactNode) | null
  /** What the step points at; without it the card stands over the dimmed screen. */
  children?: ReactNode
  /** The same, where something else draws it. */
  target?: RefObject<View | null>
}

/** A place of a screen that a guided tour stops at. */
export function WalkthroughPlace({ tour, order, isActive, overlay, children, target }: Props) {
  const [spot] = useState<WalkthroughSpot>(() => ({ order, tour }))
  const isShown = useCurrentSpot() === spot
  const isOffered = isActive && Boolean(overlay)
  const place = useRef<View>(null)
  const [box, setBox] = useState<LayoutRectangle>()

  useEffect(() => (isOffered ? registerSpot(spot) : undefined), [isOffered, spot])

  useEffect(() => {
    if (!isShown) return
    const pointedAt = (target ?? place).current
    pointedAt?.measureInWindow((x, y, width, height) => setBox({ x, y, width, height }))
  }, [isShown, target])

  const { next, previous, stop } = walkthrough
  return (
    <>
      {children ? (
        <View ref={place} collapsable={false}>
          {children}
        </View>
      ) : null}
      {isShown && overlay ? (
        <Modal
          transparent
          statusBarTranslucent
          navigationBarTranslucent
          animationType="fade"
          onRequestClose={stop}
        >
          <View style={styles.screen}>
            {box ? (
              <Highlight {...box} />
            ) : (
              <View style={[StyleSheet.absoluteFill, { backgroundColor: backdrop() }]} />
            )}
            {overlay({ next, previous, stop, step: { identifier: String(order) } })}
          </View>
        </Modal>
      ) : null}
    </>
  )
}

const backdrop = () => `${AppColors.dark05}${BACKDROP_OPACITY}`

/** Dims everything but one place, which gets a frame. */
function Highlight({ x, y, width, height }: LayoutRectangle) {
  const backgroundColor = backdrop()
  const frame = { top: y, left: x, width, height, borderColor: AppColors.semanticSuccess03 }
  return (
    <>
      <View style={[styles.shade, { top: 0, left: 0, right: 0, height: y, backgroundColor }]} />
      <View style={[styles.shade, { top: y + height, left: 0, right: 0, bottom: 0, backgroundColor }]} />
      <View style={[styles.shade, { top: y, left: 0, width: x, height, backgroundColor }]} />
      <View style={[styles.shade, { top: y, left: x + width, right: 0, height, backgroundColor }]} />
      <View style={[styles.shade, styles.frame, frame]} />
    </>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  shade: { position: 'absolute' },
  frame: { borderWidth: FRAME },
})
