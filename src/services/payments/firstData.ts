/** First Data's payment form and the page that it answers. */
import dayjs from 'dayjs'
import timezone from 'dayjs/plugin/timezone'
import utc from 'dayjs/plugin/utc'

import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'
import { api } from '@app/services/api'
import { asciiToHex } from '@common/text'
import { digestHex } from '@platform/crypto'

import { CREDIT, DEBIT, FIRST_DATA_PAYMENT_MAPPER, FIRSTDATA_PAYMENT_CHANNEL } from './constants'
import type { CardData } from './types'

dayjs.extend(utc)
dayjs.extend(timezone)

const TIME_ZONE = 'America/Buenos_Aires'
const FIELDS = ['chargetotal', 'refnumber', 'status'] as const

type FirstDataPayment = {
  /** With two decimals. */
  amount: string
  methodInfo: {
    /** The card as its form holds it, or that form's values themselves. */
    credit_card: CardData & { values?: CardData }
    /** A name of `FIRST_DATA_PAYMENT_MAPPER`, or a card method. */
    card_type: string
  }
}

type FirstDataSettings = {
  storeName: string
  currency: string
  secret: string
  oid: string
  bills: readonly object[]
  utilityId: string
}

/** The card is known by its name, or by its method, which holds the word of its kind. */
const readKind = (card: string) =>
  FIRST_DATA_PAYMENT_MAPPER[card] ?? (card.includes('credito') ? CREDIT : DEBIT)

/** The form as text. The secret goes into its hash and nowhere else. */
export async function generatePaymentFormFD(
  { amount, methodInfo }: FirstDataPayment,
  { storeName, currency, secret, oid, bills, utilityId }: FirstDataSettings,
): Promise<string> {
  // The gateway reads the time in the zone that the form names, wherever the phone is.
  const time = dayjs().tz(TIME_ZONE).format('YYYY:MM:DD-HH:mm:ss')
  const hash = await digestHex(asciiToHex(storeName + time + amount + currency + secret))
  const kind = readKind(methodInfo.card_type)
  const { creditCardTypeNumber, debitCardTypeNumber } = UtilityConfiguration.payment.parameters
  const {
    number = '',
    expiry = '',
    cvc = '',
    name = '',
  } = methodInfo.credit_card.values ?? methodInfo.credit_card
  const base = api.getBaseURL()

  const fields: [string, string | undefined][] = [
    ['oid', oid],
    ['transactionNotificationURL', buildKeys.TRANSACTION_NOTIFICATION_URL],
    ['storename', storeName],
    ['txntype', 'sale'],
    ['timezone', TIME_ZONE],
    ['txndatetime', time],
    ['mode', 'payonly'],
    ['chargetotal', amount],
    ['currency', currency],
    ['full_bypass', 'true'],
    ['cardnumber', number.replaceAll(/\s/g, '')],
    ['utility_id', utilityId],
    ['expmonth', expiry.slice(0, 2)],
    ['expyear', expiry.slice(3, 5)],
    ['cvm', cvc],
    ['checkoutoption', 'combinedpage'],
    ['holdername', name.toUpperCase()],
    ['hash_algorithm', 'SHA256'],
    ['hash', hash],
    ['cardFunction', kind],
    ...bills.map((bill, index): [string, string] => [
      `customParam_itemsstring${index}`,
      JSON.stringify(bill),
    ]),
    [
      'customParam_additionalInfo',
      JSON.stringify({
        origen: FIRSTDATA_PAYMENT_CHANNEL,
        tipo_tarjeta: kind === CREDIT ? creditCardTypeNumber : debitCardTypeNumber,
      }),
    ],
    ['responseFailURL', `${base}/payments/first_data/failure_callback`],
    ['responseSuccessURL', `${base}/payments/first_data/success_callback`],
  ]
  return fields
    .map(([field, value]) => `${encodeURIComponent(field)}=${encodeURIComponent(value ?? '')}`)
    .join('&')
    .replaceAll('%20', '+')
}

export type FirstDataResult = Partial<Record<(typeof FIELDS)[number], string>>

const attribute = (element: string, name: string) =>
  new RegExp(`\\s${name}\\s*=\\s*"([^"]*)"`, 'i').exec(element)?.[1]

/** The outcome that the answered page carries in its hidden inputs; empty when it carries none. */
export function getFDData({ data }: { data?: unknown }): FirstDataResult {
  const result: FirstDataResult = {}
  for (const [element] of String(data ?? '').matchAll(/<input\b[^>]*>/gi)) {
    const name = attribute(element, 'name')?.toLowerCase()
    const field = FIELDS.find((known) => known === name)
    if (field) result[field] = attribute(element, 'value')?.trimStart() ?? ''
  }
  return result
}
