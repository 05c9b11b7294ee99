/** Payment plans: their records, and one function per endpoint. Every answer is a job's ticket. */
import { api } from './api'
import type { SelectedDebt } from './payments/types'
import type { AsyncJobTicket } from './polling'

/** What an installment is made of. */
export type InstallmentBreakdown = {
  principal_amount?: number
  interest_amount?: number
  tax_amount?: number
  late_charge_amount?: number
  stamps_amount?: number
}

export type Installment = {
  installment_number: number
  issued_on?: string
  expiration_on?: string
  total_amount: number
  status?: string
  status_label?: string
  details?: InstallmentBreakdown
}

export type PaymentPlan = {
  payment_plan_id: string | number
  created_at?: string
  status?: string
  status_label?: string
  installments?: number
  installment_amount?: number
  total_amount?: number
  /** The debt that the plan finances. */
  initial_amount?: number
  /** What is still owed of the plan. */
  remaining_amount?: number
  cancellable?: boolean
  confirmed?: boolean
  /** A down payment belongs to the plan; `payment_enabled` tells whether it can be paid now. */
  requires_initial_payment?: boolean
  payment_enabled?: boolean
  initial_payment_amount?: number
  /** Names the down payment at a gateway. */
  payment_reference?: string
  /** Address of the coupon that pays it in cash. */
  payment_coupon?: string
  signature?: string
  timestamp?: string
  message?: string
  details?: {
    annual_nominal_rate?: number | null
    /** An address. */
    terms_and_conditions?: string
    installments_details?: Installment[]
  }
  /** Added to a plan that was just created. */
  clientNumber?: string
}

export type InitialPaymentOption = { initial_payment_percentage: number; initial_payment_amount?: number }

/** What an account may put into a plan. */
export type Feasibility = {
  debt_description?: string
  debts?: SelectedDebt[]
  /** Exactly false takes the choice away. */
  can_select_debt_items?: boolean
  min_initial_payment_percentage?: number | null
  max_initial_payment_percentage?: number | null
  initial_payment_options?: InitialPaymentOption[]
}

export type InstallmentOffer = {
  installments: number
  with_interest?: boolean
  /** Offered first. */
  suggested?: boolean
  installment_amount?: number
  total_amount?: number
  subLabel?: string
}

export type InstallmentOptions = {
  default_installments?: InstallmentOffer[]
  initial_amount?: number
  /** A positive count lets the customer choose any number up to it. */
  maximum_installments?: number
}

export type PlanHolder = {
  clientNumber: string
  documentType?: string
  documentNumber?: string
  gender?: string
}

export type PlanDebt = Pick<SelectedDebt, 'debt_id' | 'balance'>

export type PlanConfirmation = { payment_plan_id?: string | number }

type PlanId = PaymentPlan['payment_plan_id']

const PLANS = '/api/v1/payment_plans'
const planAddress = (id: PlanId) => `${PLANS}/${encodeURIComponent(id)}`

const toBody = (
  clientNumber: string,
  installments: number,
  debts: readonly PlanDebt[],
  initialPaymentPercentage?: number | null,
  withInterest?: boolean,
) => ({
  client_number: clientNumber,
  installments,
  debts,
  initial_payment_percentage: initialPaymentPercentage ?? undefined,
  with_interest: withInterest,
})

export const paymentPlansService = {
  getPaymentPlans: (clientNumber: string) => api.get<AsyncJobTicket>(PLANS, { client_number: clientNumber }),
  getPaymentPlan: (id: PlanId, clientNumber: string) =>
    api.get<AsyncJobTicket>(planAddress(id), { client_number: clientNumber }),
  createPaymentPlan: (...plan: Parameters<typeof toBody>) => api.post<AsyncJobTicket>(PLANS, toBody(...plan)),
  updatePaymentPlan: (id: PlanId, ...plan: Parameters<typeof toBody>) =>
    api.put<AsyncJobTicket>(planAddress(id), toBody(...plan)),
  getClientDebtInfo: ({ clientNumber, documentNumber, documentType, gender }: PlanHolder) =>
    api.post<AsyncJobTicket>(`${PLANS}/feasibility`, {
      client_number: clientNumber,
      document_type: documentType,
      document_number: documentNumber,
      gender,
    }),
  getInstallmentsByDebt: (
    clientNumber: string | undefined,
    initialPaymentPercentage: number | null | undefined,
    debts: readonly SelectedDebt[],
  ) =>
    api.post<AsyncJobTicket>(`${PLANS}/installments`, {
      client_number: clientNumber,
      initial_payment_percentage: initialPaymentPercentage ?? undefined,
      debts,
    }),
  confirmPaymentPlan: (id: PlanId) => api.put<AsyncJobTicket>(`${planAddress(id)}/confirmation`),
  cancelPaymentPlan: (id: PlanId) => api.delete<AsyncJobTicket>(planAddress(id)),
  getPaymentPlanCoupon: (clientNumber: string, id: PlanId) =>
    api.get<AsyncJobTicket>(`api/v2/payment_plans/${encodeURIComponent(id)}/coupon`, {
      client_number: clientNumber,
    }),
}
