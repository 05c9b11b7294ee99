/** First Data's gateway, for development: it takes the card in a form and answers a page with the outcome. */
import { createHash } from 'node:crypto'

import { REFUSED_NUMBER } from './cards'
import { ApiError, definePart, raw, type Routes } from './core'
import { debtOf, type Item, settle, start, total } from './payments'
import { settings } from './settings'

/** By order id, which pays once. */
const ordersPart = definePart(
  'firstDataOrders',
  () => new Map<string, { clientNumber: string; userId: number }>(),
)

/**
 * With latin1 each character up to U+00FF is one byte and so two hex digits: "A1" becomes 4131.
 */
const toHex = (text: string) => Buffer.from(text, 'latin1').toString('hex')

/**
 * The parts are joined in this order without separators, and SHA-256 runs over the hex digits of
 * that text, not over the text itself. A change of order or encoding makes the sent hashes
 * mismatch.
 */
const signatureOf = ({ chargetotal, currency, storename, txndatetime }: Record<string, string>) =>
  createHash('sha256')
    .update(toHex(`${storename}${txndatetime}${chargetotal}${currency}${settings.FIRST_DATA_SECRET}`))
    .digest('hex')

export function firstData({ app, on, state }: Routes) {
  on(
    'GET',
    '/payments/identification',
    { job: true, query: { gateway: 'text', client_number: 'text' } },
    ({ query, userId }) => {
      // The gateway's later post names no user, only this id as its oid, so the payer and the
      // client number are kept under it.
      const id = `FD${state.nextId()}`
      state.get(ordersPart).set(id, { clientNumber: query.client_number, userId })
      return { external_payment_id: id }
    },
  )

  app.post<{ Body: Record<string, string> }>('/peers/firstdata/gateway/processing', (request, reply) => {
    const form = request.body
    const refuse = (problem: string) => {
      state.badRequests.push(`POST /peers/firstdata: ${problem}`)
      return reply.code(400).send(new ApiError(400, 'invalid_param', `"${problem}" es incorrecto.`).body)
    }
    const order = state.get(ordersPart).get(form.oid)
    if (!order) return refuse('oid')
    // Taken out before the remaining checks, so a form that fails one of them uses up its order
    // too; posting the same oid again is refused.
    state.get(ordersPart).delete(form.oid)
    if (form.storename !== settings.FIRST_DATA_STORENAME) return refuse('storename')
    if (form.hash !== signatureOf(form)) return refuse('hash')
    if (!/^\d{13,19}$/.test(form.cardnumber) || !/^\d{3,4}$/.test(form.cvm) || !form.holdername) {
      return refuse('cardnumber')
    }

    const items: Item[] = []
    // Items count up from 0 and reading stops at the first gap: with 0, 1 and 3 sent, only 0 and 1
    // are read.
    for (let index = 0; form[`customParam_itemsstring${index}`]; index += 1) {
      const { Imp, Ref_Pago } = JSON.parse(form[`customParam_itemsstring${index}`]) as Record<string, unknown>
      const item = { amount: Number(Imp), client_number: order.clientNumber, id: String(Ref_Pago) }
      // The amount must equal the whole balance of the debt; a partial amount, or a debt that is
      // not found, is refused.
      if (debtOf(state, order.userId, item)?.balance !== item.amount) return refuse('itemsstring')
      items.push(item)
    }
    // Compared as text with two decimals: a sum of 1500.5 must arrive as "1500.50".
    if (total(items).toFixed(2) !== form.chargetotal) return refuse('chargetotal')

    const transaction = start(state, order.userId, 'firstdata', items)
    const isRefused = form.cardnumber === REFUSED_NUMBER
    if (isRefused) transaction.status = 'refused'
    else settle(state, transaction)
    const fields = {
      chargetotal: form.chargetotal,
      refnumber: transaction.id,
      status: isRefused ? 'DECLINED' : 'APPROVED',
    }
    const inputs = Object.entries(fields).map(
      ([name, value]) => `<input type="hidden" name="${name}" value="${value}">`,
    )
    return raw(reply, 'text/html; charset=utf-8', `<!doctype html>\n${inputs.join('\n')}`)
  })
}
