/*
 * Lets the customer choose a day with free appointments at one office. Opening a month loads its
 * days into the store, and the answer may also propose a day through `onSelect`. The dates that
 * pass `isAvailableDay` become the pressable ones of `CustomCalendar`. The selected day lives in
 * the parent and is cleared before the month changes.
 */
import dayjs from 'dayjs'
import { useEffectEvent, useLayoutEffect, useState } from 'react'

import { ErrorScreen } from '@app/components/turns/ErrorScreen'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { WorkingDay } from '@app/services/officesService'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'
import { actionCreators as officesActions } from '@app/store/offices/actions'
import { QVButton, QVLabel } from '@kit'

import { Notice, Section } from '../Section'
import { CalendarReference } from './CalendarReference'
import { CustomCalendar } from './CustomCalendar'
import { addMonths, formatDate, isAvailableDay, proposeDay, readMonth } from './days'

const { sameDayTurn } = UtilityConfiguration.turns

type Props = {
  officeId: number
  selected?: WorkingDay
  /** Called without a day when another month is opened. */
  onSelect: (day?: WorkingDay, isProposed?: boolean) => void
}

/** The days on which the office still has free appointments. */
export function Calendar({ officeId, onSelect, selected }: Props) {
  const dispatch = useAppDispatch()
  const { availableDays, availableDaysError, availableDaysLoading } = useAppSelector((state) => state.offices)
  // Kept from the first drawing on, so that the comparisons share one day even past midnight. As
  // `YYYY-MM-DD` text, dates sort in the order of time.
  const [today] = useState(() => dayjs().tz().format('YYYY-MM-DD'))
  const [month, setMonth] = useState(() => readMonth(today))
  // Compares only year and month: `2025-03-01` and `2025-03-18` both give `2025-03`.
  const isFirst = formatDate(month, 1).slice(0, 7) === today.slice(0, 7)

  // An effect event sees the latest `month` and `onSelect` without being a dependency, so a new
  // `onSelect` from the parent doesn't load the days again.
  const propose = useEffectEvent((days: readonly WorkingDay[]) => {
    const day = proposeDay(days, month, today)
    if (day) onSelect(day, true)
  })
  // Before the first drawing, which would show the days of another office.
  useLayoutEffect(() => {
    // The effect compares `month` by identity. That is how the error screen's retry works: it sets
    // a new object, which loads again even when it is the same month.
    void dispatch(officesActions.getAvailableDays(officeId, month, (days) => propose(days)))
  }, [dispatch, month, officeId])

  const isAvailable = (day: WorkingDay) => isAvailableDay(day, today, sameDayTurn.enabled)
  const enabled = new Set(availableDays.filter(isAvailable).map(({ date }) => date))
  const isSameDayPossible =
    sameDayTurn.enabled ||
    availableDays.some(({ available_turns, date }) => date === today && available_turns)

  // The selection goes first, as it belongs to the month being left. From December 2025 a step of
  // 1 gives 24312 months, which is January 2026.
  const changeMonth = (step: 1 | -1) => {
    onSelect()
    setMonth(addMonths(month, step))
  }

  return (
    <Section title={t('Turns:selectDate')}>
      <QVLabel colorTheme="gray">{t('Turns:calendarMessage')}</QVLabel>
      <CalendarReference />
      {isSameDayPossible ? null : <Notice>{t('Turns:sameDayTurnsReminder')}</Notice>}
      {availableDaysError && !availableDaysLoading ? (
        <ErrorScreen errorMessage={availableDaysError} reloadForm={() => setMonth(readMonth(today))} />
      ) : (
        <CustomCalendar
          enabled={enabled}
          isFirst={isFirst}
          loading={availableDaysLoading}
          month={month}
          selected={selected?.date}
          onDayPress={(date) => onSelect(availableDays.find((day) => day.date === date))}
          onMonthChange={changeMonth}
        />
      )}
      {enabled.size > 0 || availableDaysLoading || availableDaysError ? null : (
        <>
          <Notice>{t('Turns:monthWithoutTurns')}</Notice>
          <QVButton variant="outlined" onPress={() => changeMonth(1)}>
            {t('Turns:nextMonth')}
          </QVButton>
        </>
      )}
    </Section>
  )
}
