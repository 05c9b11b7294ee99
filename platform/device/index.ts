/** Facts about the installed app and the device it runs on. */
import * as Application from 'expo-application'
import Constants from 'expo-constants'

/** The installed app's version name, such as "1.4.0". */
export const appVersion = Application.nativeApplicationVersion ?? Constants.expoConfig?.version ?? '0.0.0'
