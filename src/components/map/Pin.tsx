import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { useState } from 'react'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel } from '@kit'

const HEIGHT = 45
/** What fits between the round corners of the smallest pin. */
const NARROW = 22

/** A sign with a pointer, as wide as its label; `e` is what each side grows by. */
const outline = (e: number) =>
  `M9 1C4.58 1 1 4.58 1 9V29C1 33.42 4.58 37 9 37H${e + 9}C${e + 11.51} 37 ${e + 12.39} 37.31 ${e + 13.1} 37.88L${e + 19.5} 43C${e + 21} 44.17 ${e + 23.04} 44.17 ${e + 24.5} 43L${e + 30.9} 37.88C${e + 31.61} 37.31 ${e + 32.49} 37 ${e + 33.4} 37H${2 * e + 37}C${2 * e + 41.42} 37 ${2 * e + 45} 33.42 ${2 * e + 45} 29V9C${2 * e + 45} 4.58 ${2 * e + 41.42} 1 ${2 * e + 37} 1H9Z`

/** A place on a map, by name. */
export function Pin({ label, active = false }: { label: string; active?: boolean }) {
  const [labelWidth, setLabelWidth] = useState(0)
  const extra = Math.max(labelWidth - NARROW, 0) / 2
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setLabelWidth(nativeEvent.layout.width)

  return (
    <View style={{ width: 46 + 2 * extra, height: HEIGHT }}>
      <Svg height={HEIGHT} width={46 + 2 * extra}>
        <Path
          d={outline(extra)}
          fill={active ? AppColors.actionAccent05 : AppColors.light01}
          stroke={AppColors.actionAccent05}
          strokeWidth={2}
        />
      </Svg>
      <View style={styles.label} onLayout={measure}>
        <QVLabel
          colorTheme={active ? 'light' : 'gray'}
          numberOfLines={1}
          shade={active ? '01' : '04'}
          weight="medium"
        >
          {label}
        </QVLabel>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ label: { position: 'absolute', top: 7, left: 12 } })
