/** PlusPagos's payment form. A hash binds it to the device's public address and to the amount. */
import { buildKeys } from '@app/config/buildKeys'
import { create } from '@app/services/api'
import { ORIGIN, PAYMENT_FAILURE, PAYMENT_PLUSPAGOS, PAYMENT_SUCCESS } from '@app/services/payments/constants'
import type { PaymentItem } from '@app/services/payments/types'
import { asciiToHex } from '@common/text'
import { digestHex } from '@platform/crypto'
import { encryptText } from '@platform/crypto/encryption'

import { type FormField, getAutoPostedPage } from './page'

/**
 * The name by which the page's script finds the form to submit.
 */
const FORM = 'pluspagos_form'
/**
 * Asked only when the build names no IP_ECHO_URL.
 */
const IP_ECHO = 'https://api.ipify.org'
const IP_TIMEOUT = 10000

/** The address that the gateway will see; an empty text when it can't be found out. */
export async function fetchIp(): Promise<string> {
  const client = create({ baseURL: buildKeys.IP_ECHO_URL ?? IP_ECHO, timeout: IP_TIMEOUT })
  const { data, ok } = await client.get<{ ip?: string } | null>('', { format: 'json' })
  // A failed request, an empty body and a body without an ip all end as an empty text, so the form
  // can still be written, with nothing in the address's place in the hash.
  return (ok && data?.ip) || ''
}

/** What the backend is told of each item; the rest is for the gateway. */
export const paymentItemsMapper = (items: readonly PaymentItem[]): PaymentItem[] =>
  items.map(({ amount, client_number, concept, id, signature, timestamp }) => ({
    amount,
    client_number,
    id,
    concept,
    ...(signature && { signature }),
    ...(timestamp && { timestamp }),
  }))

/** Cents: 7.5 is "750". */
export const formatAmount = (amount: number | string): string => {
  // Zero and text that isn't a number both skip the conversion and come back as they were: 0 is
  // "0", not "000".
  const number = Number(amount)
  // Unlike Macro's cents, these are rounded: 7.567 becomes "7.57" and then "757".
  return number ? number.toFixed(2).replace('.', '') : String(amount)
}

/**
 * An item with id "a", amount 7.5 and period "202612" reads "a 7.5 202612". An undefined id gives
 * way to the client number, and empty parts are dropped so that no double spaces are left.
 */
const describe = ({ amount, client_number, id = client_number, period }: PaymentItem) =>
  [id, amount, period].filter(Boolean).join(' ')

/**
 * The ip has to be known before the call, as it is part of the hash. The result is a promise
 * because the digest is one.
 */
export async function getPlusPagosFields(
  paymentId: string,
  amountText: string,
  items: readonly PaymentItem[],
  ip: string,
  origin?: string,
): Promise<FormField[]> {
  const { PLUSPAGOS_SECRET: secret = '', PLUSPAGOS_STORENAME: storeName = '', URL_HOST } = buildKeys
  const encrypted = (name: string, value: string): FormField => ({ name, value: encryptText(value, secret) })
  // The origin is added only when there is one, so that the way back can tell what the payment
  // belonged to.
  const returnTo = (path: string) =>
    `${URL_HOST}/${path}?payment_id=${paymentId}&gateway=${PAYMENT_PLUSPAGOS}${origin ? `&${ORIGIN}=${origin}` : ''}`
  // The whole list is one JSON text in one encrypted field. Amounts keep their point here, as in
  // "7.50", while MontoProducto has cents.
  const payers = items.map(({ amount, document_number: numeroDocumento, document_type: tipoDocumento }) => ({
    monto: amount.toFixed(2),
    numeroDocumento,
    tipoDocumento,
  }))

  // The order is the one the tests expect, with the items first. The hash takes amountText as it
  // came, "9.50", and not the "950" of Monto; its four parts must also stay in this order, or the
  // digest changes.
  return [
    ...items.flatMap((item, index) => [
      { name: `MontoProducto[${index}]`, value: formatAmount(item.amount) },
      { name: `Producto[${index}]`, value: describe(item) },
    ]),
    encrypted('CallbackSuccess', returnTo(PAYMENT_SUCCESS)),
    encrypted('CallbackCancel', returnTo(PAYMENT_FAILURE)),
    encrypted('Monto', formatAmount(amountText)),
    encrypted('SucursalComercio', ''),
    { name: 'Comercio', value: storeName },
    { name: 'TransaccionComercioId', value: paymentId },
    { name: 'Hash', value: await digestHex([ip, secret, storeName, amountText].map(asciiToHex).join('')) },
    encrypted('Informacion', JSON.stringify(payers)),
  ]
}

/**
 * Takes the same arguments as getPlusPagosFields and rejects if PLUSPAGOS_URL isn't a web address;
 * the caller's try around writePage handles that.
 */
export const generatePlusPagosFormData = async (
  ...payment: Parameters<typeof getPlusPagosFields>
): Promise<string> =>
  getAutoPostedPage(FORM, buildKeys.PLUSPAGOS_URL ?? '', await getPlusPagosFields(...payment))
