/** What the account's settings tell of it, row by row, and which rows lead somewhere. */
import { describeProfile } from '@app/components/accounts/profiles'
import { UtilityConfiguration } from '@app/config'
import { ACCOUNT_KEYS, type AccountKey } from '@app/config/constants'
import { statusPropsMapper, UNSUBSCRIBED } from '@app/config/statuses'
import { t, type TextKey } from '@app/i18n'
import type { Account } from '@app/services/accountTypes'

/**
 * The tenant's switches are read once, when the module loads; they decide which rows exist
 * whatever the account holds.
 */
const { accountData, includeCheckIcon } = UtilityConfiguration.accountConfiguration

export type Badge = {
  /** Names of the palette; the rows are made before colours are. */
  backgroundColor: ReturnType<typeof statusPropsMapper>['backgroundColor']
  colorTheme: string
  shade?: string
  Icon?: string
  testIdModifier: string
}

/** What a row leads to. */
export type RowAction = 'editAlias' | 'manageBill' | 'manageDelegations'

export type DataRow = {
  /**
   * Absent on the tenant's own attributes, so code that draws or looks up rows cannot count on it.
   */
  key?: string
  detail: string
  value?: string | null
  /** Draws the value as a state. */
  badge?: Badge
  /** Explains the value on demand. */
  help?: string
  action?: RowAction
  testIdModifier?: string
}

/** Several values side by side, with a link under them. */
export type CompositeRow = { key: string; items: DataRow[]; link?: string }

/**
 * Just the composite has `items`, which is what tells the two kinds apart.
 */
export type AccountRow = DataRow | CompositeRow

/**
 * Translated when the module loads, so these texts keep the language of that moment, unlike the
 * row titles, which are translated on each call.
 */
const subsidyLevels = new Map([
  ['nivel_1', t('SubsidyLevels:level1')],
  ['nivel_2', t('SubsidyLevels:level2')],
  ['nivel_3', t('SubsidyLevels:level3')],
])

const yesOrNo = (value: unknown) => t(value ? 'AccountConfiguration:yes' : 'AccountConfiguration:no')

/**
 * Only UNSUBSCRIBED counts as a refusal: an undefined state, like any other word, reads as adhered
 * and gets the success colours. The caller turns 'subscribed' or 'unsubscribed' into the test id,
 * so one row can carry the word in it and another can ignore it.
 */
const adherence = (state: string | undefined, testIdModifier: (word: string) => string) => {
  const isAdhered = state !== UNSUBSCRIBED
  const badge: Badge = {
    backgroundColor: isAdhered ? 'semanticSuccess01' : 'semanticError01',
    colorTheme: isAdhered ? 'success' : 'error',
    testIdModifier: testIdModifier(isAdhered ? 'subscribed' : 'unsubscribed'),
  }
  if (includeCheckIcon) badge.Icon = isAdhered ? 'IconCheck' : 'IconX'
  return {
    value: t(isAdhered ? 'AccountConfiguration:subscribed' : 'AccountConfiguration:unsubscribed'),
    badge,
  }
}

function createRates(account: Partial<Account>): CompositeRow {
  const { can_request_social_rate: canRequest, can_request_social_rate_status: canAsk } = account
  const showsSocialRate = accountData.socialRate.enabled
  const items: DataRow[] = [
    { detail: t('AccountConfiguration:rate'), value: account.rate, testIdModifier: 'accountRate' },
  ]
  if (showsSocialRate) {
    items.push({
      detail: t('AccountConfiguration:socialRate'),
      value: yesOrNo(account.is_social_rate),
      testIdModifier: 'accountSocialRate',
    })
  }
  // An absent flag counts as permission, and one of the two is enough: with `canRequest` false and
  // `canAsk` undefined the link is offered. It goes away when both are exactly false, when the
  // account already has the social rate, or when the tenant does not show that rate.
  const isRequestable = !account.is_social_rate && (canRequest !== false || canAsk !== false)
  return {
    key: ACCOUNT_KEYS.RATES_INFO,
    items,
    link: showsSocialRate && isRequestable ? t('AccountConfiguration:socialRateLink') : undefined,
  }
}

/**
 * Builds a plain row from a text key. `more` is spread last, so it can add an action, a badge or a
 * help text, and would also win over the fields before it.
 */
const text = (
  key: AccountKey,
  detail: TextKey,
  value: string | null | undefined,
  testIdModifier: string,
  more?: Partial<DataRow>,
): DataRow => ({ key, detail: t(detail), value, testIdModifier, ...more })

