/*
 * Shows the billed periods of the current account as a bar chart, with a drawer for the touched
 * bar, unless the account has a smart meter or is premium, in which case SmartMeterHistory takes
 * over. An effect asks the store for the periods and useBilledPeriods reads them back. The chosen
 * data type decides how they become chart bars, and the key of the touched bar leads back to its
 * period for the drawer. Chart and legend draw on the same gradients.
 */
import { type RouteProp, useRoute } from '@react-navigation/native'
import { type ReactNode, useEffect, useMemo, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import Svg, { Line, Rect } from 'react-native-svg'

import {
  type DataTypeOption,
  dataTypeOptions,
  getCarbonFootprintAnnualValues,
  processChartData,
  processLinearData,
  TAB_NOT_FOUND,
} from '@app/components/charts/billedPeriods'
import { NoAccounts } from '@app/components/accounts/NoAccounts'
import { DataTypeToggle } from '@app/components/charts/DataTypeToggle'
import { generateGradients } from '@app/components/charts/functions'
import { useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { useOwnFills } from '@app/components/charts/useOwnFills'
import { StackedBarChart } from '@app/components/charts/StackedBarChart'
import { DrawerTitle } from '@app/components/DrawerTitle'
import { useSmartFeatures } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppParamList } from '@app/navigation/params'
import { METRIC_UNITS, METRICS } from '@app/services/consumptionTypes'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLabel, QVLoading, QVRoundView } from '@kit'
import { QVDetailDrawer } from '@kit/QVDetailDrawer'

import { DrawerContent } from './DrawerContent'
import { SmartMeterHistory } from './SmartMeter'

const { hideLabels, hideTangent, hideCarbonFootprint } = UtilityConfiguration.consumptionHistory.parameters
/**
 * Three options still do without the selector; a fourth turns it on.
 */
const MOST_OPTIONS_IN_VIEW = 3

function barGradients(scope: string) {
  const { simpleBarInit, simpleBarEnd, prevSimpleBarInit, prevSimpleBarEnd } = AppColors.NoSmartConsumption
  return generateGradients(scope, simpleBarInit, simpleBarEnd, prevSimpleBarInit, prevSimpleBarEnd)
}

/**
 * The side of a swatch in the legend. The dashed line depends on it: with dashes of 8 and gaps of
 * 6 from x = -2, the visible parts are 0 to 6 and 12 to 18, two equal dashes at the edges. Another
 * size needs other numbers there, and y = 9 is its middle.
 */
const SWATCH = 18

/** The colour, or the line, under which the chart shows something. */
function Indicator({ fill, line = false, children }: { fill?: string; line?: boolean; children: ReactNode }) {
  // The gradient definitions are drawn inside this swatch's own Svg, and toOwn turns the given
  // fill into one that goes with them. The line uses its colour as it comes.
  const { definitions, toOwn } = useOwnFills(barGradients)
  return (
    <View style={styles.legendEntry}>
      <Svg height={SWATCH} width={SWATCH}>
        {definitions}
        {line ? (
          <Line stroke={fill} strokeDasharray="8,6" strokeWidth={2} x1={-2} x2={SWATCH} y1={9} y2={9} />
        ) : (
          <Rect fill={toOwn(fill)} height={SWATCH} rx={2} width={SWATCH} />
        )}
      </Svg>
      <QVLabel variant="small">{children}</QVLabel>
    </View>
  )
}

/**
 * The entries for exceeded and hired power appear only with the power chart, and the one for
 * exceeded power only when hideLabels is set as well.
 */
function Legend({ isPower }: { isPower: boolean }) {
  const colors = AppColors.NoSmartConsumption
  return (
    <View style={styles.legend}>
      <Indicator fill={colors.prevSimpleBar}>{t('Graphics:prevYear')}</Indicator>
      <Indicator fill={colors.simpleBar}>{t('Graphics:currentYear')}</Indicator>
      {isPower && hideLabels ? (
        <Indicator fill={colors.exceeded_power}>{t('Graphics:exceededPower')}</Indicator>
      ) : null}
      {isPower ? (
        <Indicator line fill={colors.linearData}>
          {t('Graphics:detail_last_hired_power')}
        </Indicator>
      ) : null}
    </View>
  )
}

const Description = () => <QVLabel colorTheme="gray">{t('Graphics:description')}</QVLabel>

