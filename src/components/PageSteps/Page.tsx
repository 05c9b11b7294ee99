import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'

/** What changes from page to page: it keeps the height of the longest one, so that the buttons below stay in place. */
export function Page({ children }: { children: ReactNode }) {
  const [minHeight, setMinHeight] = useState(0)
  return (
    <View
      style={[styles.page, { minHeight }]}
      onLayout={({ nativeEvent }) => setMinHeight((held) => Math.max(held, nativeEvent.layout.height))}
    >
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ page: { gap: 12 } })
