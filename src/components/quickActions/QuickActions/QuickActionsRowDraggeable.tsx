/*
 * Lays the favourites out as absolutely placed buttons over a layer of dashed slots. All buttons
 * share one order, a map from id to place. A drag moves its own button with the finger and writes
 * exchanges into that order, and the other buttons watch the order and glide to their new places.
 * The order is owned by the caller, which reads the result from it; React state isn't touched
 * during a drag.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated, {
  type SharedValue,
  useAnimatedReaction,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'

import { type EditingProps, QuickAction } from '../QuickAction'
import { QuickActionSlots } from '../QuickActionSlots'
import { useRunAction } from '../QuickActionsRow'
import type { QuickActionItem } from '../types'
import type { Order } from './favorites'
import { CELL_HEIGHT, CELL_WIDTH, COLUMNS, getOrder, getPosition, swap } from './grid'

/** Less than what pulls the drawer away, so that a moved button never takes the drawer with it. */
const DRAG_START = 4

/** In a browser the finger that leaves a dragged button also presses it. */
const PRESS_AFTER_DRAG = 100
/**
 * Called from the gesture on the UI thread and from the press handler on the JS thread; the
 * directive makes the first possible.
 */
const now = () => {
  'worklet'
  return Date.now()
}
/**
 * A drag that ended at 1000 swallows a press at 1060 but not one at 1100. Before the first drag
 * draggedAt is 0, so no press is held back.
 */
const endedDrag = (draggedAt: SharedValue<number>) => now() - draggedAt.get() < PRESS_AFTER_DRAG

type DraggableProps = {
  /**
   * A string, because the keys of Order are strings.
   */
  id: string
  order: SharedValue<Order>
  draggedAt: SharedValue<number>
  enabled: boolean
  children: ReactNode
}

/** Follows the finger and exchanges places on the way, all without drawing the screen anew. */
function Draggable({ id, order, draggedAt, enabled, children }: DraggableProps) {
  // Only the first render uses this position; later the shared values keep their own, and the
  // reaction below moves them.
  const first = getPosition(order.get()[id] ?? 0)
  const x = useSharedValue(first.x)
  const y = useSharedValue(first.y)
  const start = useSharedValue(first)
  const isActive = useSharedValue(false)

  useAnimatedReaction(
    () => order.get()[id],
    (place, before) => {
      // The dragged button is left to the finger. On the first run before is null, and the button
      // is put in its place without an animation.
      if (place === undefined || place === before || isActive.get()) return
      const position = getPosition(place)
      x.set(before === null ? position.x : withTiming(position.x))
      y.set(before === null ? position.y : withTiming(position.y))
    },
  )

  const pan = Gesture.Pan()
    .enabled(enabled)
    .minDistance(DRAG_START)
    .onStart(() => {
      isActive.set(true)
      // The button may still be gliding, so the drag starts from where it is now and not from its
      // place in the grid.
      start.set({ x: x.get(), y: y.get() })
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(start.get().x + translationX)
      y.set(start.get().y + translationY)
      // The place under the button's present position is taken at once, so the exchange shows
      // before the finger lifts.
      order.set(swap(order.get(), id, getOrder(x.get(), y.get())))
    })
    .onFinalize(() => {
      // This also runs for touches that never became a drag. Without the check a plain tap would
      // set draggedAt and its own press would then be ignored.
      if (!isActive.get()) return
      // The order changed during the drag, when the reaction skipped this button, so it has to be
      // sent to its final place here.
      const position = getPosition(order.get()[id] ?? 0)
      x.set(withTiming(position.x))
      y.set(withTiming(position.y))
      isActive.set(false)
      draggedAt.set(now())
    })

  const style = useAnimatedStyle(() => ({
    zIndex: isActive.get() ? 1000 : 1,
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: isActive.get() ? 1.1 : 1 }],
  }))

  return (
    <GestureDetector gesture={pan}>
      <Animated.View style={[styles.cell, styles.button, style]}>{children}</Animated.View>
    </GestureDetector>
  )
}

type Props = EditingProps & {
  actions: readonly QuickActionItem[]
  order: SharedValue<Order>
  maxShortcutLength: number
  onClose: () => void
}

/** The favourites on their places; while they are edited they can be dragged onto each other's. */
export function QuickActionsRowDraggeable({ actions, order, maxShortcutLength, onClose, ...editing }: Props) {
  const run = useRunAction(onClose)
  const draggedAt = useSharedValue(0)
  // Stands in for the given editActionList, so that the press that follows a drag doesn't remove
  // the favourite just moved.
  const edit = (id?: number) => {
    if (!endedDrag(draggedAt)) editing.editActionList?.(id)
  }
  const isEditing = editing.editableQuickActionEnabled === true
  // More may be stored than fit today.
  const places = isEditing ? Math.max(maxShortcutLength, actions.length) : actions.length
  // This has to stay below the hooks, which must run on every render.
  if (places === 0) return null

  // Absolutely placed buttons give their parent no height, so it is reckoned from the rows: were
  // COLUMNS 4, five places would take two rows.
  return (
    <View style={{ height: Math.ceil(places / COLUMNS) * CELL_HEIGHT }}>
      <View style={styles.slots}>
        <QuickActionSlots height={CELL_HEIGHT} length={places} occupied={actions.length} />
      </View>
      {actions.map((action) => (
        <Draggable
          key={action.id}
          id={String(action.id)}
          order={order}
          draggedAt={draggedAt}
          enabled={isEditing}
        >
          <QuickAction
            {...editing}
            editActionList={edit}
            id={action.id}
            label={action.label}
            badge={action.badge}
            enabled={action.enabled}
            destination={action.destination}
            testID={action.testID}
            iconUri={action.icon}
            staticIcon={action.Icon}
            onPress={() => run(action)}
          />
        </Draggable>
      ))}
    </View>
  )
}

/**
 * The buttons start at the top left corner, so their translation is their position. The slots wrap
 * in normal flow and have to match the same grid.
 */
const styles = StyleSheet.create({
  slots: { ...StyleSheet.absoluteFill, flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: CELL_WIDTH, height: CELL_HEIGHT, alignItems: 'center' },
  button: { position: 'absolute', top: 0, left: 0 },
})
