import { useEffect, useEffectEvent, useState } from 'react'
import { Image, type DimensionValue, type ImageProps, type ImageStyle, type StyleProp } from 'react-native'

import { WINDOW_HEIGHT, WINDOW_WIDTH } from '../utils/scale'

type Size = { width: number; height: number }
/** Points, or a percentage of the window such as "80%". */
type RequestedSize = number | string

export type QVImageProps = Omit<ImageProps, 'style'> & {
  widthSize?: RequestedSize
  heightSize?: RequestedSize
  /** The same as a `widthSize` of "100%". */
  fullWidth?: boolean
  /** Called whenever the image's natural size is learned. */
  onGetSize?: (size: Size) => void
  style?: StyleProp<ImageStyle>
}

const replacePercent = (size: string) => size.replace('%', '')

/** How much larger than its natural side the image is drawn. */
export const calculateRatio = (requested: RequestedSize, naturalSide: number, windowSide: number) =>
  typeof requested === 'number'
    ? requested / naturalSide
    : ((windowSide / naturalSide) * parseInt(replacePercent(requested), 10)) / 100

const isPercentage = (size: RequestedSize): size is `${number}%` =>
  typeof size === 'string' && size.endsWith('%')

const toDimension = (size: RequestedSize): DimensionValue => (isPercentage(size) ? size : Number(size))

const UNKNOWN_SIZE: Size = { width: 1, height: 1 }

const isSize = ({ width, height }: Size) => width > 0 && height > 0

function askForSize(source: ImageProps['source'] | undefined, answer: (size: Size) => void) {
  if (!source) return
  const first = Array.isArray(source) ? source[0] : source
  if (typeof first === 'object' && first.width && first.height) {
    // The browser's bundler gives a local image as its address and size.
    answer({ width: first.width, height: first.height })
    return
  }
  const address = typeof first === 'object' ? first.uri : undefined
  if (address) {
    // Without an answer the image keeps the size that it has.
    Image.getSize(
      address,
      (width, height) => answer({ width, height }),
      () => undefined,
    )
    return
  }
  const resolved = Image.resolveAssetSource?.(first)
  if (resolved) answer({ width: resolved.width, height: resolved.height })
}

/** An image that keeps its proportions when only its width or its height is given. */
export function QVImage({
  source,
  widthSize,
  heightSize,
  fullWidth = false,
  onGetSize,
  style,
  ...imageProps
}: QVImageProps) {
  const [natural, setNatural] = useState(UNKNOWN_SIZE)
  const ask = useEffectEvent((isCurrent: () => boolean) =>
    askForSize(source, (size) => {
      if (!isCurrent() || !isSize(size)) return
      setNatural(size)
      onGetSize?.(size)
    }),
  )

  // Callers write `{ uri }` anew at each draw; only another image is worth another question.
  const sourceKey = typeof source === 'number' ? source : JSON.stringify(source)
  useEffect(() => {
    let current = true
    ask(() => current)
    return () => {
      current = false
    }
  }, [sourceKey])

  const width = fullWidth ? '100%' : widthSize
  const byHeight = heightSize
    ? {
        height: toDimension(heightSize),
        width: natural.width * calculateRatio(heightSize, natural.height, WINDOW_HEIGHT),
      }
    : undefined
  const byWidth = width
    ? {
        width: toDimension(width),
        height: natural.height * calculateRatio(width, natural.width, WINDOW_WIDTH),
      }
    : undefined

  return <Image {...imageProps} source={source} style={[natural, byHeight, byWidth, style]} />
}
