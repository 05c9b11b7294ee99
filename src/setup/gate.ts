/** What the app shows at one moment. `signingIn` is the app with the loading view over it. */
export type Gate = 'splash' | 'loading' | 'maintenance' | 'update' | 'signingIn' | 'app'

type Conditions = {
  animatedSplash: boolean
  /** The app has been on the screen long enough for its first view to be seen. */
  completeAnimation: boolean
  /** The start action or the check of a password recovery runs. */
  splashLoading: boolean
  sessionLoading: boolean
  signInLoading: boolean
  healthy: boolean
  configFailed: boolean
  updateOffered: boolean
}

/** The first condition that holds decides. */
export const findGate = (conditions: Conditions): Gate => {
  const starting = conditions.splashLoading || !conditions.completeAnimation
  if (starting) return conditions.animatedSplash ? 'splash' : 'loading'
  if (conditions.sessionLoading) return 'loading'
  if (!conditions.healthy || conditions.configFailed) return 'maintenance'
  if (conditions.updateOffered) return 'update'
  // The sign-in screen keeps what was typed, for the case that the attempt fails.
  return conditions.signInLoading ? 'signingIn' : 'app'
}
