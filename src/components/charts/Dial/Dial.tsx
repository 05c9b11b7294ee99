/*
 * Draws one ring of sectors in SVG, with a label outside each and free content in the middle. The
 * slots bring their own angles; the values only decide how far each sector reaches outwards,
 * measured against the largest value or the level, whichever is higher. The drawing has its origin
 * at the centre, as the functions in polar expect, and scales with the width of the view. Labels
 * and the level circle come after the sectors because later SVG elements cover earlier ones.
 */
import { type ReactNode, useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Defs, G, Path, RadialGradient, Stop, Text } from 'react-native-svg'

import { AppColors } from '@app/components/theme/colors'
import { FONT_FAMILY } from '@app/components/theme/fonts'

import {
  DATA_INNER_RADIUS,
  DATA_OUTER_MAX_RADIUS,
  drawSector,
  EXTENT,
  getRadius,
  middleOf,
  pointAt,
  type Sector,
  TEXT_INNER_RADIUS,
  TEXT_OUTER_RADIUS,
  TEXT_RADIUS,
} from './polar'

/**
 * The key has to be unique among the slots, as it identifies both the sector and the label.
 */
export type DialSlot = Sector & {
  key: string
  /**
   * At zero or below only the pale background sector is seen.
   */
  value: number
  label?: string
  /** A smaller line above the label. */
  caption?: string
  /**
   * Fills the sector with the limit colour instead of the gradient; it does not change its length.
   */
  isOver?: boolean
}

type Props = {
  slots: DialSlot[]
  colors: { initColor: string; stopColor: string }
  /** A value at which a dashed circle runs. */
  level?: number
  /** Stands in the middle. */
  children?: ReactNode
  /** Laid over the drawing. */
  overlay?: ReactNode
}

const MOST_WIDTH = 420
const FONT = 11
const CAPTION_FONT = 9

/**
 * The text is centred on the middle angle of the sector: hour 6 of 24 lies at a quarter turn, so x
 * is 158 and y about 0. SVG places text by its baseline, hence the shift of a third of the font
 * size when the label stands alone. With a caption the two baselines go to y - 2 and y + 8.
 */
function Label({ label, caption, ...sector }: DialSlot) {
  const { x, y } = pointAt(middleOf(sector), TEXT_RADIUS)
  const text = { fill: AppColors.actionNeutral05, fontFamily: FONT_FAMILY, textAnchor: 'middle', x } as const
  return (
    <>
      {caption ? (
        <Text {...text} fontSize={CAPTION_FONT} y={y - 2}>
          {caption}
        </Text>
      ) : null}
      <Text {...text} fontSize={FONT} y={y + (caption ? 8 : FONT / 3)}>
        {label}
      </Text>
    </>
  )
}

/** Values around a circle, whose middle tells what they come to. */
export function Dial({ slots, colors, level = 0, children, overlay }: Props) {
  // The gradient is found by its id, so each mounted dial needs its own; useId keeps it the same
  // between renders.
  const gradient = `dial${useId()}`
  // The level counts too, so that its circle stays within the ring: with a level of 5 and a
  // largest value of 4, the circle runs at radius 140 and the sector ends at 130. The leading 0
  // keeps the result finite when there are no slots.
  const highest = Math.max(0, level, ...slots.map(({ value }) => value))

  return (
    <View style={styles.dial}>
      <Svg height="100%" viewBox={`${-EXTENT} ${-EXTENT} ${2 * EXTENT} ${2 * EXTENT}`} width="100%">
        <Defs>
          <RadialGradient
            cx={0}
            cy={0}
            gradientUnits="userSpaceOnUse"
            id={gradient}
            r={DATA_OUTER_MAX_RADIUS}
          >
            <Stop offset="60%" stopColor={colors.initColor} />
            <Stop offset="100%" stopColor={colors.stopColor} />
          </RadialGradient>
        </Defs>
        {slots.map((slot) => (
          <G key={slot.key}>
            <Path
              d={drawSector(slot, TEXT_INNER_RADIUS, TEXT_OUTER_RADIUS, false)}
              fill={AppColors.actionNeutral01}
            />
            <Path d={drawSector(slot, DATA_INNER_RADIUS, DATA_OUTER_MAX_RADIUS)} fill={AppColors.light03} />
            {slot.value > 0 ? (
              <Path
                d={drawSector(slot, DATA_INNER_RADIUS, getRadius(slot.value, highest))}
                fill={slot.isOver ? AppColors.charts.circularChart.limitColor : `url(#${gradient})`}
              />
            ) : null}
          </G>
        ))}
        {/* After all sectors: a label may be wider than its own. */}
        {slots.map((slot) => (
          <Label {...slot} key={slot.key} />
        ))}
        {level > 0 ? (
          <Circle
            cx={0}
            cy={0}
            fill="none"
            r={getRadius(level, highest)}
            stroke={AppColors.chartSolidVariant7}
            strokeDasharray="5,5"
            strokeWidth={2}
          />
        ) : null}
      </Svg>
      <View pointerEvents="box-none" style={styles.center}>
        {children}
      </View>
      {overlay}
    </View>
  )
}

const styles = StyleSheet.create({
  dial: { alignSelf: 'center', width: '100%', maxWidth: MOST_WIDTH, aspectRatio: 1 },
  center: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
})
