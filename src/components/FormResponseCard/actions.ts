import type { TextKey } from '@app/i18n'
import type { FormResponse } from '@app/services/formTypes'
import { isObservedStatusCode } from '@app/store/forms/formTypes'

export type CardAction = {
  name: 'cancel' | 'reiterate' | 'viewDetails' | 'onGoingObservedProcedure'
  label: TextKey
}

/** What the backend and the tenant let a customer do with something that was filed. */
export const getActions = (
  { cancellable, reiterable, status }: Pick<FormResponse, 'cancellable' | 'reiterable' | 'status'>,
  showsDetails: boolean,
): CardAction[] => {
  const candidates: (CardAction & { isOffered: boolean })[] = [
    { name: 'cancel', label: 'CustomerSupport:cancel', isOffered: cancellable },
    { name: 'reiterate', label: 'CustomerSupport:reiterate', isOffered: reiterable },
    { name: 'viewDetails', label: 'CustomerSupport:viewDetails', isOffered: showsDetails },
    {
      name: 'onGoingObservedProcedure',
      label: 'CustomerSupport:onGoingObservedProcedure',
      isOffered: isObservedStatusCode(status),
    },
  ]
  return candidates.filter(({ isOffered }) => isOffered).map(({ label, name }) => ({ label, name }))
}
