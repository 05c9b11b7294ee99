// Pictures with a few words of their own.
import {
  bars,
  bill,
  bulb,
  calendar,
  card,
  coins,
  fridge,
  house,
  mark,
  meter,
  person,
  phone,
  plant,
  pylon,
  solarPanel,
  sparkles,
  textLines,
  turbine,
  washer,
} from '../../../src/assets/art/props'
import { box, circle, place, type Shape, type Tone } from '../../../src/assets/art/shapes'
import { type Artwork, artwork, type Text } from '../artwork'
import { car, charger, cone } from '../things'

/**
 * `base` fills the whole frame, `wave` colours both translucent discs behind the things, `title`
 * the two bold lines and `detail` the small third one. The four are chosen together: both text
 * tones must stand out from `base`.
 */
type Look = { base: Tone; wave: Tone; title: Tone; detail: Tone }

/**
 * White words on ink; the discs take accent, the tone that `green` has as its ground.
 */
const dark: Look = { base: 'ink', wave: 'accent', title: 'white', detail: 'mist' }
/**
 * Things drawn in accent would merge with this ground, so choose other tones for them.
 */
const green: Look = { base: 'accent', wave: 'leaf', title: 'white', detail: 'mint' }
/**
 * A pale ground, so the words turn dark: ink for the title and steel for the detail.
 */
const light: Look = { base: 'haze', wave: 'mist', title: 'ink', detail: 'steel' }
/**
 * Has the same text tones as `light`, and differs from it in ground and discs alone.
 */
const warm: Look = { base: 'sand', wave: 'clay', title: 'ink', detail: 'steel' }
/**
 * Used here by the premium dashboard banner, with royal and sky as in the premium backgrounds.
 */
const royal: Look = { base: 'royal', wave: 'sky', title: 'white', detail: 'ice' }

/** Words on the left, things on the right, on two broad waves. Things stand at the foot. */
const banner = (
  width: number,
  height: number,
  { base, wave, title, detail }: Look,
  [first, second, small]: [string, string, string],
  things: Shape[],
): Artwork => {
  // The other text measures follow from this one: line steps of 24 and 50, and a small line of 20
  // * 0.62 = 12.4. Texts are neither measured nor wrapped in this function, so a larger size
  // brings the words closer to the things on the right.
  const size = 20
  // Ties the words to the middle of the frame, so both banner heights share one rule: a height of
  // 134 gives 48, and 200 gives 81. The 19 doesn't follow `size`; adjust it by hand if the type
  // grows.
  const top = height * 0.5 - 19
  // For a wide banner the three lines get y 48, 72 and 98. The last step is 26 and not 24, which
  // sets the small line slightly apart from the title.
  const texts: Text[] = [
    { text: first, x: 20, y: top, size, weight: 'Bold', tone: title },
    { text: second, x: 20, y: top + size * 1.2, size, weight: 'Bold', tone: title },
    { text: small, x: 20, y: top + size * 2.5, size: size * 0.62, weight: 'Medium', tone: detail },
  ]
  // Ground first, then the discs, then the things, since later shapes lie over earlier ones. The
  // discs share a centre, so where they overlap the wave tone is denser: 1 - 0.65 * 0.6 = 0.61. In
  // a wide banner the centre is at about x 350; the inner radius of 67 just touches top and foot,
  // while the outer one of 96.5 runs past the frame and is cut by it.
  return artwork(
    width,
    height,
    [
      { d: `M0 0h${width}v${height}H0z`, fill: base },
      { d: circle(width * 0.82, height * 0.5, height * 0.72), fill: wave, opacity: 0.35 },
      { d: circle(width * 0.82, height * 0.5, height * 0.5), fill: wave, opacity: 0.4 },
      ...things,
    ],
    { texts },
  )
}

/**
 * The discs follow this width at 82 percent of it, but the things have fixed x values such as 402,
 * so a new width means moving them by hand.
 */
const WIDTH = 427
/**
 * The texts and discs adapt to a change here; `FOOT` is a number of its own and doesn't.
 */
const HEIGHT = 134
/**
 * Ground line for the things, 10 above the lower edge of a wide banner. The phone of the first
 * banner is placed at 146, beyond the edge at 134, so the frame cuts off its lower part. The two
 * banners of 346 by 200 don't use this value and stand their things at 186.
 */
const FOOT = 124

/**
 * The words go through in the order `banner` reads them: two title lines, then the small one.
 */
const wide = (look: Look, words: [string, string, string], things: Shape[]) =>
  banner(WIDTH, HEIGHT, look, words, things)

/**
 * The inner coordinates count from the plate's own corner, and the outer `place` moves plate and
 * bars as one. The bars' origin is 10 above the plate's foot (56 of 66). Called with 226 and 66,
 * the plate begins there and the bars at 238, 122. The plate comes first, or it would hide the
 * bars.
 */
const chart = (x: number, y: number): Shape[] =>
  place(
    [
      { d: box(0, 0, 92, 66, 7), fill: 'white' },
      ...place(bars([18, 30, 24, 40, 28], 'mist', 'accent', 9), 12, 56),
    ],
    x,
    y,
  )

