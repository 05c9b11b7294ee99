/*
 * Draws the figures of a measured period or day, or the breakdown of an amount, as chosen by
 * `type` in the route's params. Energy and power go through `getBoxesDetails`, which turns one
 * record into a list of boxes, with a chart block above them when the granularity allows it.
 * Amounts skip that path and list their concepts directly. The only state is the choice of days
 * that count: it goes into the computation of the boxes and comes back from the selector inside a
 * box, so a new choice recalculates them together.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'

import { PeriodAmount } from '@app/components/charts/ChartDetails'
import { type ConceptEntry, nameOfConcept } from '@app/components/charts/concepts'
import { PowerPeriodChartDetail } from '@app/components/charts/PeriodBlocks'
import { PeriodChartDetail } from '@app/components/charts/PeriodChartDetail'
import { RoundSelector } from '@app/components/charts/RoundSelector'
import { writeQuantity } from '@app/components/charts/smartHistory'
import { formatMoney } from '@app/components/formatting'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ScreenProps } from '@app/navigation/params'
import {
  type ConsumptionDay,
  type Granularity,
  HISTORY_GRAPHIC_GRANULARITY,
  METRICS,
  type PeriodConsumption,
} from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'
import { Surface } from '@kit/Surface'

import { type Box, type DaysToConsider, daysToConsiderOptions, getBoxesDetails } from './boxes'

/**
 * `type` tells this shape from `AmountDetail`. `currentPeriod` is a single record here and a list
 * of concepts there, so it can be read only after `type` has been checked.
 */
type MeasuredDetail = {
  type: typeof METRICS.ENERGY | typeof METRICS.POWER
  currentPeriod?: PeriodConsumption
  /** Shown in place of the period at the granularity of days. */
  currentDay?: ConsumptionDay
  granularity?: Granularity
  accumulatedValue: number
  projectedValue?: number
  consumptionTarget?: number
  isPastPeriod?: boolean
  withTotal?: boolean
  /** Puts the period's projection, or its highest power, above the figures. */
  withDetail?: boolean
}

type AmountDetail = {
  type: typeof METRICS.BALANCE
  currentPeriod: ConceptEntry[]
  accumulatedValue?: number
  projectedValue?: number
  firstDay?: string
  lastDay?: string
}

/**
 * Merges this route into the shared `RouteParams` interface, which is what gives `ScreenProps` the
 * params of this screen. The union keeps a caller from mixing the fields of both shapes under the
 * wrong `type`.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    PeriodConsumptionDetail: (MeasuredDetail | AmountDetail) & { title: string }
  }
}

/**
 * `choice` and `onChoose` come from the parent, so a box keeps no choice of its own and cannot
 * disagree with its neighbours.
 */
type DetailBoxProps = Box & { choice: DaysToConsider; onChoose: (choice: DaysToConsider) => void }

/**
 * The test for a number lets 0 through as a real quantity, while a missing value becomes a dash.
 * The selector takes the place of `bottomDetail`, so a box that has both shows only the selector.
 */
function DetailBox({ label, value, unit, bottomDetail, dayTypeSelector, choice, onChoose }: DetailBoxProps) {
  return (
    <Surface elevation={1} style={[styles.place, styles.box]}>
      <View style={[styles.strip, { borderColor: AppColors.light04 }]}>
        <QVLabel colorTheme="gray" variant="small">
          {label}
        </QVLabel>
      </View>
      <View style={styles.value}>
        <QVLabel numberOfLines={1} variant="title3" weight="semibold">
          {typeof value === 'number' ? writeQuantity(value, unit ?? '') : '-'}
        </QVLabel>
        {dayTypeSelector ? (
          <RoundSelector
            borderless
            accessibilityLabel="Elegir qué días cuentan"
            options={[...daysToConsiderOptions]}
            value={choice}
            onChange={(chosen) => onChoose(chosen as DaysToConsider)}
          />
        ) : (
          <QVLabel colorTheme="gray" variant="small">
            {bottomDetail}
          </QVLabel>
        )}
      </View>
    </Surface>
  )
}

/**
 * Without a granularity the figures are those of the period. `projectedValue` falls back to 0, and
 * `withDetail` has to be switched off explicitly.
 */
