/** The receipt of a payment, as the address tells it to which the gateway has led back. */
import dayjs from 'dayjs'

import { DATE_FORMATS } from '@app/components/dates'
import { formatMoney } from '@app/components/formatting'
import type { SummaryRow } from '@app/components/payments/steps/summary'
import { t } from '@app/i18n'
import { PAYMENT_FINTOC, PAYMENT_WEBPAY } from '@app/services/payments/constants'

export const RECEIPT_KEYS = ['status', 'payment_id', 'date', 'gateway', 'amount'] as const
export type ReceiptParams = Partial<Record<(typeof RECEIPT_KEYS)[number], string>>

export const getLocationSearch = (url: string): string =>
  url.includes('?') ? url.slice(url.indexOf('?')) : ''

/** The values of the wanted keys, as they stand in the address; of several with one name the first. */
export function getURLParams<Key extends string>(
  search: string,
  keys: readonly Key[],
): Partial<Record<Key, string>> {
  const parameters = search.split(/[?&]/).map((parameter) => parameter.split('='))
  const found = keys.flatMap((key) => {
    const value = parameters.find(([name]) => name === key)?.[1]
    return value === undefined ? [] : [[key, value]]
  })
  return Object.fromEntries(found) as Partial<Record<Key, string>>
}

/** Only the gateways that end with a receipt. */
const gatewayNames: Readonly<Record<string, string | undefined>> = {
  [PAYMENT_FINTOC]: t('PaymentPlan:fintocPaymentMethod'),
  [PAYMENT_WEBPAY]: t('PaymentWorkflow:webpay'),
}

const writeDate = (text?: string) => {
  const date = dayjs(text || null)
  return date.isValid() ? date.format(DATE_FORMATS.DAY_MONTH_YEAR) : undefined
}

export function tableRows({ amount, date, gateway, payment_id, status }: ReceiptParams): SummaryRow[] {
  const rows: SummaryRow[] = [
    { id: 'id', name: t('PaymentWorkflow:transactionId'), value: payment_id },
    { id: 'type', name: t('PaymentWorkflow:type'), value: t('PaymentWorkflow:pay') },
    {
      id: 'gateway',
      name: t('PaymentWorkflow:paymentMethod'),
      value: gatewayNames[gateway ?? ''] ?? gateway,
    },
    { id: 'date', name: t('PaymentWorkflow:date'), value: writeDate(date) },
    {
      id: 'amount',
      name: t('PaymentWorkflow:amount'),
      value: (amount && formatMoney(amount, true)) || t('PaymentWorkflow:withOutInfo'),
    },
    { id: 'status', name: t('PaymentWorkflow:status'), value: status },
  ]
  return rows.filter(({ value }) => Boolean(value))
}
