import { type ReactNode, useId } from 'react'

/** The gradients and patterns of a drawing; every name ends in `scope`. */
export type FillDefinitions = (scope: string) => ReactNode

/**
 * Gives the fills of one drawing names of their own. A browser knows a name once in the whole page, and what it finds
 * on a hidden screen draws nothing.
 */
export function useOwnFills(define?: FillDefinitions) {
  const scope = useId()
  return {
    definitions: define?.(scope),
    /** A colour stays as it is. */
    toOwn: (fill?: string) => fill?.replace(/^url\(#(.+)\)$/, `url(#$1${scope})`),
  }
}
