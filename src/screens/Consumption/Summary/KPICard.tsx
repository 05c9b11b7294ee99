import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import type { ConceptSelector } from '@app/config/types'
import type { ConceptRecord } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel } from '@kit'

import { readConcept } from './values'

type Props = { kpi: ConceptSelector; lastPeriod: ConceptRecord }

/** One figure of the last period. */
export const KPICard = ({ kpi, lastPeriod }: Props) => (
  <View style={[styles.card, { borderColor: AppColors.actionAccent04, backgroundColor: AppColors.light01 }]}>
    <View style={styles.texts}>
      <QVLabel colorTheme="gray" shade="04" variant="small" weight="medium">
        {kpi.label}
      </QVLabel>
      <QVLabel colorTheme="neutral" shade="04" variant="title3" weight="medium">
        {readConcept(lastPeriod, kpi).text}
      </QVLabel>
    </View>
    <QVIcon colorTheme="accent" name={kpi.icon} shade="04" size={34} />
  </View>
)

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    flexGrow: 1,
    minWidth: 222,
    minHeight: 100,
    borderWidth: 2,
    borderRadius: 8,
    padding: 16,
  },
  texts: { flex: 1, gap: 4 },
})
