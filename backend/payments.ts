/** Payments: their history, the hand-over to gateways, card charges and recharges. */
import type { FastifyReply } from 'fastify'

import {
  accountsPart,
  balancesOf,
  CASA,
  debtsOf,
  findAccount,
  findSubconcept,
  LOCAL,
  payBalance,
  payDebt,
  paySubconcept,
  QUINTA,
} from './accounts'
import { storeCard, takeToken } from './cards'
import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import {
  PUBLIC_IP,
  readPlusPagosForm,
  readServipagForm,
  sencillitoPage,
  TOKEN_GATEWAYS,
  tokenOf,
} from './gatewayPages'
import { macroPage, pendingPage, readMacroForm, refusedForm } from './macroPage'
import { isOrderItem, startOrderPayment } from './orderPayments'
import { checkDownPayment, leaveDownPaymentPending, planOf, settleDownPayment } from './paymentPlans'
import { systemPart } from './system'
import { findUser } from './users'

/**
 * What a payment pays for. An item names a debt, a subconcept or a payment plan by id, with
 * external_id read where id is missing. Without either, concept decides, as for a balance or a
 * deposit.
 */
export type Item = {
  id?: string
  external_id?: string
  client_number: string
  amount: number
  concept?: string
}

/** Every payment that was started, with what became of it: journeys compare it with what the customer was told. */
export type Transaction = {
  id: string
  userId: number
  gateway: string
  items: Item[]
  total: number
  /**
   * A payment through a gateway page goes from started to opened and then to one of the last
   * three. A card charge skips opened, because it is decided within a single request.
   */
  status: 'started' | 'opened' | 'approved' | 'refused' | 'pending'
  /** How often it was charged: more than once would be a fault of ours. */
  charges: number
}

type Payment = {
  payment_code: string
  datetime: string
  payment_datetime: string
  payment_method: string
  amount: number
  status: string
  status_label: string
}

/**
 * Concepts under which an item without an id pays the balance of the account instead of a single
 * debt.
 */
const BALANCES = ['total_balance', 'last_bill', 'overdue_balance']
/**
 * This concept turns a card charge into the purchase of energy: checkCharge then looks at the
 * meter and the limits instead of debts, and the answer carries a recharge code.
 */
const PREPAID_RECHARGE = 'recarga_prepaga'
const ADVANCE_DEPOSIT = 'deposito_anticipado'

/**
 * The days back date the recharge and number it: 9 days give RC-1009. Energy is the amount divided
 * by 85 and rounded, so 12000 gives 141. The card route overwrites the sample token and tokens
 * with its own.
 */
const recharge = (state: BackendState, days: number, amount: number, status: string) => ({
  datetime: state.calendar.moment(-days, '18:20:00'),
  status,
  status_label: status === 'aprobado' ? 'Aprobada' : status,
  transaction_code: `RC-${1000 + days}`,
  payment_method: 'Tarjeta de débito VISA',
  amount,
  performed_by: 'LUCÍA FERREYRA',
  address: 'Camino Real 1520',
  token: '1234 5678 9012 3456 7890',
  tokens: [{ key: 'recharge_token', label: 'Código de recarga', value: '1234 5678 9012 3456 7890' }],
  meter_number: '04123456789',
  ticket: 'Recarga de energía prepaga',
  client_number: '10-1001003',
  energy_amount: Math.round(amount / 85),
})

/**
 * The days back also make the code, so 12 days give PG-5012. Any status but "aprobado" is labelled
 * "En proceso".
 */
const payment = (state: BackendState, days: number, amount: number, status = 'aprobado'): Payment => ({
  payment_code: `PG-${5000 + days}`,
  datetime: state.calendar.moment(-days, '10:15:00'),
  payment_datetime: state.calendar.moment(-days, '10:15:00'),
  payment_method: 'Macro Click',
  amount,
  status,
  status_label: status === 'aprobado' ? 'Aprobado' : 'En proceso',
})

/**
 * The starting data is built from the state, as the sample dates count back from its calendar.
 * History and recharges are keyed by account id, and new entries are put in front to keep the
 * newest first. For emergencyCharges the routes below ask only whether an account has an entry.
 */
