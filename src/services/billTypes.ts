/** The records of bills, as the backend names them. */
import type { SmartBill } from '@smart-bill/types'

export type { ExplainedConcept as SmartBillConcept, RateStage, SmartBill } from '@smart-bill/types'

export type BillFormat = 'pdf' | 'json'

/** What a bill's `consumptions_before` and `consumptions_after` tell of a neighbouring period. */
export type NeighbourConsumption = { period?: number | string; consumption?: number } & Record<
  string,
  unknown
>

export type Bill = {
  /** The key of its details and documents. */
  external_id: string
  id?: number
  account_id?: number
  /** Year and month, such as "202606". */
  period?: string
  amount?: number
  balance?: number
  surcharge_amount?: number
  payment_amount?: number
  status?: string
  issued_on?: string
  period_started_on?: string
  period_ended_on?: string
  first_expiration_on?: string
  second_expiration_on?: string
  payment_on?: string
  read_on?: string
  settlement_number?: number | string
  document_type?: string
  document_number?: string
  consumption?: number
  consumption_unit?: string
  read_type?: string
  payment_location?: string
  payable?: boolean
  downloadable?: boolean
  drawable?: boolean
  can_access_detail?: boolean
  bills_formats?: string[]
  bill_download_external_url?: string
  alert_message?: string
  consumptions_before?: NeighbourConsumption
  consumptions_after?: NeighbourConsumption
}

/** What a download needs of a bill: details screens know no more of it. */
export type BillReference = Pick<Bill, 'external_id'> & Partial<Bill>

/** The account whose bill is downloaded. */
export type BillOwner = { id?: number; client_number: string }

export type BillConcept = { title: string; total?: number; subconcepts?: { title: string; amount: number }[] }

export type BillDetailsRecord = {
  external_id?: string
  period: string
  document_type?: string
  issued_on?: string
  first_expiration_on?: string
  second_expiration_on?: string
  last_reading?: number | string
  last_reading_at?: string
  status?: string
  status_label?: string
  total_amount?: number
  downloadable?: boolean
  concepts?: BillConcept[]
  account?: {
    address?: string
    client_number?: string
    holder_name?: string
    normalized_rate?: string
    tax_condition?: string
    delinquency?: { complete_title?: string; subtitle?: string }
  }
}

export type Glossary = {
  pages?: { id: number | string; image?: string }[]
  sections?: { title?: string; description?: string; page_id?: number | string }[]
}

/** Names of the fields that the assistant needs for an answer. */
export type QuestionParameter = 'smart_bill' | 'last_bill_base64' | 'previous_bill_base64'
export type BillQuestion = {
  id: number | string
  question?: string
  faq_required_params?: QuestionParameter[]
}
export type BillQuestionBody = {
  smart_bill?: SmartBill
  last_bill_base64?: string
  previous_bill_base64?: string
}

/** A document as a job answers it. */
export type PrintedDocument = { base64?: string; type?: string }

/** A digital bill that was sent by e-mail. */
export type SentDigitalBill = {
  external_id: string
  period?: string
  sent_at?: string
  amount?: number
  /** Where it was sent. */
  email?: string
}

/** The complete list of addresses that get an account's digital bill from now on; an empty list ends it. */
export type ContactEmailsEntry = {
  client_number: string
  contact_emails: string[]
  adherence_to_digital_bill: boolean | null
  suggest_digital_bill_adherence: boolean | null
  reason_for_disengagement?: string
}
