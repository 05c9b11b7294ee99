/*
 * Offers the latest billed period as the reference for the simulation and selects it automatically
 * once it has arrived. On mount it requests the periods of the account, and also the categories
 * and consumption levels that later steps read. The periods come through the store, the newest
 * usable one becomes a card, and the choice is written to the simulator context. When there is no
 * such period, a message with a refresh takes the place of the card.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'

import { asLabel, formatMoney, formatNumber } from '@app/components/formatting'
import { NoResults } from '@app/components/NoResults'
import { AppTheme } from '@app/components/theme'
import { t } from '@app/i18n'
import { actionCreators as accountActions } from '@app/store/account/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as smartConsumptionActions } from '@app/store/smartConsumption/actions'
import { QVLabel, QVLoading, Surface, Touchable } from '@kit'
import dayjs from 'dayjs'

import { type ReferencePeriod, toReferencePeriod } from './referencePeriod'
import { useSimulatorContext } from './SimulatorContext'

/**
 * Gives the day without a leading zero and the month with two digits, so 2024-03-05 becomes 5/03.
 * A missing day gives an empty text, as dayjs(undefined) would stand for today.
 */
const writeDay = (day?: string) => (day ? dayjs(day).format('D/MM') : '')

type CardProps = { period: ReferencePeriod; isSelected: boolean; onPress: () => void }

function PeriodConsumptionCard({ period, isSelected, onPress }: CardProps) {
  const { selectedBackgroundColor } = AppTheme.consumptionSimulator.periodConsumptionSelection
  const color = isSelected ? 'light' : 'dark'
  // With one end missing the range stays half open, for example (5/03-).
  const days = `(${writeDay(period.period_started_on)}-${writeDay(period.period_ended_on)})`
  return (
    <Surface
      elevation={2}
      style={[styles.surface, isSelected && { backgroundColor: selectedBackgroundColor }]}
    >
      <Touchable accessibilityRole="radio" aria-checked={isSelected} style={styles.card} onPress={onPress}>
        <View style={styles.period}>
          <QVLabel colorTheme={color} variant="subtitle1" weight="semibold">
            {`${asLabel(formatNumber(period.consumption))} ${t('ConsumptionSimulator:kwh')}`}
          </QVLabel>
          <QVLabel colorTheme={color} variant="small">
            {`${t('ConsumptionSimulator:period')} ${days}`}
          </QVLabel>
        </View>
        <QVLabel colorTheme={color} variant="subtitle1" weight="semibold">
          {formatMoney(period.amount) || ''}
        </QVLabel>
      </Touchable>
    </Surface>
  )
}

/** The last billed month, which the simulation is compared with. What the next steps need loads meanwhile. */
export function PeriodConsumptionSelection() {
  const dispatch = useAppDispatch()
  const { selectedPeriod, setSelectedPeriod } = useSimulatorContext()
  const accountId = useAppSelector((state) => state.account.currentAccount?.id)
  // periodsAccountId says whose periods the store holds. It has to match the current account
  // before they are used below.
  const { loadingGetAccount, periods, periodsAccountId, periodsError, periodsLoading } = useAppSelector(
    (state) => state.account,
  )
  const loading = useAppSelector(
    ({ smartConsumption }) => smartConsumption.categoriesLoading || smartConsumption.consumptionLevelsLoading,
  )
  // Covers the account, its periods and the two smart consumption requests, so the card appears
  // only when all of them have ended.
  const isLoading = loadingGetAccount || periodsLoading || loading
  // Until they are asked for, the store may hold those of another account.
  const latest = periodsAccountId === accountId ? toReferencePeriod(periods[0]) : undefined

  // Runs again when the account changes, and waits while its id is unknown.
  useEffect(() => {
    if (accountId !== undefined) void dispatch(accountActions.getPeriods())
  }, [accountId, dispatch])

  // Asked for once per mount, whatever the account. ApplianceSelection shows its loading state
  // from the same two flags.
  useEffect(() => {
    void dispatch(smartConsumptionActions.getAppliancesCategories())
    void dispatch(smartConsumptionActions.getConsumptionLevels())
  }, [dispatch])

  // An effect event sees the values of the latest render without being a dependency. The effect
  // below can therefore use the current period without running again each time that object is
  // replaced.
  const choose = useEffectEvent(() => latest && setSelectedPeriod(latest))
  // True only when a period is there, loading has ended and nothing is selected. Selecting turns
  // it false again, so the automatic choice happens once and an earlier choice is never
  // overwritten by it.
  const canChoose = Boolean(latest) && !isLoading && !selectedPeriod
  useEffect(() => {
    if (canChoose) choose()
  }, [canChoose])

  // The card counts as selected when the period values match, not the objects, since
  // toReferencePeriod may be called anew on each render. The refresh repeats only the request for
  // periods.
  return (
    <QVLoading loading={isLoading} style={styles.loading}>
      {latest ? (
        <PeriodConsumptionCard
          isSelected={latest.period === selectedPeriod?.period}
          period={latest}
          onPress={() => setSelectedPeriod(latest)}
        />
      ) : (
        <NoResults
          message={periodsError ?? undefined}
          style={styles.nothing}
          onRefresh={() => void dispatch(accountActions.getPeriods())}
        />
      )}
    </QVLoading>
  )
}

const styles = StyleSheet.create({
  loading: { minHeight: 120 },
  nothing: { backgroundColor: 'transparent' },
  surface: { borderRadius: 10 },
  card: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 16, padding: 16 },
  period: { flexShrink: 1, gap: 4 },
})
