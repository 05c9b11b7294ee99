/**
 * The quick actions of tenants whose backend defines none: a fixed catalogue that the configuration switches,
 * orders and restricts. Production still takes the older section of the configuration.
 */
import { UtilityConfiguration } from '@app/config'
import { POST_ACCOUNT_PROFILES } from '@app/config/constants'
import type { DrawerQuickAction } from '@app/config/distributor'
import { IS_PROD, IS_STAGE } from '@app/config/environment'
import type { QuickActionEntry } from '@app/config/types'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'

import { conditionsAreValid } from '../conditions'
import type { QuickActionContext, QuickActionItem } from '../types'
import { catalogue, type ConfiguredActionKey } from './catalogue'

type MaybeAccount = Account | null | undefined

const postProfiles: readonly string[] = Object.values(POST_ACCOUNT_PROFILES)
/**
 * A missing account or profile is looked up as an empty string, so the check needs no account to
 * run.
 */
const isPostAccount = (account: MaybeAccount) => postProfiles.includes(account?.profile ?? '')

/**
 * True leaves the action out. The second argument is what the configuration's own hide function
 * answered, or false where there is none.
 */
type Rule = (account: MaybeAccount, hidden: boolean) => boolean

const byConfiguration: Rule = (_account, hidden) => hidden
const notForPostAccounts: Rule = (account, hidden) => hidden || isPostAccount(account)

/** When the older generation leaves an action out; the others always stay. */
const hidingRules: Partial<Record<ConfiguredActionKey, Rule>> = {
  digitalBill: notForPostAccounts,
  paymentPlan: notForPostAccounts,
  automaticDebit: byConfiguration,
  SOSRecharge: byConfiguration,
  consumption: byConfiguration,
  // The reverse of notForPostAccounts: here a post account keeps the action even when the
  // configuration hides it.
  accountExecutive: (account, hidden) => hidden && !isPostAccount(account),
  scheduledCut: isPostAccount,
}

/**
 * The older section also holds plain numbers among its entries, which is why an entry must prove
 * to be an object before it is read.
 */
const oldEntries: Record<string, DrawerQuickAction | number | undefined> =
  UtilityConfiguration.Dashboard?.QuickActions ?? {}

/**
 * Each catalogue entry yields either no item or one, so flatMap filters and maps in a single pass
 * before the sort by position.
 */
export function oldGetDrawerActions(context: QuickActionContext): QuickActionItem[] {
  const { currentAccount: account } = context
  return catalogue
    .flatMap(({ key, label, old, onPress, picture }) => {
      // The older section spells this one key with a capital letter; without the exception the
      // action would never be found there.
      const settings = oldEntries[key === 'sendDigitalInvoice' ? 'SendDigitalInvoice' : key]
      if (old === false || typeof settings !== 'object' || !settings.active) return []
      // An action without a rule gives undefined here and stays, whatever its hide function would
      // say.
      if (hidingRules[key]?.(account, settings.hide?.(account) ?? false)) return []
      const press = old ?? onPress
      return [{ label: t(label), Icon: picture, onPress: () => press(context), order: settings.position }]
    })
    .toSorted((one, other) => one.order - other.order)
}

/** Only these ask something of the account. */
const restricted = new Set<ConfiguredActionKey>([
  'digitalBill',
  'automaticDebit',
  'paymentPlan',
  'SOSRecharge',
  'accountExecutive',
  'scheduledCut',
  'consumption',
])

/**
 * Typed over all keys of the catalogue, so the lookup below needs no guard for a missing entry.
 */
const newEntries: Record<ConfiguredActionKey, QuickActionEntry> =
  UtilityConfiguration.dashboard.parameters.quickActions

/** An account that doesn't say so has no prepaid meter. */
const withPrepaid = (account: MaybeAccount) =>
  account && { ...account, is_prepaid: account.is_prepaid ?? false }

/**
 * Conditions compare strictly, so a condition of is_prepaid false would fail on an account that
 * holds null; withPrepaid turns that null into false first. Without an account, restricted actions
 * that have conditions drop out and the others remain.
 */
export function newGetDrawerActions(context: QuickActionContext): QuickActionItem[] {
  const account = withPrepaid(context.currentAccount)
  return catalogue
    .flatMap(({ key, label, onPress, picture, testId }) => {
      const { accountConditions, enabled, order, ...own } = newEntries[key]
      // Conditions on an action outside the restricted set are ignored, not applied.
      if (!enabled || (restricted.has(key) && !conditionsAreValid(accountConditions, account))) return []
      const action = {
        label: t(label),
        Icon: picture,
        // Bound to the context the list was built with; what the caller passes on a press is
        // ignored. The list must be built again when the account changes.
        onPress: () => onPress(context),
        testID: `${TEST_IDS.shortcut.actionButton}${testId}`,
      }
      // Tenants may word an inquiry themselves.
      return [{ ...action, ...own, enabled, order }]
    })
    .toSorted((one, other) => one.order - other.order)
}

/**
 * Decided once, when the module loads. Both must hold: the environment and an older section in the
 * configuration.
 */
const isOld = (IS_PROD || IS_STAGE) && Boolean(UtilityConfiguration.Dashboard)

export const getDrawerActions = isOld ? oldGetDrawerActions : newGetDrawerActions
