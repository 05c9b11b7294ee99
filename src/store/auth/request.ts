/** What the auth slice's requests have in common. */
import { Platform } from 'react-native'

import { authService } from '@app/services/authService'
import type { SignInAnswer, SignUpInformation } from '@app/services/authTypes'
import { type ApiErrorEntry, ERROR_CODES, existsErrorCode } from '@common/errors'

import { isUnconfirmed } from '../messages'
import type { Answer } from '../requests'

/** Told of each request's outcome, for analytics: whether it succeeded, and the backend's first error. */
export type TrackCallback = (succeeded: boolean, error?: ApiErrorEntry) => void

export type RequestOptions<Data = void> = {
  /** Only while the customer is still where they asked. */
  successCallback?: (data: Data) => void
  trackCallback?: TrackCallback
}

export const trackWith =
  (trackCallback?: TrackCallback) =>
  ({ error }: Answer<unknown>): void =>
    trackCallback?.(!error, error?.errors[0])

export type CreatedUser = SignInAnswer & { confirmed?: boolean }

/** Where an answer got lost, signing in tells whether there is a user with this e-mail and password by now. */
export async function findUser({ email, password }: SignUpInformation): Promise<Answer<CreatedUser>> {
  if (!email || !password) return {}
  const { data, error } = await authService.signIn({ email, password, device_type: Platform.OS })
  if (!error) return { data: { ...data, confirmed: true } }
  if (existsErrorCode(ERROR_CODES.NOT_CONFIRMED, error)) return { data: { confirmed: false } }
  return isUnconfirmed(error) ? { error } : {}
}
