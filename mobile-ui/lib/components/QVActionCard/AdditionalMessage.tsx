/*
 * Draws a message, with an optional icon before it, padded to suit the card's size. It is
 * memoised, so inline objects for `iconProps` or `labelProps` make it render each time.
 */
import { memo } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVIcon } from '../QVIcon'
import { QVLabel } from '../QVLabel'
import type { AdditionalMessageProps, Size } from './types'

/** A remark under the card's content. */
export const AdditionalMessage = memo(function AdditionalMessage({
  message,
  icon,
  iconProps,
  labelProps,
  size = 'small',
}: AdditionalMessageProps & { size?: Size }) {
  // Both sets of props are spread last and override the defaults set here, even the icon's name.
  return (
    <View style={[styles.container, size === 'medium' ? styles.medium : styles.small]}>
      {icon ? <QVIcon area colorTheme="gray" size={16} name={icon} {...iconProps} /> : null}
      <View style={styles.text}>
        <QVLabel withMarkdown colorTheme="gray" variant="small" {...labelProps}>
          {message}
        </QVLabel>
      </View>
    </View>
  )
})

/**
 * Shrinking lets a long message wrap beside the icon instead of overflowing the row.
 */
const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  small: { paddingHorizontal: 16, paddingBottom: 16 },
  medium: { paddingHorizontal: 24, paddingBottom: 24 },
  text: { flexShrink: 1 },
})
