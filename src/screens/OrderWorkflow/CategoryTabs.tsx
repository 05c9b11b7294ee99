import { useEffect, useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, useWindowDimensions } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel } from '@kit'

/** How much of the tab before stays in sight, so that nobody takes the active one for the first. */
const MARGIN = 48

type Props = { names: readonly string[]; active?: string; onPress: (name: string) => void }

/** Equal shares of the width while every name fits into its own, else a row that scrolls with the active tab. */
export function CategoryTabs({ active, names, onPress }: Props) {
  const { width } = useWindowDimensions()
  const row = useRef<ScrollView>(null)
  const starts = useRef(new Map<string, number>())

  useEffect(() => {
    row.current?.scrollTo({ x: Math.max(0, (starts.current.get(active ?? '') ?? 0) - MARGIN) })
  }, [active])

  return (
    <ScrollView
      ref={row}
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={[styles.row, { borderColor: AppColors.light04 }]}
    >
      {names.map((name) => (
        <Pressable
          key={name}
          accessibilityRole="tab"
          accessibilityState={{ selected: name === active }}
          style={[
            styles.tab,
            { minWidth: width / names.length },
            name === active && { borderColor: AppColors.actionAccent04 },
          ]}
          onLayout={({ nativeEvent }) => starts.current.set(name, nativeEvent.layout.x)}
          onPress={() => onPress(name)}
        >
          <QVLabel colorTheme={name === active ? 'accent' : 'gray'} numberOfLines={1} weight="semibold">
            {name}
          </QVLabel>
        </Pressable>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  row: { flexGrow: 0, flexShrink: 0, borderBottomWidth: 1 },
  tab: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 48,
    paddingHorizontal: 12,
    borderBottomWidth: 2,
    borderColor: 'transparent',
  },
})
