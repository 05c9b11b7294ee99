/*
 * Turns an account into the sorted lines of its entry. Each candidate pairs a text with its
 * configured switch and order; those switched off or not shown are dropped, and the rest are
 * sorted.
 */
import { UtilityConfiguration } from '@app/config'
import { ACCOUNT_KEYS } from '@app/config/constants'
import { t } from '@app/i18n'
import type { Account } from '@app/store/account/types'
import { COLOR_THEMES } from '@kit'

export type AccountRow = { key: string; label: string; colorTheme: string; order: number }

/** What the tenant shows of an account, line by line. A value that the account lacks keeps its line. */
export function getAccountData(account: Partial<Account> = {}): AccountRow[] {
  const rows = UtilityConfiguration.dashboard.parameters.accountList.accountData
  const { relationship, meter_prepaid_number: meterPrepaidNumber } = account
  const { withRelationship } = rows.clientNumber
  // With withRelationship set, a client number 123 ends in "123 - " and the relationship, and the
  // line of its own is left out below, so it isn't shown twice.
  const appended = rows.relationship.enabled && withRelationship && relationship ? ` - ${relationship}` : ''

  // A left out isShown counts as true. The prepaid meter needs the flag because its translated
  // label has text even without a number.
  const candidates: [
    key: string,
    label: string | null | undefined,
    { enabled: boolean; order: number },
    isShown?: boolean,
  ][] = [
    [ACCOUNT_KEYS.ADDRESS, account.address, rows.address],
    [ACCOUNT_KEYS.CITY, account.city, rows.city],
    [ACCOUNT_KEYS.RATE, account.rate, rows.rate],
    [
      ACCOUNT_KEYS.METER_PREPAID_NUMBER,
      t('AccountSelectionList:meterPrepaidNumber', { meterPrepaidNumber }),
      rows.meterPrepaidNumber,
      Boolean(meterPrepaidNumber),
    ],
    [
      ACCOUNT_KEYS.CLIENT_NUMBER,
      `${t('AccountSelectionList:accountNumber').trim()} ${account.client_number ?? ''}${appended}`,
      rows.clientNumber,
    ],
    [ACCOUNT_KEYS.RELATIONSHIP, relationship, rows.relationship, !withRelationship],
    [ACCOUNT_KEYS.STATUS, account.status_label || account.status, rows.status],
    [ACCOUNT_KEYS.ALIAS, account.alias, rows.alias],
  ]

  // The sort is stable, so lines with equal order keep the sequence of the candidates.
  return candidates
    .filter(([, , { enabled }, isShown = true]) => enabled && isShown)
    .map(([key, label, { order }]) => ({
      key,
      label: label ?? '',
      colorTheme: key === ACCOUNT_KEYS.ADDRESS ? COLOR_THEMES.accent : COLOR_THEMES.gray,
      order,
    }))
    .toSorted((one, other) => one.order - other.order)
}
