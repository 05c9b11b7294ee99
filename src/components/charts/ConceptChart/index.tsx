/*
 * Draws stacked bars by position with lines and levels over them, in a row that scrolls between
 * fixed axes. Lines with holes are dropped first; what remains sets the scales, and the number of
 * bars and the measured width set the slot that each position gets. Bars, dots, shading and touch
 * columns all derive their place from that slot. The row scrolls to the newest position that holds
 * something whenever its content or its own width changes, unless it is told to start at the
 * first.
 */
import { scaleLinear } from 'd3-scale'
import { useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Line, Polyline, Rect } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { numberFormatter } from '@app/i18n/numbers'
import { QVLabel } from '@kit'

import { type FillDefinitions, useOwnFills } from '../useOwnFills'

/**
 * A value that is missing, negative or not finite takes up no height.
 */
type ChartSegment = { value?: number; fill?: string }

export type ChartPosition = {
  /**
   * Has to be unique among the positions. The first one's key is also the key of the scroll view,
   * so another first position mounts it anew.
   */
  key: string
  label: string
  /** A smaller line under the label. */
  secondaryLabel?: string
  /** What stands there, as a screen reader says it. */
  description?: string
  highlighted?: boolean
  /** Stands before a darker ground. */
  isShaded?: boolean
  /** Bars side by side, each with its segments from the axis up. */
  stacks?: ChartSegment[][]
}

export type ChartLine = {
  key: string
  color: string
  /**
   * Without a unit, or with that of the bars, the line is measured on the left axis. Lines with
   * other units share a single right axis, which is titled with the unit of the first of them.
   */
  unit?: string | null
  /**
   * Dashed lines are drawn without dots.
   */
  isDashed?: boolean
  /** `x` counts the positions from 0. */
  points: { x: number; value?: number }[]
}

type Props = {
  positions: readonly ChartPosition[]
  lines?: readonly ChartLine[]
  /** Values, in the unit of the bars, at which a line runs through the whole chart. */
  levels?: readonly (number | undefined)[]
  /** Of the bars and of the axis. */
  unit?: string | null
  /** The gradients that the bars refer to. */
  fills?: FillDefinitions
  /**
   * Of the plot alone: the room above it and the labels below are added.
   */
  height?: number
  barWidth?: number
  /** The first positions are in view first, instead of the last ones that hold something. */
  startsAtFirst?: boolean
  /** Makes the positions answer on which something stands. */
  onPress?: (index: number) => void
}

/**
 * Leaves room for the unit above the highest tick: the unit's line runs from -6 to 10, and a tick
 * at the very top from 12 to 28.
 */
const TOP = 20
const AXIS_WIDTH = 40
const LABEL_HEIGHT = 24
const SECONDARY_LABEL_HEIGHT = 18
const BAR_WIDTH = 12
/** Between the bars of two positions: their labels have to stand apart too. */
const getSlotPadding = (barWidth: number) => Math.max(10, barWidth * 0.8)
/**
 * The radius of a dot. The drawing is also this much taller than the baseline, so that a dot at
 * zero isn't cut in half.
 */
const DOT = 5

/**
 * A line whose points all have a finite value, so that scales and coordinates need no further
 * checks.
 */
type WholeLine = Omit<ChartLine, 'points'> & { points: { x: number; value: number }[] }

/** A line may end before the days to come. One with a hole in it would tell of values that nobody measured. */
function toWhole({ points, ...line }: ChartLine): WholeLine[] {
  const isKnown = ({ value }: { value?: number }) => Number.isFinite(value)
  const known = points.flatMap(({ x, value }) =>
    value !== undefined && Number.isFinite(value) ? [{ x, value }] : [],
  )
  // The number of places from the first known value to the last. For (none, 3, 4, none) it is 2
  // with 2 known, so the line stays; for (3, none, 4) it is 3 with 2 known, so it goes. Places in
  // the list are counted, not `x`: a hole is noticed only if it has an entry. With nothing known
  // the result is 1, hence the separate check for an empty list.
  const length = points.findLastIndex(isKnown) - points.findIndex(isKnown) + 1
  return known.length > 0 && known.length === length ? [{ ...line, points: known }] : []
}

type Scale = ReturnType<typeof scaleLinear<number, number>>

type AxisProps = { scale: Scale; baseline: number; unit?: string | null; isOnRight?: boolean }

/** It stays in place while the bars scroll. */
const Axis = ({ scale, baseline, unit, isOnRight = false }: AxisProps) => {
  const side = isOnRight ? styles.rightTick : styles.leftTick
  return (
    <View style={{ width: AXIS_WIDTH, height: baseline }}>
      <QVLabel
        style={[styles.tick, styles.unit, isOnRight ? styles.rightUnit : styles.leftUnit]}
        weight="semibold"
      >
        {unit}
      </QVLabel>
      {scale.ticks(4).map((tick) => (
        <QVLabel
          key={tick}
          numberOfLines={1}
          style={[styles.tick, side, { top: baseline - scale(tick) - LINE_HEIGHT / 2 }]}
        >
          {numberFormatter(tick).format('0.[0]a')}
        </QVLabel>
      ))}
    </View>
  )
}

