/*
 * Lets the customer choose a consumption target, either as a percentage of the projected
 * consumption or as a number of their own, and saves it in kWh. Opening the screen loads the last
 * periods into the store, and the projection found there gives the percentage options. A choice
 * stays local until it is saved; then the form gives way to the outcome, which reads loading and
 * error from the store. A failed attempt leads back to the form with the choice intact. Where the
 * feature isn't available, the customer is sent to the dashboard.
 */
import { useCallback, useEffect, useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { getMetricByType } from '@app/components/charts/consumptionRecords'
import { isFuturePeriod } from '@app/components/charts/functions'
import { useSmartFeatures } from '@app/components/hooks'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { Introduction } from '@app/components/walkthrough'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { goToDashboardWithCleanStack } from '@app/navigation/cleanStack'
import type { ScreenProps } from '@app/navigation/params'
import { CONSUMPTION_TYPES, METRICS, TOTAL } from '@app/services/consumptionTypes'
import { actionCreators as consumptionActions } from '@app/store/consumption/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { QVButton, QVIcon, QVLabel, QVLoading } from '@kit'

import { CustomTarget } from './CustomTarget'
import { formattedValue, kwhToPercentage, percentageToKwh } from './target'
import { TargetOption } from './TargetOption'

/**
 * Adds this route to the app's shared parameter map, which is what lets
 * `ScreenProps<'ConsumptionTarget'>` below name it.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /** With `edition` there is a target already. */
    ConsumptionTarget: { edition?: boolean } | undefined
  }
}

const { enabled, reductionOptions, unit } = UtilityConfiguration.consumptionTarget

const Picture = AssetRegistry.ConsumptionTarget['walkthrough-info-header']
const picture = <Picture height={150} width={200} />
/**
 * Built once when the module loads; the three pages share one picture element.
 */
const pages = [
  {
    title: t('WalkthroughConsumptionTarget:firstPageTitle'),
    description: t('WalkthroughConsumptionTarget:firstPageDescription'),
    image: picture,
  },
  {
    title: t('WalkthroughConsumptionTarget:secondPageTitle'),
    description: t('WalkthroughConsumptionTarget:secondPageDescription'),
    image: picture,
  },
  {
    title: t('WalkthroughConsumptionTarget:thirdPageTitle'),
    description: t('WalkthroughConsumptionTarget:thirdPageDescription'),
    image: picture,
  },
]

const write = (value: number) => `${formattedValue(value)} ${unit}`

/** What became of the target. */
function Outcome({
  hasFailed,
  onRetry,
  onLeave,
}: {
  hasFailed: boolean
  /**
   * Leads back to the form without sending anything: the customer has to press save again.
   */
  onRetry: () => void
  onLeave: () => void
}) {
  return (
    <View style={styles.outcome}>
      <View
        style={[
          styles.badge,
          { backgroundColor: hasFailed ? AppColors.actionError01 : AppColors.semanticSuccess01 },
        ]}
      >
        <QVIcon
          colorTheme={hasFailed ? 'error' : 'success'}
          name={hasFailed ? 'IconCircleX' : 'IconCircleCheck'}
          size={64}
        />
      </View>
      <QVLabel variant="title3" weight="semibold">
        {t(hasFailed ? 'ConsumptionTarget:error' : 'ConsumptionTarget:success')}
      </QVLabel>
      {hasFailed ? (
        <QVButton colorTheme="primary" size="large" onPress={onRetry}>
          {t('Base:retry')}
        </QVButton>
      ) : null}
      <QVButton size="large" variant="text" onPress={onLeave}>
        {t('Base:goToDashboard')}
      </QVButton>
    </View>
  )
}

/**
 * `kwh` is what gets saved, for a percentage too. `isCustom` keeps the cards apart when a number
 * of the customer's own happens to equal one of the percentage options.
 */
type Choice = { kwh: number; isCustom: boolean }

