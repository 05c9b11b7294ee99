import type { Debt } from '@app/services/accountTypes'

/** A card that the backend keeps for the user. */
export type StoredCard = {
  token: string
  bin?: string
  last_four_digits?: string
  payment_method?: string
  expiration_month?: string
  expiration_year?: string
  expired?: boolean
}

/** A debt as a payment plan takes it in. */
export type SelectedDebt = {
  debt_id: string
  client_number: string
  balance: number
  debt_type?: string
  issued_on?: string
  period?: string
  message?: string
  /** The plan must include it. */
  required?: boolean
}

/** What the backend answers to the start of a payment; each gateway reads its own fields. */
export type PaymentIdentifier = {
  external_payment_id?: string
  redirect_url?: string
  external_token?: string
  token?: string
  qr?: string
}

/** One item of a payment, as a gateway's start takes it. */
export type PaymentItem = {
  client_number: string
  amount: number
  id?: string
  external_id?: string
  concept?: string
  signature?: string | null
  timestamp?: string | null
  /** Some gateways name the bill and its holder. */
  period?: string
  document_number?: string
  document_type?: string
}

export type IdentifierRequest = {
  gateway: string
  paymentMethod?: string
  items?: readonly PaymentItem[]
  email?: string
  documentType?: string
  documentNumber?: string
  totalAmount?: number
  externalToken?: string
  origin?: string
}

/** A payment that the account's history shows. */
export type PaymentHistoryItem = {
  payment_code?: string
  datetime: string
  payment_datetime?: string
  payment_method?: string
  amount: number
  status: string
  status_label?: string
}

/** A recharge of a prepaid meter. */
export type Recharge = {
  datetime: string
  status: string
  status_label?: string
  transaction_code?: string
  payment_method?: string
  amount: number
  performed_by?: string
  address?: string
  /** The code to type on the meter. */
  token?: string
  tokens?: RechargeToken[]
  meter_number?: string
  ticket?: string
  client_number?: string
  origin?: string
  energy_amount?: number
}

export type RechargeToken = { key: string; label?: string; value: string }

/** An interbanking voucher. */
export type PaymentVoucher = {
  balance_first_expiring?: number
  created_at?: string
  debt_identifier: string
  first_expiring_date?: string
  interbanking_url?: string
  last_status_update?: string
  payer_cuit?: string
  receipt_number?: string
  status?: string
}

export type InterbankingVoucher = {
  electronic_payment_vouchers?: PaymentVoucher[]
  interbanking_url?: string
  balance_amount?: number
  balance_type?: string
  message?: string
}

export type VoucherItem = { id: string; signature?: string; timestamp?: string }

export type SOSRechargeInfo = {
  available?: boolean
  energy_amount?: number
  accumulated_energy?: number
  next_available_date?: string
  client_number?: string
  holder_name?: string
  address?: string
}

/** A card typed by the customer, or a stored one with its code. Never logged, reported or kept on the device. */
export type CardData = Partial<StoredCard> & {
  number?: string
  name?: string
  expiry?: string
  cvc?: string
  securityCode?: string
  storeCard?: boolean
}

/** The card that a token is asked for. */
export type CardTokenRequest = {
  card_number?: string
  card_expiration_month?: string
  card_expiration_year?: string
  security_code?: string
  card_holder_name?: string
  card_holder_identification: { type?: string; number?: string }
  token?: string
}

export type CardToken = { id: string; bin?: string; last_four_digits?: string }

export type PaymentBill = { client_number?: string; amount: number; concept?: string; external_id?: string }

export type PaymentRequestPayload = {
  total_amount: number
  email?: string
  token?: string
  bin?: string
  last_four_digits?: string
  payment_method?: string
  concept?: string
  account_id?: number
  request_number?: string | number
  store_card?: boolean
  bills: PaymentBill[]
  client_number?: string
  meter_prepaid_number?: string
}

export type PaymentResult = {
  message?: string
  title?: string
  meta?: { form_code?: string }
  token?: string
  tokens?: RechargeToken[]
}

/** The values of a payment: what is paid, for whom, and with which card. */
export type PaymentData = {
  amount?: number | string
  email?: string | null
  credit_card?: CardData
  rememberedCard?: StoredCard
  securityCode?: string
  /** The holder's identity document. */
  type?: string
  number?: string
  payment_method?: string
  store_card?: boolean
  storeCard?: boolean
  concept?: string
  accountId?: number
  clientNumber?: string
  debts?: readonly PaymentBillSource[]
  requestNumber?: string | number
  meterPrepaidNumber?: string
}

export type PaymentBillSource = Partial<
  Pick<Debt, 'external_id' | 'client_number' | 'barcode' | 'balance'>
> & {
  id?: string
  amount: number | string
  concept?: string
}
