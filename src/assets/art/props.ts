// The things that illustrations are put together from. Each stands on the point (0, 0), unless it says otherwise.
import { box, circle, oval, type Paint, place, type Shape, type Tone } from './shapes'

/**
 * Leaves out the stroke altogether. A shape that needs both spreads the result and adds its
 * stroke, as bolt and meter do.
 */
const fill = (d: string, paint: Paint, opacity?: number): Shape => ({ d, fill: paint, opacity })
/**
 * Leaves out the fill, so what it makes is an outline only. One shape has one width and one
 * colour, so a drawing with two line weights needs two calls, as in pylon.
 */
const line = (d: string, paint: Paint, strokeWidth = 2, dash?: string): Shape => ({
  d,
  stroke: paint,
  strokeWidth,
  dash,
})

/** Text that nobody has to read: bars as long as given. */
export const textLines = (x: number, y: number, lengths: number[], tone: Tone = 'mist', gap = 8): Shape[] =>
  lengths.map((length, index) => line(`M${x} ${y + index * gap}h${length}`, tone, 3))

/**
 * A flat oval around the baseline, to be listed before the things that stand on it so that they
 * cover it. A width of 120 gives x from -60 to 60 and y from -4 to 4.
 */
export const ground = (width: number, tone: Tone = 'mist'): Shape[] => [
  fill(oval(0, 0, width / 2, 4), tone, 0.55),
]

/** The soft field behind a scene; its middle is (0, 0). */
export const field = (tone: Tone = 'fog', scale = 1): Shape[] => [
  {
    d: 'M-112 6C-116-38-82-72-38-76 0-79 34-70 66-62c34 9 52 36 47 70-5 32-34 46-68 54-32 7-66 14-100 4-34-10-54-30-57-60z',
    fill: tone,
    transform: `scale(${scale})`,
  },
]

/**
 * Four-pointed stars. The four curves share the star's middle as their control point, which pulls
 * the sides inward. The size runs from the middle to a tip: [58, 64, 7] has its tips at (58, 57),
 * (65, 64), (58, 71) and (51, 64), so it is 14 wide.
 */
export const sparkles = (points: [x: number, y: number, size: number][], tone: Tone = 'coral'): Shape[] =>
  points.map(([x, y, size]) =>
    fill(
      `M${x} ${y - size}q0 ${size} ${size} ${size}q${-size} 0 ${-size} ${size}q0 ${-size} ${-size} ${-size}q${size} 0 ${size} ${-size}z`,
      tone,
    ),
  )

/**
 * The size is a radius, so a dot of size 3 is 6 wide. An empty list gives no shapes.
 */
export const dots = (points: [x: number, y: number, size: number][], tone: Tone = 'mist'): Shape[] =>
  points.map(([x, y, size]) => fill(circle(x, y, size), tone))

/** Its middle is (0, 0), its height 24. */
export const bolt = (paint: Paint = 'amber'): Shape[] => [
  { ...fill('M2.5-12L-8 2.500h6.500L-3 12 8-3H1z', paint), stroke: paint, strokeWidth: 1.5 },
]

/**
 * Floats around (0, 0) instead of standing on it: the flat underside is at y 8.
 */
export const cloud = (tone: Tone = 'white'): Shape[] => [
  fill('M-20 8a9 9 0 0 1 0-18 14 14 0 0 1 26-4 11 11 0 0 1 15 11 6 6 0 0 1-1 11z', tone),
]

/**
 * Its middle is (0, 0), so with a radius of 14 it reaches 14 below the point where it is placed.
 */
export const sun = (tone: Tone = 'gold'): Shape[] => [fill(circle(0, 0, 14), tone)]

/**
 * The pot comes last because it hides the feet of the stems, which start at y 0, and of the lower
 * leaf, which starts at -8; the rim of the pot is at -10.
 */
export const plant = (): Shape[] => [
  fill('M0-8C-2-24-14-28-20-28c0 12 8 20 20 20z', 'leaf'),
  fill('M0-12c0-18 10-26 20-28 2 14-6 26-20 28z', 'mint'),
  line('M0 0v-12M0-12c3-10 8-16 14-20M0-8c-4-8-9-13-14-15', 'accent', 1.5),
  fill('M-10-10h20l-2.5 10h-15z', 'coral'),
]

