import dayjs from 'dayjs'

import { readDate } from '@app/components/calendarDates'

/** The days of a period; one that hasn't ended yet reaches to today. */
export const writeRange = (firstDay: string, lastDay?: string): string =>
  [readDate(firstDay), readDate(lastDay) ?? dayjs()].map((day) => day?.format('DD MMM') ?? '-').join(' al ')
