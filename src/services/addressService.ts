/** Delivery addresses, which the backend calls premises: their record, and one function per endpoint. */
import { api } from './api'
import type { AsyncJobTicket } from './polling'

export type Id = string | number

export type CompleteAddress = {
  street?: string
  street_number?: string
  /** Some backends send them as texts. */
  coordinates?: { latitude?: number | string; longitude?: number | string }
  country?: string
  postal_code?: string
  administrative_area_level_1?: string
  administrative_area_level_2?: string
  administrative_area_level_3?: string
  alias?: string
  floor?: string
  home?: string
  reference?: string
}

export type Premise = {
  premise_external_id: Id
  person_external_id?: Id
  /** In one line, as lists show it. */
  address: string
  complete_address: CompleteAddress
}

/** An address that is still being put together has no id, and perhaps no parts. */
export type AddressDraft = Partial<Premise>

type Owner = { person_external_id?: Id }

const premisesOf = ({ person_external_id }: Owner) =>
  `/api/v1/persons/${encodeURIComponent(person_external_id ?? '')}/premises`

export const addressService = {
  getAddresses: (person_external_id?: Id) => api.get<AsyncJobTicket>(premisesOf({ person_external_id })),
  addAddress: ({ address, ...owner }: Owner & { address: AddressDraft }) =>
    api.post<AsyncJobTicket>(premisesOf(owner), address),
  editAddress: ({
    address,
    premise_external_id,
    ...owner
  }: Owner & { address: AddressDraft; premise_external_id?: Id }) =>
    api.put<AsyncJobTicket>(`${premisesOf(owner)}/${encodeURIComponent(premise_external_id ?? '')}`, address),
  deleteAddress: ({ premise_external_id, ...owner }: Owner & { premise_external_id: Id }) =>
    api.delete<AsyncJobTicket>(`${premisesOf(owner)}/${encodeURIComponent(premise_external_id ?? '')}`),
}
