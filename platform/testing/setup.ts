/** Replaces what a unit test can't have: the native side of the libraries and of the device. */
import 'react-native-gesture-handler/jestSetup'

// Jest lifts these calls above the imports, so each factory has to load its replacement itself,
// with require.
jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)
// The four providers run their browser variants, so importing them touches no native SDK.
jest.mock('@platform/signIn/google', () => require('../signIn/google/index.web'))
jest.mock('@platform/signIn/facebook', () => require('../signIn/facebook/index.web'))
jest.mock('@platform/signIn/apple', () => require('../signIn/apple/index.web'))
jest.mock('@platform/signIn/microsoft', () => require('../signIn/microsoft/index.web'))
jest.mock('@platform/push', () => require('../push/index.web'))
jest.mock('@platform/traces', () => require('../traces/index.web'))
// Digests are really computed, by Node, so tests can compare them with known values.
jest.mock('expo-crypto', () => require('./crypto'))
// Refuses keys with characters such as "@" or ":", so a key that was not encoded fails here too.
jest.mock('expo-secure-store', () => require('./secureStore'))
// The real axios has to come from requireActual, since a plain require would ask for this mock
// again.
jest.mock('axios', () => require('./network').withoutNetwork(jest.requireActual('axios')))
// Fixed values; the API's host is the one that the test network's job addresses use.
jest.mock('@platform/build', () => ({
  buildExtra: {
    buildKeys: {
      ORVEL_API_BASE_URL: 'http://localhost/events/',
      ENV_NAME: 'development',
      UTILITY_ID: '1',
      UTILITY_NAME: 'kalvex',
      API_BASE_URL: 'http://localhost',
      URL_HOST: 'app.kalvexdigital.example',
      APP_IDENTIFIER: 'kalvexdigital',
    },
  },
}))
jest.mock('expo-intent-launcher', () => ({ startActivityAsync: jest.fn(async () => ({ resultCode: -1 })) }))
