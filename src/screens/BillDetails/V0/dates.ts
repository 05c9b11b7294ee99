import { writeDate } from '@app/components/calendarDates'

/** "01-NOV-26 a 30-NOV-26"; nothing unless both days are known. */
export function formatPeriodDate(start?: string, end?: string): string | undefined {
  const days = [start, end].map((day) => writeDate(day, 'DD-MMM-YY')?.toUpperCase())
  return days.includes(undefined) ? undefined : days.join(' a ')
}
