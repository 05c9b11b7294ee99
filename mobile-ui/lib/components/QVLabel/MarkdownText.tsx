/*
 * Draws a text as Markdown in the theme's look. The text is first rewritten by `prepareMarkdown`,
 * then parsed by one shared parser and drawn by rules that pass the caller's test id, text
 * properties and link handler to the right elements. Links go through `plainLink` unless the
 * caller brings a rule for them, so by default an address reaches `onLinkPress` and is not opened
 * here.
 */
import Markdown, { createMarkdownIt, type RenderRules } from '@ronradtke/react-native-markdown-display'
import { useMemo, type ReactNode } from 'react'
import {
  StyleSheet,
  Text,
  View,
  type ImageStyle,
  type StyleProp,
  type TextProps,
  type TextStyle,
} from 'react-native'

import { useTheme, type MarkdownRule, type MarkdownRules } from '../theme'
import { factorScale } from '../utils/scale'
import { mergeMultipleStyles } from '../utils/style'
import { getFontStyles } from './styles'

export type MarkdownStyles = Record<string, StyleProp<TextStyle & ImageStyle>>

type Props = Omit<TextProps, 'style' | 'children'> & {
  children?: ReactNode
  style?: StyleProp<TextStyle>
  markdownStyles?: MarkdownStyles
  rules?: MarkdownRules
  onLinkPress?: (address: string) => void
  dataTestId?: string
}

/**
 * Without the typographer, quotes, dashes and signs such as (c) stay as they were typed.
 */
const parser = createMarkdownIt({ typographer: false })

/**
 * Each single break becomes a paragraph of its own, whereas `LINE_BREAKS` takes a whole run with
 * the spaces around it: with a line limit, 'a <br><br> b' turns into a, one hard break, and b.
 */
const LINE_BREAK = /\n|<\s*br\s*\/?\s*>/gi
const LINE_BREAKS = /(?:\s*(?:\n|<\s*br\s*\/?\s*>))+\s*/gi
const HORIZONTAL_RULE = /<\s*hr\s*\/?\s*>/gi

/**
 * Nested children are joined without a separator; null and undefined add nothing.
 */
const toText = (children: ReactNode): string =>
  Array.isArray(children) ? children.map(toText).join('') : String(children ?? '')

/**
 * Texts come from the backend with HTML line breaks and rules, which Markdown would show as they are. Lines can only be
 * counted within one paragraph, so a text of so many lines is one, with breaks.
 */
export const prepareMarkdown = (children: ReactNode, numberOfLines?: number) =>
  numberOfLines
    ? toText(children).trim().replace(LINE_BREAKS, '\\\n').replace(HORIZONTAL_RULE, '')
    : toText(children).replace(LINE_BREAK, '\n\n').replace(HORIZONTAL_RULE, '\n\n---')

/** An address that nobody checks must not open, so without a handler a link is plain text. */
const plainLink: MarkdownRule = (node, children, _parents, styles, onLinkPress) =>
  onLinkPress ? (
    <Text
      key={node.key}
      accessibilityRole="link"
      // The text within has the link's look already, its underline too.
      style={[styles.link, { textDecorationLine: 'none' }]}
      onPress={() => onLinkPress(node.attributes.href)}
    >
      {children}
    </Text>
  ) : (
    <Text key={node.key}>{children}</Text>
  )

export function MarkdownText({
  children,
  style,
  markdownStyles,
  rules,
  onLinkPress,
  dataTestId,
  ...textProps
}: Props) {
  const theme = useTheme()
  // `numberOfLines` is read here but stays in `textProps`, since the `Text` of each text group
  // needs it to cut the lines.
  const text = prepareMarkdown(children, textProps.numberOfLines)

  // A theme's bold family comes with an explicit weight, 'normal' if the theme names none. Without
  // a family `strong` stays empty and adds nothing to the headings.
  const elementStyles = useMemo(() => {
    const { fontFamily, fontWeight } = getFontStyles({ theme, weight: 'bold' })
    const strong = fontFamily ? { fontFamily, fontWeight: fontWeight ?? 'normal' } : {}
    return {
      strong,
      heading1: { ...strong, fontSize: factorScale(22), lineHeight: factorScale(28) },
      heading2: { ...strong, fontSize: factorScale(20), lineHeight: factorScale(26) },
      heading3: { ...strong, fontSize: factorScale(18), lineHeight: factorScale(24) },
      hr: { marginVertical: 12, backgroundColor: theme.colors.separatorColor },
      link: { color: theme.Palette.accent['04'], textDecorationLine: 'underline' },
    } as const
  }, [theme])

  const drawingRules: RenderRules = {
    body: (node, parts, _parents, styles) => (
      <View key={node.key} style={[{ flexShrink: 1 }, styles._VIEW_SAFE_body]} testID={dataTestId}>
        {parts}
      </View>
    ),
    // The text sits inside views, which pass no text style down, so the alignment is taken from
    // the label's flattened style and set here.
    textgroup: (node, parts, _parents, styles) => (
      <Text
        key={node.key}
        {...textProps}
        style={[styles.textgroup, { textAlign: StyleSheet.flatten(style)?.textAlign }]}
      >
        {parts}
      </Text>
    ),
  }
  // Later entries win: a caller's `link` replaces `plainLink`, and a caller's `body` or
  // `textgroup` replaces the rule above together with the test id or text properties it sets. The
  // wrapper hands the rule this component's own handler as its fifth argument.
  for (const [element, rule] of Object.entries({ link: plainLink, blocklink: plainLink, ...rules })) {
    if (rule) {
      drawingRules[element] = (node, parts, parents, styles) =>
        rule(node, parts, parents, styles, onLinkPress)
    }
  }

  // The return for an empty text must stay below the hooks, which have to run in the same order at
  // each draw.
  if (!text) return null
  return (
    <Markdown
      markdownit={parser}
      rules={drawingRules}
      style={{
        ...mergeMultipleStyles(elementStyles, markdownStyles),
        ...mergeMultipleStyles({ body: {}, paragraph: {} }, { body: style, paragraph: styles.paragraph }),
      }}
    >
      {text}
    </Markdown>
  )
}

/**
 * Paragraphs have no margins, and their content is stretched over the width, which gives
 * `textAlign` room to show.
 */
const styles = StyleSheet.create({
  paragraph: {
    marginTop: 0,
    marginBottom: 0,
    width: 'auto',
    flexDirection: 'column',
    flexWrap: 'nowrap',
    alignItems: 'stretch',
  },
})
