/*
 * Puts together the consumption screen of the current account, with tabs that depend on whether
 * smart features are available. The tab list is built once from the configuration; each render
 * picks one of its components and hands it the initial tab and a service point. A service point
 * can be chosen only for a collective account on the billed history, and the choice is dropped
 * when the account changes or the screen loses focus.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { useSmartFeatures } from '@app/components/hooks'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import type { AppNavigation, AppParamList } from '@app/navigation/params'
import { isCollectiveAccount } from '@app/store/account/accounts'
import { useAppSelector } from '@app/store/hooks'
import { QVTabs } from '@kit'

import { BilledHistory } from './BilledHistory'
import { ACCUMULATED_VALUE, getInitialServicePoint, ServicePointSelector } from './ServicePointSelector'
import { GranularConsumptionHistory } from './Smart/GranularHistory'
import { Period } from './Smart/Period'
import { Statistics } from './Smart/Statistics'

/**
 * Read once, when the module loads, so the tabs below are fixed from then on.
 */
const { collectiveAccounts, smartConsumptionHistory, smartPeriodDetail, statistics } = UtilityConfiguration
const withAccumulated = collectiveAccounts.parameters.accumulatedConsumption.enabled

/**
 * An enabled feature without any tabs counts as not offered.
 */
const isOffered = ({ enabled, tabs }: { enabled: boolean; tabs: readonly unknown[] }) =>
  enabled && tabs.length > 0

/** Of a smart meter. What the tenant hasn't configured would stand empty. */
const smartTabs = [
  { label: 'Período', isShown: isOffered(smartPeriodDetail), Component: Period },
  {
    label: 'Histórico',
    isShown: smartConsumptionHistory.enabled,
    Component:
      smartConsumptionHistory.smart.enabled && isOffered(smartConsumptionHistory)
        ? GranularConsumptionHistory
        : BilledHistory,
  },
  { label: 'Estadísticas', isShown: isOffered(statistics), Component: Statistics },
].filter(({ isShown }) => isShown)

const simpleTabs = [{ label: 'Simple', Component: BilledHistory }]

/** The consumption of the current account by the concepts that the tenant configures. */
export function ConceptHistory() {
  const { params } = useRoute<RouteProp<AppParamList, 'ConsumptionHistory'>>()
  const navigation = useNavigation<AppNavigation>()
  const account = useAppSelector((state) => state.account.currentAccount)

  // The hook stands first in the condition so that it runs on each render; after the length check
  // it could be skipped. When no smart tab is configured, the simple list steps in.
  const tabs = useSmartFeatures() && smartTabs.length > 0 ? smartTabs : simpleTabs
  const [selected, setSelected] = useState<string>()
  // findIndex gives -1 before anything is selected, and also when the selected label isn't in the
  // current list. Both lead to the first tab.
  const index = Math.max(
    0,
    tabs.findIndex(({ label }) => label === selected),
  )
  const Tab = tabs[index]?.Component ?? BilledHistory

  const isCollective = isCollectiveAccount(account)
  // The choice remembers the account for which it was made. After a switch from account 1 to
  // account 2 the ids differ, so the initial service point applies at once, in the same render,
  // without an effect to reset the state.
  const [choice, setChoice] = useState<{ value: string; accountId?: number }>()
  // The value may also be ACCUMULATED_VALUE, which the tab below receives as null, the same as an
  // account that isn't collective.
  const servicePoint =
    choice && choice.accountId === account?.id
      ? choice.value
      : getInitialServicePoint(account, withAccumulated)
  // Other screens show the same periods as those of the whole account.
  useEffect(() => navigation.addListener('blur', () => setChoice(undefined)), [navigation])

  return (
    <View style={[styles.screen, { backgroundColor: AppColors.white }]}>
      {tabs.length > 1 ? (
        <QVTabs
          selectedIndex={index}
          tabs={tabs.map(({ label }) => ({ label }))}
          withTabSliding={false}
          onChange={({ label }) => setSelected(label)}
        />
      ) : null}
      {/* Only what was billed can be told by service point. */}
      {isCollective && Tab === BilledHistory ? (
        <View style={styles.selector}>
          <ServicePointSelector
            account={account}
            servicePointSelected={servicePoint}
            withAccumulatedOption={withAccumulated}
            onChangeCallback={(value) => setChoice({ value, accountId: account?.id })}
          />
        </View>
      ) : null}
      <View style={styles.tab}>
        <Tab
          // What is chosen in one meter's history says nothing about another's.
          key={Tab === BilledHistory ? 'billed' : account?.id}
          initialTab={params?.initialTab ?? params?.params?.initialTab}
          servicePoint={isCollective && servicePoint !== ACCUMULATED_VALUE ? servicePoint : null}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  selector: { paddingHorizontal: 16, paddingTop: 16 },
  tab: { flex: 1, paddingTop: 12 },
})
