/** Quick actions out of the backend's shortcuts and out of the user's favourites. */
import { UtilityConfiguration } from '@app/config'
import { TEST_IDS } from '@app/navigation/testIds'
import type { Account } from '@app/services/accountTypes'
import type { Shortcut } from '@app/services/shortcutsService'
import { MOBILE_ANDROID, MOBILE_IOS } from '@app/store/shortcuts/destinations'

import { conditionsAreValid, destinationIsValid, shortcutIsEnabled } from './conditions'
import { getDestinationAction } from './destinations'
import type { QuickActionContext, QuickActionItem, StoredFavorite } from './types'

const { hideDisabledShortcuts } = UtilityConfiguration.shortcuts.parameters

const testIdOf = (destination = '') => `${TEST_IDS.shortcut.actionButton}${destination}`

const withoutHidden = <Item extends QuickActionItem>(items: Item[]): Item[] =>
  hideDisabledShortcuts ? items.filter(({ enabled }) => enabled) : items

type Source = Pick<QuickActionContext, 'currentAccount' | 'currentUser' | 'currentScope' | 'shortcuts'>

/**
 * The shortcuts of a scope, in the backend's order. What the user isn't leaves an action out; what the account
 * isn't only disables it.
 */
export function getQuickActions({
  currentAccount,
  currentScope,
  currentUser,
  shortcuts = [],
}: Source): (QuickActionItem & Shortcut)[] {
  const listed = shortcuts.filter(
    ({ channels = [], destination, filters, scope }) =>
      scope === currentScope &&
      (channels.includes(MOBILE_ANDROID) || channels.includes(MOBILE_IOS)) &&
      conditionsAreValid(filters?.userConditions, currentUser) &&
      destinationIsValid(destination),
  )
  const actions = listed.map((shortcut) => ({
    ...shortcut,
    enabled: shortcutIsEnabled(currentAccount, shortcut),
    label: shortcut.name,
    onPress: getDestinationAction,
    testID: testIdOf(shortcut.destination),
  }))
  return withoutHidden(actions).toSorted((one, other) => (one.order ?? 0) - (other.order ?? 0))
}

/** Null where the tenant has no favourites at all. */
export function getFavoritesShortcuts({
  currentAccount,
  enabled,
  favoriteActions,
}: {
  currentAccount?: Partial<Account> | null
  enabled?: boolean
  favoriteActions?: readonly StoredFavorite[] | null
}): QuickActionItem[] | null {
  if (!enabled) return null
  const favorites = (favoriteActions ?? []).map((favorite) => ({
    ...favorite,
    enabled: shortcutIsEnabled(currentAccount, favorite),
    onPress: getDestinationAction,
    testID: testIdOf(favorite.destination),
  }))
  return withoutHidden(favorites)
}

export type QuickActionSection = { title?: string; buttons: QuickActionItem[] }

/** By category, in the order in which the categories first occur. */
export function addCategory(actions: readonly QuickActionItem[]): QuickActionSection[] {
  const sections = new Map<string | undefined, QuickActionItem[]>()
  for (const action of actions) {
    const buttons = sections.get(action.category)
    if (buttons) buttons.push(action)
    else sections.set(action.category, [action])
  }
  return [...sections].map(([title, buttons]) => ({ title, buttons }))
}
