/*
 * Shows what the bill's period consumed, in total and per day, and sets it against the same period
 * a year before. The main card reads the bill once and gives one list of periods to both lower
 * parts, the bars and the evolution line, so the two compare the same years. That list has the
 * bill's own period before the older one, and the code below relies on this order. The arithmetic
 * lives in the comparison module; here its results become colours, signs and texts.
 */
import { useId } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'

import { capitalize } from '@common/text'
import { QVActionCard, QVIcon, QVLabel, SeparatorBar, Surface, useTheme } from '@kit'

import {
  ENERGY_TYPES,
  getCurrentPeriod,
  getDailyConsumption,
  getTotalConsumption,
  isBimonthly,
} from '../../record'
import type { BillPeriod } from '../../types'
import { DASH, writeDay } from '../../writing'
import { useSummary } from '../context'
import {
  getBarHeight,
  getConsumptionChange,
  getConsumptionDifference,
  getConsumptionPeriodsToCompare,
  MAX_HEIGHT,
} from './comparison'

const RADIUS = 6

function GradientBar({ height, isCurrent }: { height: number; isCurrent: boolean }) {
  // The fill finds its gradient by id. Two bars stand side by side with different colours, and on
  // the web ids are shared by the whole page, so a fixed id could paint both with the first
  // gradient.
  const id = useId()
  const { Palette } = useTheme()
  // The foot colour belongs to offset 0, which y1="1" puts at the bottom of the bar; the top
  // colour ends at y2="0". Swapping the pair turns the gradient upside down.
  const [foot, top] = isCurrent ? (['02', '04'] as const) : (['01', '02'] as const)
  return (
    <Svg height={height} width="100%">
      <Defs>
        <LinearGradient id={id} x1="0" x2="0" y1="1" y2="0">
          <Stop offset="0" stopColor={Palette.accent[foot]} />
          <Stop offset="1" stopColor={Palette.accent[top]} />
        </LinearGradient>
      </Defs>
      <Rect fill={`url(#${id})`} height={height} rx={RADIUS} width="100%" />
    </Svg>
  )
}

const writeMonth = (date?: string) => capitalize(writeDay(date, 'MMM'))

/** Both years side by side, the bill's own at the left. */
function ConsumptionComparison({ periods }: { periods: Partial<BillPeriod>[] }) {
  const { formatters, texts } = useSummary()
  return (
    <View style={styles.padded}>
      <QVLabel colorTheme="gray" variant="small">
        {texts.consumptions.comparisonTitle}
      </QVLabel>
      {periods.length < 2 ? null : (
        <View style={styles.columns}>
          {periods.map((period, index) => {
            // An unknown total is written as a dash, but its bar is still drawn: getBarHeight
            // counts it as 0, which gives MIN_HEIGHT. A known total of 0 is written as a number.
            const { unit, value } = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
            // Only the first column, the bill's own period, carries the difference: 200 after 100
            // shows "+100", 80 after 100 shows "-20". The sign is written by hand around the
            // absolute value. Equal years give 0, which is falsy, so they show no line, just like
            // a total that is unknown.
            const difference = index === 0 ? getConsumptionDifference(periods) : undefined
            const { end_date, start_date } = period.settlements ?? {}
            // The Set turns a period that starts and ends in the same month into a single name,
            // and filter(Boolean) drops a month that came out empty, so join never leaves a loose
            // dash. It compares names, not dates: the same month of two different years would also
            // become one.
            const months = [...new Set([start_date, end_date].map(writeMonth))].filter(Boolean)
            return (
              <View key={period.year} accessible style={styles.column}>
                <QVLabel variant="small" weight="medium">
                  {value === undefined ? DASH : `${formatters.numberFormatter(value)} ${unit ?? ''}`}
                </QVLabel>
                {difference ? (
                  <QVLabel colorTheme={difference > 0 ? 'warning' : 'success'} variant="small">
                    {`${difference > 0 ? '+' : '-'}${formatters.numberFormatter(Math.abs(difference))} ${unit ?? ''}`}
                  </QVLabel>
                ) : null}
                <GradientBar height={getBarHeight(periods, period)} isCurrent={Boolean(period.current)} />
                <QVLabel style={styles.year} variant="small" weight="medium">
                  {period.year}
                </QVLabel>
                <QVLabel colorTheme="gray" variant="small">
                  {months.join(' - ')}
                </QVLabel>
              </View>
            )
          })}
        </View>
      )}
    </View>
  )
}

