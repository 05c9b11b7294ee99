import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { numberFormatter } from '@app/i18n/numbers'
import { QVLabel } from '@kit'

import { BASELINE, DRAWING_HEIGHT, VERTICAL_AXIS_LEFT_PADDING } from './layout'

/** Of six ticks, the last one stands on the baseline. */
const INTERVALS = 5
const LINE_HEIGHT = 18
export const WIDTH = 55

const writeTick = (value: number) => numberFormatter(value > 10 ? Math.round(value) : value).format('0.[00]a')

type Props = { maxY: number; scale: (value: number) => number; unit?: string }

/** The values that the heights of the bars stand for. It stays in place while the bars scroll. */
export function VerticalAxis({ maxY, scale, unit = '$' }: Props) {
  return (
    <View style={styles.axis}>
      <QVLabel style={styles.text} variant="small">
        {unit}
      </QVLabel>
      {Array.from({ length: INTERVALS + 1 }, (_, index) => maxY * (1 - index / INTERVALS)).map((value) => (
        // Without a height of its own, so that each label only adds to the width that the axis needs.
        <View key={value} style={styles.tick}>
          <QVLabel
            style={[styles.text, { top: BASELINE - scale(value) - LINE_HEIGHT * 1.5 }]}
            variant="small"
          >
            {writeTick(value)}
          </QVLabel>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  axis: { minWidth: WIDTH, height: DRAWING_HEIGHT, paddingRight: VERTICAL_AXIS_LEFT_PADDING },
  text: { color: AppColors.gray04, fontSize: 13, lineHeight: LINE_HEIGHT, textAlign: 'right' },
  tick: { height: 0 },
})
