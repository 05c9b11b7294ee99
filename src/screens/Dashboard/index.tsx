/*
 * Draws the home screen as a scrolling list of cards chosen by the tenant's layout for the current
 * account. Hooks called at the top start the loading, pick the cards and collect the quick
 * actions, and the results reach each card as one common set of props. The layout's own
 * configuration is laid over those props. If the accounts couldn't be loaded, an error with a
 * retry takes the place of the cards. Pulling down reloads the data.
 */
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { RefreshControl, ScrollView, StyleSheet, View } from 'react-native'

import { useTrackedSession } from '@app/components/hooks/useTrackedSession'
import { DashboardWalkthrough } from '@app/components/walkthrough'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation, AppParamList } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TopBar } from '@app/navigation/TopBar'
import { logException } from '@app/services/logger'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { SHORTCUTS_SCOPES } from '@app/store/shortcuts/destinations'
import { QVRoundView } from '@kit'

import { offerBiometry } from './biometricPrompt'
import { COMPONENTS, type DashboardCardProps } from './cards'
import { ErrorCard } from './cards/ErrorCard'
import { DigitalBillDialog } from './DigitalBillDialog'
import { FirstAlert } from './FirstAlert'
import { useAccountData, useRefresh } from './useAccountData'
import { ReloadAccountWrapper } from './ReloadAccountWrapper'
import { useLayout } from './useLayout'
import { useQuickActions } from './useQuickActions'

/**
 * Merges this route's parameters into the navigation module's shared interface, so that useRoute
 * below is typed without a central list. The undefined allows navigating here with no parameters
 * at all.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** Users with many accounts choose one first, unless they come from a flow that has done with choosing. */
    Dashboard: { forceNotShowAccountList?: boolean } | undefined
  }
}

/** What happens once, when the dashboard is first shown. */
function useArrival(isListWanted: boolean) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation<AppNavigation>()
  const threshold = useAppSelector((state) => state.utility.configuration.accounts_count_to_renavigate)
  const count = useAppSelector((state) => state.account.accounts.length)
  // A ref and not state, since setting it must not cause another render.
  const hasArrived = useRef(false)

  useEffect(() => {
    // The effect runs again whenever a dependency changes, such as the number of accounts. Only
    // its first run gets past this line, so the decision rests on the count known at that moment.
    if (hasArrived.current) return
    hasArrived.current = true
    // The threshold is inclusive: with a threshold of 5, five accounts open the list and four
    // don't. Without a configured threshold nobody is sent there.
    if (isListWanted && threshold !== undefined && count >= threshold) {
      navigation.navigate(ROUTES.AccountSelectionList)
    }
    // Runs whether or not the list was opened. It isn't awaited, so a rejection has to be caught
    // here; it is logged and the dashboard goes on.
    offerBiometry(dispatch).catch(logException)
  }, [count, dispatch, isListWanted, navigation, threshold])
}

/** What there is to see before any account could be loaded. */
function AccountsError() {
  // The retry asks for the whole list of accounts, as there is no current account to reload in
  // this state.
  const dispatch = useAppDispatch()
  return (
    <ErrorCard
      error={t('AccountOptions:messageNoAccountsError')}
      Icon="IconWifiOff"
      loading={false}
      onRetry={() => void dispatch(accountActions.getAccounts())}
    />
  )
}

/** The customer's home: what the current account owes, and the way to everything else. */
function DashboardScreen() {
  const route = useRoute<RouteProp<AppParamList, 'Dashboard'>>()
  // Held here so that the walkthrough, which is drawn inside the scroll view, can bring the screen
  // back to the top.
  const scroll = useRef<ScrollView>(null)
  const { flowId, flowUserId, userId } = useTrackedSession()
  const { cards, subject } = useLayout()
  const actions = useQuickActions()
  const { refresh, refreshing } = useRefresh()
  // A missing route parameter counts as wanting the list; only a truthy forceNotShowAccountList
  // turns it off.
  useArrival(!route.params?.forceNotShowAccountList)
  useAccountData()

  const { base, dashboard, digitalBillDialog } = UtilityConfiguration
  // When the tenant sets a colour for the top bar this is false, and then false is passed in place
  // of both gradient colours below.
  const isOnGradient = !base.parameters.general.has_dashboard_topbar_color
  // The common props are spread before a card's configuration, so a layout entry that sets, say,
  // scope replaces the value given here.
  const cardProps: DashboardCardProps = {
    actions,
    flowId,
    flowUserId,
    isDashboard: true,
    scope: SHORTCUTS_SCOPES.ACCOUNT,
    userId,
  }

  return (
    <View style={styles.screen}>
      <ScrollView
        ref={scroll}
        contentContainerStyle={[styles.content, { backgroundColor: AppColors.light01 }]}
        refreshControl={<RefreshControl refreshing={refreshing} onRefresh={() => void refresh()} />}
        showsVerticalScrollIndicator={false}
      >
        {dashboard.parameters.showHeaderLikeTopbar.enabled ? null : <TopBar route={route} />}
        <QVRoundView
          endColor={isOnGradient && AppColors.topBarEnd}
          startColor={isOnGradient && AppColors.topBarStart}
          styles={{
            innerContainer: [
              styles.panel,
              { backgroundColor: subject === 'noAccounts' ? AppColors.light01 : AppColors.light02 },
            ],
          }}
        >
          <View style={styles.cards}>
            <FirstAlert />
            {subject === 'failure' ? (
              <AccountsError />
            ) : (
              cards.map(({ name, configuration }) => {
                // A name without a component here is skipped instead of breaking the screen. The
                // name is also the React key, so a layout should list a card only once.
                const Card = COMPONENTS[name]
                return Card ? <Card key={name} {...cardProps} {...configuration} /> : null
              })
            )}
          </View>
        </QVRoundView>
        <DashboardWalkthrough scrollToTop={() => scroll.current?.scrollTo({ y: 0, animated: true })} />
      </ScrollView>
      {digitalBillDialog.enabled ? <DigitalBillDialog /> : null}
    </View>
  )
}

/**
 * With the updated accounts cache enabled the screen is mounted directly; otherwise it is mounted
 * inside the wrapper. The hooks that load data belong to the inner screen, so they run only once
 * that is mounted.
 */
export function Dashboard() {
  return UtilityConfiguration.updatedAccountsCache.enabled ? (
    <DashboardScreen />
  ) : (
    <ReloadAccountWrapper>
      <DashboardScreen />
    </ReloadAccountWrapper>
  )
}

/**
 * The growing content and panel fill the screen even when there are few cards, so the panel's
 * background reaches the bottom.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1 },
  panel: { height: 'auto', flexGrow: 1 },
  cards: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
})
