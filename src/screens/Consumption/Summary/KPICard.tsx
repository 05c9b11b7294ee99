/*
 * Shows one configured figure as a small card, with icon and label above the text that readConcept
 * makes of the record.
 */
import { StyleSheet, View } from 'react-native'

import type { ConceptSelector } from '@app/config/types'
import type { ConceptRecord } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, Surface } from '@kit'

import { readConcept } from './values'

/**
 * The selector does double duty: it tells readConcept what to look up and brings the icon and
 * label for the title.
 */
type Props = { kpi: ConceptSelector; lastPeriod: ConceptRecord }

/** One figure of the last period. */
export const KPICard = ({ kpi, lastPeriod }: Props) => (
  <Surface style={styles.card}>
    <View style={styles.title}>
      <QVIcon colorTheme="accent" name={kpi.icon} size={20} />
      <QVLabel colorTheme="gray" numberOfLines={1} style={styles.label} variant="small" weight="medium">
        {kpi.label}
      </QVLabel>
    </View>
    <QVLabel colorTheme="neutral" shade="04" variant="subtitle1" weight="semibold">
      {readConcept(lastPeriod, kpi).text}
    </QVLabel>
  </Surface>
)

/**
 * Two bases of 45% leave a tenth of the row for the gap of the parent, and a third card has to
 * wrap. Since cards grow, a lone one in the last row takes its whole width.
 */
const styles = StyleSheet.create({
  // Two side by side.
  card: { flexBasis: '45%', flexGrow: 1, gap: 4, padding: 16, borderRadius: 8 },
  title: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  label: { flexShrink: 1 },
})
