/*
 * Turns an account into the titled values that the tenant has enabled, sorted by the configured
 * order. The configuration is read once, when the module loads, and each call only fills in the
 * texts.
 */
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'

const rows = UtilityConfiguration.accountGroup.parameters.selectionAccountList

export type AccountDetail = { name: keyof typeof rows; title: string; value: string; wrap: boolean }

/** What the tenant shows of an account to choose it by, in its order. */
export function getAccountDetails(account: Account): AccountDetail[] {
  // The Record type demands an entry for each configured key, so a key added to the configuration
  // type fails to compile until it has a value here. An empty status label falls back to the
  // status itself.
  const details: Record<keyof typeof rows, [title: string, value: string | null | undefined]> = {
    accountNumber: [t('Groups:accountNumber'), account.client_number],
    address: [t('Groups:address'), account.address],
    relationship: [t('Groups:relationship'), account.relationship],
    profile: [t('Groups:profile'), account.profile],
    status: [t('Groups:status'), account.status_label || account.status],
    alias: [t('Groups:alias'), account.alias],
    district: [t('Groups:district'), account.district],
    city: [t('Groups:city'), account.city],
  }
  // Orders 2 and 1 give 1, which puts the second key first. A null or missing value becomes an
  // empty text, and its row stays in the list.
  return (Object.keys(details) as (keyof typeof rows)[])
    .filter((key) => rows[key].enabled)
    .toSorted((one, other) => rows[one].order - rows[other].order)
    .map((key) => ({ name: key, title: details[key][0], value: details[key][1] ?? '', wrap: rows[key].wrap }))
}
