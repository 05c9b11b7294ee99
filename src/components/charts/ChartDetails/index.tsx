/*
 * Shows one period as a heading, a ring and a table, and scrolls itself into view. The mapper
 * turns the bill or the period into one list of concepts, which feeds both ring and table so that
 * their colours and shares agree. The vertical place is kept in a ref: layout writes it, and both
 * layout and a change of period scroll to it. The re-exports make this module the entry to its
 * neighbours.
 */
import { type RefObject, useCallback, useEffect, useRef } from 'react'
import { type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { QVLabel, Surface, WINDOW_WIDTH } from '@kit'

import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { SmartBill } from '@app/services/billTypes'

import { dataMapper, getBillCredits, getCredits, type PeriodWithAmounts } from '../concepts'
import type { FillDefinitions } from '../useOwnFills'
import { BalanceAmount } from './BalanceAmount'
import { DetailTable } from './DetailTable'
import { QVPieChart } from './QVPieChart'

export { BalanceAmount } from './BalanceAmount'
export { DetailTable } from './DetailTable'
export { PeriodAmount } from './PeriodAmount'
export { QVPieChart } from './QVPieChart'
export { Reference, REFERENCE_RADIUS } from './Reference'

type Props = {
  /** Without a bill the period's own amounts are shown. */
  smartBill?: SmartBill
  period?: PeriodWithAmounts
  /** The block stands below something else, as a card of its own. */
  standalone?: boolean
  onGoToDetails?: () => void
  /** Scrolls here when another period is chosen. */
  scrollViewRef?: RefObject<ScrollView | null>
  withSubtitle?: boolean
  generateGradients?: FillDefinitions
}

/**
 * The coloured ring is 210 points across, which fits the drawing of two thirds of the window from
 * a width of 315 on. The plain ring's outer radius is left to its default, the 80 of the coloured
 * one's inside.
 */
const RADII = { dataInnerRadius: 80, dataOuterRadius: 105, decorativeInnerRadius: 70 }

/**
 * A bill's own number comes first, with the period as a fallback. Without a bill the period is
 * padded to two digits, so 3 is written as 03.
 */
const writePeriod = (period: PeriodWithAmounts = {}, isBill: boolean) => {
  const number = isBill ? (period.number ?? period.period) : String(period.period ?? '').padStart(2, '0')
  return `${t('BillDetails:billPeriod')}${number ?? ''}/${period.year ?? ''}`
}

/** What the amount of a billed period is made of: a ring with the amount, and a table. */
export function ChartDetails({
  smartBill,
  period,
  standalone = false,
  onGoToDetails,
  scrollViewRef,
  withSubtitle = false,
  generateGradients,
}: Props) {
  const { data, total } = dataMapper(smartBill, period)
  // Undefined until the first layout, which is how scrolling knows that there is no place to go to
  // yet. A ref suffices, as nothing drawn depends on it.
  const top = useRef<number | undefined>(undefined)

  const scrollHere = useCallback(() => {
    if (top.current !== undefined) scrollViewRef?.current?.scrollTo({ y: top.current, animated: true })
  }, [scrollViewRef])
  // The callback doesn't read the period; it is listed so that choosing another one scrolls again.
  // The comparison is by identity, so an equal but new object scrolls too.
  useEffect(scrollHere, [scrollHere, period])

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent) => {
    // Compared before the ref is overwritten, and scrolled after it, because scrolling reads the
    // ref. A layout that only changes the height therefore leaves the scroll position alone.
    const isNew = top.current !== nativeEvent.layout.y
    top.current = nativeEvent.layout.y
    if (isNew) scrollHere()
  }

  // The ring renders this as a component type. A new function on each render would be a new type
  // and remount the middle, so it changes only with the total.
  const Total = useCallback(
    () => (
      <BalanceAmount
        amount={total}
        title={t('BillDetails:amount')}
        NumberWithSuperIndexProps={{
          colorTheme: 'dark',
          variant: 'subtitle1',
          decimalProps: { variant: 'subtitle2' },
        }}
      />
    ),
    [total],
  )
  const canGoToDetails = standalone && UtilityConfiguration.billDetails.parameters.showOnGoToDetails

  return (
    <View style={styles.block} onLayout={handleLayout}>
      <View style={styles.header}>
        <QVLabel variant="subtitle1" weight="semibold">
          {writePeriod(period, Boolean(smartBill))}
        </QVLabel>
        {withSubtitle ? <QVLabel colorTheme="gray">{t('BillDetails:subtitle')}</QVLabel> : null}
      </View>
      <Surface elevation={standalone ? 1 : 0} style={[styles.card, standalone && styles.standalone]}>
        <QVPieChart
          data={data}
          generateGradients={generateGradients}
          InnerComponent={Total}
          sizes={RADII}
          svgSize={WINDOW_WIDTH / 1.5}
        />
        <DetailTable
          data={data}
          discounts={smartBill ? getBillCredits(smartBill) : getCredits(period)}
          generateGradients={generateGradients}
          onGoToDetail={canGoToDetails ? onGoToDetails : undefined}
          styles={{ container: styles.table }}
          // A total that credits have lowered would make the shares more than the whole.
          total={data?.reduce((sum, { value }) => sum + value, 0)}
        />
      </Surface>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8 },
  header: { paddingHorizontal: 8 },
  card: { borderRadius: 10, paddingTop: 8 },
  standalone: { margin: 5 },
  table: {
    boxShadow: 'none',
    elevation: 0,
    marginTop: 8,
    borderTopLeftRadius: 0,
    borderTopRightRadius: 0,
  },
})
