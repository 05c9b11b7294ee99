import { PAYMENT_FAILURE, PAYMENT_PENDING, PAYMENT_SUCCESS } from '@app/services/payments/constants'

export type GatewayResult = 'success' | 'pending' | 'failure'

const PATHS: readonly [GatewayResult, string][] = [
  ['success', PAYMENT_SUCCESS],
  ['pending', PAYMENT_PENDING],
  ['failure', PAYMENT_FAILURE],
]

const resultIn = (text: string) => PATHS.find(([, path]) => text.includes(path))?.[0]

/**
 * The result that an address tells, if it is one. The address proper decides: a refusal that quotes the
 * success address in its query is still a refusal.
 */
export const readGatewayResult = (address: string): GatewayResult | undefined =>
  resultIn(address.split(/[?#]/)[0]) ?? resultIn(address)
