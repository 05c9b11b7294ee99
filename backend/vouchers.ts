/** Interbanking vouchers: a customer creates one, and a company pays it from its own bank. */
import { accountsOf, balancesOf, debtsOf, findAccount } from './accounts'
import { ApiError, type BackendState, definePart, type Routes } from './core'
import { total } from './payments'

/**
 * The record part lets `create` store fields such as `receipt_number` that aren't declared here;
 * read back, they are `unknown`.
 */
type Voucher = {
  debt_identifier: string
  client_number: string
  payer_cuit: string
  status: 'Pendiente' | 'Autorizado'
  balance_first_expiring: number
} & Record<string, unknown>

export const vouchersPart = definePart('vouchers', () => ({ vouchers: [] as Voucher[] }))

const ADDRESS = 'https://www.interbanking.example'

/**
 * The last digit checks the first ten: multiply them by the weights, add up, and take the sum's
 * distance to the next multiple of 11. For "20000000001" the sum is 2 * 5 = 10, 11 - 10 = 1, and
 * the last digit is 1. The outer `% 11` turns 11 into 0. A result of 10 equals no digit, so such a
 * number is refused. Short texts or letters make the sum NaN, but the pattern has already failed
 * by then.
 */
const isCuit = (text: string) => {
  const digits = Array.from(text, Number)
  const sum = [5, 4, 3, 2, 7, 6, 5, 4, 3, 2].reduce(
    (added, weight, index) => added + weight * digits[index],
    0,
  )
  return /^2\d{10}$/.test(text) && (11 - (sum % 11)) % 11 === digits[10]
}

/** What the debts of a request add up to. All must be owed by the account that is paid for. */
function sumOfItems(state: BackendState, accountId: number, items: readonly unknown[]): number {
  const owed = debtsOf(state, accountId)
  // An id that isn't among the account's debts leaves `undefined` in the list, so one stale item
  // refuses the whole request, as does an empty list.
  const debts = items.map((item) => owed.find((debt) => debt.external_id === (item as { id?: string }).id))
  if (debts.length === 0 || debts.includes(undefined)) {
    throw new ApiError(422, 'failed_validation', 'Esas deudas ya no están pendientes.')
  }
  // `total` gets each debt with its `balance` in place of `amount`, so what counts is what is
  // still owed.
  return total(debts.flatMap((debt) => (debt ? { ...debt, amount: debt.balance } : [])))
}

export function vouchers({ on, state }: Routes) {
  const data = () => state.get(vouchersPart)
  const answer = (clientNumber: string) => ({
    electronic_payment_vouchers: data().vouchers.filter(
      ({ client_number }) => client_number === clientNumber,
    ),
    interbanking_url: ADDRESS,
  })
  // A pending voucher passes and comes back in the answer; only an authorised one stops the
  // request.
  const validate = (userId: number, clientNumber: string) => {
    findAccount(state, userId, clientNumber)
    const held = answer(clientNumber)
    if (held.electronic_payment_vouchers.some(({ status }) => status === 'Autorizado')) {
      throw new ApiError(422, 'unprocessable_entity', 'El volante ya fue autorizado.')
    }
    return held
  }
  // Both checks come before the push, so a refused request stores nothing. A client number holds
  // one voucher at a time, whatever its status, until the DELETE route removes it.
  const create = (clientNumber: string, payerCuit: string, amount: number) => {
    if (!isCuit(payerCuit)) throw new ApiError(400, 'invalid_param', '"payer_cuit" no es un CUIT.')
    if (answer(clientNumber).electronic_payment_vouchers.length > 0) {
      throw new ApiError(422, 'failed_validation', 'La cuenta ya tiene un volante de pago.')
    }
    data().vouchers.push({
      debt_identifier: `VEP${state.nextId()}`,
      client_number: clientNumber,
      payer_cuit: payerCuit,
      status: 'Pendiente',
      created_at: state.calendar.moment(),
      last_status_update: state.calendar.moment(),
      first_expiring_date: state.calendar.moment(5),
      balance_first_expiring: amount,
      receipt_number: String(state.nextId()),
      interbanking_url: ADDRESS,
    })
    return answer(clientNumber)
  }

  on(
    'POST',
    '/api/v2/electronic_payment_vouchers/validate',
    { job: true, body: { client_number: 'text', items: 'list' } },
    ({ body, userId }) => {
      const held = validate(userId, body.client_number)
      // The sum is dropped; the call is there for the error it throws when a debt is no longer
      // pending.
      sumOfItems(state, findAccount(state, userId, body.client_number).id, body.items)
      return held
    },
  )
  on(
    'POST',
    '/api/v1/electronic_payment_vouchers/validate',
    { job: true, body: { client_number: 'text', balance_type: 'text' } },
    ({ body, userId }) => validate(userId, body.client_number),
  )
  on(
    'POST',
    '/api/v2/electronic_payment_vouchers',
    { job: true, body: { payer_cuit: 'text', items: 'list' } },
    ({ body, userId }) => {
      // The request names no account: the debts tell whose it is.
      const [first] = body.items as { id?: string }[]
      // Only the first item picks the account. `sumOfItems` then looks for all items among that
      // account's debts, so a list that mixes two accounts is refused.
      const account = accountsOf(state, userId).find(({ id }) =>
        debtsOf(state, id).some(({ external_id }) => external_id === first?.id),
      )
      if (!account) throw new ApiError(422, 'failed_validation', 'Esas deudas ya no están pendientes.')
      return create(account.client_number, body.payer_cuit, sumOfItems(state, account.id, body.items))
    },
  )
  on(
    'POST',
    '/api/v1/electronic_payment_vouchers',
    {
      job: true,
      body: { client_number: 'text', payer_cuit: 'text', balance_amount: 'num', balance_type: 'text' },
    },
    ({ body, userId }) => {
      const { id } = findAccount(state, userId, body.client_number)
      const balance = balancesOf(state, id).find(({ concept }) => concept === body.balance_type)
      // An unknown `balance_type` finds no balance, and `undefined` differs from any number, so it
      // ends in the same error as a changed amount. The comparison is exact: the caller must send
      // back the amount just as it was given.
      if (balance?.amount !== body.balance_amount) {
        throw new ApiError(422, 'failed_validation', 'El saldo cambió. Volvé a elegirlo.')
      }
      return create(body.client_number, body.payer_cuit, body.balance_amount)
    },
  )
  on(
    'DELETE',
    '/api/v1/electronic_payment_vouchers',
    { job: true, query: { debt_identifier: 'text' } },
    ({ query }) => {
      // This puts a new list in place of the old one, so read it through `data()` each time rather
      // than keeping a reference.
      data().vouchers = data().vouchers.filter(
        ({ debt_identifier }) => debt_identifier !== query.debt_identifier,
      )
      return { message: 'El volante fue eliminado.' }
    },
  )
}
