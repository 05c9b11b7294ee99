/** Watches the backend's answers for known errors, and a few tools for requests. */
import { DefaultMessages, ERROR_CODES, EXPIRED_SESSION, existsErrorCodes } from './errors'

/**
 * The values are the keys under which callers pass options and the names they list to exclude a
 * monitor. `as const` keeps them literal, so that `MonitorName` is a union and a misspelt rule
 * name doesn't compile.
 */
export const API_MONITORS = {
  SESSION_EXPIRED: 'sessionExpired',
  MISSING_PARAMETER: 'missingParameter',
  INVALID_PARAMETERS: 'invalidParameters',
  USER_ERROR: 'userError',
  RECORD_NOT_UNIQUE: 'recordNotUnique',
  SERVER_ERROR: 'serverError',
  ERROR_USER_UPDATE: 'errorUserUpdate',
  ROUTING_ERROR: 'routingError',
  OUTDATED_TOKEN: 'outdatedToken',
  CLIENT_ERROR: 'clientError',
  CIRCUIT_OPEN: 'circuitOpen',
  TIMEOUT_CLIENT: 'timeoutClient',
} as const

export type MonitorName = (typeof API_MONITORS)[keyof typeof API_MONITORS]

type MonitorOptions = {
  /** Gets the response's body from the monitors that hand it on. */
  callback?: (body?: unknown) => void
  /**
   * Silences the report only, and not for rules marked `always`; the callback still runs.
   */
  ignoreRollbar?: boolean
  /** Further values for the report; they replace standard ones of the same name. */
  getMonitorParams?: () => Record<string, unknown>
}

export type ApiMonitorOptions = Partial<Record<MonitorName, MonitorOptions>>

/** What the monitors read of a response. */
type WatchedResponse = {
  status?: number | null
  data?: unknown
  headers?: object | null
  /**
   * Preferred to `config.url` when both are there.
   */
  originalUrl?: string
  config?: { url?: string; headers?: object; timeout?: number } | null
}

type WatchedClient = { addMonitor: (monitor: (response: WatchedResponse) => void) => void }

type Reporter = Record<'info' | 'error', (message: string, extra?: Record<string, unknown>) => void>

/**
 * The conditions that are present must all hold; an absent one doesn't restrict the rule.
 */
type MonitorRule = {
  name: MonitorName
  /** Any status when absent. */
  status?: (status: number) => boolean
  codes?: readonly string[]
  matches?: (response: WatchedResponse, url: string) => boolean
  /** Without a report the monitor only serves its callback. */
  report?: { level: keyof Reporter; message: (url: string) => string; always?: boolean }
  withBody?: boolean
}

const is = (expected: number) => (status: number) => status === expected

/**
 * Looks at the first error alone. A body without an `errors` list, or with an empty one, gives
 * undefined instead of throwing.
 */
const firstMeta = (body: unknown): unknown => {
  const errors = (body as { errors?: unknown } | null | undefined)?.errors
  return Array.isArray(errors) ? (errors[0] as { meta?: unknown } | undefined)?.meta : undefined
}

/**
 * Rules may share a status and are then told apart by their codes: 401 serves both
 * `sessionExpired` and `outdatedToken`, 503 both `serverError` and `circuitOpen`.
 */
const rules: MonitorRule[] = [
  {
    name: 'sessionExpired',
    status: is(401),
    codes: EXPIRED_SESSION,
    report: { level: 'info', message: () => 'Session expired' },
  },
  {
    name: 'missingParameter',
    codes: [ERROR_CODES.PARAM_IS_MISSING],
    report: { level: 'error', message: (url) => `Missing parameter at: ${url}` },
  },
  {
    name: 'invalidParameters',
    codes: [ERROR_CODES.INVALID_PARAM, ERROR_CODES.INVALID_PARAMS],
    report: { level: 'error', message: (url) => `Invalid parameters at: ${url}` },
  },
  {
    name: 'userError',
    codes: [ERROR_CODES.USER_ERROR],
    matches: (_, url) => url.includes('users/client_auth'),
    report: { level: 'error', message: () => 'Error on federated user login', always: true },
  },
  {
    name: 'recordNotUnique',
    codes: [ERROR_CODES.RECORD_NOT_UNIQUE],
    report: { level: 'error', message: (url) => `Record not unique at: ${url}`, always: true },
  },
  {
    name: 'serverError',
    status: is(503),
    codes: [ERROR_CODES.SERVER_ERROR],
    report: { level: 'error', message: (url) => `Server error at: ${url}.`, always: true },
  },
  {
    name: 'errorUserUpdate',
    status: is(500),
    // This rule has no codes; it recognises the error by the text in its meta, which may be of
    // another type and is therefore checked before `includes`.
    matches: ({ data }) => {
      const meta = firstMeta(data)
      return typeof meta === 'string' && meta.includes('undefined method')
    },
    report: { level: 'error', message: (url) => `Error on user update at: ${url}` },
  },
  {
    name: 'routingError',
    codes: [ERROR_CODES.ROUTING_ERROR],
    report: { level: 'info', message: (url) => `Routing error at:  ${url}` },
  },
  {
    name: 'outdatedToken',
    status: is(401),
    codes: [ERROR_CODES.OUTDATED_TOKEN],
    report: { level: 'info', message: () => 'Entered from another device' },
    withBody: true,
  },
  {
    name: 'clientError',
    // Covers 503 and 504 as well, so the codes alone separate it there from the rules for those
    // statuses.
    status: (status) => status >= 500,
    codes: [ERROR_CODES.UTILITY_ERROR, ERROR_CODES.EXTERNAL_API_ERROR],
    withBody: true,
  },
  { name: 'circuitOpen', status: is(503), codes: [ERROR_CODES.CIRCUIT_OPEN_ERROR], withBody: true },
  { name: 'timeoutClient', status: is(504), codes: [ERROR_CODES.GATEWAY_TIMEOUT], withBody: true },
]

