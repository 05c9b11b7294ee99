/*
 * Turns an adornment record into an icon, an avatar or an image. The caller asks once for each
 * slot, and only the slot that matches the record's position gets an element.
 */
import { Image, StyleSheet } from 'react-native'

import { QVIcon } from '../QVIcon'
import { Avatar } from './Avatar'
import { placeSelf } from './placements'
import type { Adornment } from './types'

type Slot = 'left' | 'top' | 'right'

const fitting = { maxWidth: '100%' } as const

/** The adornment, when it belongs to the slot being drawn. Records may come from data: an unknown kind draws nothing. */
export function renderAdornment(adornment: Adornment | null | undefined, slot: Slot) {
  if (!adornment || adornment.position !== slot) return null

  // Without an alignment of its own, an adornment starts at the left edge in the top slot and is
  // centred in the side slots.
  const alignSelf = placeSelf(adornment.alignment ?? (slot === 'top' ? 'start' : 'center'))
  switch (adornment.type) {
    case 'icon':
      return <QVIcon {...adornment.props} style={[fitting, { alignSelf }, adornment.props?.style]} />
    case 'avatar': {
      // `text` in the props, if present, wins over `userName`, because the rest is spread after
      // it.
      const { userName, ...avatar } = adornment.props ?? {}
      return <Avatar text={userName} {...avatar} />
    }
    case 'image': {
      // A missing or zero dimension is left out instead of being set, and the caller's `style`
      // comes last, so it can override both.
      const { width, height, style, ...image } = adornment.props ?? {}
      const size = { ...(width && { width }), ...(height && { height }) }
      return (
        <Image
          resizeMode="contain"
          {...image}
          style={StyleSheet.flatten([fitting, { alignSelf }, size, style])}
        />
      )
    }
    default:
      return null
  }
}
