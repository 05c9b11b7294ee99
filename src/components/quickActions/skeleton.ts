/*
 * Builds the placeholder for the quick-action buttons: one small column of shapes per button,
 * repeated to fill a single row.
 */
import type { SkeletonLayout } from '@kit'

import { SHORTCUTS_PER_ROW } from '@app/store/shortcuts/destinations'

/** The placeholder of one button, whose label mostly takes two lines. */
export const QUICK_ACTION_SKELETON_ITEM: SkeletonLayout[number][number] = [
  {
    height: 38,
    width: 38,
    alignment: 'center',
    style: { skeleton: { borderRadius: 19, alignSelf: 'center' } },
  },
  { height: 8, width: 60, marginLeft: 12, marginRight: 12 },
  { height: 8, width: 40, marginLeft: 22, marginRight: 22, marginTop: 3, marginBottom: 3 },
]

/**
 * Items is a list of rows; this one row repeats the same item object SHORTCUTS_PER_ROW times.
 */
export const SKELETON_PROPS = {
  alignment: 'center',
  items: [Array.from({ length: SHORTCUTS_PER_ROW }, () => QUICK_ACTION_SKELETON_ITEM)] as SkeletonLayout,
}
