/** What a customer adds to an account that they associate: their relationship with the supply, and an alias. */
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import type { Account, AccountLookupRecord } from '@app/store/account/types'
import { writeName } from '@common/text'

const { accountDetails, selectAccountsList } = UtilityConfiguration.accountAssociation

export const asksRelationship = accountDetails.relationship.enabled === true
export const asksAlias = accountDetails.alias.enabled === true

export const relationshipOptions = UtilityConfiguration.fields.relationshipFieldOptions.map(
  ({ label, value }, index) => ({ id: String(index + 1), label, value }),
)

/** A found supply, or an account that the customer has already. */
export type ListedAccount = AccountLookupRecord &
  Partial<Pick<Account, 'profile' | 'status' | 'status_label'>>

export type AccountDetailRow = {
  id: number
  title: string
  description: string
  /** The account's place; the first one can head the account. */
  address?: boolean
  /** Something stands there; else the description invites to fill it in. */
  edited: boolean
  /** The relationship and alias form edits it in place. */
  canEdit?: boolean
  /** Draws the description as a badge. */
  colorTheme?: 'success'
  backgroundColor?: string
}

/** The lines that describe an account in the association and the digital bill's lists. */
export function accountRows(account: ListedAccount, withDash = false, isEBill = false): AccountDetailRow[] {
  const { address, alias, district, profile, relationship, status, status_label: statusLabel } = account
  const complete = t('AccountAssociation:complete')

  const rows: (AccountDetailRow & { visible: boolean })[] = [
    {
      id: 1,
      title: t('Groups:address'),
      description: writeName(address),
      address: true,
      edited: true,
      visible: true,
    },
    {
      id: 3,
      title: t('AccountAssociation:district'),
      description: district ?? '',
      address: true,
      edited: true,
      visible: selectAccountsList.rows.district.enabled && Boolean(district),
    },
    {
      id: 2,
      title: t('AccountAssociation:accountRelation'),
      description: relationship ?? complete,
      edited: Boolean(relationship),
      canEdit: !isEBill,
      visible: true,
    },
    {
      id: 4,
      title: t('AccountAssociation:alias'),
      description: alias || (withDash ? '-' : complete),
      edited: Boolean(alias),
      canEdit: !isEBill,
      visible: asksAlias,
    },
    {
      id: 5,
      title: t('ManageEbilling:profile'),
      description: profile ?? '',
      edited: Boolean(profile),
      visible: isEBill && UtilityConfiguration.manageEBilling.showProfile,
    },
    {
      id: 6,
      title: t('ManageEbilling:status'),
      description: statusLabel || status || '',
      edited: Boolean(statusLabel || status),
      colorTheme: 'success',
      backgroundColor: AppColors.statusBadge.background,
      visible: isEBill,
    },
  ]
  return rows.filter(({ visible }) => visible).map(({ visible: _visible, ...row }) => row)
}
