import { Text, type TextProps } from 'react-native'

/** A pressable stretch of text inside another one, such as a link in Markdown; it has no look of its own. */
export function InlineLink(props: TextProps) {
  return <Text accessibilityRole="link" {...props} />
}