/**
 * The trunk ends at y -22 and the crown, drawn over it, comes down to -20. Those 2 units of
 * overlap keep a gap from showing between them.
 */
export const tree = (tone: Tone = 'leaf'): Shape[] => [
  line('M0 0v-22', 'clay', 3.5),
  fill('M0-58c12 0 18 12 15 24-1 8-8 14-15 14s-14-6-15-14C-18-46-12-58 0-58z', tone),
  line('M0-16v-24M0-28l6-6M0-23l-6-6', 'white', 1.2),
]

/**
 * Here x and y are the top left corner, not the foot. The pane is 12 by 13 and its bar stands at x
 * + 6, so the call in house with (7, -25) fills x 7 to 19 and y -25 to -12. Inside this module the
 * name hides the global window.
 */
export const window = (x: number, y: number, lit = false): Shape[] => [
  fill(box(x, y, 12, 13, 1.5), lit ? 'gold' : 'haze'),
  line(`M${x + 6} ${y}v13`, 'white', 1.2),
]

/**
 * The order builds the depth: the roof follows the walls and the chimney to cover their upper
 * ends. The sand band runs from y -38 to -31 and the roof ends at -36, so 5 of its 7 units are
 * seen, like a shadow under the eaves. Change the roof's lower edge and the band changes with it.
 */
export const house = (lit = true): Shape[] => [
  fill(box(-26, -38, 52, 38, 2), 'white'),
  fill('M-26-38h52v7h-52z', 'sand'),
  fill(box(12, -60, 8, 16, 1), 'steel'),
  fill(
    'M0-66c1 0 2 .4 2.7 1l31 25c1.6 1.3.7 4-1.4 4h-64.600c-2.1 0-3-2.7-1.4-4l31-25c.7-.6 1.7-1 2.7-1z',
    'coral',
  ),
  fill('M-17 0v-18a7 7 0 0 1 14 0V0z', 'accent'),
  fill(circle(-6, -9, 1.2), 'gold'),
  ...window(7, -25, lit),
]

/**
 * Three rows of two windows. The comparisons with y light exactly two: the left one of the middle
 * row (-61) and the right one of the bottom row (-44). The bottom row ends at -31, well above the
 * door, which begins at -18.
 */
export const office = (): Shape[] => [
  fill(box(-22, -86, 44, 86, 3), 'ink'),
  ...[-78, -61, -44].flatMap((y) => [...window(-15, y, y === -61), ...window(3, y, y === -44)]),
  fill('M-7 0v-18h14V0z', 'mist'),
]

/**
 * The awning's lower edge is 84 wide, from -42 to 42, and carries five scallops of 16.8, since 5 ×
 * 16.8 = 84. They start at -42, -25.2, -8.4, 8.4 and 25.2 and alternate between two tones, hence
 * two paths. Another width needs new scallops.
 */
export const shop = (): Shape[] => [
  fill(box(-34, -44, 68, 44, 2), 'white'),
  fill('M-38-58h76l4 18h-84z', 'accent'),
  fill('M-42-40a8.4 7 0 0 0 16.8 0zM-8.4-40a8.4 7 0 0 0 16.8 0zM25.2-40a8.4 7 0 0 0 16.8 0z', 'accent'),
  fill('M-25.2-40a8.4 7 0 0 0 16.8 0zM8.4-40a8.4 7 0 0 0 16.8 0z', 'mint'),
  fill(box(-26, -26, 24, 18, 2), 'mist'),
  fill(box(8, -26, 15, 26, 2), 'ink'),
]

/**
 * The chimney is drawn first and reaches down to y -28, while the flat roof in front of it is at
 * -32, so its lowest 4 units are hidden and it seems to rise from behind.
 */
export const factory = (): Shape[] => [
  fill(box(26, -72, 10, 44, 1), 'steel'),
  fill('M-40 0v-46l20 14v-14l20 14v-14l20 14h20V0z', 'ink'),
  ...[-32, -14, 4].map((x) => fill(box(x, -22, 10, 9, 1), 'gold')),
  fill(box(22, -18, 12, 18, 1), 'mist'),
]

