/*
 * Defines the SVG fills of the four bar series and the references that point to them. The
 * configuration chooses between patterns and vertical gradients, but both get the same ids, so a
 * bar needn't know which is in use.
 */
import { Defs, Line, LinearGradient, Pattern, Rect, Stop } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'

/** The fills of the bars, by these names. */
const SERIES = ['noSmartPrevious', 'noSmartCurrent', 'smartPrevious', 'smartCurrent'] as const
/**
 * A new name also needs its entry in `PATTERNS` and its `Accessible`, `Init` and `Finish` colours.
 */
export type Series = (typeof SERIES)[number]

/**
 * Carries no scope, while the definitions end their ids with one; a bar must add the same scope or
 * its fill won't resolve.
 */
export const fillOf = (series: Series): string => `url(#${series}Grad)`

/**
 * The stripe is as wide as the tile but centred on its left edge, so half of it, 5 of 10 units,
 * shows in each tile.
 */
const TILE = 10
const PATTERNS: Record<Series, { transform?: string; striped: boolean }> = {
  noSmartPrevious: { striped: true },
  noSmartCurrent: { striped: true },
  smartPrevious: { transform: 'rotate(45)', striped: false },
  smartCurrent: { transform: 'rotate(135)', striped: true },
}

/** Colours, or patterns that can be told apart without them. */
export function generateGradients(scope: string) {
  const colors = AppColors.charts.barChart.variableGranularityHistory
  const { useAccessiblePalette } = UtilityConfiguration.charts.barChart.variableGranularityHistory
  return (
    <Defs>
      {SERIES.map((series) =>
        useAccessiblePalette ? (
          <Pattern
            key={series}
            height={TILE}
            id={`${series}Grad${scope}`}
            patternTransform={PATTERNS[series].transform}
            patternUnits="userSpaceOnUse"
            width={TILE}
          >
            <Rect fill={colors[`${series}Accessible`]} height={TILE} width={TILE} />
            {PATTERNS[series].striped ? (
              <Line opacity={0.2} stroke="#FFFFFF" strokeWidth={TILE} x1={0} x2={0} y1={0} y2={TILE} />
            ) : null}
          </Pattern>
        ) : (
          <LinearGradient key={series} id={`${series}Grad${scope}`} x1="50%" x2="50%" y1="100%" y2="0%">
            <Stop offset="0%" stopColor={colors[`${series}Init`]} stopOpacity={1} />
            <Stop offset="100%" stopColor={colors[`${series}Finish`]} stopOpacity={1} />
          </LinearGradient>
        ),
      )}
    </Defs>
  )
}
