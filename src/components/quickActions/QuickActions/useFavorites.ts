import { useMemo, useState } from 'react'

import { UtilityConfiguration } from '@app/config'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import type { Shortcut } from '@app/services/shortcutsService'
import { actionCreators as authActions } from '@app/store/auth/actions'
import { useAppDispatch, useAppSelector } from '@app/store/hooks'

import { getFavoritesShortcuts } from '../shortcuts'
import type { QuickActionItem, StoredFavorite } from '../types'

/** The preferences hold whatever any version of the app wrote there. */
const isFavorites = (value: unknown): value is StoredFavorite[] =>
  Array.isArray(value) &&
  value.every((entry: unknown) => typeof entry === 'object' && entry !== null && 'label' in entry)

/** What is stored of a favourite. Whether the current account allows it must not stay with it for the others. */
function toStored(
  { Icon: _icon, onPress: _press, ...data }: QuickActionItem,
  shortcuts: readonly Shortcut[],
) {
  const enabled = shortcuts.find(({ id }) => id === data.id)?.enabled ?? data.enabled
  return { ...data, enabled }
}

/** The user's favourite quick actions of a scope; null where the tenant has none. */
export function useFavorites(scope = '') {
  const key = `mobile_favorite_${scope}_shortcuts`
  const dispatch = useAppDispatch()
  const currentAccount = useAppSelector((state) => state.account.currentAccount)
  const stored = useAppSelector((state) => state.auth.currentUser?.preferences?.[key])
  const shortcuts = useAppSelector((state) => state.shortcuts.shortcuts)
  /** What was just saved shows at once; if it can't be kept, the stored ones come back. */
  const [saving, setSaving] = useState<readonly QuickActionItem[]>()

  const favorites = useMemo(
    () =>
      getFavoritesShortcuts({
        currentAccount,
        favoriteActions: isFavorites(stored) ? stored : [],
        enabled: UtilityConfiguration.shortcuts.enabled,
      }),
    [currentAccount, stored],
  )

  const save = async (list: readonly QuickActionItem[]) => {
    setSaving(list)
    eventMultitracking(analyticsEvents.CANTIDAD_MODIFICACION_ATAJOS)
    let written: Promise<void> | undefined
    // The preferences are kept whole, and other features have entries there: only fresh ones may be written back.
    await dispatch(
      authActions.getUser({
        successCallback: ({ preferences }) => {
          const next = { ...preferences, [key]: list.map((action) => toStored(action, shortcuts)) }
          written = dispatch(authActions.setShortcutPreferences(next))
        },
      }),
    )
    await written
    setSaving(undefined)
  }

  return { favorites: saving ?? favorites, isSaving: saving !== undefined, save }
}
