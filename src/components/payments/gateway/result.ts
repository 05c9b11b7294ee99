import { PAYMENT_FAILURE, PAYMENT_PENDING, PAYMENT_SUCCESS } from '@app/services/payments/constants'

export type GatewayResult = 'success' | 'pending' | 'failure'

const PATHS: readonly [GatewayResult, string][] = [
  ['success', PAYMENT_SUCCESS],
  ['pending', PAYMENT_PENDING],
  ['failure', PAYMENT_FAILURE],
]

/** Some gateways end at addresses of their own, such as "/pago-success" or "/fin?status=failure". */
const WORDS: typeof PATHS = [
  ['success', 'success'],
  ['failure', 'failure'],
]

/**
 * Tells the result from an address, if it is one. The address proper decides: a refusal that quotes the success
 * address in its query is still a refusal, and a page that was told both ways back is no result yet.
 */
const resultReader = (paths: typeof PATHS) => {
  const resultIn = (text: string) => {
    const found = paths.filter(([, path]) => text.includes(path))
    return found.length === 1 ? found[0][0] : undefined
  }
  return (address: string): GatewayResult | undefined => {
    const [page, ...query] = address.replace(/^\w+:\/\/[^/?#]*/, '').split(/[?#]/)
    return resultIn(page) ?? resultIn(query.map(decode).join('?'))
  }
}

const decode = (text: string) => {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

export const readGatewayResult = resultReader(PATHS)

const readWords = resultReader(WORDS)
/** The ways back that a page is told: with only one of them, its plain word would pass for the result. */
const WAYS_BACK = /[^?&]*=https?(?::|%3a)[^&]*/gi
export const readPlainResult = (address: string) => readWords(address.replaceAll(WAYS_BACK, ''))
