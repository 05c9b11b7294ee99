/*
 * Draws the warning icon on a coloured area that heads the dialog shown before a phone change.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon } from '@kit'

export const PhoneChangeWarningBanner = () => (
  <View style={[styles.area, { backgroundColor: AppColors.semanticWarning04 }]}>
    <View style={[styles.badge, { backgroundColor: AppColors.semanticWarning01 }]}>
      <QVIcon colorTheme="warning" name="IconAlertTriangle" shade="04" size={32} />
    </View>
  </View>
)

/**
 * The badge is 32 + 2 × 12 = 56 wide, so a radius of 28 makes it a circle.
 */
const styles = StyleSheet.create({
  area: {
    alignItems: 'center',
    justifyContent: 'center',
    width: '100%',
    height: 120,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
  },
  badge: { padding: 12, borderRadius: 28 },
})
