/*
 * Shows an account's subsidy level in a bordered box, as a translated name after a translated
 * heading.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

/**
 * Keys are lower case because the lookup lowers the level first: `NIVEL_2` finds `nivel_2`, while
 * an unlisted value is shown as it came.
 */
const NAMES: Record<string, string> = {
  nivel_1: t('ConsumptionSimulator:nivel_1'),
  nivel_2: t('ConsumptionSimulator:nivel_2'),
  nivel_3: t('ConsumptionSimulator:nivel_3'),
}

/** The subsidy level of an account, as its `subsidy_level` has it. */
export function SubsidyLevel({ level }: { level: string }) {
  return (
    <View style={[styles.row, { borderColor: AppColors.light04 }]}>
      <QVLabel variant="subtitle1" weight="semibold">
        {`${t('ConsumptionSimulator:subsidy')}: ${NAMES[level.toLowerCase()] ?? level}`}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { padding: 12, borderWidth: 1, borderRadius: 10 },
})
