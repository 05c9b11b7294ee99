/*
 * Asks for a projection from the meter's last reading and the one passed in the route, then shows
 * the period's chart, a card for each settlement and the details of the selected one. The last
 * reading comes from the store, where the meter data has to be already. An unusable reading, a
 * missing account or a failed request leads back to the previous screen. Leaving, by whatever
 * route, offers the survey and clears the projection and the reading form from the store, so the
 * next visit starts afresh.
 */
import dayjs from 'dayjs'
import { useEffect, useEffectEvent, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { destroy } from 'redux-form'

import { PeriodChartDetail } from '@app/components/charts/PeriodChartDetail'
import { AccountHeader, CONSUMPTION_PROJECTION } from '@app/components/meterReading'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { PROJECTED_CONSUMPTION_FINISHED_FLOW } from '@app/config/constants'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import { analyticsEvents, eventMultitracking, GOOGLE_ANALYTICS } from '@app/services/analytics'
import { BIMESTRAL_SPAN, FORMAT_DATE, METRICS } from '@app/services/consumptionTypes'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as snackbar } from '@app/store/snackbar/actions'
import { actionCreators as surveyActions } from '@app/store/survey/actions'
import { handleLabel } from '@common/collections'
import { QVLabel, QVLoading } from '@kit'

import { getFormattedMonth, getPeriodTitle, readProjection } from '@app/components/charts/projectedAmounts'
import { DateRange, SettlementCard } from './SettlementCard'
import { SettlementDetail } from './SettlementDetail'

/**
 * Interface merging adds this route to the shared parameter map, which is what lets the screen's
 * props and its route parameters be typed by name.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** The digits that the customer has read. */
    ConsumptionProjectionResult: { meterReading: string }
  }
}

const { bimestralProjection, estimatedBillingCost, periodSpan, showPeriodTitle } =
  UtilityConfiguration.consumptionProjection
/**
 * Decides on the date row above the chart, the heading over the bills and, together with the
 * tenant's switch, the bimester form of the chart.
 */
const isBimestral = periodSpan === BIMESTRAL_SPAN

