/*
 * Turns a skeleton layout into React Native styles: a row places its columns, a column decides
 * whether it shares the free width, and a block gets its insets. The functions in `ownStyles`
 * compute a style from the alignment, column or block at hand, and `SkeletonStyles` derives the
 * accepted overrides from those same signatures.
 */
import type { ViewStyle } from 'react-native'

import {
  DEFAULT_ITEM_PROPS,
  getAlignSelf,
  getCrossAlignment,
  type Alignment,
  type SkeletonBlock,
  type SkeletonRow,
} from './layout'

const DEFAULT_MARGIN = 4

const isShareOfWidth = ({ width = DEFAULT_ITEM_PROPS.width }: SkeletonBlock) => String(width).includes('%')

/** Computed from what they are drawn for; an override may be a function of the same values. */
export const ownStyles = {
  skeletonContainer: {} as ViewStyle,
  container: (alignment?: Alignment): ViewStyle => ({
    flexDirection: 'row',
    justifyContent: getAlignSelf(alignment),
    alignItems: getCrossAlignment(alignment),
  }),
  // One block sized in percent, or without a width, makes the whole column flexible. With three
  // columns and a spacing of 8 the right margins are 8, 8 and 0.
  column: (index: number, row: SkeletonRow, spacing: number): ViewStyle => ({
    ...(row[index].some(isShareOfWidth) ? { flex: 1 } : { flexGrow: 0, flexShrink: 0 }),
    marginRight: index === row.length - 1 ? 0 : spacing,
  }),
  item: (block: SkeletonBlock, spacing: number): ViewStyle => {
    const inset = block.margin || DEFAULT_MARGIN
    // The margins become padding, and a side's own value wins, 0 included: `margin` 10 with
    // `marginTop` 0 gives 0 above and 10 elsewhere.
    return {
      marginBottom: spacing,
      paddingTop: block.marginTop ?? inset,
      paddingRight: block.marginRight ?? inset,
      paddingBottom: block.marginBottom ?? inset,
      paddingLeft: block.marginLeft ?? inset,
    }
  },
}

export type SkeletonStyles = {
  [Entry in keyof typeof ownStyles]?:
    | ViewStyle
    | ((
        ...values: Parameters<Extract<(typeof ownStyles)[Entry], (...values: never[]) => ViewStyle>>
      ) => ViewStyle)
}

export const itemStyles = {
  skeleton: (alignment?: Alignment): ViewStyle => ({
    borderRadius: 4,
    alignSelf: getCrossAlignment(alignment),
  }),
}
