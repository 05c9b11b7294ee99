/** The form of a flow that pays: its name comes from the flow, its values outlive the steps. */
import type { ReactNode } from 'react'
import { reduxForm } from 'redux-form'

import type { StoredCard } from '@app/services/payments/types'

export const REMEMBERED_CARD = 'rememberedCard'
/** Chosen in the place of a stored card. */
export const NEW_CARD = 'new_credit_card'
export const SECURITY_CODE_FIELD = 'securityCode'

export type ChosenCard = StoredCard | typeof NEW_CARD

export const isStoredCard = (card: unknown): card is StoredCard =>
  typeof card === 'object' && card !== null && 'token' in card

/** Holds a step's fields; the workflow's own button submits it. */
export const StepForm = reduxForm<object, { children: ReactNode }>({ destroyOnUnmount: false })(
  ({ children }) => children,
)
