/*
 * Works out the numbers and colours of the three variants as plain functions, without state. The
 * components pass in a variant, a measured height or the field's state, and the theme's values
 * take precedence over the defaults.
 */
import type { ViewStyle } from 'react-native'

import type { KitTheme } from '@kit/theme'

import type { LookStyle, Variant } from './types'

type Sides = { top: number; bottom: number; left: number; right: number }

/**
 * The left 16 of filled and outlined matches the label's x in getLabelPosition; change them
 * together, or label and text no longer line up.
 */
export const CONTAINER_PADDINGS: Record<Variant, Sides> = {
  filled: { top: 18, bottom: 2, left: 16, right: 12 },
  standard: { top: 22, bottom: 4, left: 16, right: 12 },
  outlined: { top: 8, bottom: 8, left: 16, right: 12 },
}
export const WITHOUT_TITLE_CONTAINER_PADDINGS = { top: 8, bottom: 6 }

/** The room around the text inside the field. */
export function getTextPadding(variant: Variant, hasLabel: boolean) {
  const sides = CONTAINER_PADDINGS[variant]
  // A filled field without a label needs no room for one above the text, so 18 and 2 become the
  // more even 8 and 6.
  const { bottom, top } = variant === 'filled' && !hasLabel ? WITHOUT_TITLE_CONTAINER_PADDINGS : sides
  const vertical = { paddingTop: top, paddingBottom: bottom }
  return variant === 'standard'
    ? vertical
    : { ...vertical, paddingLeft: sides.left, paddingRight: sides.right }
}

/** Where the label rests and where it floats, by the measured height of the text input. */
export function getLabelPosition(variant: Variant, inputHeight: number) {
  // Three quarters of the height plus 2: an input 56 high gives 44. InputLabel then subtracts the
  // label's own height.
  const resting = inputHeight - inputHeight / 4 + 2
  // There is no fallback, so a new variant needs its own case.
  switch (variant) {
    case 'standard':
      return { initX: 0, initY: inputHeight - 4, endX: 0, endY: 0 }
    case 'filled':
      return { initX: 16, initY: resting, endX: 16, endY: 2 }
    case 'outlined':
      return { initX: 16, initY: resting, endX: 16, endY: 0 }
  }
}

export type FieldState = { disabled: boolean; error: boolean; focused: boolean }

export function getStateColors({ colors }: KitTheme, look: LookStyle | undefined, state: FieldState) {
  const { disabled, error, focused } = state
  const rest = look?.inactive?.color ?? colors.disabled
  const labelAtRest = look?.inactive?.labelColor ?? rest
  // An error's colour wins over that of the focus when both apply.
  const active = error ? (look?.error?.color ?? colors.error) : (look?.focused?.color ?? colors.primary)
  const isActive = error || focused

  // Disabled affects only the label's colour, and only without focus or error; the frame keeps its
  // resting colour.
  return {
    frame: isActive ? active : rest,
    label: isActive ? active : disabled ? (look?.inactive?.disabledLabelColor ?? labelAtRest) : labelAtRest,
  }
}

export function getFrame(
  theme: KitTheme,
  look: LookStyle | undefined,
  state: FieldState,
  borderless: boolean,
): ViewStyle {
  // The theme's width for a disabled field applies only at rest, as focus gives 2 and borderless
  // 0.
  const atRest = state.disabled ? (look?.inactive?.disabledBorderWidth ?? 1) : 1
  return {
    borderColor: getStateColors(theme, look, state).frame,
    borderWidth: borderless ? 0 : state.focused ? 2 : atRest,
  }
}
