/** Banco Macro's payment form. */
import { buildKeys } from '@app/config/buildKeys'
import { PAYMENT_FAILURE, PAYMENT_MACRO, PAYMENT_SUCCESS } from '@app/services/payments/constants'
import type { PaymentItem } from '@app/services/payments/types'
import { asciiToHex } from '@common/text'
import { encryptText } from '@platform/crypto/encryption'

import { type FormField, getAutoPostedPage } from './page'

/**
 * The page's onload script finds the form by this name and submits it.
 */
const FORM = 'macro_form'

/** Cents, cut after the second decimal: 7.5 is "750". */
export function formatMacroAmount(amount: number | string | undefined): string {
  // A missing amount stays empty, but zero is an amount and becomes "000".
  if (amount === undefined || amount === '') return ''
  const [whole, decimals = ''] = String(amount).split('.')
  // Works on the text, so no rounding or floating point comes in: "7.567" is split into "7" and
  // "567", cut to "56" and joined as "756"; 7 has no decimals and becomes "700".
  return whole + decimals.slice(0, 2).padEnd(2, '0')
}

/**
 * The form's fields in the order that the tests hold it to. amountText must have its decimals: it
 * is used twice, as cents in Monto and as it stands in Informacion.
 */
export function getMacroFields(
  paymentId: string,
  amountText: string,
  items: readonly PaymentItem[],
  externalUserId?: string | null,
): FormField[] {
  const storeName = buildKeys.MACRO_STORENAME ?? ''
  const encrypted = (name: string, value: string): FormField => ({
    name,
    value: encryptText(value, buildKeys.MACRO_SECRET ?? ''),
  })
  // Both ways back hold a path that readGatewayResult knows, which is how the end of the payment
  // is recognised.
  const returnTo = (path: string) =>
    `${buildKeys.URL_HOST}/${path}?payment_id=${paymentId}&gateway=${PAYMENT_MACRO}`

  return [
    encrypted('CallbackSuccess', returnTo(PAYMENT_SUCCESS)),
    encrypted('CallbackCancel', returnTo(PAYMENT_FAILURE)),
    encrypted('Monto', formatMacroAmount(amountText)),
    encrypted('SucursalComercio', ''),
    { name: 'Comercio', value: storeName },
    { name: 'TransaccionComercioId', value: paymentId },
    encrypted('Informacion', asciiToHex(paymentId) + asciiToHex(amountText) + asciiToHex(storeName)),
    ...(externalUserId ? [encrypted('UserId', externalUserId)] : []),
    ...items.flatMap((item, index) => [
      { name: `Producto[${index}]`, value: item.external_id ?? item.id ?? item.client_number },
      { name: `MontoProducto[${index}]`, value: formatMacroAmount(item.amount) },
    ]),
  ]
}

export const generateMacroFormData = (
  paymentId: string,
  amountText: string,
  items: readonly PaymentItem[],
  externalUserId?: string | null,
): string =>
  getAutoPostedPage(
    FORM,
    buildKeys.MACRO_URL ?? '',
    getMacroFields(paymentId, amountText, items, externalUserId),
  )
