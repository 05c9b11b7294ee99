/*
 * Loads twelve periods by day for the current account and shows them in tabs, adding the hours of
 * a single period once it is opened. The selection is kept here and passed down, and each change
 * comes back through select, which stores it and decides whether hours have to be fetched. Both
 * requests fill the same history in the store.
 */
import { useEffect, useState } from 'react'

import { UtilityConfiguration } from '@app/config'
import type { HistoryTabConfig } from '@app/config/types'
import { HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { getPastPeriods, type Selection } from './selection'
import { SmartTab } from './SmartTab'

const { DAY, HOUR, YEAR } = HISTORY_GRAPHIC_GRANULARITY
const PERIODS = 12

/** The periods of the last year. The hours of a period are asked for when it is opened, and again until they have come. */
export function GranularConsumptionHistory() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { smartConsumptionHistory, smartConsumptionHistoryError, smartConsumptionHistoryLoading } =
    useAppSelector((state) => state.consumption)
  const [selection, setSelection] = useState<Selection>({})

  const load = () => void dispatch(actionCreators.getSmartConsumptionHistory(DAY, PERIODS))
  useEffect(() => {
    if (accountId !== undefined) void dispatch(actionCreators.getSmartConsumptionHistory(DAY, PERIODS))
  }, [accountId, dispatch])

  const select = (chosen: Selection, { granularity: offered }: HistoryTabConfig) => {
    setSelection(chosen)
    const { granularity, period: opened } = chosen
    // One day with at least one hour is enough for the period to count as loaded.
    const hasHours = smartConsumptionHistory.some(
      ({ period, days }) => period === opened && days?.some(({ hours }) => hours?.length),
    )
    // A selection by year needs no hours, and neither does a tab that does not offer days. The
    // request names the opened period instead of a number of periods.
    if (opened && granularity !== YEAR && offered.includes(DAY) && !hasHours)
      void dispatch(actionCreators.getSmartConsumptionHistory(HOUR, null, [opened]))
  }

  return (
    <SmartTab
      configured={UtilityConfiguration.smartConsumptionHistory.tabs}
      error={smartConsumptionHistoryError}
      loading={smartConsumptionHistoryLoading}
      periods={getPastPeriods(smartConsumptionHistory)}
      selection={selection}
      onReload={load}
      onSelect={select}
    />
  )
}
