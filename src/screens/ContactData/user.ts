import { createSelector } from 'reselect'

import type { User } from '@app/services/authTypes'
import type { RootState } from '@app/store/types'

/** The signed-in customer as this screen shows it: texts to draw, and the one telephone that counts. */
export type ContactDataUser = User & {
  document_number: string
  phone: string
  phoneId?: number
  phoneVerified?: boolean
  username: string
}

export const selectContactDataUser = createSelector(
  [(state: RootState) => state.auth.currentUser],
  (user): ContactDataUser | undefined => {
    if (!user) return undefined
    const phone = user.phones?.[0]
    return {
      ...user,
      email: user.email ?? '',
      document_number: user.document_number ?? '',
      phone: phone?.number ?? '',
      phoneId: phone?.id,
      phoneVerified: phone?.verified,
      username: user.username ?? '',
    }
  },
)

/** A request that changes what is listed, or that an open dialog waits for. */
export const selectIsContactDataBusy = ({ auth }: RootState): boolean =>
  Boolean(
    auth.additionalInformationLoading ||
    auth.changePasswordLoading ||
    auth.currentUserLoading ||
    auth.deleteUserLoading ||
    auth.validateAndUpdatePhoneLoading ||
    auth.verifyPhoneUpdateLoading,
  )
