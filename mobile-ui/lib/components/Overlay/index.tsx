import type { ReactNode } from 'react'
import { Animated, Modal, Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import { useTransition } from '../hooks/useTransition'
import { useTheme } from '../theme'

export type OverlayProps = {
  visible: boolean
  children?: ReactNode
  /** Lays out the content. */
  style?: StyleProp<ViewStyle>
  /** Covers the whole window, above every screen, instead of the view that it stands in. */
  global?: boolean
  /** A press on the backdrop calls `onDismiss`. */
  dismissable?: boolean
  onDismiss?: () => void
  overlayColor?: string
  /** Called with true once it has appeared, and with false once it is gone. */
  onTransitionEnd?: (visible: boolean) => void
  /**
   * Holds back the backdrop and the end of the transition; the content shows at once, as it may have an
   * animation of its own.
   */
  delay?: number
  duration?: number
}

/** A layer with a backdrop, and content over it. */
export function Overlay({
  visible,
  children,
  style,
  global = false,
  dismissable = false,
  onDismiss,
  overlayColor,
  onTransitionEnd,
  delay = 0,
  duration = 200,
}: OverlayProps) {
  const { colors } = useTheme()
  const backdrop = useTransition({ visible, delay, duration, onTransitionEnd })
  const content = useTransition({ visible, duration })
  if (!backdrop.shown) return null

  const dismiss = dismissable ? onDismiss : undefined
  const layer = (
    <View
      pointerEvents={visible ? 'box-none' : 'none'}
      style={[StyleSheet.absoluteFill, !global && styles.inPlace]}
    >
      <Animated.View style={[StyleSheet.absoluteFill, { opacity: backdrop.progress }]}>
        <Pressable
          accessibilityLabel={dismiss && 'Cerrar'}
          accessibilityRole={dismiss && 'button'}
          style={[styles.backdrop, { backgroundColor: overlayColor ?? colors.overlayColor }]}
          onPress={dismiss}
        />
      </Animated.View>
      <Animated.View pointerEvents="box-none" style={[styles.content, { opacity: content.progress }, style]}>
        {children}
      </Animated.View>
    </View>
  )
  if (!global) return layer
  return (
    <Modal navigationBarTranslucent statusBarTranslucent transparent visible onRequestClose={dismiss}>
      {layer}
    </Modal>
  )
}

const styles = StyleSheet.create({
  inPlace: { zIndex: 10 },
  backdrop: { flex: 1 },
  content: { flex: 1 },
})
