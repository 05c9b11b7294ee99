import type { RootState } from '../types'

/** The backend's identifier of the user's premises at an address, as analytics events name it. */
export function getPremiseExternalIdForAddress({ address }: Pick<RootState, 'address'>, text = ''): string {
  const premise = address.addresses.find((one) => one.address === text)
  return String(premise?.premise_external_id ?? '')
}
