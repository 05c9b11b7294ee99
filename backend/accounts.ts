/** Accounts: how they are associated, what they owe, and what the distributor has to say of them. */
import { ApiError, type BackendState, definePart, type Routes } from './core'
import {
  type BackendAccount,
  type BackendDebt,
  CONSORCIO,
  demoAccount,
  LOCAL,
  place,
  sampleAccounts,
  sampleDebts,
  sampleSupplies,
  type Supply,
  USUAL_ACCOUNT,
} from './sampleAccounts'
import { type BackendUser, findUser, SAMPLE_USER, usersPart } from './users'

export * from './sampleAccounts'

export const accountsPart = definePart('accounts', ({ calendar }) => ({
  /** By user id, in display order. */
  accounts: new Map<number, BackendAccount[]>([[SAMPLE_USER, sampleAccounts()]]),
  /** By account id, the newest first. An account's balance is always their sum. */
  debts: new Map<number, BackendDebt[]>(sampleDebts(calendar)),
  /** Tenants whose customers pay balances instead of single debts get them by concept. */
  hasConcepts: false,
  /** The parts of debts that were paid by themselves. */
  paidSubconcepts: new Set<string>(),
  supplies: sampleSupplies(),
}))

/**
 * Floating-point sums drift: 0.1 + 0.2 gives 0.30000000000000004, which this turns back into 0.3.
 * `payDebt` compares what is left with zero, so a stray fraction of a cent would keep a paid debt
 * alive.
 */
const roundToCents = (amount: number) => Math.round(amount * 100) / 100
export const sum = (amounts: readonly number[]) =>
  roundToCents(amounts.reduce((total, one) => total + one, 0))

/**
 * Worked out from the debts on every call, so a payment shows at once and no stored total has to
 * be kept in step.
 */
export const balanceOf = (state: BackendState, accountId: number): number =>
  sum(debtsOf(state, accountId).map(({ balance }) => balance))

const withBalance = (state: BackendState, account: BackendAccount): BackendAccount => ({
  ...account,
  balance: balanceOf(state, account.id),
})

/** The user's accounts, in display order; change the records through `findAccount`. */
export const accountsOf = (state: BackendState, userId: number): BackendAccount[] =>
  state.get(accountsPart).accounts.get(userId) ?? []

/** An account of this user, by its id or its client number. */
export function findAccount(state: BackendState, userId: number, key: number | string): BackendAccount {
  // The demo account is put after the user's own, so every user can open it even when `accountsOf`
  // does not list it. Both sides are compared as text, because ids arrive as numbers from a body
  // and as strings from a path.
  const account = [...accountsOf(state, userId), demoAccount].find(
    ({ id, client_number }) => String(id) === String(key) || client_number === String(key),
  )
  if (!account) throw new ApiError(404, 'not_found', 'No encontramos esa cuenta.')
  // This is the stored record, not a copy: the alias and digital bill routes assign to it
  // directly.
  return account
}

/**
 * Hands out the stored list itself when there is one, so callers must copy it before they reorder
 * it, as `payBalance` does.
 */
export const debtsOf = (state: BackendState, accountId: number): BackendDebt[] =>
  state.get(accountsPart).debts.get(accountId) ?? []

/** Takes what was paid off a debt, which leaves the list with its last cent. */
export function payDebt(state: BackendState, accountId: number, externalId: string, amount?: number): void {
  // Builds a new list in which the debt is either lowered or left out. Without `amount` it is paid
  // in full; paying 40 of 100 leaves 60, while paying 100 or more removes it, and the excess is
  // not carried to another debt.
  const debts = debtsOf(state, accountId).flatMap((debt) => {
    if (debt.external_id !== externalId) return [debt]
    const balance = amount === undefined ? 0 : roundToCents(debt.balance - amount)
    return balance > 0 ? [{ ...debt, balance }] : []
  })
  state.get(accountsPart).debts.set(accountId, debts)
}

const TAX_SHARE = 0.27

