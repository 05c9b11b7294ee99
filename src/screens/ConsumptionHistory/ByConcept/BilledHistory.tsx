/*
 * Draws the billed periods as one chart for the chosen graph, with a toggle between graphs, a
 * legend, and a sheet with the details of a pressed period. An effect asks for the periods
 * whenever the account or the service point changes, and the hook hands back what the store then
 * holds. Which graph and which period are on show is derived in each render from small pieces of
 * state, an id and a period's text, so that both follow new data and new conditions without being
 * reset.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { NoAccounts } from '@app/components/accounts/NoAccounts'
import { ConceptChart } from '@app/components/charts/ConceptChart'
import { Legend, LineSwatch } from '@app/components/charts/ConceptChart/Legend'
import { BarSwatch, YEAR_FILLS, yearGradients } from '@app/components/charts/ConceptChart/yearFills'
import { DataTypeToggle } from '@app/components/charts/DataTypeToggle'
import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { useConditions } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { ConsumptionGraphConfig } from '@app/config/types'
import { t } from '@app/i18n'
import { METRIC_UNITS, METRICS } from '@app/services/consumptionTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { formatPeriod } from '@common/collections'
import { QVBottomSheet, QVLabel, QVLoading } from '@kit'

import { getLines, getNewestYear, getPositions, getSeriesColor, isSeries } from './graphs'
import { PeriodDetails } from './PeriodDetails'

const { graphs } = UtilityConfiguration.consumptionHistory.parameters
const { carbonFootprint } = UtilityConfiguration.consumption.parameters
const { periodsAmount } = UtilityConfiguration.consumptionIndicators.parameters
const BAR_WIDTH = 25
const HEIGHT = 300
const MOST_GRAPHS_IN_VIEW = 3

/**
 * A series graph is explained by the first group of its bars, each coloured by its index in that
 * group; another graph gets two fixed entries, last year and this one. The lines come after, all
 * with the same dashed swatch, so their labels alone tell them apart.
 */
function getLegend(graph: ConsumptionGraphConfig) {
  const colors = isSeries(graph)
    ? (graph.bars[0] ?? []).map(({ label }, index) => ({ label, fill: getSeriesColor(index) }))
    : [
        { label: t('Graphics:prevYear'), fill: YEAR_FILLS.last },
        { label: t('Graphics:currentYear'), fill: YEAR_FILLS.current },
      ]
  return [
    ...colors.map(({ label, fill }) => ({ label, swatch: <BarSwatch fill={fill} /> })),
    ...(graph.lines ?? []).map(({ label }) => ({
      label,
      swatch: <LineSwatch isDashed color={AppColors.actionNeutral03} />,
    })),
  ]
}

/** Links name a graph by its unit, or by what it measures. */
const toUnit = (tab = '') =>
  tab === METRICS.CARBON_FOOTPRINT ? carbonFootprint.concept.unit_of_measure : (METRIC_UNITS[tab] ?? tab)

/**
 * Both may change while the screen is mounted: a new point loads the periods again, a new tab sets
 * aside the customer's choice of graph.
 */
type Props = {
  /** The graph to show first. */
  initialTab?: string
  /** One of the points of a collective account; without it, all of them together. */
  servicePoint?: string | null
}

