import type { ReactNode } from 'react'
import { Animated } from 'react-native'

import { useTransition, type TransitionOptions } from '../hooks/useTransition'
import { QVLabel } from '../QVLabel'

type ViewProps = TransitionOptions & {
  /** "slide" also moves the content up a little as it comes in. */
  transition?: 'fade' | 'slide'
  /** Keeps the children mounted while they are hidden. */
  renderChildren?: boolean
  children?: ReactNode
}

const SLIDE_DISTANCE = 8

/** Shows and hides its children with a transition. */
export function TransitionView({
  transition = 'fade',
  renderChildren = false,
  children,
  ...options
}: ViewProps) {
  const { progress, shown } = useTransition(options)
  if (!shown && !renderChildren) return null

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [SLIDE_DISTANCE, 0] })
  return (
    <Animated.View
      pointerEvents={options.visible ? 'auto' : 'none'}
      style={{ opacity: progress, transform: transition === 'slide' ? [{ translateY }] : [] }}
    >
      {children}
    </Animated.View>
  )
}

type TextProps = { text?: string; big?: boolean; visible: boolean }

/** A title that comes and goes with a transition. */
export function TransitionText({ text, big = false, visible }: TextProps) {
  return (
    <TransitionView visible={visible} transition="slide">
      <QVLabel accessibilityRole="header" variant={big ? 'title2' : 'title3'} weight="semibold">
        {text}
      </QVLabel>
    </TransitionView>
  )
}
