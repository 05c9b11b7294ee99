/*
 * Draws one radio choice of the appointment steps by filling the shared `ChoiceCard` with a label
 * and optional details. The parent decides what is selected; here that only changes the label's
 * colour and is passed on to the card.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { ChoiceCard } from '@app/components/ChoiceCard'
import { QVLabel } from '@kit'

type Props = {
  label: string
  selected: boolean
  onPress: () => void
  centered?: boolean
  style?: StyleProp<ViewStyle>
  children?: ReactNode
}

/** One of several offices, kinds of attention or times. */
export const TurnOption = ({ centered = false, children, label, onPress, selected, style }: Props) => (
  <ChoiceCard
    contentStyle={[styles.content, centered && styles.centered]}
    selected={selected}
    style={style}
    onPress={onPress}
  >
    <QVLabel colorTheme={selected ? 'accent' : 'dark'} variant="subtitle1" weight="medium">
      {label}
    </QVLabel>
    {children}
  </ChoiceCard>
)

/**
 * `centered` comes after `content` in the style list, so its alignment and its padding of 10 win.
 */
const styles = StyleSheet.create({
  content: {
    flexDirection: 'column',
    alignItems: 'stretch',
    justifyContent: 'center',
    gap: 4,
    minHeight: 48,
    padding: 14,
  },
  centered: { alignItems: 'center', padding: 10 },
})
