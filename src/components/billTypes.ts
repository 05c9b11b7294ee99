/** Records that tell of a bill, as the app's components pass them on. */

/** A bill as the backend lists it. */
export type BillPropTypes = {
  id?: number
  account_id?: number
  /** The distributor's identifier, by which details and documents are asked for. */
  external_id?: string
  period?: string
  amount?: number
  consumption?: number
  document_type?: string
  document_number?: string
  first_expiration_on?: string
  second_expiration_on?: string
  status?: string
  payable?: boolean
  downloadable?: boolean
  drawable?: boolean
}

export type BillDetailsSubconceptsPropTypes = {
  title?: string
  total?: number
  subconcepts?: { title?: string; amount?: number }[]
}[]

/** What the table of a bill's details shows. */
export type BillDetailsPropTypes = {
  address?: string
  amount?: number
  clientNumber?: string
  concepts?: BillDetailsSubconceptsPropTypes
  documentType?: string
  expiration?: string
  externalId?: string
  holderName?: string
  issuedOn?: string
  normalizedRate?: string
  period?: string
  status?: string
  taxCondition?: string
}

/** Slices of a chart, or rows of a table. */
export type BillDetailsDataPropTypes = { color?: string; label?: string; value?: number }[]

export type BillDetailsGraphPropTypes = { data?: BillDetailsDataPropTypes; total?: { value?: number } }
