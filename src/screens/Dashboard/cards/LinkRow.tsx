/*
 * Lays out the given content beside a chevron and makes the whole row, not just the icon, respond
 * to the press.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { QVIcon, Touchable } from '@kit'

const ICON_SIZE = 32

/** A line of a card that leads to another feature. */
export const LinkRow = ({ children, onPress }: { children: ReactNode; onPress: () => void }) => (
  <Touchable style={styles.row} onPress={onPress}>
    <View style={styles.content}>{children}</View>
    <QVIcon colorTheme="accent" name="IconChevronRight" size={ICON_SIZE} />
  </Touchable>
)

/**
 * The content takes the width that is left, which keeps the chevron at the right edge and makes
 * long texts wrap.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16 },
  content: { flex: 1 },
})
