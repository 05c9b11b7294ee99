/*
 * Shows the simulated usage against the stages of the rate, with a warning when it exceeds the
 * limit or falls below zero. All figures come from the simulator context, so the chart follows
 * each change of the loads. Without stages it falls back to the plain usage, except in the result,
 * which prints that elsewhere.
 */
import { StyleSheet, View } from 'react-native'

import { getCategory, isAboveLimit, WarningLabel } from '@app/components/billEstimate'
import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVLabel, RateChart } from '@kit'

import { useSimulatorContext } from './SimulatorContext'

/**
 * Read once when the module loads. With a link, the chart shows a button for the category, and the
 * separate category label is left out.
 */
const { rateCategoryLink } = UtilityConfiguration.consumptionSimulator
const texts = { category: t('RatesDefinition:category') }

type Props = {
  /** The result begins with what is wrong, and has told the consumption and the amount already. */
  isResult?: boolean
}

/** Where the simulated consumption falls among the stages of the account's rate. */
export function SimulationChart({ isResult = false }: Props) {
  const { rates, totalAmount, totalUsage } = useSimulatorContext()
  const { consumptionLimit, stages } = rates
  const isAbove = isAboveLimit(totalUsage, consumptionLimit)
  // Usage drops below zero when what is subtracted exceeds the reference and the additions
  // together: 100 kWh with 120 kWh taken off gives -20.
  const isNegative = totalUsage < 0
  const category = getCategory(stages, totalUsage)

  // Built once and placed in one of two spots: above the chart in the result, below it otherwise.
  // It is null when usage is neither above the limit nor negative.
  const warning =
    isAbove || isNegative ? (
      <WarningLabel
        consumptionLimit={consumptionLimit}
        showLimitWarning={isAbove}
        showNegativeConsumptionWarning={isNegative}
        totalConsumption={totalUsage}
      />
    ) : null

  // The amount is rounded to whole units, so 1234.6 is passed as 1235. An unknown amount is passed
  // as 0 but hidden through withoutAmountValue, so that 0 isn't shown as a price. The limit
  // reaches the chart only outside the result and only when it is exceeded; otherwise the prop is
  // falsy.
  return (
    <View style={styles.container}>
      {isResult ? warning : null}
      {category && !rateCategoryLink ? (
        <QVLabel style={styles.category} variant="subtitle1" weight="semibold">
          {`${texts.category} ${category}`}
        </QVLabel>
      ) : null}
      {stages?.length ? (
        <RateChart
          amountUnit="$"
          amountValue={Math.round(totalAmount ?? 0)}
          category={category}
          categoryButtonUrl={rateCategoryLink ?? undefined}
          consumptionLimit={!isResult && isAbove && consumptionLimit}
          consumptionUnit="kWh"
          consumptionValue={totalUsage}
          rateStages={stages}
          showCategory
          showCategoryButton={Boolean(rateCategoryLink)}
          texts={texts}
          withoutAmountValue={isResult || totalAmount === undefined}
          withoutStages
        />
      ) : null}
      {stages?.length || isResult ? null : (
        <QVLabel style={styles.category} variant="title3" weight="semibold">
          {`${asLabel(formatNumberNoDecimals(totalUsage))} kWh`}
        </QVLabel>
      )}
      {isResult ? null : warning}
    </View>
  )
}

const styles = StyleSheet.create({
  container: { gap: 8 },
  category: { textAlign: 'center' },
})
