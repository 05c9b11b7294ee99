import { actionCreators as auth } from '@app/store/auth/actions'
import type { AppThunk } from '@app/store/types'

const RESET_TOKEN = /[?&]reset_password_token=([^&#]+)/

/** Anybody can write such a link: one that can't be read has no token. */
function readToken(address: string): string | undefined {
  try {
    return decodeURIComponent(RESET_TOKEN.exec(address)?.[1] ?? '') || undefined
  } catch {
    return undefined
  }
}

/** The link of the e-mail that a customer gets who forgot the password. Tells whether the address was one. */
export const openPasswordLink =
  (address: string): AppThunk<boolean> =>
  (dispatch) => {
    const token = readToken(address)
    if (token) void dispatch(auth.validatePasswordRecoveryToken(token))
    return Boolean(token)
  }
