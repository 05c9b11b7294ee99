/** How the outcome of a request becomes a text for the customer. */
import { t } from '@app/i18n'
import {
  ERROR_CODES,
  type ErrorValue,
  existsErrorCode,
  existsErrorCodes,
  getErrorMessage as readErrorMessage,
} from '@common/errors'

type AnswerBody = { message?: string; alert?: string } | null | undefined

const fieldOf = (body: unknown, key: keyof NonNullable<AnswerBody>): string | undefined => {
  const value = typeof body === 'object' && body !== null ? (body as NonNullable<AnswerBody>)[key] : undefined
  return value || undefined
}

const LOST_CONNECTION = [ERROR_CODES.NETWORK_ERROR, ERROR_CODES.HTTP_CLIENT_TIMEOUT, 'CONNECTION_ERROR']

/** Whether a request failed on its way, which the customer can do something about. */
export const isConnectionLost = (source: unknown): boolean => existsErrorCodes(LOST_CONNECTION, source)

/** Said where neither the backend nor the caller has a reason. */
const commonMessage = (source: unknown): string =>
  t(isConnectionLost(source) ? 'FallbackCommonError:networkError' : 'FallbackCommonError:default')

/** The backend's message that an error body, an error value or a caught error carries, else the fallback. */
export const getErrorMessage = (source: unknown, fallback: string = commonMessage(source)): string =>
  readErrorMessage(source, fallback)

/** The HTTP client's word for an answer that refuses the request. */
export const CLIENT_ERROR = 'CLIENT_ERROR'

/** Only a refusal says that nothing was done; after any other failure what was sent may have arrived all the same. */
export const isUnconfirmed = (error: ErrorValue): boolean =>
  error.problem !== CLIENT_ERROR || existsErrorCode(ERROR_CODES.GATEWAY_TIMEOUT, error)

/** The message of a successful answer's body, else the fallback. */
export const getSuccessMessage = (
  body: unknown,
  fallback: string = t('FallbackCommonSuccess:default'),
): string => fieldOf(body, 'message') ?? fallback

/** The kind of message that the backend asks for. */
export const getAlert = (body: unknown, fallback = 'success'): string => fieldOf(body, 'alert') ?? fallback

/** The first true value that the entries of an error hold under a key of their `meta`. */
export function getMetaForUtilityError(error: ErrorValue | null | undefined, key: string): unknown {
  for (const { meta } of error?.errors ?? []) {
    const value = typeof meta === 'object' && meta !== null ? meta[key] : undefined
    if (value) return value
  }
  return false
}
