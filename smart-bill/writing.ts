/** How values are written that may be missing: with a dash in their place. */
import dayjs from 'dayjs'

import type { BillPeriod } from './types'

export const DASH = '-'

/** A 0 is a value. */
export const stringOrDash = (text?: string | number | null): string =>
  text || text === 0 ? String(text) : DASH

/** Only the written day counts: a bill's dates don't move with the time zone. */
export function writeDay(date: string | null | undefined, pattern = 'DD/MM/YYYY'): string | undefined {
  const day = date ? dayjs(date.slice(0, 10)) : undefined
  return day?.isValid() ? day.format(pattern) : undefined
}

/** 0 unless both are known. */
export const daysBetween = (start?: string, end?: string): number =>
  start && end ? dayjs(end.slice(0, 10)).diff(start.slice(0, 10), 'day') : 0

/** "01/10 - 30/11"; nothing when one of its ends is missing. */
export function formatInterval({ settlements }: Partial<BillPeriod>): string | undefined {
  const start = writeDay(settlements?.start_date, 'DD/MM')
  const end = writeDay(settlements?.end_date, 'DD/MM')
  return start && end ? `${start} - ${end}` : undefined
}

/** "6/26" */
export const writeShortPeriod = ({ number, year }: Partial<BillPeriod>): string =>
  number && year ? `${number}/${year.slice(-2)}` : DASH