/**
 * The second path hangs pieces of 5 units from the ends of both arms, at x ±24 and ±20. It is a
 * shape of its own because it is thicker than the frame.
 */
export const pylon = (tone: Tone = 'steel'): Shape[] => [
  line(
    'M-14 0L-4-78h8L14 0M-24-62h48M-20-46h40M-9-40L11-22M9-40l-20 18M-11-22L14 0M11-22L-14 0M-5-62L7-46M5-62L-7-46',
    tone,
    2,
  ),
  line('M-24-62v5M24-62v5M-20-46v5M20-46v5', tone, 3),
]

/**
 * The three blades start within 2.3 units of (0, -70). The hub has its middle there and a radius
 * of 3.5, and is drawn last to hide where they meet.
 */
export const turbine = (): Shape[] => [
  fill('M-2 0L-1-70h2L2 0z', 'steel'),
  fill('M-1-72L3-104c3 8 4 22 2 32zM1-69l26 18c-9 0-21-5-28-15zM-1-69l-28 15c4-8 15-17 27-19z', 'white'),
  fill(circle(0, -70, 3.5), 'ink'),
]

/**
 * The panel's lower edge is at y -10 and covers the top 2 units of the post, which ends at -12.
 */
export const solarPanel = (): Shape[] => [
  line('M0 0v-12', 'steel', 4),
  fill('M-24-40h44l8 30h-46z', 'ink'),
  line('M-8-40l2 30M6-40l6 30M-22-30h46M-20-20h46', 'sea', 1.5),
]

/**
 * Unlit, it loses its glow and takes cold tones for the glass and the wire. The glow comes first
 * to lie behind the glass, and it makes the picture larger: lit, it is 68 wide and reaches y -74;
 * unlit, the glass ends at -64.
 */
export const bulb = (lit = true): Shape[] => [
  ...(lit ? [fill(circle(0, -40, 34), 'gold', 0.35)] : []),
  fill('M0-64a23 23 0 0 1 14 41c-3 2.4-4 5-4 8h-20c0-3-1-5.6-4-8a23 23 0 0 1 14-41z', lit ? 'gold' : 'haze'),
  line('M-6-36l6 6 6-6M0-30v14', lit ? 'amber' : 'sea', 2.2),
  fill(box(-10, -14, 20, 5, 2.5), 'steel'),
  fill(box(-9, -8, 18, 5, 2.5), 'ink'),
  fill('M-5-2.500h10a5 4 0 0 1-10 0z', 'ink'),
]

/** A plug that points right; the end of its body is (0, 0). */
export const plug = (tone: Tone = 'ink'): Shape[] => [
  line('M2-6h10M2 6h10', 'steel', 4),
  fill('M2-13v26h-8a13 13 0 0 1 0-26z', tone),
  fill(box(-25, -4, 10, 8, 2), tone),
]

/** A socket that opens left; its mouth is at (0, 0). */
export const socket = (tone: Tone = 'accent'): Shape[] => [
  fill('M0-13h8a13 13 0 0 1 0 26H0z', tone),
  fill('M0-8h6v4H0zM0 4h6v4H0z', 'white'),
  fill(box(17, -4, 10, 8, 2), tone),
]

/**
 * The body ends at y -4 and the feet run from there to 4, so they reach a little below the
 * baseline. The bolt shares the dial's middle, (0, -31); at 0.7 it is 16.8 high in a dial 28 wide.
 */
export const meter = (): Shape[] => [
  fill(box(-30, -82, 60, 78, 9), 'white'),
  { ...fill(box(-30, -82, 60, 78, 9), 'white'), stroke: 'mist', strokeWidth: 3 },
  fill(box(-21, -73, 42, 20, 4), 'ink'),
  ...[-15, -5, 5].map((x) => fill(box(x, -68, 7, 10, 1.5), 'mist')),
  fill(box(14, -68, 4, 10, 1.5), 'coral'),
  fill(circle(0, -31, 14), 'haze'),
  ...place(bolt('amber'), 0, -31, 0.7),
  line('M-14-4v8M14-4v8', 'steel', 4),
]

