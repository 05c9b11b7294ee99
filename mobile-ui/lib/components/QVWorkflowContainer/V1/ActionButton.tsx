/*
 * Wraps QVButton for the screen's lower bar, joining the kit's button styles with those of the
 * theme and of the bar. A press reaches the caller's function without arguments.
 */
import { StyleSheet, View } from 'react-native'

import { QVButton } from '../../QVButton'
import { useTheme } from '../../theme'
import { mergeMultipleStyles } from '../../utils/style'
import type { WorkflowButton } from '../types'
import { buttonStyles } from './styles'

/** One of the labelled buttons at the bottom. */
export function ActionButton({
  label,
  onPress,
  disabled = false,
  hidden = false,
  colorTheme,
  variant,
  icon,
  iconPlacement,
  style,
  dataTestId,
}: WorkflowButton) {
  const styles = mergeMultipleStyles(buttonStyles, useTheme().QVWorkflowContainer?.actionButton, style)

  // The outer view takes the button's share of the row, while QVButton gets its two styles
  // flattened to plain objects. Hidden only disables here; ScreenWorkflow leaves hidden buttons
  // out beforehand.
  return (
    <View style={styles.actionButton}>
      <QVButton
        size="large"
        variant={variant}
        colorTheme={colorTheme}
        Icon={icon}
        iconPlacement={iconPlacement}
        disabled={disabled || hidden}
        style={{
          root: StyleSheet.flatten(styles.buttonContainer),
          childrenContainer: StyleSheet.flatten(styles.buttonContent),
        }}
        dataTestId={dataTestId}
        onPress={() => onPress?.()}
      >
        {label}
      </QVButton>
    </View>
  )
}
