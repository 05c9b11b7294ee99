/*
 * Turns boolean flags, an optional colour and the theme into one text style, and draws the
 * children with it as plain text or as Markdown. `getTextStyle` picks one flag from each group and
 * asks `getSize` and `getColor` for the theme's values. The caller's `style` is placed after the
 * result, so it wins over the flags.
 */
import type { ReactNode } from 'react'
import { Text, type StyleProp, type TextProps, type TextStyle } from 'react-native'

import { MarkdownText, type MarkdownStyles } from '../QVLabel/MarkdownText'
import { useTheme, type KitTheme } from '../theme'
import { IS_IOS } from '../utils/platform'

/**
 * The order is the precedence, whatever the order of the props: `small` together with `h1` gives
 * the small size. The weight and colour lists work the same way.
 */
const SIZE_FLAGS = [
  'xsmall',
  'small',
  'base',
  'medium',
  'big',
  'xbig',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
] as const
const WEIGHT_FLAGS = ['bold', 'mediumBold', 'semibold', 'light'] as const
const COLOR_FLAGS = ['error', 'white', 'primary', 'gray', 'midGray', 'lightGray'] as const

type Flag =
  | (typeof SIZE_FLAGS)[number]
  | (typeof WEIGHT_FLAGS)[number]
  | (typeof COLOR_FLAGS)[number]
  | 'italic'
  | 'underlined'
  | 'center'
  | 'right'
  | 'disabled'

export type LabelProps = { [Name in Flag]?: boolean } & {
  children?: ReactNode
  /** Wins over the colour flags. */
  color?: string | boolean | null
  style?: StyleProp<TextStyle>
  textProps?: TextProps
  useMarkdown?: boolean
  markdownStyles?: MarkdownStyles
  allowFontScaling?: boolean
  dataTestId?: string
}

const WEIGHTS = { bold: '700', mediumBold: '600', semibold: '600', light: '300' } as const

/**
 * A custom variant's size comes first, then the theme's sizes, then `base` for a name that neither
 * knows. `big` is worked out here and replaces a theme size of that name: with a base of 16 it is
 * 20.
 */
const getSize = ({ fonts }: KitTheme, flag: (typeof SIZE_FLAGS)[number] = 'base'): number => {
  const { base, ...sizes } = fonts.fontSizes
  const known: Record<string, number | undefined> = { ...sizes, base, big: base * 1.25 }
  return fonts.customVariants[flag]?.fontSize ?? known[flag] ?? base
}

/**
 * `error` and `white` do not look at the custom variants. A gray flag without a variant colour
 * ends up in the normal font colour.
 */
const getColor = (theme: KitTheme, flag?: (typeof COLOR_FLAGS)[number]): string => {
  const { colors, fonts } = theme
  if (flag === 'error') return colors.error
  if (flag === 'white') return '#FFFFFF'
  return (
    (flag && fonts.customVariants[flag]?.color) || (flag === 'primary' ? colors.primary : fonts.fontColor)
  )
}

function getTextStyle(theme: KitTheme, props: LabelProps): TextStyle {
  const { fonts, colors } = theme
  // The weight decides the family before italic does: `bold` with `italic` takes the bold family,
  // and the slant comes from `fontStyle` below.
  const weight = WEIGHT_FLAGS.find((flag) => props[flag])
  const face = weight ?? (props.italic ? 'italic' : undefined)
  const family = (face && fonts.customVariants[face]?.fontFamily) || fonts.fontFamily
  // A boolean, null or an empty string leaves the choice to the flags. A real colour wins even
  // over `disabled`, which in turn beats the colour flags.
  const ownColor = typeof props.color === 'string' && props.color
  const flagColor = props.disabled
    ? colors.disabled
    : getColor(
        theme,
        COLOR_FLAGS.find((flag) => props[flag]),
      )

  return {
    color: ownColor || flagColor,
    fontFamily: family,
    fontSize: getSize(
      theme,
      SIZE_FLAGS.find((flag) => props[flag]),
    ),
    // A family of its own carries the weight; the system's font needs to be told.
    ...(weight && (IS_IOS || family === fonts.fontFamily) && { fontWeight: WEIGHTS[weight] }),
    ...(props.italic && { fontStyle: 'italic' }),
    ...(props.underlined && { textDecorationLine: 'underline' }),
    ...(props.center && { textAlign: 'center' }),
    ...(props.right && { textAlign: 'right' }),
  }
}

/** The older text element, styled by flags instead of a variant and a colour theme. */
export function Label(props: LabelProps) {
  const { children, style, textProps, useMarkdown, markdownStyles, allowFontScaling, dataTestId } = props
  const theme = useTheme()
  const textStyle = [getTextStyle(theme, props), style]

  if (useMarkdown) {
    return (
      <MarkdownText
        {...textProps}
        allowFontScaling={allowFontScaling}
        dataTestId={dataTestId}
        markdownStyles={markdownStyles}
        rules={theme.componentsProps?.QVLabel?.rules}
        style={textStyle}
      >
        {children}
      </MarkdownText>
    )
  }
  // `textProps` is spread first, so the props named after it replace its `style`, `testID` and
  // `allowFontScaling`, even when they are undefined.
  return (
    <Text {...textProps} allowFontScaling={allowFontScaling} style={textStyle} testID={dataTestId}>
      {children}
    </Text>
  )
}
