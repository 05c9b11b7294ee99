/*
 * Shows the card of consumption indicators: the billing period, a banner comparing the carbon
 * footprint with a year before, the row of key figures and a link onwards. An effect loads periods
 * into the store for the shown account, and useFigures supplies the figures, dates and state that
 * are drawn. Whether the account has smart features decides both which data is requested and how
 * useFigures works, so the two must be given the same flag. The key figures configured for the
 * account decide whether the card appears at all.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { writeDate } from '@app/components/calendarDates'
import { useSmartFeatures } from '@app/components/hooks/useConditions'
import { RestrictionModal } from '@app/components/RestrictionModal'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { TEST_IDS } from '@app/navigation/testIds'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { selectShownAccount } from '@app/store/account/selectors'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel, QVSkeletonLoader, SeparatorBar, Surface, Touchable } from '@kit'

import { ErrorCard } from '../../ErrorCard'
import { KPIRow } from './KPIRow'
import { configComparison, getAccountKPIs, getKPIConsumption, KPI } from './kpis'
import { type Figures, useFigures } from './useFigures'

/**
 * Switching the indicators off here removes the banner and the key figures, but title, period and
 * link remain.
 */
const { enabled, parameters } = UtilityConfiguration.consumptionIndicators
const hasConsumptionScreen = UtilityConfiguration.consumption.enabled

const DATE_FORMAT = 'DD/MM'

const SKELETON_ITEMS = [
  [[{ height: 14 }, { height: 8 }], [{ height: 32, width: 32 }]],
  [[{ height: 32, width: 32 }], [{ height: 8 }, { height: 14 }], [{ height: 8 }, { height: 14 }]],
]

/** What the customer's carbon footprint did in a year. */
function Comparison({ current, previous, isSmart }: Figures & { isSmart: boolean }) {
  const navigation = useNavigation<AppNavigation>()
  // Without a percentage the banner invites to "more info" and drops the line about the
  // comparison; the press leads to the panel in both cases.
  const { variation, percentage } = getKPIConsumption(current, previous)
  // The variation chooses the colours here and is also part of the translation key below, where
  // smart accounts get a key ending in "Smart". Each variation therefore needs both texts.
  const { bodyContainer, iconColor, colorTheme } = configComparison(variation)

  return (
    <Touchable
      style={[styles.comparison, { backgroundColor: bodyContainer }]}
      onPress={() => navigation.navigate(ROUTES.ConsumptionIndicatorsPanel)}
    >
      <QVIcon iconStyles={{ color: iconColor }} name="IconLeaf" size={24} />
      <View style={styles.texts}>
        <QVLabel colorTheme={colorTheme} weight="bold">
          {percentage
            ? t(`ConsumptionIndicators:${variation}${isSmart ? 'Smart' : ''}`, { percentage })
            : t('ConsumptionIndicators:moreInfo')}
        </QVLabel>
        {percentage ? <QVLabel variant="small">{t('ConsumptionIndicators:comparison')}</QVLabel> : null}
      </View>
      <QVIcon iconStyles={{ color: iconColor }} name="IconChevronRight" size={24} />
    </Touchable>
  )
}

/** How the last period compares with the same one a year before, in energy and in carbon. */
export function ConsumptionIndicatorsV0() {
  const navigation = useNavigation<AppNavigation>()
  const dispatch = useAppDispatch()
  const account = useAppSelector((state) => state.account.currentAccount)
  const accountId = useAppSelector((state) => selectShownAccount(state)?.id)
  const isSmart = useSmartFeatures()
  // What remains after taking out state and dates is passed on whole to Comparison and KPIRow.
  const { error, loading, startDate, endDate, ...figures } = useFigures(isSmart)
  const [isRestricted, setIsRestricted] = useState(false)

  // Serves both the first load and the retry button. For accounts without smart features the
  // request takes just the number of periods; the id then acts as a guard and, as a dependency,
  // makes the load run again when the account changes.
  const load = useCallback(() => {
    if (accountId === undefined) return
    void dispatch(
      isSmart
        ? consumptionActions.getLastPeriods(accountId)
        : accountActions.getPeriods(parameters.periodsAmount),
    )
  }, [accountId, dispatch, isSmart])
  // React treats what an effect returns as its cleanup, so load must return nothing, which is why
  // its dispatch is marked void.
  useLayoutEffect(load, [load])

  // The early returns stand below all the hooks, because React needs the same hooks in the same
  // order on every render. The load is therefore started even for an account with no key figures
  // to show.
  const KPIs = getAccountKPIs(parameters.KPIs, account)
  if (KPIs.length === 0) return null
  // Replaces the whole card, link included, until a load succeeds.
  if (error) return <ErrorCard error={error} Icon="IconCloudOff" loading={loading} onRetry={load} />

  // There are three outcomes. Without a consumption screen the press is tracked and opens the
  // history; with one, an explicit false on the account opens the restriction dialog; otherwise
  // the consumption screen opens. A missing account or field does not restrict.
  const handleLink = () => {
    if (!hasConsumptionScreen) {
      eventMultitracking(analyticsEvents.VER_HISTORIAL_DE_CONSUMOS)
      navigation.navigate(ROUTES.ConsumptionHistory, { screen: 'Historic' })
    } else if (account?.can_access_consumptions_section === false) setIsRestricted(true)
    else navigation.navigate(ROUTES.Consumption)
  }
  // The line with the period is drawn only if both dates could be written, so a half-open period
  // never appears.
  const period = {
    startDate: writeDate(startDate, DATE_FORMAT),
    endDate: writeDate(endDate, DATE_FORMAT),
  }

  return (
    <Surface style={styles.card}>
      <QVSkeletonLoader
        alignment="center"
        dataTestId={TEST_IDS.Dashboard.consumptionIndicators.skeletonLoader.container}
        items={SKELETON_ITEMS}
        loading={loading}
      >
        <View>
          <QVLabel variant="subtitle1" weight="medium">
            {t('ConsumptionIndicators:consumptionIndicator')}
          </QVLabel>
          {period.startDate && period.endDate ? (
            <QVLabel colorTheme="gray">{t('ConsumptionIndicators:periodDate', period)}</QVLabel>
          ) : null}
        </View>
        {enabled && KPIs.some(({ id }) => id === KPI.CARBON_FOOTPRINT) ? (
          <Comparison {...figures} isSmart={isSmart} />
        ) : null}
        {enabled ? <KPIRow {...figures} KPIs={KPIs} /> : null}
        <SeparatorBar />
        <QVButton
          colorTheme="accent"
          Icon="IconChevronRight"
          iconPlacement="right"
          variant="text"
          onPress={handleLink}
        >
          {t(hasConsumptionScreen ? 'Consumption:access' : 'ConsumptionIndicators:history')}
        </QVButton>
      </QVSkeletonLoader>
      <RestrictionModal visible={isRestricted} onRequestClose={() => setIsRestricted(false)} />
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { gap: 16, borderRadius: 8, padding: 16, paddingBottom: 8 },
  comparison: { flexDirection: 'row', alignItems: 'center', gap: 12, borderRadius: 8, padding: 12 },
  texts: { flex: 1, gap: 4 },
})
