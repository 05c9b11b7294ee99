/** The system and the size of the screen, as they were when the app started. */
import { Dimensions, Platform, StatusBar } from 'react-native'

import { scaleUtils } from '@kit/utils/scale'
import { isTablet, isTelevision } from '@platform/device'

const { height, width } = Dimensions.get('window')

export const isAndroid = Platform.OS === 'android'
export const isIos = Platform.OS === 'ios'

export const IOS_STATUS_BAR_HEIGHT = 20
/**
 * React Native gives currentHeight on Android only, so iOS takes the fixed 20; a null height
 * becomes 0.
 */
export const STATUS_BAR_HEIGHT = isIos ? IOS_STATUS_BAR_HEIGHT : (StatusBar.currentHeight ?? 0)

export const IS_BIG_DEVICE = height >= 850
export const SHOULD_EXPAND = IS_BIG_DEVICE
export const IS_BIG_DEVICE_BY_WIDTH = width >= 500

export const DEFAULT_ICON_SIZE = 24
export const DEFAULT_ICON_MARGIN = scaleUtils.verticalScale(8)

const NOTCHED_SIDES = [812, 896]

/**
 * Both sides are compared because landscape swaps them: 812 by 375 matches just as 375 by 812
 * does. The match is exact, so a height of 811 does not count.
 */
export const IS_IPHONE_X =
  isIos && !isTablet && !isTelevision && (NOTCHED_SIDES.includes(height) || NOTCHED_SIDES.includes(width))
export const IPHONE_X_TOP = 30
