/** Forms that the backend defines (procedures, claims, complaints, inquiries), and what customers file with them. */
import type { FormField, ResponseInputValues } from '@forms/types'

export type { FieldOption, FormField, ResponseInputValues } from '@forms/types'

export type ServerFormType =
  | 'Forms::Claim'
  | 'Forms::Procedure'
  | 'Forms::Complaint'
  | 'Forms::Inquiry'
  | 'Forms::Survey'

/** How configuration, texts and list requests name a family of forms. */
export type FormType = 'claim' | 'procedure' | 'complaint' | 'inquiry'

export type FormDefinition = {
  id: number
  code?: string
  name: string
  type: ServerFormType
  /** Filed for the user, without an account. */
  user_form?: boolean
  /** A screen of the app serves the code. */
  custom?: boolean
  form_category_id?: number
  brief_description?: string
  /** Markdown, shown before the form is filled. */
  detailed_description?: string
  fields: FormField[]
}

export type FormSummary = Pick<
  FormDefinition,
  'id' | 'code' | 'name' | 'type' | 'custom' | 'user_form' | 'brief_description' | 'form_category_id'
> & { favorite?: boolean; reiterable?: boolean }

export type FormCategory = {
  id: number
  order?: number
  utility_id?: number
  name: string
  forms_type?: string
  code?: string
  forms?: FormSummary[]
}

export type FormResponseStatus =
  | 'pending'
  | 'observed'
  | 'in_progress'
  | 'ongoing_cancellation'
  | 'finished'
  | 'completed'
  | 'cancelled'
  | 'rejected'
  | 'on_hold'

/** A filed claim or procedure. */
export type FormResponse = {
  id: number
  account_id?: number
  form_id: number
  form_name: string
  /** The short type. */
  form_type: string
  form_category_name?: string
  /** The customer files it often. */
  form_favorite?: boolean
  /** A claim about the supply itself, which the technical service follows. */
  form_technical?: boolean
  /** The number that the customer is told. */
  external_id?: string
  brief_data?: { external_id?: string }
  status: FormResponseStatus
  status_label: string
  cancellable: boolean
  reiterable: boolean
  created_at?: string
  started_at?: string
  attended_at?: string
  completion_at?: string
  expected_completion_at?: string
  created_by?: string
  last_operation_by?: string
  reiteration_count?: number
  field_details?: FormDetailNode[]
  input_values?: ResponseInputValues
  /** Observations by field key. */
  output_values?: Record<string, unknown>
  /** Only of server-driven workflows. */
  workflow_code?: string
  workflow_name?: string
}

/** Details are named values of any depth. */
export type FormDetailNode =
  | string
  | number
  | boolean
  | null
  | FormDetailNode[]
  | { name: string; value: FormDetailNode }

export type FormResponsesPage = {
  data: FormResponse[]
  meta?: {
    pages_information?: {
      current_page: number
      next_page?: number | null
      prev_page?: number | null
      total_count: number
    }
    filters?: { group_external_keys?: { label: string; value: string }[] }
  }
}

export type FormLoadAnswer = { form: FormDefinition; message?: string }

export type FormSubmitAnswer = {
  form_response_id: number
  message?: string
  /** A document that the form produces. */
  file?: { base64: string; name: string; type: 'pdf' | 'docx' }
  /** Shown on a result screen instead of the message. */
  fields?: FormField[]
}

export type UploadTarget = { url: string; get_url?: string }
