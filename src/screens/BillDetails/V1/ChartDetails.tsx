/*
 * Splits the bill's entries by sign and draws one side as a ring with a table beneath. Charges go
 * into the ring and credits are listed apart; if there are no charges, the credits are turned
 * positive and take the ring's place. The amount in the middle comes from the mapped total, not
 * from the sum of the slices.
 */
import { useCallback } from 'react'
import { StyleSheet, View } from 'react-native'
import { verticalScale } from '@kit'

import { BalanceAmount, DetailTable, QVPieChart } from '@app/components/charts/ChartDetails'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'

import type { BillGraphData } from './mapping'
import type { SectionProps } from './types'

const ids = TEST_IDS.billDetails.chartDetail

const RADII = {
  dataInnerRadius: verticalScale(75),
  dataOuterRadius: verticalScale(110),
  decorativeInnerRadius: verticalScale(65),
}

/** Credits as amounts that a chart can draw. */
export const getGraphicableDiscounts = (entries: BillGraphData['data']): BillGraphData['data'] =>
  entries.map((entry) => ({ ...entry, value: -entry.value }))

/** What is charged as a ring; a bill that only holds credits shows those. */
export function ChartDetails({ billDataGraph }: SectionProps) {
  const { data, total } = billDataGraph
  // Entries of exactly zero fall into neither list. With 100, 50 and -30 the ring shows 100 and
  // 50, the table's total is 150 and -30 goes in as a discount. With -30 and -20 alone the ring
  // shows 30 and 20, the total is 50 and the discounts are empty, so no credit is listed twice.
  const charges = data.filter(({ value }) => value > 0)
  const discounts = data.filter(({ value }) => value < 0)
  const hasCharges = charges.length > 0
  const charted = hasCharges ? charges : getGraphicableDiscounts(discounts)
  const amount = total.value

  // Passed as a component, so its identity matters: a new function on each render would be a new
  // component type to React, which would mount the middle afresh.
  const Total = useCallback(
    () => (
      <BalanceAmount
        amount={amount}
        dataTestId={ids.amount}
        NumberWithSuperIndexProps={{
          colorTheme: 'dark',
          variant: 'title1',
          weight: 'regular',
          decimalProps: { variant: 'subtitle1' },
        }}
        title={t('BillDetails:amount').toUpperCase()}
        tooltip={{ content: t(hasCharges ? 'BillDetails:chargesTooltip' : 'BillDetails:discountsTooltip') }}
      />
    ),
    [amount, hasCharges],
  )

  return (
    <View style={styles.content}>
      <View testID={ids.pieChart}>
        <QVPieChart data={charted} InnerComponent={Total} sizes={RADII} svgSize={verticalScale(250)} />
      </View>
      <DetailTable
        data={charted}
        dataTestId={ids.detailTable}
        discounts={hasCharges ? discounts : []}
        styles={tableStyles}
        total={charted.reduce((sum, { value }) => sum + value, 0)}
      />
    </View>
  )
}

const styles = StyleSheet.create({ content: { alignItems: 'center', gap: 24 } })
const tableStyles = StyleSheet.create({ container: { width: '100%' }, groupsContainer: { gap: 32 } })
