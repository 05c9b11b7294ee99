/*
 * Draws one of two things above the buttons: a checkbox alone, or a title with its main figure and
 * a row of small actions. BottomActions hands in styles already merged, so the theme isn't read
 * here.
 */
import { StyleSheet, View } from 'react-native'

import { Checkbox } from '../../Checkbox'
import { QVBadge } from '../../QVBadge'
import { QVButton } from '../../QVButton'
import { QVLabel } from '../../QVLabel'
import { TEST_IDS } from '../../utils/testIds'
import type { SummaryPropTypes } from '../types'
import type { BottomStyles } from './styles'

type Props = SummaryPropTypes & { styles: BottomStyles }

/** What the task comes to so far, such as a total, above the buttons. */
export function Summary({ title, mainInfo, actions, checkbox, styles }: Props) {
  const testID = TEST_IDS.workflowContainer.bottomActions.summary
  // A checkbox takes the whole place: title, mainInfo and actions are ignored beside it.
  if (checkbox) {
    return (
      <View style={[styles.summary, styles.summaryCheckbox]} testID={testID}>
        <Checkbox {...checkbox} />
      </View>
    )
  }

  // Icon is the key of each action, so no two actions may share one. Every action but the last has
  // a right margin: of three, those at index 0 and 1. A badge of 0 isn't drawn, as it is falsy.
  return (
    <View style={styles.summary} testID={testID}>
      <View style={styles.summaryTitles}>
        <QVLabel colorTheme="gray" variant="small" style={styles.summaryTitlesChild}>
          {title}
        </QVLabel>
        <QVLabel weight="medium" variant="subtitle1">
          {mainInfo}
        </QVLabel>
      </View>
      {actions ? (
        <View style={styles.summaryActions}>
          {actions.map(({ Icon, title: label, onPress, badge, disabled }, index) => (
            <View key={Icon} style={index < actions.length - 1 && styles.summaryActionsChild}>
              <QVButton
                size="small"
                variant="semitransparent"
                Icon={Icon}
                disabled={disabled}
                style={{
                  root: StyleSheet.flatten(styles.summaryActionContainer),
                  childrenContainer: StyleSheet.flatten(styles.summaryActionButton),
                }}
                onPress={onPress}
              >
                {label}
              </QVButton>
              {badge ? <QVBadge style={styles.summaryActionBadge}>{badge}</QVBadge> : null}
            </View>
          ))}
        </View>
      ) : null}
    </View>
  )
}
