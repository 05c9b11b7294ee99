import { PAYMENT_FAILURE, PAYMENT_SUCCESS } from '@app/services/payments/constants'

export type GatewayResult = 'success' | 'failure'

const resultIn = (text: string): GatewayResult | undefined => {
  if (text.includes(PAYMENT_SUCCESS)) return 'success'
  return text.includes(PAYMENT_FAILURE) ? 'failure' : undefined
}

/**
 * The result that an address tells, if it is one. The address proper decides: a refusal that quotes the
 * success address in its query is still a refusal.
 */
export const readGatewayResult = (address: string): GatewayResult | undefined =>
  resultIn(address.split(/[?#]/)[0]) ?? resultIn(address)
