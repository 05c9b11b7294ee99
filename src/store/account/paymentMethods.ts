import type { AccountPaymentMethod } from './types'

/** The ways to pay that the distributor offers, then those of others, which have no limit of their own. */
export const formatExternalPaymentMethods = (
  paymentMethods: readonly AccountPaymentMethod[] = [],
  otherPaymentMethods: readonly Pick<AccountPaymentMethod, 'payment_method'>[] = [],
): AccountPaymentMethod[] => [
  ...paymentMethods,
  ...otherPaymentMethods.map(({ payment_method }) => ({ payment_method, payment_amount_cap: null })),
]
