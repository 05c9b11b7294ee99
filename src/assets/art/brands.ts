// Payment services and cards, by their names set in type.
import { box, circle, type Picture, place, type Shape, type Tone } from './shapes'
import { words } from './words'

/**
 * Ties names to the words that have been drawn: one without a drawing fails to compile.
 */
type Word = keyof typeof words

const HEIGHT = 32
const BASE_LINE = 22

/** Names side by side, each in its own colour. */
const wordmark = (...parts: [Word, Tone][]): Picture => {
  const gap = 1
  // Each part starts after the margin of 4, the widths before it and a gap for each. With widths
  // of 30 and 40 the starts are 4 and 35, and the picture becomes 35 + 40 + 4 = 79 wide.
  const starts = parts.map((_, index) =>
    parts.slice(0, index).reduce((start, [word]) => start + words[word].width + gap, 4),
  )
  // Needs at least one part; without any there is no last word to measure, and this throws.
  const width = starts[starts.length - 1] + words[parts[parts.length - 1][0]].width + 4
  return {
    width,
    height: HEIGHT,
    shapes: parts.flatMap(([word, tone], index) =>
      place([{ d: words[word].d, fill: tone }], starts[index], BASE_LINE),
    ),
  }
}

const CARD = { width: 48, height: 32 }

/**
 * The face is inset by half a unit so that its outline, 1 wide and centred on the edge, stays
 * within 48 by 32.
 */
const cardFace = (tone: Tone, shapes: Shape[]): Picture => ({
  ...CARD,
  shapes: [{ d: box(0.5, 0.5, 47, 31, 5), fill: tone, stroke: 'cloud', strokeWidth: 1 }, ...shapes],
})

/**
 * The width is scaled before it is halved: a word 50 wide at 0.72 takes 36 and leaves 6 on either
 * side.
 */
const centred = (word: Word, tone: Tone, scale: number, y: number) =>
  place([{ d: words[word].d, fill: tone }], (CARD.width - words[word].width * scale) / 2, y, scale)

/**
 * Names are as wide as their letters, cards a fixed 48. In the card with two discs these overlap
 * from x 20 to 28, where the second lets the first shine through.
 */
export const brands = {
  fintoc: wordmark(['fintoc', 'azure']),
  galicia: wordmark(['galicia', 'ember']),
  interbanking: wordmark(['inter', 'ink'], ['banking', 'info']),
  macro: wordmark(['macro', 'navy']),
  mercadoPago: wordmark(['mercado', 'ink'], ['pago', 'azure']),
  pagadito: wordmark(['pagadito', 'accent']),
  payway: wordmark(['pay', 'violet'], ['way', 'ink']),
  plusPagos: wordmark(['plus', 'coral'], ['pagos', 'ink']),
  sencillito: wordmark(['sencillito', 'leaf']),
  servipag: wordmark(['servi', 'ink'], ['pag', 'warning']),
  webpay: wordmark(['web', 'ink'], ['pay', 'coral']),
  visa: cardFace('white', centred('visa', 'navy', 0.72, 21)),
  american: cardFace('info', [
    ...centred('american', 'white', 0.34, 15),
    ...centred('express', 'white', 0.38, 23),
  ]),
  mastercard: cardFace('white', [
    { d: circle(19, 16, 9), fill: 'error' },
    { d: circle(29, 16, 9), fill: 'amber', opacity: 0.9 },
  ]),
}
