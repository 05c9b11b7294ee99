import { CommonActions, createNavigationContainerRef, type NavigationAction } from '@react-navigation/native'

import type { RouteName } from './routes'

export type RouteParams = object
export type Destination = { name: RouteName; params?: RouteParams }

/** What the clean-stack functions need of a navigation object: a screen's own one has it too. */
export type ActionNavigation = { dispatch: (action: NavigationAction) => void }

const container = createNavigationContainerRef<Record<string, RouteParams | undefined>>()

const ready = new Promise<void>((resolve) => {
  const stopListening = container.addListener('ready', () => {
    stopListening()
    resolve()
  })
})

/** Runs at once when the container is there, else as soon as it is: nothing asked for at start gets lost. */
const whenReady = (run: () => void): void => {
  if (container.isReady()) run()
  else void ready.then(run)
}

function navigate(destination: Destination): void
function navigate(name: RouteName, params?: RouteParams): void
function navigate(target: Destination | RouteName, params?: RouteParams): void {
  const destination = typeof target === 'string' ? { name: target, params } : target
  whenReady(() => container.dispatch(CommonActions.navigate(destination.name, destination.params)))
}

/**
 * The one reference to the navigation container, for asynchronous actions and services.
 * The container takes `navigationRef.container` as its `ref`.
 */
export const navigationRef = {
  container,
  navigate,
  goBack: () => whenReady(() => container.canGoBack() && container.goBack()),
  canGoBack: () => container.isReady() && container.canGoBack(),
  dispatch: (action: NavigationAction) => whenReady(() => container.dispatch(action)),
  waitForNavigationRoot: (): Promise<void> => (container.isReady() ? Promise.resolve() : ready),
  /** Absent until the container has mounted. */
  get current() {
    return container.current
  },
  getCurrentRoute: () => (container.isReady() ? container.getCurrentRoute() : undefined),
  getRootState: () => (container.isReady() ? container.getRootState() : undefined),
}

export type NavigationReference = typeof navigationRef
