import { createElement } from 'react'
import { Image, StyleSheet, View } from 'react-native'
import { SvgUri } from 'react-native-svg'

import { QVAsset } from '@app/components/QVAsset'
import { AppColors } from '@app/components/theme/colors'

import { isIconName } from '../icons'
import { buttonConfig, ICON_SIZE } from '../sizes'
import type { QuickActionItem } from '../types'
import { QuickActionIconRenderer } from './QuickActionIconRenderer'

type Props = {
  /** The name of a kit icon, or the address of an image. */
  iconUri?: string
  staticIcon?: QuickActionItem['Icon']
  disabled?: boolean
}

/** Whether the image fades by itself when the action is disabled. */
export function isDrawnByName({ iconUri, staticIcon }: Props): boolean {
  return isIconName(iconUri) || (typeof staticIcon === 'function' && typeof staticIcon() === 'string')
}

/** What a quick action shows: the backend's icon or image, else the app's own picture. */
export function ActionImage({ iconUri = '', staticIcon, disabled }: Props) {
  const size = { width: ICON_SIZE, height: ICON_SIZE }
  const picture = typeof staticIcon === 'function' ? staticIcon() : undefined

  if (isIconName(iconUri) || typeof picture === 'string') {
    const name = iconUri || (typeof picture === 'string' ? picture : undefined)
    return (
      <QuickActionIconRenderer
        icon={name}
        fullSizeImage={buttonConfig.fullSizeImage}
        actionIsDisabled={disabled}
      />
    )
  }
  if (iconUri.endsWith('.svg')) return <SvgUri uri={iconUri} {...size} onError={() => undefined} />
  if (/\.(png|jpe?g)$/.test(iconUri)) return <Image source={{ uri: iconUri }} style={size} />
  if (picture) return createElement(picture, { ...size, color: AppColors.actionAccent04 })
  if (typeof staticIcon === 'string') return <QVAsset name={staticIcon} {...size} />
  return <View style={[styles.unknown, size, { backgroundColor: AppColors.light04 }]} />
}

const styles = StyleSheet.create({ unknown: { borderRadius: 10 } })
