/*
 * Shows a filed form's status as a coloured badge with the label that it is given. The status code
 * only selects the colours: `getStatusCode` reduces it to a key of `looks`, and the label is
 * printed unchanged.
 */
import { StyleSheet } from 'react-native'

import { StatusBadgeItem } from '@app/components/StatusBadgeItem'
import { AppColors } from '@app/components/theme/colors'
import { formResponseStatus } from '@app/config/constants'
import { OPEN_FORM_STATUS } from '@app/store/forms/formTypes'

const { FINISHED, IN_PROGRESS, OBSERVED, ONGOING_CANCELLATION, PENDING } = formResponseStatus

/**
 * A function, so the colours are read from `AppColors` at each render and not once on import. `as
 * const` keeps each theme name a literal type instead of a plain string.
 */
const looks = () => ({
  [PENDING]: { backgroundColor: AppColors.semanticInformation01, colorTheme: 'information' as const },
  [OBSERVED]: { backgroundColor: AppColors.semanticWarning01, colorTheme: 'warning' as const },
  [IN_PROGRESS]: { backgroundColor: AppColors.semanticSuccess01, colorTheme: 'success' as const },
  [ONGOING_CANCELLATION]: { backgroundColor: AppColors.semanticError01, colorTheme: 'error' as const },
  [FINISHED]: { backgroundColor: AppColors.light04, colorTheme: 'gray' as const },
})

/**
 * Derived from the keys above, so a new look widens the type by itself. The cast in
 * `getStatusCode` isn't checked, though: a status added to `OPEN_FORM_STATUS` needs an entry in
 * `looks`, or the lookup gives undefined and the badge gets no colours.
 */
type OpenStatus = keyof ReturnType<typeof looks>

/** Everything that is no longer open looks alike. */
export const getStatusCode = (status?: string): OpenStatus =>
  OPEN_FORM_STATUS.includes(status ?? '') ? (status as OpenStatus) : FINISHED

/** The state of something that was filed, in the backend's words. */
export const FormResponseBadge = ({ status, statusLabel }: { status?: string; statusLabel: string }) => (
  <StatusBadgeItem {...looks()[getStatusCode(status)]} styles={{ root: styles.badge }} value={statusLabel} />
)

/**
 * `flexShrink` lets a badge with a long label give way to its neighbours in a row.
 */
const styles = StyleSheet.create({ badge: { alignSelf: 'center', flexShrink: 1, borderRadius: 5 } })
