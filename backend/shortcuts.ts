/** The quick actions that the tenant offers, and its banners. */
import { ApiError, definePart, raw, type Routes } from './core'

type Condition = Record<string, unknown>

/**
 * Channels, filters and the enabled flag are only passed on: the endpoint below returns the whole
 * list without applying them.
 */
export type BackendShortcut = {
  id: number
  name: string
  category: string
  order: number
  scope: 'account' | 'bottom_sheet' | 'consumption' | 'groups' | 'user'
  channels: string[]
  destination: string
  destination_params: Record<string, unknown>
  enabled: boolean
  filters: { userConditions: Condition[]; accountConditions: Condition[] }
  icon: string
  description?: string
  button_text?: string
  badge: { id: number; name: string; badge_type: string; enabled: boolean } | null
}

/**
 * Here media_url is a path without a host; the endpoint puts the origin before it when it answers.
 */
type Carousel = {
  elements: { order: number; media_url: string; redirect_url?: string }[]
  autoplay_delay?: number
}

/**
 * The position is the banner's address: the first one is /peers/banners/0.svg, so moving an entry
 * changes the picture behind an address. A banner without redirect_url has none in the JSON
 * either.
 */
const BANNERS = [
  { text: 'Adherite a la factura digital', color: '#0D6759' },
  {
    text: 'Consejos para ahorrar energía',
    color: '#1B444F',
    redirect_url: 'https://www.kalvexdigital.example',
  },
  { text: 'Cuidá tus artefactos', color: '#358AC2' },
]

/**
 * The text goes into the markup as it stands, so it has to do without characters such as & and <,
 * which would make the SVG invalid.
 */
const drawBanner = ({ text, color }: (typeof BANNERS)[number]) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="960" height="360" viewBox="0 0 960 360">
<rect width="960" height="360" fill="${color}"/><circle cx="830" cy="300" r="210" fill="#fff" opacity=".12"/>
<text x="56" y="196" fill="#fff" font-family="sans-serif" font-size="48">${text}</text></svg>`

/**
 * Four fields have to be given for each row; any other one replaces the default that the part
 * below fills in.
 */
type Row = Pick<BackendShortcut, 'name' | 'category' | 'destination' | 'icon'> & Partial<BackendShortcut>

/**
 * Shortcuts without channels of their own share this one array, so changing it in place through
 * one of them changes it for the others too.
 */
const EVERY_CHANNEL = ['mobile_android', 'mobile_ios', 'web']

/**
 * Ids and order come from the position, counted from 1, so a row put in the middle moves the ids
 * after it. "Turnos" is here twice on purpose of scope: id 6 in the account, id 12 in the bottom
 * sheet.
 */
const rows: Row[] = [
  {
    name: 'Plan de pagos',
    category: 'Facturas y pagos',
    destination: 'payment_plans',
    icon: 'IconCash',
    badge: { id: 1, name: 'Nuevo', badge_type: 'info', enabled: true },
  },
  {
    name: 'Factura digital',
    category: 'Facturas y pagos',
    destination: 'digital_bill',
    icon: 'IconMail',
    filters: { userConditions: [], accountConditions: [{ is_prepaid: false }] },
  },
  {
    name: 'Historial de facturas',
    category: 'Facturas y pagos',
    destination: 'bills_and_payments_history',
    icon: 'IconReceipt',
  },
  {
    name: 'Mis consumos',
    category: 'Consumos',
    destination: 'consumption_history',
    icon: 'IconChartBar',
    filters: { userConditions: [], accountConditions: [{ is_prepaid: false }] },
  },
  { name: 'Reclamos', category: 'Servicio', destination: 'claims', icon: 'IconTool' },
  { name: 'Turnos', category: 'Servicio', destination: 'shifts', icon: 'IconCalendar' },
  { name: 'Oficinas', category: 'Servicio', destination: 'offices', icon: 'IconMapPin' },
  {
    name: 'Simulador',
    category: 'Consumos',
    destination: 'consumption_simulator',
    icon: 'IconCalculator',
    scope: 'consumption',
    filters: { userConditions: [], accountConditions: [{ can_view_simulator: true }] },
  },
  {
    name: 'Proyección',
    category: 'Consumos',
    destination: 'consumption_projection',
    icon: 'IconChartLine',
    description: 'Mirá cuánto vas a consumir hasta el final del período.',
    button_text: 'Proyectar mi consumo',
    scope: 'consumption',
    filters: { userConditions: [], accountConditions: [{ is_prepaid: false }] },
  },
  { name: 'Mis datos', category: 'Usuario', destination: 'user_data', icon: 'IconUser', scope: 'user' },
  {
    name: 'Asociar cuenta',
    category: 'Comercial',
    destination: 'associate_account',
    icon: 'IconCirclePlus',
    scope: 'bottom_sheet',
  },
  {
    name: 'Turnos',
    category: 'Contacto',
    destination: 'shifts',
    icon: 'IconCalendar',
    scope: 'bottom_sheet',
  },
  {
    name: 'Oficinas comerciales',
    category: 'Contacto',
    destination: 'offices',
    icon: 'IconMapPin',
    scope: 'bottom_sheet',
  },
]

/**
 * The row is spread last, so its fields win over the defaults. "Simulador" is the eighth row: it
 * gets id 8 and order 8, and keeps its scope "consumption" instead of "account". Nested objects of
 * a row, such as its filters, are not copied.
 */
const shortcutsPart = definePart('shortcuts', () => ({
  shortcuts: rows.map((row, index): BackendShortcut => ({
    id: index + 1,
    order: index + 1,
    scope: 'account',
    channels: EVERY_CHANNEL,
    destination_params: {},
    enabled: true,
    filters: { userConditions: [], accountConditions: [] },
    badge: null,
    ...row,
  })),
  /** By code. The tenant's layouts show none. */
  carousels: new Map<string, Carousel>([
    [
      '1',
      {
        elements: BANNERS.map(({ redirect_url }, index) => ({
          order: index + 1,
          media_url: `/peers/banners/${index}.svg`,
          redirect_url,
        })),
      },
    ],
  ]),
}))

export function shortcuts({ app, on, state }: Routes) {
  // The client number is accepted, but the answer is the same list for every account.
  on(
    'GET',
    '/api/v1/shortcuts',
    { query: { client_number: 'text?' } },
    () => state.get(shortcutsPart).shortcuts,
  )

  on('GET', '/api/v1/carrousels/:code', {}, ({ params, origin }) => {
    // The code in the address is text, which is why the map has '1' and not 1 as its key.
    const carrousel = state.get(shortcutsPart).carousels.get(params.code)
    if (!carrousel) throw new ApiError(404, 'record_not_found', 'No encontramos ese carrusel.')
    // The elements are copied, because writing the origin into the stored ones would put it there
    // again at the next request. With the origin in front, /peers/banners/0.svg becomes a full
    // address that an image view can load.
    const elements = carrousel.elements.map((one) => ({ ...one, media_url: `${origin}${one.media_url}` }))
    return { carrousel: { ...carrousel, elements } }
  })

  // An index out of range, or one that isn't a number and so becomes NaN, finds no banner and gets
  // the first one instead of an error.
  app.get<{ Params: { index: string } }>('/peers/banners/:index.svg', (request, reply) =>
    raw(reply, 'image/svg+xml', drawBanner(BANNERS[Number(request.params.index)] ?? BANNERS[0])),
  )
}
