/*
 * Shows the favourites above the remaining actions, grouped by category, and holds the unsaved
 * edition of both. Two things change while editing: the draft says which actions are favourites,
 * and the shared order says where they stand. Drags touch only the order, so whoever needs the
 * true list has to combine the two with inOrder. Saving hands that list to the parent, while
 * cancelling or closing drops the draft and restores the stored order.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSharedValue } from 'react-native-reanimated'

import { DrawerTitle } from '@app/components/DrawerTitle'
import { AppColors } from '@app/components/theme/colors'
import { UtilityConfiguration } from '@app/config'
import { t } from '@app/i18n'
import { TEST_IDS } from '@app/navigation/testIds'
import { QVButton, QVDetailDrawer, QVLabel } from '@kit'

import { QuickActionsRow } from '../QuickActionsRow'
import { addCategory } from '../shortcuts'
import type { QuickActionItem } from '../types'
import type { ActionsToShow } from './actionsToShow'
import { addAndRemove, inOrder, orderOf } from './favorites'
import { QuickActionsRowDraggeable } from './QuickActionsRowDraggeable'

const testIds = TEST_IDS.shortcut.panel

type Props = Omit<ActionsToShow, 'mainActions'> & {
  visible: boolean
  /** The favourites are being saved. */
  loading: boolean
  onClose: () => void
  /**
   * Gets the favourites in the order in which they stand on the screen.
   */
  onSave: (favorites: readonly QuickActionItem[]) => void
}

/**
 * Both lists are kept together, because an action that leaves one enters the other.
 */
type Draft = { favorites: readonly QuickActionItem[]; others: readonly QuickActionItem[] }

/** The quick actions that the main row has no room for; where the tenant allows it, the place to choose favourites. */
export function ViewMoreDrawer({
  visible,
  loading,
  drawerActions,
  favorites: storedFavorites,
  maxFavShortcuts,
  onClose,
  onSave,
}: Props) {
  const { enabled, parameters } = UtilityConfiguration.shortcuts
  /** What is being edited; nothing while the favourites stand as they are stored. */
  const [draft, setDraft] = useState<Draft>()
  // Without a draft the lists follow the props, so newly stored favourites appear by themselves.
  const { favorites, others } = draft ?? { favorites: storedFavorites, others: drawerActions }
  const isEditing = draft !== undefined
  const order = useSharedValue(orderOf(favorites))

  // Adding or removing a favourite changes the list, and the places must then be counted anew from
  // it. A drag leaves the list as it is and doesn't come through here.
  useEffect(() => {
    order.set(orderOf(favorites))
  }, [favorites, order])

  // The order has to be reset by hand. Editing begins with the stored array itself in the draft,
  // so after nothing but drags the list is still the same array and the effect above wouldn't run.
  const cancel = () => {
    setDraft(undefined)
    order.set(orderOf(storedFavorites))
  }
  // The new state only counts from the next render, so favorites is still the edited list on the
  // line that saves it.
  const save = () => {
    setDraft(undefined)
    onSave(inOrder(favorites, order.get()))
  }
  // The dragged order is written into the list first, otherwise the effect would undo the drags
  // when the list changes. If A, B, C were dragged to C, B, A, removing B gives C, A.
  const edit = (id?: number) => {
    const edited = addAndRemove(id, inOrder(favorites, order.get()), others, maxFavShortcuts)
    setDraft({ favorites: edited.favoritesActionsList, others: edited.drawerActionsList })
  }

  // Shared by the favourites and the categories; the latter add that their buttons are additions
  // and whether there is room.
  const editing = { editableQuickActionEnabled: isEditing, editActionList: edit }

  // The header with its buttons needs both shortcuts and their edition to be enabled. Its main
  // button starts a draft from the lists on the screen, or saves it. Where shortcuts are off, the
  // remaining actions stand in one plain row without categories.
  return (
    <QVDetailDrawer
      visible={visible}
      title={t('Shortcuts:detailDrawerTitle')}
      width="100%"
      header={
        <DrawerTitle
          title={t('Shortcuts:detailDrawerTitle')}
          style={styles.title}
          dataTestId={testIds.title}
        />
      }
      styles={{ scrollContainer: styles.scroll }}
      ModalProps={{ animationIn: 'slideInUp', animationOut: 'slideOutDown', swipeDirection: 'down' }}
      onClose={() => {
        // State outlives a hidden drawer that stays mounted, so without this an abandoned draft
        // would still be there at the next opening.
        cancel()
        onClose()
      }}
    >
      <View style={styles.content}>
        {enabled && parameters.edition.enabled ? (
          <View style={styles.header}>
            <View style={styles.headerRow}>
              <QVLabel colorTheme="gray" weight="semibold" variant="subtitle2" style={styles.grow}>
                {t('Shortcuts:favorites')}
              </QVLabel>
              {isEditing ? (
                <QVButton
                  colorTheme="secondary"
                  variant="text"
                  size="small"
                  dataTestId={testIds.cancel}
                  onPress={cancel}
                >
                  {t('Shortcuts:cancel')}
                </QVButton>
              ) : null}
              <QVButton
                colorTheme="primary"
                variant="semitransparent"
                size="small"
                loading={loading}
                style={{ root: { backgroundColor: AppColors.actionAccent01 } }}
                dataTestId={testIds.edit}
                onPress={isEditing ? save : () => setDraft({ favorites, others })}
              >
                {t(isEditing ? 'Shortcuts:store' : 'Shortcuts:edit')}
              </QVButton>
            </View>
            <QVLabel colorTheme="gray" variant="small" dataTestId={testIds.subtitle}>
              {t('Shortcuts:subtitle', { max: maxFavShortcuts })}
            </QVLabel>
          </View>
        ) : null}
        {enabled ? (
          <>
            <QuickActionsRowDraggeable
              {...editing}
              actions={favorites}
              order={order}
              maxShortcutLength={maxFavShortcuts}
              onClose={onClose}
            />
            {addCategory(others).map(({ title, buttons }) => (
              <View key={title ?? ''} style={styles.section}>
                <QVLabel weight="semibold" style={styles.sectionTitle}>
                  {title}
                </QVLabel>
                <QuickActionsRow
                  {...editing}
                  isAddition
                  canAddFavoriteShortcut={favorites.length < maxFavShortcuts}
                  actions={buttons}
                  onClose={onClose}
                />
              </View>
            ))}
          </>
        ) : (
          <QuickActionsRow actions={others} onClose={onClose} />
        )}
      </View>
    </QVDetailDrawer>
  )
}

const styles = StyleSheet.create({
  title: { borderBottomWidth: 0 },
  scroll: { marginLeft: 0 },
  content: { gap: 8, paddingBottom: 24 },
  header: { gap: 8, paddingHorizontal: 20 },
  headerRow: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grow: { flex: 1 },
  section: { gap: 4 },
  sectionTitle: { marginHorizontal: 20 },
})
