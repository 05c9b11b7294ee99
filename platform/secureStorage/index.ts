import * as SecureStore from 'expo-secure-store'

import type { KeyValueStore } from '../storage'

// The system's store takes letters, digits, ".", "-" and "_" only; the app's keys hold "@" and ":" too.
const encoded = (key: string) =>
  key.replace(/[^\w-]/g, (character) => `.${character.charCodeAt(0).toString(16)}`)

/** Texts that the system encrypts. Every operation may fail. */
export const secureStorage: KeyValueStore = {
  getItem: (key) => SecureStore.getItemAsync(encoded(key)),
  setItem: (key, value) => SecureStore.setItemAsync(encoded(key), value),
  removeItem: (key) => SecureStore.deleteItemAsync(encoded(key)),
}
