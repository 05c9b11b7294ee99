/*
 * Presents the finished simulation in two cards: the first judges it against the reference period,
 * the second breaks the usage down into its parts. Both read the simulator context and pass the
 * figures to helpers in result, so the components here only choose texts, faces and colours.
 * Nothing is fetched or changed. A missing reference period counts as a consumption of 0 in both
 * cards.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { ConsumptionItem, SubsidyLevel } from '@app/components/billEstimate'
import { asLabel, formatMoneyNoZeros, formatNumberNoDecimals } from '@app/components/formatting'
import { QVAsset } from '@app/components/QVAsset'
import { TextTooltip } from '@app/components/TextTooltip'
import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { QVIcon, QVLabel, SeparatorBar, Surface } from '@kit'

import { SimulationChart } from '../SimulationChart'
import { useSimulatorContext } from '../SimulatorContext'
import { type ConsumptionStats, getConsumptions, getConsumptionStats, getSimulationItems } from './result'

/**
 * Used for both the height and the width, so the face stays square.
 */
const FACE_SIZE = 32

/**
 * The caller renders this only when an amount is known, so amount needs no check for undefined
 * here.
 */
function EstimatedAmount({ amount }: { amount: number }) {
  return (
    <View style={styles.row}>
      <View style={styles.fill}>
        <QVLabel colorTheme="gray">{t('ConsumptionSimulator:estimatedMonthlyAmount')}</QVLabel>
        <QVLabel variant="title2" weight="semibold">
          {asLabel(formatMoneyNoZeros(amount))}
        </QVLabel>
      </View>
      <TextTooltip
        accessibilityLabel={t('ConsumptionSimulator:amountHelp')}
        text={t('ConsumptionSimulator:resultsAmountTooltip')}
      >
        <QVIcon color={AppTheme.consumptionSimulator.applianceLoad.tooltipColor} name="IconHelp" size={24} />
      </TextTooltip>
    </View>
  )
}

/** The outcome in a sentence and a face. */
function Outcome({ consumption, positiveSimulation, type }: ConsumptionStats) {
  // positiveSimulation picks between a smile in the success colour and a sad face in the error
  // colour. The const assertions keep the names as literal types, which the asset name below is
  // put together from, for example asset-ConsumptionSimulator-smile.
  const change = positiveSimulation
    ? ({ face: 'smile', colorTheme: 'success' } as const)
    : ({ face: 'sad', colorTheme: 'error' } as const)
  // A falsy consumption outranks positiveSimulation: with no change to report, the face is neutral
  // and the sentence says that consumption isn't affected. The face and the sentence test the same
  // value, so they can't disagree.
  const { colorTheme, face } = consumption ? change : ({ face: 'neutral', colorTheme: 'warning' } as const)
  return (
    <View style={styles.row}>
      <QVAsset height={FACE_SIZE} name={`asset-ConsumptionSimulator-${face}`} width={FACE_SIZE} />
      <QVLabel colorTheme={colorTheme} style={styles.fill} weight="semibold">
        {consumption
          ? t('ConsumptionSimulator:consumptionPercentage', { type, consumption })
          : t('ConsumptionSimulator:consumptionNotAffected')}
      </QVLabel>
    </View>
  )
}

function ResultsCard() {
  const { rates, selectedPeriod, totalAmount, totalUsage } = useSimulatorContext()
  // The same fallback to 0 is used in SimulationTotal. Keep the two alike, or the cards would
  // start from different references.
  const reference = selectedPeriod?.consumption ?? 0
  // Computed once, as Outcome and the comparison items both rely on positiveSimulation. That way
  // the face and the rows below it judge the change alike.
  const stats = getConsumptionStats(reference, totalUsage)

  // The amount is dropped, together with its separator, only when it is undefined. The check is
  // not a truth test, so an amount of 0 is still shown. The chart gets isResult, which puts its
  // warning first and keeps it from repeating the amount.
  return (
    <Surface elevation={1} style={styles.card}>
      <QVLabel variant="subtitle1" weight="semibold">
        {t('ConsumptionSimulator:simulationResultTitle')}
      </QVLabel>
      <SeparatorBar />
      {UtilityConfiguration.consumptionSimulator.simulationDisclaimer.enabled ? (
        <View style={[styles.disclaimer, { backgroundColor: AppColors.semanticWarning01 }]}>
          <QVLabel colorTheme="warning" style={styles.centred} variant="small">
            {t('ConsumptionSimulator:disclaimer')}
          </QVLabel>
        </View>
      ) : null}
      {totalAmount === undefined ? null : (
        <>
          <EstimatedAmount amount={totalAmount} />
          <SeparatorBar />
        </>
      )}
      <Outcome {...stats} />
      {getSimulationItems(reference, totalUsage, stats.positiveSimulation).map((item) => (
        <ConsumptionItem key={item.id} item={item} />
      ))}
      <SeparatorBar />
      <SimulationChart isResult />
      {rates.subsidyLevel ? <SubsidyLevel level={rates.subsidyLevel} /> : null}
    </Surface>
  )
}

function SimulationTotal() {
  // The total is the same totalUsage that the first card uses, while the rows under it come from
  // getConsumptions, given the reference and the categories.
  const { categories, selectedPeriod, totalUsage } = useSimulatorContext()
  // Each row is keyed by its label, so getConsumptions must not return the same label twice.
  // Values below zero are set in the accent colour, which makes them stand out from the others.
  return (
    <Surface elevation={1} style={styles.card}>
      <QVLabel variant="subtitle1" weight="semibold">
        {t('ConsumptionSimulator:simulationTotal')}
      </QVLabel>
      <SeparatorBar />
      <View>
        <QVLabel colorTheme="gray">{t('ConsumptionSimulator:estimatedMonthlyConsumption')}</QVLabel>
        <QVLabel variant="title2" weight="semibold">
          {`${asLabel(formatNumberNoDecimals(totalUsage))} kWh`}
        </QVLabel>
      </View>
      <View style={[styles.list, { backgroundColor: AppColors.light03 }]}>
        {getConsumptions(selectedPeriod?.consumption ?? 0, categories).map(({ label, unit, value }) => (
          <View key={label} style={styles.entry}>
            <QVLabel style={styles.label}>{label}</QVLabel>
            <QVLabel colorTheme={value < 0 ? 'accent' : 'dark'} weight="semibold">
              {`${asLabel(formatNumberNoDecimals(value))} ${unit}`}
            </QVLabel>
          </View>
        ))}
      </View>
    </Surface>
  )
}

/** The simulated month: what it would cost, and how it compares. */
export function Estimation() {
  const { bottom } = useSafeAreaInsets()
  // The bottom inset is added to the padding, so an inset of 34 gives 34 + 24 = 58 and the last
  // card can scroll clear of the screen's edge.
  return (
    <ScrollView bounces={false} contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }]}>
      <ResultsCard />
      <SimulationTotal />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 16, padding: 16 },
  card: { gap: 16, padding: 16, borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  fill: { flex: 1 },
  disclaimer: { padding: 8, borderRadius: 4 },
  centred: { textAlign: 'center' },
  list: { gap: 12, padding: 12, borderRadius: 8 },
  entry: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
  label: { maxWidth: '60%' },
})
