import type {
  FormCategory,
  FormDefinition,
  FormField,
  FormResponse,
  FormResponsesPage,
} from '@app/services/formTypes'

import { createActions } from '../slices'

export const actions = createActions(
  '@@FORMS',
  [
    'GET_FORM',
    'FETCH_NEW_NIS_FORM',
    'GET_FEEDBACK_FIELDS',
    'CREATE_FORM',
    'UPDATE_ACCOUNT_FORM',
    'GET_CATEGORIES',
    'GET_FORM_RESPONSES',
    'REITERATE_FORM_RESPONSE',
    'CANCEL_FORM_RESPONSE',
  ],
  ['CLEAN_CATEGORIES'],
)

/** Only these two have lists of what was filed. */
export type ListedType = 'claim' | 'procedure'

/** The form on the screen. The one that answers an observation has neither type nor category. */
export type LoadedForm = Partial<FormDefinition> & {
  id: number
  name: string
  fields: FormField[]
  /** Asked for by its code. */
  formByCode?: boolean
  /** The type that was asked for. */
  formType?: string
  output_values?: Record<string, unknown>
}

type Failure = { message: string }
type Listed = FormResponse[] | FormResponsesPage

export type FormsState = {
  forms: LoadedForm | null
  formsLoading: boolean
  formsError: (Failure & { formByCode?: boolean; formType?: string }) | null
  categories: FormCategory[]
  categoriesType: string | null
  categoriesLoading: boolean
  categoriesError: Failure | null
  claimFormResponses: Listed
  claimFormResponsesLoading: boolean
  claimFormResponsesError: Failure | null
  procedureFormResponses: Listed
  procedureFormResponsesLoading: boolean
  procedureFormResponsesError: Failure | null
}
