/** What the association dialog asks the backend for, made of what was typed and ticked. */
import type { LookupCriteria } from '@app/services/accountService'
import type { AccountLookupRecord } from '@app/store/account/types'
import { onlyNumbers } from '@common/normalizers'

export type AssociationValues = {
  account?: string
  meter?: string
  document?: string
  relationship?: string
  alias?: string
  /** The numbers of the ticked accounts, where several were found. */
  accounts?: string[]
}

export function getClientValues({ account, meter, document }: AssociationValues): LookupCriteria {
  if (account) return { client_number: account }
  if (meter) return { meter_number: meter }
  return { document_type: 'cuit', document_number: onlyNumbers(document ?? '') }
}

/** The accounts to associate; a single one found needs no tick. */
export const chosenAccounts = (
  { accounts = [], alias, relationship }: AssociationValues,
  found: readonly AccountLookupRecord[],
): AccountLookupRecord[] =>
  found
    .filter(({ client_number: number }) => found.length === 1 || accounts.includes(number))
    .map(({ client_number, address, holder_name, category }) => ({
      client_number,
      address,
      holder_name,
      category,
      relationship,
      alias,
    }))
