/** Who else sees an account, and what they may do with it. */
import { CONSORCIO, findAccount } from './accounts'
import { definePart, type Routes } from './core'

/**
 * The document number identifies a delegate within an account: changes and removals find people by
 * it. It is kept as a number, though requests may send it as text.
 */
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

/**
 * Keyed by account id, not by client number, so handlers must look the account up before they
 * touch the map.
 */
export const delegationsPart = definePart('delegations', () => ({
  /** By account id. */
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

export function delegations({ on, state }: Routes) {
  // Taken once, when the routes are declared, so the sample is created then. The handlers share
  // this one map: change its entries, because a new map put in its place would not reach them.
  const { delegates } = state.get(delegationsPart)
  // An account that nobody was added to has no entry, and reads as an empty list.
  const delegatesOf = (accountId: number) => delegates.get(accountId) ?? []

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
      // The body's declaration asks for no more than a list, so the shape of its items is taken on
      // trust by this cast.
      const given = body.accounts as { account_id: number; relationship: string; profile: string | number }[]
      for (const { account_id, relationship, profile } of given) {
        // Stops with an error when the account isn't one of the user's; the id and client number
        // stored below come from the account found, not from the request.
        const { id, client_number } = findAccount(state, userId, account_id)
        // Sets a new array instead of pushing into the old one. A GET hands the array itself to
        // its job, so an answer that still waits there keeps the list it was made with.
        delegates.set(id, [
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
  // Number lets a document match whether it was sent as text or as a number. One without a
  // document becomes NaN, which equals nothing, and so matches nobody.
  const isOneOf = (users: readonly unknown[]) => (delegate: Delegate) =>
    (users as Partial<Delegate>[]).some(
      ({ document_number }) => Number(document_number) === delegate.document_number,
    )

  on('PUT', '/api/v1/delegations', people, ({ userId, body }) => {
    const { id } = findAccount(state, userId, body.account_id)
    const changed = body.users as Partial<Delegate>[]
    // Fields that were sent replace the stored ones and the rest stay: sending a document and
    // profile "3" changes just the profile. Delegates that weren't named spread undefined, which
    // adds nothing. The document number is put back last, so that one sent as text doesn't replace
    // the number that later lookups compare with.
    delegates.set(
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
    // Removing people who aren't delegates changes nothing and still answers with the message.
    // When the last one goes, the entry remains with an empty list.
    delegates.set(
      id,
      delegatesOf(id).filter((delegate) => !isGone(delegate)),
    )
    return { message: 'Eliminamos la delegación.' }
  })
}
