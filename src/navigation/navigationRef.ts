import { CommonActions, createNavigationContainerRef, type NavigationAction } from '@react-navigation/native'

import { type RouteName, ROUTES } from './routes'

export type Destination = { name: RouteName; params?: object }

/** What the clean-stack functions need of a navigation object: a screen's own one has it too. */
export type ActionNavigation = { dispatch: (action: NavigationAction) => void }

const container = createNavigationContainerRef<Record<string, object | undefined>>()

// The container comes and goes (the start-up checks and the update screen stand in its place), so this
// listens for every time that it gets ready.
const waiting: (() => void)[] = []
let built = 0
container.addListener('ready', () => {
  built += 1
  for (const run of waiting.splice(0)) run()
})

const whenReady = (run: () => void): void => {
  if (container.isReady()) run()
  else waiting.push(run)
}

/** Where a customer is: the screen in front, and which container it stands in. */
export type Place = { container: number; screen?: string }

type Level = { index?: number; routes: readonly { key?: string; state?: Level }[] }

export const getPlace = (): Place => ({
  container: built,
  screen: container.isReady() ? container.getCurrentRoute()?.key : undefined,
})

const isInFront = ({ index, routes }: Level, screen: string): boolean => {
  const { key, state } = routes[index ?? routes.length - 1]
  return key === screen || (state !== undefined && isInFront(state, screen))
}

/** Nobody has left a place whose container was replaced by the start-up view, or which had no screen yet. */
export function isAt({ container: before, screen }: Place): boolean {
  if (!screen || before !== built || !container.isReady()) return true
  return isInFront(container.getRootState() as Level, screen)
}

/**
 * The tabs of the home screen are known to it alone; a route that the history itself lacks is one of them.
 * A screen that is open already is gone back to: opened a second time, it would leave the first one behind it.
 */
function towards({ name, params }: Destination): NavigationAction {
  const isTab = container.getRootState()?.routeNames?.includes(name) === false
  return isTab
    ? CommonActions.navigate(ROUTES.Home, { screen: name, params }, { pop: true })
    : CommonActions.navigate(name, params, { pop: true })
}

function navigate(destination: Destination): void
function navigate(name: RouteName, params?: object): void
function navigate(target: Destination | RouteName, params?: object): void {
  const destination = typeof target === 'string' ? { name: target, params } : target
  whenReady(() => container.dispatch(towards(destination)))
}

/**
 * The one reference to the navigation container, for asynchronous actions and services; the container takes
 * `navigationRef.container` as its `ref`. What is asked for while there is none happens when it is ready.
 */
export const navigationRef = {
  container,
  navigate,
  goBack: () => whenReady(() => container.canGoBack() && container.goBack()),
  canGoBack: () => container.isReady() && container.canGoBack(),
  dispatch: (action: NavigationAction) => whenReady(() => container.dispatch(action)),
  waitForNavigationRoot: () => new Promise<void>(whenReady),
  /** Absent until the container has mounted. */
  get current() {
    return container.current
  },
  getCurrentRoute: () => (container.isReady() ? container.getCurrentRoute() : undefined),
  getRootState: () => (container.isReady() ? container.getRootState() : undefined),
}

export type NavigationReference = typeof navigationRef

/** What an asynchronous action gets: it moves only customers who are still where they asked. */
export type BoundNavigation = NavigationReference & { isHere: () => boolean }
