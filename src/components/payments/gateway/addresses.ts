import { UtilityConfiguration } from '@app/config'
import { buildKeys } from '@app/config/buildKeys'

const getAddresses = (): Partial<Record<string, string>> => ({
  galicia: UtilityConfiguration.payment.parameters.galicia.url,
  macro: buildKeys.MACRO_URL,
  plusPagos: buildKeys.PLUSPAGOS_URL,
  sencillito: buildKeys.SENCILLITO_URL,
  servipag: buildKeys.SERVIPAG_URL,
})

/**
 * Whether a way to pay, named as the tenant's settings do, leads anywhere: some gateways have their page at an address
 * that the build or the tenant names, and aren't offered without it.
 */
export const isReachable = (method: string): boolean => {
  const addresses = getAddresses()
  return !Object.hasOwn(addresses, method) || Boolean(addresses[method])
}
