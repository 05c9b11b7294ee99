import { writeDate } from '@app/components/calendarDates'
import type { FormResponse } from '@app/services/formTypes'
import type { ListedType } from '@app/store/forms/types'

/** Of what happened at midnight sharp only the day is known. */
export const writeMoment = (date?: string): string | undefined =>
  writeDate(date, 'DD/MM/YYYY - HH:mm')?.replace(' - 00:00', '')

export type CardProps = {
  response: FormResponse
  type: ListedType
  index: number
  onCancel: () => void
  onReiterate: () => void
  onDetails: () => void
  /** Answers what the distributor has observed. */
  onFeedback: () => void
}

export const numberOf = ({ brief_data, external_id, id }: FormResponse): string =>
  `#${external_id ?? brief_data?.external_id ?? id}`
