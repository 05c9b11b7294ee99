import { Pressable, StyleSheet, type LayoutChangeEvent } from 'react-native'

import { QVBadge } from '@kit/QVBadge'
import { pressWithSpace } from '@kit/QVCheckBox/pressWithSpace'
import { QVIcon } from '@kit/QVIcon'
import { QVLabel } from '@kit/QVLabel'
import { useTheme } from '@kit/theme'

import { HIERARCHIES, type QVTabsProps, type TabRecord, type TabsColorTheme } from './types'

type Props = {
  colorTheme: TabsColorTheme
  hierarchy?: QVTabsProps<TabRecord>['hierarchy']
  isScrollable: boolean
  isSelected: boolean
  labelProps?: QVTabsProps<TabRecord>['labelProps']
  onLayout?: (event: LayoutChangeEvent) => void
  onPress: () => void
  /** In percent of the bar; the natural width without it. */
  share?: number
  tab: TabRecord
}

export function Tab({
  colorTheme,
  hierarchy,
  isScrollable,
  isSelected,
  labelProps,
  onLayout,
  onPress,
  share,
  tab,
}: Props) {
  const { Palette } = useTheme()
  const { badge, icon, label, walkthrough, walkthroughStyle } = tab
  const ownColorTheme = isSelected ? colorTheme : 'gray'
  const cut = isScrollable ? undefined : { numberOfLines: 1 }

  // A walkthrough measures the tab as well; the bar needs its own measure for the indicator.
  const measure = (event: LayoutChangeEvent) => {
    onLayout?.(event)
    walkthrough?.onLayout?.(event)
  }

  return (
    <Pressable
      {...pressWithSpace(onPress)}
      accessibilityRole="tab"
      aria-selected={isSelected}
      onPress={onPress}
      style={({ pressed }) =>
        isScrollable
          ? [styles.content, styles.natural, pressed && { backgroundColor: Palette.accent['01'] }]
          : [
              styles.content,
              styles.equal,
              { width: `${share ?? 100}%` },
              // The primary indicator is a card of its own; a ground over it would cover its frame.
              isSelected && hierarchy !== HIERARCHIES.PRIMARY && styles.selected,
              walkthroughStyle,
            ]
      }
      {...walkthrough}
      onLayout={measure}
    >
      <QVIcon colorTheme={ownColorTheme} name={icon} />
      <QVLabel
        colorTheme={ownColorTheme}
        shade="04"
        style={isScrollable ? undefined : styles.label}
        weight="medium"
        {...labelProps}
        {...cut}
      >
        {label}
      </QVLabel>
      {badge ? <QVBadge colorTheme="accent" /> : null}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  natural: { height: 48, paddingHorizontal: 16 },
  equal: { height: 48, paddingHorizontal: 8, borderRadius: 4, overflow: 'hidden', marginBottom: 4 },
  selected: { backgroundColor: 'white' },
  // An icon and a dot stay beside the text, in the middle of the tab.
  label: { flexShrink: 1, textAlign: 'center' },
})
