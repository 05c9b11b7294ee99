import type { RouteName } from '@app/navigation/routes'

/** The unified flow shows each of its views on one route; the parameters say which, and with what. */
export type AuthParams = {
  screen?: RouteName
  /** The customer of the last session goes on; only the password is missing. */
  previousEmail?: boolean
  /** The address that a recovery has just found. */
  recoveryEmail?: string
  resetPasswordToken?: string
  step?: string | null
  flowId?: string
  flowUserId?: string | null
  userId?: number
}

declare module '@app/navigation/params' {
  interface RouteParams {
    Auth: AuthParams | undefined
    AuthWelcome: { previousEmail?: boolean; screen?: RouteName } | undefined
  }
}
