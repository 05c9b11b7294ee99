/*
 * Fills a busy, unscrollable scroll view with as many placeholder cards as the shared default
 * says; the caller's options are spread last, so they can override even the title setting.
 */
import { ScrollView, StyleSheet } from 'react-native'

import { CardSkeleton, DEFAULT_LOADERS, type SkeletonOptions } from '@app/components/SkeletonLoaderWrapper'

/** Stands in a history's place while it loads. */
export function HistorySkeletons(options: SkeletonOptions) {
  return (
    <ScrollView
      accessibilityState={{ busy: true }}
      contentContainerStyle={styles.content}
      scrollEnabled={false}
    >
      {Array.from({ length: DEFAULT_LOADERS }, (_, index) => (
        <CardSkeleton key={index} withTitle {...options} />
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ content: { padding: 16 } })
