// Things that only image files show. Each stands on the point (0, 0), unless it says otherwise.
import { bolt, person, textLines } from '../../src/assets/art/props'
import { box, circle, type Paint, place, type Shape, type Tone } from '../../src/assets/art/shapes'

/**
 * Without a stroke, toSvg writes none for the outline; an opacity left out becomes 1 there.
 */
const fill = (d: string, paint: Paint, opacity?: number): Shape => ({ d, fill: paint, opacity })
/**
 * Without a fill, an open path such as a lock's shackle stays a bare line. toSvg gives lines round
 * ends, which lengthen each dash by the stroke's width: '3 6' at width 2 shows dashes of 5 with
 * gaps of 4.
 */
const line = (d: string, paint: Paint, strokeWidth = 2, dash?: string): Shape => ({
  d,
  stroke: paint,
  strokeWidth,
  dash,
})

/**
 * Up is negative, so the tip is at -44 and the foot ends at 0. Later shapes cover earlier ones:
 * the foot starts at -6, one unit above the body's lower edge, which leaves no gap between them.
 */
export const cone = (): Shape[] => [
  fill('M-4-44h8L16-5h-32z', 'coral'),
  fill('M-7-33H7l3 9h-20zM-12-16h24l3 9h-30z', 'white'),
  fill(box(-21, -6, 42, 6, 3), 'ink'),
]

/** Its jaw is at the top. */
export const wrench = (tone: Tone = 'steel'): Shape[] => [
  fill(
    'M-5 0a5 5 0 0 0 10 0v-34c6-2.5 10-8 10-14 0-4-1.5-8-4-10.500v11.500L4-43h-8l-7-4V-58.500C-13.5-56-15-52-15-48c0 6 4 11.5 10 14z',
    tone,
  ),
  fill(circle(0, -3, 2.2), 'white'),
]

/**
 * The rails lean together, from 24 apart on the ground to 12 at the top, so the rungs shrink from
 * 20 to 12 on the way up. Moving a rail means measuring the rungs again.
 */
export const ladder = (): Shape[] => [
  line('M-10 0L-4-90M14 0L8-90', 'clay', 4),
  line('M-8-14h20M-7-30h18M-6-46h16M-5-62h14M-4-78h12', 'clay', 3.5),
]

/**
 * The shackle is drawn first and ends at -30, inside the body that starts at -32, so its round
 * ends are hidden. Only the body takes the tone.
 */
export const lock = (tone: Tone = 'ink'): Shape[] => [
  line('M-11-30v-9a11 11 0 0 1 22 0v9', 'steel', 5),
  fill(box(-19, -32, 38, 32, 6), tone),
  fill(`${circle(0, -18, 4)}M-2-17h4l1.5 9h-7z`, 'gold'),
]

/** A voucher with its torn-off edge, 132 wide and 72 high; its middle is (0, 0). */
export const voucher = (tone: Tone, side: Tone): Shape[] => [
  fill(
    'M-66-28a8 8 0 0 1 8-8H20a7 7 0 0 0 14 0h24a8 8 0 0 1 8 8v56a8 8 0 0 1-8 8H34a7 7 0 0 0-14 0h-78a8 8 0 0 1-8-8z',
    tone,
  ),
  fill('M34-36h24a8 8 0 0 1 8 8v56a8 8 0 0 1-8 8H34a7 7 0 0 0-7-7v-58a7 7 0 0 0 7-7z', side),
  line('M27-24v48', 'white', 2, '3 6'),
  ...place(bolt('white'), 47, 0, 1.1),
  ...textLines(-50, -16, [46, 60, 32], 'white', 14).map((shape) => ({
    ...shape,
    strokeWidth: 5,
    opacity: 0.75,
  })),
]

/**
 * The lid reaches from -50 to -36 and overlaps the box by 4, standing out by 4 on both sides. The
 * ribbon comes after both to run over them, and the bow's loops meet at -51, just above the lid.
 */
export const gift = (): Shape[] => [
  fill(box(-30, -40, 60, 40, 4), 'accent'),
  fill(box(-34, -50, 68, 14, 4), 'leaf'),
  fill('M-6-50H6V0H-6z', 'gold'),
  line('M0-51c-6-14-22-16-22-7 0 6 12 7 22 7 10 0 22-1 22-7 0-9-16-7-22 7z', 'gold', 4),
]

