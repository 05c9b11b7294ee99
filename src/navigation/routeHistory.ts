/** The names of the current route and of the two before it. */
export type RouteHistory = { current?: string; previous?: string; earlier?: string }

/** A change of parameters on the same route is no step. */
export const withRoute = (history: RouteHistory, name: string | undefined): RouteHistory =>
  !name || name === history.current
    ? history
    : { current: name, previous: history.current, earlier: history.previous }
