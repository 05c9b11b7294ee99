import { createElement } from 'react'
import { Image, type ImageStyle, type StyleProp } from 'react-native'

import { QVIcon, type QVIconProps } from '@kit/QVIcon'

import { findAsset } from './findAsset'

type Props = Omit<QVIconProps, 'name' | 'style'> & {
  /** "asset-" and the keys of the picture registry joined by hyphens, or the name of an icon of the kit. */
  name?: string | null
  width?: number
  height?: number
  fill?: string
  style?: StyleProp<ImageStyle>
  resizeMode?: 'contain' | 'cover' | 'stretch' | 'center'
}

/** A picture by its name, whatever kind of picture it is. */
export function QVAsset({ name, width, height, fill, style, resizeMode, ...icon }: Props) {
  if (!name) return null

  const asset = findAsset(name)
  const { dataTestId, color } = icon

  if (typeof asset === 'function') {
    const size = { ...(width !== undefined && { width }), ...(height !== undefined && { height }) }
    return createElement(asset, { alt: name, testID: dataTestId, style, fill, color, ...size })
  }
  if (asset !== undefined) {
    return (
      <Image source={asset} testID={dataTestId} style={[{ width, height }, style]} resizeMode={resizeMode} />
    )
  }
  return <QVIcon name={name} size={width} {...icon} style={style} />
}