export const paymentsPart = definePart('payments', (state) => ({
  transactions: [] as Transaction[],
  /** By account id, the newest first. */
  history: new Map<number, Payment[]>([
    [CASA, [payment(state, 12, 38450.9), payment(state, 43, 36120.4), payment(state, 74, 35210.75)]],
    [LOCAL, [payment(state, 1, 12000, 'en proceso')]],
  ]),
  recharges: new Map([
    [
      QUINTA,
      [
        recharge(state, 0, 8000, 'En proceso'),
        recharge(state, 9, 12000, 'aprobado'),
        recharge(state, 25, 10000, 'aprobado'),
      ],
    ],
  ]),
  emergencyCharges: new Map<number, string>(),
}))

/**
 * Rounds to cents because callers compare the result with !== against the total sent. Without it
 * 0.1 and 0.2 would add up to 0.30000000000000004 and a correct total of 0.3 would be refused. An
 * empty list gives 0.
 */
export const total = (items: readonly Item[]) =>
  Math.round(items.reduce((sum, { amount }) => sum + Number(amount), 0) * 100) / 100

/**
 * Turns the list of a request into items. One bad entry throws and so refuses the whole list,
 * before any payment is begun.
 */
function readItems(values: readonly unknown[]): Item[] {
  return values.map((value) => {
    const item = value as Partial<Item>
    // The optional chaining lets a null entry end in the 400 below instead of a TypeError. A
    // missing amount becomes NaN and is refused too.
    if (typeof item?.client_number !== 'string' || !Number.isFinite(Number(item.amount))) {
      throw new ApiError(400, 'invalid_param', 'Cada ítem lleva client_number y amount.')
    }
    // The amount is stored as a number because later checks compare strictly: "1200" is accepted
    // here, but left as text it would differ from an owed 1200.
    return { ...item, client_number: item.client_number, amount: Number(item.amount) }
  })
}

/** The debt that an item pays, or pays a part of. */
export const debtOf = (
  state: BackendState,
  userId: number,
  { client_number, external_id, id = external_id }: Item,
) => {
  const account = findAccount(state, userId, client_number)
  const debt = debtsOf(state, account.id).find((held) => held.external_id === id)
  // A debt with this id comes first. Otherwise the id may be that of a subconcept, and the answer
  // is the whole debt it belongs to, so the amounts of the two can differ.
  return debt ?? findSubconcept(state, account.id, id)?.debt
}

/** What the bank still works on is owed, but must not be paid a second time. */
function leavePending(state: BackendState, transaction: Transaction): void {
  // Once pending, the payment no longer counts as opened, so a later choice on the bank's page
  // changes nothing. No charge is counted here, as settle is not called.
  transaction.status = 'pending'
  for (const item of transaction.items) {
    const debt = debtOf(state, transaction.userId, item)
    // Both start and checkCharge look at payable, so another attempt at this debt ends in a 422
    // while the bank is working. Items without a debt, such as a balance, get no such mark.
    if (debt) Object.assign(debt, { payable: false, status: 'en proceso' })
    const plan = planOfItem(state, item)
    if (plan) leaveDownPaymentPending(plan)
  }
}

/**
 * The part of the card request that checkCharge reads. The meter number matters for prepaid
 * recharges alone.
 */
type CardCharge = {
  account_id?: number
  client_number?: string
  concept?: string
  meter_prepaid_number?: string
  total_amount: number
}

