/*
 * Holds the common pieces of the appointment steps: a titled block, an information notice and a
 * picture with a text for empty lists. They keep no state and draw what they are given.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { AssetRegistry } from '@app/components/AssetRegistry'
import { AppColors } from '@app/components/theme/colors'
import { QVIcon, QVLabel } from '@kit'

/**
 * The title has the header role, so screen readers can jump from one step to the next.
 */
export const Section = ({ children, title }: { title: string; children: ReactNode }) => (
  <View style={styles.section}>
    <QVLabel accessibilityRole="header" variant="subtitle1" weight="medium">
      {title}
    </QVLabel>
    {children}
  </View>
)

/** Something to know before going on. */
export const Notice = ({ children }: { children: string }) => (
  <View style={[styles.notice, { backgroundColor: AppColors.semanticInformation01 }]}>
    <QVIcon colorTheme="dark" name="IconInfoCircle" size={24} />
    <QVLabel style={styles.text} weight="medium">
      {children}
    </QVLabel>
  </View>
)

/** Where there is nothing to choose from. */
export function Nothing({ children, picture }: { picture: 'timer' | 'unavailable'; children: string }) {
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for this
  // variable.
  const Picture = AssetRegistry.Turns[picture]
  return (
    <View style={styles.nothing}>
      <Picture height={64} width={64} />
      <QVLabel style={styles.centered} variant="title3" weight="medium">
        {children}
      </QVLabel>
    </View>
  )
}

/**
 * `flex: 1` on the notice's text makes long messages wrap beside the icon instead of running past
 * the edge.
 */
const styles = StyleSheet.create({
  section: { gap: 16 },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 8 },
  text: { flex: 1 },
  nothing: { alignItems: 'center', gap: 16, paddingVertical: 24 },
  centered: { textAlign: 'center' },
})
