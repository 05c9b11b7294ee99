/*
 * Writes a picture as SVG text, turning each shape into a path and each paint into a plain colour,
 * a reference to a gradient, or none. The gradients are gathered while the paths are written and
 * then placed in the defs before them.
 */
import { colorOf, type Paint, type Picture, type Shape, TONES } from '../../src/assets/art/shapes'

/**
 * Array.isArray alone does not narrow a readonly tuple, so the type is spelled out.
 */
const isGradient = (paint: Paint): paint is Extract<Paint, readonly unknown[]> => Array.isArray(paint)

/** A picture as an SVG document, for the browser that renders it. */
export const toSvg = ({ width, height, tint = 'ink', shapes }: Picture, scale = 1): string => {
  const gradients = new Map<string, string>()
  const paintOf = (paint?: Paint) => {
    if (!paint) return 'none'
    if (!isGradient(paint)) return colorOf(paint, TONES[tint])
    // The tones make the id, so shapes with the same pair share one gradient: sea and mint give
    // sea-mint.
    const id = paint.join('-')
    const [from, to] = paint.map((tone) => TONES[tone])
    gradients.set(
      id,
      `<linearGradient id="${id}" x1="0" y1="0" x2="1" y2="1"><stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`,
    )
    return `url(#${id})`
  }

  const pathOf = ({ d, fill, stroke, strokeWidth = 2, dash, opacity = 1, transform = '' }: Shape) =>
    `<path d="${d}" fill="${paintOf(fill)}" stroke="${paintOf(stroke)}" stroke-width="${strokeWidth}" stroke-dasharray="${dash ?? 'none'}" opacity="${opacity}" transform="${transform}"/>`

  // Must run before the document is put together, since paintOf fills the gradients on the way.
  const paths = shapes.map(pathOf).join('')
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * scale}" height="${height * scale}" viewBox="0 0 ${width} ${height}" fill-rule="evenodd" stroke-linecap="round" stroke-linejoin="round"><defs>${[...gradients.values()].join('')}</defs>${paths}</svg>`
}
