/** How values are written that may be missing: with a dash in their place. */
import dayjs from 'dayjs'

import type { BillPeriod } from './types'

export const DASH = '-'

export const stringOrDash = (text?: string | number | null): string => (text ? String(text) : DASH)

/** Only the written day counts: a bill's dates don't move with the time zone. */
export function writeDay(date: string | null | undefined, pattern = 'DD/MM/YYYY'): string | undefined {
  const day = date ? dayjs(date.slice(0, 10)) : undefined
  return day?.isValid() ? day.format(pattern) : undefined
}

/** "01/10 - 30/11"; nothing when one of its ends is missing. */
export function formatInterval({ settlements }: Partial<BillPeriod>): string | undefined {
  const start = writeDay(settlements?.start_date, 'DD/MM')
  const end = writeDay(settlements?.end_date, 'DD/MM')
  return start && end ? `${start} - ${end}` : undefined
}

/** "6/26" */
export const writeShortPeriod = ({ number, year }: Partial<BillPeriod>): string =>
  number && year ? `${number}/${year.slice(-2)}` : DASH
