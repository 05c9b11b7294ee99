/*
 * Shows the quick actions of one scope as a row and keeps the rest in a drawer. The store and the
 * scope's favourites go through getActionsToShow, whose result feeds the row and is spread whole
 * into the drawer. The open flag lives here, because the action that opens the drawer sits in the
 * row while closing comes from the drawer.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { useAppSelector } from '@app/store/hooks'

import { QuickActionsRow } from '../QuickActionsRow'
import type { QuickActionItem } from '../types'
import { getActionsToShow } from './actionsToShow'
import { useFavorites } from './useFavorites'
import { ViewMoreDrawer } from './ViewMoreDrawer'

type Props = {
  actions?: readonly QuickActionItem[]
  scope?: string
  isDashboard?: boolean
  /** One line also where the backend allows two. */
  oneLine?: boolean
  dataTestId?: string
}

/**
 * One array for all renders without actions; an inline default would be a new array on each
 * render.
 */
const NO_ACTIONS: readonly QuickActionItem[] = []

/** The quick actions of a scope: as many as fit, and a drawer with the others. */
export function QuickActions({ actions = NO_ACTIONS, scope, isDashboard, oneLine, dataTestId }: Props) {
  const [isDrawerOpen, setIsDrawerOpen] = useState(false)
  const hasTwoLines = useAppSelector((state) => state.utility.configuration.two_lines_shortcuts_enabled)
  const loading = useAppSelector(
    ({ account, shortcuts }) => shortcuts.shortcutsLoading || account.changeAccountAndViewLoading,
  )
  const { favorites, isSaving, save } = useFavorites(scope)

  // The flag and oneLine meet here: with the backend's flag on, oneLine still brings 2 down to 1.
  const shown = getActionsToShow({
    openDrawer: () => setIsDrawerOpen(true),
    scope,
    lines: hasTwoLines && !oneLine ? 2 : 1,
    actions,
    favorites,
  })

  return (
    <>
      <QuickActionsRow
        actions={shown.mainActions}
        loading={loading}
        isDashboard={isDashboard}
        dataTestId={dataTestId}
        style={{ quickActionsContainer: [styles.raised, { shadowColor: AppColors.shadowColorLevel1 }] }}
      />
      <ViewMoreDrawer
        {...shown}
        visible={isDrawerOpen}
        loading={isSaving}
        onClose={() => setIsDrawerOpen(false)}
        onSave={save}
      />
    </>
  )
}

const styles = StyleSheet.create({
  raised: { shadowOffset: { width: 0, height: 2 }, shadowOpacity: 1, shadowRadius: 8, elevation: 4 },
})
