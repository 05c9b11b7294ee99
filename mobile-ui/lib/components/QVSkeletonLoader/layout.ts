import type { DimensionValue, FlexAlignType, ViewStyle } from 'react-native'

export type Alignment =
  | 'left'
  | 'right'
  | 'center'
  | 'spaceBetween'
  | 'spaceAround'
  | 'spaceEvenly'
  | (string & {})

export type SkeletonBlock = {
  height?: DimensionValue
  width?: DimensionValue
  alignment?: Alignment
  margin?: number
  marginTop?: number
  marginRight?: number
  marginBottom?: number
  marginLeft?: number
  /** `skeleton` is laid over the block's own look. */
  style?: { skeleton?: ViewStyle | ((alignment?: Alignment) => ViewStyle) }
}
export type SkeletonRow = readonly (readonly SkeletonBlock[])[]
/** Rows of columns of blocks. */
export type SkeletonLayout = readonly SkeletonRow[]

export const DEFAULT_ITEM_PROPS = { height: 16, width: '100%' } as const
export const DEFAULT_CONTENT: SkeletonRow = [[DEFAULT_ITEM_PROPS]]

/** The layout, or lines over the whole width without one, `count` times. */
export function getItemsToRender(items: SkeletonLayout = [], count = 1): SkeletonLayout {
  const rows = items.length > 0 ? items : [DEFAULT_CONTENT]
  return Array.from({ length: Math.max(Math.floor(count), 0) }, () => rows).flat()
}

const PLACEMENTS: Record<string, NonNullable<ViewStyle['justifyContent']> | undefined> = {
  left: 'flex-start',
  right: 'flex-end',
  center: 'center',
  spaceBetween: 'space-between',
  spaceAround: 'space-around',
  spaceEvenly: 'space-evenly',
}

export const getAlignSelf = (alignment?: Alignment) => (alignment && PLACEMENTS[alignment]) || 'flex-start'

/** Free space can be spread along a row only, not across it. */
export function getCrossAlignment(alignment?: Alignment): FlexAlignType {
  const placement = getAlignSelf(alignment)
  return placement === 'center' || placement === 'flex-end' ? placement : 'flex-start'
}