/** A small electric car that drives to the left, 112 wide. */
export const car = (tone: Tone = 'accent'): Shape[] => [
  fill(
    'M-56-14c0-9 5-13 15-15l13-16c3-4 7-6 12-6h24c6 0 10 2 14 6l15 15c12 2 19 6 19 15v4c0 2-1.5 3-3 3H-53c-2 0-3-1-3-3z',
    tone,
  ),
  fill('M-31-30l9-11c2-2 4-3 7-3h10v14zM1-44h8c4 0 6 1 9 4l11 10H1z', 'haze'),
  fill(box(-56, -22, 7, 5, 2), 'gold'),
  fill(box(47, -22, 8, 5, 2), 'coral'),
  ...[-30, 30].flatMap((x) => [fill(circle(x, -8, 10), 'hair'), fill(circle(x, -8, 4.5), 'ash')]),
]

/**
 * The cable leaves the post's right side at x 15 and ends at (39, -34), inside the plug. The plug
 * is drawn later and covers that end, so the two must be moved together.
 */
export const charger = (): Shape[] => [
  fill(box(-15, -76, 30, 76, 6), 'ink'),
  fill(box(-10, -69, 20, 18, 3), 'mist'),
  ...place(bolt('amber'), 0, -60, 0.55),
  line('M15-44c10 0 8 34 16 34s8-16 8-24', 'steel', 3.5),
  fill(box(34, -42, 10, 11, 3), 'accent'),
  fill(box(-19, -4, 38, 4, 2), 'steel'),
]

/** An identity card, 150 wide and 94 high, with the part to look for marked; from its top left. */
export const idFront = (marked: [x: number, y: number, width: number]): Shape[] => [
  fill(box(0, 0, 150, 94, 9), 'haze'),
  fill('M0 9a9 9 0 0 1 9-9h132a9 9 0 0 1 9 9v9H0z', 'sea'),
  fill(box(12, 28, 40, 52, 4), 'white'),
  ...place(person({ hair: 'long', top: 'ink' }), 32, 80, 0.6),
  ...textLines(64, 34, [56, 70, 44, 62], 'white', 13).map((shape) => ({ ...shape, strokeWidth: 5 })),
  ...markedNumber(marked),
]

/**
 * Has the size and the corner origin of idFront, so a mark is measured alike on both sides: x, y
 * and width from the card's top left. The mark comes last, to lie on top of the printed lines.
 */
export const idBack = (marked: [x: number, y: number, width: number]): Shape[] => [
  fill(box(0, 0, 150, 94, 9), 'haze'),
  fill(box(12, 12, 34, 34, 3), 'white'),
  fill('M16 16h10v10H16zM32 16h10v10H32zM16 32h10v10H16zM32 32h4v4h-4zM38 38h4v4h-4zM28 28h3v3h-3z', 'ink'),
  ...textLines(58, 18, [70, 54, 64], 'white', 13).map((shape) => ({ ...shape, strokeWidth: 5 })),
  ...textLines(12, 62, [126, 126, 126], 'sea', 10).map((shape) => ({ ...shape, dash: '5 6' })),
  ...markedNumber(marked),
]

/**
 * A frame 16 high with a dotted line through its middle, 8 in from either side: a width of 60
 * leaves a line of 44, and the width must exceed 16 to leave any. As a const below its callers, it
 * exists only once the module has loaded, so neither card may be built while the module is still
 * loading.
 */
const markedNumber = ([x, y, width]: [number, number, number]): Shape[] => [
  { d: box(x, y, width, 16, 5), fill: 'white', stroke: 'coral', strokeWidth: 2.5 },
  line(`M${x + 8} ${y + 8}h${width - 16}`, 'ink', 4, '3 6'),
]

/** A street map, from its top left. */
export const map = (width: number, height: number): Shape[] => [
  fill(`M0 0h${width}v${height}H0z`, 'fog'),
  fill(`M0 ${height * 0.72}l${width * 0.34}-${height * 0.1} ${width * 0.1} ${height * 0.38}H0z`, 'mint'),
  fill(`M${width * 0.7} 0h${width * 0.3}v${height * 0.34}l-${width * 0.2} ${height * 0.06}z`, 'mist'),
  ...[
    `M0 ${height * 0.3}L${width} ${height * 0.46}`,
    `M${width * 0.28} 0L${width * 0.46} ${height}`,
    `M0 ${height * 0.66}L${width} ${height * 0.8}`,
    `M${width * 0.64} 0L${width * 0.84} ${height}`,
  ].map((d) => line(d, 'white', 12)),
  line(`M${width * 0.1} 0L${width * 0.2} ${height}`, 'white', 5),
  line(`M0 ${height * 0.08}L${width} ${height * 0.16}`, 'white', 5),
]
