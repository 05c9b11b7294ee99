import { signedInScreens } from './signedInScreens'

/** What a signed-in user can open. */
export const useSignedInScreens = (): typeof signedInScreens | undefined => signedInScreens
