/*
 * Draws an order as a card that opens its detail when pressed. The icons, colours and second line
 * come from getStatusLook, while the words in the chip are the order's own status_description.
 * Navigation goes through the shared navigationRef, so the card needs no navigation prop from the
 * screen around it.
 */
import { Pressable, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import type { Order } from '@app/services/orderService'
import { QVIcon, QVLabel, Surface } from '@kit'

import { getStatusLook } from './records'

/**
 * Merged into the app's shared route types, which lets the parameters of this route be checked by
 * the compiler.
 */
declare module '@app/navigation/params' {
  interface RouteParams {
    /**
     * The order itself is passed, not its id, so the detail starts from the data that the card was
     * showing.
     */
    OrderDetail: { order: Order }
  }
}

/** An order in short: how it stands, and when it arrives. */
export function OrderCard({ caption, order, title }: { caption?: string; order: Order; title: string }) {
  // All of these are undefined for a status without a look: the chip then has its text but no icon
  // or background, and the second row is left out. A cancelled order without a reason still has
  // IconSubtitle, so its row stays, with the icon alone.
  const { background, Icon, IconSubtitle, subtitle, theme } = getStatusLook(order)

  return (
    <Surface elevation={2} style={styles.card}>
      <Pressable
        accessibilityRole="button"
        style={({ pressed }) => [styles.content, pressed && { backgroundColor: AppColors.light03 }]}
        onPress={() => navigationRef.navigate(ROUTES.OrderDetail, { order })}
      >
        <View style={styles.row}>
          <View style={styles.texts}>
            <View>
              {caption ? (
                <QVLabel colorTheme="gray" variant="small">
                  {caption}
                </QVLabel>
              ) : null}
              <QVLabel weight="medium">{title}</QVLabel>
            </View>
            {order.status_description ? (
              <View style={[styles.chip, { backgroundColor: background }]}>
                {Icon ? <QVIcon colorTheme={theme} name={Icon} size={20} /> : null}
                <QVLabel colorTheme={theme} variant="small" weight="medium">
                  {order.status_description}
                </QVLabel>
              </View>
            ) : null}
          </View>
          <QVIcon colorTheme="gray" name="IconChevronRight" />
        </View>
        {subtitle || IconSubtitle ? (
          <View style={styles.row}>
            {IconSubtitle ? (
              <View style={[styles.circle, { backgroundColor: AppColors.light03 }]}>
                <QVIcon colorTheme="gray" name={IconSubtitle} size={16} />
              </View>
            ) : null}
            <QVLabel colorTheme="gray" style={styles.text} variant="small">
              {subtitle}
            </QVLabel>
          </View>
        ) : null}
      </Pressable>
    </Surface>
  )
}

/**
 * The card hides its overflow so that the background of a pressed card doesn't stick out of the
 * rounded corners.
 */
const styles = StyleSheet.create({
  card: { borderRadius: 12, overflow: 'hidden' },
  content: { gap: 12, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  texts: { flex: 1, alignItems: 'flex-start', gap: 8 },
  text: { flex: 1 },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 4,
    paddingHorizontal: 8,
    borderRadius: 8,
  },
  circle: { padding: 4, borderRadius: 12 },
})
