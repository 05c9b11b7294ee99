/*
 * Stacks an optional title and the children on a raised surface; the caller's style comes last, so
 * it can override the frame's width, padding or corners.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'

import { QVLabel, Surface } from '@kit'

type Props = { title?: string; children?: ReactNode; style?: StyleProp<ViewStyle> }

/** A small raised card with an optional title. */
export function SimpleCard({ title, children, style }: Props) {
  return (
    <Surface elevation={2} style={[styles.frame, style]}>
      {title ? (
        <QVLabel style={styles.title} variant="subtitle1" weight="semibold">
          {title}
        </QVLabel>
      ) : null}
      <View style={styles.content}>{children}</View>
    </Surface>
  )
}

/**
 * Children stand in a row against the right edge. Without a title, or with an empty one, no label
 * is drawn and no gap is left above them.
 */
const styles = StyleSheet.create({
  frame: { alignSelf: 'center', width: '100%', padding: 16, borderRadius: 12, gap: 12 },
  title: { maxWidth: '80%' },
  content: { flexDirection: 'row', justifyContent: 'flex-end' },
})
