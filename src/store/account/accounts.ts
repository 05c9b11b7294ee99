/** What can be told of accounts without asking anybody. */
import { UtilityConfiguration } from '@app/config'
import type { ConditionList } from '@app/config/types'
import { writeName } from '@common/text'

import type { Account } from './types'

/** Some distributors store everything in capitals, which no screen should shout. */
export const withWrittenPlace = (account: Account): Account => ({
  ...account,
  address: account.address && writeName(account.address),
  city: account.city && writeName(account.city),
})

const SERVICE_POINTS_OF_A_COLLECTIVE = 2

/** A collective account bundles several service points, whose consumption can be asked for one by one. */
export const isCollectiveAccount = (account?: Pick<Account, 'service_points_external_ids'> | null): boolean =>
  UtilityConfiguration.collectiveAccounts.enabled === true &&
  (account?.service_points_external_ids?.length ?? 0) >= SERVICE_POINTS_OF_A_COLLECTIVE

/** The accounts that meet at least one of the section's conditions; all of them when it names none. */
export function accountFilter<Record extends object>(
  accounts: Record[] = [],
  section: { accountConditions?: ConditionList } = {},
): Record[] {
  const conditions = section.accountConditions ?? []
  if (conditions.length === 0) return accounts
  return accounts.filter((account) =>
    conditions.some((condition) =>
      Object.entries(condition).every(
        ([field, value]) => Object.hasOwn(account, field) && Reflect.get(account, field) === value,
      ),
    ),
  )
}
