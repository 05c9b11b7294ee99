import type { ExpoConfig } from 'expo/config'

import { readBuildKeys } from '../src/config/buildKeyRules'
import { withComponentName } from './withComponentName'

const buildKeys = readBuildKeys(process.env)

/** Android knows each face as a family of its own; with another weight than 400 it would thicken them again. */
const faces = {
  Light: '300Light/Figtree_300Light',
  Regular: '400Regular/Figtree_400Regular',
  Italic: '400Regular_Italic/Figtree_400Regular_Italic',
  Medium: '500Medium/Figtree_500Medium',
  SemiBold: '600SemiBold/Figtree_600SemiBold',
  Bold: '700Bold/Figtree_700Bold',
}
const fonts = Object.entries(faces).map(([face, file]) => ({
  fontFamily: `Figtree-${face}`,
  fontDefinitions: [{ path: `./node_modules/@expo-google-fonts/figtree/${file}.ttf`, weight: 400 }],
}))

const packageName = 'com.kalvex.digital'

/** Facebook's library needs its keys in the native project; without them the app offers no such sign-in. */
const facebook: ExpoConfig['plugins'] =
  buildKeys.FACEBOOK_APP_ID && buildKeys.FACEBOOK_CLIENT_TOKEN
    ? [
        [
          'react-native-fbsdk-next',
          {
            appID: buildKeys.FACEBOOK_APP_ID,
            clientToken: buildKeys.FACEBOOK_CLIENT_TOKEN,
            displayName: 'Kalvex Digital',
            scheme: `fb${buildKeys.FACEBOOK_APP_ID}`,
          },
        ],
      ]
    : []

const config: ExpoConfig = {
  name: 'Kalvex Digital',
  slug: 'kalvexdigital',
  version: '1.0.0',
  scheme: buildKeys.APP_IDENTIFIER,
  icon: './src/assets/App/icon.png',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: packageName,
    config: buildKeys.GOOGLE_MAPS_API_KEY
      ? { googleMaps: { apiKey: buildKeys.GOOGLE_MAPS_API_KEY } }
      : undefined,
    versionCode: 1,
    adaptiveIcon: { foregroundImage: './src/assets/App/adaptive-icon.png', backgroundColor: '#1B444F' },
    permissions: [
      'INTERNET',
      'CAMERA',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'POST_NOTIFICATIONS',
      'USE_BIOMETRIC',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/App/icon.png' },
  plugins: [
    ['expo-font', { android: { fonts } }],
    'expo-secure-store',
    [
      'expo-splash-screen',
      { image: './src/assets/App/splash.png', imageWidth: 140, backgroundColor: '#FFFFFF' },
    ],
    ['expo-notifications', { icon: './src/assets/App/notification-icon.png', color: '#1B444F' }],
    // Its manifest can't be merged without a scheme, also where that sign-in is off.
    [
      'react-native-app-auth',
      { android: { appAuthRedirectScheme: buildKeys.URL_SCHEME_OUTLOOK ?? packageName } },
    ],
    ...facebook,
  ],
  extra: { buildKeys, hasMaps: Boolean(buildKeys.GOOGLE_MAPS_API_KEY) },
}

export default withComponentName(config, 'kalvexdigital')
