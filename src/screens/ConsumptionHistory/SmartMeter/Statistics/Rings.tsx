/*
 * Draws averages of consumption around a dial, by the hour of the day or by the weekday, with the
 * overall average in the middle. Both rings look up their figures in the list of statistics they
 * are given and fetch nothing. The kind of day is chosen inside the daily dial and kept there.
 */
import { useState } from 'react'

import { Dial, getHourSector } from '@app/components/charts/Dial'
import { RoundSelector } from '@app/components/charts/RoundSelector'
import { writeQuantity } from '@app/components/charts/smartHistory'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

import { type DayType, daysToConsiderOptions, findStatistic, getWeekdays, type Statistics } from './records'

type Props = { statistics: Statistics; withDayTypes?: boolean }

const HOURS = 24

/**
 * A missing statistic is written as a quantity of 0 without a unit. The unit has its own line, so
 * `writeQuantity` gets an empty one.
 */
function Average({ value = 0, unit }: { value?: number; unit?: string }) {
  return (
    <>
      <QVLabel colorTheme="neutral" variant="title1" weight="bold">
        {writeQuantity(value, '')}
      </QVLabel>
      <QVLabel colorTheme="gray" variant="subtitle2">
        {unit}
      </QVLabel>
    </>
  )
}

/** A usual day hour by hour; working days and the others can be told apart. */
export function DailyAverage({ statistics, withDayTypes = true }: Props) {
  const [dayType, setDayType] = useState<DayType>('all')
  // A kind of day without data gives a dial without slots; the selector stays in the middle, so
  // another kind can still be chosen.
  const hours = findStatistic(statistics, 'hourly_avg')?.[dayType] ?? []
  const average = findStatistic(statistics, 'daily_avg')?.[dayType]
  return (
    <Dial
      colors={AppColors.charts.circularChart.dailyAverage}
      slots={hours.map(({ hour, value }) => ({
        ...getHourSector(hour, HOURS),
        key: String(hour),
        label: String(hour),
        value: value.value,
      }))}
    >
      <Average {...average} />
      {withDayTypes ? (
        <RoundSelector
          borderless
          accessibilityLabel="Elegir qué días cuentan"
          options={[...daysToConsiderOptions]}
          value={dayType}
          onChange={(chosen) => setDayType(chosen as DayType)}
        />
      ) : null}
    </Dial>
  )
}

/** A usual week, with a sector for each of its days. */
export function WeekRing({ statistics }: Pick<Props, 'statistics'>) {
  const weekdays = getWeekdays(statistics)
  const average = findStatistic(statistics, 'weekly_avg')?.all
  // The circle is shared among the days that have an average: seven get about 0.90 radians each,
  // five about 1.26. With none the division gives Infinity, but there is no slot to use it.
  const sector = (2 * Math.PI) / weekdays.length
  return (
    <NoResultsWrapper error={weekdays.length === 0} message={t('WithoutData:noDataFound')}>
      <Dial
        colors={AppColors.charts.circularChart.dailyAverage}
        slots={weekdays.map(({ short, value }, index) => ({
          key: short,
          label: short,
          value,
          startAngle: index * sector,
          endAngle: (index + 1) * sector,
        }))}
      >
        <Average {...average} />
      </Dial>
    </NoResultsWrapper>
  )
}
