/*
 * Shows a period's days around a dial, with a figure, its caption and a way to the details in the
 * middle. Each calendar day becomes a slot with angles, value and label; the slots then yield the
 * highest value, which is compared with the hired power. For the power metric an excess adds a
 * warning, marks the days concerned and changes the colour of the figure. The only state is
 * whether days are labelled by number or by weekday.
 */
import dayjs from 'dayjs'
import { useState } from 'react'

import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import { t, translate } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { COMPLETE_DATE, METRICS, type PeriodConsumption } from '@app/services/consumptionTypes'
import { QVIcon, QVLabel, QVTooltip } from '@kit'

import { getEndAngle, getPeriodData, getStartAngle } from '../functions'
import { Action } from '../GranularityToggle'
import { getCalendar, getHiredConsumption, getTotal, type Measure, writeQuantity } from '../smartHistory'
import { DayLabelsButton } from './DayLabelsButton'
import { Dial, type DialSlot } from './Dial'

type Props = {
  currentPeriod: PeriodConsumption
  measure: Measure
  /**
   * Changes only the caption under the figure; the numbers follow from the measure.
   */
  isCarbonFootprint?: boolean
  onGoToDetail: () => void
}

/** So many days can carry a label each; of a longer period only every tenth does. */
const MOST_LABELS = 62

/** Every day of the period with its number or its weekday; the first one of a month names it. */
function toSlots(period: PeriodConsumption, measure: Measure, showsWeekdays: boolean): DialSlot[] {
  // Taken from the calendar rather than from the records, so a day without a record still gets its
  // slot.
  const days = getCalendar(period)
  // One more, for the button that changes the labels.
  const count = days.length + 1
  const isLong = days.length > MOST_LABELS
  return days.map(({ day, record }, index) => {
    const date = dayjs(day)
    // The first of many days has no room beside the button.
    const isNamed = (index === 0 && !isLong) || date.date() === 1
    // Places are shifted by half, so that the spare one is divided between the start and the end
    // of the circle: 30 days ask for 0.5 to 29.5 out of 31. In a long period only the 1st, 10th
    // and 20th keep a label, and month names give way when weekdays are shown.
    return {
      key: day,
      startAngle: getStartAngle(index + 0.5, count),
      endAngle: getEndAngle(index + 0.5, count),
      value: getTotal(record?.current_consumption, measure),
      label:
        isLong && !isNamed && ![10, 20].includes(date.date())
          ? undefined
          : date.format(showsWeekdays ? 'dd' : 'D'),
      caption: isNamed && !showsWeekdays ? date.format('MMM') : undefined,
    }
  })
}

function PowerWarning({ day, excess }: { day?: string; excess: number }) {
  return (
    <QVTooltip
      accessibilityLabel="Superaste tu potencia contratada"
      content={
        <QVLabel weight="semibold">
          {t('ConsumptionHistory:overPowerMessage', {
            date: dayjs(day).format(COMPLETE_DATE),
            amount: numberFormatter(excess).format('0,0.[0]'),
          })}
        </QVLabel>
      }
      position="top"
    >
      <QVIcon colorTheme="warning" name="IconAlertTriangle" size={32} />
    </QVTooltip>
  )
}

/** A billing period day by day, with what it has come to, or its highest power, in the middle. */
export function CircularChart({ currentPeriod, measure, isCarbonFootprint = false, onGoToDetail }: Props) {
  const [showsWeekdays, setShowsWeekdays] = useState(false)
  const { metric, factor = 1 } = measure
  const isPower = metric === METRICS.POWER
  const metrics = currentPeriod.current_consumption
  // Power is a peak, so its daily maximum is taken, while other metrics are summed up. A missing
  // figure counts as 0.
  const figure = (getPeriodData(metrics, metric, isPower ? 'daily_max' : 'total') ?? 0) * factor

  const slots = toSlots(currentPeriod, measure, showsWeekdays)
  // The leading 0 gives a usable result when there are no slots.
  const highest = Math.max(0, ...slots.map(({ value }) => value))
  const hired = getHiredConsumption(currentPeriod, false)
  // Without a hired power above 0 there is nothing to exceed. Of several days with the same peak
  // the first is named: with 5 hired and values of 4, 6.2 and 6.2, it is the second day, with an
  // excess of 1.2.
  const over =
    isPower && hired > 0 && highest > hired ? slots.find(({ value }) => value === highest) : undefined
  const colorTheme = over ? 'warning' : 'accent'

  if (!currentPeriod.days?.length)
    return <NoResultsWrapper error message={t('ConsumptionHistory:noResults')} />

  // Each day above the hired power is marked, not just the one that the warning names. For metrics
  // other than power the level is 0 and no day is marked.
  return (
    <Dial
      colors={AppColors.charts.circularChart}
      level={isPower ? hired : 0}
      overlay={
        <DayLabelsButton showsWeekdays={showsWeekdays} onPress={() => setShowsWeekdays(!showsWeekdays)} />
      }
      slots={slots.map((slot) => ({ ...slot, isOver: Boolean(over) && slot.value > hired }))}
    >
      {over ? <PowerWarning day={over.key} excess={over.value - hired} /> : null}
      <QVLabel colorTheme={colorTheme} shade="04" variant="title1" weight="semibold">
        {writeQuantity(figure, '') || '0'}
      </QVLabel>
      <QVLabel colorTheme={colorTheme} variant="subtitle2" weight="semibold">
        {translate(`ConsumptionHistory:periodDetail${isCarbonFootprint ? 'CO2' : metric}`)}
      </QVLabel>
      <Action
        accessibilityLabel={t('ConsumptionHistory:seeDetails')}
        Icon="IconFileText"
        onPress={onGoToDetail}
      />
    </Dial>
  )
}
