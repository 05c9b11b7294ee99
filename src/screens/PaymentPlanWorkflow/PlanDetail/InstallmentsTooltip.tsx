/*
 * Draws an info icon whose tooltip lists the parts of an amount, each as a label with its value.
 * The entries come ready to read from getComposition, which leaves out parts without a value, so
 * the list can be empty.
 */
import { StyleSheet, View } from 'react-native'

import { QVIcon, QVLabel, QVTooltip, useTheme } from '@kit'

import type { CompositionEntry } from './rows'

/** What an amount is made of, on request. */
export function InstallmentsTooltip({ tooltipInfo }: { tooltipInfo: readonly CompositionEntry[] }) {
  const theme = useTheme()
  // Without parts there is no icon either. The return stands after useTheme because hooks must run
  // on every draw.
  if (tooltipInfo.length === 0) return null
  return (
    <QVTooltip
      position="top"
      styles={theme.QVTooltip}
      content={
        <View style={styles.list}>
          {tooltipInfo.map(({ label, value }) => (
            <View key={label} style={styles.line}>
              <QVLabel variant="small" colorTheme="light">
                {label}
              </QVLabel>
              <QVLabel variant="small" colorTheme="light">
                {value}
              </QVLabel>
            </View>
          ))}
        </View>
      }
    >
      <QVIcon name="IconInfoCircle" size={20} colorTheme="accent" />
    </QVTooltip>
  )
}

const styles = StyleSheet.create({
  list: { gap: 4, paddingVertical: 4 },
  line: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
})
