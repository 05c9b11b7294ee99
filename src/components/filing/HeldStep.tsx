import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { CardSkeleton } from '@app/components/SkeletonLoaderWrapper'

type Props = { loading: boolean; children?: ReactNode }

/** A step that the backend gave, out of sight while it is answered: refused, it is as the customer left it. */
export function HeldStep({ loading, children }: Props) {
  return (
    <>
      {children ? <View style={loading ? styles.hidden : styles.fill}>{children}</View> : null}
      {loading ? (
        <View aria-busy style={styles.loading}>
          <CardSkeleton withChildren withTitle withTitleComment withChildrenHeight={260} />
        </View>
      ) : null}
    </>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  hidden: { display: 'none' },
  loading: { flex: 1, padding: 16 },
})
