import { View, type StyleProp, type ViewStyle } from 'react-native'

import { getDefaultColorShade, isColorShade, isColorTheme, useTheme } from '../theme'

type Props = { style?: StyleProp<ViewStyle>; colorTheme?: string; shade?: string }

/** A thin line between items; lists draw it without any property. */
export function SeparatorBar({ style, colorTheme, shade }: Props) {
  const { Palette, colors } = useTheme()
  const color = isColorTheme(colorTheme)
    ? Palette[colorTheme][isColorShade(shade) ? shade : getDefaultColorShade(colorTheme)]
    : colors.separatorColor
  // A smallest height, so that a width of 1 makes a line as high as its row.
  return <View style={[{ alignSelf: 'stretch', minHeight: 1, backgroundColor: color }, style]} />
}
