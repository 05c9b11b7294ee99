import type { FormResponse } from '@app/services/formTypes'
import type { ListedType } from '@app/store/forms/types'

export const MOMENT = 'DD/MM/YYYY - HH:mm'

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
