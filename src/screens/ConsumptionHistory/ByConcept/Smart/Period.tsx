/*
 * Loads the detail of the recent billing periods for the current account and shows the last three
 * in radial tabs, starting at the running one. The selection starts empty and is laid over that
 * start in each render, so the screen opens on the right period as soon as the data arrives,
 * without an effect.
 */
import { useEffect, useState } from 'react'

import { PemoSearch } from '@app/components/assistant'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { ROUTES } from '@app/navigation/routes'
import { HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'
import { actionCreators } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { getRunningPeriod, inOrder, type Selection } from './selection'
import { SmartTab } from './SmartTab'

const { pemoChatbot, smartPeriodDetail } = UtilityConfiguration
/**
 * Both the assistant and its search on this screen have to be switched on.
 */
const hasAssistantSearch = pemoChatbot.enabled && pemoChatbot.parameters.searchConsumptionHistory.enabled
const PERIODS = 3

/** The running billing period and the two before, by their days and hours. */
export function Period() {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const {
    smartPeriodDetail: held,
    smartPeriodDetailError,
    smartPeriodDetailLoading,
  } = useAppSelector((state) => state.consumption)
  const [selection, setSelection] = useState<Selection>({})

  const load = () => void dispatch(actionCreators.getSmartPeriodDetail())
  useEffect(() => {
    if (accountId !== undefined) void dispatch(actionCreators.getSmartPeriodDetail())
  }, [accountId, dispatch])

  // The order matters, since slice(-3) takes the end of the list. With fewer than three periods it
  // keeps them all.
  const periods = inOrder(held).slice(-PERIODS)
  // Until the periods have come there is no running one, and the start has a granularity only.
  // Once the customer selects, the keys of that selection replace these.
  const start = { granularity: HISTORY_GRAPHIC_GRANULARITY.PERIOD, period: getRunningPeriod(periods)?.period }

  return (
    <SmartTab
      radial
      configured={smartPeriodDetail.tabs}
      error={smartPeriodDetailError}
      loading={smartPeriodDetailLoading}
      periods={periods}
      selection={{ ...start, ...selection }}
      onReload={load}
      onSelect={setSelection}
    >
      {hasAssistantSearch ? (
        <PemoSearch navigateGoBack={ROUTES.ConsumptionHistory} placeholder={t('Pemo:consumptionQuestion')} />
      ) : null}
    </SmartTab>
  )
}
