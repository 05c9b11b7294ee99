import type { ReactNode } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon, QVLabel, SeparatorBar } from '@kit'

type Props = {
  label: string
  children: ReactNode
  /** What can be done stands at the right: a glyph, or a button of its own. */
  icon?: string
  action?: ReactNode
  onPress?: () => void
}

/** What was chosen, under its name; where it can still be changed, the whole row leads back to it. */
export function SummaryRow({ action, children, icon, label, onPress }: Props) {
  const content = (
    <>
      <View style={styles.texts}>
        <QVLabel colorTheme="gray" variant="small">
          {label}
        </QVLabel>
        {children}
      </View>
      {icon ? <QVIcon colorTheme="accent" name={icon} size={24} /> : null}
      {action}
    </>
  )
  return (
    <>
      {onPress ? (
        <Pressable
          accessibilityRole="button"
          style={({ pressed }) => [styles.row, pressed && { backgroundColor: AppColors.light03 }]}
          onPress={onPress}
        >
          {content}
        </Pressable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
      <SeparatorBar />
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 64, paddingVertical: 12 },
  texts: { flex: 1, gap: 4 },
})
