/*
 * Draws a row of tabs and keeps the selection in local state, which a tap, a swipe or a changed
 * selectedIndex can set. Each change of the selection starts a slide of the animated values and
 * then reports the tab to onChange. In a scrollable row the tabs also report their layouts, which
 * give the indicator its place and width and tell the row how far to scroll.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import {
  Animated,
  ScrollView,
  StyleSheet,
  View,
  type LayoutChangeEvent,
  type LayoutRectangle,
} from 'react-native'

import { useTheme } from '@kit/theme'

import { Indicator } from './Indicator'
import { Tab } from './Tab'
import { COLOR_THEMES, HIERARCHIES, type QVTabsProps, type TabRecord } from './types'
import { useSwipe } from './useSwipe'

export { COLOR_THEMES, HIERARCHIES } from './types'
export type { QVTabsProps, TabRecord } from './types'

const SLIDE_DURATION = 300
/** How far from the row's edge the selected tab comes to stand. */
const SCROLL_MARGIN = 50
/** A finger that taps also moves a little. */
const SWIPE_START = 8

/**
 * Labels must differ within a row, since two tabs with the same label would share one React key.
 * The icon counts only when the label is empty or absent.
 */
const getKey = ({ icon, label }: TabRecord) => `tab-${label || icon}`

/** A row of tabs with an indicator that slides to the selected one. */
export function QVTabs<TabType extends TabRecord>({
  colorTheme = COLOR_THEMES.ACCENT,
  hierarchy = HIERARCHIES.SECONDARY,
  labelProps,
  onChange,
  scrollableTabs = false,
  selectedIndex = 0,
  style,
  tabs,
  withTabSliding = true,
}: QVTabsProps<TabType>) {
  const { Palette } = useTheme()
  const [selected, setSelected] = useState(selectedIndex)
  const [given, setGiven] = useState(selectedIndex)
  // Counted in tab indexes, not in pixels. It starts at 0, so a row that opens on tab 2 slides
  // there from the first tab.
  const [position] = useState(() => new Animated.Value(0))
  const [frame] = useState(() => ({ left: new Animated.Value(0), width: new Animated.Value(0) }))
  const row = useRef<ScrollView>(null)
  const layouts = useRef<Record<number, LayoutRectangle>>({})

  // Only a changed prop overrides the user's choice. With selectedIndex 0 and tab 2 tapped, a
  // parent that renders again with 0 leaves tab 2 selected.
  if (given !== selectedIndex) {
    setGiven(selectedIndex)
    setSelected(selectedIndex)
  }

  useEffect(() => {
    const slideTo = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: SLIDE_DURATION, useNativeDriver: false })

    const slides = [slideTo(position, selected)]
    // On mount no layout has been stored yet, so only the position slides and measure places the
    // frame later.
    const layout = layouts.current[selected]
    if (scrollableTabs && layout) {
      row.current?.scrollTo({ x: Math.max(0, layout.x - SCROLL_MARGIN), animated: true })
      slides.push(slideTo(frame.left, layout.x), slideTo(frame.width, layout.width))
    }
    const slide = Animated.parallel(slides)
    slide.start()
    // Stopping the old slide lets the next one start from wherever the values stand.
    return () => slide.stop()
  }, [frame, position, scrollableTabs, selected])

  // Reads the latest tabs and onChange without making them dependencies, so a new callback alone
  // reports nothing. The effect below also runs on mount, so onChange receives the initial tab
  // too.
  const report = useEffectEvent((index: number) => {
    const tab = tabs[index]
    if (tab) onChange?.(tab)
  })
  useEffect(() => {
    report(selected)
  }, [selected])

  const swipe = useSwipe({
    isSwipe: ({ dx, dy }) => Math.abs(dx) > SWIPE_START && Math.abs(dx) > Math.abs(dy),
    onRelease: ({ dx }) => {
      // A finger moving right goes back: from tab 1, dx 40 selects tab 0. Past either end
      // tabs[next] is undefined and the selection stays.
      const next = selected + (dx > 0 ? -1 : 1)
      if (tabs[next]) setSelected(next)
    },
  })

  const measure =
    (index: number) =>
    ({ nativeEvent }: LayoutChangeEvent) => {
      const { layout } = nativeEvent
      const isFirst = !layouts.current[index]
      layouts.current[index] = layout
      // The selected tab's first layout sets the frame at once, without a slide. Later layouts are
      // only stored, for the next selection.
      if (index !== selected || !isFirst) return
      frame.left.setValue(layout.x)
      frame.width.setValue(layout.width)
      row.current?.scrollTo({ x: Math.max(0, layout.x - SCROLL_MARGIN), animated: false })
    }

  // This return has to stay below the hooks, which React needs in the same order on every render.
  if (!tabs.length) return null

  const content = (
    <>
      <Indicator
        colorTheme={colorTheme}
        count={tabs.length}
        frame={scrollableTabs ? frame : undefined}
        hierarchy={hierarchy}
        position={position}
      />
      {tabs.map((tab, index) => (
        <Tab
          colorTheme={colorTheme}
          hierarchy={hierarchy}
          isScrollable={scrollableTabs}
          isSelected={index === selected}
          key={getKey(tab)}
          labelProps={labelProps}
          onLayout={scrollableTabs ? measure(index) : undefined}
          onPress={() => setSelected(index)}
          share={100 / tabs.length}
          tab={tab}
        />
      ))}
    </>
  )

  return (
    <View accessibilityRole="tablist" style={style} {...(withTabSliding && swipe)}>
      <View style={[styles.line, { backgroundColor: Palette.light['04'] }]} />
      {scrollableTabs ? (
        <ScrollView
          contentContainerStyle={styles.scrolled}
          horizontal
          ref={row}
          showsHorizontalScrollIndicator={false}
        >
          {content}
        </ScrollView>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  scrolled: { flexGrow: 1 },
  line: { position: 'absolute', bottom: 0, width: '100%', height: 1 },
})
