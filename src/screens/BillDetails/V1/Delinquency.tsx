/*
 * Shows the title and subtitle that come with the account's delinquency, in a box with error
 * colours.
 */
import { StyleSheet, View } from 'react-native'
import { QVLabel } from '@kit'

import { AppColors } from '@app/components/theme/colors'

import type { SectionProps } from './types'

/** Says that the account owes bills, and what that means. */
export function Delinquency({ billDetails }: SectionProps) {
  // The box is drawn even without a delinquency, only with no texts in it, so whoever renders this
  // decides whether it belongs on the screen.
  const delinquency = billDetails.account?.delinquency
  return (
    <View
      style={[
        styles.notice,
        { backgroundColor: AppColors.semanticError01, borderColor: AppColors.semanticError04 },
      ]}
    >
      <QVLabel variant="subtitle1" weight="medium">
        {delinquency?.complete_title}
      </QVLabel>
      <QVLabel colorTheme="gray">{delinquency?.subtitle}</QVLabel>
    </View>
  )
}

const styles = StyleSheet.create({ notice: { borderRadius: 8, borderWidth: 2, gap: 4, padding: 16 } })
