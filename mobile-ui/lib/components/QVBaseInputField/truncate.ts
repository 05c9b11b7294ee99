const POINTS_PER_CHARACTER = 8
const ELLIPSIS = '...'

/** The text cut to what fits into `width` points; whole while no width is known. */
export function truncate(text: string, width?: number) {
  if (!width) return text
  const characters = Math.floor(width / POINTS_PER_CHARACTER)
  if (text.length <= characters) return text
  return text.slice(0, Math.max(0, characters - ELLIPSIS.length)) + ELLIPSIS
}
