/*
 * Turns the description of an action into a switch or a button, chosen by `type`; a missing type
 * means a button.
 */
import type { ComponentProps } from 'react'

import { QVButton, type QVButtonProps } from '../QVButton'
import { QVSwitch } from '../QVSwitch'

export const ACTION_TYPE = { BUTTON: 'button', SWITCH: 'switch' } as const

/**
 * `input` is left out because it is built below from `value` and `onChange`.
 */
type SwitchProps = Omit<ComponentProps<typeof QVSwitch>, 'input'>

export type MainActionProps =
  | ({ type?: 'button' } & QVButtonProps)
  | ({ type: 'switch'; value?: boolean; onChange?: (value: boolean) => void } & SwitchProps)

/** What can be done with a data row; nothing without a handler. */
export function MainAction(action: MainActionProps) {
  if (action.type === ACTION_TYPE.SWITCH) {
    const { type: _type, value, onChange, ...rest } = action
    return onChange ? <QVSwitch input={{ value, onChange }} {...rest} /> : null
  }
  if (action.type === undefined || action.type === ACTION_TYPE.BUTTON) {
    // The text variant comes before the spread, so a variant in the action wins.
    const { type: _type, ...button } = action
    return button.onPress ? <QVButton variant="text" {...button} /> : null
  }
  // Reached when a caller without type checks passes another `type`.
  return null
}
