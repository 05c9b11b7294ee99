/*
 * Draws a fixed panel with a bold heading over a description, both translated; it takes no props
 * and reads no state, so the values that the dashboard hands to its cards change nothing here.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { t } from '@app/i18n'
import { QVLabel } from '@kit'

/** Tells the holder of a prepaid meter how it is recharged. */
export const PrepaidAccount = () => (
  <View style={[styles.panel, { backgroundColor: AppColors.Dashboard.PrepaidAccount.backgroundColor }]}>
    <QVLabel colorTheme="light" variant="subtitle1" weight="bold">
      {t('AccountOptions:howToRecharge')}
    </QVLabel>
    <QVLabel colorTheme="light">{t('AccountOptions:prepaidAccountDescription')}</QVLabel>
  </View>
)

const styles = StyleSheet.create({ panel: { gap: 8, padding: 16, borderRadius: 12 } })
