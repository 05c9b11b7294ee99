// Logos, and the small signs that screens show as image files.
import { brands } from '../../../src/assets/art/brands'
import { logo, sign } from '../../../src/assets/art/logo'
import { pictograms, type PictogramName } from '../../../src/assets/art/pictograms'
import { coin, mark, meter, person, robot } from '../../../src/assets/art/props'
import { box, circle, type Paint, place, type Shape, type Tone } from '../../../src/assets/art/shapes'
import { words } from '../../../src/assets/art/words'
import { type Artwork, artwork } from '../artwork'

/**
 * Pictograms are drawn on a grid of 24, and the translation centres that grid in a larger frame
 * without scaling it: a width of 36 gives (36 - 24) / 2 = 6, so the tab pictures have 6 free units
 * on either side and the same line weight as the others. At 24 the shift is 0. A frame under 24
 * would make it negative and cut the pictogram equally at both sides. There is a stroke and no
 * fill, so this suits pictograms made of lines.
 */
const icon = (name: PictogramName, tone: Tone, width = 24, height = 24): Artwork =>
  artwork(width, height, [
    {
      d: pictograms[name],
      stroke: tone,
      strokeWidth: 1.75,
      transform: `translate(${(width - 24) / 2} ${(height - 24) / 2})`,
    },
  ])

/**
 * Fills the path where `icon` strokes it, so it needs a pictogram whose path encloses the area to
 * be coloured. A path of open lines would come out as blots, because filling joins the ends of an
 * open line. The height is fixed at 24, which is why the shift is horizontal alone.
 */
const solid = (name: PictogramName, tone: Tone, width = 24): Artwork =>
  artwork(width, 24, [{ d: pictograms[name], fill: tone, transform: `translate(${(width - 24) / 2} 0)` }])

/** A pictogram on a disc of its own, 48 wide. */
const disc = (name: PictogramName, background: Paint, tone: Tone): Artwork =>
  artwork(48, 48, [
    { d: circle(24, 24, 24), fill: background },
    { d: pictograms[name], stroke: tone, strokeWidth: 1.75, transform: 'translate(9.6 9.6) scale(1.2)' },
  ])

/** The distributor's name with that of the app under it. */
const appLogo = artwork(158, 48, [
  ...sign('white', 'ink', 'leaf'),
  ...place([{ d: words.kalvex.d, fill: 'white' }], 58, 25, 1.45),
  ...place([{ d: words.digital.d, fill: 'mist' }], 58, 43, 0.95),
])

/**
 * Fixed colours stand here in place of palette tones, so a change of the palette leaves this sign
 * as it is. The four pieces meet at shared points: the green one arrives at about 5.84, 14.1,
 * where the yellow one starts, and the yellow one reaches 5.84, 9.91, where the red one ends its
 * inner edge. Edit them together, or gaps open between them. There is no ground, so whatever lies
 * behind shows through the opening.
 */
const googleSign: Shape[] = [
  {
    d: 'M22.56 12.25c0-.78-.07-1.53-.2-2.25H12v4.26h5.92c-.26 1.37-1.04 2.53-2.21 3.31v2.77h3.57c2.08-1.92 3.28-4.74 3.28-8.09z',
    fill: '#4285F4',
  },
  {
    d: 'M12 23c2.97 0 5.46-.98 7.28-2.66l-3.57-2.77c-.98.66-2.23 1.06-3.71 1.06-2.86 0-5.29-1.93-6.16-4.53H2.18v2.84C3.99 20.53 7.7 23 12 23z',
    fill: '#34A853',
  },
  {
    d: 'M5.84 14.09c-.22-.66-.35-1.36-.35-2.09s.13-1.43.35-2.09V7.07H2.18C1.43 8.55 1 10.22 1 12s.43 3.45 1.18 4.93l2.85-2.22.81-.62z',
    fill: '#FBBC05',
  },
  {
    d: 'M12 5.38c1.62 0 3.06.56 4.21 1.64l3.15-3.15C17.45 2.09 14.97 1 12 1 7.7 1 3.99 3.47 2.18 7.07l3.66 2.84c.87-2.6 3.3-4.53 6.16-4.53z',
    fill: '#EA4335',
  },
]

/**
 * Kept as a bare path without a colour because two pictures use it: alone in white, and on the
 * blue disc. It spans about 7.5 to 16.8 across and 3.6 to 21 down on the grid of 24, which keeps
 * it inside a disc of radius 12 around the middle.
 */
const FACEBOOK_F =
  'M13.5 21v-7.500h2.600l.5-3.200h-3.100V8.300c0-1 .4-1.7 1.8-1.700h1.500V3.800c-.4-.1-1.3-.2-2.3-.2-2.5 0-4.2 1.5-4.2 4.300v2.400H7.500v3.200h2.800V21z'

/**
 * The disc has to come before the letter, or it would cover it. Its radius of 12 reaches the
 * frame's edges and leaves the corners empty. Two entries below hold this same object, so an edit
 * shows up in both the sign-in and the maintenance picture.
 */
const facebookSign = artwork(24, 24, [
  { d: circle(12, 12, 12), fill: '#1877F2' },
  { d: FACEBOOK_F, fill: 'white' },
])

/** Somebody in a round frame. */
const portrait = (shapes: Shape[], background?: Tone, size = 64): Artwork =>
  artwork(size, size, [...(background ? [{ d: box(0, 0, size, size), fill: background }] : []), ...shapes], {
    round: true,
  })

