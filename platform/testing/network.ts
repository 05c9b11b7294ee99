/**
 * The network of unit tests. Every client sends its requests here, and nothing leaves the computer.
 *
 *   network.answer('GET', '/api/v1/news', { body: [] })
 *   network.answer('POST', '/api/v1/payments', ({ body }) => ({ status: 422, body: { errors: [] } }))
 *   network.answerJob('GET', '/api/v1/accounts/async', { body: [account] })
 *   expect(network.requests).toEqual(['GET /api/v1/news'])
 */
import type { AxiosAdapter, AxiosStatic, InternalAxiosRequestConfig } from 'axios'

export type SentRequest = {
  method: string
  /** Without host and query. */
  path: string
  url: string
  query: Record<string, unknown>
  headers: Record<string, unknown>
  body: unknown
  timeout?: number
}

export type Answer = { status?: number; body?: unknown } | 'offline' | 'timeout'
type Answerer = Answer | ((request: SentRequest) => Answer | Promise<Answer>)

const answerers = new Map<string, Answerer[]>()
const sent: SentRequest[] = []

const trimmed = (path: string) => `/${path.replace(/^\/+|\/+$/g, '')}`

const parsed = (data: unknown): unknown => {
  if (typeof data !== 'string') return data
  try {
    return JSON.parse(data)
  } catch {
    return data
  }
}

function describe({
  method = 'get',
  url = '',
  baseURL = '',
  ...config
}: InternalAxiosRequestConfig): SentRequest {
  const whole = /^https?:/.test(url) ? url : `${baseURL.replace(/\/+$/, '')}${trimmed(url)}`
  const address = new URL(whole, 'http://localhost')
  return {
    method: method.toUpperCase(),
    path: trimmed(address.pathname),
    url: whole,
    query: { ...Object.fromEntries(address.searchParams), ...config.params },
    headers: { ...config.headers },
    body: parsed(config.data),
    timeout: config.timeout,
  }
}

export const network = {
  /** Every request so far, "METHOD /path". */
  get requests(): string[] {
    return sent.map(({ method, path }) => `${method} ${path}`)
  },
  /** The same with their headers, queries and bodies. */
  get sent(): readonly SentRequest[] {
    return sent
  },
  /** From now on this is the answer; several ones are given in turn, and the last one stays. */
  answer(method: string, path: string, ...answers: Answerer[]): void {
    answerers.set(`${method} ${trimmed(path)}`, answers)
  },
  /** For endpoints that start a job: a ticket first, and the answer at the job's address. */
  answerJob(method: string, path: string, ...answers: Answerer[]): void {
    const job = `/jobs/${method}${trimmed(path)}`
    const url = `http://localhost${job}`
    network.answer(method, path, { status: 202, body: { job_id: 1, url } })
    network.answer('GET', job, ...answers)
  },
  reset(): void {
    answerers.clear()
    sent.length = 0
  },
}

/** `axios` with this network under it. */
export function withoutNetwork(axios: AxiosStatic): AxiosStatic {
  const { AxiosError } = axios
  const adapter: AxiosAdapter = async (config) => {
    const request = describe(config)
    sent.push(request)
    const answers = answerers.get(`${request.method} ${request.path}`)
    const next = (answers && answers.length > 1 ? answers.shift() : answers?.[0]) ?? {
      status: 404,
      body: { errors: [{ code: 'routing_error', message: `${request.method} ${request.path}` }] },
    }
    const answer = typeof next === 'function' ? await next(request) : next
    if (answer === 'offline') throw new AxiosError('Network Error', 'ERR_NETWORK', config)
    if (answer === 'timeout') throw new AxiosError('timeout exceeded', 'ECONNABORTED', config)

    const { status = 200, body = null } = answer
    const response = { data: body, status, statusText: '', headers: {}, config, request: {} }
    if (status >= 200 && status < 300) return response
    const code = status < 500 ? 'ERR_BAD_REQUEST' : 'ERR_BAD_RESPONSE'
    throw new AxiosError(`Request failed with status code ${status}`, code, config, {}, response)
  }
  axios.defaults.adapter = adapter
  return axios
}
