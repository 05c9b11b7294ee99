// Moving pictures. The five states of an order are drawn one after the other along the same road.
import { logo } from '../../../src/assets/art/logo'
import { bolt, cloud, house, mark, office, parcel, shop, tree, van } from '../../../src/assets/art/props'
import { circle, place, type Shape } from '../../../src/assets/art/shapes'
import { type Animation } from '../artwork'

/**
 * The ground in `street` repeats these sizes as plain numbers (412 wide, 178 + 122 = 300 high), so
 * a change here has to be made there too.
 */
const WIDTH = 412
const HEIGHT = 300

/**
 * One full swing per loop: 0 at moment 0, `size` at 0.25, `-size` at 0.75 and 0 again at 1, so the
 * repeat shows no jump.
 */
const wave = (moment: number, size: number) => Math.sin(moment * 2 * Math.PI) * size

/**
 * The two clouds drift against each other: at moment 0.25 they stand at 86 and 314.
 */
const clouds = (moment: number) => [
  ...place(cloud(), 78 + wave(moment, 8), 44, 1.1),
  ...place(cloud(), 322 - wave(moment, 8), 62, 0.8),
]

/** A delivery's ground, with the road that the van takes. */
const street = (moment: number, shapes: Shape[], driving = false): Shape[] => [
  { d: `M0 0h${WIDTH}v${HEIGHT}H0z`, fill: 'haze' },
  ...clouds(moment),
  { d: 'M0 162c90-26 170-18 240-4s120 10 172-8v150H0z', fill: 'mint' },
  { d: 'M0 178h412v122H0z', fill: 'steel' },
  {
    d: `M${-60 - (driving ? moment * 40 : 0)} 216h560`,
    stroke: 'white',
    strokeWidth: 3,
    dash: '22 18',
  },
  ...shapes,
]

const animation = (at: (moment: number) => Shape[]): Animation => ({
  width: WIDTH,
  height: HEIGHT,
  scale: 1.5,
  seconds: 2,
  frames: 16,
  at,
})

/**
 * Moves left by 250 per loop and wraps within -45 to 455, beyond both edges of the picture. Adding
 * 500 keeps the remainder from going negative. Of two copies 250 apart, each ends where the other
 * began: 170 goes from 125 to 375, which is where 420 starts. The road's dashes close in the same
 * way, moving by 40, one dash and one gap (22 + 18).
 */
const passing = (x: number, moment: number) => ((x - moment * 250 + 500) % 500) - 45

/**
 * Two bounces per loop, never below 0. Callers subtract it from y, which grows downwards, so
 * things leave the ground but don't sink into it.
 */
const hop = (moment: number, size: number) => Math.abs(wave(moment, size))

export const animations: Record<string, Animation> = {
  // Received.
  'Orders/orderStatus1': animation((moment) =>
    street(moment, [
      ...place(shop(), 120, 184, 1.7),
      ...place(mark('check', 20), 226, 92 - hop(moment, 8)),
      ...place(tree(), 330, 186, 1.3),
    ]),
  ),
  // Being prepared.
  'Orders/orderStatus2': animation((moment) =>
    street(moment, [
      ...place(shop(), 120, 184, 1.7),
      ...place(parcel(), 236, 190 - hop(moment, 12), 1.1),
      ...place(parcel(), 300, 190 - hop((moment + 0.25) % 1, 12), 0.85),
    ]),
  ),
  // On its way: what passes by returns after half the way, so that the end meets the start.
  'Orders/orderStatus3': animation((moment) =>
    street(
      moment,
      [
        ...[0, 250].flatMap((start) => [
          ...place(tree(), passing(start + 170, moment), 184, 1.2),
          ...place(office(), passing(start + 40, moment), 184, 1.1),
        ]),
        ...place(van(), 206, 206 - hop(moment * 2, 2), 1.4),
      ],
      true,
    ),
  ),
  // Nearly there.
  'Orders/orderStatus4': animation((moment) => {
    // The van arrives after 70% of the loop and then stands. It slows down on the way: at moment
    // 0.35 half of its time is gone but three quarters of the distance, so it is at 112.5 between
    // -90 and 180. At `way` 1 the hop is back at 0, which sets it down on the road. Unlike the
    // other states, this one starts over with a jump.
    const way = Math.min(moment / 0.7, 1)
    return street(moment, [
      ...place(house(), 322, 184, 1.7),
      ...place(van(), -90 + 270 * (1 - (1 - way) ** 2), 206 - hop(way * 2, 2), 1.3),
    ])
  }),
  // Delivered.
  'Orders/orderStatus5': animation((moment) =>
    street(moment, [
      ...place(house(), 300, 184, 1.8),
      ...place(parcel(), 212, 190, 0.9),
      ...place(van(), 96, 206, 1.3),
      ...place(mark('check', 17), 212, 122 - hop(moment, 8)),
    ]),
  ),

  'Auth/animatedSplash': {
    width: 240,
    height: 240,
    scale: 2,
    seconds: 1.6,
    frames: 20,
    // The disc and the bolt swell twice per loop, from radius 52 to 66 and from scale 0.9 to 1.05,
    // while the bolt sinks and rises by 4 once. All of it is back at its start at moment 1.
    at: (moment) => [
      // The colour that the screen has around it.
      { d: 'M0 0h240v240H0z', fill: '#FCFBFA' },
      { d: circle(120, 108, 52 + hop(moment, 14)), fill: 'fog' },
      ...place(logo().shapes, 41, 84),
      ...place(bolt(), 120, 172 + wave(moment, 4), 0.9 + hop(moment, 0.15)),
    ],
  },
}
