/**
 * The ground of the local backend: how endpoints are declared, what every request must carry, how errors and
 * jobs are answered, and where the sample data lives. Families of endpoints stand in files of their own.
 */
import { randomUUID } from 'node:crypto'

import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify'

import { Calendar } from './dates'
import { type Fields, readFields, readQuery, type Values } from './fields'

/** An error answer. Throw it from a handler; the app tells errors apart by their code. */
export class ApiError extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly extra: { meta?: unknown; body?: Record<string, unknown> } = {},
  ) {
    super(message)
  }

  get body() {
    return (
      this.extra.body ?? {
        errors: [{ code: this.code, message: this.message, meta: this.extra.meta ?? {} }],
      }
    )
  }
}

export type Session = { userId: number; token: string }

/** What a test can make go wrong, for requests whose "METHOD /path" contains the key (or matches the pattern). */
export type Fault = {
  match: string | RegExp
  /** Answers this instead; with `network` the connection breaks without an answer. */
  status?: number
  body?: unknown
  network?: boolean
  delay?: number
  /** How many requests it meets; endless when absent. */
  times?: number
}

type Part<T> = { name: string; create: (state: BackendState) => T }

/** Declares a family's share of the sample data; `state.get(part)` makes it at its first use. */
export const definePart = <T>(name: string, create: (state: BackendState) => T): Part<T> => ({ name, create })

export class BackendState {
  readonly calendar: Calendar
  readonly sessions = new Map<string, Session>()
  readonly jobs = new Map<string, { status: number; body: unknown; readyAt: number }>()
  readonly faults: Fault[] = []
  /** Requests that no endpoint knows, or that lacked something: journeys fail when there is one. */
  readonly badRequests: string[] = []
  /** Every request that was answered, "METHOD /path", in order. */
  readonly requests: string[] = []
  /** How long a job stays unfinished, in ms. */
  jobTime = 0
  private readonly parts = new Map<string, unknown>()
  private lastId = 90000

  constructor(
    readonly log: (line: string) => void = () => {},
    now?: Date,
  ) {
    this.calendar = new Calendar(now)
  }

  get<T>(part: Part<T>): T {
    if (!this.parts.has(part.name)) this.parts.set(part.name, part.create(this))
    return this.parts.get(part.name) as T
  }

  nextId(): number {
    this.lastId += 1
    return this.lastId
  }

  openSession(userId: number): string {
    const token = `local-${userId}-${randomUUID()}`
    this.sessions.set(token, { userId, token })
    return token
  }
}

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

export type Call<Q extends Fields, B extends Fields> = {
  state: BackendState
  params: Record<string, string>
  query: Values<Q> & Record<string, unknown>
  body: Values<B> & Record<string, unknown>
  /** The signed-in user's id; 0 on endpoints that need no session. */
  userId: number
  token: string
  /** Scheme, host and port under which the app reaches this backend. */
  origin: string
  headers: FastifyRequest['headers']
}

type Endpoint<Q extends Fields, B extends Fields> = {
  /** Answers a ticket first; the result comes from the job's address. */
  job?: boolean
  /** Open to requests without a session. */
  open?: boolean
  query?: Q
  body?: B
}

type Handler<Q extends Fields, B extends Fields> = (call: Call<Q, B>) => unknown

const REQUIRED_HEADERS = ['utility-id', 'channel', 'app-version'] as const
const CHANNELS = ['mobile_android', 'mobile_ios', 'mobile_web']

function checkHeaders(headers: FastifyRequest['headers']) {
  for (const name of REQUIRED_HEADERS) {
    if (!headers[name]) throw new ApiError(400, 'param_is_missing', `Falta el encabezado "${name}".`)
  }
  if (!CHANNELS.includes(String(headers.channel))) {
    throw new ApiError(
      400,
      'invalid_param',
      `El encabezado "channel" no puede ser "${String(headers.channel)}".`,
    )
  }
}

function readPart<F extends Fields>(
  source: unknown,
  fields: F | undefined,
  where: string,
  fromQuery: boolean,
) {
  const read = readFields(source, fields ?? ({} as F), fromQuery)
  if ('values' in read) return read.values as Values<F> & Record<string, unknown>
  throw read.problem === 'missing'
    ? new ApiError(400, 'param_is_missing', `Falta "${read.field}" en ${where}.`)
    : new ApiError(400, 'invalid_param', `"${read.field}" en ${where} no es de tipo ${read.expected}.`)
}

export class Routes {
  constructor(
    readonly app: FastifyInstance,
    readonly state: BackendState,
  ) {}

  /** Declares an endpoint. The handler returns the answer's body, or throws an ApiError. */
  readonly on = <Q extends Fields = Record<never, never>, B extends Fields = Record<never, never>>(
    method: Method,
    url: string,
    endpoint: Endpoint<Q, B>,
    handler: Handler<Q, B>,
  ) => {
    this.app.route({
      method,
      url,
      handler: async (request, reply) => {
        const { state } = this
        const token = String(request.headers.authorization ?? '')
        const session = state.sessions.get(token)
        const origin = `${request.protocol}://${request.host}`
        const compute = async () => {
          checkHeaders(request.headers)
          if (!endpoint.open && !session) {
            throw token
              ? new ApiError(401, 'auth_token_expired', 'Tu sesión expiró. Volvé a ingresar.')
              : new ApiError(401, 'user_not_authenticated', 'Falta el encabezado "authorization".')
          }
          return handler({
            state,
            token,
            origin,
            userId: session?.userId ?? 0,
            params: request.params as Record<string, string>,
            headers: request.headers,
            query: readPart(readQuery(request.url.split('?')[1] ?? ''), endpoint.query, 'la consulta', true),
            body: readPart(request.body, endpoint.body, 'el cuerpo', false),
          })
        }

        if (!endpoint.job) return (await compute()) ?? {}
        return this.startJob(await settle(compute), token, origin, reply)
      },
    })
  }

  private startJob(result: Settled, token: string, origin: string, reply: FastifyReply) {
    // What is wrong with the request itself is said at once; only the work's own outcome comes from the job.
    if (result.status === 400 || result.status === 401) return reply.code(result.status).send(result.body)
    const id = randomUUID()
    this.state.jobs.set(id, { ...result, readyAt: Date.now() + this.state.jobTime })
    return { job_id: id, response: id, url: `${origin}/async_request/jobs/${id}`, token }
  }
}

type Settled = { status: number; body: unknown }

async function settle(compute: () => Promise<unknown>): Promise<Settled> {
  try {
    return { status: 200, body: (await compute()) ?? {} }
  } catch (error) {
    if (error instanceof ApiError) return { status: error.status, body: error.body }
    throw error
  }
}

/** Fake work of real endpoints: an answer that isn't JSON, such as a document or a page. */
export const raw = (reply: FastifyReply, type: string, body: Buffer | string) =>
  reply.header('Content-Type', type).send(body)
