import { Platform } from 'react-native'

export const IS_IOS = Platform.OS === 'ios'
export const IS_ANDROID = Platform.OS === 'android'
export const IS_WEB = Platform.OS === 'web'

/** Elsewhere a touchable shades its content while it is pressed. */
export const SUPPORTS_RIPPLE = IS_ANDROID

/** The browser has no native animation driver and warns when it is asked for. */
export const NATIVE_DRIVER = !IS_WEB

export const platformUtils = { IS_ANDROID, SUPPORTS_RIPPLE }
