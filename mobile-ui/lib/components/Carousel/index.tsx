/*
 * Scrolls through items in a FlatList and keeps track of the one in front. Positions in the list
 * and indexes of items differ when it loops, because a copy is added at both ends: scrollTo takes
 * positions, while current and onChange use indexes. A scroll ends in handleRest, which turns the
 * offset into an index, leaves a copy for its original and reports the change. A new current item
 * then starts the next autoplay wait.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
  useState,
  type ReactNode,
  type Ref,
} from 'react'
import { FlatList, View, type StyleProp, type ViewStyle } from 'react-native'

import { IS_WEB } from '../utils/platform'
import { WINDOW_WIDTH } from '../utils/scale'
import { addClones, getItemWidth, toItemIndex } from './layout'

export type CarouselHandle = { scrollToIndex: (index: number) => void }

export type CarouselProps<Item> = {
  items: readonly Item[]
  renderItem: (item: Item, index: number) => ReactNode
  keyExtractor?: (item: Item, index: number) => string | number
  keyPrefix?: string
  horizontal?: boolean
  contentWidth?: number
  contentHeight?: number
  /** Between two items. */
  spacing?: number
  /** How much of the neighbours shows at both sides. */
  visibleEdge?: number
  loop?: boolean
  autoPlay?: boolean
  /** In milliseconds. */
  autoPlayDelay?: number
  /**
   * Read on the first render only; later moves go through scrollToIndex.
   */
  initialIndex?: number
  itemStyle?: StyleProp<ViewStyle>
  contentContainerStyle?: StyleProp<ViewStyle>
  /** Called with the index of the item that came to rest. */
  onChange?: (index: number) => void
  showsHorizontalScrollIndicator?: boolean
  showsVerticalScrollIndicator?: boolean
  ref?: Ref<CarouselHandle>
}

/** The browser doesn't tell when a scroll has come to rest. */
const REST_DELAY = 120

/** Items side by side, one in front at a time. */
export function Carousel<Item>({
  items,
  renderItem,
  keyExtractor = (_item, index) => index,
  keyPrefix = 'carousel',
  horizontal = true,
  contentWidth = WINDOW_WIDTH,
  contentHeight,
  spacing = 0,
  visibleEdge = 0,
  loop = false,
  autoPlay = false,
  autoPlayDelay = 5000,
  initialIndex = 0,
  itemStyle,
  contentContainerStyle,
  onChange,
  showsHorizontalScrollIndicator = false,
  showsVerticalScrollIndicator = false,
  ref,
}: CarouselProps<Item>) {
  const list = useRef<FlatList<Item>>(null)
  const resting = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [current, setCurrent] = useState(initialIndex)
  const count = items.length
  const loops = loop && count > 1
  // With a copy at each end, items A, B and C become C, A, B, C, A. Item 0 then lies at position
  // 1, so an index needs clones added before it is scrolled to.
  const clones = loops ? 1 : 0
  // A width of 320 with edges of 20 and a spacing of 10 leaves 320 - 2 * 30 = 260 for an item. A
  // vertical list uses the full height and shows no neighbours.
  const side = horizontal ? getItemWidth(contentWidth, visibleEdge, spacing) : (contentHeight ?? 0)
  // The distance from one item to the next. Scrolling, snapping, item layout and handleRest all
  // rely on it, so they have to use the same value.
  const step = side + spacing

  const scrollTo = (position: number, animated: boolean) =>
    list.current?.scrollToOffset({ offset: position * step, animated })

  // With three looping items and a step of 300, an offset of 1200 is position 4, the copy of item
  // 0. The list jumps to position 1, offset 300, without animation, so the change can't be seen.
  const handleRest = (offset: number) => {
    // A step of 0 would make the division useless, and an empty list has no item to report.
    if (!step || !count) return
    const position = Math.round(offset / step)
    const index = toItemIndex(position, count, clones)
    // At a copy beyond an end, the list goes on from the item itself.
    if (position !== index + clones) scrollTo(index + clones, false)
    // A scroll that ends on the item it began with reports nothing.
    if (index === current) return
    setCurrent(index)
    onChange?.(index)
  }

  // Has no dependency list, so the handle is renewed on each render and scrolls with the latest
  // step and clones.
  useImperativeHandle(ref, () => ({ scrollToIndex: (index) => scrollTo(index + clones, true) }))

  // When it loops, the last of three items goes on to position 2 + 1 + 1 = 4, the copy of the
  // first, and handleRest does the jump. Without a loop (2 + 1) % 3 = 0 scrolls back to the start.
  const showNext = useEffectEvent(() => scrollTo(loops ? current + clones + 1 : (current + 1) % count, true))
  const plays = autoPlay && autoPlayDelay > 0 && count > 1
  // A single timeout, not an interval: a change of current, by hand or by autoplay, starts the
  // full delay again. As an effect event, showNext reads the latest values without being a
  // dependency.
  useEffect(() => {
    if (!plays) return undefined
    const timer = setTimeout(showNext, autoPlayDelay)
    return () => clearTimeout(timer)
  }, [autoPlayDelay, current, plays])
  // A rest timer that is still waiting must not fire after the list is gone.
  useEffect(() => () => clearTimeout(resting.current), [])

  // Space before the first and after the last item, so that they can be centred too: (320 - 260) /
  // 2 = 30. It also makes position times step the offset at which an item is centred.
  const edge = Math.max(0, (contentWidth - side) / 2)
  return (
    <View style={{ width: contentWidth, height: contentHeight }}>
      <FlatList
        ref={list}
        contentContainerStyle={[horizontal && { paddingHorizontal: edge }, contentContainerStyle]}
        data={addClones(items, clones)}
        decelerationRate="fast"
        disableIntervalMomentum
        getItemLayout={(_data, index) => ({ index, length: step, offset: step * index })}
        horizontal={horizontal}
        keyExtractor={(item, position) =>
          `${keyPrefix}-${position}-${keyExtractor(item, toItemIndex(position, count, clones))}`
        }
        renderItem={({ item, index: position }) => (
          <View
            style={[
              horizontal ? { width: side } : { height: side },
              { overflow: 'hidden' },
              position < count + 2 * clones - 1 &&
                (horizontal ? { marginRight: spacing } : { marginBottom: spacing }),
              IS_WEB && { scrollSnapAlign: 'center' },
              itemStyle,
            ]}
          >
            {renderItem(item, toItemIndex(position, count, clones))}
          </View>
        )}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={showsHorizontalScrollIndicator}
        showsVerticalScrollIndicator={showsVerticalScrollIndicator}
        snapToInterval={step}
        style={IS_WEB && { scrollSnapType: horizontal ? 'x mandatory' : 'y mandatory' }}
        onLayout={() => scrollTo(current + clones, false)}
        onMomentumScrollEnd={({ nativeEvent: { contentOffset } }) =>
          handleRest(horizontal ? contentOffset.x : contentOffset.y)
        }
        onScroll={({ nativeEvent: { contentOffset } }) => {
          const offset = horizontal ? contentOffset.x : contentOffset.y
          // Each scroll event puts the timer off, so handleRest runs once no event has come for
          // the length of REST_DELAY, with the last offset seen.
          clearTimeout(resting.current)
          resting.current = setTimeout(() => handleRest(offset), REST_DELAY)
        }}
      />
    </View>
  )
}
