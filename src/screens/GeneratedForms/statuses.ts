/*
 * Supplies the choices of the status filter, each pairing a label with a predicate on a response,
 * so that one choice can cover several backend statuses.
 */
import { t } from '@app/i18n'
import type { FormResponse } from '@app/services/formTypes'
import { isFormPending } from '@app/store/forms/selectors'
import type { ListedType } from '@app/store/forms/types'

export const ALL = 'all'

type Status = { value: string; label: string; includes: (response: Pick<FormResponse, 'status'>) => boolean }

export const getStatuses = (type: ListedType): Status[] => [
  { value: ALL, label: t('GeneratedForms:all'), includes: () => true },
  {
    value: 'completed',
    label: t(type === 'claim' ? 'GeneratedForms:claimCompleted' : 'GeneratedForms:procedureCompleted'),
    // Two backend statuses share this choice.
    includes: ({ status }) => status === 'completed' || status === 'finished',
  },
  {
    value: 'pending',
    label: t('GeneratedForms:pending'),
    // Observed responses have a choice of their own; without the second test, one that
    // isFormPending accepts would be listed under both.
    includes: (response) => isFormPending(response) && response.status !== 'observed',
  },
  {
    value: 'observed',
    label: t('GeneratedForms:observed'),
    includes: ({ status }) => status === 'observed',
  },
  {
    value: 'rejected',
    label: t('GeneratedForms:rejected'),
    includes: ({ status }) => status === 'rejected',
  },
]
