/** Further gateways' pages, for development: each checks what it is sent as the real one would. */
import { createHash } from 'node:crypto'

import { cents, decrypt, hex, writePage } from './macroPage'
import type { Transaction } from './payments'
import { settings } from './settings'

type Form = { transaction: Transaction } | { problem: string }
type Find = (id: string) => Transaction | undefined

/** Gateways that know a payment by a token, and lead back with a receipt. */
export const TOKEN_GATEWAYS = ['webpay_plus', 'fintoc']
export const tokenOf = (id: string) => `token-${id}`

/** What the device is told that its address is. */
export const PUBLIC_IP = '203.0.113.7'

export function readPlusPagosForm(body: unknown, find: Find): Form {
  const fields = (body ?? {}) as Record<string, string>
  const transaction = find(fields.TransaccionComercioId ?? '')
  if (!transaction) return { problem: 'TransaccionComercioId' }

  const { id, items, total } = transaction
  const { PLUSPAGOS_SECRET: secret = '', PLUSPAGOS_STORENAME: store = '', URL_HOST: host } = settings
  const returnTo = (result: string) => `${host}/payment_result/${result}?payment_id=${id}&gateway=pluspagos`
  const encrypted: Record<string, string> = {
    CallbackSuccess: returnTo('success'),
    CallbackCancel: returnTo('failure'),
    Monto: cents(total),
    SucursalComercio: '',
  }
  const bound = [PUBLIC_IP, secret, store, total.toFixed(2)].map(hex).join('')
  const clear: Record<string, string> = {
    Comercio: store,
    Hash: createHash('sha256').update(bound).digest('hex'),
    ...Object.fromEntries(items.map(({ amount }, index) => [`MontoProducto[${index}]`, cents(amount)])),
  }
  const payers = JSON.parse(decrypt(fields.Informacion ?? '', secret) ?? '[]') as { monto: string }[]
  // What the payment belongs to may travel with the way back.
  const read = (name: string) => decrypt(fields[name] ?? '', secret)?.replace(/&origin=\w+$/, '')
  const problem =
    Object.keys(encrypted).find((name) => read(name) !== encrypted[name]) ??
    Object.keys(clear).find((name) => fields[name] !== clear[name]) ??
    items.map((_, index) => `Producto[${index}]`).find((name) => !fields[name]) ??
    (payers.map(({ monto }) => monto).join() === items.map(({ amount }) => amount.toFixed(2)).join()
      ? undefined
      : 'Informacion')
  return problem ? { problem } : { transaction }
}

export function readServipagForm(body: unknown, find: Find): Form {
  const { XML: document = '' } = (body ?? {}) as Record<string, string>
  const read = (name: string) => new RegExp(`<${name}>([^<]*)</${name}>`).exec(document)?.[1]
  const transaction = find(read('IdTxPago') ?? '')
  if (!transaction) return { problem: 'IdTxPago' }

  const { id, items, total } = transaction
  const wanted: Record<string, string> = {
    FirmaEPS: tokenOf(id),
    MontoTotalDeuda: String(total),
    Identificador: items[0]?.client_number ?? '',
    Boleta: id,
    Monto: String(total),
  }
  const problem = Object.keys(wanted).find((name) => read(name) !== wanted[name])
  return problem ? { problem } : { transaction }
}

/** This one finds the debt by itself; here it takes no money, and only leads back. */
export const sencillitoPage = () =>
  writePage(`<h1>Pago de prueba</h1>
<p>Cliente <b id="client"></b></p>
<script>document.getElementById('client').textContent = decodeURIComponent(location.hash.slice(1))</script>
<form action="/payment_result/success"><button class="success">Pagar</button></form>
<form action="/payment_result/failure"><button>Rechazar</button></form>`)
