import { writeDate } from '@app/components/calendarDates'
import type { UserTurn } from '@app/services/turnsService'

/** "jueves 7 de enero, 08:15" */
export const describeTime = ({ date, working_day_slot: slot }: UserTurn): string =>
  [writeDate(date, 'dddd D [de] MMMM'), slot?.begins_at].filter(Boolean).join(', ')