/** What is still to be paid of a debt, part by part. */
function subconceptsOf(state: BackendState, debt: BackendDebt) {
  // Only the taxes are rounded from the share, and energy is what remains, so the two parts add up
  // to the amount: 1000.01 splits into 270 and 730.01. The split starts from `amount`, not
  // `balance`, so it stays the same after one part is paid.
  const taxes = roundToCents(debt.amount * TAX_SHARE)
  // Ids are given by position before the paid parts are filtered out, so the second part keeps its
  // `-2` after the first is paid.
  return [
    { name: 'Energía', amount: roundToCents(debt.amount - taxes) },
    { name: 'Impuestos y tasas', amount: taxes },
  ]
    .map((concept, index) => ({
      ...concept,
      external_id: `${debt.external_id}-${index + 1}`,
      client_number: debt.client_number,
      required: index === 0,
      payable: true,
    }))
    .filter(({ external_id }) => !state.get(accountsPart).paidSubconcepts.has(external_id))
}

/** A part of one of the account's debts, by its own id. */
export const findSubconcept = (state: BackendState, accountId: number, id?: string) =>
  debtsOf(state, accountId)
    .filter(({ has_subconcepts }) => has_subconcepts)
    .flatMap((debt) => subconceptsOf(state, debt).map((subconcept) => ({ ...subconcept, debt })))
    .find(({ external_id }) => external_id === id)

/**
 * Does nothing when the part is unknown or was already paid, since `findSubconcept` no longer
 * finds it; the same payment made twice counts once.
 */
export function paySubconcept(state: BackendState, accountId: number, id: string): void {
  const subconcept = findSubconcept(state, accountId, id)
  if (!subconcept) return
  state.get(accountsPart).paidSubconcepts.add(id)
  payDebt(state, accountId, subconcept.debt.external_id, subconcept.amount)
}

/** What an account owes, by concept. */
export function balancesOf(state: BackendState, accountId: number) {
  const debts = debtsOf(state, accountId)
  const today = state.calendar.moment()
  // The three lists overlap, so their amounts are alternatives and must not be added up.
  // `last_bill` relies on the newest debt being first; `slice` gives an empty list, and so an
  // amount of 0, when nothing is owed.
  const concepts = {
    total_balance: debts,
    last_bill: debts.slice(0, 1),
    overdue_balance: debts.filter(({ first_expiration_on }) => first_expiration_on < today),
  }
  return Object.entries(concepts).map(([concept, list], index) => {
    const amount = roundToCents(sum(list.map(({ balance }) => balance)))
    return {
      concept,
      amount,
      is_payable: amount > 0,
      is_visible: true,
      payable_by_interbanking: true,
      order: index + 1,
    }
  })
}

/** Pays off a balance, the oldest debt first. */
export function payBalance(state: BackendState, accountId: number, amount: number): void {
  let left = amount
  // The stored order is newest first, hence the reversal, and `slice` keeps `reverse` from turning
  // the stored list itself around. With debts of 50 and, older, 30, a payment of 60 clears the 30
  // and lowers the 50 to 20.
  for (const { balance, external_id } of debtsOf(state, accountId).slice().reverse()) {
    const paid = Math.min(balance, left)
    // Once `left` is 0 the newer debts are passed over; whatever exceeds all the debts is dropped.
    if (paid > 0) payDebt(state, accountId, external_id, paid)
    left = roundToCents(left - paid)
  }
}

/** A customer with so many accounts: none for somebody new, hundreds for an administrator. */
function addCustomer(
  state: BackendState,
  { accounts = 0, ...user }: Partial<BackendUser> & { email: string; accounts?: number },
): BackendUser {
  const { users } = state.get(usersPart)
  const id = state.nextId()
  // Starts from a deep copy of the sample user, so nested values are not shared between the two.
  // The order of the spreads matters: the new ids replace the sample's, and the caller's fields
  // come last and win.
  const added: BackendUser = {
    ...structuredClone(findUser(state, SAMPLE_USER)),
    id,
    external_id: `EXT-${id}`,
    person_external_id: `PER-${id}`,
    ...user,
  }
  users.push(added)
  // Client numbers count up from 20-4000001, and every third account, starting with the first,
  // gets an alias: `Unidad 1`, `Unidad 4`, `Unidad 7`.
  const list = Array.from({ length: accounts }, (_, index): BackendAccount => ({
    ...USUAL_ACCOUNT,
    ...place(index),
    id: state.nextId(),
    client_number: `20-${String(4000001 + index)}`,
    alias: index % 3 === 0 ? `Unidad ${index + 1}` : null,
    relationship: 'Representante',
    holder_name: `${added.first_name} ${added.last_name}`,
  }))
  state.get(accountsPart).accounts.set(id, list)
  return added
}

