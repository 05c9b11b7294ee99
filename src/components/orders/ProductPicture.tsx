/*
 * Shows a product's picture from its address, or a placeholder when the address is missing, null
 * or empty, or when loading has failed.
 */
import { type ReactElement, useState } from 'react'
import { Image, type ImageResizeMode, type ImageStyle, type StyleProp } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'

type Props = {
  address?: string | null
  placeholder: 'productDetailPlaceholder' | 'productPlaceholder'
  resizeMode?: ImageResizeMode
  style?: StyleProp<ImageStyle>
}

/** What a product looks like; the placeholder stays where its picture can't be had. */
export function ProductPicture({ address, placeholder, resizeMode, style }: Props): ReactElement {
  const [isMissing, setIsMissing] = useState(false)
  // Used twice: as defaultSource while the picture loads, and as the source itself when there is
  // no picture to load.
  const own = AssetRegistry.Orders[placeholder]
  return (
    <Image
      defaultSource={own}
      resizeMode={resizeMode}
      source={address && !isMissing ? { uri: address } : own}
      style={style}
      onError={() => setIsMissing(true)}
    />
  )
}
