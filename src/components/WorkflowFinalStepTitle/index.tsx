/*
 * Draws a centred bold title under an optional icon. The caller's styles come last in each array,
 * so they win over the ones defined here.
 */
import type { ComponentType } from 'react'
import { StyleSheet, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native'
import { QVLabel } from '@kit'

type Props = {
  title: string
  /**
   * The component itself, not an element. It is drawn without props, so it has to bring its own
   * size and colour.
   */
  Icon?: ComponentType
  style?: { container?: StyleProp<ViewStyle>; label?: StyleProp<TextStyle> }
}

/** The heading of a workflow's last step, which says that it worked. */
export function WorkflowFinalStepTitle({ title, Icon, style = {} }: Props) {
  return (
    <View style={[styles.container, style.container]}>
      {Icon ? <Icon /> : null}
      <QVLabel variant="title3" weight="bold" style={[styles.label, style.label]}>
        {title}
      </QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', gap: 12, paddingBottom: 12 },
  label: { textAlign: 'center' },
})
