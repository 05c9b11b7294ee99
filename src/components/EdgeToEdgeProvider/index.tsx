/*
 * Provides the safe-area insets, pads the content down by the top one and paints the strip that
 * this leaves behind the status bar. The strip is either one colour or a gradient, and a given
 * colour rules the gradient out. `getTopColor` picks a colour from a route name for callers to
 * pass in as `topColor`.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StatusBar, StyleSheet, View } from 'react-native'
import { SafeAreaProvider, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { ROUTES } from '@app/navigation/routes'

/**
 * The tuple demands at least two colours, since a gradient needs a start and an end.
 */
type Gradient = readonly [string, string, ...string[]]

const DEFAULT_GRADIENT: Gradient = ['red', 'blue']
/**
 * Typed to hold undefined so that `includes` accepts a route name that isn't known yet; such a
 * name gets the ordinary colour.
 */
const ENTRY_ROUTES: (string | undefined)[] = [ROUTES.Auth, ROUTES.AuthWelcome]

/** The colour behind the status bar, by the screen below it. */
export const getTopColor = ({ currentRouteName }: { currentRouteName?: string }): string =>
  ENTRY_ROUTES.includes(currentRouteName)
    ? AppColors.statusBar.statusBarInitialColor
    : AppColors.statusBar.statusBarColor

function TopInsetBackground({ color, gradient }: { color?: string; gradient?: Gradient }) {
  const { top } = useSafeAreaInsets()
  // Exactly as high as the top inset. With an inset of 0 neither variant is drawn, and
  // `pointerEvents="none"` lets touches through the band, which lies above the content by its
  // `zIndex`.
  const band = [styles.band, { height: top }]
  return (
    <>
      <StatusBar barStyle="light-content" />
      {top > 0 && gradient ? <LinearGradient colors={gradient} pointerEvents="none" style={band} /> : null}
      {top > 0 && !gradient ? <View pointerEvents="none" style={[band, { backgroundColor: color }]} /> : null}
    </>
  )
}

type Props = { children?: ReactNode; topColor?: string; topGradient?: Gradient }

/** Lays the screens out from edge to edge and paints what lies behind the status bar. */
export function EdgeToEdgeProvider({ children, topColor, topGradient = DEFAULT_GRADIENT }: Props) {
  // The background has to be inside `SafeAreaProvider`, because it reads the insets from it. Only
  // the top edge is padded; the bottom inset is left to the children.
  return (
    <SafeAreaProvider>
      <View style={styles.fill}>
        <TopInsetBackground color={topColor} gradient={topColor ? undefined : topGradient} />
        <SafeAreaView edges={['top']} style={styles.fill}>
          {children}
        </SafeAreaView>
      </View>
    </SafeAreaProvider>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 999 },
})
