/*
 * Makes an ImageIcon pressable inside a Touchable of the same size. The accessibility label goes
 * to the touch area, and the remaining image props go on to the picture.
 */
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native'

import { ImageIcon, type ImageIconProps } from '../ImageIcon'
import { Touchable } from '../Touchable'
import { verticalScale } from '../utils/scale'

export type ImageButtonProps = ImageIconProps & {
  /**
   * Required here, though optional for ImageIcon, because the touch area is computed from it.
   */
  size: number
  onPress: (event: GestureResponderEvent) => void
  disabled?: boolean
  effectColor?: string
  containerStyle?: StyleProp<ViewStyle>
}

/** A picture to press, in a round touch area. */
export function ImageButton({
  size,
  onPress,
  disabled,
  effectColor,
  containerStyle,
  accessibilityLabel,
  ...imageProps
}: ImageButtonProps) {
  // The touch slop brings small pictures up to 44: a size of 24 gets (44 - 24) / 2 = 10 on each
  // edge, a size of 60 gets 0.
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      borderless
      disabled={disabled}
      effectColor={effectColor}
      hitSlop={Math.max(0, (44 - size) / 2)}
      style={[
        {
          alignItems: 'center',
          justifyContent: 'center',
          width: size,
          height: size,
          borderRadius: (size + verticalScale(8)) / 2,
        },
        containerStyle,
      ]}
      onPress={onPress}
    >
      <ImageIcon {...imageProps} size={size} />
    </Touchable>
  )
}
