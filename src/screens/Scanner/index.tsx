/*
 * Fills the screen with black and lays a close button over its top right corner, which goes back
 * to the screen before. The button shows just an icon, so its accessibility label is what a screen
 * reader has to announce.
 */
import { StyleSheet, View } from 'react-native'

import type { ScreenProps } from '@app/navigation/params'
import { t } from '@app/i18n'
import { QVButton } from '@kit'

/** Where a charger's code is to be read; no screen opens it yet. */
export function Scanner({ navigation }: ScreenProps<'ChargingLocationsScanner'>) {
  return (
    <View style={styles.screen}>
      <View style={styles.close}>
        <QVButton
          accessibilityLabel={t('Base:back')}
          colorTheme="negative"
          Icon="IconX"
          variant="text"
          onPress={() => navigation.goBack()}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'black' },
  close: { position: 'absolute', top: 16, right: 16 },
})
