import Svg, { Circle, G, Path } from 'react-native-svg'

import { type DrawingProps } from './drawing'

/** The damage-prevention contact: somebody in a peaked cap. Its canvas grows without scaling the figure. */
export function preventionContact(props: DrawingProps) {
  return (
    <Svg width={24} height={24} {...props}>
      <G fill="none" fillRule="evenodd">
        <Circle cx={12} cy={12} r={18} />
        <Path
          d="M12 3c2.9 0 5.2 2 5.7 4.6h1.5c.5 0 .8.3.8.7s-.3.7-.8.7h-1.7a5.5 5.5 0 0 1-11 0H5.6c-.4 0-.8-.3-.8-.7s.4-.7.8-.7h.7C6.800 5 9.100 3 12 3zM8.700 15.200l3.300 2.600 3.300-2.600c2.800.8 4.700 2.800 4.700 5.100v.700H4v-.700c0-2.300 1.900-4.300 4.700-5.100z"
          fill="#004571"
        />
      </G>
    </Svg>
  )
}
