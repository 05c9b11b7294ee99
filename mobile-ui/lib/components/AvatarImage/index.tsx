/*
 * Centres an image in a Surface of the same size and passes the remaining image properties on to
 * Image.
 */
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type StyleProp,
  type ViewStyle,
} from 'react-native'

import { Surface } from '../Surface'
import { useTheme } from '../theme'
import { verticalScale } from '../utils/scale'

export type AvatarImageProps = Omit<ImageProps, 'source' | 'style'> & {
  image: ImageSourcePropType
  /**
   * Width and height of both frame and image. The radius adds a scaled 8 before halving, so it is
   * more than half the size and the square becomes round.
   */
  size: number
  backgroundColor?: string
  elevation?: number
  /**
   * Goes to the frame, not the image. The measures, radius and background come after it and win.
   */
  style?: StyleProp<ViewStyle>
}

/** An image in a round, raised frame. */
export function AvatarImage({
  image,
  size,
  backgroundColor,
  elevation,
  style,
  ...imageProps
}: AvatarImageProps) {
  const { colors } = useTheme()
  return (
    <Surface
      elevation={elevation}
      style={[
        style,
        {
          alignItems: 'center',
          justifyContent: 'center',
          width: size,
          height: size,
          borderRadius: (size + verticalScale(8)) / 2,
          backgroundColor: backgroundColor || colors.appBackgroundColor,
        },
      ]}
    >
      <Image resizeMode="contain" {...imageProps} source={image} style={{ width: size, height: size }} />
    </Surface>
  )
}
