import type { ReactNode } from 'react'
import { Pressable, StyleSheet } from 'react-native'

/** The whole row does what its small button does; screen readers keep to the button, which has a name. */
export const PressableRow = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  <Pressable
    accessible={false}
    focusable={false}
    style={({ pressed }) => pressed && styles.pressed}
    onPress={onPress}
  >
    {children}
  </Pressable>
)

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } })
