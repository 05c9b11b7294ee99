import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'

/** The fills of this year's bars and of the last one's; each drawing that refers to them has its own gradients. */
export const YEAR_FILLS = { last: 'url(#last)', current: 'url(#current)' }

export function YearGradients() {
  const gradients = [
    { id: 'current', from: AppColors.chartGradient1start, to: AppColors.chartGradient1end },
    { id: 'last', from: AppColors.chartGradient2start, to: AppColors.chartGradient2end },
  ]
  return (
    <Defs>
      {gradients.map(({ id, from, to }) => (
        <LinearGradient key={id} id={id} x1="0%" x2="0%" y1="100%" y2="0%">
          <Stop offset="0%" stopColor={from} />
          <Stop offset="100%" stopColor={to} />
        </LinearGradient>
      ))}
    </Defs>
  )
}

/** A bar of the chart in small, for its legend. */
export const BarSwatch = ({ fill }: { fill: string }) => (
  <Svg height={16} width={16}>
    <YearGradients />
    <Rect fill={fill} height={16} rx={2} width={16} />
  </Svg>
)
