/*
 * Draws one target as a card that can be chosen, with its label, an optional amount and room for
 * more, such as an icon. It holds no state: the parent decides what is selected. Without a text,
 * the accessibility label is the label alone.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { QVLabel } from '@kit'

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
    <ChoiceCard
      accessibilityLabel={[label, text].filter(Boolean).join(', ')}
      selected={selected}
      onPress={onPress}
    >
      <QVLabel colorTheme={colorTheme} style={styles.label} weight="semibold">
        {label}
      </QVLabel>
      <QVLabel colorTheme={colorTheme}>{text}</QVLabel>
      {children}
    </ChoiceCard>
  )
}

const styles = StyleSheet.create({ label: { flex: 1 } })
