import { deepMerge } from '@common/merge'

import { baseMap } from './baseMap'
import { overrides } from './overrides'

/**
 * Every picture of the app by feature and name. The user type's pictures are merged into it in place, so
 * look an entry up while drawing.
 */
export const AssetRegistry = deepMerge(baseMap, overrides)

export { type Drawing, type DrawingProps } from './drawing'
export { type ImageHandle, isImage } from './image'
