/*
 * Holds the words that select a card's size, layouts and loading strategy, together with the
 * placeholder settings used when the caller passes none.
 */
import type { QVSkeletonLoaderProps } from '../QVSkeletonLoader'

export const SIZES = { MEDIUM: 'medium', SMALL: 'small' } as const
export const ACTION_TYPES = { DEFAULT: 'default', REDIRECTION: 'redirection' } as const
export const HEADER_ACTIONS_VARIANTS = { BUTTON_GROUP: 'buttonGroup', DEFAULT: 'default' } as const

/** The placeholders stand for the whole card, or inside it while its frame and picture stay. */
export const ROOT_LOADER_STRATEGY = 'root'
export const INTERNAL_LOADER_STRATEGY = 'internal'

const wide = (height: number) => ({ height, width: '100%' }) as const

/**
 * Serves as the default of the whole `loadingProps` object and isn't merged into a caller's: one
 * that passes only `strategy` gets none of these items or styles.
 */
export const DEFAULT_LOADER_PROPS: QVSkeletonLoaderProps & { strategy?: string } = {
  strategy: ROOT_LOADER_STRATEGY,
  alignment: 'center',
  styles: { skeletonContainer: { paddingTop: 16, paddingBottom: 12, paddingHorizontal: 16 } },
  items: [
    [[wide(14), wide(8)], [{ height: 28, width: 28 }]],
    [
      [wide(19), wide(12)],
      [wide(19), wide(12)],
    ],
  ],
}
