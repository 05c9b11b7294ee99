import { create as createClient } from 'apisauce'
import { Platform } from 'react-native'

import { buildKeys } from '@app/config/buildKeys'
import { BROKEN_ANSWER, type ErrorValue, responseErrorTransform } from '@common/errors'
import { appVersion } from '@platform/device'

export const DEFAULT_RETRIES = 2
export const DEFAULT_TIMEOUT = 60000
export const DEFAULT_POLLING_TIMEOUT = 70000
export const POLLING_API_ENDPOINT = `${buildKeys.API_BASE_URL}/async_request/jobs/`

export type Headers = Record<string, string>

/** Options of one call. Its headers are added to the client's own and win on a clash. */
export type RequestOptions = {
  timeout?: number
  headers?: Headers
  baseURL?: string
  data?: object
  /** For records that go back to the backend later: they keep their nulls. */
  keepsNulls?: boolean
}

type Answer = {
  /** None when no answer arrived. */
  status?: number | null
  headers?: Headers | null
  /** The request as it was sent; `url` is the path exactly as its caller gave it. */
  config?: {
    url?: string
    baseURL?: string
    headers?: object
    timeout?: number
    keepsNulls?: boolean
  } | null
  duration?: number
}

export type ApiSuccess<Data> = Answer & {
  ok: true
  problem: null
  data: Data
  originalError: null
  error?: undefined
}

export type ApiFailure = Answer & {
  ok: false
  /** "TIMEOUT_ERROR", "NETWORK_ERROR" or another code of the HTTP client, or `BROKEN_ANSWER`. */
  problem: string
  data?: unknown
  originalError?: { request?: { responseURL?: string } } | null
  error: ErrorValue
}

/** What every call ends with; a call never throws. */
export type ApiResponse<Data = unknown> = ApiSuccess<Data> | ApiFailure

export type ResponseTransform = (response: ApiResponse) => void
export type Monitor = (response: ApiResponse) => void

export type ApiClient = {
  get: <Data>(path: string, query?: object, options?: RequestOptions) => Promise<ApiResponse<Data>>
  delete: <Data>(path: string, query?: object, options?: RequestOptions) => Promise<ApiResponse<Data>>
  post: <Data>(path: string, body?: unknown, options?: RequestOptions) => Promise<ApiResponse<Data>>
  put: <Data>(path: string, body?: unknown, options?: RequestOptions) => Promise<ApiResponse<Data>>
  patch: <Data>(path: string, body?: unknown, options?: RequestOptions) => Promise<ApiResponse<Data>>
  headers: Headers
  setHeader: (name: string, value: string) => void
  getBaseURL: () => string
  addResponseTransform: (transform: ResponseTransform) => void
  addMonitor: (monitor: Monitor) => void
  monitors: readonly Monitor[]
}

/** Null is absent: what reads an answer gets its defaults for both. Nulls in lists hold the place of a value. */
function dropNulls(value: unknown): void {
  if (Array.isArray(value)) value.forEach(dropNulls)
  else if (typeof value === 'object' && value !== null) {
    const record = value as Record<string, unknown>
    for (const [key, held] of Object.entries(record)) {
      if (held === null) record[key] = undefined
      else dropNulls(held)
    }
  }
}

type ClientOptions = {
  baseURL: string
  headers?: Headers
  timeout?: number
  /** For services whose good answers are texts. Everywhere else a text is half an answer, or somebody else's page. */
  answersText?: boolean
}

/** A client of its own, without the main client's monitors. */
export function create({ answersText = false, ...options }: ClientOptions): ApiClient {
  // The library types no records and takes its list of monitors for one; here both get their types, and
  // whoever calls names what the endpoint answers.
  const client = createClient(options) as unknown as ApiClient
  client.addResponseTransform((response) => {
    // An answer without a body arrives as an empty text.
    if (response.data === '') response.data = null
    else if (response.ok && typeof response.data === 'string' && !answersText)
      Object.assign(response, { ok: false, problem: BROKEN_ANSWER, data: null })
    if (!response.config?.keepsNulls) dropNulls(response.data)
    responseErrorTransform(response)
  })
  return client
}

/** The client of the app's backend. */
export const api = create({
  baseURL: buildKeys.API_BASE_URL,
  timeout: DEFAULT_TIMEOUT,
  headers: {
    'Utility-ID': buildKeys.UTILITY_ID,
    Channel: `mobile_${Platform.OS}`,
    'Strict-Transport-Security': 'max-age=31536000; includeSubDomains',
    'Referrer-Policy': 'strict-origin-when-cross-origin',
    'X-XSS-Protection': '1',
    'APP-VERSION': appVersion,
  },
})

/** The client of the service that collects the Orvel analytics events. */
export const orvelApi = create({ baseURL: buildKeys.ORVEL_API_BASE_URL ?? '', timeout: DEFAULT_TIMEOUT })
