import { Asset } from 'expo-asset'

const faces = {
  'Figtree-Light': require('@expo-google-fonts/figtree/300Light/Figtree_300Light.ttf'),
  'Figtree-Regular': require('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf'),
  'Figtree-Italic': require('@expo-google-fonts/figtree/400Regular_Italic/Figtree_400Regular_Italic.ttf'),
  'Figtree-Medium': require('@expo-google-fonts/figtree/500Medium/Figtree_500Medium.ttf'),
  'Figtree-SemiBold': require('@expo-google-fonts/figtree/600SemiBold/Figtree_600SemiBold.ttf'),
  'Figtree-Bold': require('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'),
}

/** Tells the page where this distributor's fonts are; the browser fetches each when a text needs it. */
export const loadFonts = async (): Promise<void> => {
  const rules = Object.entries(faces).map(
    ([family, file]) =>
      `@font-face{font-family:"${family}";src:url("${Asset.fromModule(file).uri}");font-display:swap}`,
  )
  document.head.append(Object.assign(document.createElement('style'), { textContent: rules.join('') }))
}
