import type { ReactNode } from 'react'
import type { StyleProp, TextProps, TextStyle } from 'react-native'

import { Label } from '../Label'

export type CaptionLabelProps = {
  /** Shown in place of the help text; true keeps the line empty. */
  error?: string | boolean
  errorColor?: string
  color?: string
  /** The help text. */
  children?: ReactNode
  textProps?: TextProps
  style?: StyleProp<TextStyle>
  dataTestId?: string
}

const TWO_LINES = { numberOfLines: 2 }

/** The line under a field: its help text or its error. It keeps its height while it is empty. */
export function CaptionLabel({
  error,
  errorColor,
  color,
  children,
  textProps = TWO_LINES,
  style,
  dataTestId,
}: CaptionLabelProps) {
  const text = error === true ? undefined : error || children
  return (
    <Label
      color={error ? errorColor : color}
      dataTestId={dataTestId}
      error={!!error && !errorColor}
      primary={!error && !color}
      style={style}
      textProps={{ ...textProps, accessibilityLiveRegion: error ? 'polite' : 'none' }}
      xsmall
    >
      {text || ' '}
    </Label>
  )
}
