import { StyleSheet } from 'react-native'

import { PhotoAlbum, type PhotoAlbumProps } from '@kit/PhotoAlbum'
import { QVLabel } from '@kit/QVLabel'
import { moderateHorizontalScale } from '@kit/utils/scale'

import { getLimits } from './limits'

type Props = Omit<PhotoAlbumProps, keyof ReturnType<typeof getLimits> | 'subTitle' | 'title'> & {
  helpText?: string
  label?: string
  maxImages?: number
}

/** A photo album as a field: with a label, a help text and a greatest number of photos. */
export function Capture({ helpText, label, maxImages, ...album }: Props) {
  return (
    <>
      <QVLabel style={styles.text} variant="subtitle1" weight="semibold">
        {label}
      </QVLabel>
      <PhotoAlbum {...album} {...getLimits(album.images.length, maxImages)} />
      <QVLabel style={styles.text}>{helpText}</QVLabel>
    </>
  )
}

const styles = StyleSheet.create({ text: { paddingLeft: moderateHorizontalScale(5) } })