/**
 * Centred on x and rising from the baseline, so what is written on it needs a negative y:
 * paper(52, 60) covers x -26 to 26 and y -60 to 0.
 */
export const paper = (width: number, height: number, tone: Tone = 'white'): Shape[] => [
  fill(box(-width / 2, -height, width, height, 5), tone),
]

/** An electricity bill, 60 wide and 80 high. */
export const bill = (): Shape[] => [
  fill('M-30-75a5 5 0 0 1 5-5h50a5 5 0 0 1 5 5V0l-7.5-5-7.5 5-7.5-5L0 0l-7.5-5-7.5 5-7.5-5L-30 0z', 'white'),
  fill('M-30-75a5 5 0 0 1 5-5h50a5 5 0 0 1 5 5v13h-60z', 'accent'),
  ...place(bolt('gold'), -19, -71, 0.5),
  line('M-9-71h26', 'mint', 3),
  ...textLines(-21, -52, [24, 30, 20], 'mist', 8),
  ...textLines(15, -52, [6, 6], 'ash', 8),
  fill(box(-21, -25, 42, 11, 3), 'sand'),
  line('M1-19.500h13', 'coral', 3.5),
]

/**
 * The flap and the folds are white whatever the tone is, so they can be told from the body only
 * while the tone is another one.
 */
export const envelope = (tone: Tone = 'mist'): Shape[] => [
  fill(box(-34, -46, 68, 46, 6), tone),
  fill('M-33-43c1-2 3-3 5-3h56c2 0 4 1 5 3L5-19a9 9 0 0 1-10 0z', 'white'),
  line('M-31-4l19-17M31-4L12-21', 'white', 2),
]

/**
 * Takes a Paint instead of a Tone, so that a pair can give a gradient, as the default does. The
 * two discs have their middles 7 apart and a radius of 6, so they overlap by 5; the second is
 * slightly transparent and lets the first show through.
 */
export const card = (tone: Paint = ['accent', 'ink']): Shape[] => [
  fill(box(-36, -46, 72, 46, 6), tone),
  fill(box(-28, -32, 12, 9, 2), 'gold'),
  line('M-28-13h24', 'mist', 3),
  fill(circle(20, -13, 6), 'coral'),
  fill(circle(27, -13, 6), 'sand', 0.85),
]

/** A coin; its middle is (0, 0). */
export const coin = (): Shape[] => [
  fill(circle(0, 0, 15), 'amber'),
  fill(circle(0, 0, 11.5), 'gold'),
  line(
    'M4-4.500c-1-1.8-2.5-2.3-4-2.3-2.3 0-4 1.2-4 3.200C-4 .5 4-.5 4 3.500c0 2-1.7 3.3-4 3.3-1.8 0-3.3-.7-4-2.300M0-9v18',
    'warning',
    1.8,
  ),
]

/**
 * Stacks upwards from the baseline, 8 units a coin: index 0 covers y -8 to 0 and index 1 covers
 * -16 to -8, so coins(2) is 16 high. Even indexes are amber and odd ones gold, which keeps
 * neighbours apart. A count of 0 gives no shapes.
 */
export const coins = (count = 3): Shape[] =>
  Array.from({ length: count }).flatMap((_, index) => [
    fill(box(-16, -8 - index * 8, 32, 8, 3), index % 2 ? 'gold' : 'amber'),
    line(`M-8 ${-4 - index * 8}h4M2 ${-4 - index * 8}h4`, 'white', 1.5),
  ])

/**
 * The numbers in the two lists are the middles of the days, hence the 3.5 taken off for squares of
 * 7. The day at x 6 and y -21, third in the second row, is the marked one. The rings stick out 5
 * above the sheet, so the whole is 61 high.
 */
export const calendar = (): Shape[] => [
  fill(box(-28, -56, 56, 56, 6), 'white'),
  fill('M-28-50a6 6 0 0 1 6-6h44a6 6 0 0 1 6 6v9h-56z', 'coral'),
  line('M-15-61v9M15-61v9', 'ink', 4),
  ...[-32, -21, -10].flatMap((y) =>
    [-18, -6, 6, 18].map((x) =>
      fill(box(x - 3.5, y - 3.5, 7, 7, 2), x === 6 && y === -21 ? 'accent' : 'haze'),
    ),
  ),
]

