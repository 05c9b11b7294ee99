/** Gateways that know the payment by a token, which they take at an address that the backend names. */
import type { PaymentIdentifier } from '@app/services/payments/types'

import { formPaymentData } from './page'

const generateTokenFormData = (formName: string) => (identifier: PaymentIdentifier) =>
  identifier.external_token &&
  formPaymentData([{ name: 'token_ws', value: identifier.external_token }], identifier, formName)

export const generateWebpayFormData = generateTokenFormData('webpay_form')
export const generateFintocFormData = generateTokenFormData('fintoc_form')
