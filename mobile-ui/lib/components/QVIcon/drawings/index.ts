import { BRANDS } from './brands'
import { createBrandMark, createPictogram } from './createDrawing'
import { PICTOGRAMS } from './pictograms'
import type { Drawing } from './types'

/** The kit's own drawings by name: energy pictograms and the marks of payment brands. */
export const ENERGY_ICONS: Record<string, Drawing> = {
  ...Object.fromEntries(Object.entries(PICTOGRAMS).map(([name, shapes]) => [name, createPictogram(shapes)])),
  ...Object.fromEntries(Object.entries(BRANDS).map(([name, parts]) => [name, createBrandMark(parts)])),
}