/**
 * Still in the unit of the data, not in points. Bars and the scale's maximum both use it, so a
 * stack's total matches what is drawn.
 */
const heightOf = (value?: number): number => (value && Number.isFinite(value) ? Math.max(0, value) : 0)

type StackProps = { segments: ChartSegment[]; left: number; width: number; baseline: number; scale: Scale }

const Stack = ({ segments, left, width, baseline, scale }: StackProps) =>
  segments.map(({ fill, value }, index) => {
    // What is stacked under this segment. With values 5 and 3 the second one starts at 5 and ends
    // at 8. Adding the scaled lengths works because the scale is linear and takes 0 to 0.
    const below = segments.slice(0, index).reduce((sum, segment) => sum + heightOf(segment.value), 0)
    const height = scale(heightOf(value))
    return (
      <Rect
        // Two segments may look the same.
        // oxlint-disable-next-line react/no-array-index-key
        key={index}
        fill={fill}
        height={height}
        rx={segments.length === 1 ? 3 : 0}
        width={width}
        x={left}
        y={baseline - scale(below) - height}
      />
    )
  })

/**
 * The zero keeps the axis starting from nothing and covers an empty list; the 1 replaces a maximum
 * of 0, which would leave the scale without any extent.
 */
const getMax = (values: readonly (number | undefined)[]): number =>
  Math.max(0, ...values.filter((value) => value !== undefined && Number.isFinite(value)).map(Number)) || 1

