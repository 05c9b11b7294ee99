import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Loading } from '@kit'

import { AppColors } from '@app/components/theme/colors'

type Props = { loading: boolean; children: ReactNode }

/** A spinner in place of a form, which stays mounted below it: what was typed has to survive a refusal. */
export const FormLoading = ({ loading, children }: Props) => (
  <View style={styles.fill}>
    <View
      aria-hidden={loading}
      importantForAccessibility={loading ? 'no-hide-descendants' : 'auto'}
      style={styles.fill}
    >
      {children}
    </View>
    {loading ? (
      <View style={[StyleSheet.absoluteFill, styles.cover]}>
        <Loading />
      </View>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  fill: { flex: 1 },
  cover: {
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: AppColors.background.formsBackground,
  },
})
