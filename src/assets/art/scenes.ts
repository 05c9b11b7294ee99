// The illustrations that the app draws itself.
import {
  airConditioner,
  bank,
  bars,
  bill,
  bolt,
  bubble,
  bulb,
  calendar,
  card,
  clock,
  coin,
  coins,
  dots,
  envelope,
  field,
  fridge,
  ground,
  house,
  identityCard,
  magnifier,
  mark,
  meter,
  paper,
  phone,
  plant,
  sparkles,
  sun,
  textLines,
  washer,
} from './props'
import { box, circle, type Picture, place, type Shape, type Tone } from './shapes'

/**
 * The units that scenes are drawn in. The field's place (120, 92) and the positions in the scenes
 * are written out for this size and do not follow a change of it.
 */
const WIDTH = 240
/**
 * Leaves 30 units under the floor, where the lower part of the field shows.
 */
const HEIGHT = 180
/**
 * Props rise from y 0 into negative values, so placing one at FLOOR puts its foot there whatever
 * its scale. The shadow of ground reaches from 146 to 154, which is why things placed at 146 or
 * 148 still seem to stand on it.
 */
const FLOOR = 150

/** A scene on its soft field. What stands, stands at a height of 150. */
export const scene = (shapes: Shape[], tone: Tone = 'fog'): Picture => ({
  width: WIDTH,
  height: HEIGHT,
  shapes: [...place(field(tone), 120, 92), ...shapes],
})

/** The white face of a chart, 120 by 84, with its axis. */
const board = (x: number, y: number, inside: Shape[]): Shape[] =>
  place([{ d: box(0, 0, 120, 84, 8), fill: 'white' }, { d: 'M12 72h96', stroke: 'cloud' }, ...inside], x, y)

/**
 * Drawn in the coordinates of a board, 120 by 84. It ends at (62, 48): from (14, 60) the first
 * curve goes 24 right and 20 up to (38, 40), the second 24 right and 8 down.
 */
const past: Shape = { d: 'M14 60c10-2 14-20 24-20s12 12 24 8', stroke: 'accent', strokeWidth: 3 }
/**
 * Starts where the line above ends, at (62, 48), and the dashes set it apart. The two charts that
 * use both put a dot on that same point, so moving the joint means changing both paths and both
 * dots.
 */
const ahead: Shape = { d: 'M62 48c12-4 18-26 44-30', stroke: 'coral', strokeWidth: 3, dash: '2 6' }

/**
 * Lies on y 0, so that the group is placed by its middle line. At (60, 56), with x 0, 11 and 22,
 * the dots land at 60, 71 and 82, halfway down a title bar that runs from y 46 to 66.
 */
const choice = (tone: Tone, x: number) => ({ d: circle(x, 0, 3), fill: tone })

/**
 * Built once, when the module loads. The order in each list is the depth: in mailSent the sheet
 * covers y 52 to 112 and the envelope after it 77 to 146, so the sheet peeks out by 25. Groups
 * nest, the outer move first: in targetHeader the bars stand at (16, 70) on a board at (96, 56),
 * so the first begins at x 112 with its foot at y 126. In noShortcuts, tile 3 starts at 72 + 50
 * and 44 + 50, and its middle (143, 115) is where the plus is drawn.
 */
