/** What the app keeps on the device across restarts. Whatever identifies the user or the session is in the secure store. */
import { secureStorage } from '@platform/secureStorage'
import { type KeyValueStore, plainStorage } from '@platform/storage'

import type { RememberedUser } from './authTypes'

export const BIOMETRIC_AUTH = '@UserConfig:biometricAuth'
export const BIOMETRIC_DIALOG = '@UserConfig:biometricDialog'
export const FLOW_USER_ID = '@UserConfig:flowUserId'
export const REMEMBERED_USER = '@UserConfig:rememberedUser'
export const CURRENT_ADDRESS_KEY = '@UserConfig:currentAddress'
export const ONBOARDING_FINISHED = '@UserConfig:onboardingFinished'
export const USER_THEME_LOADED_KEY = '@UserConfig:themeLoaded'
export const USER_TYPE_KEY = '@UserConfig:userType'
export const VIEWED_NEWS_KEY = '@UserConfig:viewedNews'
export const WALKTHROUGH = '@UserConfig:walkthrough'
export const PEMO_WALKTHROUGH = '@UserConfig:pemoWalkthrough'
export const SMART_BILL_WALKTHROUGH = '@UserConfig:smartBillWalkthrough'
const LAST_REGION = '@UserConfig:lastRegion'
const MIGRATED = '@Migration:sensibleDataV1'

/** A map region. */
export type Region = { latitude: number; longitude: number; latitudeDelta: number; longitudeDelta: number }

type Id = string | number | null | undefined

const keyOfUser = (key: string, id: Id) =>
  id === undefined || id === null || id === '' ? key : `${key}:${id}`

const flag = (key: string) => ({
  get: () => plainStorage.getItem(key),
  set: (on: boolean) => plainStorage.setItem(key, on ? 'true' : 'false'),
})

/** Whether a walkthrough was finished, by user. */
const walkthrough = (key: string) => ({
  get: (id?: Id) => plainStorage.getItem(keyOfUser(key, id)),
  set: (value?: string | null, id?: Id) => plainStorage.setItem(keyOfUser(key, id), value || 'false'),
})

const biometricAuth = flag(BIOMETRIC_AUTH)
const biometricDialog = flag(BIOMETRIC_DIALOG)
const dashboardWalkthrough = walkthrough(WALKTHROUGH)
const smartBillWalkthrough = walkthrough(SMART_BILL_WALKTHROUGH)
const pemoWalkthrough = walkthrough(PEMO_WALKTHROUGH)

async function getRememberedUser(): Promise<RememberedUser | undefined> {
  try {
    const text = await secureStorage.getItem(REMEMBERED_USER)
    return text ? (JSON.parse(text) as RememberedUser) : undefined
  } catch {
    // Nobody is remembered, which only means that the user types the e-mail address again.
    return undefined
  }
}

async function move(key: string, from: KeyValueStore, to: KeyValueStore): Promise<void> {
  const value = await from.getItem(key)
  if (!value) return
  // What the secure store holds is newer: the app has written there since an earlier run was cut short.
  if (!(await to.getItem(key))) await to.setItem(key, value)
  await from.removeItem(key)
}

/** Earlier versions kept these values in the plain store. Runs until it has once gone through. */
async function migrateSensitiveData(): Promise<void> {
  if (await secureStorage.getItem(MIGRATED)) return
  for (const key of [FLOW_USER_ID, REMEMBERED_USER, CURRENT_ADDRESS_KEY]) {
    await move(key, plainStorage, secureStorage)
  }
  await secureStorage.setItem(MIGRATED, 'true')
}

/** Every accessor reads or writes the store anew; a failure of the store is the caller's, unless said otherwise. */
export const userConfigStorage = {
  getBiometricAuth: biometricAuth.get,
  setBiometricAuth: biometricAuth.set,
  getBiometricDialog: biometricDialog.get,
  setBiometricDialog: biometricDialog.set,

  getFlowUserId: () => secureStorage.getItem(FLOW_USER_ID),
  setFlowUserId: (id: string) => secureStorage.setItem(FLOW_USER_ID, id),

  /** Never fails. */
  getRememberedUser,
  setRememberedUser: (user: RememberedUser) => secureStorage.setItem(REMEMBERED_USER, JSON.stringify(user)),

  getCurrentAddress: () => secureStorage.getItem(CURRENT_ADDRESS_KEY),
  setCurrentAddress: (id: string | number) => secureStorage.setItem(CURRENT_ADDRESS_KEY, String(id)),

  getLastRegion: () => plainStorage.getItem(LAST_REGION),
  setLastRegion: (region: Region) => plainStorage.setItem(LAST_REGION, JSON.stringify(region)),

  getWalkthrough: dashboardWalkthrough.get,
  setWalkthrough: dashboardWalkthrough.set,
  getSmartBillWalkthrough: smartBillWalkthrough.get,
  setSmartBillWalkthrough: smartBillWalkthrough.set,
  getPemoWalkthrough: pemoWalkthrough.get,
  setPemoWalkthrough: pemoWalkthrough.set,

  getOnboardingFinished: () => plainStorage.getItem(ONBOARDING_FINISHED),
  setOnboardingFinished: () => plainStorage.setItem(ONBOARDING_FINISHED, 'true'),

  getThemeLoaded: () => plainStorage.getItem(USER_THEME_LOADED_KEY),
  setThemeLoaded: () => plainStorage.setItem(USER_THEME_LOADED_KEY, 'true'),
  removeThemeLoaded: () => plainStorage.removeItem(USER_THEME_LOADED_KEY),

  getUserType: () => plainStorage.getItem(USER_TYPE_KEY),
  setUserType: (type: string) => plainStorage.setItem(USER_TYPE_KEY, type),
  removeUserType: () => plainStorage.removeItem(USER_TYPE_KEY),

  getViewedNews: () => plainStorage.getItem(VIEWED_NEWS_KEY),
  setViewedNews: (ids: readonly (string | number)[]) =>
    plainStorage.setItem(VIEWED_NEWS_KEY, JSON.stringify(ids)),
  removeViewedNews: () => plainStorage.removeItem(VIEWED_NEWS_KEY),

  getViewedOB: (key: string) => plainStorage.getItem(`@UserConfig:${key}`),
  setViewedOB: (key: string, value: string | number | boolean) =>
    plainStorage.setItem(`@UserConfig:${key}`, String(value)),

  migrateSensitiveData,
}