/** Bars by position, and lines over them. Lines with a unit of their own have an axis of their own. */
export function ConceptChart({
  positions,
  lines = [],
  levels = [],
  unit,
  fills,
  height: graphHeight = 180,
  barWidth = BAR_WIDTH,
  startsAtFirst = false,
  onPress,
}: Props) {
  const { definitions, toOwn } = useOwnFills(fills)
  const scroll = useRef<ScrollView>(null)
  // The width of the visible part, 0 until the first layout. Slots have their smallest width until
  // then and may widen afterwards.
  const [room, setRoom] = useState(0)
  // Filtered before any scale is made, so a dropped line affects neither the axes nor which
  // positions answer.
  const drawn = lines.flatMap(toWhole)
  const sharesAxis = (line: WholeLine) => !line.unit || line.unit === unit

  const ofLines = (of: WholeLine[]) => of.flatMap(({ points }) => points.map(({ value }) => value))

  // Gives lengths up from the baseline, hence `baseline - scale(value)` for a y coordinate.
  // Rounding uses the same count of 4 as the ticks, so the top is a tick itself: a maximum of 87
  // becomes 100, with ticks every 20, and 87 stands at 156.6 of 180 points.
  const scaleOf = (values: readonly (number | undefined)[]): Scale =>
    scaleLinear([0, getMax(values)], [0, graphHeight]).nice(4)
  // Whole stacks count here, not single segments, along with the lines and levels on the same
  // axis; leaving one of them out could let it rise above the plot.
  const scale = scaleOf([
    ...positions.flatMap(({ stacks = [] }) =>
      stacks.map((segments) => segments.reduce((sum, { value }) => sum + heightOf(value), 0)),
    ),
    ...ofLines(drawn.filter(sharesAxis)),
    ...levels,
  ])
  const others = drawn.filter((line) => !sharesAxis(line))
  const otherScale = scaleOf(ofLines(others))
  const baseline = TOP + graphHeight

  // The largest number of bars at one position. Each slot reserves room for that many, which keeps
  // bars of the same place at equal distances.
  const stacksOf = Math.max(1, ...positions.map(({ stacks = [] }) => stacks.length))
  const step = barWidth * 1.5
  const stacksWidth = barWidth + (stacksOf - 1) * step
  // Slots share out the visible width but never get narrower than their bars and padding. Two bars
  // of 12 take 12 + 18 = 30, plus 10 of padding is 40; five positions in 300 points get 60 each,
  // while ten get 40 and scroll.
  const slot = Math.max(stacksWidth + getSlotPadding(barWidth), room / Math.max(positions.length, 1))
  const width = slot * positions.length
  const center = (index: number) => (index + 0.5) * slot
  // A bar counts even if its value is zero; a line counts only where it has a known point.
  const answers = (index: number) =>
    Boolean(positions[index]?.stacks?.length) ||
    drawn.some(({ points }) => points.some(({ x }) => x === index))
  // Stricter than answering: a position with bars needs a value other than zero, and only one
  // without bars may count by its lines. If nothing qualifies this is -1, and the row stays at its
  // start.
  const lastKnown = positions.findLastIndex(
    ({ stacks = [] }, index) =>
      stacks.flat().some(({ value }) => value) || (stacks.length === 0 && answers(index)),
  )
  // The target is half a slot past the newest position. With slots of 40, the newest at index 9
  // and a viewport of 300, the edge is at 10.5 × 40 = 420 and the row scrolls to 120.
  const showNewest = (viewport: number) => {
    // Days to come stand empty behind the newest one.
    const right = (lastKnown + 1.5) * slot
    if (!startsAtFirst) scroll.current?.scrollTo({ x: Math.max(0, right - viewport), animated: false })
  }
  // One secondary label is enough to make the whole row taller.
  const hasSecondaryLabels = positions.some(({ secondaryLabel }) => secondaryLabel)

  return (
    <View style={styles.row}>
      <Axis baseline={baseline} scale={scale} unit={unit} />
      <ScrollView
        key={positions[0]?.key}
        horizontal
        ref={scroll}
        showsHorizontalScrollIndicator={false}
        onContentSizeChange={() => showNewest(room)}
        onLayout={({ nativeEvent }) => {
          // The new state is visible only in the next render, so the measured width is passed on
          // directly. If wider slots then change the content's size, the row is scrolled once more
          // with the new slot.
          setRoom(nativeEvent.layout.width)
          showNewest(nativeEvent.layout.width)
        }}
      >
        <View
          style={{
            width,
            height: baseline + LABEL_HEIGHT + 8 + (hasSecondaryLabels ? SECONDARY_LABEL_HEIGHT : 0),
          }}
        >
          <Svg height={baseline + DOT} width={width}>
            {definitions}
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
            {positions.map(({ key, isShaded, stacks = [] }, index) => (
              <G key={key}>
                {isShaded ? (
                  <Rect
                    fill={AppColors.light04}
                    height={graphHeight}
                    opacity={0.6}
                    width={slot}
                    x={index * slot}
                    y={TOP}
                  />
                ) : null}
                {stacks.map((segments, place) => (
                  <Stack
                    // oxlint-disable-next-line react/no-array-index-key
                    key={place}
                    baseline={baseline}
                    left={center(index) - stacksWidth / 2 + place * step}
                    scale={scale}
                    segments={segments.map(({ fill, value }) => ({ value, fill: toOwn(fill) }))}
                    width={barWidth}
                  />
                ))}
              </G>
            ))}
            {drawn.map((line) => {
              // Has to follow the same test that split the lines between the scales, or a line
              // would be read against the wrong axis.
              const own = sharesAxis(line) ? scale : otherScale
              const points = line.points.map(({ x, value }) => ({ x: center(x), y: baseline - own(value) }))
              return (
                <G key={line.key}>
                  <Polyline
                    fill="none"
                    points={points.map(({ x, y }) => `${x},${y}`).join(' ')}
                    stroke={line.color}
                    strokeDasharray={line.isDashed ? '8,6' : undefined}
                    strokeWidth={2}
                  />
                  {line.isDashed
                    ? null
                    : points.map(({ x, y }) => (
                        <Circle key={`${x} ${y}`} cx={x} cy={y} fill={line.color} r={DOT} />
                      ))}
                </G>
              )
            })}
            {levels.map((level) =>
              level === undefined || !Number.isFinite(level) ? null : (
                <Line
                  key={level}
                  stroke={AppColors.chartSolidVariant7}
                  strokeWidth={1}
                  x1={0}
                  x2={width}
                  y1={baseline - scale(level)}
                  y2={baseline - scale(level)}
                />
              ),
            )}
          </Svg>
          {positions.map(({ key, label, secondaryLabel, description, highlighted = false }, index) => (
            // The whole column answers: a dot alone would be hard to hit.
            <Pressable
              key={key}
              accessibilityLabel={description ?? label}
              accessibilityRole={onPress && answers(index) ? 'button' : 'image'}
              disabled={!onPress || !answers(index)}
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
              {secondaryLabel ? <QVLabel style={styles.labelText}>{secondaryLabel}</QVLabel> : null}
            </Pressable>
          ))}
        </View>
      </ScrollView>
      {others.length > 0 ? (
        <Axis isOnRight baseline={baseline} scale={otherScale} unit={others[0]?.unit} />
      ) : null}
    </View>
  )
}

/**
 * Components above use this only while rendering, when the module has already been evaluated.
 * Ticks are moved up by half of it so that their middle meets the grid line.
 */
const LINE_HEIGHT = 16

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  tick: {
    position: 'absolute',
    fontSize: 12,
    lineHeight: LINE_HEIGHT,
    color: AppColors.gray05,
  },
  leftTick: { right: 6 },
  rightTick: { left: 6 },
  // Longer than a tick at times; nothing stands beside it.
  unit: { top: -6, width: 2 * AXIS_WIDTH },
  leftUnit: { left: 0 },
  rightUnit: { right: 0, textAlign: 'right' },
  column: { position: 'absolute', top: 0, bottom: 0, alignItems: 'center' },
  label: { height: LABEL_HEIGHT, justifyContent: 'center', paddingHorizontal: 4, borderRadius: 4 },
  labelText: { fontSize: 12, lineHeight: LINE_HEIGHT },
})
