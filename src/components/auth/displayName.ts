import type { RememberedUser } from '@app/services/authTypes'
import { writeName } from '@common/text'

/** How a remembered customer is greeted: by the alias, else by the second of two first names, else by the first. */
export function displayName(user: RememberedUser | null): string {
  const [first, second] = (user?.firstName ?? '').split(' ')
  return writeName(user?.userName || second || first)
}