/** Whether more or less was consumed than a year before, in one line. */
function ConsumptionEvolution({ periods }: { periods: Partial<BillPeriod>[] }) {
  const { assets, texts } = useSummary()
  const { Palette } = useTheme()
  const { decreased, description, increased, noData, period, title } = texts.consumptions.evolution
  // Without any period this is an empty object, so reading its number further down gives undefined
  // instead of throwing.
  const [current = {}] = periods
  // Undefined when a year is absent or has no consumption, and then the neutral look is used and
  // no percentage is shown. The value is already rounded: a rise needs at least 1 to get the
  // warning look, and the rest, 0 included, takes the success look.
  const change = getConsumptionChange(periods)
  // The sign is dropped because the icon, the colour and the wording tell the direction: -20 is
  // written as "20%". The 0 is just a filler for an undefined change, whose branches never use
  // this text.
  const percentage = `${Math.abs(change ?? 0)}%`

  const look =
    change === undefined
      ? { variant: 'light', colorTheme: 'gray', icon: 'IconEyeOff', description }
      : change > 0
        ? {
            variant: 'warning',
            colorTheme: 'warning',
            icon: 'IconArrowUpRight',
            description: increased({ percentage }),
          }
        : {
            variant: 'success',
            colorTheme: 'success',
            icon: 'IconArrowDownRight',
            description: decreased({ percentage }),
          }
  // The card takes a component rather than an element, so the variant is bound here.
  const Background = () => <assets.StatusBackground variant={look.variant} />
  return (
    <QVActionCard
      BackgroundImage={Background}
      classNames={{ container: { backgroundColor: Palette.light['02'] } }}
      description={look.description}
      surfaceElevation={0}
      title={title}
      titleProps={{ variant: 'title3', weight: 'medium' }}
    >
      <View style={styles.evolution}>
        <View style={[styles.chip, { backgroundColor: Palette.light['01'] }]}>
          <QVIcon colorTheme={look.colorTheme} name={look.icon} size={24} />
          {change === undefined ? null : (
            <QVLabel colorTheme={look.colorTheme} variant="title2" weight="medium">
              {percentage}
            </QVLabel>
          )}
        </View>
        <QVLabel colorTheme={look.colorTheme}>
          {change === undefined ? noData : period(current.number, isBimonthly(current))}
        </QVLabel>
      </View>
    </QVActionCard>
  )
}

/** What was consumed in the bill's period, and whether that is much. */
export function CurrentConsumption() {
  const { bill, formatters, texts } = useSummary()
  const { youConsumedDescription, youConsumedTitle } = texts.consumptions
  const period = getCurrentPeriod(bill)
  const periods = getConsumptionPeriodsToCompare(bill)
  // Where the formatter gives nothing for the total or the daily value, the texts below show 0,
  // while the comparison writes a dash for an unknown total.
  const total = getTotalConsumption(period, ENERGY_TYPES.ACTIVE)
  const daily = getDailyConsumption(period, ENERGY_TYPES.ACTIVE)
  // The sentence is built around both dates, so one that can't be written leaves a dash in its
  // place.
  const writeDate = (date?: string) => writeDay(date, 'D [de] MMM') ?? DASH
  return (
    <Surface style={styles.card}>
      <View style={styles.padded}>
        <QVLabel colorTheme="gray" variant="small">
          {youConsumedTitle}
        </QVLabel>
        <View style={styles.total}>
          <QVLabel variant="title1" weight="medium">
            {String(formatters.numberFormatter(total.value) ?? 0)}
          </QVLabel>
          <QVLabel variant="subtitle1" weight="medium">
            {total.unit}
          </QVLabel>
        </View>
        <QVLabel withMarkdown colorTheme="gray">
          {youConsumedDescription({
            dailyConsumptionValue: formatters.numberFormatter(daily.value) ?? 0,
            dailyConsumptionUnit: daily.unit,
            startDate: writeDate(period.settlements?.start_date),
            endDate: writeDate(period.settlements?.end_date),
          })}
        </QVLabel>
      </View>
      <SeparatorBar />
      <ConsumptionComparison periods={periods} />
      <View style={styles.last}>
        <ConsumptionEvolution periods={periods} />
      </View>
    </Surface>
  )
}

/**
 * The row of columns is at least 240 high: 160 for the tallest bar and 80 for the labels around
 * it, so the card doesn't shrink when both bars are low. Aligning the columns at their end stands
 * the bars on a common base, without which their heights could not be compared.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  padded: { gap: 4, padding: 16 },
  last: { paddingHorizontal: 16, paddingBottom: 16 },
  total: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  columns: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'center',
    gap: 16,
    minHeight: MAX_HEIGHT + 80,
    marginTop: 8,
  },
  column: { flex: 1, maxWidth: 140, alignItems: 'center', gap: 4 },
  year: { marginTop: 8 },
  evolution: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 24,
  },
})
