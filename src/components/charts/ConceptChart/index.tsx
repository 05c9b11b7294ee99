import { scaleLinear } from 'd3-scale'
import { type ReactNode, useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Line, Polyline, Rect } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { numberFormatter } from '@app/i18n/numbers'
import { QVLabel } from '@kit'

export type ChartPosition = {
  key: string
  label: string
  /** What stands there, as a screen reader says it. */
  description?: string
  highlighted?: boolean
  /** Side by side. */
  bars?: { value?: number; fill: string }[]
}

export type ChartLine = {
  key: string
  color: string
  unit?: string | null
  /** `x` counts the positions from 0. */
  points: { x: number; value?: number }[]
}

type Props = {
  positions: readonly ChartPosition[]
  lines?: readonly ChartLine[]
  /** Of the bars and of the axis. */
  unit?: string | null
  /** The gradients that the bars refer to. */
  fills?: ReactNode
  height?: number
  /** Makes the positions answer on which a line has a point. */
  onPress?: (index: number) => void
}

const TOP = 20
const AXIS_WIDTH = 40
const LABEL_HEIGHT = 24
const BAR = { width: 12, gap: 6, padding: 10 }
const DOT = 5

type WholeLine = Omit<ChartLine, 'points'> & { points: { x: number; value: number }[] }

/** A line with a hole in it would tell of values that nobody measured. */
function toWhole({ points, ...line }: ChartLine): WholeLine[] {
  const known = points.flatMap(({ x, value }) =>
    value !== undefined && Number.isFinite(value) ? [{ x, value }] : [],
  )
  return known.length > 0 && known.length === points.length ? [{ ...line, points: known }] : []
}

const getMax = (values: readonly (number | undefined)[]): number =>
  Math.max(0, ...values.filter((value) => value !== undefined && Number.isFinite(value)).map(Number)) || 1

/** Bars by position, and lines over them. What has another unit than the axis is drawn on a scale of its own. */
export function ConceptChart({
  positions,
  lines = [],
  unit,
  fills,
  height: graphHeight = 180,
  onPress,
}: Props) {
  const scroll = useRef<ScrollView>(null)
  const [room, setRoom] = useState(0)
  const drawn = lines.flatMap(toWhole)
  const sharesAxis = (line: WholeLine) => !line.unit || line.unit === unit

  const scaleOf = (values: readonly (number | undefined)[]) =>
    scaleLinear([0, getMax(values)], [0, graphHeight]).nice(4)
  const scale = scaleOf([
    ...positions.flatMap(({ bars = [] }) => bars.map(({ value }) => value)),
    ...drawn.filter(sharesAxis).flatMap(({ points }) => points.map(({ value }) => value)),
  ])
  const baseline = TOP + graphHeight

  const barsOf = Math.max(1, ...positions.map(({ bars = [] }) => bars.length))
  const barsWidth = barsOf * BAR.width + (barsOf - 1) * BAR.gap
  const slot = Math.max(barsWidth + BAR.padding, room / Math.max(positions.length, 1))
  const width = slot * positions.length
  const center = (index: number) => (index + 0.5) * slot
  const hasPoint = (index: number) => drawn.some(({ points }) => points.some(({ x }) => x === index))

  return (
    <View style={styles.row}>
      <View style={{ width: AXIS_WIDTH, height: baseline }}>
        <QVLabel numberOfLines={1} style={[styles.tick, styles.unit]} weight="semibold">
          {unit}
        </QVLabel>
        {scale.ticks(4).map((tick) => (
          <QVLabel
            key={tick}
            numberOfLines={1}
            style={[styles.tick, { top: baseline - scale(tick) - LINE_HEIGHT / 2 }]}
          >
            {numberFormatter(tick).format('0.[0]a')}
          </QVLabel>
        ))}
      </View>
      <ScrollView
        horizontal
        ref={scroll}
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => scroll.current?.scrollToEnd({ animated: false })}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.width)}
      >
        <View style={{ width, height: baseline + LABEL_HEIGHT + 8 }}>
          <Svg height={baseline + DOT} width={width}>
            {fills}
            {scale.ticks(4).map((tick) => (
              <Line
                key={tick}
                stroke={AppColors.light04}
                x1={0}
                x2={width}
                y1={baseline - scale(tick)}
                y2={baseline - scale(tick)}
              />
            ))}
            {positions.map(({ key, bars = [] }, index) => (
              <G key={key}>
                {bars.map(({ value = 0, fill }, place) => {
                  const barHeight = Math.max(0, scale(value) || 0)
                  return (
                    <Rect
                      key={fill}
                      fill={fill}
                      height={barHeight}
                      rx={3}
                      width={BAR.width}
                      x={center(index) - barsWidth / 2 + place * (BAR.width + BAR.gap)}
                      y={baseline - barHeight}
                    />
                  )
                })}
              </G>
            ))}
            {drawn.map((line) => {
              const own = sharesAxis(line) ? scale : scaleOf(line.points.map(({ value }) => value))
              const points = line.points.map(({ x, value }) => ({ x: center(x), y: baseline - own(value) }))
              return (
                <G key={line.key}>
                  <Polyline
                    fill="none"
                    points={points.map(({ x, y }) => `${x},${y}`).join(' ')}
                    stroke={line.color}
                    strokeWidth={2}
                  />
                  {points.map(({ x, y }) => (
                    <Circle key={`${x} ${y}`} cx={x} cy={y} fill={line.color} r={DOT} />
                  ))}
                </G>
              )
            })}
          </Svg>
          {positions.map(({ key, label, description, highlighted = false }, index) => (
            // The whole column answers: a dot alone would be hard to hit.
            <Pressable
              key={key}
              accessibilityLabel={description ?? label}
              accessibilityRole={onPress && hasPoint(index) ? 'button' : 'image'}
              disabled={!onPress || !hasPoint(index)}
              style={[styles.column, { left: index * slot, width: slot, paddingTop: baseline + 6 }]}
              onPress={() => onPress?.(index)}
            >
              <View style={[styles.label, highlighted && { backgroundColor: AppColors.actionNeutral04 }]}>
                <QVLabel
                  colorTheme={highlighted ? 'light' : 'dark'}
                  numberOfLines={1}
                  shade={highlighted ? '01' : undefined}
                  style={styles.labelText}
                  weight={highlighted ? 'semibold' : undefined}
                >
                  {label}
                </QVLabel>
              </View>
            </Pressable>
          ))}
        </View>
      </ScrollView>
    </View>
  )
}

const LINE_HEIGHT = 16

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tick: {
    position: 'absolute',
    right: 6,
    fontSize: 12,
    lineHeight: LINE_HEIGHT,
    color: AppColors.gray04,
  },
  unit: { top: -6 },
  column: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center' },
  label: { height: LABEL_HEIGHT, justifyContent: 'center', paddingHorizontal: 4, borderRadius: 4 },
  labelText: { fontSize: 12, lineHeight: LINE_HEIGHT },
})
