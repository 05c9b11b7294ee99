/*
 * Draws the buttons at the foot of a sheet from three groups of props. Each group becomes an entry
 * in a list, entries without a handler drop out, and the number left decides the layout unless the
 * caller sets one. The order primary, secondary, tertiary holds in a row as well as in a column.
 */
import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVButton } from '@kit/QVButton'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

export const ACTION_ALIGNMENTS = { HORIZONTAL: 'horizontal', VERTICAL: 'vertical' } as const

export type ActionAlignment = (typeof ACTION_ALIGNMENTS)[keyof typeof ACTION_ALIGNMENTS]

export type ButtonProps = ComponentProps<typeof QVButton>

/**
 * The handler decides whether a button exists: a text or props without one draw nothing, even if
 * the props hold an onPress of their own.
 */
export type SheetActionsProps = {
  actionAlignment?: ActionAlignment
  dataTestId?: string
  primaryAction?: () => void
  primaryActionProps?: Partial<ButtonProps>
  primaryActionText?: string
  secondaryAction?: () => void
  secondaryActionProps?: Partial<ButtonProps>
  secondaryActionText?: string
  tertiaryAction?: () => void
  tertiaryActionProps?: Partial<ButtonProps>
  tertiaryActionText?: string
}

/** Up to three buttons at the foot of the sheet: two stand side by side, others below each other. */
export function SheetActions(props: SheetActionsProps) {
  const { actionAlignment, dataTestId } = props
  const actions = [
    {
      name: TEST_ID_CONSTANTS.primaryAction,
      onPress: props.primaryAction,
      text: props.primaryActionText,
      variant: 'semitransparent',
      overrides: props.primaryActionProps,
    },
    {
      name: TEST_ID_CONSTANTS.secondaryAction,
      onPress: props.secondaryAction,
      text: props.secondaryActionText,
      variant: undefined,
      overrides: props.secondaryActionProps,
    },
    {
      name: TEST_ID_CONSTANTS.tertiaryAction,
      onPress: props.tertiaryAction,
      text: props.tertiaryActionText,
      variant: 'text',
      overrides: props.tertiaryActionProps,
    },
  ].filter(({ onPress }) => onPress)

  // Two actions give a row, one or three a column. The count is taken after filtering, so a
  // primary and a tertiary action also stand side by side.
  const usual = actions.length === 2 ? ACTION_ALIGNMENTS.HORIZONTAL : ACTION_ALIGNMENTS.VERTICAL
  const isRow = (actionAlignment ?? usual) === ACTION_ALIGNMENTS.HORIZONTAL

  // Overrides are spread last and can replace the handler, the style or the variant. Children
  // written in JSX would win over spread ones, so the overriding children are picked by hand. The
  // top margin is left out when there are no buttons.
  return (
    <View style={[isRow ? styles.row : styles.column, actions.length > 0 && styles.apart]}>
      {actions.map(({ name, onPress, overrides, text, variant }) => (
        <QVButton
          dataTestId={partTestId(dataTestId, name)}
          key={name}
          onPress={onPress}
          size="large"
          style={{ root: isRow ? styles.rowButton : styles.columnButton }}
          variant={variant}
          {...overrides}
        >
          {overrides?.children ?? text}
        </QVButton>
      ))}
    </View>
  )
}

/**
 * In a row the buttons share the width equally and touch each other with square corners; in a
 * column they are rounded and spaced.
 */
const styles = StyleSheet.create({
  apart: { marginTop: 16 },
  row: { flexDirection: 'row' },
  column: { gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  rowButton: { flex: 1, justifyContent: 'center', borderRadius: 0 },
  columnButton: { width: '100%', justifyContent: 'center', borderRadius: 4 },
})
