/** What the app shows at one moment. `signingIn` is the app with the loading view over it. */
export type Gate = 'splash' | 'loading' | 'maintenance' | 'update' | 'signingIn' | 'app'

type Conditions = {
  animatedSplash: boolean
  /** The animated splash has had its time. */
  completeAnimation: boolean
  /** The start action or the check of a password recovery runs. */
  splashLoading: boolean
  sessionLoading: boolean
  signInLoading: boolean
  healthy: boolean
  configFailed: boolean
  /** The customer of a stored session couldn't be read. */
  sessionFailed: boolean
  updateOffered: boolean
}

/** The first condition that holds decides. */
export const findGate = (conditions: Conditions): Gate => {
  const { animatedSplash, completeAnimation, sessionLoading, splashLoading } = conditions
  if (animatedSplash && (splashLoading || !completeAnimation)) return 'splash'
  if (splashLoading || sessionLoading) return 'loading'
  if (!conditions.healthy || conditions.configFailed || conditions.sessionFailed) return 'maintenance'
  if (conditions.updateOffered) return 'update'
  // The sign-in screen keeps what was typed, for the case that the attempt fails.
  return conditions.signInLoading ? 'signingIn' : 'app'
}
