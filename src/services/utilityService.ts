/** The start-up checks, the error events and the device facts that go with error reports. */
import { Platform } from 'react-native'

import {
  appVersion,
  getFreeDiskStorage,
  getSystemFeatures,
  getTotalDiskCapacity,
  isPinOrFingerprintSet,
} from '@platform/device'
import { secureStorage } from '@platform/secureStorage'

import { api } from './api'
import { writeToConsole } from './console'
import { logException } from './logger'
import type { AsyncJobTicket } from './polling'

export type HealthCheck = { healthy: boolean; display_message?: string }
export type AppVersionAnswer = { app_status?: string }
export type SurveyEventsConfiguration = {
  events?: { name: string; code: string }[]
  destinations?: { destination: string; code?: string }[]
}

const DISMISSED_UPDATES = 'dismissRecommendedUpdates'

/** By it the backend knows an error event as the app's own: the time in seconds, cut to 31 bits. */
const eventToken = () => Math.floor(Date.now() / 1000) % 2 ** 31

const getAppVersion = () =>
  api.get<AppVersionAnswer | null>('/api/version', { app_version: appVersion, device_type: Platform.OS })

export const utilityService = {
  getHealthCheck: () => api.get<HealthCheck | null>('health_check/all'),
  getAppVersion,
  apiVersion: getAppVersion,
  getConfiguration: () => api.get<AsyncJobTicket>('/api/v1/utilities/configuration'),
  getSurveyEventsConfiguration: () =>
    api.get<SurveyEventsConfiguration>('/api/v1/utilities/survey_events_configuration'),
  notifyEvent: (message: string, level = 'error') =>
    api.post<unknown>('/api/v1/utilities/events', { token: eventToken(), level, message }),

  async checkRecommendedUpdatesDismissed(): Promise<boolean> {
    try {
      return Boolean(await secureStorage.getItem(DISMISSED_UPDATES))
    } catch {
      return false
    }
  },

  async dismissRecommendedUpdates(): Promise<void> {
    try {
      await secureStorage.setItem(DISMISSED_UPDATES, 'true')
    } catch (failure) {
      writeToConsole('Error dismissing recommended updates:', failure)
      throw failure
    }
  },
}

let errorReportsEnabled = () => false

/** The backend's configuration says whether it wants error events; the store hands the reader in. */
export const connectErrorReports = (isEnabled: () => boolean): void => {
  errorReportsEnabled = isEnabled
}

/** Tells the backend of a failure, when it asked to be told. Never fails. */
export async function sendErrorReport(message: string, level?: string): Promise<void> {
  if (!errorReportsEnabled()) return
  try {
    await utilityService.notifyEvent(message, level)
  } catch (failure) {
    logException(failure)
  }
}

const SECURITY_FEATURES = [
  'android.hardware.fingerprint',
  'android.hardware.identity_credential',
  'android.hardware.keystore.app_attest_key',
  'android.hardware.keystore.limited_use_key',
  'android.hardware.keystore.single_use_key',
  'android.software.secure_lock_screen',
  'android.hardware.security.model.compatible',
]

export type AdditionalInformation = {
  freeDiskStorage: number
  totalDiskCapacity: number
  isPinOrFingerprintSet: boolean
  avalaibleFeatures?: string[]
}

/** Why the secure store may refuse a value: what an error report about it needs to say of the device. */
export async function getAdditonalInformation(): Promise<AdditionalInformation> {
  const [freeDiskStorage, totalDiskCapacity, isProtected, features] = await Promise.all([
    getFreeDiskStorage(),
    getTotalDiskCapacity(),
    isPinOrFingerprintSet(),
    Platform.OS === 'android' ? getSystemFeatures() : undefined,
  ])
  return {
    freeDiskStorage,
    totalDiskCapacity,
    isPinOrFingerprintSet: isProtected,
    ...(features && { avalaibleFeatures: features.filter((name) => SECURITY_FEATURES.includes(name)) }),
  }
}
