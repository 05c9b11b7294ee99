/*
 * Draws the icon-over-label content of the delete and replace actions; the press is handled by
 * whatever wraps them.
 */
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native'

import { Icon } from '@kit/Icon'
import { Label } from '@kit/Label'
import { moderateHorizontalScale, moderateVerticalScale } from '@kit/utils/scale'

/**
 * The label accepts a boolean colour as well, but the icon is given a colour only when it is a
 * string.
 */
type Props = { color?: string | boolean; label: string }

export function DeleteView({ color, label }: Props) {
  return (
    <View style={styles.action}>
      <Icon color={typeof color === 'string' ? color : undefined} name="trash-2" size={20} type="feather" />
      <Label color={color}>{label}</Label>
    </View>
  )
}

export function ReplaceView({
  color,
  label,
  sourceEditImage,
}: Props & { sourceEditImage?: ImageSourcePropType }) {
  // The picture comes from the caller and isn't tinted, so `color` reaches the label alone.
  return (
    <View style={styles.action}>
      <Image source={sourceEditImage} style={styles.picture} />
      <Label color={color}>{label}</Label>
    </View>
  )
}

const styles = StyleSheet.create({
  action: { alignItems: 'center' },
  picture: { width: moderateHorizontalScale(24), height: moderateVerticalScale(24) },
})