/** A charge names its account three times; any difference would charge somebody for another one. */
function checkCharge(state: BackendState, userId: number, charge: CardCharge, items: readonly Item[]) {
  const account = findAccount(state, userId, charge.client_number ?? '')
  if (
    account.id !== charge.account_id ||
    items.some((item) => item.client_number !== account.client_number)
  ) {
    throw new ApiError(400, 'invalid_param', 'El pago nombra más de una cuenta.')
  }
  // Anything but a recharge must match what is owed to the cent, and returns before the meter and
  // limit checks. This is stricter than start, which accepts part of a debt: 20000 towards a
  // balance of 38450.9 passes there and is refused here.
  if (charge.concept !== PREPAID_RECHARGE) {
    for (const item of items) {
      // Looked at where the payment begins.
      if (planOfItem(state, item)) continue
      const debt = debtOf(state, userId, item)
      const balance = balancesOf(state, account.id).find(({ concept }) => concept === item.concept)
      // Gives the amount of the balance or of the payable debt. A debt that is missing or not
      // payable gives undefined or false, which equals no amount, so the comparison below refuses
      // the item.
      const owed = isBalance(item) ? balance?.amount : debt?.payable && debt.balance
      if (owed !== item.amount) {
        throw new ApiError(422, 'failed_validation', 'La deuda cambió. Volvé a elegirla.')
      }
    }
    return account
  }
  const { prepaid_recharge_maximum: maximum, prepaid_recharge_minimum: minimum } =
    state.get(systemPart).configuration
  // A recharge needs a prepaid account and the number of that account's own meter, since the
  // energy is bought for one meter.
  if (!account.is_prepaid || account.meter_prepaid_number !== charge.meter_prepaid_number) {
    throw new ApiError(400, 'invalid_param', '"meter_prepaid_number" no es el medidor de la cuenta.')
  }
  // Both limits are allowed amounts themselves. Number() is applied because the comparison has to
  // be numeric whatever form the configuration holds them in.
  if (charge.total_amount < Number(minimum) || charge.total_amount > Number(maximum)) {
    throw new ApiError(400, 'invalid_param', 'El importe de la recarga está fuera de los límites.')
  }
  return account
}

/** The payment plan whose down payment an item is. */
const planOfItem = (state: BackendState, { external_id, id = external_id }: Item) => planOf(state, id)

/**
 * An id takes precedence over the concept: an item with an id and the concept "last_bill" is
 * treated as a debt, not as a balance.
 */
const isBalance = ({ concept, external_id, id = external_id }: Item) =>
  !id && BALANCES.includes(concept ?? '')

/** Takes the money once: the debts go, the balance follows, and the history tells of it. */
export function settle(state: BackendState, transaction: Transaction): void {
  // Makes settling repeatable without harm: a second call returns before charges grows, before
  // debts are paid again and before the history gets another entry.
  if (transaction.status === 'approved') return
  transaction.status = 'approved'
  transaction.charges += 1
  for (const item of transaction.items) {
    const account = findAccount(state, transaction.userId, item.client_number)
    const id = item.id ?? item.external_id
    if (!account) continue
    const plan = planOfItem(state, item)
    // The order decides what an item is: first a plan's down payment, then a subconcept, then a
    // debt by its id, and last a balance. An item that is none of these, such as a recharge,
    // changes no debt but still enters the history below.
    if (plan) settleDownPayment(state, transaction.userId, plan)
    else if (id && findSubconcept(state, account.id, id)) paySubconcept(state, account.id, id)
    else if (id) payDebt(state, account.id, id, item.amount)
    else if (isBalance(item)) payBalance(state, account.id, item.amount)
    const { history } = state.get(paymentsPart)
    // With 0 days the helper would give every new payment the code PG-5000, so the code is
    // replaced by one made from the transaction id. Items of the same transaction share it.
    const paid = payment(state, 0, item.amount)
    history.set(account.id, [
      { ...paid, payment_code: `PG-${transaction.id}` },
      ...(history.get(account.id) ?? []),
    ])
  }
}

/**
 * Both limits are allowed amounts. The cast only informs the type checker and converts nothing, so
 * the configuration has to hold numbers here.
 */
function checkDeposit(state: BackendState, { amount }: Item): void {
  const { maximum_value: maximum, minimum_value: minimum } = state.get(systemPart).configuration
    .advanced_deposit as Record<string, number>
  if (amount < minimum || amount > maximum) {
    throw new ApiError(400, 'invalid_param', 'El depósito está fuera de los límites.')
  }
}

