/** Payment rules without a store: what a payment sends, and which stored cards can pay it. */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { logException } from '@app/services/logger'
import { AppError } from '@common/errors'

import { CREDIT_CARD_TYPES, DEBIT_CARD_TYPES, PAYMENT_STRATEGIES } from './constants'
import type {
  CardToken,
  PaymentBillSource,
  PaymentData,
  PaymentItem,
  PaymentRequestPayload,
  StoredCard,
} from './types'

const isOpenItem =
  UtilityConfiguration.payment.parameters.balances.strategy !== PAYMENT_STRATEGIES.BALANCE_FORWARD

/** What is still owed of a debt: its balance, or its amount where nothing has been paid of it yet. */
export const owedAmount = ({ amount, balance }: Pick<PaymentBillSource, 'amount' | 'balance'>): number =>
  Number(balance) || Number(amount) || 0

/** Sums of amounts carry noise in their last digits, such as 0.30000000000000004; money has whole cents. */
const roundToCents = (sum: number): number => Math.round(Number((sum * 100).toPrecision(15))) / 100

/** Every sum of money is made here; an amount may come as a text, or not at all. */
export const addUp = (amounts: readonly (number | string | null | undefined)[]): number =>
  roundToCents(amounts.reduce<number>((sum, amount) => sum + (Number(amount) || 0), 0))

/** What is owed of several debts together: what the screen says, the backend is asked for and the gateway takes. */
export const owedTotal = (debts: readonly Pick<PaymentBillSource, 'amount' | 'balance'>[]): number =>
  addUp(debts.map(owedAmount))

/** The charge of a tokenized card. */
export function getPaymentPayload(data: PaymentData, token?: CardToken): PaymentRequestPayload {
  const { concept, clientNumber } = data
  const total = addUp([data.amount])
  return {
    total_amount: total,
    email: data.email?.toLowerCase() || undefined,
    token: token?.id,
    bin: token?.bin,
    last_four_digits: token?.last_four_digits,
    payment_method: data.payment_method,
    concept,
    account_id: data.accountId,
    request_number: data.requestNumber,
    store_card: data.storeCard,
    bills: data.debts
      ? data.debts.map((debt) => ({
          client_number: debt.client_number,
          amount: Number(debt.amount),
          ...(isOpenItem ? { external_id: debt.external_id } : { concept: debt.concept }),
        }))
      : [{ amount: total, client_number: clientNumber, concept }],
    client_number: clientNumber,
    meter_prepaid_number: data.meterPrepaidNumber,
  }
}

/** A debt as First Data lists it. */
export function mapBills(debt: PaymentBillSource) {
  if (UtilityConfiguration.payment?.parameters.includesBarcode !== true) {
    return { Ref_Pago: debt.external_id, Imp: debt.balance }
  }
  if (debt.barcode) return { Cod_barr: debt.barcode, Imp: debt.balance }
  logException(`Undefined barcode detected on ${debt.client_number}`)
  throw new AppError(t('firstDataPayments:barcodeException'))
}

export const mercadoPagoItemsMapper = (debts: readonly PaymentItem[]): PaymentItem[] =>
  debts.map(({ amount, client_number, concept, external_id, id, signature, timestamp }) => ({
    amount,
    client_number,
    id: external_id ?? id,
    concept,
    ...(signature && { signature }),
    ...(timestamp && { timestamp }),
  }))

/** The stored cards whose kind may pay the amount. */
export function getFilteredStoredCards(cards: readonly StoredCard[], amount?: number | string): StoredCard[] {
  const { max_credit_payment_amount, max_debit_payment_amount } = UtilityConfiguration.base.parameters.general
  const isAbove = (limit: number | string) => Number(amount ?? 0) > Number(limit)
  const refused = [
    ...(isAbove(max_credit_payment_amount) ? CREDIT_CARD_TYPES : []),
    ...(isAbove(max_debit_payment_amount) ? DEBIT_CARD_TYPES : []),
  ]
  if (refused.length === CREDIT_CARD_TYPES.length + DEBIT_CARD_TYPES.length) return []
  return cards.filter(({ payment_method = '' }) => !refused.includes(payment_method))
}
