/*
 * Wraps the app in the providers its screens rely on and holds the current theme. App receives the
 * setter, and what it passes flows back down through ThemeProvider. The boot import stands first
 * because modules are evaluated in the order of their imports.
 */
import '@app/boot'

import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GestureHandlerRootView } from 'react-native-gesture-handler'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'

import { IS_WEB, ThemeProvider, WINDOW_WIDTH } from '@kit'

import { App } from '@app/App'
import { Linker } from '@app/components/IncomingLinkHandler'
import { AppTheme } from '@app/components/theme'
import { logInformation } from '@app/services/logger'
import { store } from '@app/store'
import { isDeviceCompromised } from '@platform/integrity'
import { KeyboardProvider } from '@platform/keyboard'

/** The root: what every screen relies on, and the theme, which a user type may replace. */
export function Index() {
  // The setter must be given an object: React would call a function as an updater instead of
  // storing it.
  const [theme, setTheme] = useState<object>(AppTheme)

  useEffect(() => {
    if (isDeviceCompromised()) logInformation('The device is rooted or hooked')
  }, [])

  return (
    <GestureHandlerRootView style={styles.root}>
      <KeyboardProvider>
        <View style={styles.column}>
          <ThemeProvider theme={theme}>
            <Provider store={store}>
              <Linker>
                <SafeAreaProvider>
                  <App setThemeToUse={setTheme} />
                </SafeAreaProvider>
              </Linker>
            </Provider>
          </ThemeProvider>
        </View>
      </KeyboardProvider>
    </GestureHandlerRootView>
  )
}

/**
 * Off the web, stretch overrides the root's centring, without which the column would shrink to its
 * content. On the web the centring stays, and the column fills the width up to WINDOW_WIDTH.
 */
const styles = StyleSheet.create({
  root: { flex: 1, alignItems: 'center', backgroundColor: IS_WEB ? '#E4E6EA' : undefined },
  // A computer's browser shows the app as wide as a large phone.
  column: IS_WEB ? { flex: 1, width: '100%', maxWidth: WINDOW_WIDTH } : { flex: 1, alignSelf: 'stretch' },
})