/** What was billed in each period, by the concept that the customer chooses. */
export function BilledHistory({ initialTab, servicePoint = null }: Props) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { periods: newestFirst, error, isAskedFor, loading } = useBilledPeriods()
  // toReversed makes a copy, so the array from the hook keeps its order; getNewestYear below is
  // still given that one. The chart reports a press as an index into this reversed list, so its
  // positions and the lookup in onPress must both use it.
  const periods = newestFirst.toReversed()

  // For the retry after an error. The effect below repeats the request instead of calling this
  // function, which is new in each render and as a dependency would run the effect every time. The
  // number of periods is passed for a single service point only.
  const load = () =>
    dispatch(accountActions.getPeriods(servicePoint ? periodsAmount : undefined, { servicePoint }))
  useEffect(() => {
    if (accountId !== undefined)
      void dispatch(accountActions.getPeriods(servicePoint ? periodsAmount : undefined, { servicePoint }))
  }, [accountId, dispatch, servicePoint])

  // The label doubles as the id, so two graphs with the same label could not be chosen apart: the
  // search by id stops at the first.
  const options = useConditions(graphs).map((graph) => ({ ...graph, id: graph.label }))
  // A choice counts until a link asks for another graph.
  const [choice, setChoice] = useState<{ id: string; from?: string }>()
  // If a graph was chosen while initialTab was undefined and a link then brings a tab, the two no
  // longer match and the link decides. An id that the conditions have removed finds nothing and
  // falls through in the same way.
  const chosen = choice?.from === initialTab ? options.find(({ id }) => id === choice?.id) : undefined
  // The customer's choice goes first, then the first graph with the unit the link asks for, then
  // the first of all. It is undefined only when no graph is on offer.
  const selected =
    chosen ?? options.find(({ unit_of_measure }) => unit_of_measure === toUnit(initialTab)) ?? options[0]

  const [openPeriod, setOpenPeriod] = useState<string>()
  // The period is looked up by its text in the current list, so after a reload the sheet shows the
  // new record, or closes if the period is gone.
  const period = periods.find((one) => String(one.period) === openPeriod)
  const close = () => setOpenPeriod(undefined)

  // Having nothing to show and having failed share one wrapper, but only a failure passes on its
  // message and offers a retry.
  const hasNothing = !selected || periods.length === 0
  // This return has to stay below the hooks, which must run in the same order in each render.
  // While something is loading the missing account is not yet reported.
  if (accountId === undefined && !loading)
    return <NoAccounts message={t('Graphics:messageNoAccounts')} style={styles.fill} />

  return (
    <QVLoading loading={loading || !isAskedFor} style={styles.fill}>
      <NoResultsWrapper
        error={error || hasNothing}
        message={error ?? undefined}
        onRefresh={error ? () => void load() : undefined}
      >
        {selected ? (
          <View style={styles.content}>
            {options.length > 1 ? (
              <DataTypeToggle
                options={options}
                selected={selected}
                withSelector={options.length > MOST_GRAPHS_IN_VIEW}
                onPress={({ id }) => setChoice({ id, from: initialTab })}
              />
            ) : null}
            <ScrollView contentContainerStyle={styles.scroll} showsVerticalScrollIndicator={false}>
              <View style={styles.titles}>
                <QVLabel variant="title3" weight="medium">
                  {selected.label}
                </QVLabel>
                <QVLabel colorTheme="gray">{t('Graphics:description')}</QVLabel>
              </View>
              <ConceptChart
                barWidth={BAR_WIDTH}
                fills={yearGradients}
                height={HEIGHT}
                lines={getLines(periods, selected)}
                positions={getPositions(periods, selected, getNewestYear(newestFirst))}
                unit={selected.unit_of_measure}
                onPress={(index) => setOpenPeriod(String(periods[index]?.period))}
              />
              <QVLabel style={styles.caption} variant="small">
                {t('Graphics:period')}
              </QVLabel>
              <Legend entries={getLegend(selected)} />
            </ScrollView>
          </View>
        ) : null}
      </NoResultsWrapper>
      <QVBottomSheet
        adjustableHeight
        scrolleable
        title={formatPeriod(period?.period, '[Período] MM/YY')}
        visible={Boolean(period)}
        onClose={close}
      >
        {period && selected ? <PeriodDetails graph={selected} period={period} /> : null}
      </QVBottomSheet>
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  content: { flex: 1, paddingHorizontal: 16 },
  scroll: { gap: 16, paddingTop: 20, paddingBottom: 32 },
  titles: { gap: 4 },
  caption: { textAlign: 'center' },
})
