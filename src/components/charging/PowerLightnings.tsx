/*
 * Draws a row with one bolt for each threshold that `power` exceeds, so a power of 0 leaves the
 * row empty.
 */
import { useId } from 'react'
import { View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'

const { fast, superFast } = UtilityConfiguration.chargingLocations.chargingSpeedThresholds

/** How fast a socket charges: the more lightnings, the faster. */
export function PowerLightnings({ power }: { power: number }) {
  // An SVG fill finds its gradient by id, so each instance takes a prefix of its own, and the
  // threshold added to it tells the bolts of one row apart.
  const id = `bolt${useId()}`
  // The comparison is strict: a power equal to `fast` doesn't earn that bolt. Thresholds double as
  // keys, so they must differ.
  return (
    <View style={{ flexDirection: 'row' }}>
      {[0, fast, superFast]
        .filter((threshold) => power > threshold)
        .map((threshold) => (
          <Svg key={threshold} height={22} viewBox="0 0 14 22" width={14}>
            <Defs>
              <LinearGradient id={`${id}${threshold}`} x1="1" x2="0" y1="0" y2="1">
                <Stop offset="0" stopColor={AppColors.identitySolidTone1} />
                <Stop offset="1" stopColor={AppColors.identitySolidTone2} />
              </LinearGradient>
            </Defs>
            <Path
              d="M8.5 1 1.5 12.5h4.7L5 21l7.5-12H7.6z"
              fill={`url(#${id}${threshold})`}
              stroke={AppColors.actionAccent05}
              strokeLinejoin="round"
            />
          </Svg>
        ))}
    </View>
  )
}