export const scenes = {
  mailSent: scene([
    ...place(ground(120), 120, FLOOR),
    ...place([...paper(52, 60), ...textLines(-17, -48, [34, 26, 30])], 120, 112),
    ...place(envelope(), 120, 146, 1.5),
    ...place(mark('check'), 170, 82),
    ...sparkles([
      [58, 64, 7],
      [186, 50, 5],
    ]),
  ]),
  identityChecked: scene([
    ...place(ground(130), 120, FLOOR),
    ...place(identityCard(), 116, 140, 1.35),
    ...place(mark('check'), 172, 72),
    ...sparkles([
      [48, 56, 6],
      [196, 116, 5],
    ]),
  ]),
  billJoined: scene([
    ...place(ground(120), 120, FLOOR),
    ...place(bill(), 104, 148, 1.3),
    ...place(envelope('mist'), 162, 148, 0.8),
    ...place(mark('check'), 146, 52),
    ...place(plant(), 58, FLOOR, 0.8),
  ]),
  projectionChart: scene([...board(60, 44, [past, ahead, { d: circle(62, 48, 4), fill: 'accent' }])]),
  projectionCurve: scene([
    ...board(48, 42, [past, ahead, { d: circle(62, 48, 4), fill: 'accent' }]),
    ...place(calendar(), 172, 142, 0.9),
    ...sparkles([[44, 36, 5]]),
  ]),
  projectionTarget: scene([
    ...place(ground(130), 120, FLOOR),
    { d: circle(112, 92, 50), fill: 'white' },
    { d: circle(112, 92, 38), fill: 'mist' },
    { d: circle(112, 92, 25), fill: 'white' },
    { d: circle(112, 92, 12), fill: 'coral' },
    { d: 'M112 92l56-46M158 42l2 12 12 2', stroke: 'ink', strokeWidth: 4 },
    ...place(bolt(), 58, 54, 0.9),
  ]),
  projectionBill: scene([
    ...place(ground(130), 120, FLOOR),
    ...place(bill(), 96, 148, 1.25),
    ...place(magnifier(), 148, 92, 1.1),
    ...place(coin(), 148, 92, 0.75),
    ...place(coins(2), 180, FLOOR, 0.9),
  ]),
  projectionAdvice: scene([
    ...place(ground(130), 120, FLOOR),
    ...place(bulb(), 86, FLOOR, 1.25),
    ...place(
      [...bubble(84, 50, 'white', 'left'), ...textLines(-28, -44, [52, 40, 46], 'mist', 10)],
      168,
      104,
    ),
  ]),
  simulatorAppliances: scene([
    ...place(ground(170), 120, FLOOR),
    ...place(fridge(), 66, FLOOR, 1.15),
    ...place(washer(), 120, FLOOR, 1.1),
    ...place(airConditioner(), 144, 72),
    ...place(mark('plus', 14), 180, 126),
  ]),
  simulatorHours: scene([
    ...place(ground(130), 120, FLOOR),
    ...place(washer(), 86, FLOOR, 1.5),
    ...place(clock('accent'), 164, 78, 1.4),
    ...sparkles([
      [204, 122, 6],
      [140, 40, 5],
    ]),
  ]),
  simulatorResult: scene([
    ...board(54, 40, place(bars([20, 30, 24, 42, 52], 'mist', 'accent', 12), 14, 70)),
    ...place(mark('check'), 176, 118),
    ...sparkles([[192, 52, 6]]),
  ]),
  targetHeader: scene([
    ...place(ground(150), 120, FLOOR),
    ...place(meter(), 58, FLOOR, 1),
    ...board(96, 56, [
      ...place(bars([18, 26, 22, 34, 30], 'mist', 'accent', 10), 16, 70),
      { d: 'M10 28h100', stroke: 'coral', strokeWidth: 2.5, dash: '5 5' },
    ]),
  ]),
  formInfo: scene([
    ...place(ground(110), 120, FLOOR),
    ...place([...paper(74, 92), ...textLines(-25, -74, [50, 36, 46, 28, 42], 'mist', 13)], 116, 146),
    ...place(mark('info', 20), 160, 66),
  ]),
  noProcedures: scene([
    ...place(ground(120), 120, FLOOR),
    { d: 'M66 84h34l8 10h66v50a6 6 0 0 1-6 6H72a6 6 0 0 1-6-6z', fill: 'sea' },
    ...place([...paper(70, 46), ...textLines(-24, -36, [48, 34], 'mist', 11)], 120, 124),
    { d: 'M58 106h124l-8 40a6 6 0 0 1-6 4H72a6 6 0 0 1-6-4z', fill: 'mist' },
    { d: `${circle(108, 126, 3)}${circle(132, 126, 3)}M112 137a9 6 0 0 1 16 0`, fill: 'steel' },
  ]),
  noShortcuts: scene([
    ...[0, 1, 2, 3].flatMap((index): Shape[] => [
      {
        d: box(72 + (index % 2) * 50, 44 + Math.floor(index / 2) * 50, 42, 42, 12),
        ...(index === 3 ? { fill: 'fog', stroke: 'sea', strokeWidth: 2, dash: '4 5' } : { fill: 'white' }),
      },
    ]),
    ...place(bolt('amber'), 93, 65, 1),
    ...place(coin(), 143, 65, 0.85),
    ...place(clock('accent'), 93, 115, 0.65),
    { d: 'M143 107v16M135 115h16', stroke: 'sea', strokeWidth: 3 },
  ]),
  turnConfirmed: scene([
    ...place(ground(100), 120, FLOOR),
    ...place(calendar(), 120, FLOOR - 2, 1.5),
    ...place(mark('check', 20), 162, 122),
  ]),
  interbankingOnline: scene([
    ...place(ground(150), 120, FLOOR),
    ...place(bank(), 78, FLOOR, 1.15),
    ...place(phone([...place(card(), 28, 62, 0.62), ...textLines(12, 74, [32, 20])]), 168, FLOOR, 0.85),
    { d: 'M106 74c8-14 22-14 30-4M130 62l7 8-10 3', stroke: 'coral', strokeWidth: 3 },
  ]),
  webpayRedirect: scene([
    ...place(ground(140), 120, FLOOR),
    { d: box(48, 46, 144, 98, 9), fill: 'white' },
    { d: 'M48 55a9 9 0 0 1 9-9h126a9 9 0 0 1 9 9v11H48z', fill: 'ink' },
    ...place([choice('coral', 0), choice('gold', 11), choice('mint', 22)], 60, 56),
    ...place(card(), 96, 124, 0.8),
    { d: 'M136 106h30M156 95l11 11-11 11', stroke: 'accent', strokeWidth: 5 },
  ]),
  paymentFailed: scene(
    [
      ...place(ground(120), 120, FLOOR),
      ...place(card(), 116, 138, 1.5, -6),
      ...place(mark('cross', 20), 172, 76),
    ],
    'shell',
  ),
} satisfies Record<string, Picture>

/**
 * Twice the radius of the disc in debt, which therefore touches all four sides. The numbers in
 * there fit this size: the bill, at 0.36, is 28.8 high and stands from y 9.2 to 38, and the sign's
 * rim ends near 42.4.
 */
const SMALL = 48

/** A bill with the state of its debt, for the head of a card. */
const debt = (kind: Parameters<typeof mark>[0], tone: Tone): Picture => ({
  width: SMALL,
  height: SMALL,
  shapes: [
    { d: circle(24, 24, 24), fill: tone },
    ...place(bill(), 21, 38, 0.36),
    ...place(mark(kind, 8), 33, 33),
  ],
})

/**
 * Sign and ground change together: a check on dew when nothing is owed, an alert on cream when
 * something is. Both are built once, on loading.
 */
export const debts = { none: debt('check', 'dew'), pending: debt('alert', 'cream') }
