/**
 * These settings take jest-expo's Android preset and adapt it to this project's test files and
 * path aliases.
 */
const { transform } = require('jest-expo/jest-preset')

const transformed = [
  'react-native.*',
  '@react-native.*',
  'expo.*',
  '@expo.*',
  '@react-navigation',
  '@ronradtke',
  '@tabler',
  '@invertase',
  '@noble',
  'redux.*',
  'react-redux',
  'apisauce',
  'd3-.*',
  'internmap',
].join('|')

// The .mjs rule borrows the preset's own JavaScript transform, looked up by its exact key.
module.exports = {
  preset: 'jest-expo/android',
  setupFiles: ['<rootDir>/platform/testing/setup.ts'],
  testMatch: ['**/*.test.ts', '**/*.test.tsx'],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/android/'],
  transform: { ...transform, '\\.mjs$': transform['\\.[jt]sx?$'] },
  transformIgnorePatterns: [`node_modules/(?!(${transformed})/)`],
  moduleNameMapper: {
    '^@app/(.*)$': '<rootDir>/src/$1',
    '^@common/(.*)$': '<rootDir>/common/$1',
    '^@platform/(.*)$': '<rootDir>/platform/$1',
    '^@kit$': '<rootDir>/mobile-ui/lib/components/index.ts',
    '^@kit/(.*)$': '<rootDir>/mobile-ui/lib/components/$1',
    '^@forms/(.*)$': '<rootDir>/forms-engine/$1',
    '^@smart-bill/(.*)$': '<rootDir>/smart-bill/$1',
  },
}
