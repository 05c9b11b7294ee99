/*
 * Holds the two lists of the notifications screen, both built on one generic list. The generic
 * part chooses between placeholders, an empty message and the real list, while each wrapper
 * supplies its items, their keys, how to draw one and what to say when there are none.
 */
import type { ReactElement } from 'react'
import { FlatList, RefreshControl, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AlertCard } from '@app/components/AlertCard'
import { NoResults, type NoResultsProps } from '@app/components/NoResults'
import { CardSkeleton, DEFAULT_LOADERS } from '@app/components/SkeletonLoaderWrapper'
import { t } from '@app/i18n'
import type { AccountAlert } from '@app/services/accountTypes'
import type { UserNotification } from '@app/services/notificationService'

import { NotificationCard } from './NotificationCard'

type Refreshable = { loading: boolean; refresh: () => void }

/**
 * The index is offered to keyOf because alerts are keyed by position, while notifications use
 * their id.
 */
type ListProps<Item> = Refreshable & {
  items: readonly Item[]
  keyOf: (item: Item, index: number) => string
  draw: (item: Item) => ReactElement
  empty: Pick<NoResultsProps, 'colorTheme' | 'CustomIcon' | 'image' | 'message'>
}

/** What both lists do alike: placeholders, nothing to show, pulling down to load again. */
function RefreshableList<Item>({ items, keyOf, draw, empty, loading, refresh }: ListProps<Item>) {
  // Has to stay above the early returns, since React needs the same hooks in the same order at
  // each render.
  const { bottom } = useSafeAreaInsets()
  // Loading wins over the items, so those left from an earlier load are hidden until the new ones
  // are in.
  if (loading) {
    return (
      <View aria-busy style={styles.loading}>
        {Array.from({ length: DEFAULT_LOADERS }, (_, index) => (
          <CardSkeleton key={index} withRightMiddleContent withTitle withTitleComment />
        ))}
      </View>
    )
  }
  // The refresh is handed over here too, because the list with its pull-down control isn't mounted
  // when there is nothing to show.
  if (items.length === 0) return <NoResults {...empty} style={styles.empty} onRefresh={refresh} />
  // The control's spinner is kept off: once loading begins, the placeholders replace the whole
  // list. The bottom padding adds the device's inset, so an inset of 34 gives 50.
  return (
    <FlatList
      contentContainerStyle={[styles.content, { paddingBottom: bottom + 16 }]}
      data={items}
      keyExtractor={keyOf}
      refreshControl={<RefreshControl refreshing={false} onRefresh={refresh} />}
      renderItem={({ item }) => draw(item)}
    />
  )
}

type NotificationListProps = Refreshable & {
  notifications: readonly UserNotification[]
  /** Why they could not be read: that there are none would be a guess. */
  error?: string | null
  read: (notification: UserNotification) => void
  goToProcedures: (notification: UserNotification) => void
}

/**
 * The error takes the place of the empty message, so it is seen only when there are no
 * notifications; if some are held, they are drawn and the error isn't.
 */
export const NotificationList = ({
  notifications,
  error,
  read,
  goToProcedures,
  ...list
}: NotificationListProps) => (
  <RefreshableList
    {...list}
    empty={
      error
        ? { message: error }
        : {
            image: require('@app/assets/Notifications/empty.png'),
            message: t('Notifications:messageNoNotifications'),
          }
    }
    items={notifications}
    keyOf={({ id }) => String(id)}
    draw={(notification) => (
      <NotificationCard
        body={notification.body}
        date={notification.created_at}
        formType={notification.form_type}
        goToProcedures={() => goToProcedures(notification)}
        status={notification.status}
        title={notification.title}
        onPress={() => read(notification)}
      />
    )}
  />
)

/**
 * The key is the position, so the first alert is "alert-0" whichever alert that is. Any state
 * inside a card would therefore stay with the place and not with the alert.
 */
export const AlertList = ({ alerts, ...list }: Refreshable & { alerts: readonly AccountAlert[] }) => (
  <RefreshableList
    {...list}
    empty={{ colorTheme: 'gray', CustomIcon: 'IconBellOff', message: t('AccountAlerts:noAlertsMessage') }}
    items={alerts}
    keyOf={(_alert, index) => `alert-${index}`}
    draw={(alert) => <AlertCard {...alert} />}
  />
)

const styles = StyleSheet.create({
  loading: { flex: 1, overflow: 'hidden', gap: 8, padding: 16 },
  content: { gap: 12, padding: 16 },
  empty: { flex: 1, backgroundColor: 'transparent' },
})