/** Sets what the customer means to use at most in the running period. */
export function ConsumptionTarget({ navigation }: ScreenProps<'ConsumptionTarget'>) {
  const dispatch = useAppDispatch()
  const isSmart = useSmartFeatures()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  const {
    consumptionTargetError,
    consumptionTargetLoading,
    lastPeriods,
    lastPeriodsError,
    lastPeriodsLoading,
  } = useAppSelector((state) => state.consumption)
  // Kept apart from `choice`, so that the customer's own number stays on its card after a
  // percentage has been picked.
  const [custom, setCustom] = useState<number>()
  const [choice, setChoice] = useState<Choice>()
  const [isAsking, setIsAsking] = useState(false)
  // Switches between form and outcome. It says that saving was started, not that it went well.
  const [isSent, setIsSent] = useState(false)

  // Both the configuration and the smart features are needed; if either is missing, the effect
  // below leaves the screen and no periods are loaded.
  const isAvailable = enabled && isSmart
  // Does nothing until an account is known. It changes with the account id, which makes the effect
  // below load again for another account; the refresh after an error uses it as well.
  const load = useCallback(() => {
    if (accountId !== undefined) void dispatch(consumptionActions.getLastPeriods(accountId))
  }, [accountId, dispatch])
  useEffect(() => {
    if (isAvailable) load()
    else goToDashboardWithCleanStack(navigation)
  }, [isAvailable, load, navigation])

  // The newest one may not have begun.
  const period = lastPeriods?.find((one) => !isFuturePeriod(one)) ?? lastPeriods?.[0]
  const projected = getMetricByType(period, CONSUMPTION_TYPES.PROJECTED_CONSUMPTION, METRICS.ENERGY, TOTAL)
  // Undefined unless the projection is a number above 0. A projection of 0 would turn every
  // percentage into a target of nothing, so in that case the total and the percentage cards are
  // left out and only the customer's own number can be chosen.
  const total =
    projected && typeof projected.value === 'number' && projected.value > 0 ? projected.value : undefined

  // The form has to give way before the request is awaited, so that the loading state is what the
  // customer sees meanwhile. Success or failure isn't read from the result here but from
  // `consumptionTargetError` in the store.
  const save = async () => {
    if (accountId === undefined || !choice) return
    setIsSent(true)
    await dispatch(consumptionActions.updateConsumptionTarget(accountId, choice.kwh))
  }

  // While the screen isn't available the loading state covers the form, so nothing can be chosen
  // before the dashboard opens. The modal sits outside of both branches and depends on `isAsking`
  // alone.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      {isAvailable ? (
        <Introduction
          showAlwaysCheckbox
          withMarkdown
          checkBoxLabel={t('WalkthroughConsumptionTarget:dontShowAgain')}
          continueLabel={t('ConsumptionSimulator:understood')}
          id="ConsumptionTargetOB"
          pages={pages}
        />
      ) : null}
      {isSent ? (
        <QVLoading loading={consumptionTargetLoading} style={styles.screen}>
          <Outcome
            hasFailed={Boolean(consumptionTargetError)}
            onLeave={() => goToDashboardWithCleanStack(navigation)}
            onRetry={() => setIsSent(false)}
          />
        </QVLoading>
      ) : (
        <QVLoading loading={lastPeriodsLoading || !isAvailable} style={styles.screen}>
          <NoResultsWrapper error={lastPeriodsError} message={lastPeriodsError ?? undefined} onRefresh={load}>
            <ScrollView bounces={false} contentContainerStyle={styles.content}>
              <QVLabel accessibilityRole="header" style={styles.centered} variant="title3" weight="semibold">
                {t('ConsumptionTarget:selectOption')}
              </QVLabel>
              {total === undefined ? null : (
                <View style={[styles.total, { backgroundColor: AppColors.light02 }]}>
                  <QVLabel variant="title1" weight="semibold">
                    {write(total)}
                  </QVLabel>
                  <QVLabel colorTheme="gray" variant="small">
                    {t('ConsumptionTarget:average')}
                  </QVLabel>
                </View>
              )}
              {total === undefined
                ? null
                : reductionOptions.map((percentage) => {
                    // The options aren't stored but worked out from the total at each render, and
                    // a card finds out whether it is selected by comparing its kWh with the
                    // choice. As long as nothing is chosen, `choice?.isCustom` is undefined and
                    // not false, so no card is marked.
                    const kwh = percentageToKwh(total, percentage)
                    return (
                      <TargetOption
                        key={percentage}
                        label={`${percentage}%`}
                        selected={choice?.isCustom === false && choice.kwh === kwh}
                        text={write(kwh)}
                        onPress={() => setChoice({ kwh, isCustom: false })}
                      />
                    )
                  })}
              <TargetOption
                label={
                  custom && total
                    ? `${kwhToPercentage(total, custom)}%`
                    : t('ConsumptionTarget:customizableTarget')
                }
                selected={Boolean(choice?.isCustom)}
                text={custom ? write(custom) : undefined}
                onPress={() => setIsAsking(true)}
              >
                <QVIcon colorTheme={choice?.isCustom ? 'accent' : 'neutral'} name="IconPencil" size={24} />
              </TargetOption>
              <QVButton colorTheme="primary" disabled={!choice} size="large" onPress={() => void save()}>
                {t('Base:save')}
              </QVButton>
            </ScrollView>
          </NoResultsWrapper>
        </QVLoading>
      )}
      <CustomTarget
        unit={unit}
        visible={isAsking}
        onAccept={(kwh) => {
          // Accepting a number also selects it, so saving needs no further tap on the card. The
          // modal only hands over values above 0. Closing it without accepting leaves the earlier
          // number and the earlier choice as they were.
          setCustom(kwh)
          setChoice({ kwh, isCustom: true })
          setIsAsking(false)
        }}
        onClose={() => setIsAsking(false)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, padding: 16, paddingBottom: 32 },
  centered: { textAlign: 'center' },
  total: { alignItems: 'center', gap: 4, padding: 16, borderRadius: 8 },
  outcome: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 16 },
  badge: { width: 112, height: 112, alignItems: 'center', justifyContent: 'center', borderRadius: 56 },
})
