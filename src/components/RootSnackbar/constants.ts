import { Easing } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { snackbarMessageType } from '@app/store/snackbar/types'

/** How long a message stays unless the customer dismisses it. */
export const DURATION = 10000
export const durationValues = { entry: 225, exit: 195 }
export const easingValues = { entry: Easing.bezier(0, 0, 0.2, 1), exit: Easing.bezier(0.4, 0, 1, 1) }

const colors: Partial<Record<string, () => string>> = {
  [snackbarMessageType.error]: () => AppColors.semanticError04,
  [snackbarMessageType.info]: () => AppColors.semanticInformation04,
  [snackbarMessageType.warning]: () => AppColors.semanticWarning04,
  [snackbarMessageType.success]: () => AppColors.semanticSuccess04,
}

export const getBackgroundColor = (alert = '') => colors[alert]?.()
