import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { Surface, Touchable } from '@kit'

type Props = {
  selected: boolean
  children: ReactNode
  /** Stands beside what is pressed, with a press of its own. */
  aside?: ReactNode
  disabled?: boolean
  /** The press leads to the choice instead of making it. */
  opensChoice?: boolean
  accessibilityLabel?: string
  testID?: string
  style?: StyleProp<ViewStyle>
  /** How the children stand; in a row unless it says otherwise. */
  contentStyle?: StyleProp<ViewStyle>
  onPress: () => void
}

/** The frame of one of a few things to choose from. */
export const ChoiceCard = ({
  selected,
  children,
  aside,
  disabled = false,
  opensChoice = false,
  accessibilityLabel,
  testID,
  style,
  contentStyle,
  onPress,
}: Props) => (
  <Surface
    elevation={disabled ? 0 : 2}
    style={[
      styles.card,
      { backgroundColor: AppColors.white, borderColor: selected ? AppColors.actionAccent04 : 'transparent' },
      disabled && styles.disabled,
      style,
    ]}
  >
    <Touchable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={opensChoice ? 'button' : 'radio'}
      aria-checked={opensChoice ? undefined : selected}
      disabled={disabled}
      style={[styles.content, contentStyle]}
      testID={testID}
      onPress={onPress}
    >
      {children}
    </Touchable>
    {aside}
  </Surface>
)

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', borderRadius: 12, borderWidth: 2 },
  disabled: { opacity: 0.4 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 64,
    padding: 16,
    borderRadius: 10,
  },
})