/** A clock; its middle is (0, 0). */
export const clock = (tone: Tone = 'ink'): Shape[] => [
  fill(circle(0, 0, 21), tone),
  fill(circle(0, 0, 16.5), 'white'),
  line('M0-10V0l7 4', tone, 2.8),
]

/** A magnifying glass; the middle of its lens is (0, 0). */
export const magnifier = (): Shape[] => [
  line('M16 16l13 13', 'ink', 7),
  fill(circle(0, 0, 22), 'ink'),
  fill(circle(0, 0, 17), 'haze'),
  line('M-10-4a11 11 0 0 1 9-7', 'white', 3),
]

/**
 * For each sign, the tone of its disc and a path around (0, 0), sized for a disc of radius 17. The
 * keys are the kinds that mark accepts, so a new entry is enough to add one, and satisfies makes a
 * misspelt tone a type error without losing the exact keys. The strokes of 0.1 are the dots of the
 * signs.
 */
const MARKS = {
  check: ['accent', 'M-7 .500l5 5 9.5-10'],
  cross: ['coral', 'M-6-6L6 6M6-6L-6 6'],
  alert: ['amber', 'M0-8v9M0 7v.1'],
  info: ['ink', 'M0-7v.100M0-1v8'],
  question: ['ink', 'M-4.5-4.500c.5-2.5 2.3-3.7 4.7-3.7 2.7 0 4.6 1.6 4.6 4C4.8-.8 0-.8 0 2.300M0 7.500v.1'],
  plus: ['accent', 'M0-7V7M-7 0H7'],
  clock: ['steel', 'M0-7V0l5 3'],
} as const satisfies Record<string, readonly [Tone, string]>

/** A round sign; its middle is (0, 0). */
export const mark = (kind: keyof typeof MARKS, radius = 17): Shape[] => {
  const [tone, sign] = MARKS[kind]
  // The radius is that of the coloured disc; the white rim lies outside it, at 20 to 17. A radius
  // of 8 gives a scale of about 0.47 and a rim that reaches about 9.4, which is the room the sign
  // really takes.
  const scale = radius / 17
  // The white disc goes first, or it would cover the other two. Scaling the group also thins the
  // sign's stroke in proportion.
  return place(
    [fill(circle(0, 0, 20), 'white'), fill(circle(0, 0, 17), tone), line(sign, 'white', 3.5)],
    0,
    0,
    scale,
  )
}

/** A speech bubble; its corner points down to the left, or right. */
export const bubble = (
  width: number,
  height: number,
  tone: Tone = 'white',
  side: 'left' | 'right' = 'left',
) => [
  fill(box(-width / 2, -height - 8, width, height, 9), tone),
  fill(side === 'left' ? `M${-width / 2 + 8}-9v9l11-10z` : `M${width / 2 - 8}-9v9l-11-10z`, tone),
]

/**
 * The tip is at (0, 0), so it is placed by the spot it points to. The head reaches y -48.
 */
export const pin = (tone: Tone = 'coral'): Shape[] => [
  fill('M0 0C-7-9-17-20-17-31a17 17 0 0 1 34 0C17-20 7-9 0 0z', tone),
  fill(circle(0, -31, 7), 'white'),
]

/**
 * textLines gives strokes of 3; the map thins them to 2, and strokeWidth has to follow the spread
 * to win.
 */
export const parcel = (): Shape[] => [
  fill(box(-26, -42, 52, 42, 4), 'clay'),
  fill('M-26-38a4 4 0 0 1 4-4h44a4 4 0 0 1 4 4v8h-52z', 'tan'),
  fill('M-6-42H6v18l-6-4-6 4z', 'sand'),
  ...textLines(8, -10, [10, 6], 'sand', 5).map((shape) => ({ ...shape, strokeWidth: 2 })),
]

/**
 * It faces right. The wheels are drawn last, over the lower edge of the body at y -10; with their
 * middle at -9 and a radius of 10 they reach 1 below the baseline.
 */
