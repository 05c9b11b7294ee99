/** How orders are paid: the ways that are offered, the cards that are kept, and the gateway's own page. */
import type { FastifyReply } from 'fastify'

import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import { writePage } from './macroPage'
import { ordersPart } from './orders'

/**
 * One attempt to pay an order. An order can have several of them, since each start adds one.
 */
type Payment = {
  id: string
  orderId: number
  amount: number
  /**
   * It begins as "started"; the gateway page or a kept card then turns it into "approved" or
   * "refused".
   */
  status: 'started' | 'approved' | 'refused'
  /** How often money was taken: never more than once. */
  charges: number
}

type Card = {
  stored_payment_method_token: string
  type: 'tarjeta'
  attributes: { card_number: string; card_type: string }
}

/**
 * The payments, the kept cards and the switch that makes card payments fail. The routes and
 * startOrderPayment share them through the state.
 */
export const orderPaymentsPart = definePart('orderPayments', () => ({
  payments: [] as Payment[],
  cards: [
    {
      stored_payment_method_token: 'card-4242',
      type: 'tarjeta',
      attributes: { card_number: 'XXXXXXXXXXXX4242', card_type: 'Visa' },
    },
  ] as Card[],
  /** Whether the bank takes cards. */
  isRefusing: false,
}))

const CARDS = '/api/v1/payments/one_click'
const RESULT = '/order_result'

/**
 * Tells order items from others by their concept. The optional chaining lets null and undefined
 * through as "not an order".
 */
export const isOrderItem = (item: unknown): boolean => (item as { concept?: string })?.concept === 'pedido'

/** Begins the payment of an order that was placed. */
export function startOrderPayment(state: BackendState, items: readonly unknown[], origin: string) {
  // Reads the first item alone, so the caller must pass at least one, with the order's id and
  // amount.
  const [{ amount, id }] = items as [{ amount: number; id: number }]
  const { payments } = state.get(orderPaymentsPart)
  if (!state.get(ordersPart).orders.some(({ order_id }) => order_id === id))
    throw new ApiError(404, 'not_found', 'No encontramos ese pedido.')
  // Just an approved payment blocks a new start. After a refused or abandoned attempt the order
  // can be tried again.
  if (payments.some(({ orderId, status }) => orderId === id && status === 'approved'))
    throw new ApiError(422, 'failed_validation', 'Ese pedido ya está pago.')
  // The payment's id doubles as the token that is returned, so the gateway page can find the
  // payment by the token_ws it receives.
  const payment: Payment = { id: `OP${state.nextId()}`, orderId: id, amount, status: 'started', charges: 0 }
  payments.push(payment)
  return {
    external_payment_id: payment.id,
    external_token: payment.id,
    redirect_url: `${origin}/peers/order_gateway`,
  }
}

