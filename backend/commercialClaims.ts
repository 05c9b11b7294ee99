/** Claims about bills, and what procedures ask of a supply's debt. */
import { accountsOf, debtsOf } from './accounts'
import { billsOf } from './bills'
import { ApiError, definePart, type Routes } from './core'

/** The oldest of an account's bills can't be claimed any more, though it is still offered. */
const CLAIMABLE_BILLS = 6

/**
 * The list is made at the first state.get and then shared, so claims pushed by one request are
 * still there for later ones on the same state.
 */
export const commercialClaimsPart = definePart('commercialClaims', () => ({
  claims: [] as Record<string, unknown>[],
}))

export function commercialClaims({ on, state }: Routes) {
  // Searches among the accounts of the signed-in user, so a client number outside that list
  // answers 404, whether or not somebody else holds it.
  const findOwned = (userId: number, clientNumber: string) => {
    const account = accountsOf(state, userId).find(({ client_number }) => client_number === clientNumber)
    if (!account) throw new ApiError(404, 'not_found', 'No encontramos esa cuenta.')
    return account
  }
  // Takes the first six bills, which relies on billsOf giving the newest first. Both the offered
  // periods and the validation go through here, so they agree on which bill is the oldest.
  const claimableBills = (userId: number, clientNumber: string) =>
    billsOf(state, findOwned(userId, clientNumber)).slice(0, CLAIMABLE_BILLS)
  // Both claim endpoints ask for these fields. Without `as const` the values would widen to string
  // and `on` could no longer infer the body's types from them.
  const CLAIM = { client_number: 'text', bill_external_id: 'text' } as const

  on(
    'GET',
    '/api/v1/procedures/claimable_periods',
    { job: true, query: { client_number: 'text' } },
    ({ query, userId }) =>
      claimableBills(userId, query.client_number).map(({ external_id, period }) => ({ external_id, period })),
  )

  on('POST', '/api/v1/commercial_claims/:type/validation', { job: true, body: CLAIM }, ({ body, userId }) => {
    // An account without bills gives undefined here, which matches no id, so the claim passes as
    // valid.
    const oldest = claimableBills(userId, body.client_number).at(-1)
    if (oldest?.external_id === body.bill_external_id) {
      throw new ApiError(422, 'utility_error', 'Ya pasó el plazo para reclamar esta factura.')
    }
    return { validClaim: true }
  })

  on(
    'POST',
    '/api/v1/commercial_claims/:type',
    {
      job: true,
      body: { ...CLAIM, comments: 'text?', claimed_lines: 'list?', input_values: 'list?' },
    },
    ({ body, params, userId }) => {
      // Called for its throw alone: a client number that isn't the user's has to stop the claim
      // before an id is taken and anything is stored.
      findOwned(userId, body.client_number)
      // The type in the path decides which list is required: "billing" needs claimed_lines, any
      // other type needs input_values. An empty list counts as missing, and its 400 is answered at
      // once instead of through the job.
      const given = params.type === 'billing' ? body.claimed_lines : body.input_values
      if (!given?.length) throw new ApiError(400, 'param_is_missing', 'Falta lo que se reclama.')
      const id = state.nextId()
      state.get(commercialClaimsPart).claims.push({ id, type: params.type, ...body })
      return { id, external_id: String(id), message: `Registramos tu reclamo con el número ${id}.` }
    },
  )

  on(
    'GET',
    '/api/v1/procedures/complete_debt',
    { job: true, query: { client_number: 'text', gateway: 'text' } },
    ({ query, userId }) => ({
      Recibos: debtsOf(state, findOwned(userId, query.client_number).id).map(({ balance, external_id }) => ({
        ID_RECIBO: external_id,
        NIS: query.client_number,
        SALDO: balance,
        Categoria: 'Recibo',
      })),
    }),
  )
}
