import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon } from '@kit'

/** Heads the dialogs that keep the customer from a step. */
export const WarningPicture = () => (
  <View style={[styles.band, { backgroundColor: AppColors.semanticWarning04 }]}>
    <View style={[styles.circle, { backgroundColor: AppColors.semanticWarning01 }]}>
      <QVIcon colorTheme="warning" name="IconAlertTriangle" shade="04" size={32} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  band: {
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
    height: 120,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  circle: { padding: 16, borderRadius: 32 },
})
