/*
 * Shows the cost of one period as a ring of concepts with the total in its middle, and a table
 * below with the same concepts, the credits and the projection. All figures are derived from the
 * period on each render; the only state is whether the explanatory modal is open. The ring and the
 * table share one gradient generator and one pair of dates, and the detail screen is given the
 * same values.
 */
import { useNavigation } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet } from 'react-native'

import { BalanceAmount, DetailTable, QVPieChart } from '@app/components/charts/ChartDetails'
import { getBalanceData, getCredits, getTotalBalance } from '@app/components/charts/concepts'
import { generateAccessiblePaletteGradients, getPeriodData } from '@app/components/charts/functions'
import { Action } from '@app/components/charts/GranularityToggle'
import { getDetailTitle } from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { t } from '@app/i18n'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { METRICS, TOTAL } from '@app/services/consumptionTypes'
import { QVLabel, QVModal, WINDOW_WIDTH } from '@kit'

import type { PeriodViewProps } from './PeriodChart'

const MARGIN = 38
/**
 * The ring follows the window up to 340. On a window 360 wide the side is 322, the outer radius
 * 156, the inner radius of the data 116 and the decorative one 101.
 */
const SIDE = Math.min(WINDOW_WIDTH - MARGIN, 340)
const OUTER_RADIUS = SIDE / 2 - 5
const RADII = {
  dataOuterRadius: OUTER_RADIUS,
  dataInnerRadius: OUTER_RADIUS - 40,
  decorativeInnerRadius: OUTER_RADIUS - 55,
}

/** What the period costs so far, and of what that is made. */
export function Balance({ period, isFuturePeriod, isPastPeriod }: PeriodViewProps) {
  const navigation = useNavigation<AppNavigation>()
  const [isInfoOpen, setIsInfoOpen] = useState(false)

  const concepts = getBalanceData(period) ?? []
  const total = getTotalBalance(period)
  // A period without a projected balance counts as 0.
  const projected = getPeriodData(period.projected_consumption, METRICS.BALANCE, TOTAL) ?? 0
  const firstDay = period.start_date
  // A closed period runs to its end date, while one still open runs to the last day it has data
  // for. Without days this is undefined.
  const lastDay = isPastPeriod ? period.end_date : period.days?.at(-1)?.day

  // The chart takes this as a component, so its identity matters: a new function on each render
  // would be a new component type to React, which would mount the middle again. It changes only
  // with the values it shows.
  const Total = useCallback(
    () => (
      <>
        <BalanceAmount amount={total} firstDay={firstDay} lastDay={lastDay} />
        {isPastPeriod ? null : (
          <Action
            accessibilityLabel={t('ConsumptionHistory:importsTitle')}
            Icon="IconInfoCircle"
            onPress={() => setIsInfoOpen(true)}
          />
        )}
      </>
    ),
    [firstDay, isPastPeriod, lastDay, total],
  )
  // The detail screen gets one list in currentPeriod, the concepts first and the credits after
  // them, and not the period itself.
  const goToDetail = () =>
    navigation.navigate(ROUTES.PeriodConsumptionDetail, {
      type: METRICS.BALANCE,
      title: getDetailTitle(period.label),
      currentPeriod: [...concepts, ...getCredits(period)],
      accumulatedValue: total,
      projectedValue: projected,
      firstDay,
      lastDay,
    })
  const close = () => setIsInfoOpen(false)

  // No concepts means no results, except for a period to come, which is drawn anyway because its
  // projection may be all it has.
  return (
    <NoResultsWrapper
      error={concepts.length === 0 && !isFuturePeriod}
      message={t('ConsumptionHistory:noResults')}
    >
      <QVPieChart
        data={concepts}
        generateGradients={generateAccessiblePaletteGradients}
        InnerComponent={Total}
        sizes={RADII}
        svgSize={SIDE}
      />
      <DetailTable
        data={concepts}
        discounts={getCredits(period)}
        firstDay={firstDay}
        generateGradients={generateAccessiblePaletteGradients}
        isFuturePeriod={isFuturePeriod}
        lastDay={lastDay}
        projected={projected}
        styles={{ container: styles.table }}
        total={total}
        onGoToDetail={goToDetail}
      />
      <QVModal
        acceptButton={{ text: t('AccountOptions:ok'), onPress: close }}
        title={t('ConsumptionHistory:importsTitle')}
        visible={isInfoOpen}
        onRequestClose={close}
      >
        <QVLabel colorTheme="gray">{t('ConsumptionHistory:importsMessage')}</QVLabel>
      </QVModal>
    </NoResultsWrapper>
  )
}

const styles = StyleSheet.create({ table: { marginTop: 24 } })
