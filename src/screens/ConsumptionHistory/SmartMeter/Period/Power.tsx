/*
 * Shows the power taken in a period or a day, and passes the hired power to `PeriodChart` as the
 * level to compare with. The choice between dial and bars lives here because the detail block
 * below the chart depends on it. The chart and both blocks open the same detail screen through
 * `goToDetail`.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'

import { DayChartDetail, PowerPeriodChartDetail } from '@app/components/charts/PeriodBlocks'
import {
  getDetailTitle,
  getHiredConsumption,
  getTotal,
  type Measure,
  writeDay,
  writeQuantity,
} from '@app/components/charts/smartHistory'
import type { AppNavigation } from '@app/navigation/params'
import { ROUTES } from '@app/navigation/routes'
import { HISTORY_GRAPHIC_GRANULARITY, METRICS } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'

import { PeriodChart, type PeriodViewProps } from './PeriodChart'

/**
 * Outside the component, so the chart and the totals share one object that stays the same between
 * renders.
 */
const POWER: Measure = { metric: METRICS.POWER, unit: 'kW' }

/** The power that was taken, beside the one that is hired. */
export function Power(view: PeriodViewProps) {
  const { granularity, period, currentDay, isFuturePeriod } = view
  const navigation = useNavigation<AppNavigation>()
  const [isBars, setIsBars] = useState(false)
  const isDay = granularity === HISTORY_GRAPHIC_GRANULARITY.DAY
  // With 0 the dial has no "Contratada" label, and `PeriodChart` leaves the entries for hired
  // power out of its legend.
  const hired = getHiredConsumption(period, isFuturePeriod)

  // `currentDay` can be set while the whole period is shown, so the title goes by the granularity
  // and not by the presence of a day. The accumulated value is the period's in both cases.
  const goToDetail = () =>
    navigation.navigate(ROUTES.PeriodConsumptionDetail, {
      type: METRICS.POWER,
      title: getDetailTitle(isDay ? writeDay(currentDay?.day) : period.label),
      currentPeriod: period,
      currentDay,
      granularity,
      accumulatedValue: getTotal(period.current_consumption, POWER),
      withTotal: true,
    })

  // The blocks below accompany the bars: the period's if it has days, or the hourly maximum of the
  // day.
  return (
    <>
      <PeriodChart
        {...view}
        dialLegend={
          hired > 0 ? (
            <View style={styles.legend}>
              <QVLabel colorTheme="gray">Contratada</QVLabel>
              <QVLabel colorTheme="neutral" shade="04" variant="subtitle1" weight="semibold">
                {writeQuantity(hired, 'kW')}
              </QVLabel>
            </View>
          ) : null
        }
        hiredPower={hired}
        isBars={isBars}
        measure={POWER}
        onChangeForm={() => setIsBars(!isBars)}
        onGoToDetail={goToDetail}
      />
      {isBars && !isDay && period.days?.length ? (
        <PowerPeriodChartDetail currentConsumption={period.current_consumption} onGoToDetail={goToDetail} />
      ) : null}
      {isBars && isDay ? (
        <DayChartDetail
          amount={getTotal(currentDay?.current_consumption, POWER)}
          title="Máxima horaria"
          unit="kW"
          onGoToDetail={goToDetail}
        />
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', alignItems: 'baseline', gap: 8, minHeight: 36 },
})
