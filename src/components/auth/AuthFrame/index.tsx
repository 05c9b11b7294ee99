/*
 * Lays out a form in two parts inside a view that makes room for the keyboard: a scrolling area
 * with the heading and the fields, and below it a fixed footer. The footer is a sibling of the
 * scroll view and not part of its content, which is what keeps it in place.
 */
import type { ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'
import { KeyboardAvoider } from '@platform/keyboard'

type Props = {
  tagline?: string
  /**
   * Decides on the whole heading: without a title, the tagline and the subtitle aren't drawn
   * either.
   */
  title?: string
  subtitle?: string
  /** The main button; it stays in sight while the content scrolls. */
  footer?: ReactNode
  children?: ReactNode
}

/** Every sign-in form: what it is for, its fields, and the way on at the thumb. */
export function AuthFrame({ tagline, title, subtitle, footer, children }: Props) {
  // The footer takes the larger of the inset and 16, not their sum: an inset of 34 gives 34, and
  // none gives 16.
  const { bottom } = useSafeAreaInsets()

  return (
    <KeyboardAvoider style={styles.screen}>
      <ScrollView
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        style={styles.scroll}
      >
        {title ? (
          <View style={styles.heading}>
            <QVLabel colorTheme="gray" variant="small" weight="medium">
              {tagline}
            </QVLabel>
            <QVLabel accessibilityRole="header" variant="title2" weight="semibold">
              {title}
            </QVLabel>
            <QVLabel colorTheme="gray">{subtitle}</QVLabel>
          </View>
        ) : null}
        {children}
      </ScrollView>
      {footer ? <View style={[styles.footer, { paddingBottom: Math.max(bottom, 16) }]}>{footer}</View> : null}
    </KeyboardAvoider>
  )
}

/**
 * `flexGrow` lets short content fill the height of the scroll view, so children can spread over
 * it, while long content still scrolls.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: AppColors.background.formsBackground },
  scroll: { flex: 1 },
  content: { flexGrow: 1, gap: 24, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 32 },
  heading: { gap: 8 },
  footer: { gap: 8, paddingHorizontal: 16, paddingTop: 12 },
})
