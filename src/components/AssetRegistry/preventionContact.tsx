import Svg, { Circle, G, Path } from 'react-native-svg'

import { type DrawingProps } from './drawing'

/** The damage-prevention contact: somebody in a peaked cap. Its canvas grows without scaling the figure. */
export function preventionContact(props: DrawingProps) {
  return (
    <Svg width={24} height={24} {...props}>
      <G fill="none" fillRule="evenodd">
        <Circle cx={12} cy={12} r={18} />
        <Path
          d="M6.2 7.300C6.2 4.5 8.8 2.5 12 2.500s5.8 2 5.8 4.800h1.900c1 0 1.6.6 1.8 1.400H6.200zM7 9.800h10v1.200a5 5 0 0 1-10 0zM8.2 16L12 19.2 15.8 16c3 .7 5.2 2.6 5.2 5.200v.300H3v-.300C3 18.6 5.2 16.7 8.2 16z"
          fill="#004571"
        />
      </G>
    </Svg>
  )
}
