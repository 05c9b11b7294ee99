import dayjs from 'dayjs'

const MONTHS_PER_PERIOD = 4

/** The third of the year, 1 to 3, that holds a date. */
export const getPeriod = (date: dayjs.ConfigType): number =>
  Math.floor(dayjs(date).month() / MONTHS_PER_PERIOD) + 1

/** The rating is asked for once in each third of a year. A date that can't be read counts as never asked. */
export function showRatingInThisPeriod(lastDate: string | null): boolean {
  if (lastDate === null) return true
  const last = dayjs(lastDate)
  const now = dayjs()
  return !last.isValid() || last.year() !== now.year() || getPeriod(last) !== getPeriod(now)
}
