/*
 * Builds a picture of a warning triangle on a coloured band, and exports it as a set of props to
 * be spread into a dialog.
 */
import { StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { QVIcon } from '@kit'

/**
 * The band is 120 high, like the imageContainer that holds it, so change both together.
 */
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

/**
 * The icon of 32 with a padding of 16 on each side makes a box of 64, which the radius of 32 turns
 * into a circle.
 */
const WarningPicture = () => (
  <View style={[styles.band, { backgroundColor: AppColors.semanticWarning04 }]}>
    <View style={[styles.circle, { backgroundColor: AppColors.semanticWarning01 }]}>
      <QVIcon colorTheme="warning" name="IconAlertTriangle" shade="04" size={32} />
    </View>
  </View>
)

/** Heads the dialogs that keep the customer from a step, over their whole width. */
export const WARNING_HEADING = {
  imageComponent: <WarningPicture />,
  imageStyles: { padding: 0, paddingBottom: 0 },
  style: { imageContainer: { height: 120, marginBottom: 0 } },
}
