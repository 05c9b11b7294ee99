/** Which days of a month can be chosen, and how the month is laid out. */
import type { WorkingDay } from '@app/services/officesService'

export type Month = { year: number; month: number }

const pad = (value: number) => String(value).padStart(2, '0')

export const formatDate = ({ month, year }: Month, day: number): string => `${year}-${pad(month)}-${pad(day)}`

export const readMonth = (date: string): Month => ({
  year: Number(date.slice(0, 4)),
  month: Number(date.slice(5, 7)),
})

export const addMonths = ({ month, year }: Month, count: number): Month => {
  const months = year * 12 + month - 1 + count
  return { year: Math.floor(months / 12), month: (months % 12) + 1 }
}

const countDays = ({ month, year }: Month) => new Date(Date.UTC(year, month, 0)).getUTCDate()

/** The weeks from Sunday to Saturday, with nothing where a neighbouring month's days would stand. */
export function getWeeks(month: Month): (number | undefined)[][] {
  const offset = new Date(Date.UTC(month.year, month.month - 1, 1)).getUTCDay()
  const last = countDays(month)
  return Array.from({ length: Math.ceil((offset + last) / 7) }, (_, week) =>
    Array.from({ length: 7 }, (_day, weekday) => {
      const day = week * 7 + weekday - offset + 1
      return day >= 1 && day <= last ? day : undefined
    }),
  )
}

/** Days are compared as days: by moments in another time zone, tomorrow would be gone in the evening. */
export const isAvailableDay = (
  { available_turns, date }: WorkingDay,
  today: string,
  includesToday = false,
): boolean => available_turns === true && (date > today || (includesToday && date === today))

/** The day that is proposed when a month opens: the same as today's, or the month's last one. */
export function proposeDay(days: readonly WorkingDay[], month: Month, today: string): WorkingDay | undefined {
  const reference = Math.min(Number(today.slice(8)), countDays(month))
  return days.find(({ available_turns, day }) => day === reference && available_turns === true)
}