export const van = (): Shape[] => [
  fill('M-54-50a6 6 0 0 1 6-6H4v46h-58z', 'white'),
  fill('M-54-24H4v14h-58z', 'accent'),
  fill('M6-46h18c3 0 5 1.3 6.5 4L40-25c8 1 12 4 12 9v6H6z', 'ink'),
  fill('M12-40h11c1.5 0 2.5.7 3.3 2l6 12H12z', 'mist'),
  ...place(bolt('amber'), -25, -40, 0.8),
  ...[-34, 30].flatMap((x) => [fill(circle(x, -9, 10), 'hair'), fill(circle(x, -9, 4.5), 'ash')]),
]

/**
 * The mouth is at y -12 and the clapper hangs from -9 to -2, so the bell does not touch the
 * baseline.
 */
export const bell = (tone: Tone = 'gold'): Shape[] => [
  fill('M0-52a18 18 0 0 1 18 18c0 12 2 17 8 22H-26c6-5 8-10 8-22a18 18 0 0 1 18-18z', tone),
  fill('M-7-9H7A7 7 0 0 1-7-9z', 'amber'),
  fill(circle(0, -53, 4), 'amber'),
]

/**
 * All fields may be left out, and so may the whole object. The order in person decides what covers
 * what: long hair and a bun come before the head and lie behind it, while headset and cap come
 * last and lie over the hair.
 */
type Person = {
  /**
   * Everybody gets the hair on top of the head; "long" and "bun" add a shape to it, and "short"
   * adds none.
   */
  hair?: 'short' | 'long' | 'bun'
  hairTone?: Tone
  skin?: 'skin' | 'tan'
  top?: Tone
  headset?: boolean
  /**
   * The cap's colour, which also puts the cap on: without it there is none.
   */
  cap?: Tone
}

/** Head and shoulders, 64 wide and 76 high. */
export const person = ({
  hair = 'short',
  hairTone = 'hair',
  skin = 'skin',
  top = 'accent',
  headset,
  cap,
}: Person = {}): Shape[] => [
  ...(hair === 'long' ? [fill('M-19-52a19 19 0 0 1 38 0v22c0 5-6 8-10 8H-9c-4 0-10-3-10-8z', hairTone)] : []),
  ...(hair === 'bun' ? [fill(circle(0, -74, 8), hairTone)] : []),
  fill('M-32 0c0-15 10-22 22-23H10C22-22 32-15 32 0z', top),
  fill('M-7-34H7v11a7 6 0 0 1-14 0z', skin),
  fill('M-6-31c4 4 8 4 12 0v5c-4 2-8 2-12 0z', 'hair', 0.12),
  fill('M0-68a15 15 0 0 1 15 15v6a15 15 0 0 1-30 0v-6a15 15 0 0 1 15-15z', skin),
  fill('M-16-50c-2-14 6-21 16-21s18 7 16 21c-2-6-5-9-8-11-6 4-14 5-20 4-2 2-3 4-4 7z', hairTone),
  fill(`${circle(-5.5, -48, 1.5)}${circle(5.5, -48, 1.5)}`, 'hair'),
  line('M-4-41c2.5 2.3 5.5 2.3 8 0', 'hair', 1.5),
  ...(headset
    ? [
        line('M-16-50a16 17 0 0 1 32 0', 'ink', 3),
        fill(`${box(-20, -53, 7, 12, 3)}${box(13, -53, 7, 12, 3)}`, 'ink'),
        line('M16-41c0 5-4 8-10 8', 'ink', 2),
      ]
    : []),
  ...(cap
    ? [fill('M-17-55c0-11 7-18 17-18s17 7 17 18z', cap), fill('M-19-57h34c6 0 9 1.5 9 4h-43z', cap)]
    : []),
]

