import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, Line } from 'react-native-svg'

import { QVLabel } from '@kit'

const WIDTH = 32

/** A line with its dots, as the chart draws it; dashed where the legend has to tell two lines apart. */
export const LineSwatch = ({ color, isDashed = false }: { color: string; isDashed?: boolean }) => (
  <Svg height={11} width={WIDTH}>
    <Line
      stroke={color}
      strokeDasharray={isDashed ? '4,4' : undefined}
      strokeWidth={2}
      x1={0}
      x2={WIDTH}
      y1={5.5}
      y2={5.5}
    />
    {isDashed ? null : <Circle cx={WIDTH / 2} cy={5.5} fill={color} r={5.5} />}
  </Svg>
)

type Props = { entries: readonly { label: string | null; swatch: ReactElement }[] }

/** What the colours of a chart stand for. */
export const Legend = ({ entries }: Props) => (
  <View style={styles.legend}>
    {entries.map(({ label, swatch }) => (
      <View key={label} style={styles.entry}>
        {swatch}
        <QVLabel variant="small">{label}</QVLabel>
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
