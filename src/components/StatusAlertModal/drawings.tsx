import Svg, { Circle, Path } from 'react-native-svg'

/** The reason counts, not the picture. */
const SIZE = 44

type Props = { mark: string }

/** A mark in a ring of light, in white on the colour of the status. */
function StatusDrawing({ mark }: Props) {
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 72 72" fill="none">
      <Circle cx={36} cy={36} r={36} fill="#FFFFFF" fillOpacity={0.18} />
      <Circle cx={36} cy={36} r={26} fill="#FFFFFF" fillOpacity={0.28} />
      <Circle cx={36} cy={36} r={19} stroke="#FFFFFF" strokeWidth={3} />
      <Path d={mark} stroke="#FFFFFF" strokeWidth={3.5} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  )
}

export const SuccessDrawing = () => <StatusDrawing mark="M28 36.5L33.5 42L44.5 31" />
export const ErrorDrawing = () => <StatusDrawing mark="M30 30L42 42M42 30L30 42" />
export const InfoDrawing = () => <StatusDrawing mark="M36 28V28.1M36 35V44" />