/** Pemo, the assistant: a friendly little machine, 60 wide and 70 high; white where it stands on its own colours. */
export const robot = (onColor = false): Shape[] => {
  // The tuple type lets a single tone and a gradient pair stand in the same place. On a coloured
  // ground the body turns plain white, as its own gradient could be lost there.
  const [body, detail]: [Paint, Paint] = onColor ? ['white', 'white'] : [['violet', 'cyan'], 'azure']
  // The face has to contrast with the body chosen above: dark on the white body, white on the
  // coloured one.
  const [face, smile]: [Paint, Paint] = onColor ? ['navy', 'cyan'] : ['white', 'violet']
  // The ears come before the body, which hides their inner 3 units: the left one covers x -33 to
  // -25 and the body begins at -28.
  return [
    line('M0-62v-8', detail, 3),
    fill(circle(0, -72, 4), onColor ? 'gold' : 'cyan'),
    fill(`${box(-33, -48, 8, 18, 4)}${box(25, -48, 8, 18, 4)}`, detail),
    fill(box(-28, -62, 56, 44, 18), body),
    fill(box(-21, -53, 42, 27, 12), face),
    fill(`${circle(-8, -41, 3.5)}${circle(8, -41, 3.5)}`, smile),
    line('M-5-33c3 2.5 7 2.5 10 0', smile, 2),
    fill('M-16 0c0-9 6-15 16-15S16-9 16 0z', onColor ? 'white' : ['violet', 'azure']),
    ...place(bolt(onColor ? 'azure' : 'white'), 0, -6, 0.35),
  ]
}

/** A phone, 64 wide and 124 high; what it shows starts at the top left of its screen of 56 by 112. */
export const phone = (content: Shape[] = [], screen: Paint = 'white'): Shape[] => [
  fill(box(-32, -124, 64, 124, 11), 'ink'),
  fill(box(-28, -118, 56, 112, 7), screen),
  fill(box(-8, -121.5, 16, 2, 1), 'steel'),
  ...place(content, -28, -118),
]

/** Bars of a chart, growing from the left; the last one stands out. */
export const bars = (heights: number[], tone: Tone = 'mist', last: Tone = 'accent', width = 8): Shape[] =>
  heights.map((height, index) =>
    fill(box(index * width * 1.6, -height, width, height, 2.5), index === heights.length - 1 ? last : tone),
  )

/**
 * The white band from y -46 to -43 parts the two doors, and each door has its handle on its own
 * side of it.
 */
export const fridge = (): Shape[] => [
  fill(box(-17, -70, 34, 70, 5), 'mist'),
  fill('M-17-46h34v3h-34z', 'white'),
  line('M-10-60v8M-10-36v12', 'ink', 3),
]

/**
 * The water has a radius of 10 in a drum of 13, so a rim of 3 stays visible around its lower half.
 */
export const washer = (): Shape[] => [
  fill(box(-22, -50, 44, 50, 5), 'white'),
  fill('M-22-45a5 5 0 0 1 5-5h34a5 5 0 0 1 5 5v7h-44z', 'ink'),
  fill(circle(0, -18, 13), 'mist'),
  fill('M-10-18c4-4 7 3 10 0s6-3 10 0a10 10 0 0 1-20 0z', 'sea'),
  fill(circle(14, -44, 2), 'coral'),
]

/**
 * The unit rests on y 0, but its air streams run from 8 to 18 below that, so it needs free room
 * underneath: placed at y 72, it reaches down to 90.
 */
export const airConditioner = (): Shape[] => [
  fill(box(-32, -22, 64, 22, 6), 'white'),
  line('M-22-7h44', 'mist', 3),
  fill(circle(22, -15, 2), 'coral'),
  line('M-18 8c3 4-3 6 0 10M0 8c3 4-3 6 0 10M18 8c3 4-3 6 0 10', 'sea', 2.5),
]

/** A bank's front. */
export const bank = (): Shape[] => [
  fill('M0-62l32 16v7h-64v-7z', 'ink'),
  fill(circle(0, -48, 4), 'gold'),
  ...[-24, -8, 8, 24].map((x) => fill(box(x - 4, -36, 8, 25, 1), 'mist')),
  fill(box(-34, -9, 68, 9, 2), 'ink'),
]

/** An identity card, 84 wide and 54 high. */
export const identityCard = (): Shape[] => [
  fill(box(-42, -54, 84, 54, 7), 'white'),
  fill('M-42-47a7 7 0 0 1 7-7h70a7 7 0 0 1 7 7v5h-84z', 'accent'),
  fill(box(-34, -35, 24, 27, 4), 'haze'),
  ...place(person({ hair: 'long', top: 'ink' }), -22, -8, 0.34),
  ...textLines(-2, -30, [32, 24, 28], 'mist', 8),
]
