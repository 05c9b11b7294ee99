/*
 * Loads the last billing periods of the current account, then the hourly history of the selected
 * one, and hands the merged result to the view of the chosen data type. The store holds what was
 * fetched, while the chosen type, granularity, period and day are local. Those choices are checked
 * against the loaded data on each render, so one that no longer fits falls back to a default
 * without being reset. History can be fetched once a selected period supplies its dates.
 */
import { useLayoutEffect, useMemo, useState } from 'react'
import { ScrollView } from 'react-native'

import { PemoSearch } from '@app/components/assistant'
import { DataTypeToggle } from '@app/components/charts/DataTypeToggle'
import { hasPeriodFinished, isFuturePeriod } from '@app/components/charts/functions'
import { GranularityToggle } from '@app/components/charts/GranularityToggle'
import { getDaysToShow, toPeriodOption } from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { type Granularity, HISTORY_GRAPHIC_GRANULARITY, METRICS } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading } from '@kit'

import { styles } from '../styles'
import { Balance } from './Balance'
import { Energy } from './Energy'
import { dataTypeOptions, isInvalidPeriodForRate, selectCurrentPeriod, withHistory } from './options'
import { Power } from './Power'

/**
 * The search parameter counts only if the assistant as a whole is enabled.
 */
const { enabled, parameters } = UtilityConfiguration.pemoChatbot
const hasAssistantSearch = enabled && parameters.searchConsumptionHistory.enabled
const { DAY, HOUR, PERIOD } = HISTORY_GRAPHIC_GRANULARITY

