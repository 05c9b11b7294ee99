/*
 * Renders a right-aligned row with a short grey text and the Google logo after it, shown by the
 * menu under its list.
 */
import { Image, StyleSheet, View } from 'react-native'

import { QVLabel } from '@kit/QVLabel'
import { partTestId, TEST_ID_CONSTANTS } from '@kit/utils/testIds'

export const ATTRIBUTION = 'proporcionado por'

/** What the provider of the place search asks for beside its results. */
export function Attribution({ dataTestId }: { dataTestId?: string }) {
  return (
    <View style={styles.row} testID={dataTestId}>
      <QVLabel colorTheme="gray" variant="xsmall">
        {ATTRIBUTION}
      </QVLabel>
      <Image
        accessibilityLabel="Google"
        source={require('./assets/google_on_white.png')}
        style={styles.logo}
        testID={partTestId(dataTestId, TEST_ID_CONSTANTS.logo)}
      />
    </View>
  )
}

/**
 * `flex-end` pushes text and logo together to the end of the row, and the logo keeps this size
 * whatever the image's own.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 6,
  },
  logo: { width: 59, height: 18 },
})
