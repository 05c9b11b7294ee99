// What the app says with a picture: nothing here yet, it worked, it failed, this is how it goes.
import {
  bars,
  bell,
  bill,
  bolt,
  bubble,
  bulb,
  card,
  clock,
  cloud,
  coin,
  coins,
  dots,
  envelope,
  ground,
  house,
  identityCard,
  magnifier,
  mark,
  meter,
  office,
  paper,
  parcel,
  person,
  phone,
  pin,
  plant,
  pylon,
  robot,
  solarPanel,
  sparkles,
  textLines,
  tree,
  van,
} from '../../../src/assets/art/props'
import { scene, scenes } from '../../../src/assets/art/scenes'
import { box, circle, place, type Shape, type Tone } from '../../../src/assets/art/shapes'
import { type Artwork, artwork } from '../artwork'
import { car, charger, cone, gift, idBack, idFront, ladder, lock, map, voucher, wrench } from '../things'

/**
 * The y on which things stand in the scenes: `floor` draws the ground here, and things get the
 * same value, as their origin is at their foot. It isn't the only height that counts. Papers and
 * bills sit at 146 or 148, marks and hand-drawn paths have plain numbers, and the cart's wheels
 * end at 138 + 9 = 147, so moving the floor means moving those as well. The pictures made with
 * `orderDetail` have their own ground and place their things between 176 and 192 instead.
 */
const FLOOR = 150

/**
 * Returns a list to be spread at the start of a scene, so that the things drawn after it stand on
 * the ground and aren't covered by it. The calls below give a width at most, between 110 for a
 * lone bell and 180 for the maintenance scene, and leave x at 120. That is also the middle of the
 * board in `emptyBoard` (52 + 136 / 2) and the point that `page` brings to the middle of its
 * frame, so a different default would put the ground off centre in both kinds of picture.
 */
const floor = (width = 140, x = 120): Shape[] => place(ground(width), x, FLOOR)

/** A full-width scene whose lower third lies behind the screen's content. */
const orderDetail = (sky: Tone, hill: Tone, shapes: Shape[]): Artwork =>
  artwork(412, 300, [
    { d: 'M0 0h412v300H0z', fill: sky },
    ...place(cloud(), 70, 44, 1.1),
    ...place(cloud(), 330, 62, 0.8),
    { d: 'M0 168c90-26 170-18 240-4s120 10 172-8v144H0z', fill: hill },
    ...shapes,
  ])

/**
 * The type of `kind` is read from the first parameter of `mark`, so it follows whatever kinds
 * `mark` accepts, and a misspelt one fails to compile. The mark is drawn after the voucher, which
 * puts it on top at the upper right. Available, processing and expired differ in tones and mark
 * alone and so share this layout. The redeemed picture has a large drawn tick in place of the mark
 * and repeats 116, 92 and 1.25 for its voucher; change both places together to keep the vouchers
 * aligned when the pictures replace each other.
 */
const voucherPreview = (tone: Tone, side: Tone, kind: Parameters<typeof mark>[0]): Artwork =>
  scene([...place(voucher(tone, side), 116, 92, 1.25), ...place(mark(kind, 18), 190, 48)])

/** A tall page whose picture fills the screen's upper part; its sides may be cut off. */
const page = (tone: Tone, hill: Tone, shapes: Shape[]): Artwork =>
  artwork(412, 549, [
    { d: 'M0 0h412v549H0z', fill: tone },
    { d: 'M0 372c92-34 176-26 248-6s118 12 164-8v191H0z', fill: hill },
    ...place(shapes, 26, 150, 1.5),
  ])

/**
 * Gives both sides of the identity card one frame and one offset, so the two tooltips line up. The
 * shapes start at 15, 11; equal margins on the far sides leave 180 - 30 = 150 by 116 - 22 = 94 for
 * the card, so a larger drawing would need a larger frame. No ground is drawn around it. Inside
 * this module the name hides the browser's global `document`, so code added here can't reach that
 * one by its plain name.
 */
