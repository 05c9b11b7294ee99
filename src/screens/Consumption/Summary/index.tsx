/*
 * Puts together the summary page from the billed periods of the account. The first period is taken
 * as the newest and becomes lastPeriod, from which the headline, the figures and the configured
 * sections read their values. An error clears lastPeriod, which takes those parts and the graph
 * off the page and leaves a message with a button to load again. Access to the history, the
 * assistant and the shortcuts don't depend on the periods. What the configuration lists passes
 * through useConditions before it is shown.
 */
import { useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, View } from 'react-native'

import { PemoSearch } from '@app/components/assistant'
import { openHistory } from '@app/components/charts/openHistory'
import { toConceptRecord } from '@app/components/charts/periodConcepts'
import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { useConditions } from '@app/components/hooks'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AnyNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch } from '@app/store/hooks'
import { QVButton, QVLabel } from '@kit'
import { formatPeriod } from '@common/collections'

import { CarbonFootprintSection } from './CarbonFootprintSection'
import { describeComparison } from './comparison'
import { ContrastSection } from './ContrastSection'
import { Graph } from './Graph'
import { KPICard } from './KPICard'
import { RateSection } from './RateSection'
import { ShortcutsSection } from './ShortcutsSection'
import { TouchableCard } from './TouchableCard'
import { readConcept } from './values'

const { carbonFootprint, contrast, graph, kpis, rate } = UtilityConfiguration.consumption.parameters
/**
 * The configuration may hold one concept or a list; flat makes a list of either.
 */
const CONCEPTS = [graph.concept].flat()
const { enabled: hasAssistant, parameters: assistant } = UtilityConfiguration.pemoChatbot
/**
 * Pairs the settings of each section with its component, so that conditions and the enabled flag
 * can be applied before anything is rendered. The order here is the order on the page.
 */
const SECTIONS = [
  { ...rate, Section: RateSection },
  { ...contrast, Section: ContrastSection },
  { ...carbonFootprint, Section: CarbonFootprintSection },
]

/** The last billed period of the current account, beside the others and beside the year before. */
export function Summary() {
  const dispatch = useAppDispatch()
  const navigation: AnyNavigation = useNavigation()
  const { periods, error } = useBilledPeriods()
  // The first concept that applies serves both the headline and the graph, so the two speak of the
  // same figure. If none applies there is no graph.
  const [concept] = useConditions(CONCEPTS)
  // Only the first entry that applies counts; if it is enabled, the card to the history goes away.
  const [disabling] = useConditions(UtilityConfiguration.temporalyDisabled)
  const applyingKpis = useConditions(kpis)
  const sections = useConditions(SECTIONS).filter(({ enabled }) => enabled)

  const [newest] = periods
  // The error is checked too, so that periods still at hand after a failed load aren't shown as
  // the latest.
  const lastPeriod = newest && !error ? toConceptRecord(newest) : undefined
  // The error goes first: without that check, missing periods could read as a year without
  // records. Both figures come from the same record, the second one by the before flag.
  const comparison = error
    ? t('Consumption:comparisonError')
    : describeComparison(
        readConcept(lastPeriod, concept).value,
        readConcept(lastPeriod, { ...concept, before: true }).value,
      )

  // The periods come newest first, so the graph takes its share from the front and only then turns
  // it around; the other way round it would get the oldest ones.
  return (
    <ScrollView bounces={false} contentContainerStyle={styles.page}>
      <View style={styles.title}>
        <QVLabel accessibilityRole="header" style={styles.centered} variant="title3" weight="medium">
          {comparison}
        </QVLabel>
        {lastPeriod ? (
          <QVLabel variant="small">{`${t('Consumption:lastPeriod')}${formatPeriod(newest?.period)}`}</QVLabel>
        ) : null}
        {error ? (
          <QVButton variant="text" onPress={() => void dispatch(accountActions.getPeriods())}>
            {t('WithoutData:update')}
          </QVButton>
        ) : null}
      </View>
      {hasAssistant && assistant.searchConsumptionEvolution.enabled ? (
        <PemoSearch navigateGoBack={ROUTES.Consumption} placeholder={t('Pemo:consumptionQuestion')} />
      ) : null}
      {lastPeriod && concept ? (
        <Graph concept={concept} periods={periods.slice(0, graph.periods).toReversed()} />
      ) : null}
      {disabling?.enabled ? null : (
        <TouchableCard description={t('Consumption:accessHistory')} onPress={() => openHistory(navigation)} />
      )}
      {lastPeriod && applyingKpis.length > 0 ? (
        <View style={styles.kpis}>
          {applyingKpis.map((kpi) => (
            <KPICard key={kpi.label} kpi={kpi} lastPeriod={lastPeriod} />
          ))}
        </View>
      ) : null}
      <ShortcutsSection />
      {lastPeriod
        ? sections.map(({ Section }) => <Section key={Section.name} lastPeriod={lastPeriod} />)
        : null}
    </ScrollView>
  )
}

/**
 * The wrap makes rows of the cards, whose own basis allows two in each.
 */
const styles = StyleSheet.create({
  page: { gap: 24, padding: 16, paddingBottom: 32 },
  title: { alignItems: 'center', gap: 4 },
  centered: { textAlign: 'center' },
  kpis: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
})
