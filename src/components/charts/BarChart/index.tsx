/*
 * Draws a scrolling bar chart with a fixed axis at the left and, where there are temperatures, a
 * second one at the right. The data passes through the layout helpers first: the highest shown
 * value sets the scale, the item count and label length set the slots, and all heights are
 * measured up from `BASELINE`. The SVG holds the shapes, while labels and touch areas are native
 * views laid over it with the same slot width. Two refs carry the scroll view and its width to the
 * code that scrolls to the newest bar.
 */
import { useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Line, Polyline, Rect } from 'react-native-svg'

import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { QVLabel } from '@kit'

import type { ChartItem, LinePoint } from '../smartHistory'
import { useOwnFills } from '../useOwnFills'
import { fillOf, generateGradients } from './fills'
import {
  AXIS_WIDTH,
  BASELINE,
  getDrawingHeight,
  getLineScale,
  getMaxValue,
  getScale,
  getSlots,
  HOURLY_INDICATORS,
  LAST_BAND_WIDTH,
  type Level,
  MARGIN_TOP,
} from './layout'

export { fillOf, generateGradients } from './fills'

/**
 * An item's place in `chartData` is its slot, and its `key` must be unique, as it identifies
 * shading, bar and column alike.
 */
type Props = {
  chartData: ChartItem[]
  /** Temperatures, with an axis of their own at the right. */
  linearChartData?: LinePoint[]
  /** Those of the year before, dashed; their `lastValue` counts. */
  alternativeLinearChartData?: LinePoint[]
  /** Draws last year's bars beside this year's. */
  withLastValue?: boolean
  /** Names the time bands below the hours. */
  withHourlyIndicators?: boolean
  /**
   * Labels serve as keys, so two levels need different ones. A level of 0 or less isn't drawn.
   */
  levels?: Level[]
  yUnit?: string
  showGrid?: boolean
  /**
   * Called just for items marked `selectable`; without it every column is disabled.
   */
  onBarPress?: (item: ChartItem) => void
}

/**
 * Ticks between 0 and 1 keep two decimals, since steps of 0.05 would repeat themselves when
 * rounded to one. Zero itself takes the shorter format.
 */
const writeTick = (value: number) => numberFormatter(value).format(value > 0 && value < 1 ? '0.00' : '0.[0]a')

/**
 * Half of it is taken off each tick's `top`, so that the middle of the text meets the tick: the
 * label of 0 starts at 226 - 8 = 218.
 */
const LINE_HEIGHT = 16

/**
 * `ticks` and `toHeight` must come from the same `getScale` result, or labels and bars would
 * disagree. The names match that result, which lets the right axis take it by spreading.
 */
type AxisProps = { ticks: number[]; toHeight: (value: number) => number; unit?: string; isRight?: boolean }

function Axis({ ticks, toHeight, unit, isRight = false }: AxisProps) {
  // Stands outside the scroll view, so it stays put while the bars move. The ticks are positioned
  // from the same `BASELINE` as the drawing.
  return (
    <View style={isRight ? styles.rightAxis : styles.axis}>
      {ticks.map((tick) => (
        <QVLabel
          key={tick}
          numberOfLines={1}
          style={[
            styles.tick,
            isRight && styles.rightTick,
            { top: BASELINE - toHeight(tick) - LINE_HEIGHT / 2, color: AppColors.gray05 },
          ]}
        >
          {isRight ? `${tick}°` : writeTick(tick)}
        </QVLabel>
      ))}
      <QVLabel
        numberOfLines={1}
        style={[styles.unit, isRight && styles.rightTick, { color: AppColors.gray05 }]}
        weight="semibold"
      >
        {unit}
      </QVLabel>
    </View>
  )
}

/** The newest bar that has a value; those of days to come stand empty after it. */
const findLast = (items: readonly ChartItem[]) => {
  // A negative value counts as a value here, though its bar has no height. If all values are 0 the
  // search gives -1, and the last item is taken instead.
  const index = items.findLastIndex(({ value }) => value !== 0)
  return index < 0 ? items.length - 1 : index
}

