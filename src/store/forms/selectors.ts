import { formResponseStatus } from '@app/config/constants'
import type { FormResponse } from '@app/services/formTypes'

import type { RootState } from '../types'
import { OPEN_FORM_STATUS } from './formTypes'
import type { ListedType } from './types'

/** What was filed, whole or the page that is loaded. */
export const selectResponses = ({ forms }: RootState, type: ListedType): FormResponse[] => {
  const listed = forms[`${type}FormResponses`]
  return Array.isArray(listed) ? listed : listed.data
}

export const isFormPending = ({ status }: Pick<FormResponse, 'status'>): boolean =>
  OPEN_FORM_STATUS.includes(status)

/** Whether an entry belongs to a list of open ones, of closed ones, or of all. */
export const hasStatus =
  (wanted?: string) =>
  (response: Pick<FormResponse, 'status'>): boolean =>
    (wanted !== formResponseStatus.PENDING || isFormPending(response)) &&
    (wanted !== formResponseStatus.FINISHED || !isFormPending(response))

/** Of the claims about the supply itself that are still open, the newest. */
export function findOngoingTechnicalClaim(claims: readonly FormResponse[]): FormResponse | undefined {
  const timeOf = ({ created_at }: FormResponse) => (created_at ? Date.parse(created_at) : 0)
  return claims
    .filter((claim) => claim.form_technical && isFormPending(claim))
    .reduce<FormResponse | undefined>(
      (newest, claim) => (newest && timeOf(claim) <= timeOf(newest) ? newest : claim),
      undefined,
    )
}
