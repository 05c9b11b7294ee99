/*
 * Draws the screen's lower bar: summary, message and up to two buttons, each only when given. The
 * kit's, the theme's and the caller's styles are merged into one object, which also serves
 * Summary. ScreenWorkflow passes in buttons already filtered, so a button present here is one to
 * draw.
 */
import { View, type StyleProp, type ViewStyle } from 'react-native'

import { QVIcon } from '../../QVIcon'
import { QVLabel } from '../../QVLabel'
import { Surface } from '../../Surface'
import { useTheme } from '../../theme'
import { mergeMultipleStyles } from '../../utils/style'
import { TEST_IDS } from '../../utils/testIds'
import type { ScreenProps, ScreenStyles, WorkflowButton } from '../types'
import { ActionButton } from './ActionButton'
import { buttonStyles, createBottomStyles } from './styles'
import { Summary } from './Summary'

export const NEXT = 'Siguiente'
export const RETURN = 'Anterior'

/** One part for each kind of message; the theme and the caller may add further kinds. */
type MessageStyles = { [part: `message${string}`]: StyleProp<ViewStyle> }

/**
 * 'error' becomes 'messageError'. Without a variant the result is plain 'message', a style already
 * applied, and a kind that nobody has styled gives undefined, which changes nothing.
 */
const messagePart = (variant = '') => `message${variant.charAt(0).toUpperCase()}${variant.slice(1)}` as const

type Props = Pick<ScreenProps, 'message' | 'stackedBottomActions' | 'summary'> & {
  /**
   * Becomes the bar's bottom padding; ScreenWorkflow passes 0 while the keyboard is announced.
   */
  bottomSafeArea: number
  /** Absent when the button isn't drawn. */
  nextButton?: WorkflowButton
  returnButton?: WorkflowButton
  style?: ScreenStyles
}

/** The bar at the bottom: a summary, a message and the labelled buttons. */
export function BottomActions({
  bottomSafeArea,
  message,
  nextButton,
  returnButton,
  stackedBottomActions = false,
  summary,
  style,
}: Props) {
  const theme = useTheme()
  const styles = mergeMultipleStyles(createBottomStyles(theme), theme.QVWorkflowContainer, style)
  const ids = TEST_IDS.workflowContainer.bottomActions
  // False when the buttons stand side by side, which a style array ignores.
  const stacked = stackedBottomActions && buttonStyles.actionButtonStacked
  // Goes on the return button, and only if the next button is there too, since a single button
  // needs no gap. By default it is 16 to the right in a row, or 8 above when stacked.
  const spacing = stackedBottomActions ? styles.actionsChildStacked : styles.actionsChild
  const messageStyles: MessageStyles = styles

  // A button's own properties replace the defaults before them, the whole style object included.
  // The label comes after the spread, so that an undefined one still ends as the default text.
  return (
    <Surface position="top" style={[styles.bottomNav, styles.bottomSafeArea(bottomSafeArea)]}>
      {summary ? <Summary {...summary} styles={styles} /> : null}
      {message ? (
        <View style={[styles.message, messageStyles[messagePart(message.variant)]]}>
          <QVLabel colorTheme="negative" weight="medium" style={styles.messageChild} dataTestId={ids.message}>
            {message.title}
          </QVLabel>
          {message.Icon ? <QVIcon name={message.Icon} colorTheme="negative" size={16} /> : null}
        </View>
      ) : null}
      <View style={[styles.actionsContainer, stackedBottomActions && styles.actionsContainerStacked]}>
        {returnButton ? (
          <ActionButton
            variant="text"
            dataTestId={ids.returnButton}
            style={{
              actionButton: [stacked, styles.returnActionButton, nextButton && spacing],
              buttonContainer: styles.returnButtonContainer,
            }}
            {...returnButton}
            label={returnButton.label ?? RETURN}
          />
        ) : null}
        {nextButton ? (
          <ActionButton
            dataTestId={ids.nextButton}
            style={{
              actionButton: [stacked, styles.nextActionButton],
              buttonContainer: styles.nextButtonContainer,
            }}
            {...nextButton}
            label={nextButton.label ?? NEXT}
          />
        ) : null}
      </View>
    </Surface>
  )
}
