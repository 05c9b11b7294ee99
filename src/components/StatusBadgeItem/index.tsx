/*
 * Draws a small coloured badge with an optional icon and a one-line label that share a colour
 * theme. The caller supplies the colours and may adjust the container and label through `styles`
 * and `labelProps`.
 */
import { StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { moderateHorizontalScale, QVIcon, QVLabel, type QVLabelProps } from '@kit'

type Props = {
  value: string
  backgroundColor: string
  colorTheme: QVLabelProps['colorTheme']
  Icon?: string
  iconSize?: number
  labelProps?: Partial<QVLabelProps>
  /**
   * Called `given` inside the component, where `styles` means the sheet below.
   */
  styles?: { root?: StyleProp<ViewStyle>; label?: StyleProp<TextStyle> }
  testID?: string
}

/** A state in one or two words, on its colour. */
export function StatusBadgeItem({
  value,
  backgroundColor,
  colorTheme,
  Icon,
  iconSize = 20,
  labelProps,
  styles: given = {},
  testID,
}: Props) {
  // Order matters in the label: labelProps can replace the variant, weight, line count and theme
  // set before it, but a shade or style in it is overridden by those after it.
  return (
    <View style={[styles.root, { backgroundColor }, given.root]} testID={testID}>
      {Icon ? <QVIcon name={Icon} size={iconSize} colorTheme={colorTheme} /> : null}
      <QVLabel
        variant="small"
        weight="medium"
        numberOfLines={1}
        colorTheme={colorTheme}
        {...labelProps}
        // The only shade that can be read on all of the colours.
        shade="05"
        style={given.label}
      >
        {value}
      </QVLabel>
    </View>
  )
}

/**
 * alignSelf keeps the badge as wide as its content in a column that would otherwise stretch it.
 */
const styles = StyleSheet.create({
  root: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: moderateHorizontalScale(4),
  },
})
