/** Asks for a rating in the store after something went well, at most once in each third of a year. */
import dayjs from 'dayjs'

import { UtilityConfiguration } from '@app/config'
import { analyticsEvents, eventMultitracking } from '@app/services/analytics'
import { logException } from '@app/services/logger'
import { actionCreators as authActions } from '@app/store/auth/actions'
import type { AppDispatch, AppThunk } from '@app/store/types'
import { hasReviewAction, isReviewAvailable, requestReview } from '@platform/review'

import { showRatingInThisPeriod } from './period'

export { getPeriod, showRatingInThisPeriod } from './period'

type Options = {
  successCallback?: () => void
  /** Returning nothing lets the default run too. */
  failureCallback?: () => unknown
}

export const successCallbackDefault = (): void =>
  eventMultitracking(analyticsEvents.INTENCION_DE_VALORACION_SATISFACTORIA)

export const failureCallbackDefault = (): void =>
  eventMultitracking(analyticsEvents.INTENCION_DE_VALORACION_ERRONEA)

/** A store that can't answer offers no review. */
const isOffered = async () => {
  try {
    return (await isReviewAvailable()) && (await hasReviewAction())
  } catch {
    return false
  }
}

/**
 * The whole record is saved, so the date is laid over the preferences as they are now: the caller's copy may be
 * older than the favourites that the customer has changed since.
 */
const saveLastDate = (): AppThunk => (dispatch, getState) => {
  const preferences = getState().auth.currentUser?.preferences
  void dispatch(authActions.setShortcutPreferences({ ...preferences, lastDateShownToUser: dayjs().format() }))
}

/** Callers wait for this before they go on with their own success, so it never rejects. */
export async function getRequestReview(
  dispatch: AppDispatch,
  preferences: { lastDateShownToUser?: string | null } | null | undefined,
  { successCallback = successCallbackDefault, failureCallback }: Options = {},
): Promise<void> {
  if (!UtilityConfiguration.rating?.enabled) return
  if (!showRatingInThisPeriod(preferences?.lastDateShownToUser ?? null)) return

  if (await isOffered()) {
    requestReview().catch(logException)
    dispatch(saveLastDate())
    successCallback()
  } else if (!failureCallback?.()) {
    failureCallbackDefault()
  }
}
