/*
 * Lays out a voucher screen: content that scrolls, and below it an optional bar of actions that
 * stays put. Whichever part is lowest adds the safe area's bottom inset, so that it is counted
 * once.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel, Surface } from '@kit'
import { KeyboardAvoider } from '@platform/keyboard'

export const Heading = ({ subtitle, title }: { title: string; subtitle: string }) => (
  <View style={styles.heading}>
    <QVLabel variant="title3" weight="medium">
      {title}
    </QVLabel>
    <QVLabel colorTheme="gray">{subtitle}</QVLabel>
  </View>
)

/** What can be done on a screen, always in sight at its bottom. */
export function ActionBar({ children }: { children: ReactNode }) {
  // With an inset of 34 the bar's bottom padding is 50; it replaces the 16 of the style sheet.
  const { bottom } = useSafeAreaInsets()
  return (
    <Surface elevation={2} position="top" style={[styles.bar, { paddingBottom: bottom + 16 }]}>
      {children}
    </Surface>
  )
}

/** A screen that scrolls above its action. */
export function Page({
  actions,
  centered = false,
  children,
}: {
  /**
   * Without actions no bar is drawn, and the scrolling content keeps clear of the bottom edge
   * itself.
   */
  actions?: ReactNode
  centered?: boolean
  children: ReactNode
}) {
  // Used only when there are no actions: an inset of 34 then gives the content 58 below instead of
  // 24.
  const { bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoider style={[styles.screen, { backgroundColor: AppColors.light01 }]}>
      <ScrollView
        contentContainerStyle={[
          styles.content,
          centered && styles.centered,
          !actions && { paddingBottom: bottom + 24 },
        ]}
        keyboardShouldPersistTaps="handled"
        style={styles.screen}
      >
        {children}
      </ScrollView>
      {actions ? <ActionBar>{actions}</ActionBar> : null}
    </KeyboardAvoider>
  )
}

/**
 * Growing to the full height is what lets centered have an effect when the content is shorter than
 * the screen.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: 24, padding: 16, paddingBottom: 24 },
  centered: { justifyContent: 'center' },
  heading: { gap: 4 },
  bar: { gap: 12, padding: 16 },
})
