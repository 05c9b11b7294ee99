/*
 * Turns the hourly readings of one day into slots for the Dial and puts the day's total in the
 * middle. Each reading is placed by its own hour number, not by its position in the list, so a
 * missing hour leaves a gap rather than shifting the others. The same measure picks the figure for
 * the slots and for the total, which keeps the two comparable.
 */
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import type { ConsumptionDay } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'

import { Action } from '../GranularityToggle'
import { getTotal, type Measure, writeQuantity } from '../smartHistory'
import { Dial } from './Dial'
import { getHourSector } from './polar'

type Props = {
  currentDay?: ConsumptionDay
  measure: Measure
  /**
   * Left out, it falls to the default of 0 in Dial, which then draws no dashed circle.
   */
  hiredPower?: number
  onGoToDetail: () => void
}

/**
 * Gives sectors of 15 degrees: hour 6 runs from 82.5 to 97.5 degrees, hour 0 from -7.5 to 7.5.
 */
const HOURS = 24

/** One day hour by hour, as on a clock of 24 hours. */
export function DailyAverage({ currentDay, measure, hiredPower, onGoToDetail }: Props) {
  const hours = currentDay?.hours ?? []
  // A missing day and a day without hours end here alike, so the dial is not drawn without slots.
  if (hours.length === 0) return <NoResultsWrapper error message={t('ConsumptionHistory:noResults')} />

  return (
    <Dial
      colors={AppColors.charts.circularChart.dailyAverage}
      level={hiredPower}
      slots={hours.map(({ hour, current_consumption }) => ({
        ...getHourSector(hour, HOURS),
        key: String(hour),
        label: String(hour),
        value: getTotal(current_consumption, measure),
      }))}
    >
      <QVLabel colorTheme="accent" shade="04" variant="title1" weight="semibold">
        {writeQuantity(getTotal(currentDay?.current_consumption, measure), '') || '0'}
      </QVLabel>
      <QVLabel colorTheme="accent" shade="04" variant="subtitle2" weight="semibold">
        {measure.unit}
      </QVLabel>
      <Action
        accessibilityLabel={t('ConsumptionHistory:seeDetails')}
        Icon="IconFileText"
        onPress={onGoToDetail}
      />
    </Dial>
  )
}