/** One billing period of a smart meter: by its days, and each day by its hours. */
export function Period() {
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const { history, historyError, historyLoading, lastPeriods, lastPeriodsError, lastPeriodsLoading } =
    useAppSelector((state) => state.consumption)
  const [dataType, setDataType] = useState<string>(METRICS.ENERGY)
  // What the user asked for. `shownGranularity` is what can be drawn now, and the two differ while
  // a day has no hours yet.
  const [granularity, setGranularity] = useState<Granularity>(PERIOD)

  const [accountId, rate] = [account?.id, account?.rate]
  const load = () => accountId !== undefined && void dispatch(actionCreators.getLastPeriods(accountId))
  // Before the first drawing, so that nothing is said to be missing that hasn't been asked for.
  useLayoutEffect(() => {
    if (accountId !== undefined) void dispatch(actionCreators.getLastPeriods(accountId))
  }, [accountId, dispatch])

  const isAmount = dataType === METRICS.BALANCE
  // For amounts, the finished periods of the excluded rates drop out. A period chosen before under
  // another type may thus be missing here; the choice is kept and counts again when the type
  // changes back.
  const periods = useMemo(
    () =>
      (lastPeriods ?? [])
        .filter((period) => !isAmount || !isInvalidPeriodForRate(rate, period))
        .map(toPeriodOption),
    [isAmount, lastPeriods, rate],
  )
  // A choice counts for the account and the periods among which it was made.
  const [chosenPeriod, setChosenPeriod] = useState<{ id: string; among: typeof lastPeriods }>()
  // Compared by reference: once the store holds another list, the earlier choice is ignored, even
  // if the same id occurs in it.
  const chosen =
    chosenPeriod?.among === lastPeriods ? periods.find(({ id }) => id === chosenPeriod?.id) : undefined
  // Undefined if nothing is chosen and no period contains today; `view` is then undefined too and
  // the message for no results is drawn.
  const selected = chosen ?? selectCurrentPeriod(periods)
  const isFuture = isFuturePeriod(selected)

  const { start_date, end_date } = selected ?? {}
  // Future periods have no history to ask for, and without an account or both dates there is no
  // range to send.
  const loadHistory = () => {
    if (accountId === undefined || !start_date || !end_date || isFuture) return
    void dispatch(actionCreators.getHistory(accountId, HOUR, start_date, end_date))
  }
  // `loadHistory` doesn't read `lastPeriods`. It is listed so that a reloaded list fetches the
  // hours again even when the dates stay the same.
  useLayoutEffect(loadHistory, [accountId, dispatch, end_date, isFuture, lastPeriods, start_date])

  // The store may still hold the history of the period seen before; `withHistory` leaves out days
  // beyond this period's dates.
  const period = selected && !isFuture ? withHistory(selected, history) : selected
  // The days of the last periods come without their hours.
  const days = getDaysToShow(period?.days)
  // An empty `hours` array doesn't count as measured.
  const firstMeasured = days.find(({ hours }) => hours?.length)
  const [chosenDay, setChosenDay] = useState<string>()
  // Without a measured day there is no day at all, whatever was chosen. Otherwise an unknown or
  // absent choice gives the first measured one.
  const day = firstMeasured && (days.find(({ id }) => id === chosenDay) ?? firstMeasured)
  const shownGranularity = day ? granularity : PERIOD

  // Days can also be opened while their hours are loading or have failed, so that the wait is seen
  // or the request repeated.
  const canOpenDays = Boolean(day || historyLoading || historyError)
  // DAY is stored even before there is a day to show. The period stays in view until the hours
  // arrive, and then the day opens without another tap.
  const changeGranularity = (chosen: Granularity) => {
    setGranularity(chosen)
    // What failed once is asked for again.
    if (chosen === DAY && !day && !historyLoading) loadHistory()
  }

  const options = dataTypeOptions(rate, selected)
  const view = period && {
    granularity: shownGranularity,
    period,
    currentDay: day,
    isFuturePeriod: isFuture,
    isPastPeriod: hasPeriodFinished(selected),
    onSelectDay: (id: string) => {
      if (!canOpenDays) return
      setChosenDay(id)
      changeGranularity(DAY)
    },
  }
  // A period whose days are known stays visible while its hours load; asking for a day, or having
  // no days, shows the wait.
  const isWaiting = historyLoading && (granularity === DAY || !days.length)
  // An error takes the place of the view when there are no days to draw. A future period isn't
  // requested, so an error left from another one is ignored.
  const hasFailed = Boolean(historyError) && !isFuture && !days.length

  // The missing view comes first because the others spread it. Energy and carbon footprint share
  // the last branch.
  const drawView = () => {
    if (!view) return <NoResultsWrapper error message={t('ConsumptionHistory:noResults')} />
    if (isAmount) return <Balance {...view} />
    if (dataType === METRICS.POWER) return <Power {...view} />
    return <Energy {...view} isCarbonFootprint={dataType === METRICS.CARBON_FOOTPRINT} />
  }

  return (
    <QVLoading loading={lastPeriodsLoading && !lastPeriods} style={styles.loading}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <DataTypeToggle
          options={options}
          selected={{ id: dataType }}
          onPress={({ id }) => {
            setDataType(id)
            // Amounts hide the granularity toggle, so each change of type starts again from the
            // whole period.
            setGranularity(PERIOD)
          }}
        />
        {hasAssistantSearch ? (
          <PemoSearch
            navigateGoBack={ROUTES.ConsumptionHistory}
            placeholder={t('Pemo:consumptionQuestion')}
          />
        ) : null}
        <NoResultsWrapper
          error={!lastPeriods?.length}
          message={lastPeriodsError ?? undefined}
          onRefresh={lastPeriodsError ? load : undefined}
        >
          <GranularityToggle
            hideGranularityToggle={isAmount || isFuture}
            selectedGranularity={shownGranularity}
            selectorOptions={[
              {
                granularity: PERIOD,
                options: periods,
                selectedValue: selected?.id,
                onChange: (id) => {
                  setChosenPeriod({ id, among: lastPeriods })
                  // Drops a wish for DAY that couldn't be shown, so the new period doesn't jump to
                  // its hours. If a day is open, DAY stays.
                  setGranularity(shownGranularity)
                },
                Icon: 'IconCalendarEvent',
                actionLabel: 'Ver el período',
                placeholder: 'Elegí un período',
              },
              {
                granularity: DAY,
                options: canOpenDays ? days : [],
                selectedValue: day?.id,
                onChange: setChosenDay,
                Icon: 'IconClock',
                actionLabel: 'Ver un día por horas',
                placeholder: 'Elegí un día',
              },
            ]}
            onChangeGranularity={changeGranularity}
          />
          <QVLoading preventUnmount loading={isWaiting} style={styles.loading}>
            <NoResultsWrapper
              error={hasFailed && !isAmount}
              message={historyError ?? undefined}
              onRefresh={loadHistory}
            >
              {drawView()}
            </NoResultsWrapper>
          </QVLoading>
        </NoResultsWrapper>
      </ScrollView>
    </QVLoading>
  )
}
