/** Forms that the backend defines (procedures, claims, complaints, inquiries), and what customers file with them. */

export type ServerFormType =
  | 'Forms::Claim'
  | 'Forms::Procedure'
  | 'Forms::Complaint'
  | 'Forms::Inquiry'
  | 'Forms::Survey'

/** How configuration, texts and list requests name a family of forms. */
export type FormType = 'claim' | 'procedure' | 'complaint' | 'inquiry'

export type FieldOption = {
  /** Unique in the whole form. */
  id: number | string
  name: string
  value: string
  order?: number
  /** Shown only while one of these options of another field is chosen. */
  parent_field_option_ids?: (number | string)[]
  configuration?: Record<string, unknown> | null
}

/** A rule or a clean-up that the backend asks for by name. */
export type FieldRule = { name: string; params?: Record<string, unknown> }

export type FieldConfiguration = {
  maxLength?: number
  /** Several options may be chosen. */
  multiple?: boolean
  date_mask?: string
  /** The names under which a file's address and description travel. */
  child_keys?: Record<string, string> | string[]
  accepted_file_types?: string[]
  max_file_size?: number
  max_files?: number
  scale?: number
  variant?: string
} & Record<string, unknown>

/** A field of a form. Ids are compared by type too: 7 is not "7". */
export type FormField = {
  id: number | string
  /** Names the value in what is sent. */
  key: string
  /** "Fields::" and the kind of field. */
  type: string
  title?: string
  placeholder?: string
  tooltip?: string
  comment?: string
  /** By type: the code of a linked form, an address, or the key under which a map's address text travels. */
  description?: string
  order?: number
  /** The place in its row. */
  suborder?: number
  /** The step that it belongs to. */
  section?: number | string
  required?: boolean
  required_message?: string
  read_only?: boolean
  disabled?: boolean
  hidden?: boolean
  /** Drawn, but never sent. */
  auxiliary?: boolean
  default_value?: unknown
  /** A regular expression as text. */
  format?: string
  format_error_message?: string
  field_validations?: FieldRule[]
  field_normalizers?: FieldRule[]
  field_options?: FieldOption[]
  visibility_parent_field_key_id?: number | string | null
  visibility_parent_field_option_values?: (number | string)[] | null
  visibility_checkbox_field_id?: number | string | null
  visibility_checkbox_field_value?: boolean | null
  configuration?: FieldConfiguration | null
}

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

/** What is sent: values by field key, `{ empty: true }` when nothing was filled. */
export type ResponseInputValues = Record<string, unknown>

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