const document = (shapes: Shape[]) => artwork(180, 116, place(shapes, 15, 11))

/**
 * Returns plain shapes, which the caller wraps in `scene`. The board covers x 52 to 188 and y 42
 * to 138, and its base line at y 122 keeps 16 free on both sides (68 to 172). `inside` comes last,
 * so it lies over board and line, and it uses the scene's coordinates, not the board's: the pale
 * bars are placed at y 120, just above the line. In the prediction picture the solid curve ends at
 * 68 + 38 = 106 and 108 - 30 = 78, exactly where the dotted one begins, so move both together.
 */
const emptyBoard = (inside: Shape[]): Shape[] => [
  { d: box(52, 42, 136, 96, 10), fill: 'white' },
  { d: 'M68 122h104', stroke: 'cloud' },
  ...inside,
]

/**
 * Keys carry no file ending, except the one in `.jpeg`. Scenes of failure or danger pass 'shell'
 * as second argument for a different ground. Lists run from back to front, with marks after the
 * things they judge. `page` enlarges scene coordinates by 1.5 from 26, 150: the floor's middle at
 * 120, 150 lands on 206, 375, halfway across the 412 frame and close to where the hill begins at
 * 372. On the card's back the three dots centre on 231, 97, the middle of the framed box (204 +
 * 27, 78 + 19), so they move with it.
 */
