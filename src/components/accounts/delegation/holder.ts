import type { AccountDelegation } from '@app/services/delegationService'
import { onlyNumbers } from '@common/normalizers'

const HOLDER = 'Titular'

export type Viewer = { documentNumber?: string; relationship?: string | null }

/**
 * Neither the customers themselves nor an account's holder can be taken off it. A holder may have given access to
 * somebody else under the same word, and must be able to take it back.
 */
export function isFixed(
  { document_number: number, relationship }: Pick<AccountDelegation, 'document_number' | 'relationship'>,
  viewer: Viewer,
): boolean {
  const own = onlyNumbers(viewer.documentNumber ?? '')
  if (own && onlyNumbers(String(number)) === own) return true
  return relationship === HOLDER && (!own || viewer.relationship !== HOLDER)
}
