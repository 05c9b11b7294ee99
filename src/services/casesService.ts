/** Claims and procedures of distributors that handle each as a case, which moves from step to step. */
import { api } from './api'
import type { FormField, ResponseInputValues, UploadTarget } from './formTypes'
import type { AsyncJobTicket } from './polling'

export type CaseType = 'procedure' | 'claim'

/** What can be begun; its code brings the first step. */
export type CaseConfigSummary = {
  id: number
  name: string
  code?: string
  /** It belongs to the customer, not to an account. */
  user_case_config?: boolean
}

export type CaseCategory = {
  id: number
  name: string
  case_type?: CaseType
  case_configs?: CaseConfigSummary[]
}

export type CaseStep = {
  name?: string
  /** Markdown, shown before the step is answered. */
  detailed_description?: string
  is_final?: boolean
  form?: { fields?: FormField[] }
}

/** What a case begins with. */
export type CaseConfiguration = {
  code: string
  user_case_config?: boolean
  workflow: { initial_step: CaseStep; max_input_steps_count?: number }
}

export type StartedCase = {
  id: number
  user_case_config?: boolean
  workflow_response: { current_step: CaseStep; step_responses_count?: number }
}

export type CaseRecord = CaseConfiguration | StartedCase

export const casesService = {
  getCaseCategories: (type: CaseType, accountId?: number) =>
    api.get<CaseCategory[]>('/api/v1/case_categories', { case_type: type, account_id: accountId }),
  getCaseConfigs: (code: string) => api.get<AsyncJobTicket>('/api/v1/case_configs/detail', { code }),
  submitCase: (code: string, inputValues: ResponseInputValues, clientNumber?: string) =>
    api.post<AsyncJobTicket>('/api/v1/cases', {
      case_config_code: code,
      input_values: inputValues,
      client_number: clientNumber,
    }),
  updateCase: (id: number, inputValues: ResponseInputValues, clientNumber?: string) =>
    api.put<AsyncJobTicket>(`/api/v1/cases/${id}/transition`, {
      input_values: inputValues,
      client_number: clientNumber,
    }),
  getImageUploadUrl: () => api.get<UploadTarget>('/api/v1/cases/upload_url'),
}
