/*
 * Lays an SVG gradient behind its children, filling the box without taking part in its layout.
 */
import { useId, type ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

type Props = {
  colors?: Partial<Record<'01' | '02', string>>
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** A box on a gradient from its lower left to its upper right corner; a plain box without both colours. */
export function GradientView({ colors, style, children }: Props) {
  // The fill refers to the gradient by id, so each box needs its own; with a shared id, two boxes
  // on one web page could end up with the same colours.
  const gradient = `gradient${useId()}`
  return (
    <View style={[styles.clipped, style]}>
      {colors?.['01'] && colors['02'] ? (
        <Svg height="100%" width="100%" style={StyleSheet.absoluteFill}>
          <Defs>
            <LinearGradient id={gradient} x1="0%" y1="100%" x2="100%" y2="0%">
              <Stop offset="0%" stopColor={colors['01']} />
              <Stop offset="100%" stopColor={colors['02']} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill={`url(#${gradient})`} />
        </Svg>
      ) : null}
      {children}
    </View>
  )
}

/**
 * Cuts the gradient to the box's shape; without it, a `borderRadius` from `style` would leave the
 * gradient's corners square.
 */
const styles = StyleSheet.create({ clipped: { overflow: 'hidden' } })
