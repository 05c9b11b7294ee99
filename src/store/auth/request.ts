import { t } from '@app/i18n'
import type { ApiResponse } from '@app/services/api'
import type { PollingResult } from '@app/services/polling'
import { type ApiErrorEntry, type ErrorValue, getErrorMessage } from '@common/errors'

import { actionCreators as snackbar } from '../snackbar/actions'
import type { AppDispatch } from '../types'

/** Told of each request's outcome, for analytics: whether it succeeded, and the backend's first error. */
export type TrackCallback = (succeeded: boolean, error?: ApiErrorEntry) => void

export type RequestOptions<Data = void> = {
  successCallback?: (data: Data) => void
  trackCallback?: TrackCallback
}

/** One shape for direct answers and finished jobs. */
export type Outcome<Data> = { ok: true; data: Data | undefined } | { ok: false; error: ErrorValue }

export async function settle<Data>(
  answer: Promise<ApiResponse<Data> | PollingResult<Data>>,
  trackCallback?: TrackCallback,
): Promise<Outcome<Data>> {
  const { error, data } = await answer
  trackCallback?.(!error, error?.errors[0])
  return error ? { ok: false, error } : { ok: true, data: data as Data | undefined }
}

const commonFailure = () => t('FallbackCommonError:default')

/** Shows why a request failed, in the backend's words where it has some, and returns that text. */
export function showFailure(dispatch: AppDispatch, error: unknown, fallback = commonFailure()): string {
  const message = getErrorMessage(error, fallback)
  dispatch(snackbar.displayError(message))
  return message
}
