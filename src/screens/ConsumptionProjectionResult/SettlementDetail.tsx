/*
 * Explains one projected bill in two cards that work from the same projected energy. The first
 * places it among the rate stages, with a warning above the limit and the subsidy level; the
 * second sets it against the last period's consumption. Both get the same props and keep no state,
 * so choosing another bill just renders them anew.
 */
import { StyleSheet, View } from 'react-native'

import {
  ConsumptionItem,
  getCategory,
  isAboveLimit,
  SubsidyLevel,
  useRateStages,
  WarningLabel,
} from '@app/components/billEstimate'
import { asLabel, formatNumberNoDecimals } from '@app/components/formatting'
import { t } from '@app/i18n'
import type { PeriodConsumption } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, RateChart, SeparatorBar, Surface } from '@kit'

import { getProjectedEnergyAmount } from '@app/components/charts/projectedAmounts'

type Props = { settlement: PeriodConsumption; lastConsumption?: number }

/** The rate that the bill falls into. */
function StagesCard({ settlement }: Props) {
  // The stages, the limit and the subsidy level don't depend on the bill; only the energy below
  // differs from one settlement to the next.
  const { consumptionLimit, stages, subsidyLevel } = useRateStages()
  // A bill without projected energy is placed as 0 kWh, so the functions below get a number in
  // every case.
  const energy = getProjectedEnergyAmount(settlement) ?? 0
  const category = getCategory(stages, energy)
  // One of the two is enough to show the card. Stages alone are not: without a category or a
  // subsidy level, neither the chart nor the limit warning appears.
  if (!category && !subsidyLevel) return null

  return (
    <Surface style={styles.card}>
      {category ? (
        <>
          <QVLabel variant="subtitle1" weight="semibold">
            {`${t('ConsumptionSimulator:category')} ${category}`}
          </QVLabel>
          <SeparatorBar />
        </>
      ) : null}
      {isAboveLimit(energy, consumptionLimit) ? (
        <WarningLabel showLimitWarning consumptionLimit={consumptionLimit} totalConsumption={energy} />
      ) : null}
      {stages ? (
        <RateChart
          showCategory
          withoutAmountValue
          withoutStages
          category={category}
          consumptionUnit="kWh"
          consumptionValue={Math.round(energy)}
          rateStages={stages}
        />
      ) : null}
      {subsidyLevel ? <SubsidyLevel level={subsidyLevel} /> : null}
    </Surface>
  )
}

/** How the bill compares with the last one. */
function ComparisonCard({ settlement, lastConsumption }: Props) {
  // A signed fraction, not a percentage: -0.12 is written as 12 with "abajo" and a falling arrow,
  // 0.08 as 8 with "encima" and a rising one. The sign picks the word, the icon and the colour, so
  // the number itself is written without it.
  const { last_consumption_comparison: ratio } = settlement
  const isLower = (ratio ?? 0) < 0
  // A missing value is written as 0, so both rows are present even when there is no last period.
  const write = (value?: number) => asLabel(formatNumberNoDecimals(value ?? 0))
  // The ids serve as list keys; the unit is the same for both and is added when the rows are
  // drawn.
  const items = [
    {
      id: 0,
      Icon: 'asset-ConsumptionProjection-calendar',
      label: t('ConsumptionProjection:projection'),
      value: write(getProjectedEnergyAmount(settlement)),
    },
    {
      id: 1,
      Icon: 'asset-ConsumptionProjection-clock',
      label: t('ConsumptionProjection:lastPeriod'),
      value: write(lastConsumption),
    },
  ]

  // When the ratio is undefined only the sentence about it goes; the two figures stay and can
  // still be compared by eye.
  return (
    <Surface style={styles.card}>
      <QVLabel variant="subtitle1" weight="semibold">
        {t('ConsumptionProjection:consumptionComparison')}
      </QVLabel>
      <SeparatorBar />
      {ratio === undefined ? null : (
        <View style={styles.comparison}>
          <QVIcon
            colorTheme={isLower ? 'success' : 'error'}
            name={isLower ? 'IconTrendingDown' : 'IconTrendingUp'}
            size={24}
          />
          <QVLabel colorTheme={isLower ? 'success' : 'error'} style={styles.text} weight="medium">
            {t('ConsumptionProjection:consumptionPercentageComparison', {
              percentage: Math.round(Math.abs(ratio) * 100),
              type: isLower ? 'abajo' : 'encima',
            })}
          </QVLabel>
        </View>
      )}
      {items.map((item) => (
        <ConsumptionItem key={item.id} item={{ ...item, unit: 'kWh' }} />
      ))}
    </Surface>
  )
}

/** What is behind the projection of one bill. */
export const SettlementDetail = (props: Props) => (
  <>
    <StagesCard {...props} />
    <ComparisonCard {...props} />
  </>
)

/**
 * Shrinking lets a long sentence wrap beside the icon rather than run out of the row.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 16, borderRadius: 8 },
  comparison: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  text: { flexShrink: 1 },
})
