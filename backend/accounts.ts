/** Accounts and everything that hangs on one: association, balance, debts, alerts, groups, delegations. */
import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import { cutMapPage } from './cutMapPage'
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
import { type BackendUser, findUser, usersPart } from './users'

export * from './sampleAccounts'

const SAMPLE_USER = 5012

type Group = { group_id: number; group_name: string; client_numbers: string[] }
type Delegate = {
  client_number: string
  email: string
  first_name: string
  last_name: string
  document_type: string
  document_number: number
  relationship: string
  profile: string
}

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
  groups: new Map<number, Group[]>([
    [SAMPLE_USER, [{ group_id: 1, group_name: 'Trabajo', client_numbers: ['10-1001002', '10-1001005'] }]],
  ]),
  delegates: new Map<number, Delegate[]>([
    [
      CONSORCIO,
      [
        {
          client_number: '10-1001005',
          email: 'lucia.ferreyra@example.com',
          first_name: 'LUCÍA FERREYRA',
          last_name: '',
          document_type: 'dni',
          document_number: 28456123,
          relationship: 'Titular',
          profile: '3',
        },
        {
          client_number: '10-1001005',
          email: 'hernan.paz@example.com',
          first_name: 'HERNÁN PAZ',
          last_name: '',
          document_type: 'dni',
          document_number: 25111987,
          relationship: 'Representante',
          profile: '2',
        },
        {
          client_number: '10-1001005',
          email: 'irene.vidal@example.com',
          first_name: 'IRENE VIDAL',
          last_name: '',
          document_type: 'dni',
          document_number: 33445120,
          relationship: 'Otro',
          profile: '3',
        },
      ],
    ],
  ]),
}))

const roundToCents = (amount: number) => Math.round(amount * 100) / 100
const sum = (amounts: readonly number[]) => roundToCents(amounts.reduce((total, one) => total + one, 0))

const balanceOf = (state: BackendState, accountId: number): number =>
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
  const account = [...accountsOf(state, userId), demoAccount].find(
    ({ id, client_number }) => String(id) === String(key) || client_number === String(key),
  )
  if (!account) throw new ApiError(404, 'not_found', 'No encontramos esa cuenta.')
  return account
}

export const debtsOf = (state: BackendState, accountId: number): BackendDebt[] =>
  state.get(accountsPart).debts.get(accountId) ?? []

/** Takes what was paid off a debt, which leaves the list with its last cent. */
export function payDebt(state: BackendState, accountId: number, externalId: string, amount?: number): void {
  const debts = debtsOf(state, accountId).flatMap((debt) => {
    if (debt.external_id !== externalId) return [debt]
    const balance = amount === undefined ? 0 : roundToCents(debt.balance - amount)
    return balance > 0 ? [{ ...debt, balance }] : []
  })
  state.get(accountsPart).debts.set(accountId, debts)
}

const TAX_SHARE = 0.27

/** What is still to be paid of a debt, part by part. */
export function subconceptsOf(state: BackendState, debt: BackendDebt) {
  const taxes = roundToCents(debt.amount * TAX_SHARE)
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
  for (const { balance, external_id } of debtsOf(state, accountId).slice().reverse()) {
    const paid = Math.min(balance, left)
    if (paid > 0) payDebt(state, accountId, external_id, paid)
    left = roundToCents(left - paid)
  }
}

