/*
 * Lays content on a white sheet with round upper corners, over a gradient if two colours are
 * given. The gradient is a separate layer drawn before the sheet's outer container, which turns
 * transparent to let it show through. Theme styles and the caller's overrides are merged first and
 * then applied on top of the defaults.
 */
import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'

import Animated from 'react-native-reanimated'

import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { mergeMultipleStyles } from '../utils/style'
import { TEST_IDS } from '../utils/testIds'
import { generateBackgroundGradient } from './generateBackgroundGradient'

export { generateBackgroundGradient } from './generateBackgroundGradient'

/**
 * Serves as the corner radius and as the upper padding, so the content starts below the curve.
 */
export const ROUND_VIEW_BORDER_RADIUS = 25

type RoundViewStyles = { outerContainer?: StyleProp<ViewStyle>; innerContainer?: StyleProp<ViewStyle> }

export type QVRoundViewProps = {
  children?: ReactNode
  styles?: RoundViewStyles
  /** With both colours the backdrop is a gradient. */
  startColor?: string | false
  endColor?: string | false
  /**
   * Puts the sheet in a `Surface` instead of a plain view, with the same panel style.
   */
  withShadow?: boolean
  dataTestId?: string
  /** Moving parts of the outer container's style. */
  animatedStyle?: ComponentProps<typeof Animated.View>['style']
}

/** A white sheet with round upper corners on a coloured backdrop. */
export function QVRoundView({
  children,
  styles: overrides,
  startColor,
  endColor,
  withShadow = false,
  dataTestId = TEST_IDS.roundView,
  animatedStyle,
}: QVRoundViewProps) {
  const given = mergeMultipleStyles<RoundViewStyles>({}, useTheme().roundView, overrides)
  // A single colour, false or an empty text gives no gradient, and the outer container then keeps
  // its own background.
  const gradient = startColor && endColor ? generateBackgroundGradient(startColor, endColor) : null
  const panelStyle = [styles.innerContainer, given.innerContainer]

  // The order of the outer styles matters: the transparent background comes after the given style,
  // since a background colour from there would hide the gradient, and the animated style comes
  // last.
  return (
    <>
      {gradient ? <View style={styles.backgroundGradient}>{gradient}</View> : null}
      <Animated.View
        style={[
          styles.container,
          given.outerContainer,
          gradient && styles.outerWithBackground,
          animatedStyle,
        ]}
        testID={dataTestId}
      >
        {withShadow ? (
          <Surface position="top" style={panelStyle}>
            {children}
          </Surface>
        ) : (
          <View style={panelStyle}>{children}</View>
        )}
      </Animated.View>
    </>
  )
}

/**
 * The gradient layer is absolute and so takes no room. Being a sibling of the sheet, it is sized
 * by the parent in which the whole component stands.
 */
const styles = StyleSheet.create({
  container: { flex: 1 },
  innerContainer: {
    height: '100%',
    width: '100%',
    paddingTop: ROUND_VIEW_BORDER_RADIUS,
    backgroundColor: 'white',
    borderTopLeftRadius: ROUND_VIEW_BORDER_RADIUS,
    borderTopRightRadius: ROUND_VIEW_BORDER_RADIUS,
  },
  backgroundGradient: { position: 'absolute', height: '100%', width: '100%' },
  outerWithBackground: { backgroundColor: 'transparent' },
})
