/*
 * Draws an image fitted into a square, from either an address or an image source.
 */
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
} from 'react-native'

import { horizontalScale } from '../utils/scale'

export const DEFAULT_IMAGE_ICON_SIZE = horizontalScale(24)

export type ImageIconProps = Omit<ImageProps, 'source' | 'style'> & {
  image?: ImageSourcePropType | string
  size?: number
  /** `image` is an address. */
  withUri?: boolean
  style?: StyleProp<ImageStyle>
}

/** A square picture. */
export function ImageIcon({
  image,
  size = DEFAULT_IMAGE_ICON_SIZE,
  withUri = false,
  style,
  ...imageProps
}: ImageIconProps) {
  // A string is taken as an address even without `withUri`. That flag only decides that a missing
  // or empty image draws nothing, where otherwise the empty square keeps its place.
  const source = typeof image === 'string' ? { uri: image } : image
  if (withUri && !image) return null
  return (
    <Image
      resizeMode="contain"
      {...imageProps}
      source={source}
      style={[{ width: size, height: size }, style]}
    />
  )
}