export const situations: Record<string, Artwork> = {
  'WithoutData/default': scene([
    ...floor(120),
    ...place([...paper(70, 88), ...textLines(-22, -70, [44, 30, 38], 'cloud', 13)], 104, 146),
    ...place(magnifier(), 146, 104, 1.25),
    { d: `${circle(140, 101, 2.4)}${circle(153, 101, 2.4)}`, fill: 'steel' },
    { d: 'M141 112c3-3 8-3 11 0', stroke: 'steel', strokeWidth: 2.5 },
  ]),
  'WithoutData/noAddresses': scene([
    ...floor(170),
    ...place(house(false), 60, FLOOR, 0.8),
    ...place(tree('mint'), 184, FLOOR, 1.1),
    ...place(pin('steel'), 122, 140, 1.9),
    ...place(mark('plus', 15), 160, 66),
  ]),
  'WithoutData/noOrders': scene([
    ...floor(),
    ...place(parcel(), 104, FLOOR, 1.5),
    ...place(clock('steel'), 168, 84, 1),
    ...place(plant(), 52, FLOOR, 0.7),
  ]),
  'WithoutData/noPredictions': scene(
    emptyBoard([
      { d: 'M68 108c16-4 22-30 38-30', stroke: 'accent', strokeWidth: 3 },
      { d: 'M106 78c16 0 30 20 66-10', stroke: 'ash', strokeWidth: 3, dash: '2 7' },
      ...place(mark('question', 15), 176, 54),
    ]),
  ),
  'Consumption/Period/withoutData': scene(
    emptyBoard([
      ...place(bars([26, 40, 32, 52, 44], 'haze', 'haze', 12), 78, 120),
      ...place(mark('clock', 15), 176, 54),
    ]),
  ),
  'Notifications/empty': scene([
    ...floor(110),
    ...place(bell('gold'), 116, FLOOR, 1.7),
    { d: 'M158 54h14l-14 16h14M178 34h10l-10 12h10', stroke: 'steel', strokeWidth: 3 },
  ]),

  'Maintenance/maintenance': scene([
    ...floor(180),
    ...place(ladder(), 76, FLOOR, 1.1),
    ...place(pylon(), 120, FLOOR, 1.35),
    ...place(cone(), 176, FLOOR, 0.9),
    ...place(wrench('coral'), 176, 92, 0.8, 35),
    ...place(bolt(), 44, 60, 1),
  ]),

  'Accounts/SOSRecharge/rechargeOk': scene([
    ...floor(),
    ...place(house(), 92, FLOOR, 1.2),
    ...place(meter(), 168, FLOOR, 0.95),
    ...place(mark('check'), 192, 66),
    ...sparkles([[44, 60, 6]]),
  ]),
  'Accounts/SOSRecharge/rechargeError': scene(
    [
      ...floor(),
      ...place(house(false), 92, FLOOR, 1.2),
      ...place(meter(), 168, FLOOR, 0.95),
      ...place(mark('cross'), 192, 66),
    ],
    'shell',
  ),

  'Auth/RecoveryConfirmation/ConfirmationImage': scene([
    ...floor(130),
    ...place(
      phone([...place(lock(), 28, 74, 0.8), ...textLines(12, 88, [32, 20], 'mist', 8)]),
      106,
      FLOOR,
      0.95,
    ),
    ...place(envelope(), 168, FLOOR, 0.9),
    ...place(mark('check', 15), 186, 100),
  ]),

  'CustomerSupport/FormSuccessModal/claims': scene([
    ...floor(130),
    ...place([...bubble(100, 62), ...textLines(-34, -56, [68, 50, 60], 'mist', 12)], 108, 128),
    ...place(mark('check', 20), 162, 62),
  ]),
  'CustomerSupport/FormSuccessModal/info': scenes.formInfo,
  'CustomerSupport/FormSuccessModal/procedures': scene([
    ...floor(120),
    ...place([...paper(74, 94), ...textLines(-25, -74, [50, 36, 46], 'mist', 13)], 112, 146),
    { d: 'M90 132c6-8 10-8 12 0s8 4 14-2', stroke: 'ink', strokeWidth: 2.5 },
    ...place(mark('check', 20), 158, 64),
  ]),

  'Chatbot/pemoOnBoarding-step1': artwork(300, 180, [
    { d: box(0, 0, 300, 180, 12), fill: 'lilac' },
    ...place(robot(), 84, 150, 1.3),
    ...place([...bubble(120, 62), ...textLines(-44, -54, [86, 60, 74], 'mist', 13)], 206, 118),
  ]),
  'Chatbot/pemoOnBoarding-step2': artwork(300, 180, [
    { d: box(0, 0, 300, 180, 12), fill: 'lilac' },
    { d: box(40, 40, 220, 42, 21), fill: 'white' },
    { d: `${circle(64, 60, 7)}M69 65l6 6`, stroke: 'violet', strokeWidth: 3 },
    ...textLines(88, 61, [110], 'mist'),
    ...place(robot(), 232, 80, 0.42),
    { d: `${box(40, 96, 150, 24, 8)}${box(40, 128, 190, 24, 8)}`, fill: 'white', opacity: 0.7 },
    ...textLines(54, 108, [100, 140], 'mist', 32),
  ]),

  'UserDelegation/DelegationModal/welcome': scene([
    ...floor(170),
    ...place(person({ hair: 'bun', top: 'accent' }), 72, FLOOR, 1.05),
    ...place(person({ top: 'ink', skin: 'tan' }), 172, FLOOR, 1.05),
    ...place(house(), 122, 84, 0.6),
    { d: 'M104 108h34M128 98l10 10-10 10', stroke: 'coral', strokeWidth: 4 },
  ]),

  'Onboarding/image01': page('fog', 'haze', [
    ...floor(150),
    ...place(
      phone([
        { d: box(4, 8, 48, 28, 5), fill: 'accent' },
        ...place(bolt(), 14, 22, 0.6),
        ...textLines(24, 20, [20, 14], 'mint', 7),
        ...place(bars([12, 20, 16, 26], 'mist', 'accent', 6), 9, 74),
        ...textLines(8, 88, [40, 28], 'mist', 8),
      ]),
      120,
      FLOOR,
      1,
    ),
    ...place(house(), 56, FLOOR, 0.75),
    ...place(plant(), 184, FLOOR, 0.9),
    ...sparkles([[176, 50, 7]]),
  ]),
  'Onboarding/image02': page('dew', 'mint', [
    ...floor(150),
    ...place(bill(), 84, 148, 1.2),
    ...place(card(), 160, 138, 1.05, -8),
    ...place(mark('check', 18), 186, 66),
  ]),
  'Onboarding/image03': page('shell', 'sand', [
    ...floor(160),
    ...place(bulb(), 76, FLOOR, 1.1),
    ...place(
      [
        { d: box(0, 0, 104, 76, 8), fill: 'white' },
        ...place(bars([20, 34, 28, 44, 30], 'mist', 'accent', 10), 14, 66),
      ],
      112,
      58,
    ),
  ]),

  'PaymentForm/payment': scene([
    ...floor(),
    ...place(card(), 112, 138, 1.5),
    ...place(coins(3), 182, FLOOR, 0.9),
    ...place(lock('accent'), 66, FLOOR, 0.7),
  ]),
  'PaymentWorkflow/card-back': artwork(280, 176, [
    { d: box(0, 0, 280, 176, 14), fill: ['accent', 'ink'] },
    { d: 'M0 26h280v34H0z', fill: 'hair' },
    { d: box(20, 80, 180, 34, 4), fill: 'white' },
    { d: 'M32 92h150M32 102h120', stroke: 'cloud', strokeWidth: 3 },
    { d: box(204, 78, 54, 38, 8), fill: 'white', stroke: 'coral', strokeWidth: 4 },
    { d: `${circle(220, 97, 4)}${circle(231, 97, 4)}${circle(242, 97, 4)}`, fill: 'ink' },
    ...textLines(20, 138, [120, 84], 'leaf', 14),
  ]),

  'DigitalVouchers/digitalVoucherAvailablePreview': voucherPreview('accent', 'ink', 'check'),
  'DigitalVouchers/digitalVoucherProcessingPreview': voucherPreview('sea', 'ink', 'clock'),
  'DigitalVouchers/digitalVoucherExpiredPreview': voucherPreview('ash', 'slate', 'cross'),
  'DigitalVouchers/digitalVoucherRedeemedPreview': scene([
    ...place(voucher('mint', 'leaf'), 116, 92, 1.25),
    { d: 'M60 92l20 20 44-46', stroke: 'accent', strokeWidth: 9 },
  ]),
  'DigitalVouchers/digitalVoucherTransferredPreview': scene([
    ...place(voucher('amber', 'warning'), 96, 82, 1),
    { d: 'M144 128h40M170 112l16 16-16 16', stroke: 'ink', strokeWidth: 6 },
  ]),
  'DigitalVouchers/transferVoucherError': scene(
    [...place(voucher('ash', 'steel'), 116, 92, 1.2, -5), ...place(mark('alert', 20), 186, 50)],
    'shell',
  ),

  'Orders/detailShipped': orderDetail('haze', 'mint', [
    ...place(tree(), 52, 176, 1.2),
    ...place(house(), 292, 184, 1.9),
    ...place(parcel(), 222, 186, 0.85),
    ...place(mark('check', 18), 242, 136),
    ...place(van(), 128, 192, 1.1),
  ]),
  'Orders/detailCancelled': orderDetail('shell', 'sand', [
    ...place(parcel(), 206, 186, 2.2),
    ...place(mark('cross', 26), 260, 96),
    ...place(tree('clay'), 78, 178, 1.1),
  ]),
  'Orders/orderSuccess': scene([
    ...floor(170),
    ...place(van(), 110, FLOOR, 1.2),
    ...place(mark('check', 20), 178, 60),
    ...sparkles([
      [58, 50, 7],
      [204, 100, 5],
    ]),
  ]),
  'Orders/orderError': scene(
    [...floor(), ...place(parcel(), 112, FLOOR, 1.7), ...place(mark('alert', 20), 166, 70)],
    'shell',
  ),
  'Orders/noProducts': scene([
    ...floor(),
    { d: 'M46 62h16l16 56h76l14-42H68', stroke: 'steel', strokeWidth: 6 },
    { d: `${circle(88, 138, 9)}${circle(142, 138, 9)}`, fill: 'ink' },
    { d: 'M96 92h44M100 104h36', stroke: 'mist', strokeWidth: 4, dash: '3 8' },
  ]),
  'Orders/noVouchers': scene([
    { d: box(52, 60, 136, 68, 10), fill: 'white', stroke: 'sea', strokeWidth: 2.5, dash: '6 7' },
    ...place(bolt('ash'), 90, 94, 1.5),
    ...textLines(114, 84, [54, 40, 48], 'cloud', 11),
  ]),
  'Orders/noBenefits': scene([
    ...floor(130),
    ...place(gift(), 112, FLOOR, 1.3),
    ...place(mark('clock', 16), 172, 70),
  ]),
  'Orders/quickOrder': artwork(200, 200, [
    { d: circle(100, 100, 94), fill: 'fog' },
    { d: 'M14 98h22M6 114h26M18 130h20', stroke: 'sea', strokeWidth: 5 },
    ...place(van(), 106, 146, 1.25),
    ...place(parcel(), 82, 76, 0.55),
    ...place(clock('coral'), 140, 62, 0.8),
  ]),
  'Orders/entitlementCardTop': artwork(328, 120, [
    { d: 'M0 0h328v120H0z', fill: 'ink' },
    { d: circle(292, 12, 74), fill: 'steel', opacity: 0.4 },
    { d: circle(292, 12, 46), fill: 'steel', opacity: 0.5 },
    ...place(gift(), 236, 106, 1.05),
    ...place(voucher('accent', 'leaf'), 100, 62, 0.95, -6),
    ...sparkles(
      [
        [184, 28, 7],
        [290, 50, 6],
      ],
      'gold',
    ),
  ]),
  'Orders/productPlaceholder': artwork(96, 96, [
    { d: box(0, 0, 96, 96, 10), fill: 'fog' },
    ...place(parcel(), 48, 74, 1.15),
  ]),
  'Orders/productDetailPlaceholder': artwork(412, 160, [
    { d: 'M0 0h412v160H0z', fill: 'fog' },
    { d: 'M0 128h412v32H0z', fill: 'haze' },
    ...place(parcel(), 206, 134, 2),
  ]),

  'SecondaryDocumentValidationWorkflow/documentValidationTooltipOne': document(idFront([62, 68, 76])),
  'SecondaryDocumentValidationWorkflow/documentValidationTooltipTwo': document(idBack([54, 9, 80])),
  'SecondaryDocumentValidationWorkflow/validationSummary': scene([
    ...floor(),
    ...place(identityCard(), 108, 138, 1.3),
    ...place(magnifier(), 164, 92, 1),
  ]),
  'SecondaryDocumentValidationWorkflow/validationOutcome': scenes.identityChecked,

  'Wizard/consumptionProjectionFirstStep': scenes.projectionCurve,
  'Wizard/consumptionProjectionSecondStep': scenes.projectionTarget,
  'Wizard/consumptionProjectionThirdStep': scenes.projectionBill,
  'Wizard/consumptionProjectionFourthStep': scenes.projectionAdvice,
  'Wizard/consumptionSimulatorFirstStep': scenes.simulatorAppliances,
  'Wizard/consumptionSimulatorSecondStep': scenes.simulatorResult,

  'ChargingLocations/Activation/placeholderMap': artwork(328, 180, [
    ...map(328, 180),
    ...place(pin('accent'), 164, 112, 1.6),
    ...place(bolt('accent'), 164, 62.5, 0.7),
  ]),
  'ChargingLocations/LocationDetail/locationPlaceholder.jpeg': artwork(
    412,
    260,
    [
      { d: 'M0 0h412v260H0z', fill: 'haze' },
      { d: circle(330, 70, 34), fill: 'gold' },
      ...place(cloud(), 86, 60, 1.2),
      { d: 'M0 186c100-26 190-18 260-6s110 8 152-8v90H0z', fill: 'mint' },
      ...place(office(), 60, 196, 1.2),
      ...place(tree(), 118, 200, 1.3),
      ...place(solarPanel(), 356, 198, 1.1),
      { d: 'M0 202h412v58H0z', fill: 'steel' },
      { d: 'M0 232h412', stroke: 'white', strokeWidth: 3, dash: '18 16' },
      ...place(charger(), 300, 208, 1.2),
      ...place(car(), 196, 224, 1.35),
    ],
    { scale: 2.5 },
  ),

  // The pages of useful information, in the order of their numbers.
  'Links/informativeImage01': scene([
    ...floor(160),
    ...place(house(), 82, FLOOR, 1.15),
    ...place(bill(), 160, 148, 0.95),
    ...place(coin(), 186, 74, 1.1),
    {
      d: 'M106 66c6-10 20-8 20 4 0 10-12 16-20 22-8-6-20-12-20-22 0-12 14-14 20-4z',
      fill: 'coral',
      transform: 'translate(68 20) scale(.5)',
    },
  ]),
  'Links/informativeImage02': scene([
    { d: box(48, 46, 144, 96, 9), fill: 'white' },
    { d: 'M48 55a9 9 0 0 1 9-9h126a9 9 0 0 1 9 9v9H48z', fill: 'ink' },
    ...dots(
      [
        [60, 55, 2.5],
        [69, 55, 2.5],
        [78, 55, 2.5],
      ],
      'mist',
    ),
    ...textLines(64, 82, [64, 84, 52], 'mist', 15),
    { d: 'M150 104l0 30 8-8 6 14 6-3-6-13h11z', fill: 'coral' },
  ]),
  'Links/informativeImage03': scene([
    ...floor(160),
    ...place(person({ hair: 'long', headset: true }), 84, FLOOR, 1.3),
    ...place([...bubble(74, 40), ...textLines(-24, -36, [48, 32], 'mist', 11)], 164, 92),
    ...place(phone(), 184, FLOOR, 0.42),
  ]),
  'Links/informativeImage04': scene(
    [
      ...floor(160),
      ...place(pylon(), 88, FLOOR, 1.35),
      ...place(cone(), 40, FLOOR, 0.8),
      { d: 'M164 62l40 70a5 5 0 0 1-4 8h-72a5 5 0 0 1-4-8z', fill: 'amber' },
      ...place(bolt('ink'), 164, 110, 1.7),
    ],
    'shell',
  ),
  'Links/informativeImage05': scene([
    ...floor(150),
    ...place([...bubble(108, 70), ...textLines(-36, -62, [72, 52, 64], 'mist', 13)], 104, 128),
    ...place(
      [...bubble(56, 40, 'coral', 'right'), { d: 'M0-40v12M0-20v.1', stroke: 'white', strokeWidth: 5 }],
      176,
      146,
    ),
  ]),
  'Links/informativeImage06': scene(
    [
      ...floor(170),
      ...place(pylon(), 64, FLOOR, 1.2),
      ...place(house(false), 172, FLOOR, 0.95),
      { d: 'M84 70c26 26 46 28 62 38', stroke: 'coral', strokeWidth: 3.5, dash: '2 8' },
      ...place(mark('cross', 17), 118, 92),
    ],
    'shell',
  ),
  'Links/informativeImage07': scene([
    ...floor(160),
    ...place(person({ hair: 'bun', hairTone: 'ash', top: 'ink' }), 76, FLOOR, 1.1),
    ...place(person({ hairTone: 'cloud', skin: 'tan' }), 150, FLOOR, 1.1),
    ...place(coins(2), 198, FLOOR, 0.8),
  ]),

  'DigitalBillDialog/dialog001': artwork(340, 131, [
    { d: 'M0 0h340v131H0z', fill: 'haze' },
    { d: 'M0 96c80-26 160-22 220-8s86 6 120-8v51H0z', fill: 'mist', opacity: 0.6 },
    ...place(bill(), 128, 122, 1.15),
    { d: 'M172 74h24M188 62l12 12-12 12', stroke: 'coral', strokeWidth: 4 },
    ...place(
      phone([...place(envelope(), 28, 68, 0.6), ...textLines(12, 82, [32, 20], 'mist', 8)]),
      240,
      126,
      0.88,
    ),
    ...place(plant(), 50, 120, 1),
  ]),
}
