import type { OrderWorkflowStep } from '@app/components/orders/steps'
import type { Destination } from '@app/navigation/navigationRef'

export const STEPS = {
  ADDRESS_FORM: 'ADDRESS_FORM',
  MAP_LOCATION: 'MAP_LOCATION',
  MAP_CONFIRMATION: 'MAP_CONFIRMATION',
  OUTCOME: 'OUTCOME',
} as const
export type Step = keyof typeof STEPS

/** The form that all steps share. */
export const ADDRESS_FORM = STEPS.ADDRESS_FORM

export type AddressValues = {
  /** The id of a place that the search has found; of an address that is changed, first its text. */
  address?: string | null
  floor?: string
  home?: string
  reference?: string
  alias?: string
  street?: string
  street_number?: string
}

export type AddressWorkflowParams = {
  /** What is known of an address that is changed; it is the current one of the store already. */
  formValues?: AddressValues
  isEdit?: boolean
  /** The new address is for the order that is being put together. */
  isOrderWorkflow?: boolean
  setStepOrderWorkflow?: (step: OrderWorkflowStep) => void
  /** Where a changed address, and one for an order, lead once they are saved. */
  goBackRoute?: Destination
  /** Leaves in place of the way back. */
  customNavigation?: () => void
}

declare module '@app/navigation/params' {
  interface RouteParams {
    AddressWorkflow: AddressWorkflowParams | undefined
  }
}
