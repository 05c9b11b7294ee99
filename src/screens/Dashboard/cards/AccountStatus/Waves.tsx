import { StyleSheet } from 'react-native'
import Svg, { Path } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'

/** Behind the account's status. The card's own colour, which a tenant or a user type chooses, shows through. */
export const Waves = () => (
  <Svg
    height="100%"
    pointerEvents="none"
    preserveAspectRatio="xMidYMid slice"
    style={StyleSheet.absoluteFill}
    viewBox="0 0 1236 780"
    width="100%"
  >
    <Path
      d="M556 0C680 250 840 348 990 348C1090 348 1170 300 1236 236V0Z"
      fill={AppColors.actionAccent04}
      fillOpacity={0.3}
    />
    <Path
      d="M0 482C190 290 420 290 660 430C800 512 860 640 1000 642C1120 640 1190 510 1236 395V780H0Z"
      fill={AppColors.actionAccent04}
      fillOpacity={0.45}
    />
  </Svg>
)
