// Pictures that lie behind content: calm, and quiet where texts stand on them.
import { logo, sign } from '../../../src/assets/art/logo'
import { bolt, house, office, pylon, shop, tree, turbine } from '../../../src/assets/art/props'
import { circle, place, type Shape, type Tone } from '../../../src/assets/art/shapes'
import { words } from '../../../src/assets/art/words'
import { type Artwork, artwork } from '../artwork'

/**
 * Starts at the upper left corner, goes right by the width and down by the height, then `H0`
 * returns to the left edge and `z` closes it, so a 412 by 520 town gets `M0 0h412v520H0z`. It has
 * no opacity of its own, so it must come first in a list: put later, it would cover the shapes
 * before it.
 */
const area = (width: number, height: number, fill: Tone): Shape => ({ d: `M0 0h${width}v${height}H0z`, fill })

/**
 * Each entry is x, y and radius in the 412-wide frame. The y counts from the top and not from
 * `horizon`, so the stars stay put while sun and hills move with the horizon. The lowest star is
 * at y 150. With a horizon of 400 the sun's widest disc has its centre at y 254 and its top at
 * 166, clear of that star; a horizon below about 379 would bring the two together, with the star
 * painted over the glow.
 */
const stars: [number, number, number][] = [
  [36, 60, 1.4],
  [92, 28, 1],
  [140, 84, 1.2],
  [286, 40, 1.2],
  [338, 92, 1.5],
  [384, 36, 1],
  [232, 18, 1],
  [64, 128, 1],
  [366, 150, 1.1],
]

/** A town at dusk with its power line, 412 wide; `horizon` is where the nearest hill begins. */
const town = (horizon: number, height: number): Shape[] => [
  area(412, height, 'ink'),
  { d: circle(334, horizon - 146, 88), fill: 'steel', opacity: 0.28 },
  { d: circle(334, horizon - 146, 58), fill: 'steel', opacity: 0.4 },
  { d: circle(334, horizon - 146, 30), fill: 'gold' },
  ...stars.map(([x, y, size]): Shape => ({ d: circle(x, y, size), fill: 'mist', opacity: 0.8 })),
  {
    d: `M0 ${horizon - 34}c70-44 130-40 196-12s138 26 216-22v200H0z`,
    fill: 'steel',
    opacity: 0.55,
  },
  ...place(turbine(), 248, horizon - 24, 0.62),
  ...place(turbine(), 284, horizon - 22, 0.46),
  {
    d: `M-10 ${horizon - 80}C30 ${horizon - 58} 46 ${horizon - 58} 70 ${horizon - 72}M104 ${horizon - 72}c30 22 62 24 96 8M-10 ${horizon - 64}C30 ${horizon - 42} 46 ${horizon - 42} 74 ${horizon - 55}M100 ${horizon - 55}c32 20 64 24 100 8`,
    stroke: 'mist',
    strokeWidth: 1,
    opacity: 0.7,
  },
  ...place(pylon('mist'), 87, horizon + 2, 1.15),
  ...place(pylon('mist'), 210, horizon - 8, 0.82),
  { d: `M0 ${horizon}c90-30 170-22 232 0s120 18 180-8v${height - horizon + 20}H0z`, fill: 'accent' },
  ...place(tree('leaf'), 32, horizon + 16, 0.9),
  ...place(office(), 346, horizon + 20, 1),
  ...place(office(), 382, horizon + 22, 0.78),
  ...place(shop(), 280, horizon + 24, 0.8),
  ...place(house(), 152, horizon + 26, 1.05),
  ...place(house(), 216, horizon + 22, 0.72),
  ...place(tree('mint'), 106, horizon + 24, 0.8),
  { d: `M0 ${horizon + 22}c110-10 250 10 412-4v${height - horizon}H0z`, fill: 'leaf' },
]

/** Two broad waves across a strip, for bars and panels. */
const waves = (width: number, height: number, base: Tone, wave: Tone, opacity = 0.35): Shape[] => [
  area(width, height, base),
  {
    d: `M0 ${height * 0.62}C${width * 0.2} ${height * 0.3} ${width * 0.42} ${height * 0.42} ${width * 0.6} ${height * 0.66}S${width * 0.9} ${height * 0.9} ${width} ${height * 0.5}V${height}H0z`,
    fill: wave,
    opacity,
  },
  {
    d: `M${width * 0.45} 0C${width * 0.6} ${height * 0.5} ${width * 0.86} ${height * 0.55} ${width} ${height * 0.3}V0z`,
    fill: wave,
    opacity: opacity * 0.7,
  },
]

