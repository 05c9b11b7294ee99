import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'

import { useOwnFills } from '../useOwnFills'

/** The fills of this year's bars and of the last one's, for drawings with these gradients. */
export const YEAR_FILLS = { last: 'url(#last)', current: 'url(#current)' }

export function yearGradients(scope: string) {
  const gradients = [
    { id: 'current', from: AppColors.chartGradient1start, to: AppColors.chartGradient1end },
    { id: 'last', from: AppColors.chartGradient2start, to: AppColors.chartGradient2end },
  ]
  return (
    <Defs>
      {gradients.map(({ id, from, to }) => (
        <LinearGradient key={id} id={id + scope} x1="0%" x2="0%" y1="100%" y2="0%">
          <Stop offset="0%" stopColor={from} />
          <Stop offset="100%" stopColor={to} />
        </LinearGradient>
      ))}
    </Defs>
  )
}

/** A bar of the chart in small, for its legend. */
export function BarSwatch({ fill }: { fill: string }) {
  const { definitions, toOwn } = useOwnFills(yearGradients)
  return (
    <Svg height={16} width={16}>
      {definitions}
      <Rect fill={toOwn(fill)} height={16} rx={2} width={16} />
    </Svg>
  )
}
