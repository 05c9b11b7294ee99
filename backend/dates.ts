/** Dates of the sample data: always told from today, in the distributor's time zone. */
const ZONE_OFFSET_HOURS = -3
const DAY = 24 * 60 * 60 * 1000

const pad = (value: number) => String(value).padStart(2, '0')

/** The wall clock of the distributor as a date whose UTC fields read local time. */
const local = (time: Date) => new Date(time.getTime() + ZONE_OFFSET_HOURS * 60 * 60 * 1000)

export class Calendar {
  constructor(readonly now: Date = new Date()) {}

  /** "YYYY-MM-DD", so many days from today. */
  date(days = 0): string {
    return local(new Date(this.now.getTime() + days * DAY))
      .toISOString()
      .slice(0, 10)
  }

  /** Local midnight (or the given time) with its offset, as the backend writes moments. */
  moment(days = 0, time = '00:00:00'): string {
    return `${this.date(days)}T${time}.000-03:00`
  }

  /** "YYYYMM", so many months from the current one. */
  period(months = 0): string {
    const today = local(this.now)
    const moved = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + months, 1))
    return `${moved.getUTCFullYear()}${pad(moved.getUTCMonth() + 1)}`
  }

  /** A day of the month that lies so many months from the current one, "YYYY-MM-DD". */
  dayOfMonth(months: number, day: number): string {
    const period = this.period(months)
    return `${period.slice(0, 4)}-${period.slice(4)}-${pad(day)}`
  }
}
