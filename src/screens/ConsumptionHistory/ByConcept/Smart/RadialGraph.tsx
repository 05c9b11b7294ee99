/*
 * Turns the slots of a chart into sectors of a dial and writes one figure in the middle, either
 * the highest value or the sum. A period's days leave a gap for a button that switches their
 * labels between two forms; the hours of a day and other slots fill the circle in their own way.
 * An empty list shows the message for no results instead.
 */
import { useState } from 'react'

import { DayLabelsButton, Dial, getHourSector } from '@app/components/charts/Dial'
import { getEndAngle, getStartAngle } from '@app/components/charts/functions'
import { NoResultsWrapper } from '@app/components/NoResultsWrapper'
import { AppColors } from '@app/components/theme/colors'
import type { HistoryTabConfig } from '@app/config/types'
import { t } from '@app/i18n'
import { numberFormatter } from '@app/i18n/numbers'
import { type Granularity, HISTORY_GRAPHIC_GRANULARITY } from '@app/services/consumptionTypes'
import { QVLabel } from '@kit'

import type { HistorySlot } from './chart'

const { DAY, PERIOD } = HISTORY_GRAPHIC_GRANULARITY

type Props = {
  slots: readonly HistorySlot[]
  granularity: Granularity
  detail: HistoryTabConfig['radialDetail']
  /** Drawn as a dashed circle. */
  level?: number
}

/** The slots of the chart around a circle, and in its middle what they come to. */
export function RadialGraph({ slots, granularity, detail, level }: Props) {
  // While true, each slot has its main label and no caption. Pressing the button gives the days of
  // a period their secondary label and the month.
  const [showsWeekdays, setShowsWeekdays] = useState(true)
  const isPeriod = granularity === PERIOD
  // A slot without a value counts as 0, here and on the dial.
  const values = slots.map(({ value = 0 }) => value)
  // The 0 keeps the result finite: Math.max without arguments is -Infinity.
  const highest = Math.max(0, ...values)
  const isMaximum = level !== undefined || detail?.showMaxValue
  // Values of 2, 5 and 3 give 5 when a level is drawn or the tab asks for the maximum, and 10
  // otherwise.
  const figure = isMaximum ? highest : values.reduce((sum, value) => sum + value, 0)
  const colorTheme = level && highest > level ? 'warning' : 'accent'
  // One more where a button stands between the last day and the first.
  const count = slots.length + (isPeriod ? 1 : 0)

  // Thirty days make a count of 31. The days are moved on by half a place, to positions 0.5 to
  // 29.5, so that the spare place is split between both sides of the circle's start, where the
  // button goes.
  return (
    <NoResultsWrapper error={slots.length === 0} message={t('ConsumptionHistory:noResults')}>
      <Dial
        colors={AppColors.charts.circularChart}
        level={level}
        overlay={
          isPeriod ? (
            <DayLabelsButton showsWeekdays={showsWeekdays} onPress={() => setShowsWeekdays(!showsWeekdays)} />
          ) : null
        }
        slots={slots.map(({ key, label, secondaryLabel, month, value = 0, isOver }, index) => ({
          ...(granularity === DAY
            ? getHourSector(index, count)
            : {
                startAngle: getStartAngle(index + (isPeriod ? 0.5 : 0), count),
                endAngle: getEndAngle(index + (isPeriod ? 0.5 : 0), count),
              }),
          key,
          value,
          isOver,
          label: isPeriod && !showsWeekdays ? secondaryLabel : label,
          caption: showsWeekdays ? undefined : month,
        }))}
      >
        <QVLabel colorTheme={colorTheme} shade="04" variant="title1" weight="semibold">
          {numberFormatter(figure).format('0,[.]00')}
        </QVLabel>
        <QVLabel colorTheme={colorTheme} variant="subtitle2" weight="semibold">
          {detail?.label}
        </QVLabel>
      </Dial>
    </NoResultsWrapper>
  )
}
