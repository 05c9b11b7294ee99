import { t } from '@app/i18n'
import type { RechargeToken } from '@app/services/payments/types'

/** Marks the code that loads the energy; every other one updates the meter and goes first. */
export const RECHARGE_TOKEN = 'recharge_token'

export const getConfigurationTokens = (tokens?: readonly RechargeToken[] | null) =>
  tokens?.filter(({ key }) => key !== RECHARGE_TOKEN)

/** The code to type on the meter, and what it is called. */
export function getRechargeCode(token?: string | null, tokens?: readonly RechargeToken[] | null) {
  const listed = tokens?.find(({ key }) => key === RECHARGE_TOKEN)
  const value = listed?.value ?? token
  return value ? { value, label: listed?.label ?? t('RechargeWorkflow:rechargeToken') } : undefined
}
