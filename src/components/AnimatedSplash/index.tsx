/*
 * Fills the screen with a bundled GIF, centred and fitted whole without cropping.
 */
import { Image, StyleSheet, View } from 'react-native'

import { AppColors } from '@app/components/theme/colors'

/** The tenant's moving picture while the app starts. */
export function AnimatedSplash() {
  // The ground colour is read while rendering, since the style sheet below is built just once,
  // when the module loads.
  return (
    <View style={[styles.screen, { backgroundColor: AppColors.light02 }]}>
      <Image
        resizeMode="contain"
        source={require('@app/assets/Auth/animatedSplash.gif')}
        style={styles.picture}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { width: '100%', height: '100%' },
})
