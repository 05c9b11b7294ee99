import type { ScaleLinear } from 'd3-scale'
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { numberFormatter } from '@app/i18n/numbers'
import { QVLabel } from '@kit'

import { BASELINE, DRAWING_HEIGHT } from './layout'

const TICKS = 5
const LINE_HEIGHT = 18

type Props = { scale: ScaleLinear<number, number>; unit?: string }

/** The values that the heights of the bars stand for. It stays in place while the bars scroll. */
export const VerticalAxis = ({ scale, unit = '$' }: Props) => (
  <View style={styles.axis}>
    <QVLabel style={styles.text} variant="small">
      {unit}
    </QVLabel>
    {scale.ticks(TICKS).map((value) => (
      // Without a height of its own, so that each label only adds to the width that the axis needs.
      <View key={value} style={styles.tick}>
        <QVLabel style={[styles.text, { top: BASELINE - scale(value) - LINE_HEIGHT * 1.5 }]} variant="small">
          {numberFormatter(value).format('0.[00]a')}
        </QVLabel>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  axis: { minWidth: 48, height: DRAWING_HEIGHT, paddingRight: 8 },
  text: { color: AppColors.gray05, fontSize: 13, lineHeight: LINE_HEIGHT, textAlign: 'right' },
  tick: { height: 0 },
})
