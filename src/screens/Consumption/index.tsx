/*
 * Asks for the billed periods of the current account and shows one of two views of them, the
 * projection or the summary, with tabs above when the conditions leave more than one. The tab on
 * show is worked out anew in each render from the last press and the route's params, so no effect
 * has to bring the two into line. Both views are mounted without props.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { loadPeriods, useBilledPeriods } from '@app/components/charts/useBilledPeriods'
import { useConditions } from '@app/components/hooks'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { ScreenProps } from '@app/navigation/params'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVLoading, QVTabs } from '@kit'

import { Projection } from './Projection'
import { Summary } from './Summary'
import { getTabFromParams, PROJECTION } from './tabs'

declare module '@app/navigation/params' {
  interface RouteParams {
    /** `tab` is the position of the tab to show, counted from 0. */
    Consumption: { tab?: number | string } | undefined
  }
}

const { graph, tabs: configured } = UtilityConfiguration.consumption.parameters

/** What the current account consumes, and what it is going to. */
export function Consumption({ route: { params } }: ScreenProps<'Consumption'>) {
  const dispatch = useAppDispatch()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const { isAskedFor, loading } = useBilledPeriods()
  const tabs = useConditions(configured)

  // A link may name another tab while the screen is in front.
  const [choice, setChoice] = useState<{ value: string; params: typeof params }>()
  // The params are compared by identity: a new params object ends the choice even if it names the
  // same tab. A tab that the conditions have since removed ends it too.
  const isStanding = choice && choice.params === params && tabs.some(({ value }) => value === choice.value)
  const selected = isStanding ? choice.value : getTabFromParams(params, tabs)

  useEffect(() => {
    if (accountId !== undefined) dispatch(loadPeriods(graph.periods))
  }, [accountId, dispatch])

  // Between the first render and the request the wait already shows, but only with an account:
  // without one the effect asks for nothing, and the wait would not end.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {tabs.length > 1 ? (
        <QVTabs
          selectedIndex={tabs.findIndex(({ value }) => value === selected)}
          tabs={tabs}
          onChange={({ value }) => setChoice({ value, params })}
        />
      ) : null}
      <QVLoading loading={loading || (accountId !== undefined && !isAskedFor)} style={styles.tab}>
        {selected === PROJECTION ? <Projection /> : <Summary />}
      </QVLoading>
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, tab: { flex: 1 } })