/**
 * Within an entry the order of the things is their depth: a check mark comes after the bill or
 * card it lies on. Words begin at x 20 and the things stand further right, at fixed places, so
 * after lengthening a title look at how close it comes to the leftmost thing.
 */
export const banners: Record<string, Artwork> = {
  'Banners/banner01': wide(
    dark,
    ['Todo tu servicio,', 'en un solo lugar', 'Conocé la Oficina Virtual'],
    [
      ...place(
        phone([
          { d: box(4, 8, 48, 28, 5), fill: 'accent' },
          ...textLines(12, 18, [30, 20], 'mint', 8),
          ...place(bars([12, 20, 16, 26], 'mist', 'accent', 6), 9, 74),
          ...textLines(8, 88, [40, 28], 'mist', 8),
        ]),
        350,
        146,
        1,
      ),
      ...place(house(), 284, FOOT, 0.85),
      ...place(plant(), 402, FOOT, 0.8),
    ],
  ),
  'Banners/banner02': wide(
    light,
    ['Pasate a la', 'factura digital', 'Llega antes y cuida el ambiente'],
    [
      ...place(bill(), 330, FOOT, 1.15),
      ...place(mark('check', 16), 372, 46),
      ...place(plant(), 390, FOOT, 0.9),
    ],
  ),
  'Banners/banner03': wide(
    green,
    ['Débito automático:', 'un vencimiento menos', 'Adherite desde la app'],
    [...place(card('ink'), 346, 104, 1.25, -6), ...place(calendar(), 402, FOOT, 0.6)],
  ),
  'Banners/banner04': wide(
    warm,
    ['Usá bien la energía,', 'pagá menos', 'Consejos para tu hogar'],
    [...place(bulb(), 326, FOOT, 1), ...place(coins(3), 386, FOOT, 1.1)],
  ),
  'Banners/banner05': wide(
    light,
    ['Energía que', 'se renueva', 'Conocé nuestros parques'],
    [
      ...place(turbine(), 320, FOOT, 0.95),
      ...place(turbine(), 358, FOOT, 0.7),
      ...place(solarPanel(), 396, FOOT, 1),
    ],
  ),
  'Banners/banner06': wide(
    dark,
    ['¿Te quedaste', 'sin luz?', 'Avisanos desde la app'],
    [...place(pylon('mist'), 312, FOOT, 1.15), ...place(house(false), 376, FOOT, 1)],
  ),
  'Banners/banner07': wide(
    green,
    ['Ponete al día', 'en cuotas', 'Armá tu plan de pagos'],
    [...place(calendar(), 322, FOOT, 1.25), ...place(coins(4), 386, FOOT, 1.1)],
  ),
  'Banners/banner08': wide(
    warm,
    ['¿Cuánto consume', 'cada aparato?', 'Probá el simulador'],
    [...place(fridge(), 316, FOOT, 1.15), ...place(washer(), 372, FOOT, 1.2)],
  ),
  'Banners/banner09': wide(
    light,
    ['Cargá tu auto', 'donde estés', 'Encontrá un cargador cerca'],
    [...place(car(), 306, FOOT, 0.95), ...place(charger(), 376, FOOT, 0.95)],
  ),
  'Banners/banner10': wide(
    dark,
    ['Seguridad', 'primero', 'No te acerques a cables caídos'],
    [...place(pylon('mist'), 330, FOOT, 1.2), ...place(cone(), 384, FOOT, 1.1)],
  ),

  'Dashboard/premium/dashboard-banner-1': wide(
    royal,
    ['Tu ejecutivo', 'te acompaña', 'Atención preferencial'],
    [...place(person({ hair: 'bun', top: 'navy' }), 340, 134, 1.45), ...sparkles([[400, 40, 8]], 'gold')],
  ),
  'Accounts/prepaid_banner': wide(
    green,
    ['Recargá tu medidor', 'cuando quieras', 'Desde la app, a toda hora'],
    [...place(meter(), 336, 130, 1.25), ...place(coins(3), 392, FOOT, 1)],
  ),
  'SmartBill/pay-with-debit-card-banner': wide(
    light,
    ['Pagá con tu', 'tarjeta de débito', 'Desde la app, sin filas'],
    [...place(card(), 348, 110, 1.4, -6), ...place(mark('check', 14), 398, 36)],
  ),
  'SmartBill/payment-promo-banner': wide(
    warm,
    ['Promociones para', 'pagar tu factura', 'Consultá los medios adheridos'],
    [...place(bill(), 322, FOOT, 1.1), ...place(coins(4), 382, FOOT, 1.1)],
  ),
  'SmartBill/consumption-simulator-banner': banner(
    346,
    200,
    light,
    ['Simulá', 'tu consumo', 'Descubrí cómo ahorrar'],
    [...place(fridge(), 236, 186, 1.5), ...place(washer(), 300, 186, 1.4)],
  ),
  'SmartBill/consumption-detail-banner': banner(
    346,
    200,
    dark,
    ['Mirá en qué', 'gastás energía', 'El detalle, mes a mes'],
    [...chart(226, 66), ...place(house(), 300, 186, 0.8)],
  ),
}
