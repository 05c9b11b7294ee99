// Backgrounds, edges and buttons that are drawn rather than styled.
import { circle, oval, type Picture, type Tone } from './shapes'

/** Two soft hills in the corner of a card. */
const hills = (front: Tone, back: Tone): Picture => ({
  width: 315,
  height: 153,
  shapes: [
    { d: oval(326, 76, 172, 140), fill: back },
    { d: oval(176, 186, 172, 140), fill: front },
  ],
})

/** The tab bar's round button for shortcuts, 48 wide. */
const shortcuts = (background: Tone, sign: Tone, open = false): Picture => ({
  width: 48,
  height: 48,
  shapes: [
    { d: circle(24, 24, 24), fill: background },
    open
      ? { d: 'M17 17l14 14M31 17L17 31', stroke: sign, strokeWidth: 3 }
      : { d: 'M25.5 12L15 26h8l-1.5 10L33 22h-8.500z', fill: sign, stroke: sign, strokeWidth: 1.5 },
  ],
})

/** A home that waits for its supply. Screens draw it in one colour, small on a disc or large without. */
const newHome = (tint: Tone): Picture => ({
  width: 64,
  height: 64,
  tint,
  shapes: [
    {
      d: 'M7 30L28.5 11.500a4 4 0 0 1 5 0L55 30M13 25.500V50a4 4 0 0 0 4 4h13M24 54V40a3 3 0 0 1 3-3h7',
      stroke: 'tint',
      strokeWidth: 3.5,
    },
    { d: `${circle(47, 47, 12)}M47 41v12M41 47h12`, stroke: 'tint', strokeWidth: 3.5 },
  ],
})

export const ornaments = {
  newHome: newHome('ink'),
  newHomePremium: newHome('royal'),
  hillsEmpty: hills('fog', 'haze'),
  hillsSuccess: hills('lime', 'dew'),
  hillsWarning: hills('cream', 'shell'),
  /** The bimonthly consumption card: a calm wave along its foot. */
  wave: {
    width: 328,
    height: 160,
    shapes: [
      { d: 'M0 108c54-34 104-34 164-8s112 22 164-14v74H0z', fill: 'fog' },
      { d: 'M0 132c60-26 116-22 172-4s106 14 156-12v44H0z', fill: 'haze' },
    ],
  },
  /** Half a hole in a voucher's edge, in the colour of the ground behind it. */
  notchLeft: {
    width: 12,
    height: 24,
    tint: 'white',
    shapes: [{ d: 'M0 0a12 12 0 0 1 0 24z', fill: 'tint' }],
  },
  notchRight: {
    width: 12,
    height: 24,
    tint: 'white',
    shapes: [{ d: 'M12 0a12 12 0 0 0 0 24z', fill: 'tint' }],
  },
  shortcuts: shortcuts('ink', 'white'),
  shortcutsFocused: shortcuts('accent', 'white'),
  shortcutsPressed: shortcuts('dew', 'accent', true),
  shortcutsPremium: shortcuts('royal', 'white'),
  shortcutsPremiumFocused: shortcuts('navy', 'white'),
  shortcutsPremiumPressed: shortcuts('frost', 'royal', true),
  mapMarker: {
    width: 32,
    height: 40,
    tint: 'accent',
    shapes: [
      {
        d: 'M16 39C8 29 2 23 2 15a14 14 0 0 1 28 0c0 8-6 14-14 24z',
        fill: 'tint',
        stroke: 'white',
        strokeWidth: 1.5,
      },
      { d: 'M17.2 6.500l-7 9.500h5.200l-1 7 7.4-9.600h-5.600z', fill: 'white' },
    ],
  },
  alert: {
    width: 48,
    height: 48,
    tint: 'warning',
    shapes: [
      { d: circle(24, 24, 24), fill: 'cream' },
      {
        d: 'M24 13.500l11 19.500a1.3 1.3 0 0 1-1.1 2H14.100A1.3 1.3 0 0 1 13 33zM24 21v6M24 31v.1',
        stroke: 'tint',
        strokeWidth: 2.2,
      },
    ],
  },
} satisfies Record<string, Picture>