/**
 * Launcher scales are output size over drawn size: 1024 / 48 for the icon, 432 / 108 = 4 for the
 * adaptive one. There the sign takes 48 * 1.5 = 72 with 18 free on each side, exactly the middle
 * two thirds. For notifications it takes 48 * 0.55 = 26.4 in a frame of 24, so it overhangs by 1.2
 * all round. `slice(1)` drops the first shape of `sign`, so both entries depend on the order in
 * which `sign` returns its shapes. Selected and unselected tabs must share pictogram and width, or
 * the tab would jump on selection.
 */
export const signs: Record<string, Artwork> = {
  'Auth/utility-logo': logo(),
  'Maintenance/logo': logo(),
  'SmartBill/utility-logo': logo(),
  'WelcomeHeader/utilityLogo': logo(),
  'TopBar/default/utilityIcon': logo(),
  'TopBar/premium/utilityIcon': artwork(158, 48, [
    ...sign('royal', 'white', 'ice'),
    ...place([{ d: words.kalvex.d, fill: 'royal' }], 58, 34.5, 1.75),
  ]),
  'TopBar/kalvex_icon': artwork(48, 48, sign()),
  'Drawer/DrawerMenu/kalvex_icon': artwork(48, 48, sign('white', 'ink', 'leaf')),
  'Drawer/AboutModal/kalvexdigital': appLogo,
  'Drawer/DrawerMenu/payment_plan_icon': icon('calendar-dollar', 'slate'),

  // The launcher's icons: the middle two thirds of the adaptive one are always seen.
  'App/icon': artwork(48, 48, [{ d: 'M0 0h48v48H0z', fill: 'ink' }, ...sign('ink')], { scale: 1024 / 48 }),
  'App/adaptive-icon': artwork(108, 108, place(sign('ink').slice(1), 18, 18, 1.5), { scale: 432 / 108 }),
  'App/notification-icon': artwork(24, 24, place(sign('ink', 'white', 'white').slice(1), -1.2, -1.2, 0.55), {
    scale: 4,
  }),
  'App/splash': artwork(48, 48, sign(), { scale: 8 }),

  'Auth/email': icon('mail', 'accent'),
  'Auth/FedAuth/email': icon('mail', 'accent'),
  'Auth/FedAuth/google': artwork(24, 24, googleSign),
  'Auth/FedAuth/facebook': artwork(24, 24, [{ d: FACEBOOK_F, fill: 'white' }]),
  'Auth/FedAuth/roundedFacebook': facebookSign,
  'Auth/FedAuth/outlook': artwork(24, 24, [
    { d: box(2, 2, 9.5, 9.5), fill: '#F25022' },
    { d: box(12.5, 2, 9.5, 9.5), fill: '#7FBA00' },
    { d: box(2, 12.5, 9.5, 9.5), fill: '#00A4EF' },
    { d: box(12.5, 12.5, 9.5, 9.5), fill: '#FFB900' },
  ]),
  'Auth/FedAuth/twitter': solid('brand-twitter-filled', 'azure'),
  'Maintenance/facebookLink': facebookSign,

  'TabBar/accounts-selected': icon('home-bolt', 'accent'),
  'TabBar/accounts-unselected': icon('home-bolt', 'slate'),
  'TabBar/procedures-selected': icon('file-pencil', 'accent', 36),
  'TabBar/procedures-unselected': icon('file-pencil', 'slate', 36),
  'TabBar/technicalService-selected': icon('tool', 'accent', 36),
  'TabBar/technicalService-unselected': icon('tool', 'slate', 36),

  'Notifications/Notification/account_category': icon('home-bolt', 'white'),
  'Notifications/Notification/balance_category': icon('receipt', 'white'),
  'Notifications/Notification/default_category': icon('bell', 'white'),
  'Notifications/Notification/outage_category': icon('plug-off', 'white'),

  'PaymentPlan/business': icon('building-skyscraper', 'ink'),
  'PaymentPlan/business-white': icon('building-skyscraper', 'white'),
  'PaymentPlan/commerce': icon('building-store', 'ink'),
  'PaymentPlan/commerce-white': icon('building-store', 'white'),

  'RestrictionModal/info_icon': artwork(64, 64, [
    { d: circle(32, 32, 32), fill: 'haze' },
    ...place(mark('info', 20), 32, 32),
  ]),
  'QVMapView/location': artwork(48, 48, [
    { d: circle(24, 24, 22), fill: 'azure', opacity: 0.2 },
    { d: circle(24, 24, 10), fill: 'white' },
    { d: circle(24, 24, 7.5), fill: 'azure' },
  ]),
  'PaymentWorkflow/paywayLogo': brands.payway,

  'Accounts/consumption': disc('chart-histogram', 'dew', 'accent'),
  'Accounts/sos_recharge_icon': disc('battery-charging', 'cream', 'warning'),
  'Accounts/prepaid_recharge': artwork(64, 64, [
    { d: circle(32, 32, 32), fill: 'fog' },
    ...place(meter(), 27, 53, 0.5),
    ...place(coin(), 47, 45, 0.75),
  ]),

  'Chatbot/pemoDashboardCard': portrait(place(robot(), 32, 62, 0.8)),
  'Chatbot/pemoTopbarButton': portrait(place(robot(true), 16, 31, 0.4), undefined, 32),
  'Chatbot/pemoSmartBill': portrait(place(robot(true), 32, 62, 0.78)),
  'VirtualAgent/virtualAgent': portrait(
    place(person({ hair: 'long', headset: true, top: 'accent' }), 32, 68, 0.85),
    'haze',
  ),
  'Orders/driver': portrait(place(person({ cap: 'accent', skin: 'tan', top: 'ink' }), 32, 68, 0.85), 'sand'),
}