/** What the running period will come to, in energy and in money. */
export function ConsumptionProjectionResult({
  navigation,
  route: { params },
}: ScreenProps<'ConsumptionProjectionResult'>) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  // The projection and its error belong to the store and can outlast a visit, which is why they
  // are only relied on once this visit's request has been answered.
  const { consumptionProjection, consumptionProjectionError, meterInfo } = useAppSelector(
    (state) => state.consumption,
  )
  // A new meter has no earlier reading.
  const { last_reading = 0, last_reading_at = '' } = meterInfo.meter?.records_to_read?.[0] ?? {}
  // Leading zeros do no harm: "00123" gives 123. An empty text gives NaN, which the effect below
  // turns away.
  const reading = Number.parseInt(params.meterReading, 10)

  const [hasAnswer, setHasAnswer] = useState(false)
  // The dependencies taken from the meter are plain values, so a new but equal meter object
  // doesn't send the request again. A change in the account or in one of the readings does.
  useEffect(() => {
    // Checked before the request, as neither value can be left out of it. The loader is still up
    // at this point, since no answer will come.
    if (accountId === undefined || Number.isNaN(reading)) {
      dispatch(snackbar.displayError(t('Graphics:errorMessage')))
      navigation.goBack()
      return
    }
    // Resolving only marks that there is an answer; whether it is a good one is decided from the
    // error in the store.
    void dispatch(
      consumptionActions.getConsumptionProjection(accountId, last_reading, last_reading_at, reading),
    ).then(() => setHasAnswer(true))
  }, [accountId, dispatch, last_reading, last_reading_at, navigation, reading])

  // Without the first half, an error left by an earlier projection would close the screen before
  // this one had been answered.
  const hasFailed = hasAnswer && Boolean(consumptionProjectionError)
  // Goes back from an effect, because navigating isn't allowed while rendering. The loader covers
  // the screen until then.
  useEffect(() => {
    if (hasFailed) navigation.goBack()
  }, [hasFailed, navigation])

  useEffect(() => {
    // Sent once per mount, when the screen opens, and so without waiting for the result.
    eventMultitracking(analyticsEvents.CONSUMPTION_PROJECTION_EVENT, {
      [GOOGLE_ANALYTICS]: { label: handleLabel('Calculo de proyección', true) },
    })
  }, [])
  // An effect event sees the values of the latest render. The cleanup below can thus run just once
  // and still pass the current account id to the survey, not the one from the first render.
  const finish = useEffectEvent(() => {
    const surveyData = { name: PROJECTED_CONSUMPTION_FINISHED_FLOW }
    void dispatch(surveyActions.showSurvey({ surveyData, accountId }))
    dispatch(consumptionActions.cleanConsumptionProjectionContext())
    dispatch(destroy(CONSUMPTION_PROJECTION))
  })
  // The effect does nothing on mount and only returns a cleanup. With dependencies, the cleanup
  // would also run on each change and wipe the projection while it is being shown.
  useEffect(() => () => finish(), [])

  // Starts with the first bill, so its details are visible before anything has been pressed.
  const [selectedIndex, setSelectedIndex] = useState(0)
  // The rest pattern gathers the remaining figures, all for the whole period: accumulated,
  // projected, target and last consumption. They go to the chart, the cards and the comparison.
  const { current, settlements, ...energy } = readProjection(consumptionProjection, periodSpan)
  // Undefined when there are no settlements, in which case the details are left out.
  const selected = settlements[selectedIndex]
  // With a single bill the card gets no press handler and the heading over the details is dropped,
  // but the details themselves are still shown.
  const count = settlements.length

  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      <AccountHeader />
      <QVLoading loading={!hasAnswer || hasFailed} style={styles.screen}>
        <NoResultsWrapper error={!current}>
          <ScrollView bounces={false} contentContainerStyle={styles.content}>
            <View style={[styles.warning, { backgroundColor: AppColors.warning10 }]}>
              <QVLabel colorTheme="warning">{t('ConsumptionProjection:resultsWarning')}</QVLabel>
            </View>
            <QVLabel variant="title3" weight="semibold">
              {t('ConsumptionProjection:nextConsumptionProjection')}
            </QVLabel>
            {current && isBimestral ? <DateRange {...current} /> : null}
            {current ? (
              <PeriodChartDetail
                withoutGoToDetail
                accumulatedValue={energy.accumulated ?? 0}
                bimesterNumber={current.period}
                bimesterYear={current.year}
                consumptionTarget={energy.target}
                // The meter has been read today.
                currentPeriod={{ ...current, days: [{ day: dayjs().format(FORMAT_DATE) }] }}
                // A month is no bimester, whatever the tenant has left switched on.
                isBimesterProjection={bimestralProjection.enabled && isBimestral}
                periodSpan={periodSpan}
                periodTitle={showPeriodTitle.enabled ? getPeriodTitle(current.end_date) : ''}
                projectedValue={energy.projected ?? 0}
                type={METRICS.ENERGY}
              />
            ) : null}
            {count > 0 ? (
              <View>
                <QVLabel variant="title3" weight="semibold">
                  {t(isBimestral ? 'ConsumptionProjection:bimesterBilling' : 'ConsumptionProjection:billing')}
                </QVLabel>
                <QVLabel colorTheme="gray">{t('ProjectionHistory:accordingToConsumptionProjection')}</QVLabel>
              </View>
            ) : null}
            {settlements.map((settlement, index) => (
              <SettlementCard
                key={settlement.start_date ?? index}
                count={count}
                number={index + 1}
                periodEnergy={energy.projected}
                selected={index === selectedIndex}
                settlement={settlement}
                showsAmount={estimatedBillingCost.enabled}
                onPress={count > 1 ? () => setSelectedIndex(index) : undefined}
              />
            ))}
            {selected && count > 1 ? (
              <View>
                <QVLabel variant="title3" weight="semibold">
                  {t('ConsumptionProjection:settlementBillingDetail', {
                    number: selectedIndex + 1,
                    total: count,
                    month: getFormattedMonth(selected.start_date),
                  })}
                </QVLabel>
                <QVLabel colorTheme="gray">{t('ConsumptionProjection:settlementSelection')}</QVLabel>
              </View>
            ) : null}
            {selected ? (
              <SettlementDetail lastConsumption={energy.lastConsumption} settlement={selected} />
            ) : null}
          </ScrollView>
        </NoResultsWrapper>
      </QVLoading>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 20, padding: 16, paddingBottom: 32 },
  warning: { padding: 16, borderRadius: 8 },
})
