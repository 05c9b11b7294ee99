/** Facts about the installed app and the device it runs on. */
import * as Application from 'expo-application'
import Constants from 'expo-constants'
import * as Device from 'expo-device'
import { Paths } from 'expo-file-system'
import * as LocalAuthentication from 'expo-local-authentication'

/** The installed app's version name, such as "1.4.0". */
export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '0.0.0'
export const buildNumber = Application.nativeBuildVersion ?? '0'

export const isTablet = Device.deviceType === Device.DeviceType.TABLET
export const isTelevision = Device.deviceType === Device.DeviceType.TV

/** What an error report says of the device. */
export const deviceDescription = {
  manufacturer: Device.manufacturer,
  model: Device.modelName,
  system: Device.osName,
  systemVersion: Device.osVersion,
}

export const getFreeDiskStorage = async (): Promise<number> => Paths.availableDiskSpace
export const getTotalDiskCapacity = async (): Promise<number> => Paths.totalDiskSpace

/** Whether a PIN, a pattern or a biometric lock protects the device. */
export const isPinOrFingerprintSet = async (): Promise<boolean> =>
  (await LocalAuthentication.getEnrolledLevelAsync()) !== LocalAuthentication.SecurityLevel.NONE

/** The names of the system features that Android reports, such as "android.hardware.fingerprint". */
export const getSystemFeatures = (): Promise<string[]> => Device.getPlatformFeaturesAsync()
