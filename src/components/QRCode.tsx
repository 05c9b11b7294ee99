import { useMemo } from 'react'
import Svg, { Path, Rect } from 'react-native-svg'
import { toQR } from 'toqr'

/** Readers need this much white around the code. */
const MARGIN = 4

/** One path for all dark squares; they come row by row, as ones. */
function draw(value: string) {
  const squares = toQR(value)
  const side = Math.sqrt(squares.length)
  const path = Array.from(squares).flatMap((isDark, index) =>
    isDark ? `M${MARGIN + (index % side)} ${MARGIN + Math.floor(index / side)}h1v1h-1z` : [],
  )
  return { path: path.join(''), side: side + 2 * MARGIN }
}

/** A text that a camera can read. */
export function QRCode({ size, value }: { size: number; value: string }) {
  const { path, side } = useMemo(() => draw(value), [value])
  return (
    <Svg
      accessibilityLabel="Código QR"
      accessibilityRole="image"
      height={size}
      viewBox={`0 0 ${side} ${side}`}
      width={size}
    >
      <Rect fill="#ffffff" height={side} width={side} />
      <Path d={path} fill="#000000" />
    </Svg>
  )
}