function PowerAndEnergyDetail({
  type,
  currentPeriod,
  currentDay,
  granularity = HISTORY_GRAPHIC_GRANULARITY.PERIOD,
  accumulatedValue,
  projectedValue = 0,
  consumptionTarget,
  isPastPeriod,
  withTotal = false,
  withDetail = true,
}: MeasuredDetail) {
  const [daysToConsider, setDaysToConsider] = useState<DaysToConsider>('all')
  // Decides two things at once: which record feeds the boxes, and that the chart block, which
  // describes a period, stays out for a day.
  const isDay = granularity === HISTORY_GRAPHIC_GRANULARITY.DAY
  // Runs again on each render, so a change of `daysToConsider` needs no effect to reach the boxes.
  // The record may be undefined when the caller gave none for this granularity.
  const boxes = getBoxesDetails({
    record: isDay ? currentDay : currentPeriod,
    metric: type,
    granularity,
    daysToConsider,
    withTotal,
  })
  // This only creates an element: the block is not mounted until it is placed in the tree below.
  // Power needs just the period's `current_consumption`, while the other block expects an object
  // and gets an empty one when there is no period.
  const detail =
    type === METRICS.POWER ? (
      <PowerPeriodChartDetail withoutGoToDetail currentConsumption={currentPeriod?.current_consumption} />
    ) : (
      <PeriodChartDetail
        withoutGoToDetail
        accumulatedValue={accumulatedValue}
        consumptionTarget={consumptionTarget}
        currentPeriod={currentPeriod ?? {}}
        isPastPeriod={isPastPeriod}
        projectedValue={projectedValue}
        type={type}
      />
    )

  // Boxes stand two to a row and grow to fill it. With three boxes, 3 % 2 is 1 and an empty view
  // takes the fourth place, or else the last box would stretch over the whole row; with four
  // nothing is added. Labels serve as keys, so they have to differ within one list.
  return (
    <ScrollView contentContainerStyle={styles.screen}>
      {isDay || !withDetail ? null : detail}
      <View style={styles.boxes}>
        {boxes.map((box) => (
          <DetailBox key={box.label} {...box} choice={daysToConsider} onChoose={setDaysToConsider} />
        ))}
        {boxes.length % 2 ? <View style={styles.place} /> : null}
      </View>
    </ScrollView>
  )
}

/**
 * A projection is shown only above 0, so the default of 0 leaves it out when the caller sends
 * none.
 */
function BalanceDetail({
  currentPeriod,
  accumulatedValue,
  projectedValue = 0,
  firstDay,
  lastDay,
}: AmountDetail) {
  // The line between concepts is a top border from the second row on, so neither the first row nor
  // the end of the card gets one. Rows are keyed by the concept's name, which must be unique in
  // the list.
  return (
    <ScrollView contentContainerStyle={styles.screen}>
      <Surface elevation={1} style={styles.card}>
        <QVLabel weight="semibold">{t('BillDetails:amount')}</QVLabel>
        <View style={styles.amounts}>
          <PeriodAmount amount={accumulatedValue} firstDay={firstDay} lastDay={lastDay} />
          {projectedValue > 0 ? <PeriodAmount projected amount={projectedValue} /> : null}
        </View>
      </Surface>
      <Surface elevation={1} style={styles.card}>
        <QVLabel weight="semibold">{t('ConsumptionHistory:conceptDistribution')}</QVLabel>
        {currentPeriod.map((concept, index) => (
          <View
            key={nameOfConcept(concept)}
            style={[styles.concept, index > 0 && styles.rule, { borderColor: AppColors.light04 }]}
          >
            <QVLabel colorTheme="gray" style={styles.name}>
              {nameOfConcept(concept)}
            </QVLabel>
            <QVLabel weight="semibold">{formatMoney(concept.value, true, true)}</QVLabel>
          </View>
        ))}
      </Surface>
    </ScrollView>
  )
}

/** The figures behind a smart meter's chart: of a period, of one of its days, or of what it costs. */
export function PeriodConsumptionDetail({ route: { params } }: ScreenProps<'PeriodConsumptionDetail'>) {
  // The comparison also narrows the union, which is why the params can be spread into each
  // component without a cast.
  return params.type === METRICS.BALANCE ? (
    <BalanceDetail {...params} />
  ) : (
    <PowerAndEnergyDetail {...params} />
  )
}

/**
 * `place` starts at 40% so that two boxes and the gap fit in a row, while a third, at 120%, wraps
 * to the next; `flexGrow` then shares out what is left.
 */
const styles = StyleSheet.create({
  screen: { gap: 15, padding: 15, paddingBottom: 32 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', gap: 15 },
  place: { flexBasis: '40%', flexGrow: 1 },
  box: { minHeight: 120, borderRadius: 10 },
  strip: { alignItems: 'center', padding: 8, borderBottomWidth: StyleSheet.hairlineWidth },
  value: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 8 },
  card: { gap: 12, padding: 16, borderRadius: 10 },
  amounts: { flexDirection: 'row', gap: 8 },
  concept: { flexDirection: 'row', alignItems: 'center', paddingTop: 12, gap: 12 },
  rule: { borderTopWidth: StyleSheet.hairlineWidth },
  name: { flex: 1 },
})
