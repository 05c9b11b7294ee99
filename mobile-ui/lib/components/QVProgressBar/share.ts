/** What the bar covers of its track: an overrun shows where 100 % lies within the whole. */
export function displayedShare(value: number): number {
  if (value > 1) return 1 / value
  return value > 0 ? value : 0
}

/** Padded with blanks, so that the track keeps its width while the number grows. */
export function percentageText(value: number): string {
  if (value === Infinity) return ''
  return `${String(value > 0 ? Math.floor(value * 100) : 0).padStart(3)}%`
}