/** Begins a payment of what is really owed, by whom it is owed. */
export function start(state: BackendState, userId: number, gateway: string, items: Item[]): Transaction {
  // Every item is checked before the transaction is made, so a refusal at the last one leaves
  // nothing recorded.
  for (const item of items) {
    const account = findAccount(state, userId, item.client_number)
    if (item.concept === ADVANCE_DEPOSIT) checkDeposit(state, item)
    const subconcept = findSubconcept(state, account.id, item.id)
    const plan = planOfItem(state, item)
    if (plan) checkDownPayment(plan, item)
    const debt = debtOf(state, userId, item)
    // A debt must be payable and may be paid in part: of 38450.9, 20000 passes and 40000 does not.
    // A subconcept is paid whole or not at all, and not again once it is among the paid ones.
    if (
      (debt && (!debt.payable || item.amount > debt.balance)) ||
      (subconcept && item.amount !== subconcept.amount) ||
      state.get(accountsPart).paidSubconcepts.has(item.id ?? '')
    ) {
      throw new ApiError(422, 'failed_validation', 'La deuda cambió. Volvé a elegirla.')
    }
  }
  const transaction: Transaction = {
    id: `TX${state.nextId()}`,
    userId,
    gateway,
    items,
    total: total(items),
    status: 'started',
    charges: 0,
  }
  // The gateway pages find the payment by its id in this list, so it has to be here before the
  // customer is sent to one.
  state.get(paymentsPart).transactions.push(transaction)
  return transaction
}

/**
 * Registers the routes. A card payment is checked, charged and settled in one request. A gateway
 * payment takes several: payment_identification starts it and returns its id, a page under /peers
 * opens it, and the customer's choice there ends it and leads back to the result.
 */
