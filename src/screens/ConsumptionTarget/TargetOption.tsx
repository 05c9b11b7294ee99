import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVLabel, Surface, Touchable } from '@kit'

type Props = {
  label: string
  /** What it comes to. */
  text?: string
  selected: boolean
  children?: ReactNode
  onPress: () => void
}

/** One of the targets to choose from. */
export function TargetOption({ label, text, selected, children, onPress }: Props) {
  const colorTheme = selected ? 'accent' : 'dark'
  return (
    <Surface
      elevation={2}
      style={[styles.card, { borderColor: selected ? AppColors.actionAccent05 : 'transparent' }]}
    >
      <Touchable
        accessibilityLabel={[label, text].filter(Boolean).join(', ')}
        accessibilityRole="radio"
        accessibilityState={{ checked: selected }}
        style={styles.row}
        onPress={onPress}
      >
        <QVLabel colorTheme={colorTheme} style={styles.label} weight="semibold">
          {label}
        </QVLabel>
        <QVLabel colorTheme={colorTheme}>{text}</QVLabel>
        {children}
      </Touchable>
    </Surface>
  )
}

const styles = StyleSheet.create({
  card: { borderWidth: 2, borderRadius: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56, paddingHorizontal: 16 },
  label: { flex: 1 },
})
