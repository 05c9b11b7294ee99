/*
 * Holds the bar's timing and maps a message's kind to its icon and colour. Both getters go through
 * getLook, so the two come from the same entry, with information standing in for unknown kinds.
 */
import { Easing } from 'react-native'

import { AppColors } from '@app/components/theme/colors'
import { snackbarMessageType } from '@app/store/snackbar/types'

/** How long a message stays unless the customer dismisses it. */
export const DURATION = 10000
/**
 * In ms. The keys here and in easingValues are the phases that Snackbar picks by visibility, so
 * both need the same ones.
 */
export const durationValues = { entry: 225, exit: 195 }
export const easingValues = { entry: Easing.bezier(0, 0, 0.2, 1), exit: Easing.bezier(0.4, 0, 1, 1) }

/**
 * The colour is a function so that AppColors is read when the bar is drawn, not at import.
 */
type Look = { icon: string; color: () => string }

const looks: Partial<Record<string, Look>> = {
  [snackbarMessageType.error]: { icon: 'IconExclamationCircle', color: () => AppColors.semanticError04 },
  [snackbarMessageType.info]: { icon: 'IconInfoCircle', color: () => AppColors.semanticInformation04 },
  [snackbarMessageType.warning]: { icon: 'IconAlertTriangle', color: () => AppColors.semanticWarning04 },
  [snackbarMessageType.success]: { icon: 'IconCircleCheck', color: () => AppColors.semanticSuccess04 },
}

/** The backend may name other kinds; those are drawn like an information. */
const getLook = (alert = '') => looks[alert] ?? looks[snackbarMessageType.info]

export const getBackgroundColor = (alert?: string) => getLook(alert)?.color()
export const getIcon = (alert?: string) => getLook(alert)?.icon