export function payments({ app, on, state }: Routes) {
  const data = () => state.get(paymentsPart)
  // Accepts the number from a query or the text from a path, and answers 404 when the customer has
  // no such account.
  const ownAccount = (userId: number, idOrNumber: string | number) => {
    const account = findAccount(state, userId, String(idOrNumber))
    if (!account) throw new ApiError(404, 'not_found', 'No encontramos esa cuenta.')
    return account
  }
  const findTransaction = (id: string) => data().transactions.find((transaction) => transaction.id === id)

  on(
    'GET',
    '/api/v1/payments',
    { job: true, query: { account_id: 'int' } },
    ({ query, userId }) => data().history.get(ownAccount(userId, query.account_id).id) ?? [],
  )
  on(
    'GET',
    '/api/v1/payments/prepaid',
    { job: true, query: { account_id: 'int' } },
    ({ query, userId }) => data().recharges.get(ownAccount(userId, query.account_id).id) ?? [],
  )

  on(
    'POST',
    '/api/v1/payments/payment_identification',
    {
      job: true,
      body: {
        gateway: 'text',
        items: 'list',
        payment_method: 'text?',
        email: 'text?',
        document_type: 'text?',
        document_number: 'text?',
        total_amount: 'num?',
        external_token: 'text?',
        origin: 'text?',
      },
    },
    ({ body, origin, userId }) => {
      // Orders leave before readItems, which would check them as items of an account. The first
      // item decides for the whole list.
      if (isOrderItem(body.items[0])) return startOrderPayment(state, body.items, origin)
      const items = readItems(body.items)
      // The total may be left out here, but one that is sent must equal the rounded sum. The card
      // route below requires it.
      if (body.total_amount !== undefined && body.total_amount !== total(items)) {
        throw new ApiError(400, 'invalid_param', '"total_amount" no es la suma de "items".')
      }
      const { id } = start(state, userId, body.gateway, items)
      // The transaction id is what the customer brings to the gateway. Some gateways also get a
      // token derived from it, which the checkout route compares again when the form arrives.
      return {
        external_payment_id: id,
        redirect_url: `${origin}/peers/checkout/${id}`,
        ...(TOKEN_GATEWAYS.includes(body.gateway) && { external_token: tokenOf(id) }),
        ...(body.gateway === 'servipag' && { token: tokenOf(id) }),
        ...(body.gateway === 'ripsa_transferencia' && { qr: `${origin}/peers/checkout/${id}` }),
      }
    },
  )

  on(
    'POST',
    '/api/v2/payments',
    {
      job: true,
      body: {
        total_amount: 'num',
        email: 'text?',
        token: 'text',
        payment_method: 'text',
        concept: 'text?',
        account_id: 'int',
        client_number: 'text',
        store_card: 'bool?',
        bin: 'text',
        last_four_digits: 'text',
        bills: 'list',
        meter_prepaid_number: 'text?',
      },
    },
    ({ body, userId }) => {
      const items = readItems(body.bills)
      if (total(items) !== body.total_amount) {
        throw new ApiError(400, 'invalid_param', '"total_amount" no es la suma de "bills".')
      }
      // The charge is checked before the card token is taken, so a wrong account or a changed debt
      // ends the request without touching the card.
      const account = checkCharge(state, userId, body, items)
      const card = takeToken(state, body)
      const transaction = start(state, userId, 'decidir', items)
      // The transaction already exists at this point, so a refused card leaves a record with
      // status refused and charges at 0, while the debts stay as they were.
      if (card.isRefused) {
        transaction.status = 'refused'
        throw new ApiError(422, 'failed_validation', 'La tarjeta fue rechazada por el banco.')
      }
      settle(state, transaction)
      // Comes after settle, so a card that was refused is not stored.
      if (body.store_card) storeCard(state, userId, card, body.payment_method)
      if (body.concept !== PREPAID_RECHARGE) return { message: 'El pago se realizó con éxito.' }

      // The lookahead adds a space after four digits only where another digit follows: twenty
      // digits become five groups with no space at the end.
      const token = String(10 ** 19 + state.nextId()).replace(/(\d{4})(?=\d)/g, '$1 ')
      const tokens = [{ key: 'recharge_token', label: 'Código de recarga', value: token }]
      // Token and tokens come after the spread so that they replace the sample code, and the
      // history shows the same code as the answer.
      const made = { ...recharge(state, 0, body.total_amount, 'aprobado'), token, tokens }
      data().recharges.set(account.id, [made, ...(data().recharges.get(account.id) ?? [])])
      return { title: '¡Listo!', message: 'La recarga se realizó con éxito.', token, tokens }
    },
  )

  const emergencyCharge = '/api/v1/accounts/:id/prepaids/emergency_charge'
  on('GET', emergencyCharge, { job: true }, ({ params, userId }) => {
    const account = ownAccount(userId, params.id)
    return {
      available: account.is_prepaid && !data().emergencyCharges.has(account.id),
      energy_amount: 150,
      accumulated_energy: data().emergencyCharges.has(account.id) ? 150 : 0,
      next_available_date: data().emergencyCharges.has(account.id) ? state.calendar.moment(15) : null,
      client_number: account.client_number,
      holder_name: account.holder_name,
      address: account.address,
    }
  })
  on('POST', emergencyCharge, { job: true }, ({ params, userId }) => {
    const account = ownAccount(userId, params.id)
    // The entry written below is what blocks a second request, and GET reads the same entry to
    // tell whether a charge is available.
    if (!account.is_prepaid || data().emergencyCharges.has(account.id)) {
      throw new ApiError(422, 'failed_validation', 'Todavía no podés pedir otra recarga de emergencia.')
    }
    data().emergencyCharges.set(account.id, state.calendar.moment())
    return { message: 'Tu código de recarga es **5555 4444 3333 2222 1111**.' }
  })

  // The bank's own page: it takes the form as the real one does, and the customer decides how it ends.
  const ends: Partial<Record<Transaction['status'], string>> = {
    approved: 'success',
    refused: 'failure',
    pending: 'pending',
  }
  // Reads the status after it was changed, so an approved payment leads to
  // /payment_result/success. Token gateways also get status, date and amount in the address. Code
  // 303 makes the browser follow with a GET even after a posted form.
  const leadBack = (reply: FastifyReply, { gateway, id, status, total: amount }: Transaction) => {
    const result = `/payment_result/${ends[status]}?payment_id=${id}&gateway=${gateway}`
    const receipt = `&status=${status}&date=${state.calendar.date()}&amount=${amount}`
    return reply.redirect(TOKEN_GATEWAYS.includes(gateway) ? result + receipt : result, 303)
  }
  const showPage = (reply: FastifyReply, page: string) => raw(reply, 'text/html; charset=utf-8', page)

  // Shared end of the posted gateway forms. A form with a problem is noted in badRequests and
  // answered with 400, and the transaction stays untouched.
  const open = (reply: FastifyReply, address: string, form: ReturnType<typeof readMacroForm>) => {
    if ('problem' in form) {
      state.badRequests.push(`POST ${address}: ${form.problem}`)
      return showPage(reply.code(400), refusedForm(form.problem))
    }
    const { transaction } = form
    // A payment that has ended goes straight to its result, so sending the form again cannot set
    // it back to opened and have it decided twice.
    if (ends[transaction.status]) return leadBack(reply, transaction)
    transaction.status = 'opened'
    return showPage(reply, macroPage(transaction))
  }

  app.post('/peers/macro', (request, reply) => {
    // Handed to the form reader so that it can look up the external id of the customer who owns
    // the transaction. A null id becomes undefined.
    const userIdOf = ({ userId }: Transaction) => findUser(state, userId).external_id ?? undefined
    return open(reply, '/peers/macro', readMacroForm(request.body, findTransaction, userIdOf))
  })
  app.post('/peers/pluspagos', (request, reply) =>
    open(reply, '/peers/pluspagos', readPlusPagosForm(request.body, findTransaction)),
  )
  app.post('/peers/servipag', (request, reply) =>
    open(reply, '/peers/servipag', readServipagForm(request.body, findTransaction)),
  )
  app.post<{ Params: { id: string } }>('/peers/checkout/:id', (request, reply) => {
    const transaction = findTransaction(request.params.id)
    // The token must be the one derived from the id in the address. An unknown id and a wrong
    // token end in the same problem, and the optional chaining covers a request without a body.
    const isKnown = (request.body as Record<string, string>)?.token_ws === tokenOf(request.params.id)
    const form = transaction && isKnown ? { transaction } : { problem: 'token_ws' }
    return open(reply, '/peers/checkout', form)
  })
  app.get('/peers/ip', () => ({ ip: PUBLIC_IP }))
  app.get('/peers/sencillito/pagos-de-la-factura', (_request, reply) => showPage(reply, sencillitoPage()))

  // The pages of gateways that need no form: they open at an address of their own.
  app.get<{ Params: { id: string } }>('/peers/checkout/:id', (request, reply) => {
    const transaction = findTransaction(request.params.id)
    if (!transaction) return reply.callNotFound()
    // The same rule as for posted forms: an ended payment is led back, and any other is marked
    // opened, which the choice route below requires.
    if (ends[transaction.status]) return leadBack(reply, transaction)
    transaction.status = 'opened'
    return showPage(reply, macroPage(transaction))
  })

  app.post<{ Params: { id: string; choice: string } }>('/peers/macro/:id/:choice', (request, reply) => {
    const transaction = findTransaction(request.params.id)
    if (!transaction) return reply.callNotFound()
    // Of a double press only the first counts.
    if (transaction.status === 'opened') {
      const { choice } = request.params
      // Any choice other than success and failure leaves the payment pending, with its debts
      // blocked.
      if (choice === 'success') settle(state, transaction)
      else if (choice === 'failure') transaction.status = 'refused'
      else leavePending(state, transaction)
    }
    // A second press skips the change above and is led to the result of the first.
    return leadBack(reply, transaction)
  })

  // Browsers send this header value when a page loads inside a frame, and only then is the waiting
  // page shown. A visit in the whole window has the same address but goes to the not-found
  // handler.
  app.get('/payment_result/pending', (request, reply) =>
    request.headers['sec-fetch-dest'] === 'iframe' ? showPage(reply, pendingPage()) : reply.callNotFound(),
  )

  // Acknowledges with an empty object and changes no payment: the outcome is set by the choice
  // route.
  app.post('/peers/macro/notification', () => ({}))
}
