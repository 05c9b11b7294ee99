import type { ConditionList } from '@app/config/types'
import type { Account } from '@app/services/accountTypes'
import type { Shortcut } from '@app/services/shortcutsService'
import { getRoute } from '@app/store/shortcuts/destinations'
import { isEmpty } from '@common/collections'

/**
 * Whether one of the conditions equals the record in every field that it names. Unlike configured layouts,
 * quick actions with conditions are never for a record that isn't there.
 */
export function conditionsAreValid(conditions: unknown, record: object | null | undefined): boolean {
  if (isEmpty(conditions)) return true
  if (!record || isEmpty(record) || !Array.isArray(conditions)) return false
  return (conditions as ConditionList).some((condition) =>
    Object.entries(condition).every(
      ([field, value]) => Object.hasOwn(record, field) && Reflect.get(record, field) === value,
    ),
  )
}

/** The backend's own switch, and what the action asks of the account. */
export const shortcutIsEnabled = (
  account: Partial<Account> | null | undefined,
  { enabled, filters }: Pick<Shortcut, 'enabled' | 'filters'>,
): boolean => enabled === true && conditionsAreValid(filters?.accountConditions, account)

export const destinationIsValid = (destination?: string): boolean => getRoute(destination) !== undefined