/** What the list leaves out; the record of one account is the complete one. */
const brief = ({
  custom_attributes: _attributes,
  latitude: _latitude,
  longitude: _longitude,
  meter_number: _meter,
  ...account
}: BackendAccount) => account

/**
 * Lets a document number match however it is punctuated: 20.123.456 becomes 20123456, and a
 * missing value becomes an empty string.
 */
const digits = (value: unknown) => String(value ?? '').replaceAll(/\D/g, '')

/**
 * The first criterion present decides alone, in the order client number, meter number, document; a
 * document must match in both type and number.
 */
function matches(supply: Supply, criteria: Record<string, unknown>): boolean {
  if (criteria.client_number) return supply.client_number === criteria.client_number
  if (criteria.meter_number) return supply.meter_number === criteria.meter_number
  return (
    supply.document_type === criteria.document_type &&
    supply.document_number === digits(criteria.document_number)
  )
}

export function accounts({ on, state }: Routes) {
  const data = () => state.get(accountsPart)

  // For whoever tries the app out: somebody new, and somebody who manages a whole town.
  addCustomer(state, {
    email: 'nuevo@example.com',
    first_name: 'Bruno',
    last_name: 'Medina',
    document_number: '38123456',
  })
  addCustomer(state, {
    email: 'muchas.cuentas@example.com',
    first_name: 'Nora',
    last_name: 'Ibáñez',
    document_number: '22333444',
    accounts: 300,
  })

  on('GET', '/api/v1/accounts/async', { job: true, query: { brief_data: 'bool' } }, ({ userId }) =>
    accountsOf(state, userId).map((account) => brief(withBalance(state, account))),
  )
  on('GET', '/api/v1/accounts/:id/async', { job: true }, ({ userId, params }) =>
    withBalance(state, findAccount(state, userId, params.id)),
  )

  // Association

  on(
    'GET',
    '/api/v1/accounts/associations',
    {
      job: true,
      query: {
        client_number: 'text?',
        meter_number: 'text?',
        document_type: 'text?',
        document_number: 'text?',
        external_key: 'text?',
        external_value_key: 'text?',
      },
    },
    ({ userId, query }) => {
      // `document_type` is not counted, because it only goes along with `document_number`. None of
      // the four, or two at once, gives a 400; an empty value counts as absent.
      const criteria = ['client_number', 'meter_number', 'document_number', 'external_value_key']
      if (criteria.filter((name) => query[name]).length !== 1)
        throw new ApiError(400, 'param_is_missing', 'La búsqueda necesita un solo criterio.')
      const held = new Set(accountsOf(state, userId).map(({ client_number }) => client_number))
      // A search by client number says outright that the account is already associated; the other
      // searches simply leave such supplies out of the result.
      if (query.client_number && held.has(query.client_number))
        throw new ApiError(422, 'failed_validation', 'Esa cuenta ya está asociada a tu usuario.')
      return data()
        .supplies.filter((supply) => matches(supply, query) && !held.has(supply.client_number))
        .map(({ client_number, address, holder_name, category, district }) => ({
          client_number,
          address,
          holder_name,
          category,
          district,
        }))
    },
  )

  on(
    'POST',
    '/api/v1/accounts/associations',
    { job: true, body: { accounts: 'list', async: 'bool' } },
    ({ userId, body }) => {
      const chosen = body.accounts as Partial<Supply & { relationship: string; alias: string }>[]
      const list = accountsOf(state, userId)
      // Every entry is checked while the new records are built, and the list is stored only
      // afterwards, so one bad entry leaves the user's accounts as they were.
      const added = chosen.map(({ client_number, relationship, alias }): BackendAccount => {
        const supply = data().supplies.find((one) => one.client_number === client_number)
        if (!supply) throw new ApiError(404, 'not_found', `No existe la cuenta ${String(client_number)}.`)
        if (!relationship)
          throw new ApiError(400, 'param_is_missing', `Falta "relationship" en la cuenta ${client_number}.`)
        if (list.some((account) => account.client_number === client_number))
          throw new ApiError(422, 'failed_validation', `La cuenta ${client_number} ya está asociada.`)
        // The document fields are renamed, since an account keeps them as `client_document_type`
        // and `client_document_number`; `category` is left out.
        const { category: _, document_type, document_number, ...known } = supply
        return {
          ...USUAL_ACCOUNT,
          ...known,
          id: state.nextId(),
          relationship,
          alias: alias || null,
          client_document_type: document_type,
          client_document_number: document_number,
        }
      })
      data().accounts.set(userId, [...list, ...added])
      // `async` changes only the wording of the answer; the accounts are stored by now in both
      // cases.
      return body.async
        ? { message: 'Estamos asociando tus cuentas. Te avisaremos cuando terminemos.', alert: 'info' }
        : { message: added.length === 1 ? 'Asociamos tu cuenta.' : `Asociamos ${added.length} cuentas.` }
    },
  )

  on(
    'PUT',
    '/api/v1/accounts/associations',
    { job: true, body: { account_id: 'int', alias: 'text?' } },
    ({ userId, body }) => {
      findAccount(state, userId, body.account_id).alias = body.alias || null
      return { message: 'Cambiamos el alias de tu cuenta.' }
    },
  )

  on(
    'DELETE',
    '/api/v1/accounts/associations',
    { job: true, query: { account_id: 'int' } },
    ({ userId, query }) => {
      const { id } = findAccount(state, userId, query.account_id)
      // Only the user's list is changed; the debts stay under the account's id.
      const rest = accountsOf(state, userId).filter((account) => account.id !== id)
      data().accounts.set(userId, rest)
      return { message: 'Desasociamos la cuenta de tu usuario.' }
    },
  )

  // Balance, alerts and debts

  on('GET', '/api/v1/accounts/balance', { job: true, query: { account_id: 'int' } }, ({ userId, query }) => {
    const { id, balance_message: message } = findAccount(state, userId, query.account_id)
    // The answer has two shapes: a list of concepts when `hasConcepts` is set, otherwise one
    // object with the balance and its message.
    if (state.get(accountsPart).hasConcepts) return balancesOf(state, id)
    return { balance: balanceOf(state, id), message }
  })

  on('GET', '/api/v1/accounts/:id/alerts', { job: true }, ({ userId, params }) => {
    const { id } = findAccount(state, userId, params.id)
    if (id === LOCAL)
      return [
        {
          id: 'alert-1',
          alert_type: 'debt',
          title: 'Tenés facturas vencidas',
          message: 'Pagalas hoy y evitá el corte del servicio.',
          category: 'danger',
          action_type: 'navigation',
          meta: { destination: 'payments', button_text: 'Pagar' },
        },
      ]
    if (id === CONSORCIO)
      return [
        {
          id: 'alert-2',
          alert_type: 'campaign',
          title: 'Ahorrá energía en tu edificio',
          message: 'Conocé el programa de iluminación eficiente para consorcios.',
          category: 'commercial',
          action_type: 'redirect',
          meta: { link: 'https://www.kalvexdigital.example/consorcios', button_text: 'Ver más' },
        },
      ]
    return []
  })

  on(
    'GET',
    '/api/v1/accounts/:id/complete_debts',
    { job: true, query: { gateway: 'text' } },
    ({ userId, params }) => {
      const { id } = findAccount(state, userId, params.id)
      return {
        debts: debtsOf(state, id),
        payment_methods: [
          { payment_method: 'credit_card', payment_amount_cap: 999999 },
          { payment_method: 'debit_card', payment_amount_cap: null },
        ],
        other_payment_methods: [],
        message: null,
      }
    },
  )

  on(
    'GET',
    '/api/v1/accounts/:id/complete_debts/subconcepts',
    { job: true, query: { external_id: 'text' } },
    ({ userId, params, query }) => {
      const { id } = findAccount(state, userId, params.id)
      // A debt paid off has left the list and so gives the 404 as well; of one paid in part, only
      // the unpaid parts are returned.
      const debt = debtsOf(state, id).find(({ external_id }) => external_id === query.external_id)
      if (!debt) throw new ApiError(404, 'not_found', 'No encontramos esa deuda.')
      return { debt: { ...debt, subconcepts: subconceptsOf(state, debt) } }
    },
  )

  // Executive

  on('GET', '/api/v1/accounts/:id/account_executive', { job: true }, ({ userId, params }) => {
    const { id } = findAccount(state, userId, params.id)
    return {
      name: 'Gabriela Ríos',
      email: 'gabriela.rios@example.com',
      contact_center_phone: '0800 555 0199',
      working_schedule: id === CONSORCIO ? 'Lunes a viernes de 8 a 16' : null,
    }
  })
}
