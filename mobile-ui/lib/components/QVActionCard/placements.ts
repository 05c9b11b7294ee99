/*
 * Translates placement words into flex alignments; no placement, or a word like 'left', gives
 * undefined.
 */
import type { FlexAlignType } from 'react-native'

import type { Placement } from './types'

const PLACEMENTS: Record<string, FlexAlignType | undefined> = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
}

export const placeSelf = (alignment?: Placement) => (alignment ? PLACEMENTS[alignment] : undefined)