/** One bar for each billing period of the current account, and the details of the one that is touched. */
function BilledHistory({ initialTab }: { initialTab?: string }) {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { loadingGetAccount, loadingAccountDetails } = useAppSelector((state) => state.account)
  const { periods, error, isAskedFor, loading } = useBilledPeriods()
  const coefficients = useAppSelector((state) => state.utility.configuration?.carbon_footprint)
  // The hook comes before the setting so that || can't skip it: hooks have to run on each render,
  // in the same order.
  const hidesCarbon = !useSmartFeatures() || hideCarbonFootprint

  const accountId = account?.id
  // Depends on the id and not on the account object, so an update of the same account doesn't ask
  // for its periods again.
  useEffect(() => {
    if (accountId !== undefined) void dispatch(accountActions.getPeriods())
  }, [accountId, dispatch])

  const chartType = account?.chart_type
  // The memo is more than a saving. A choice is compared with this very array by identity, so a
  // new array on each render would discard each choice at once.
  const options = useMemo(
    () => dataTypeOptions(chartType, hideTangent, hidesCarbon),
    [chartType, hidesCarbon],
  )
  // Without an initial tab the first option is taken. An id that no option has makes findIndex
  // give -1, and the comparison with TAB_NOT_FOUND on the next line then falls back to the first
  // option too.
  const index = initialTab ? options.findIndex(({ id }) => id === initialTab) : 0
  const initialOption = options[index === TAB_NOT_FOUND ? 0 : index]
  // A choice counts for the options among which it was made.
  const [choice, setChoice] = useState<{ option: DataTypeOption; among: DataTypeOption[]; from?: string }>()
  // A choice lapses when the options are rebuilt, as with another chart type, or when the screen
  // is given a different initial tab. It stays in the state but is ignored, and the initial option
  // applies in the same render.
  const isStanding = choice?.among === options && choice.from === initialTab
  const selected = isStanding ? choice.option : initialOption

  const [selectedBar, setSelectedBar] = useState<string>()
  // A reversed copy, so the array from the hook keeps its order.
  const oldestFirst = periods.toReversed()
  const isCarbon = selected?.id === METRICS.CARBON_FOOTPRINT
  const chartData = processChartData(oldestFirst, selected?.type ?? '', isCarbon)
  // Looked up afresh in the current data on each render. If the periods change and the key is
  // gone, bar is undefined and the drawer closes by itself.
  const bar = chartData.find(({ key }) => key === selectedBar)
  // The bar's key has to equal the period as it is stored, since the comparison is strict. A
  // period without concepts gives undefined, for which the drawer has a default.
  const concepts = oldestFirst
    .find(({ period }) => period === bar?.key)
    ?.concepts?.map(({ concept, amount }) => ({ type: String(concept), value: amount }))
  const periodTitle = `Período ${bar?.label ?? ''}`

  // Clearing the key is enough to close the drawer, as its visibility and contents follow from
  // bar. The chosen data type stays.
  const close = () => setSelectedBar(undefined)
  // The effect that asks for the periods runs after the first render. Until then nothing is
  // loading and the list may be empty, so an account whose periods haven't been asked for counts
  // as loading; otherwise the message for no results would flash up.
  const isLoading = Boolean(loading || loadingGetAccount || loadingAccountDetails || (account && !isAskedFor))
  // Has to stay below all hooks of this component, since a return above one of them would change
  // their number between renders. While an account is still loading, the loading view is shown
  // instead of this message.
  if (!account && !isLoading) return <NoAccounts message={t('Graphics:messageNoAccounts')} />

  return (
    <>
      <QVLoading loading={isLoading} style={styles.loading}>
        <NoResultsWrapper
          error={error || chartData.length === 0}
          message={error ?? undefined}
          onRefresh={error ? () => void dispatch(accountActions.getPeriods()) : undefined}
        >
          <View style={styles.content}>
            <DataTypeToggle
              options={options}
              selected={selected}
              withSelector={options.length > MOST_OPTIONS_IN_VIEW}
              onPress={(option) => setChoice({ option, among: options, from: initialTab })}
            />
            <ScrollView contentContainerStyle={styles.scroll}>
              {hideLabels ? null : (
                <View style={styles.titles}>
                  <QVLabel variant="title3" weight="semibold">
                    {selected?.title}
                  </QVLabel>
                  <Description />
                </View>
              )}
              <StackedBarChart
                barWidth={35}
                chartData={chartData}
                chartType={selected?.type}
                generateGradients={barGradients}
                linearChartData={processLinearData(oldestFirst)}
                linearDataColor={AppColors.NoSmartConsumption.linearData}
                selectedBar={bar?.key}
                unit={METRIC_UNITS[selected?.id ?? ''] ?? ' '}
                xAxisColor={AppColors.dark05}
                onBarPress={setSelectedBar}
              />
              <QVLabel style={styles.caption} variant="small">
                {t('Graphics:period')}
              </QVLabel>
              <Legend isPower={selected?.type === METRICS.POWER} />
              {hideLabels ? <Description /> : null}
            </ScrollView>
          </View>
        </NoResultsWrapper>
      </QVLoading>
      <QVDetailDrawer
        header={<DrawerTitle title={periodTitle} />}
        ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
        visible={Boolean(bar)}
        width="100%"
        onClose={close}
      >
        {bar ? (
          <DrawerContent
            carbonFootprintAnnualValue={getCarbonFootprintAnnualValues(oldestFirst)}
            carbonFootprintCoefficients={coefficients}
            concepts={concepts}
            finalDate={bar.finalDate}
            hiredPower={{ value: bar.purchased_power }}
            initialDate={bar.initialDate}
            period={bar}
            periodTitle={periodTitle}
            type={selected?.id ?? ''}
          />
        ) : null}
      </QVDetailDrawer>
    </>
  )
}

/** What the account's smart meter measured, or else what was billed. */
export function DefaultConsumptionHistory() {
  const { params } = useRoute<RouteProp<AppParamList, 'ConsumptionHistory'>>()
  const account = useAppSelector((state) => state.account.currentAccount)
  // BilledHistory is a component of its own, so its hooks, and with them the request for the
  // billed periods, don't run for these accounts.
  if (account?.smart_meter || account?.premium) return <SmartMeterHistory />

  const history = <BilledHistory initialTab={params?.initialTab} />
  return hideLabels ? <QVRoundView>{history}</QVRoundView> : <View style={styles.plain}>{history}</View>
}

const styles = StyleSheet.create({
  plain: { flex: 1, paddingTop: 20, backgroundColor: AppColors.white },
  loading: { flex: 1 },
  content: { flex: 1, paddingHorizontal: 15 },
  scroll: { paddingTop: 20, paddingBottom: 32 },
  titles: { gap: 4, marginBottom: 12 },
  caption: { textAlign: 'center', marginTop: -24 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, paddingVertical: 16 },
  legendEntry: { flexDirection: 'row', alignItems: 'center', gap: 8 },
})
