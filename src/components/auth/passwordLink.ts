import { actionCreators as auth } from '@app/store/auth/actions'
import type { AppThunk } from '@app/store/types'

const RESET_TOKEN = /[?&]reset_password_token=([^&#]+)/

/** The link of the e-mail that a customer gets who forgot the password. Tells whether the address was one. */
export const openPasswordLink =
  (address: string): AppThunk<boolean> =>
  (dispatch) => {
    const token = RESET_TOKEN.exec(address)?.[1]
    if (token) void dispatch(auth.validatePasswordRecoveryToken(decodeURIComponent(token)))
    return Boolean(token)
  }
