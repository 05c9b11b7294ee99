/*
 * Draws a sideways scrolling chart of stacked bars next to a value axis that stays put. The larger
 * of the tallest stack and the hired power sets one vertical scale, which the axis, the bars and
 * the dashed line share. That scale gives heights, so whatever is drawn is subtracted from
 * `BASELINE` to get a position from the top. The caller owns the selection: a press reports the
 * bar's key, and `selectedBar` brings it back to highlight the label.
 */
import dayjs from 'dayjs'
import { useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import Svg, { G, Line, Polyline, Rect } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { numberFormatter } from '@app/i18n/numbers'
import { METRICS } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'
import { verticalScale } from '@kit/utils/scale'

import type { ChartBar, ChartBarValue, HiredPowerPoint } from '../billedPeriods'
import { getConceptFill } from '../functions'
import { type FillDefinitions, useOwnFills } from '../useOwnFills'
import { BASELINE, DRAWING_HEIGHT, getLinearMaxValue, getScales, getYMaxValue, heightOf } from './layout'
import { VerticalAxis } from './VerticalAxis'

/**
 * The label spans 281 to 305 from the top, which fits in the drawing's height of 312.
 */
const LABEL = { width: 50, height: 24, top: BASELINE + 9 }

/**
 * Takes DD/MM/YY or DD/MM/YYYY and picks the year's format by length: "31/03/24" compares "24"
 * with the current "YY". Without a date the empty text matches no year, so the result is false.
 */
const isOfCurrentYear = (finalDate = ''): boolean =>
  finalDate.slice(6) === dayjs().format(finalDate.length === 8 ? 'YY' : 'YYYY')

/**
 * The first match wins: excess over the hired power comes before the year, and only bars of other
 * years reach their segment's own colour. Each segment is compared by itself, not the whole stack:
 * with 10 hired, a segment of 12 exceeds it, while one of 10 or three of 8 don't.
 */
function getFill(segment: ChartBarValue, finalDate: string | undefined, hiredPower: number) {
  if (hiredPower > 0 && segment.value > hiredPower) return segment.powerExceededColor
  if (isOfCurrentYear(finalDate)) return AppColors.NoSmartConsumption.simpleBar
  const { useAccessiblePalette } = UtilityConfiguration.charts.stackedBarChart
  return segment.color ?? getConceptFill(segment.type, useAccessiblePalette)
}

type BarProps = {
  bar: ChartBar
  left: number
  width: number
  hiredPower: number
  scale: (value: number) => number
  toOwn: (fill?: string) => string | undefined
}

/** Each segment stands on the one before it. */
const stack = (values: readonly ChartBarValue[], scale: (value: number) => number) =>
  values.map((segment, index) => {
    // With a scale of 240 for 200, values of 50 and 100 become heights of 60 and 120, with tops at
    // 212 and 92. Credits go through `heightOf`, so they neither show nor shift what stands above
    // them.
    const below = values.slice(0, index).reduce((sum, { value }) => sum + scale(heightOf(value)), 0)
    const height = scale(heightOf(segment.value))
    return { segment, height, top: BASELINE - below - height }
  })

/**
 * The segment's `type` is the React key, so it has to be distinct within a bar.
 */
const StackedBar = ({ bar, left, width, hiredPower, scale, toOwn }: BarProps) => (
  <G>
    {stack(bar.values, scale).map(({ segment, height, top }) => (
      <Rect
        key={segment.type}
        fill={toOwn(getFill(segment, bar.finalDate, hiredPower))}
        height={height}
        width={width}
        x={left}
        y={top}
      />
    ))}
  </G>
)

type Props = {
  /**
   * Drawn from left to right in this order; a point's `xValue` in `linearChartData` is an index
   * into it.
   */
  chartData: readonly ChartBar[]
  selectedBar?: string
  onBarPress: (key: string) => void
  /**
   * Only `METRICS.POWER` has an effect: it turns on the hired power's line and the colour for
   * exceeding it.
   */
  chartType?: string
  unit?: string
  /** The hired power, drawn as a dashed line over the bars of a power chart. */
  linearChartData?: readonly HiredPowerPoint[]
  linearDataColor?: string
  /** Definitions of the gradients and patterns that the bars are filled with. */
  generateGradients?: FillDefinitions
  barWidth?: number
  xAxisColor?: string
}

/** One bar for each billing period, made of what was measured in it. The newest ones are in view first. */
export function StackedBarChart({
  chartData,
  selectedBar,
  onBarPress,
  chartType,
  unit,
  linearChartData = [],
  linearDataColor,
  generateGradients,
  barWidth = 25,
  xAxisColor = 'black',
}: Props) {
  const { definitions, toOwn } = useOwnFills(generateGradients)
  const bars = useRef<ScrollView>(null)
  // Zero works as the off switch: no line is drawn, and `getFill` skips its comparison.
  const hiredPower = chartType === METRICS.POWER ? getLinearMaxValue(linearChartData) : 0
  // Counting the hired power in keeps its line inside the drawing when no bar reaches it, as with
  // bars up to 8 and 10 hired.
  const maxY = Math.max(getYMaxValue(chartData), hiredPower)
  const { width, x, y } = getScales(chartData.length, barWidth, maxY)

  // Two points for each entry, at the bar's left and right edges, keep the line level over a bar
  // and let it slope between bars. `height` is a distance from the top here: a value at half the
  // scale gives 272 - 120 = 152.
  const linePoints = linearChartData.flatMap(({ value, xValue }) => {
    const height = BASELINE - y(value)
    return [`${x(xValue)},${height}`, `${x(xValue) + barWidth},${height}`]
  })

  // The scroll to the end waits for the content's size, as there is no end to reach before layout.
  // The columns come after the `Svg`, so they lie over it and take the touches.
  return (
    <View style={styles.container}>
      <View style={styles.row}>
        <VerticalAxis scale={y} unit={unit} />
        <ScrollView
          horizontal
          ref={bars}
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={() => bars.current?.scrollToEnd({ animated: false })}
        >
          <View style={{ width, height: DRAWING_HEIGHT }}>
            <Svg height={DRAWING_HEIGHT} width={width}>
              {definitions}
              {chartData.map((bar, index) => (
                <StackedBar
                  key={bar.key}
                  bar={bar}
                  hiredPower={hiredPower}
                  left={x(index)}
                  scale={y}
                  toOwn={toOwn}
                  width={barWidth}
                />
              ))}
              <Line
                stroke={AppColors.light05}
                strokeWidth={1}
                x1={0}
                x2={width}
                y1={BASELINE}
                y2={BASELINE}
              />
              {hiredPower > 0 && (
                <Polyline
                  fill="none"
                  points={linePoints.join(' ')}
                  stroke={linearDataColor}
                  strokeDasharray="8,6"
                  strokeWidth={2}
                />
              )}
            </Svg>
            {chartData.map((bar, index) => {
              const isSelected = bar.key === selectedBar
              // Credits count here, unlike in the heights: 100 and -20 are read out as 80, while
              // the bar stands for 100.
              const total = bar.values.reduce((sum, { value }) => sum + value, 0)
              return (
                // The whole column answers, as the bar of a small value would be hard to hit.
                <Pressable
                  key={bar.key}
                  accessibilityLabel={`${bar.label}: ${numberFormatter(total).format('0,0.[00]')} ${unit ?? ''}`}
                  accessibilityRole={bar.values.length > 0 ? 'button' : 'image'}
                  disabled={bar.values.length === 0}
                  style={[styles.column, { left: x(index) + barWidth / 2 - LABEL.width / 2 }]}
                  onPress={() => onBarPress(bar.key)}
                >
                  <View style={[styles.label, isSelected && styles.selected]}>
                    <QVLabel
                      style={[styles.labelText, { color: isSelected ? 'white' : xAxisColor }]}
                      weight="bold"
                    >
                      {bar.label}
                    </QVLabel>
                  </View>
                </Pressable>
              )
            })}
          </View>
        </ScrollView>
      </View>
    </View>
  )
}

/**
 * A column starts at the top of the drawing, and its `paddingTop` pushes the label below the
 * baseline, so bar and label form one touch area.
 */
const styles = StyleSheet.create({
  container: { marginBottom: verticalScale(30) },
  row: { flexDirection: 'row' },
  column: { position: 'absolute', top: 0, width: LABEL.width, height: DRAWING_HEIGHT, paddingTop: LABEL.top },
  label: { height: LABEL.height, alignItems: 'center', justifyContent: 'center', borderRadius: 4 },
  selected: { backgroundColor: AppColors.actionNeutral04 },
  labelText: { fontSize: 13, lineHeight: 18 },
})
