import type { ExpoConfig } from 'expo/config'

import { readBuildKeys } from '../src/config/buildKeyRules'

const buildKeys = readBuildKeys(process.env)

const config: ExpoConfig = {
  name: 'Kalvex Digital',
  slug: 'kalvexdigital',
  version: '1.0.0',
  scheme: buildKeys.APP_IDENTIFIER,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['android', 'web'],
  android: {
    package: 'com.kalvex.digital',
    versionCode: 1,
    permissions: [
      'INTERNET',
      'CAMERA',
      'ACCESS_FINE_LOCATION',
      'ACCESS_COARSE_LOCATION',
      'POST_NOTIFICATIONS',
      'USE_BIOMETRIC',
    ],
  },
  web: { bundler: 'metro', output: 'single' },
  plugins: ['expo-font', 'expo-secure-store', 'expo-splash-screen', 'expo-notifications'],
  extra: { buildKeys },
}

export default config