/** A customer with so many accounts: none for somebody new, hundreds for an administrator. */
export function addCustomer(
  state: BackendState,
  { accounts = 0, ...user }: Partial<BackendUser> & { email: string; accounts?: number },
): BackendUser {
  const { users } = state.get(usersPart)
  const id = state.nextId()
  const added: BackendUser = {
    ...structuredClone(findUser(state, SAMPLE_USER)),
    id,
    external_id: `EXT-${id}`,
    person_external_id: `PER-${id}`,
    ...user,
  }
  users.push(added)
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

const digits = (value: unknown) => String(value ?? '').replaceAll(/\D/g, '')

function matches(supply: Supply, criteria: Record<string, unknown>): boolean {
  if (criteria.client_number) return supply.client_number === criteria.client_number
  if (criteria.meter_number) return supply.meter_number === criteria.meter_number
  return (
    supply.document_type === criteria.document_type &&
    supply.document_number === digits(criteria.document_number)
  )
}

const OUTAGE_STAGES = [
  { status: 'reported', status_description: 'Recibimos el reclamo' },
  { status: 'on_the_way', status_description: 'La cuadrilla está en camino' },
  { status: 'repairing', status_description: 'Estamos reparando la falla' },
  { status: 'solved', status_description: 'El servicio fue restablecido' },
]

export function accounts({ app, on, state }: Routes) {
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
      const criteria = ['client_number', 'meter_number', 'document_number', 'external_value_key']
      if (criteria.filter((name) => query[name]).length !== 1)
        throw new ApiError(400, 'param_is_missing', 'La búsqueda necesita un solo criterio.')
      const held = new Set(accountsOf(state, userId).map(({ client_number }) => client_number))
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
      const added = chosen.map(({ client_number, relationship, alias }): BackendAccount => {
        const supply = data().supplies.find((one) => one.client_number === client_number)
        if (!supply) throw new ApiError(404, 'not_found', `No existe la cuenta ${String(client_number)}.`)
        if (!relationship)
          throw new ApiError(400, 'param_is_missing', `Falta "relationship" en la cuenta ${client_number}.`)
        if (list.some((account) => account.client_number === client_number))
          throw new ApiError(422, 'failed_validation', `La cuenta ${client_number} ya está asociada.`)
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
      const rest = accountsOf(state, userId).filter((account) => account.id !== id)
      data().accounts.set(userId, rest)
      return { message: 'Desasociamos la cuenta de tu usuario.' }
    },
  )

  // Balance, alerts and debts

  on('GET', '/api/v1/accounts/balance', { job: true, query: { account_id: 'int' } }, ({ userId, query }) => {
    const { id, balance_message: message } = findAccount(state, userId, query.account_id)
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
      const debt = debtsOf(state, id).find(({ external_id }) => external_id === query.external_id)
      if (!debt) throw new ApiError(404, 'not_found', 'No encontramos esa deuda.')
      return { debt: { ...debt, subconcepts: subconceptsOf(state, debt) } }
    },
  )

  // Executive and technical status

  on('GET', '/api/v1/accounts/:id/account_executive', { job: true }, ({ userId, params }) => {
    const { id } = findAccount(state, userId, params.id)
    return {
      name: 'Gabriela Ríos',
      email: 'gabriela.rios@example.com',
      contact_center_phone: '0800 555 0199',
      working_schedule: id === CONSORCIO ? 'Lunes a viernes de 8 a 16' : null,
    }
  })

  app.get<{ Querystring: { cliente?: string } }>('/peers/cut_map', ({ query }, reply) =>
    raw(reply, 'text/html; charset=utf-8', cutMapPage(query.cliente ?? '')),
  )

  on('GET', '/api/v1/accounts/:id/technical_status', { job: true }, ({ userId, params }) => {
    const { id } = findAccount(state, userId, params.id)
    const { calendar } = state
    if (id === LOCAL)
      return {
        outage: {
          active: true,
          outage_type: 'unplanned',
          outage_type_label: 'Corte imprevisto',
          outage_description: 'Una falla en la red de media tensión afecta a tu zona.',
          started_at: calendar.moment(0, '06:40:00'),
          completion_at: 'Hoy a las 18:30 h',
          affected_user_amount: 412,
          last_update_at: calendar.moment(0, '08:15:00'),
          status_detail: {
            ...OUTAGE_STAGES[1],
            status_label: 'En camino',
            status_historic: OUTAGE_STAGES,
          },
          additional_information: [{ key: 'crew', label: 'Cuadrilla', value: 'Quilmes 12' }],
        },
      }
    if (id === CONSORCIO)
      return {
        outage: {
          active: false,
          outage_type: 'planned',
          outage_type_label: 'Corte programado',
          outage_description: 'Vamos a cambiar un transformador de tu cuadra.',
          started_at: calendar.moment(3, '09:00:00'),
          completion_at: 'El mismo día a las 13 h',
          affected_user_amount: 96,
          last_update_at: calendar.moment(-1, '17:00:00'),
        },
      }
    return { outage: {} }
  })

  // Groups

  const groupsOf = (userId: number) => data().groups.get(userId) ?? []
  const totalOf = (list: readonly BackendAccount[]) => sum(list.map(({ id }) => balanceOf(state, id)))
  const nameGroups = (userId: number, groups: Group[]) => {
    data().groups.set(userId, groups)
    for (const account of accountsOf(state, userId)) {
      account.groups_names = groups
        .filter(({ client_numbers }) => client_numbers.includes(account.client_number))
        .map(({ group_name }) => group_name)
    }
  }

  on('GET', '/api/v2/accounts/groups', { job: true }, ({ userId }) => {
    const list = accountsOf(state, userId)
    return {
      total_accounts: list.length,
      total_balance: totalOf(list),
      groups: groupsOf(userId).map((group) => {
        const members = list.filter(({ client_number }) => group.client_numbers.includes(client_number))
        return {
          ...group,
          account_ids: members.map(({ id }) => id),
          total_accounts: members.length,
          total_balance: totalOf(members),
        }
      }),
    }
  })

  on(
    'POST',
    '/api/v2/accounts/groups',
    { job: true, body: { group_name: 'text', client_numbers: 'list' } },
    ({ userId, body }) => {
      const group = {
        group_id: state.nextId(),
        group_name: body.group_name,
        client_numbers: body.client_numbers.map(String),
      }
      nameGroups(userId, [...groupsOf(userId), group])
      return { message: 'Creamos el grupo.' }
    },
  )

  on(
    'PUT',
    '/api/v2/accounts/groups',
    { job: true, body: { group_id: 'int', group_name: 'text', client_numbers: 'list' } },
    ({ userId, body }) => {
      const { group_id, group_name } = body
      if (!groupsOf(userId).some((group) => group.group_id === group_id))
        throw new ApiError(404, 'not_found', 'No encontramos ese grupo.')
      const changed = { group_id, group_name, client_numbers: body.client_numbers.map(String) }
      nameGroups(
        userId,
        groupsOf(userId).map((group) => (group.group_id === group_id ? changed : group)),
      )
      return { message: 'Guardamos los cambios del grupo.' }
    },
  )

  on('DELETE', '/api/v2/accounts/groups', { job: true, query: { group_id: 'int' } }, ({ userId, query }) => {
    nameGroups(
      userId,
      groupsOf(userId).filter(({ group_id }) => group_id !== query.group_id),
    )
    return { message: 'Eliminamos el grupo.' }
  })

  // Delegations

  const delegatesOf = (accountId: number) => data().delegates.get(accountId) ?? []

  on('GET', '/api/v1/delegations', { job: true, query: { account_id: 'int' } }, ({ userId, query }) =>
    delegatesOf(findAccount(state, userId, query.account_id).id),
  )

  on(
    'POST',
    '/api/v1/delegations',
    {
      job: true,
      body: {
        first_name: 'text',
        email: 'text',
        document_type: 'text',
        document_number: 'text',
        phone: 'record?',
        gender: 'text',
        accounts: 'list',
        async: 'bool?',
      },
    },
    ({ userId, body }) => {
      const given = body.accounts as { account_id: number; relationship: string; profile: string | number }[]
      for (const { account_id, relationship, profile } of given) {
        const { id, client_number } = findAccount(state, userId, account_id)
        data().delegates.set(id, [
          ...delegatesOf(id),
          {
            client_number,
            email: body.email,
            first_name: body.first_name,
            last_name: '',
            document_type: body.document_type,
            document_number: Number(body.document_number),
            relationship,
            profile: String(profile),
          },
        ])
      }
      return { message: 'Delegamos la cuenta.' }
    },
  )

  const people = { job: true, body: { account_id: 'int', users: 'list' } } as const
  const isOneOf = (users: readonly unknown[]) => (delegate: Delegate) =>
    (users as Partial<Delegate>[]).some(
      ({ document_number }) => Number(document_number) === delegate.document_number,
    )

  on('PUT', '/api/v1/delegations', people, ({ userId, body }) => {
    const { id } = findAccount(state, userId, body.account_id)
    const changed = body.users as Partial<Delegate>[]
    data().delegates.set(
      id,
      delegatesOf(id).map((delegate) => ({
        ...delegate,
        ...changed.find((one) => Number(one.document_number) === delegate.document_number),
        document_number: delegate.document_number,
      })),
    )
    return { message: 'Guardamos los cambios de la delegación.' }
  })

  on('DELETE', '/api/v1/delegations', people, ({ userId, body }) => {
    const { id } = findAccount(state, userId, body.account_id)
    const isGone = isOneOf(body.users)
    data().delegates.set(
      id,
      delegatesOf(id).filter((delegate) => !isGone(delegate)),
    )
    return { message: 'Eliminamos la delegación.' }
  })
}
