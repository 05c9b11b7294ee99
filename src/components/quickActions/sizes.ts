/** Sizes of the quick-action buttons, fixed when the app starts. */
import { UtilityConfiguration } from '@app/config'
import { WINDOW_WIDTH } from '@kit/utils/scale'

export const buttonConfig = UtilityConfiguration.dashboard.parameters.quickActions

const WIDE_SCREEN = 500
const factor = WINDOW_WIDTH >= WIDE_SCREEN ? 2 : 1

export const BUTTON_SIZE = (buttonConfig.fullSizeImage ? 38 : 48) * factor
export const ICON_SIZE = (buttonConfig.fullSizeImage ? 38 : 24) * factor
/** Of the slots for favourites. */
export const BUTTON_RADIUS = 150
