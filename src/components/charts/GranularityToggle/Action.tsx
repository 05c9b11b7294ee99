import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { QVIcon, QVLabel, Touchable } from '@kit'
import { Surface } from '@kit/Surface'

type Props = {
  onPress?: () => void
  /** Name of a kit icon. */
  Icon?: string
  label?: string
  accessibilityLabel?: string
  /** Keeps its place without being there. */
  hidden?: boolean
  style?: StyleProp<ViewStyle>
}

/** A small round button beside a chart. */
export const Action = ({ onPress, Icon, label, accessibilityLabel = label, hidden = false, style }: Props) =>
  hidden ? (
    <View style={[styles.place, style]} />
  ) : (
    <Touchable
      borderless
      accessibilityLabel={accessibilityLabel}
      style={[styles.place, style]}
      onPress={onPress}
    >
      <Surface elevation={2} style={styles.face}>
        {Icon ? <QVIcon colorTheme="accent" name={Icon} size={20} /> : null}
        {label ? <QVLabel colorTheme="accent">{label}</QVLabel> : null}
      </Surface>
    </Touchable>
  )

const styles = StyleSheet.create({
  // The face is drawn smaller than what answers to a finger.
  place: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  face: {
    minWidth: 36,
    height: 36,
    flexDirection: 'row',
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
  },
})
