/** Dates as users write them, "DD/MM/YYYY", and the calendar rules of appointments and claims. */
import dayjs, { type Dayjs } from 'dayjs'
import customParseFormat from 'dayjs/plugin/customParseFormat'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'

import { commonText } from '../texts'
import { check, strictCheck, type Validator } from './types'

dayjs.extend(customParseFormat)
dayjs.extend(utc)
dayjs.extend(timezone)

const DATE = 'DD/MM/YYYY'

const strictly = (value: unknown, format: string) => dayjs(String(value ?? ''), format, true)

/** Accepts one-digit days and months; the 31st of a shorter month is the 1st of the next. */
function leniently(value: unknown): number {
  const written = /^\s*(\d{1,2})\/(\d{1,2})\/(\d{4})/.exec(String(value ?? ''))
  return written
    ? new Date(Number(written[3]), Number(written[2]) - 1, Number(written[1])).getTime()
    : Number.NaN
}

export const validDate = (errorMessage: string): Validator =>
  check((value) => strictly(value, DATE).isValid(), errorMessage)

export const validDateCreditCard = (errorMessage: string): Validator =>
  strictCheck((value) => strictly(value, 'MM/YY').isValid(), errorMessage)

export const minDate = (minDateValue: string, errorMessage: string): Validator =>
  check((value) => leniently(value) >= leniently(minDateValue), errorMessage)

/** The bound may also be a date, of which the day counts. */
export const maxDate = (maxDateValue: string | Date, errorMessage: string): Validator =>
  check((value) => {
    const bound =
      maxDateValue instanceof Date ? dayjs(maxDateValue).endOf('day').valueOf() : leniently(maxDateValue)
    return leniently(value) <= bound
  }, errorMessage)

export const dateIsInRange =
  (lowBound: string, topBound: string, errorMessage: string): Validator =>
  (value) =>
    minDate(lowBound, errorMessage)(value) ?? maxDate(topBound, errorMessage)(value)

type Rule<Fields = object> = { active?: boolean; errorMessage?: string } & Fields

/**
 * Each rule acts while it is active. Week days are 0 for Sunday to 6 for Saturday. The backend writes the rules,
 * so any part of one may be missing; a missing number of days is 0, a missing list holds none.
 */
export type DateRules = {
  timeZone?: string
  avoidSameOrBeforeDates?: Rule
  avoidDaysAfter?: Rule<{ days?: number }>
  /** From this hour on, tomorrow can't be chosen. */
  checkMaxHourThreshold?: Rule<{ hour?: number | string }>
  avoidWeekends?: Rule<{ weekendDays?: number[] }>
  avoidHolidays?: Rule<{ holidays?: string[] }>
  avoidAfterPlusDays?: Rule<{ days?: number }>
  avoidWeekDaysWithValidation?: Rule<{
    validate_field_id?: string
    validate_field_values?: Record<string, { days?: number[]; errorMessage?: string }>
  }>
  onlyPastMonth?: Rule
  avoidFutureDates?: Rule
}

/** The wall clock of a time zone, as a local time. A zone that the device doesn't know counts as its own. */
function nowIn(timeZone?: string): Dayjs {
  if (!timeZone) return dayjs()
  try {
    return dayjs(dayjs().tz(timeZone).format('YYYY-MM-DDTHH:mm:ss.SSS'))
  } catch {
    return dayjs()
  }
}

/** An empty text would count as valid. */
const saying = ({ errorMessage }: Pick<Rule, 'errorMessage'>) =>
  errorMessage || commonText('Forms:invalidDate')

export function checkCustomDateValidations(dateValidations: DateRules, format?: string): Validator {
  return (value, allValues = {}) => {
    if (!value) return undefined
    const date = [DATE, ...(format ? [format] : [])]
      .map((form) => strictly(value, form))
      .find((parsed) => parsed.isValid())
      ?.startOf('day')
    if (!date) return undefined

    const rules = dateValidations
    const now = nowIn(rules.timeZone)
    const today = now.startOf('day')
    const active = <R extends Rule>(rule: R | undefined, fails: (rule: R) => boolean | undefined) =>
      rule?.active && fails(rule) ? saying(rule) : undefined

    const byOtherField = () => {
      const {
        active: on,
        validate_field_id: id,
        validate_field_values: values,
      } = rules.avoidWeekDaysWithValidation ?? {}
      if (!on || !id || !values) return undefined
      const other = String(allValues[id])
      const entry = Object.hasOwn(values, other) ? values[other] : undefined
      return entry?.days?.includes(date.day()) ? saying(entry) : undefined
    }

    return (
      active(rules.avoidSameOrBeforeDates, () => !date.isAfter(today)) ??
      active(rules.avoidDaysAfter, ({ days }) => !date.isAfter(today.add(Number(days ?? 0), 'day'))) ??
      active(
        rules.checkMaxHourThreshold,
        ({ hour }) =>
          !!rules.timeZone && !!hour && now.hour() >= Number(hour) && date.isSame(today.add(1, 'day'), 'day'),
      ) ??
      active(rules.avoidWeekends, ({ weekendDays }) => weekendDays?.includes(date.day())) ??
      active(rules.avoidHolidays, ({ holidays }) =>
        holidays?.some((holiday) => strictly(holiday, DATE).isSame(date, 'day')),
      ) ??
      active(rules.avoidAfterPlusDays, ({ days }) => date.isAfter(now.add(Number(days ?? 0), 'day'))) ??
      byOtherField() ??
      active(rules.onlyPastMonth, () => !date.isSame(dayjs().subtract(1, 'month'), 'month')) ??
      active(rules.avoidFutureDates, () => date.isAfter(now))
    )
  }
}
