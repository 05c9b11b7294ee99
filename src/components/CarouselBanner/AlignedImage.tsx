import { useEffect, useState } from 'react'
import { Image, StyleSheet, View } from 'react-native'

import { QVLoading } from '@kit'

export type ImageAlignment = {
  /** The side of the box that the picture fills; the other one follows from its proportions. */
  fixedDimension?: 'width' | 'height'
  horizontalAlign?: 'left' | 'center' | 'right'
  verticalAlign?: 'top' | 'center' | 'bottom'
}

type Box = { width: number; height: number }
type Props = ImageAlignment & { address: string; box: Box }

const ALIGN_MAP = {
  left: 'flex-start',
  top: 'flex-start',
  center: 'center',
  right: 'flex-end',
  bottom: 'flex-end',
} as const

/** The picture's size in the box. Where it is smaller than the box, it stands in the middle of what is free. */
export function placeImage(box: Box, ratio: number, alignment: ImageAlignment) {
  const { fixedDimension, horizontalAlign = 'center', verticalAlign = 'center' } = alignment
  const size =
    fixedDimension === 'height'
      ? { width: box.height * ratio, height: box.height }
      : { width: box.width, height: box.width / ratio }
  return {
    size,
    alignItems: ALIGN_MAP[size.width < box.width ? 'center' : horizontalAlign],
    justifyContent: ALIGN_MAP[size.height < box.height ? 'center' : verticalAlign],
  }
}

/** Width divided by height: nothing while it is being measured, 0 when the picture can't be had. */
function useRatio(address: string): number | undefined {
  const [measured, setMeasured] = useState<{ address: string; ratio: number }>()
  useEffect(() => {
    let isCurrent = true
    const settle = (ratio: number) => {
      if (isCurrent) setMeasured({ address, ratio })
    }
    Image.getSize(
      address,
      (width, height) => settle(height > 0 ? width / height : 0),
      () => settle(0),
    )
    return () => {
      isCurrent = false
    }
  }, [address])
  return measured?.address === address ? measured.ratio : undefined
}

/** A box that places its picture by the picture's own proportions, and cuts what doesn't fit. */
export function AlignedImage({ address, box, ...alignment }: Props) {
  const ratio = useRatio(address)
  if (!ratio)
    return <View style={[styles.box, box]}>{ratio === undefined ? <QVLoading loading /> : null}</View>

  const { size, alignItems, justifyContent } = placeImage(box, ratio, alignment)
  return (
    <View style={[styles.box, box, { alignItems, justifyContent }]}>
      <Image resizeMode="contain" source={{ uri: address }} style={[styles.picture, size]} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
  picture: { flexShrink: 0 },
})
