import type { ResponseInputValues } from '@app/services/formTypes'
import type { LoadedForm } from '@app/store/forms/types'

export type UserFormParams = {
  /** The header's; the screen itself shows the form's own name. */
  title?: string
  formId?: number
  formCode?: string
  /** Of a workflow: its title, and what the header's arrow does there. */
  name?: string
  goToDashboard?: () => void
  /** In either notation. */
  formType?: string
  /** It belongs to the customer, not to an account. */
  userForm?: boolean
  /** In place of the current account. */
  accountId?: number | null

  /** Shows what was filed. */
  isFormDetails?: boolean
  prefetchForm?: boolean
  /** What was filed, by field key: to be read, or to be corrected. */
  inputValues?: ResponseInputValues
  statusLabel?: string

  /** Answers the observations that the distributor made on what was filed. */
  isFeedbackForm?: boolean
  formData?: Pick<LoadedForm, 'id' | 'name' | 'output_values'>
  accountFormId?: number
  formAccountId?: number

  /** Loads the form that a new supply needs. */
  isNewNisForm?: boolean
  values?: { activityType: string; clientType: string; requestedPower: string }
}

declare module '@app/navigation/params' {
  interface RouteParams {
    UserForm: UserFormParams | undefined
    NewNisForm: UserFormParams | undefined
    NewSupplyForm: UserFormParams | undefined
    Subventions: UserFormParams | undefined
  }
}
