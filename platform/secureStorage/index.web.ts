import type { KeyValueStore } from '../storage'

/** Browsers have no such store. This one serves development and ends with the tab. */
export const secureStorage: KeyValueStore = {
  getItem: async (key) => sessionStorage.getItem(key),
  setItem: async (key, value) => sessionStorage.setItem(key, value),
  removeItem: async (key) => sessionStorage.removeItem(key),
}
