/** The files of the free fonts. On Android each face is a family of its own. */
import { type FreeFamily, freeFamilyOf } from './fontFaces'

/**
 * Face name to font source. React Native's bundler turns a required asset into a number, while
 * other environments may give a path.
 */
type Faces = Record<string, number | string>

/**
 * Functions put off the `require` calls until a family is chosen. The paths are written out in
 * full because the bundler has to resolve them without running the code. The record type makes the
 * compiler ask for an entry as soon as a family is added to `FREE_FAMILIES`.
 */
const FONT_FILES: Record<FreeFamily, () => Faces> = {
  // The keys must equal the names that `facesOf` builds, such as "Figtree" with "-SemiBold", since
  // styles refer to a face by that text.
  Figtree: () => ({
    'Figtree-Light': require('@expo-google-fonts/figtree/300Light/Figtree_300Light.ttf'),
    'Figtree-Regular': require('@expo-google-fonts/figtree/400Regular/Figtree_400Regular.ttf'),
    'Figtree-Italic': require('@expo-google-fonts/figtree/400Regular_Italic/Figtree_400Regular_Italic.ttf'),
    'Figtree-Medium': require('@expo-google-fonts/figtree/500Medium/Figtree_500Medium.ttf'),
    'Figtree-SemiBold': require('@expo-google-fonts/figtree/600SemiBold/Figtree_600SemiBold.ttf'),
    'Figtree-Bold': require('@expo-google-fonts/figtree/700Bold/Figtree_700Bold.ttf'),
  }),
  // Drawn without an italic and a medium face; the nearest ones stand in.
  Blinker: () => ({
    'Blinker-Light': require('@expo-google-fonts/blinker/300Light/Blinker_300Light.ttf'),
    'Blinker-Regular': require('@expo-google-fonts/blinker/400Regular/Blinker_400Regular.ttf'),
    'Blinker-Italic': require('@expo-google-fonts/blinker/400Regular/Blinker_400Regular.ttf'),
    'Blinker-Medium': require('@expo-google-fonts/blinker/600SemiBold/Blinker_600SemiBold.ttf'),
    'Blinker-SemiBold': require('@expo-google-fonts/blinker/600SemiBold/Blinker_600SemiBold.ttf'),
    'Blinker-Bold': require('@expo-google-fonts/blinker/700Bold/Blinker_700Bold.ttf'),
  }),
  // The package folder is spelled "open-sans", but the keys follow the family name "OpenSans" from
  // the face table.
  OpenSans: () => ({
    'OpenSans-Light': require('@expo-google-fonts/open-sans/300Light/OpenSans_300Light.ttf'),
    'OpenSans-Regular': require('@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'),
    'OpenSans-Italic': require('@expo-google-fonts/open-sans/400Regular_Italic/OpenSans_400Regular_Italic.ttf'),
    'OpenSans-Medium': require('@expo-google-fonts/open-sans/500Medium/OpenSans_500Medium.ttf'),
    'OpenSans-SemiBold': require('@expo-google-fonts/open-sans/600SemiBold/OpenSans_600SemiBold.ttf'),
    'OpenSans-Bold': require('@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'),
  }),
  Montserrat: () => ({
    'Montserrat-Light': require('@expo-google-fonts/montserrat/300Light/Montserrat_300Light.ttf'),
    'Montserrat-Regular': require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf'),
    'Montserrat-Italic': require('@expo-google-fonts/montserrat/400Regular_Italic/Montserrat_400Regular_Italic.ttf'),
    'Montserrat-Medium': require('@expo-google-fonts/montserrat/500Medium/Montserrat_500Medium.ttf'),
    'Montserrat-SemiBold': require('@expo-google-fonts/montserrat/600SemiBold/Montserrat_600SemiBold.ttf'),
    'Montserrat-Bold': require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
  }),
  Mulish: () => ({
    'Mulish-Light': require('@expo-google-fonts/mulish/300Light/Mulish_300Light.ttf'),
    'Mulish-Regular': require('@expo-google-fonts/mulish/400Regular/Mulish_400Regular.ttf'),
    'Mulish-Italic': require('@expo-google-fonts/mulish/400Regular_Italic/Mulish_400Regular_Italic.ttf'),
    'Mulish-Medium': require('@expo-google-fonts/mulish/500Medium/Mulish_500Medium.ttf'),
    'Mulish-SemiBold': require('@expo-google-fonts/mulish/600SemiBold/Mulish_600SemiBold.ttf'),
    'Mulish-Bold': require('@expo-google-fonts/mulish/700Bold/Mulish_700Bold.ttf'),
  }),
}

/** The faces that a build brings along, by name. */
export const getFontFiles = (utility: string | undefined): Faces => {
  // For "dolbrin" the bold face is "FSEmeric-Bold", which matches no free family, so this is
  // undefined. A missing utility ends the same way through the default faces.
  const family = freeFamilyOf(utility)
  // "demo" and "kalvex" both load Figtree. The empty result goes with the installed faces, which
  // need no files.
  return family ? FONT_FILES[family]() : {}
}