export function orderPayments({ app, on, state }: Routes) {
  const data = () => state.get(orderPaymentsPart)
  const find = (id?: string) => data().payments.find((one) => one.id === id)
  // Approving twice has no effect: charges goes from 0 to 1 the first time, and a repeated request
  // returns early. A refused payment can still be taken.
  const take = (payment: Payment) => {
    if (payment.status === 'approved') return
    payment.status = 'approved'
    payment.charges += 1
  }

  // The query must name a simulation, but the ways to pay are the same for each one.
  on('GET', '/api/v1/payment_methods', { job: true, query: { simulation_id: 'text' } }, () => ({
    payment_methods: [
      { code: 'cash', name: 'Efectivo', message: 'Tené el importe justo: el repartidor no lleva cambio.' },
      { code: 'oneclick', name: 'Tarjeta guardada' },
      { code: 'webpay', name: 'Pago en línea' },
    ],
  }))

  on('GET', `${CARDS}/stored_methods`, { job: true }, () => ({ stored_payment_methods: data().cards }))
  on(
    'DELETE',
    `${CARDS}/stored_methods`,
    { job: true, query: { stored_payment_method_token: 'text' } },
    ({ query }) => {
      const { cards } = data()
      const index = cards.findIndex(
        (one) => one.stored_payment_method_token === query.stored_payment_method_token,
      )
      if (index < 0) throw new ApiError(404, 'not_found', 'No encontramos esa tarjeta.')
      // Removes the card from the stored array itself, so the next listing no longer has it.
      cards.splice(index, 1)
      return { message: 'Eliminamos la tarjeta.' }
    },
  )
  // The fixed token "inscription" is what the gateway page recognizes as saving a card. No payment
  // has that id, as theirs begin with "OP".
  on('POST', `${CARDS}/method_inscription`, { body: { url: 'text', values: 'record' } }, ({ origin }) => ({
    token: 'inscription',
    url_webpay: `${origin}/peers/order_gateway`,
  }))

  on(
    'POST',
    '/api/v1/payments',
    { job: true, body: { payment_identification: 'text', token: 'text', user_id: 'text' } },
    ({ body }) => {
      const payment = find(body.payment_identification)
      const isKept = data().cards.some((one) => one.stored_payment_method_token === body.token)
      // Both the payment and the card must be known. A card that was deleted in the meantime ends
      // here, before the payment is touched.
      if (!payment || !isKept) throw new ApiError(404, 'not_found', 'No encontramos ese pago.')
      if (data().isRefusing) {
        // The status is set before the exception, so the refusal stays on record although the
        // request fails.
        payment.status = 'refused'
        throw new ApiError(422, 'failed_validation', 'La tarjeta fue rechazada por el banco.')
      }
      take(payment)
      return { message: 'El pago se realizó con éxito.' }
    },
  )

  // The gateway's page: it takes the form as the real one does, and the customer decides how it ends.
  const show = (reply: FastifyReply, page: string) => raw(reply, 'text/html; charset=utf-8', page)
  app.post('/peers/order_gateway', (request, reply) => {
    // The field's name tells the two uses apart: TBK_TOKEN comes with a card to be saved, token_ws
    // with a payment.
    const { TBK_TOKEN: inscription, token_ws: token } = (request.body ?? {}) as Record<string, string>
    if (inscription !== 'inscription' && !find(token)) {
      // Noted in the state as well as answered with 400, so a malformed form leaves a trace on the
      // backend.
      state.badRequests.push('POST /peers/order_gateway')
      return reply.code(400).send()
    }
    const id = inscription ?? token
    // The id goes into the path of the next request, which is how the route below knows what was
    // decided on.
    const button = (choice: string, label: string) =>
      `<form method="post" action="/peers/order_gateway/${id}/${choice}"><button class="${choice}">${label}</button></form>`
    const title = inscription ? 'Tarjeta de prueba' : 'Pago de prueba'
    return show(
      reply,
      writePage(
        `<h1>${title}</h1>${button('success', inscription ? 'Guardar' : 'Pagar')}${button('failure', 'Rechazar')}`,
      ),
    )
  })
  app.post<{ Params: { id: string; choice: string } }>(
    '/peers/order_gateway/:id/:choice',
    (request, reply) => {
      const { choice, id } = request.params
      const payment = find(id)
      if (choice !== 'success') {
        if (payment) payment.status = 'refused'
      } else if (payment) take(payment)
      else {
        // An id without a payment stands for a card being saved. The card's number is made from
        // the next id, padded to four digits: 37 gives "0037" and the token "card-0037".
        const number = String(state.nextId()).padStart(4, '0')
        data().cards.push({
          stored_payment_method_token: `card-${number}`,
          type: 'tarjeta',
          attributes: { card_number: number, card_type: 'Mastercard' },
        })
      }
      // Status 303 makes the browser follow with a GET, so reloading the result page doesn't send
      // the form again.
      return reply.redirect(`${RESULT}/${choice}`, 303)
    },
  )
  // The page has no content of its own: the outcome is in its address.
  app.get(`${RESULT}/:choice`, (_request, reply) => show(reply, writePage('')))
}
