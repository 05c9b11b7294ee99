/** The frame that the lists of bills, payments and recharges share: a heading, one page of cards, and the pager. */
import type { ReactElement } from 'react'
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { Paginator } from '@app/components/Paginator'
import { AppColors } from '@app/components/theme/colors'
import { QVLabel } from '@kit'

import type { Pages } from './usePages'

/**
 * `Item` ties the records in `pages` to `keyOf` and `renderItem`, so all three must agree on one
 * type.
 */
type Props<Item> = {
  title: string
  titleTestId: string
  /** Stands at the end of the heading. */
  action?: ReactElement | null
  pages: Pages<Item>
  /**
   * The index counts within `pages.items`, and the keys must be unique there.
   */
  keyOf: (item: Item, index: number) => string
  renderItem: (item: Item, index: number) => ReactElement
  /**
   * Feeds only the spinner of the pull gesture, so it has no effect without `onRefresh`.
   */
  loading?: boolean
  /** Lets a pull load the list again. */
  onRefresh?: () => void
}

/**
 * Paging is left to `pages`: the pager calls its functions, and the list shows whatever items it
 * then holds.
 */
export function HistoryList<Item>({
  title,
  titleTestId,
  action,
  pages,
  keyOf,
  renderItem,
  loading = false,
  onRefresh,
}: Props<Item>) {
  // Added to the pager's bottom padding, as the pager is the lowest element: an inset of 34 gives
  // 42.
  const { bottom } = useSafeAreaInsets()

  // A change of size or page, say from `10-1` to `10-2`, changes the list's key, which remounts it
  // and drops the old scroll offset. The first render covers a full page of cards. The pager lies
  // outside the list, so it stays put while the cards scroll.
  return (
    <View style={[styles.frame, { backgroundColor: AppColors.background.appBackgroundColor }]}>
      <FlatList
        // Another page begins at its first card.
        key={`${pages.size}-${pages.page}`}
        contentContainerStyle={styles.content}
        data={pages.items}
        initialNumToRender={pages.size}
        ItemSeparatorComponent={Gap}
        keyExtractor={keyOf}
        ListHeaderComponent={
          <View style={styles.heading}>
            <QVLabel dataTestId={titleTestId} variant="subtitle1" weight="medium">
              {title}
            </QVLabel>
            {action}
          </View>
        }
        refreshControl={onRefresh ? <RefreshControl refreshing={loading} onRefresh={onRefresh} /> : undefined}
        renderItem={({ item, index }) => renderItem(item, index)}
      />
      <View
        style={[
          styles.pager,
          { backgroundColor: AppColors.white, borderTopColor: AppColors.light04, paddingBottom: 8 + bottom },
        ]}
      >
        <Paginator
          itemsToShow={pages.size}
          pageLenght={pages.count}
          selectedPage={pages.page}
          onChangePageSize={pages.changeSize}
          onGoToNextPage={pages.goToNext}
          onGoToPrevPage={pages.goToPrevious}
        />
      </View>
    </View>
  )
}

/**
 * Defined outside the component to keep one identity between renders. The list puts it between
 * cards, not before the first or after the last.
 */
const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  frame: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 20 },
  gap: { height: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 60 },
  pager: { borderTopWidth: 1, paddingHorizontal: 16, paddingTop: 8 },
})
