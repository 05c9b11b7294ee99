import type { ReactNode } from 'react'
import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native'

import { useTheme, type MarkdownRules } from '../theme'
import { MarkdownText, type MarkdownStyles } from './MarkdownText'
import {
  retrieveStyle,
  type LabelColorTheme,
  type LabelField,
  type LabelShade,
  type LabelVariant,
  type LabelWeight,
} from './styles'

export * from './styles'

export const DEFAULT_PROPS = {
  colorTheme: 'dark',
  variant: 'body',
  weight: 'regular',
  withMarkdown: false,
} as const

export type QVLabelProps = Omit<TextProps, 'style' | 'children' | 'testID'> & {
  children?: ReactNode
  colorTheme?: LabelColorTheme
  shade?: LabelShade
  variant?: LabelVariant
  weight?: LabelWeight
  style?: StyleProp<TextStyle>
  /** Draws the text as Markdown. */
  withMarkdown?: boolean
  markdownStyles?: MarkdownStyles
  rules?: MarkdownRules
  onLinkPress?: (address: string) => void
  /** A form field whose configuration may name the look. */
  field?: LabelField
  dataTestId?: string
}

const isEmptyText = (text: ReactNode): boolean => !text || (Array.isArray(text) && text.every(isEmptyText))

/** A text in one of the theme's looks; nothing when it is empty or 0. */
export function QVLabel({
  children,
  colorTheme = DEFAULT_PROPS.colorTheme,
  shade,
  variant = DEFAULT_PROPS.variant,
  weight = DEFAULT_PROPS.weight,
  style,
  withMarkdown = DEFAULT_PROPS.withMarkdown,
  markdownStyles,
  rules,
  onLinkPress,
  field,
  dataTestId,
  numberOfLines,
  ...textProps
}: QVLabelProps) {
  const theme = useTheme()
  if (isEmptyText(children)) return null

  const labelStyle = [retrieveStyle({ colorTheme, field, shade, theme, variant, weight }), style]
  const cut = numberOfLines ? ({ numberOfLines, ellipsizeMode: 'tail' } as const) : undefined

  if (withMarkdown) {
    return (
      <MarkdownText
        {...textProps}
        {...cut}
        dataTestId={dataTestId}
        markdownStyles={markdownStyles}
        // The app's rule for links holds for every label that doesn't bring one of its own.
        rules={{ ...theme.componentsProps?.QVLabel?.rules, ...rules }}
        style={labelStyle}
        onLinkPress={onLinkPress}
      >
        {children}
      </MarkdownText>
    )
  }
  return (
    <Text {...textProps} {...cut} style={labelStyle} testID={dataTestId}>
      {children}
    </Text>
  )
}