/** Bars that scroll beside their axis: periods of a year, days of a period, or hours of a day. */
export function BarChart({
  chartData,
  linearChartData = [],
  alternativeLinearChartData = [],
  withLastValue = false,
  withHourlyIndicators = false,
  levels = [],
  yUnit,
  showGrid = false,
  onBarPress,
}: Props) {
  // The hooks run before the early return below, because React needs the same hooks in the same
  // order on every render, with or without data.
  const { definitions, toOwn } = useOwnFills(generateGradients)
  const scroll = useRef<ScrollView>(null)
  // A ref rather than state, as the width matters just for scrolling and needn't cause a render.
  // It stays 0 until the first layout.
  const viewport = useRef(0)
  if (chartData.length === 0) return <NoResultsWrapper error message={t('ConsumptionHistory:noResults')} />

  // Dropped before the scale is made, so that an unset level neither draws a line on the baseline
  // nor takes part in the maximum.
  const shownLevels = levels.filter(({ value }) => value > 0)
  // Last year's values are stripped when their bars are hidden, or they would flatten the visible
  // ones: with 40 now and 90 then, the scale must follow 40. The highest level acts as a floor,
  // which keeps its line inside the drawing even above all bars.
  const highest = getMaxValue(
    withLastValue ? chartData : chartData.map(({ value }) => ({ value })),
    getMaxValue(shownLevels),
  )
  // The top is rounded up to a whole tick: a highest value of 87 gives ticks from 0 to 100 in
  // steps of 20, and a value of 50 is then 105 points high, half of 210.
  const { ticks, toHeight } = getScale(highest)
  // The first item's label decides the width for all: 32 points for up to two characters, 44 for
  // longer ones. With last year's bars a slot is 53 wide, and in the first one the older bar
  // starts at 7 and the newer at 28.
  const { width: barsWidth, slot, barWidth, mainX, lastX, center } = getSlots(chartData, withLastValue)
  // The last band's name needs more room than its single slot: with 24 slots of 32 points it
  // begins at 736 of 768.
  const width = barsWidth + (withHourlyIndicators ? LAST_BAND_WIDTH : 0)
  const height = getDrawingHeight(withHourlyIndicators)
  const colors = AppColors.charts.barChart

  // Both lines share one scale, so that the two years can be compared by height.
  const lineScale = getLineScale([...linearChartData, ...alternativeLinearChartData])
  // `xValue` is read as a slot index, so a point stands over the middle of its column. `read`
  // picks which year's field gives the height.
  const toPoints = (points: readonly LinePoint[], read: (point: LinePoint) => number) =>
    points.map((point) => ({ x: center(point.xValue), y: BASELINE - lineScale.toHeight(read(point)) }))
  // `dashes` also makes the key of each line, the undashed one being keyed as `solid`.
  const lines = [
    { points: toPoints(linearChartData, ({ value }) => value), color: colors.stroke },
    {
      points: toPoints(alternativeLinearChartData, ({ lastValue = 0 }) => lastValue),
      color: colors.lastYearStroke,
      dashes: '5,4',
    },
  ]

  // Runs on layout and on content changes, as it needs both the viewport's width and the drawn
  // content, and either may come last.
  const showNewest = () => {
    // A day is read from its first hour on.
    const right = withHourlyIndicators ? 0 : (findLast(chartData) + 1.5) * slot
    // The extra half slot leaves part of the next column in view. For index 9 and slots of 32,
    // `right` is 336, which a viewport of 300 turns into an offset of 36; content that fits stays
    // at 0.
    scroll.current?.scrollTo({ x: Math.max(0, right - viewport.current), animated: false })
  }

  // SVG paints in order of writing, so shading and grid must come before the bars, and levels and
  // temperature lines after them. The scroll view is keyed by the first item, so data that starts
  // elsewhere mounts a fresh one, which scrolls anew.
  return (
    <View>
      <View style={styles.row}>
        <Axis ticks={ticks} toHeight={toHeight} unit={yUnit} />
        <ScrollView
          key={chartData[0]?.key}
          horizontal
          ref={scroll}
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={showNewest}
          onLayout={({ nativeEvent }) => {
            // Must be stored before the call, which reads it.
            viewport.current = nativeEvent.layout.width
            showNewest()
          }}
        >
          <View style={{ width, height }}>
            <Svg height={height} width={width}>
              {definitions}
              {chartData.map(({ key, isNonWorkday }, index) =>
                isNonWorkday ? (
                  <Rect
                    key={key}
                    fill={AppColors.light04}
                    height={BASELINE - MARGIN_TOP}
                    opacity={0.6}
                    width={slot}
                    x={index * slot}
                    y={MARGIN_TOP}
                  />
                ) : null,
              )}
              {showGrid
                ? ticks.slice(1).map((tick) => {
                    // The tick of 0 is skipped, as the baseline is drawn there anyway.
                    const y = BASELINE - toHeight(tick)
                    return (
                      <Line key={tick} {...AppTheme.barChart.gridProps} x1={0} x2={width} y1={y} y2={y} />
                    )
                  })
                : null}
              {chartData.map((item, index) => (
                <G key={item.key}>
                  {withLastValue ? (
                    <Rect
                      fill={toOwn(fillOf(item.isSmart ? 'smartPrevious' : 'noSmartPrevious'))}
                      height={toHeight(item.lastValue ?? 0)}
                      rx={3}
                      width={barWidth}
                      x={lastX(index)}
                      y={BASELINE - toHeight(item.lastValue ?? 0)}
                    />
                  ) : null}
                  <Rect
                    fill={
                      item.isOver
                        ? colors.variableGranularityHistory.overHiredPower
                        : toOwn(fillOf(item.isSmart ? 'smartCurrent' : 'noSmartCurrent'))
                    }
                    height={toHeight(item.value)}
                    rx={3}
                    width={barWidth}
                    x={mainX(index)}
                    y={BASELINE - toHeight(item.value)}
                  />
                </G>
              ))}
              <Line stroke={AppColors.light05} x1={0} x2={width} y1={BASELINE} y2={BASELINE} />
              {shownLevels.map(({ value, color, label }) => {
                // Stays below the top margin, because the level took part in the maximum.
                const y = BASELINE - toHeight(value)
                return (
                  <Line
                    key={label}
                    stroke={color}
                    strokeDasharray="10,5"
                    strokeWidth={2}
                    x1={0}
                    x2={width}
                    y1={y}
                    y2={y}
                  />
                )
              })}
              {lines.map(({ points, color, dashes }) => (
                <G key={dashes ?? 'solid'}>
                  <Polyline
                    fill="none"
                    points={points.map(({ x, y }) => `${x},${y}`).join(' ')}
                    stroke={color}
                    strokeDasharray={dashes}
                    strokeWidth={2}
                  />
                  {points.map(({ x, y }) => (
                    <Circle
                      key={x}
                      cx={x}
                      cy={y}
                      fill={AppColors.white}
                      r={2.5}
                      stroke={color}
                      strokeWidth={1.5}
                    />
                  ))}
                </G>
              ))}
              {withHourlyIndicators
                ? HOURLY_INDICATORS.map(({ hour }) => (
                    <Line
                      key={hour}
                      stroke={AppColors.light05}
                      x1={hour * slot}
                      x2={hour * slot}
                      y1={BASELINE}
                      y2={height}
                    />
                  ))
                : null}
            </Svg>
            {chartData.map((item, index) => (
              // The whole column answers, as the bar of a small value would be hard to hit.
              <Pressable
                key={item.key}
                accessibilityLabel={item.description}
                accessibilityRole={item.selectable ? 'button' : 'image'}
                disabled={!item.selectable || !onBarPress}
                style={[styles.column, { left: index * slot, width: slot }]}
                onPress={() => onBarPress?.(item)}
              >
                {item.smallLabel ? (
                  <QVLabel style={[styles.label, { color: AppColors.gray05 }]}>{item.smallLabel}</QVLabel>
                ) : null}
                <QVLabel style={[styles.label, { color: AppColors.dark05 }]} weight="semibold">
                  {item.mainLabel}
                </QVLabel>
              </Pressable>
            ))}
            {withHourlyIndicators
              ? HOURLY_INDICATORS.map(({ hour, label }) => (
                  <QVLabel
                    key={hour}
                    numberOfLines={1}
                    style={[styles.band, { left: hour * slot + 5, color: AppColors.midNeutral }]}
                  >
                    {label}
                  </QVLabel>
                ))
              : null}
          </View>
        </ScrollView>
        {linearChartData.length > 0 ? <Axis isRight {...lineScale} unit="ºC" /> : null}
      </View>
    </View>
  )
}

/**
 * The unit sits 12 points above the axis, in the row's top padding. A column's labels start 6
 * points below the baseline, and its 40 points there hold two lines of 16; the band names begin 4
 * points further down, clear of both.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingTop: 12 },
  axis: { width: AXIS_WIDTH },
  rightAxis: { width: 38 },
  tick: {
    position: 'absolute',
    right: 8,
    fontSize: 12,
    lineHeight: LINE_HEIGHT,
  },
  rightTick: { left: 6, right: 0 },
  unit: {
    position: 'absolute',
    top: -12,
    right: 8,
    fontSize: 12,
    lineHeight: LINE_HEIGHT,
  },
  column: {
    position: 'absolute',
    top: 0,
    height: BASELINE + 40,
    paddingTop: BASELINE + 6,
    alignItems: 'center',
  },
  label: { fontSize: 12, lineHeight: LINE_HEIGHT },
  band: { position: 'absolute', top: BASELINE + 44, fontSize: 12, lineHeight: LINE_HEIGHT },
})
