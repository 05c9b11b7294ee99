import type { ReactElement } from 'react'
import type { StatusBarStyle, StyleProp, ViewStyle } from 'react-native'

import type { AnyNavigation, AnyRoute } from '../params'

export type HeaderProps = { navigation: AnyNavigation; route: AnyRoute; options: ScreenNavOptions }

export type TabDrawing = (props: { width?: number; height?: number }) => ReactElement | null
/** Chooses a tab's drawing by whether the tab is active and whether it is pressed. */
export type IconChooser = (active?: boolean, pressed?: boolean) => TabDrawing | undefined

/** What a route shows above its content, and how it looks as a tab. */
export type ScreenNavOptions = {
  title?: string
  /** Replaces the stack's own header. */
  header?: (props: HeaderProps) => ReactElement | null
  headerShown?: boolean
  headerRight?: () => ReactElement | null
  /** What the back arrow does instead of going back. */
  arrowAction?: () => void
  hideArrow?: boolean
  /** Draws the status bar alone. */
  hideHeader?: boolean
  iconColor?: string
  labelColor?: string
  backgroundContainerStyle?: StyleProp<ViewStyle>
  withBackgroundImage?: boolean
  statusBarColor?: string
  barStyle?: StatusBarStyle
  cardStyle?: StyleProp<ViewStyle>
  freezeOnBlur?: boolean
  animationEnabled?: boolean
  /** A tab's icon: a name of the kit, or a chooser between drawings. */
  icon?: string | IconChooser
  /** The tab opens the shortcuts sheet. */
  shortcuts?: boolean
  disableOnPrepaidAccount?: boolean
  tabBarLabel?: string
}

export type ScreenInPlace = { navigation: AnyNavigation; route: AnyRoute }
export type RouteOptionsEntry = ScreenNavOptions | ((screen: ScreenInPlace) => ScreenNavOptions)
export type RouteOptionsTable = Partial<Record<string, RouteOptionsEntry>>
