/** The kit's components on one page each, for development. The address's hash names the page. */
import { useSyncExternalStore, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'

import { AppTheme } from '@app/components/theme'
import { AppColors } from '@app/components/theme/colors'
import { loadFonts } from '@app/components/theme/loadFonts'
import { paletteMapper } from '@app/components/theme/userTypes'
import { QVButton, QVLabel, SeparatorBar, ThemeProvider, Touchable, WINDOW_WIDTH } from '@kit'

import { PAGES } from './pages'

// Runs once when the module loads and isn't awaited, so the first render may come before the fonts
// are ready.
void loadFonts()

/**
 * Built outside the component, so the provider gets the same object on every render.
 */
const theme = { ...AppTheme, Palette: paletteMapper(AppColors) }

/**
 * The subscribing half of the store: React calls it with a listener and keeps the returned
 * function to unsubscribe. Declared inside Gallery it would be new on each render, and React would
 * subscribe again each time.
 */
const onHashChange = (listener: () => void) => {
  window.addEventListener('hashchange', listener)
  return () => window.removeEventListener('hashchange', listener)
}
/**
 * Drops the leading '#': '#Carousel' gives 'Carousel', and an address without a hash gives ''.
 */
const getHash = () => decodeURIComponent(window.location.hash.slice(1))
/**
 * Changes nothing but the hash; the browser's hashchange event then makes Gallery render again. An
 * empty name leads back to the contents.
 */
const openPage = (name: string) => {
  window.location.hash = name
}

export function Gallery() {
  const name = useSyncExternalStore(onHashChange, getHash)
  // The own-property check keeps inherited names such as 'toString' from passing for a page; an
  // unknown name shows the contents.
  const Page = Object.hasOwn(PAGES, name) ? PAGES[name] : undefined
  return (
    <SafeAreaProvider>
      <View style={styles.window}>
        <View style={styles.column}>
          <ThemeProvider theme={theme}>
            {Page ? (
              <>
                <View style={styles.bar}>
                  <QVButton Icon="IconArrowLeft" variant="text" onPress={() => openPage('')} />
                  <QVLabel variant="title3" weight="semibold">
                    {name}
                  </QVLabel>
                </View>
                <ScrollView contentContainerStyle={styles.page} keyboardShouldPersistTaps="handled">
                  <Page />
                </ScrollView>
              </>
            ) : (
              <Contents />
            )}
          </ThemeProvider>
        </View>
      </View>
    </SafeAreaProvider>
  )
}

/**
 * Object.keys returns a new array, so sorting it in place leaves PAGES alone.
 */
function Contents(): ReactNode {
  return (
    <ScrollView>
      {Object.keys(PAGES)
        .sort()
        .map((name) => (
          <View key={name}>
            <Touchable accessibilityRole="link" style={styles.entry} onPress={() => openPage(name)}>
              <QVLabel>{name}</QVLabel>
            </Touchable>
            <SeparatorBar />
          </View>
        ))}
    </ScrollView>
  )
}

/**
 * The column is centred and never wider than WINDOW_WIDTH, whatever the size of the browser
 * window.
 */
const styles = StyleSheet.create({
  window: { flex: 1, alignItems: 'center', backgroundColor: '#E7E7E7' },
  column: { flex: 1, width: '100%', maxWidth: WINDOW_WIDTH, backgroundColor: '#FFFFFF' },
  bar: { flexDirection: 'row', alignItems: 'center', gap: 8, padding: 8 },
  page: { gap: 24, padding: 16, paddingBottom: 64 },
  entry: { padding: 16 },
})
