/** The backend's error codes, and the few with which the HTTP client and the job handler report a missing answer. */
export const ERROR_CODES = {
  USER_CANNOT_BE_CREATED: 'user_cannot_be_created',
  NOT_CONFIRMED: 'not_confirmed',
  ALREADY_CONFIRMED: 'already_confirmed',
  INVALID_CREDENTIALS: 'invalid_credentials',
  INVALID_CURRENT_PASSWORD: 'invalid_current_password',
  INVALID_EMAIL: 'invalid_email',
  GATEWAY_TIMEOUT: 'gateway_timeout',
  NOT_FOUND: 'not_found',
  PARAM_IS_MISSING: 'param_is_missing',
  INVALID_PARAMS: 'invalid_params',
  INVALID_PARAM: 'invalid_param',
  RECORD_NOT_UNIQUE: 'record_not_unique_error',
  HTTP_CLIENT_TIMEOUT: 'TIMEOUT_ERROR',
  POLLING_TIMEOUT: 'PollingTimeoutError',
  NETWORK_ERROR: 'NETWORK_ERROR',
  NOT_AUTHORIZED: 'not_authorized',
  AUTH_TOKEN_EXPIRED: 'auth_token_expired',
  USER_NOT_AUTHENTICATED: 'user_not_authenticated',
  USER_ERROR: 'user_error',
  TIMEOUT_ERROR: 'TIMEOUT_ERROR',
  SERVER_ERROR: 'Server Error',
  TOO_MANY_FORM_RESPONSES: 'too_many_form_responses',
  ROUTING_ERROR: 'routing_error',
  CUIT_REQUIRED: 'require_cuit',
  VALIDATION_FAILED: 'failed_validation',
  UNPROCESSABLE_ENTITY: 'unprocessable_entity',
  OUTDATED_TOKEN: 'outdated_token',
  EXTERNAL_API_ERROR: 'external_api_error',
  UTILITY_ERROR: 'utility_error',
  CIRCUIT_OPEN_ERROR: 'circuit_open_error',
} as const

/** The backend no longer takes the session's token. */
export const EXPIRED_SESSION = [
  ERROR_CODES.NOT_AUTHORIZED,
  ERROR_CODES.AUTH_TOKEN_EXPIRED,
  ERROR_CODES.USER_NOT_AUTHENTICATED,
] as const

/** The problem of an answer with a good status whose body can't be read: half of it, or a proxy's page. */
export const BROKEN_ANSWER = 'BROKEN_ANSWER'

/** What validators say when their caller gives no message, and two warnings of the response monitors. */
export const DefaultMessages = {
  passwordRequired: 'La contraseña es obligatoria',
  passwordStrength: 'La contraseña no cumple los requisitos!',
  passwordMinLength: 'La contraseña no cumple la longitud mínima',
  passwordMaxLength: 'La contraseña excede la longitud máxima permitida',
  passwordRequireLetterAndNumber: 'La contraseña debe contener numeros y letras',
  passwordExactLength: 'La contraseña no cumple con la cantidad requerida de caracteres',
  cardNumberRequired: 'El número de tarjeta es obligatorio',
  invalidCardNumber: 'El número de tarjeta es inválido',
  holderNameRequired: 'El nombre del titular es obligatorio',
  expiresRequired: 'La fecha de vencimiento es obligatoria',
  invalidExpires: 'La fecha de vencimiento es inválida',
  securityCodeRequired: 'El código de seguridad es obligatorio',
  sketchRequired: 'El campo es obligatorio',
  apiInstanceError: 'The instance of API was not configured.',
  rollbarInstanceError: 'The instance of Rollbar was not configured.',
} as const

export type ApiErrorEntry = {
  code?: string
  message?: string
  /** A description of an internal failure, or values that a feature reads by name. */
  meta?: string | Record<string, unknown>
}

/** The backend's error body, in either of its two forms: a list of entries, or one code with its message. */
export type ApiErrorBody = {
  errors?: ApiErrorEntry[]
  error?: string
  message?: string
}

/**
 * What a failed response and a failed job carry as `error`: the backend's entries, none when it sent no error
 * body. `problem` says why there was no usable answer: the HTTP client's problem code, or the name of what
 * was thrown.
 */
export type ErrorValue = {
  errors: ApiErrorEntry[]
  problem?: string
}

/** An error whose message is written for the customer. Messages of all other thrown errors are never shown. */
export class AppError extends Error {
  override name = 'AppError'
}

type Bag = Record<string, unknown>

const isRecord = (value: unknown): value is Bag => typeof value === 'object' && value !== null

/** A whole response of the HTTP client, as against a body or an error value. */
const isResponse = (value: Bag): boolean => typeof value.ok === 'boolean' && 'problem' in value

const textOf = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined)

const toEntry = (entry: unknown): ApiErrorEntry =>
  isRecord(entry) ? (entry as ApiErrorEntry) : { message: textOf(entry) }

function entriesOf(source: unknown): ApiErrorEntry[] {
  if (source instanceof AppError) return [{ code: source.name, message: source.message }]
  if (!isRecord(source) || source instanceof Error) return []
  if (isResponse(source)) return entriesOf(source.data ?? source.error)
  if (Array.isArray(source.errors)) return source.errors.filter(Boolean).map(toEntry)
  if (textOf(source.errors)) return [toEntry(source.errors)]

  const code = textOf(source.error)
  const message = textOf(source.message)
  return code || message
    ? [{ code, message, ...(source.meta ? { meta: source.meta as ApiErrorEntry['meta'] } : {}) }]
    : []
}

const problemOf = (source: unknown): string | undefined => {
  if (source instanceof Error) return source.name
  return isRecord(source) ? textOf(source.problem) : undefined
}

/** Whether an error body, an error value or a whole response carries a code. */
export const existsErrorCode = (code: string, source: unknown): boolean =>
  problemOf(source) === code || entriesOf(source).some((entry) => entry.code === code)

export const existsErrorCodes = (codes: readonly string[], source: unknown): boolean =>
  codes.some((code) => existsErrorCode(code, source))

/** The error value of a failure: a failed response, or whatever a job ended with. */
export function getResponseError(failure: unknown): ErrorValue {
  const problem = problemOf(failure)
  return { errors: entriesOf(failure), ...(problem ? { problem } : {}) }
}

/** A response transform of the API clients: failed responses carry their error value. */
export function responseErrorTransform(response: { ok: boolean; error?: ErrorValue }): void {
  if (!response.ok) response.error = getResponseError(response)
}

/**
 * The text to show for a failure: the backend's own messages, else the fallback.
 * A text counts as a message already made; time-outs, connection failures and programming errors have none.
 */
export function getErrorMessage(source: unknown, fallback: string): string
export function getErrorMessage(source: unknown, fallback?: string): string | undefined
export function getErrorMessage(source: unknown, fallback?: string): string | undefined {
  if (typeof source === 'string') return source || fallback
  const messages = entriesOf(source).flatMap((entry) => textOf(entry.message) ?? [])
  return messages.length > 0 ? [...new Set(messages)].join('\n') : fallback
}

/** The same for an error body, an error value, or a record that a caller builds around a list of entries. */
export const retrieveErrors = getErrorMessage

/** The backend's success message of a body, else the fallback. */
export function retrieveSuccessMessage(body: unknown, fallback: string): string {
  return (isRecord(body) && textOf(body.message)) || fallback
}
