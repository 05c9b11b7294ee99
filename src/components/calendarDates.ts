import dayjs, { type Dayjs } from 'dayjs'

import { UtilityConfiguration } from '@app/config'

import { DATE_FORMATS } from './dates'

const CALENDAR_DAY = /^\d{4}-\d\d-\d\d$/

/**
 * A date of the backend. A day without a time is a day of the calendar and stays that day everywhere; a moment
 * is read in the tenant's time zone, also where the customer's phone is in another one.
 */
export function readDate(value?: string | null): Dayjs | undefined {
  if (!value) return undefined
  const date = dayjs(value)
  if (!date.isValid()) return undefined
  return CALENDAR_DAY.test(value) ? date : date.tz(UtilityConfiguration.base.parameters.timezone)
}

/** Nothing for a date that is missing or wrong, so that its line can be left out. */
export const writeDate = (
  value: string | null | undefined,
  pattern: string = DATE_FORMATS.DAY_MONTH_YEAR,
): string | undefined => readDate(value)?.format(pattern)

const OFFSET = /(Z|[+-]\d\d:?\d\d)$/

/** A moment by the clock of whoever wrote it: a delivery at 13 is one at 13, wherever the customer's phone is. */
export function formatDatePreservingOffset(
  value?: string | null,
  pattern: string = DATE_FORMATS.DAY_MONTH_YEAR_HOUR_MINUTE,
): string {
  if (!value) return ''
  const isDay = CALENDAR_DAY.test(value)
  const date = dayjs(isDay ? value : value.replace(OFFSET, ''))
  return date.isValid() ? date.format(isDay ? DATE_FORMATS.DAY_MONTH_YEAR : pattern) : ''
}
