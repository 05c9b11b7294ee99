/** Procedures whose steps the backend gives one at a time: each answer brings the next. */
import type { Debt } from '@app/services/accountTypes'

import { api } from './api'
import type { FormField, FormResponse, ResponseInputValues } from './formTypes'
import type { AsyncJobTicket } from './polling'

export type WorkflowForm = {
  /** Names the app's own step that is drawn, where `custom` asks for one. */
  code?: string
  custom?: boolean
  name?: string
  brief_description?: string
  /** Markdown, shown before the step is answered. */
  detailed_description?: string
  fields?: FormField[]
}

export type WorkflowStep = { name?: string; is_final?: boolean; form: WorkflowForm }

/** A receipt that a workflow hands to a gateway. */
export type WorkflowReceipt = { id: string; cuenta_id: string | number; saldo: number }

/** A receipt as the billing system behind the backend names its parts. */
export type SupplyReceipt = {
  ID_RECIBO: string
  /** The client number. */
  NIS: string | number
  SALDO: number
  Categoria?: 'Recibo' | 'Garantia' | 'Remanente'
}

export type WorkflowProduct = {
  id: string | number
  name: string
  /** The most that can be paid for it. */
  value: number
  required?: boolean
  pending_balance?: number
  interest_value?: number
  min_value?: number
}

export type PaymentTypeOption = {
  id: string | number
  value: string
  configuration?: { description?: string }
}

/** What the backend has worked out for the app's own steps; each reads a part of it. */
export type WorkflowContext = {
  balance?: number
  banner?: string
  claimable_debt_response?: { debt?: { Deuda?: number }; body?: { receipts?: SupplyReceipt[] } } | null
  debts?: (Debt & { selected?: boolean })[]
  min_payment_amount?: number
  nis?: string
  partial_payment_warning?: string
  payment_type?: string
  payment_types?: PaymentTypeOption[]
  products?: WorkflowProduct[]
  receipts?: WorkflowReceipt[]
  request_data_response?: { body?: { response_body?: { CONTENIDO?: string } } } | null
  request_number?: string | number
}

/** A workflow before its first answer. */
export type WorkflowDefinition = {
  id: number
  code: string
  name: string
  initial_step: WorkflowStep
  context?: WorkflowContext
}

/** A workflow that the customer has begun. */
export type WorkflowResponse = {
  id: number
  workflow_code: string
  workflow_name?: string
  name?: string
  current_step: WorkflowStep
  /** Whence its payments come, as the gateways are told. */
  origin?: string
  context?: WorkflowContext
}

export type WorkflowRecord = WorkflowDefinition | WorkflowResponse

/** As lists show it, beside what was filed with plain forms. */
export type WorkflowResponseItem = Omit<FormResponse, 'form_id' | 'form_name' | 'form_type'> & {
  workflow_code: string
  workflow_name: string
}

const RESPONSES = '/api/v1/workflow_responses'
const responseOf = (id: number) => `${RESPONSES}/${encodeURIComponent(id)}`

export const workflowsService = {
  getWorkflow: (code: string, clientNumber?: string) =>
    api.get<AsyncJobTicket>(
      `/api/v1/workflows/${encodeURIComponent(code)}`,
      {},
      clientNumber ? { headers: { 'Client-Number': clientNumber } } : undefined,
    ),
  createWorkflowResponse: (accountId: number | undefined, code: string, inputValues: ResponseInputValues) =>
    api.post<AsyncJobTicket>(RESPONSES, {
      workflow_code: code,
      input_values: inputValues,
      account_id: accountId,
    }),
  updateWorkflowResponse: (id: number, inputValues: ResponseInputValues) =>
    api.put<AsyncJobTicket>(responseOf(id), { input_values: inputValues }),
  getWorkflowResponses: (accountId: number) => api.get<AsyncJobTicket>(RESPONSES, { account_id: accountId }),
  getWorkflowResponse: (id: number) => api.get<AsyncJobTicket>(responseOf(id)),
  deleteWorkflowResponse: (id: number) => api.delete<AsyncJobTicket>(responseOf(id)),
}
