/** The smallest bar still holds its label. */
const MIN = 80

/** Of the row, the share that the larger value takes when both fit. */
const FULL = 0.5

export type BarWidths = { mainWidth: number; excessWidth: number; contrastWidth: number }

/**
 * The bars of a value and of the reference that it should stay under, and the part that goes beyond. `area` is the
 * room for the bars in a row of the whole width `row`.
 */
export function getDimensions(reference: number, area: number, value: number, row: number): BarWidths {
  const full = row * FULL
  const isBeyond = value / reference > area / full
  const excess = isBeyond
    ? (area * (value - reference)) / value
    : Math.max(0, (full * (value - reference)) / reference)
  const main = isBeyond ? (area * reference) / value : full * Math.min(value / reference, 1)
  const mainWidth = value ? Math.max(MIN, main) : MIN
  return {
    mainWidth,
    excessWidth: value > reference ? Math.max(0, Math.min(excess || 0, area - MIN)) : 0,
    contrastWidth: reference ? Math.max(MIN, reference >= value ? full : mainWidth) : MIN,
  }
}
