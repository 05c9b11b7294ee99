/** In the same units as the measured width of the bar. */
export const ARROW_WIDTH = 12

export const percentage = (part = 0, whole = 0): number => (part && whole ? (part * 100) / whole : 0)

/** Where the target's arrow and its text stand along the bar, in percent; the text never leaves the bar. */
export function consumptionTargetIndicatorPositions(
  target: number,
  barWidth: number,
  projected: number,
  textWidth: number,
): { arrowPosition: number; textPosition: number } {
  const position = projected < target ? 100 : Math.min(percentage(target, projected), 100)
  const text = percentage(textWidth, barWidth)
  return {
    arrowPosition: position - percentage(ARROW_WIDTH, barWidth) / 2,
    textPosition: Math.max(0, Math.min(position - text / 2, 100 - text)),
  }
}
