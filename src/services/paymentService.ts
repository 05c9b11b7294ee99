/** Payments: one function per endpoint of the backend, the card tokenization and First Data. */
import { buildKeys } from '@app/config/buildKeys'

import { api, create } from './api'
import { FIRST_DATA_KEY } from './payments/constants'
import type {
  CardToken,
  CardTokenRequest,
  IdentifierRequest,
  PaymentRequestPayload,
  VoucherItem,
} from './payments/types'
import type { AsyncJobTicket } from './polling'

/** A payment that isn't taken up within seconds must not look as if it still could be. */
const PAYMENT_TIMEOUT = 10000
const withinSeconds = { timeout: PAYMENT_TIMEOUT }

const firstDataApi = create({
  baseURL: buildKeys.FIRST_DATA_URL ?? '',
  timeout: Number.parseInt(buildKeys.API_TIME_OUT ?? '', 10) || 60000,
  headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
  answersText: true,
})

const emergencyCharge = (accountId: number) => `api/v1/accounts/${accountId}/prepaids/emergency_charge`

const withoutTimestamp = <Item extends object>(item: Item) => {
  const { timestamp: _, ...rest } = item as Item & { timestamp?: unknown }
  return rest
}

export const paymentService = {
  getCurrentAccountPayments: (accountId: number) =>
    api.get<AsyncJobTicket>('/api/v1/payments', { account_id: accountId }),
  getCurrentAccountRecharges: (accountId: number) =>
    api.get<AsyncJobTicket>('/api/v1/payments/prepaid', { account_id: accountId }),

  getSOSRechargeInfo: (accountId: number) => api.get<AsyncJobTicket>(emergencyCharge(accountId)),
  SOSRecharge: (accountId: number) => api.post<AsyncJobTicket>(emergencyCharge(accountId)),

  getInterbankingVoucherBalance: (body: { client_number: string; balance_type: string }) =>
    api.post<AsyncJobTicket>('/api/v1/electronic_payment_vouchers/validate', body),
  getInterbankingVoucherOpen: (body: { client_number: string; items: readonly VoucherItem[] }) =>
    api.post<AsyncJobTicket>('/api/v2/electronic_payment_vouchers/validate', body),
  createInterbankingVoucherBalance: (body: {
    client_number: string
    payer_cuit: string
    balance_amount: number
    balance_type: string
  }) => api.post<AsyncJobTicket>('/api/v1/electronic_payment_vouchers', body),
  createInterbankingVoucherOpen: (body: { payer_cuit: string; items: readonly VoucherItem[] }) =>
    api.post<AsyncJobTicket>('/api/v2/electronic_payment_vouchers', body),
  deleteInterbankingVoucher: (debtIdentifier: string) =>
    api.delete<AsyncJobTicket>('/api/v1/electronic_payment_vouchers', { debt_identifier: debtIdentifier }),

  getTokenizedCards: () => api.get<AsyncJobTicket>('/api/v1/payments/decidir/stored_cards'),
  deleteTokenizedCard: (token: string) =>
    api.delete<AsyncJobTicket>('/api/v1/payments/decidir/stored_cards', { tokenized_card: token }),
  getCardInfo: (bin: string) => api.get<AsyncJobTicket>('api/v1/payments/card_information', { bin }),

  /** First Data's order id; it lies directly under the base address. */
  getPaymentIdentifier: (clientNumber: string) =>
    api.get<AsyncJobTicket>('/payments/identification', {
      gateway: FIRST_DATA_KEY,
      client_number: clientNumber,
    }),

  /** Starts a payment at a gateway. The backend signed all items at one time, which it takes once. */
  newPaymentIdentifier: (request: IdentifierRequest) => {
    const { items = [] } = request
    return api.post<AsyncJobTicket>('/api/v1/payments/payment_identification', {
      gateway: request.gateway,
      payment_method: request.paymentMethod,
      items: items.map(withoutTimestamp),
      email: request.email,
      document_type: request.documentType,
      document_number: request.documentNumber,
      timestamp: items.find(({ timestamp }) => timestamp)?.timestamp ?? undefined,
      total_amount: request.totalAmount,
      external_token: request.externalToken,
      origin: request.origin,
    })
  },

  newPaymentRequest: (payload: PaymentRequestPayload) =>
    api.post<AsyncJobTicket>('/api/v2/payments', payload, withinSeconds),
  /** Earlier endpoints; their bodies are the caller's. */
  paymentRequest: (payload: object) => api.post<AsyncJobTicket>('/api/v1/payments', payload, withinSeconds),
  prepaidRecharge: (payload: object) =>
    api.post<AsyncJobTicket>('/api/v1/payments/prepaid', payload, withinSeconds),

  /** Turns a card into a single-use token. The gateway gets its key and none of the platform's headers. */
  getPaymentToken: (
    gateway: { paymentGatewayUrl: string; paymentGatewayApiKey: string },
    card: CardTokenRequest,
  ) =>
    create({
      baseURL: gateway.paymentGatewayUrl,
      timeout: PAYMENT_TIMEOUT,
      headers: { apikey: gateway.paymentGatewayApiKey },
    }).post<CardToken>('', card),

  /** Posts First Data's form; the answer is a page whose hidden fields tell the outcome. */
  generatePaymentFD: (form: string) => firstDataApi.post<string>('/gateway/processing', form),
}
