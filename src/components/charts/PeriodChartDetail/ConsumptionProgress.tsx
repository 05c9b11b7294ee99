/*
 * Draws a bar filled to the share of the projection already consumed, with a pointer to the target
 * below it. Placing the pointer needs two widths known only after layout: that of the bar,
 * measured here and passed down, and that of the target's text, measured in the indicator itself.
 * Both start at 0, and each measurement causes another render with the corrected positions. The
 * positions are percentages, applied as left offsets.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { QVIcon, QVLabel } from '@kit'

import { ARROW_WIDTH, consumptionTargetIndicatorPositions, percentage } from './target'

type IndicatorProps = {
  consumptionTargetUnit?: string
  consumptionTargetValue?: number
  /**
   * Measured width of the whole track in layout units, not of its filled part.
   */
  progressWidth: number
  projectedValue: number
}

/** Points at the customer's target on the bar. */
function ConsumptionTargetIndicator({
  consumptionTargetUnit = '',
  consumptionTargetValue,
  progressWidth,
  projectedValue,
}: IndicatorProps) {
  // Has to stay above the early return, since React needs the same hooks in the same order on
  // every render.
  const [textWidth, setTextWidth] = useState(0)
  // A target of 0 counts as none, just like a missing one.
  if (!consumptionTargetValue) return null
  const { arrowPosition, textPosition } = consumptionTargetIndicatorPositions(
    consumptionTargetValue,
    progressWidth,
    projectedValue,
    textWidth,
  )
  return (
    <View style={styles.target}>
      <View style={[styles.arrow, { left: `${arrowPosition}%` }]}>
        <QVIcon colorTheme="accent" name="IconCaretUpFilled" size={ARROW_WIDTH} />
      </View>
      <View
        style={[styles.targetText, { left: `${textPosition}%` }]}
        onLayout={({ nativeEvent }) => setTextWidth(nativeEvent.layout.width)}
      >
        <QVLabel colorTheme="gray" variant="small">
          {t('ConsumptionProjection:objective')}
        </QVLabel>
        <QVLabel variant="small" weight="semibold">
          {`${numberFormatter(consumptionTargetValue).format('0,0.[00]')} ${consumptionTargetUnit}`.trim()}
        </QVLabel>
      </View>
    </View>
  )
}

/**
 * The indicator's props pass through unchanged, apart from the width, which only the measured
 * track can supply.
 */
type Props = Omit<IndicatorProps, 'progressWidth'> & {
  accumulatedValue: number
  /**
   * Hides the target indicator while the bar itself stays.
   */
  isBimesterProjection?: boolean
}

/** How much of the projected consumption is used up. */
export function ConsumptionProgress({ accumulatedValue, isBimesterProjection = false, ...target }: Props) {
  const [width, setWidth] = useState(0)
  // The consumption may exceed its projection: a result of 130 is held at 100, so the fill does
  // not outgrow the track and the progress value stays within its declared 0 to 100. The fill uses
  // the exact share; only the value for accessibility is rounded.
  const share = Math.min(100, Math.max(0, percentage(accumulatedValue, target.projectedValue)))
  return (
    <View>
      <View
        accessibilityLabel={t('App:progress')}
        accessibilityRole="progressbar"
        aria-valuemax={100}
        aria-valuemin={0}
        aria-valuenow={Math.round(share)}
        style={[styles.track, { backgroundColor: AppColors.light04 }]}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      >
        <View
          style={[
            styles.progress,
            { width: `${share}%`, backgroundColor: AppColors.periodChartDetail.progressBar },
          ]}
        />
      </View>
      {isBimesterProjection ? null : <ConsumptionTargetIndicator {...target} progressWidth={width} />}
    </View>
  )
}

/**
 * The target has a fixed height, so the card does not change its size when the pointer moves after
 * measuring.
 */
const styles = StyleSheet.create({
  track: { height: 12, borderRadius: 6, overflow: 'hidden' },
  progress: { height: '100%', borderRadius: 6 },
  target: { height: 34 },
  arrow: { position: 'absolute', top: 0 },
  // Moved without a place of its own, so that it is measured, and stays, on one line.
  targetText: { alignSelf: 'flex-start', flexDirection: 'row', gap: 4, marginTop: 13 },
})
