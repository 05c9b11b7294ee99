import { useId } from 'react'

import Svg, { Defs, Line, Pattern, Rect } from 'react-native-svg'

type Props = { size: number; fill?: string; stroke?: string }

/** A coloured strip with thin diagonal lines, one tile of `size` apart. */
export function Stripes({ size, fill = 'red', stroke = 'white' }: Props) {
  // Each strip names its own pattern: in a browser a name counts for the whole page.
  const pattern = `strip${useId()}`
  return (
    <Svg width="100%" height={size}>
      <Defs>
        <Pattern id={pattern} patternUnits="userSpaceOnUse" x={0} y={0} width={size} height={size}>
          <Line x1={0} y1={size} x2={size} y2={0} stroke={stroke} />
        </Pattern>
      </Defs>
      <Rect x={0} y={0} width="100%" height={size} fill={fill} />
      <Rect x={0} y={0} width="100%" height={size} fill={`url(#${pattern})`} />
    </Svg>
  )
}