/**
 * Header names are compared in lower case, so `Authorization` and `authorization` are both left
 * out of the report. The result is a new object; the request's own headers stay as they are.
 */
const withoutAuthorization = (headers: object | undefined) =>
  Object.fromEntries(Object.entries(headers ?? {}).filter(([name]) => name.toLowerCase() !== 'authorization'))

function watch(
  rule: MonitorRule,
  response: WatchedResponse,
  reporter: Reporter,
  options: MonitorOptions,
): void {
  // With neither address the text is empty, so `matches` and `message` can rely on a string.
  const url = (response.originalUrl ?? response.config?.url ?? '').replace('https://', '')
  // A missing status counts as 0, which fits none of the status checks in `rules`. The body is
  // searched for codes only after the status has passed.
  const matches =
    (!rule.status || rule.status(response.status ?? 0)) &&
    (!rule.codes || existsErrorCodes(rule.codes, response.data)) &&
    (!rule.matches || rule.matches(response, url))
  if (!matches) return

  const { report } = rule
  if (report && (report.always || !options.ignoreRollbar))
    reporter[report.level](report.message(url), {
      originalURL: url,
      data: response.data,
      requestHeaders: withoutAuthorization(response.config?.headers),
      responseHeaders: response.headers,
      timeout: response.config?.timeout,
      ...options.getMonitorParams?.(),
    })
  // Runs after the report and also when there was none, so a caller can react to errors it keeps
  // out of the reports.
  if (rule.withBody) options.callback?.(response.data)
  else options.callback?.()
}

/** Installs the monitors on a client. A response can match several; each acts on its own, in their order. */
export function createApiMonitors(
  client: WatchedClient | undefined,
  errorReporter: Reporter | undefined,
  options: ApiMonitorOptions = {},
  excludedNames: readonly string[] = [],
): void {
  if (!client || !errorReporter) {
    // oxlint-disable-next-line no-console -- a fault of the set-up, and nothing to report it with
    console.warn(client ? DefaultMessages.rollbarInstanceError : DefaultMessages.apiInstanceError)
    return
  }
  // Exclusions are read once, at installation, but `options` is read again for each response: a
  // callback added to that object later still takes effect.
  for (const rule of rules)
    if (!excludedNames.includes(rule.name))
      client.addMonitor((response) => watch(rule, response, errorReporter, options[rule.name] ?? {}))
}

/** Request options that ask for an answer from the backend itself, never from a cache. */
export const addNoCacheHeader = <O extends { headers?: Record<string, string> }>(
  requestOptions?: O,
): O & { headers: Record<string, string> } => ({
  ...(requestOptions as O),
  headers: { ...requestOptions?.headers, 'Cache-Control': 'no-cache' },
})

const VERBS = ['get', 'delete', 'head', 'post', 'put', 'patch', 'link', 'unlink'] as const
type Verb = (typeof VERBS)[number]
type Call = (path: string, content?: unknown, options?: { timeout?: number }) => Promise<unknown>

/** A client whose every call ends within its time limit, whatever the network does. */
export function buildApi<
  Configuration extends { timeout: number },
  Client extends Partial<Record<Verb, Call>>,
>(configuration: Configuration, createClient: (configuration: Configuration) => Client): Client {
  const client = createClient(configuration)
  const limited: Partial<Record<Verb, Call>> = {}
  for (const verb of VERBS) {
    // Taken before the client is changed below, so the wrapper calls the original and not itself.
    // It is called without its client, so it must not depend on `this`.
    const call = client[verb]
    if (!call) continue
    limited[verb] = (path, content, options) => {
      // A call's own timeout goes before the configured one: 10000 in the configuration and 2500.7
      // in the options give a duration of 2500.
      const config = { ...configuration, ...options }
      const duration = Math.trunc(Number(config.timeout))
      let timer: ReturnType<typeof setTimeout> | undefined
      // Resolves instead of rejecting, so a timeout reaches the caller as an answer with `ok:
      // false`. `duration` in it is the limit, not a measured time.
      const timeout = new Promise((resolve) => {
        const answer = {
          ok: false,
          problem: 'TIMEOUT_ERROR',
          originalError: 'REQUEST_TIMEOUT_ERROR',
          config,
          duration,
        }
        timer = setTimeout(resolve, duration, answer)
      })
      // A rejection becomes an ordinary result: the caller gets the failure as the value and has
      // to inspect it, since no `catch` will run for it.
      const request = call(path, content, options).catch((failure: unknown) => failure)
      // The race doesn't cancel the call; one that loses runs on and its result is dropped.
      // Clearing the timer keeps none pending after a quick answer.
      return Promise.race([request, timeout]).finally(() => clearTimeout(timer))
    }
  }
  // Changes the client itself, so whoever already holds it gets the limited calls too, and its
  // other members stay.
  return Object.assign(client, limited)
}

/** Dispatches all asynchronous actions at once, and ends with their results when all have ended. */
export const parallelDispatch = <Thunk extends (...context: never[]) => unknown>(
  dispatch: (action: Thunk) => ReturnType<Thunk>,
  ...actions: Thunk[]
): Promise<Awaited<ReturnType<Thunk>>[]> => Promise.all(actions.map((action) => dispatch(action)))
