/*
 * Shows, in one error-coloured row, the warnings that the caller's flags switch on, and exports
 * the check that tells whether a consumption passes its limit. The component doesn't run that
 * check itself, so the caller has to keep flag and limit in agreement.
 */
import { StyleSheet, View } from 'react-native'

import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVIcon, QVLabel } from '@kit'

type Props = {
  /** kWh */
  consumptionLimit?: number | ''
  showLimitWarning?: boolean
  showNegativeConsumptionWarning?: boolean
  totalConsumption: number
}

/** Whether a consumption goes beyond what is subsidised. An empty limit is none. */
export const isAboveLimit = (consumption: number, limit?: number | ''): limit is number =>
  typeof limit === 'number' && consumption > limit

/** What is wrong with an estimated consumption. */
export function WarningLabel({
  consumptionLimit,
  showLimitWarning = false,
  showNegativeConsumptionWarning = false,
  totalConsumption,
}: Props) {
  // A flag that is off leaves `false` in the list, which the filter drops. With a consumption of
  // 350 and a limit of 300, the excess in the text is 50. The limit has to be given when its flag
  // is on, as `Number(undefined)` is NaN.
  const warnings = [
    showLimitWarning &&
      t('ConsumptionSimulator:limitWarning', {
        limit: consumptionLimit,
        kwh: asLabel(formatNumberNoDecimals(totalConsumption - Number(consumptionLimit))),
      }),
    showNegativeConsumptionWarning && t('ConsumptionSimulator:negativeConsumptionWarning'),
  ].filter(Boolean)

  return (
    <View style={[styles.row, { backgroundColor: AppColors.semanticError01 }]}>
      <QVIcon colorTheme="error" name="IconAlertTriangle" size={20} />
      <QVLabel colorTheme="error" style={styles.text} variant="small">
        {warnings.join('\n')}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8, borderRadius: 4 },
  text: { flex: 1 },
})
