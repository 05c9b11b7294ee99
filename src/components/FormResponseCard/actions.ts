/*
 * Works out what can be done with a filed response, as plain data that a card turns into buttons.
 * Each candidate carries its own condition; those that fail are dropped and the flag is taken off
 * the rest, so the order of the candidates is the order of the buttons.
 */
import type { TextKey } from '@app/i18n'
import type { FormResponse } from '@app/services/formTypes'
import { isObservedStatusCode, OPEN_FORM_STATUS } from '@app/store/forms/formTypes'

export type CardAction = {
  name: 'cancel' | 'reiterate' | 'viewDetails' | 'onGoingObservedProcedure'
  label: TextKey
}

/** A workflow that waits for the customer's next answer. */
export const isOpenWorkflow = ({ status, workflow_code }: Pick<FormResponse, 'status' | 'workflow_code'>) =>
  Boolean(workflow_code) && OPEN_FORM_STATUS.includes(status)

/** What the backend and the tenant let a customer do with something that was filed. */
export const getActions = (
  response: Pick<FormResponse, 'cancellable' | 'reiterable' | 'status' | 'workflow_code'>,
  showsDetails: boolean,
): CardAction[] => {
  const { cancellable, reiterable, status } = response
  const isOpen = isOpenWorkflow(response)
  // An open workflow offers viewDetails even where showsDetails is false, labelled as continuing.
  // Observation is a separate entry here, so an observed response can offer both.
  const candidates: (CardAction & { isOffered: boolean })[] = [
    { name: 'cancel', label: 'CustomerSupport:cancel', isOffered: cancellable },
    { name: 'reiterate', label: 'CustomerSupport:reiterate', isOffered: reiterable },
    {
      name: 'viewDetails',
      label: isOpen ? 'CustomerSupport:continueWorkflow' : 'CustomerSupport:viewDetails',
      isOffered: showsDetails || isOpen,
    },
    {
      name: 'onGoingObservedProcedure',
      label: 'CustomerSupport:onGoingObservedProcedure',
      isOffered: isObservedStatusCode(status),
    },
  ]
  return candidates.filter(({ isOffered }) => isOffered).map(({ label, name }) => ({ label, name }))
}
