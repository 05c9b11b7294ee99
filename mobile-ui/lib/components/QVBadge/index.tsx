/*
 * Draws a small pill around short content, or a bare dot when there is none. `retrieveStyle` joins
 * the shape, chosen by the presence of content, with the background from the theme, and also names
 * a text colour that suits that background.
 */
import type { ReactNode } from 'react'
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { QVLabel } from '../QVLabel'
import { getDefaultColorShade, isColorTheme, useTheme, type KitTheme } from '../theme'

export const DEFAULT_PROPS = { colorTheme: 'error' } as const

type Props = {
  /** A short text or a number; without it the badge is a dot. */
  children?: ReactNode
  colorTheme?: string
  style?: StyleProp<ViewStyle>
  dataTestId?: string
}

/**
 * The radius is half the height of the filled badge, which makes its ends round; on the smaller
 * dot it is more than enough for a circle.
 */
const common: ViewStyle = {
  alignItems: 'center',
  alignSelf: 'center',
  borderRadius: 10,
  justifyContent: 'center',
  overflow: 'hidden',
}
/**
 * The minimum width equals the height, so a single digit sits in a circle: 20 less 6 on each side
 * leaves 8 for the text. Longer content widens it into a pill.
 */
const withContent: ViewStyle = { height: 20, minWidth: 20, paddingHorizontal: 6 }
const dot: ViewStyle = { height: 10, width: 10 }

/**
 * On these backgrounds the text is dark; on others it takes the 'negative' theme.
 */
const LIGHT_BACKGROUNDS = ['negative', 'light']

/**
 * A name that isn't a colour theme takes its colours from the error palette.
 */
export function variantsColorTheme(theme: KitTheme, colorTheme?: string): ViewStyle {
  const colors = (isColorTheme(colorTheme) && theme.Palette[colorTheme]) || theme.Palette.error
  return { backgroundColor: colors[getDefaultColorShade(colorTheme)] }
}

type StyleOptions = { theme: KitTheme; children?: ReactNode; colorTheme?: string }

export function retrieveStyle({ theme, children, colorTheme = DEFAULT_PROPS.colorTheme }: StyleOptions) {
  const root: ViewStyle = {
    ...common,
    ...(children ? withContent : dot),
    ...variantsColorTheme(theme, colorTheme),
  }
  // The label's colour is returned apart from `root` because it goes to `QVLabel` as a theme name,
  // not as a style.
  return { root, textColorTheme: LIGHT_BACKGROUNDS.includes(colorTheme) ? 'dark' : 'negative' }
}

/** A count or a short word on a coloured pill, or a dot that flags something new. */
export function QVBadge({ children, colorTheme = DEFAULT_PROPS.colorTheme, style, dataTestId }: Props) {
  const { root, textColorTheme } = retrieveStyle({ theme: useTheme(), children, colorTheme })
  // The dot has no label, so the test id sits on the view itself; with content it sits on the
  // label instead.
  if (!children) return <View style={[root, style]} testID={dataTestId} />
  return (
    <View style={[root, style]}>
      <QVLabel
        colorTheme={textColorTheme}
        dataTestId={dataTestId}
        numberOfLines={1}
        variant="xsmall"
        weight="medium"
      >
        {children}
      </QVLabel>
    </View>
  )
}
