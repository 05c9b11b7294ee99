import Constants from 'expo-constants'

/** What the build put into the app: the record `extra` of its configuration. */
export const buildExtra: Record<string, unknown> = Constants.expoConfig?.extra ?? {}