/** The rows that every tenant can show, in their order. */
function createAccountInfo(account: Partial<Account>, managesBill: boolean): AccountRow[] {
  // An account is prepaid only when the flag is exactly true; without the flag it keeps its debit
  // and bill rows.
  const isPostpaid = account.is_prepaid !== true
  const { profile, subsidy_level: subsidyLevel } = account

  // Pairs each row with the condition for showing it, in the order of display. The rows are built
  // before the conditions are looked at, hidden ones too, so every expression here must bear a
  // field that is missing. An account without a subsidy level, for instance, still has its row
  // built and then dropped. The status row has no switch and always stays.
  const rows: [isShown: boolean, row: AccountRow][] = [
    [
      accountData.alias.enabled,
      text(
        'alias',
        'AccountConfiguration:accountAlias',
        account.alias || t('AccountsList:noAlias'),
        'alias',
        { action: 'editAlias' },
      ),
    ],
    [
      accountData.address.enabled,
      text('address', 'AccountConfiguration:address', account.address, 'address'),
    ],
    [
      accountData.clientNumber.enabled,
      text('clientNumber', 'AccountConfiguration:accountNumber', account.client_number, 'accountNumber'),
    ],
    [accountData.city.enabled, text('city', 'AccountConfiguration:city', account.city, 'city')],
    [
      accountData.district.enabled,
      text('district', 'AccountConfiguration:district', account.district, 'district'),
    ],
    [
      accountData.holderName.enabled,
      text('holderName', 'AccountConfiguration:ownerName', account.holder_name, 'accountHolderName'),
    ],
    [
      accountData.relationship.enabled,
      text('relationship', 'AccountConfiguration:relationship', account.relationship, 'accountRelationship'),
    ],
    [
      accountData.profiles.enabled,
      text(
        'accountProfile',
        'AccountConfiguration:profile',
        t('AccountConfiguration:accountProfile', { profile }),
        'accountProfile',
        { help: describeProfile(profile) },
      ),
    ],
    [accountData.rate.enabled, createRates(account)],
    [
      accountData.subsidyLevel.enabled && Boolean(subsidyLevel),
      text(
        'subsidyLevel',
        'AccountConfiguration:subsidyLevel',
        subsidyLevels.get(subsidyLevel ?? ''),
        'subsidyLevel',
        { help: t('AccountConfiguration:subsidyLevelTooltip') },
      ),
    ],
    [
      true,
      text('status', 'AccountConfiguration:status', account.status_label || account.status, 'accountStatus', {
        badge: { ...statusPropsMapper(account.status), testIdModifier: 'accountStatus' },
      }),
    ],
    [
      accountData.automaticDebit.enabled && isPostpaid,
      {
        key: ACCOUNT_KEYS.AUTOMATIC_DEBIT,
        detail: t('AccountConfiguration:automaticDebit'),
        testIdModifier: 'automaticDebit',
        ...adherence(account.adherence_to_automatic_debit, () => 'automaticDebit'),
      },
    ],
    [
      isPostpaid && managesBill,
      {
        key: ACCOUNT_KEYS.DIGITAL_BILL,
        detail: t('AccountConfiguration:digitalBill'),
        testIdModifier: 'digitalBill',
        action: account.can_manage_digital_bill === false ? undefined : 'manageBill',
        ...adherence(account.adherence_to_digital_bill, (word) => `digitalBill.${word}`),
      },
    ],
    [
      accountData.electricityDependance.enabled,
      text(
        'electricityDependance',
        'AccountConfiguration:electricityDependance',
        yesOrNo(account.depends_on_electricity),
        'electricityDependance',
      ),
    ],
    [
      accountData.manageDelegation.enabled && account.can_delegate !== false,
      text('manageDelegation', 'AccountConfiguration:manageDelegations', undefined, 'manageDelegation', {
        action: 'manageDelegations',
      }),
    ],
  ]
  return rows.filter(([isShown]) => isShown).map(([, row]) => row)
}

type CustomAttribute = { label: string; key: string; order: number }

/** The tenant's own attributes take their places among the rows that this account shows. */
export function mergeCustomAttributes(
  rows: readonly AccountRow[],
  attributes: readonly CustomAttribute[],
  values: Account['custom_attributes'],
): AccountRow[] {
  // Positions count from 1 among the rows that are shown, not among all possible ones. The same
  // attribute order can therefore fall beside different rows in two accounts, if one of them hides
  // a row further up.
  const fixed = rows.map((row, index) => ({ row, order: index + 1 }))
  // `hasOwn` keeps a key such as 'toString' from picking up an inherited member. An account
  // without attributes, a missing key and an empty value all end as a dash, so the row itself is
  // never dropped.
  const own = attributes.map(({ key, label, order }) => ({
    row: { detail: label, value: (values && Object.hasOwn(values, key) && values[key]) || '-' },
    order,
  }))
  // The sort is stable and the fixed rows go in first, so on a tie the tenant's attribute follows
  // the fixed row: order 2 among three rows lands third. An order of 0 would come before
  // everything, and one past the end comes last. `toSorted` returns a new array.
  return [...fixed, ...own].toSorted((one, other) => one.order - other.order).map(({ row }) => row)
}

/**
 * Hidden rows are gone before the merge, because attribute orders refer to visible positions. With
 * the tenant's switch off, the account's custom attributes are ignored even if it has some.
 */
export function getAccountInfo(account: Partial<Account>, managesBill: boolean): AccountRow[] {
  const rows = createAccountInfo(account, managesBill)
  const { enabled, parameters } = accountData.customAttributes
  return enabled ? mergeCustomAttributes(rows, parameters, account.custom_attributes) : rows
}