/** A faint spark in the corner of a panel. */
const spark = (x: number, y: number, size: number, tone: Tone, opacity: number): Shape[] =>
  place(bolt(tone), x, y, size, 8).map((shape) => ({ ...shape, opacity }))

/**
 * Leaves out the opacity, so `waves` uses 0.35 for the lower wave and 0.35 * 0.7 = 0.245 for the
 * upper one. The bolt is spread last to lie over both, at 0.08. Three Profile pictures come from
 * here and differ in their tones alone, so a change of size or spark reaches all three.
 */
const contactData = (base: Tone, wave: Tone) =>
  artwork(380, 180, [...waves(380, 180, base, wave), ...spark(322, 92, 5.5, 'white', 0.08)])

/**
 * With 0.3 the lower wave is a little fainter than the default, and the upper one gets 0.21. No
 * further shapes can be passed in, so the two `topbar_` pictures call `waves` themselves with the
 * same 412, 120 and 0.3; change those numbers there too, or the bars no longer match.
 */
const bar = (base: Tone, wave: Tone) => artwork(412, 120, waves(412, 120, base, wave, 0.3))

/**
 * The sign is 48 wide, so at 1.5 it takes 72, and 24 + 72 + 24 fills the width of 120: it stands
 * in the middle. The word's origin is at y 116, 12 above the lower edge. No ground is drawn, so
 * the white word needs a dark one behind it wherever the picture is shown.
 */
const standingLogo = artwork(120, 128, [
  ...place(sign('white', 'ink', 'leaf'), 24, 0, 1.5),
  ...place([{ d: words.kalvex.d, fill: 'white' }], 3, 116, 2),
])

/**
 * Both towns cover their frame down to the foot, because the hill's side is `height - horizon +
 * 20` long and starts 8 above the horizon, so it ends 12 below the frame: with 400 and 520 it runs
 * from 392 to 532. Logos and words are spread after the town or the waves, or these would hide
 * them. The two Profile entries with ink and steel are equal on purpose of their keys, so keep
 * their arguments the same if they are to look alike.
 */
export const backgrounds: Record<string, Artwork> = {
  'Auth/welcome-background': artwork(412, 520, town(400, 520)),
  'Auth/welcome-image': standingLogo,
  'Auth/new-welcome-background': artwork(
    412,
    915,
    [...town(470, 915), ...place(logo(true).shapes, 99, 130, 1.35)],
    { scale: 2.5 },
  ),
  'TopBar/default/background-default': bar('ink', 'steel'),
  'TopBar/premium/background-premium': bar('royal', 'sky'),
  'TopBar/background_kalvexdigital': bar('ink', 'accent'),
  'TopBar/topbar_kalvexdigital': artwork(412, 120, [
    ...waves(412, 120, 'ink', 'accent', 0.3),
    ...place(logo(true).shapes, 24, 48, 0.8),
  ]),
  'TopBar/topbar_bronteldigital': artwork(412, 120, [
    ...waves(412, 120, 'navy', 'sky', 0.3),
    ...place([{ d: words.bronteldigital.d, fill: 'white' }], 24, 74, 1.4),
  ]),
  'Drawer/DrawerMenu/kalvex_background_img': artwork(320, 180, [
    ...waves(320, 180, 'ink', 'accent', 0.5),
    ...spark(262, 104, 5, 'white', 0.06),
  ]),
  'Profile/contactDataBackground': contactData('ink', 'steel'),
  'Profile/default/contactDataBackground': contactData('ink', 'steel'),
  'Profile/premium/contactDataBackground': contactData('royal', 'sky'),
  'Dashboard/default/backgroundImage': artwork(412, 260, waves(412, 260, 'ink', 'accent', 0.45)),
  'Dashboard/premium/backgroundImage': artwork(412, 260, waves(412, 260, 'royal', 'sky', 0.45)),
}
