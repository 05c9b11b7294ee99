/** The bank's payment page, for development: it checks the form as the real one would. */
import { createDecipheriv, createHash } from 'node:crypto'

import type { Transaction } from './payments'
import { settings } from './settings'

/**
 * Reads the text as base64 holding a 16-byte initialization vector followed by the AES-256-CBC
 * ciphertext. Text that can't be deciphered gives undefined instead of an exception, so
 * readMacroForm treats it as a value that doesn't match.
 */
export function decrypt(text: string, secret = settings.MACRO_SECRET ?? ''): string | undefined {
  try {
    const bytes = Buffer.from(text, 'base64')
    // The SHA-256 digest is 32 bytes long, which is the key length that aes-256-cbc requires,
    // whatever the length of the secret.
    const key = createHash('sha256').update(secret).digest()
    const decipher = createDecipheriv('aes-256-cbc', key, bytes.subarray(0, 16))
    // final() throws when the padding is wrong, which is how a different secret or a truncated
    // text usually ends up in the catch.
    return Buffer.concat([decipher.update(bytes.subarray(16)), decipher.final()]).toString('utf8')
  } catch {
    return undefined
  }
}

/**
 * Latin-1 gives one byte, and so two hex digits, per character: "12" becomes "3132". Characters
 * beyond U+00FF don't survive it.
 */
export const hex = (text: string) => Buffer.from(text, 'latin1').toString('hex')
/**
 * Rounding is needed because of binary fractions: 19.99 * 100 is 1998.9999999999998, which has to
 * become "1999".
 */
export const cents = (amount: number) => String(Math.round(amount * 100))

/** Checks that the form holds exactly the bank's fields, each with the value that the payment calls for. */
export function readMacroForm(
  body: unknown,
  find: (id: string) => Transaction | undefined,
  userIdOf: (transaction: Transaction) => string | undefined,
): { transaction: Transaction } | { problem: string } {
  const fields = (body ?? {}) as Record<string, string>
  const transaction = find(fields.TransaccionComercioId ?? '')
  if (!transaction) return { problem: 'TransaccionComercioId' }

  const { id, items, total } = transaction
  const store = settings.MACRO_STORENAME ?? ''
  const userId = userIdOf(transaction)
  // Both return addresses carry the transaction's id, so the expected values differ from one
  // payment to the next.
  const returnTo = (result: string) =>
    `${settings.URL_HOST}/payment_result/${result}?payment_id=${id}&gateway=bco_macro`
  // These values are compared after decryption, because the vector inside each text means that
  // equal values can have different ciphertexts. UserId is expected only when there is a user id;
  // otherwise a form that sends it has an unknown field.
  const encrypted = {
    CallbackSuccess: returnTo('success'),
    CallbackCancel: returnTo('failure'),
    Monto: cents(total),
    SucursalComercio: '',
    Informacion: hex(id) + hex(total.toFixed(2)) + hex(store),
    ...(userId && { UserId: userId }),
  }
  // These values are compared as they were sent. Items are numbered from 0 in the transaction's
  // order, so the same products in another order are refused.
  const clear = {
    Comercio: store,
    TransaccionComercioId: id,
    ...Object.fromEntries(
      items.flatMap((item, index) => [
        [`Producto[${index}]`, item.external_id ?? item.id ?? item.client_number],
        [`MontoProducto[${index}]`, cents(item.amount)],
      ]),
    ),
  }

  const unknown = Object.keys(fields).find((name) => !(name in encrypted) && !(name in clear))
  // The first mismatch is enough, with the encrypted fields looked at first. A clear field that is
  // absent is undefined and fails here too.
  const wrong =
    Object.entries(encrypted).find(([name, value]) => decrypt(fields[name] ?? '') !== value) ??
    Object.entries(clear).find(([name, value]) => fields[name] !== value)
  // An unknown field is reported ahead of a wrong value, and the answer names a single field.
  const problem = unknown ?? wrong?.[0]
  return problem ? { problem } : { transaction }
}

const money = (amount: number) => amount.toLocaleString('es-AR', { style: 'currency', currency: 'ARS' })

/**
 * The content goes in as markup. The gateway page in orderPayments uses this frame too, and the
 * class "success" on a button gives it the green style.
 */
export const writePage = (content: string) => `<!doctype html>
<html lang="es">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Página de pago de prueba</title>
<style>
  body { font: 16px system-ui, sans-serif; margin: 0; padding: 24px; color: #1f2937 }
  h1 { font-size: 20px } ul { padding: 0; list-style: none }
  li { display: flex; justify-content: space-between; padding: 12px 0; border-bottom: 1px solid #e5e7eb }
  button { width: 100%; margin-top: 12px; padding: 14px; font: inherit; border: 1px solid #d1d5db; border-radius: 12px; background: #fff }
  .success { background: #0d6759; color: #fff }
</style>
${content}
</html>`

/** Where the bank leaves a customer whose payment isn't through yet. */
export const pendingPage = () =>
  writePage('<h1>Pago pendiente</h1><p>Te vamos a avisar cuando se acredite. Ya podés volver a la app.</p>')

export const refusedForm = (problem: string) => writePage(`<h1>Formulario inválido</h1><p>${problem}</p>`)

export function macroPage({ id, items, total }: Transaction): string {
  const rows = items
    .map((item) => `<li>${item.id ?? item.client_number}<b>${money(item.amount)}</b></li>`)
    .join('')
  // Each button has a form of its own without inputs: the choice travels in the path, next to the
  // transaction's id.
  const button = (choice: string, label: string) =>
    `<form method="post" action="/peers/macro/${id}/${choice}"><button class="${choice}">${label}</button></form>`
  return writePage(`<h1>Pago de prueba</h1>
<p>En lugar de la página del banco.</p>
<ul>${rows}</ul>
<p>Total <b>${money(total)}</b></p>
${button('success', 'Pagar')}${button('failure', 'Rechazar')}${button('pending', 'Dejar pendiente')}`)
}
