import { loadAsync } from 'expo-font'

/** Brings this distributor's fonts into the page. */
export const loadFonts = async (): Promise<void> => {
  try {
    await loadAsync({
      'Figtree-Light': require('@expo-google-fonts/figtree/300Light/Figtree_300Light.ttf'),
      'Figtree-Regular': require('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf'),
      'Figtree-Italic': require('@expo-google-fonts/figtree/400Regular_Italic/Figtree_400Regular_Italic.ttf'),
      'Figtree-Medium': require('@expo-google-fonts/figtree/500Medium/Figtree_500Medium.ttf'),
      'Figtree-SemiBold': require('@expo-google-fonts/figtree/600SemiBold/Figtree_600SemiBold.ttf'),
      'Figtree-Bold': require('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'),
    })
  } catch {
    // The texts stay readable in the browser's own font.
  }
}
