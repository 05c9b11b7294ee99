import type { ExpoConfig } from 'expo/config'

import { readBuildKeys } from '../src/config/buildKeyRules'
import { withComponentName } from './withComponentName'

const buildKeys = readBuildKeys(process.env)

// A font's module is its path here: the build copies the file, the browser version loads it.
require.extensions['.ttf'] = (module, path) => {
  module.exports = path
}
const { getFontFiles } = require('../src/components/theme/fontFiles') as {
  getFontFiles: (utility: string | undefined) => Record<string, string>
}

/** Android knows each face as a family of its own; with another weight than 400 it would thicken them again. */
const fonts = Object.entries(getFontFiles(buildKeys.UTILITY_NAME)).map(([fontFamily, path]) => ({
  fontFamily,
  fontDefinitions: [{ path, weight: 400 }],
}))
if (fonts.length === 0)
  console.warn(
    `No files for the font of "${buildKeys.UTILITY_NAME}": the app takes the one installed on the phone.`,
  )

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
    // Libraries keep what they know of a session in files that a backup would carry to another phone.
    allowBackup: false,
    // Brought along by libraries and the template for what this app never does.
    blockedPermissions: [
      'android.permission.RECEIVE_BOOT_COMPLETED',
      'android.permission.RECORD_AUDIO',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.VIBRATE',
      'com.google.android.gms.permission.AD_ID',
    ],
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
  web: { lang: 'es-AR', bundler: 'metro', output: 'single', favicon: './src/assets/App/icon.png' },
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
