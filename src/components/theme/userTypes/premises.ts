import { store } from '@app/store'

type Premise = { address?: string; premise_external_id?: string }

/** The backend's identifier of the user's premises at an address, as analytics events name it. */
export const getPremiseExternalIdForAddress = (address = ''): string => {
  const { addresses = [] }: { addresses?: Premise[] } = store.getState().address
  return addresses.find((premise) => premise.address === address)?.premise_external_id ?? ''
}
