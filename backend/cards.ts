/** Cards: the gateway that turns them into tokens, and those that customers had remembered. */
import { ApiError, type BackendState, definePart, type Routes } from './core'
import { SAMPLE_USER } from './users'

export type StoredCard = {
  token: string
  bin: string
  last_four_digits: string
  payment_method: string
  expiration_month: string
  expiration_year: string
  expired: boolean
}

/** What the gateway knows of the card behind a token, which pays once. */
type TokenizedCard = Pick<StoredCard, 'bin' | 'last_four_digits' | 'expiration_month' | 'expiration_year'> & {
  isRefused: boolean
  /** The method of a stored card, which can't be paid with as another. */
  paymentMethod?: string
}

/** The bank refuses these, stored and typed. */
const REFUSED_CARD = 'card-rejected'
export const REFUSED_NUMBER = '5299910000000009'

const sampleCards: StoredCard[] = [
  {
    token: 'card-visa',
    bin: '450799',
    last_four_digits: '4905',
    payment_method: 'visa_debito',
    expiration_month: '08',
    expiration_year: '30',
    expired: false,
  },
  {
    token: REFUSED_CARD,
    bin: '529991',
    last_four_digits: '0001',
    payment_method: 'master_credito',
    expiration_month: '11',
    expiration_year: '29',
    expired: false,
  },
]

export const cardsPart = definePart('cards', () => ({
  /** By user id. */
  stored: new Map<number, StoredCard[]>([[SAMPLE_USER, sampleCards]]),
  tokens: new Map<string, TokenizedCard>(),
}))

const storedOf = (state: BackendState, userId: number) => state.get(cardsPart).stored.get(userId) ?? []

/** Which methods a number can belong to, by its first digit. */
const BRANDS: Record<string, string[]> = {
  '3': ['amex_credito', 'diners_credito'],
  '4': ['visa_credito', 'visa_debito'],
  '5': ['master_credito', 'master_debito', 'maestro_debito', 'naranja_credito', 'cabal_credito'],
  '6': ['maestro_debito', 'cabal_credito'],
}

type Charge = { token: string; bin?: string; last_four_digits?: string; payment_method: string }

/** Takes a token, which pays once, and only as the card that it stands for. */
export function takeToken(state: BackendState, charge: Charge): TokenizedCard {
  const { tokens } = state.get(cardsPart)
  const card = tokens.get(charge.token)
  if (!card) throw new ApiError(400, 'invalid_param', '"token" no es de la pasarela, o ya se usó.')
  tokens.delete(charge.token)
  if (card.bin !== charge.bin || card.last_four_digits !== charge.last_four_digits) {
    throw new ApiError(400, 'invalid_param', '"bin" y "last_four_digits" no son los de "token".')
  }
  const methods = card.paymentMethod ? [card.paymentMethod] : BRANDS[card.bin[0]]
  if (!methods?.includes(charge.payment_method)) {
    throw new ApiError(422, 'failed_validation', 'La tarjeta no es del tipo que elegiste.')
  }
  return card
}

/** Remembers a card once, however often it pays. */
export function storeCard(state: BackendState, userId: number, card: TokenizedCard, method: string): void {
  const { stored } = state.get(cardsPart)
  const held = storedOf(state, userId)
  const { bin, expiration_month, expiration_year, last_four_digits } = card
  if (held.some((other) => other.bin === bin && other.last_four_digits === last_four_digits)) return
  const added = {
    token: `card-${state.nextId()}`,
    bin,
    last_four_digits,
    payment_method: method,
    expiration_month,
    expiration_year,
    expired: false,
  }
  stored.set(userId, [...held, added])
}

type GatewayBody = {
  card_number?: string
  card_expiration_month?: string
  card_expiration_year?: string
  card_holder_name?: string
  security_code?: string
  token?: string
}

/** A card as the gateway takes it: a stored one by its token alone, another one whole. */
function readCard(state: BackendState, body: GatewayBody): TokenizedCard | undefined {
  if (!/^\d{3,4}$/.test(body.security_code ?? '')) return undefined
  if (body.token) {
    if (body.card_number) return undefined
    const card = [...state.get(cardsPart).stored.values()].flat().find(({ token }) => token === body.token)
    return card && { ...card, isRefused: card.token === REFUSED_CARD, paymentMethod: card.payment_method }
  }
  const {
    card_expiration_month: month = '',
    card_expiration_year: year = '',
    card_number: number = '',
  } = body
  const isWhole = /^\d{13,19}$/.test(number) && /^(0[1-9]|1[0-2])$/.test(month) && /^\d\d$/.test(year)
  if (!isWhole || !body.card_holder_name) return undefined
  return {
    bin: number.slice(0, 6),
    last_four_digits: number.slice(-4),
    expiration_month: month,
    expiration_year: year,
    isRefused: number === REFUSED_NUMBER,
  }
}

export function cards({ app, on, state }: Routes) {
  on('GET', '/api/v1/payments/card_information', { job: true, query: { bin: 'text' } }, ({ query }) => {
    if (query.bin.startsWith('450799')) return { payment_method: 'visa_debito' }
    if (query.bin.startsWith('4')) return { payment_method: 'visa_credito' }
    if (query.bin.startsWith('5')) return { payment_method: 'master_credito' }
    if (query.bin.startsWith('3')) return { payment_method: 'amex_credito' }
    throw new ApiError(404, 'not_found', 'No conocemos esa tarjeta.')
  })
  on('GET', '/api/v1/payments/decidir/stored_cards', { job: true }, ({ userId }) => ({
    tokens: storedOf(state, userId),
  }))
  on(
    'DELETE',
    '/api/v1/payments/decidir/stored_cards',
    { job: true, query: { tokenized_card: 'text' } },
    ({ query, userId }) => {
      const held = storedOf(state, userId)
      const kept = held.filter(({ token }) => token !== query.tokenized_card)
      if (kept.length === held.length) throw new ApiError(404, 'not_found', 'No encontramos esa tarjeta.')
      state.get(cardsPart).stored.set(userId, kept)
      return { message: 'La tarjeta fue eliminada.' }
    },
  )

  // The card gateway is a peer of its own: it takes its key and none of the platform's headers.
  app.post<{ Body: GatewayBody }>('/peers/cards', (request, reply) => {
    if (request.headers.apikey !== 'local' || request.headers.authorization) {
      return reply.code(401).send(new ApiError(401, 'invalid_credentials', 'Clave incorrecta.').body)
    }
    const card = readCard(state, request.body)
    if (!card) {
      state.badRequests.push('POST /peers/cards: the card is not whole')
      return reply.code(400).send(new ApiError(400, 'param_is_missing', 'Faltan datos de la tarjeta.').body)
    }
    const id = `once-${state.nextId()}`
    state.get(cardsPart).tokens.set(id, card)
    return { id, bin: card.bin, last_four_digits: card.last_four_digits }
  })
}
