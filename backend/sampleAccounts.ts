/**
 * The supplies of the sample customer, one for each state that screens tell apart, and those that nobody has
 * associated yet.
 */
import type { Calendar } from './dates'

/**
 * The sample accounts use the first and the last of these; none is plainly 'subscribed'.
 */
type Adherence = 'unsubscribed' | 'subscribed' | 'subscribed_from_utility'

/**
 * One supply as the app receives it. The id ties it to its bill plan, debts and projections, while
 * chart_type, smart_meter, is_prepaid and meter_number decide which bills and readings it can
 * have.
 */
export type BackendAccount = {
  id: number
  /**
   * Its last four characters open the external id of each bill, so they have to agree with the ids
   * written in the sample debts.
   */
  client_number: string
  alias: string | null
  relationship: string
  holder_name: string
  address: string
  city: string
  district: string
  latitude: number
  longitude: number
  profile: string
  rate: string
  /**
   * Takes the values that name the rates in consumptionLevels: T1R, T2 and T3.
   */
  normalized_rate: string
  /**
   * T1 bills are numbered in pairs, two settlements for each reading; the other types always have
   * settlement 1.
   */
  chart_type: 'T1' | 'T2' | 'T3'
  is_social_rate: boolean
  subsidy_level: string
  status: string
  status_label: string
  /**
   * Stays 0 on all the sample accounts, even those that owe. The amounts owed are in sampleDebts.
   */
  balance: number
  balance_message: string
  payment_blocked: boolean
  premium: boolean
  /**
   * Makes a T1 supply count in periods of one month instead of two.
   */
  smart_meter: boolean
  depends_on_electricity: boolean
  /**
   * A prepaid supply has no bills at all: sampleBills returns an empty list before it looks for a
   * plan.
   */
  is_prepaid: boolean
  /**
   * Text, because of the leading zeros. While it is null there is no register, and the reading
   * routes answer 404.
   */
  meter_number: string | null
  meter_prepaid_number: string | null
  /**
   * Usually one or none; Consorcio has three.
   */
  service_points_external_ids: string[]
  adherence_to_digital_bill: Adherence
  adherence_to_automatic_debit: Adherence
  suggest_digital_bill_adherence: boolean
  contact_emails: string[]
  groups_names: string[]
  new_notifications: number
  client_document_type: string
  client_document_number: string
  custom_attributes: Record<string, string>
  /**
   * These three permissions can be missing, null or false, which are different answers. Among the
   * samples only Mamá sets them, to false, and the others leave them out.
   */
  can_delegate?: boolean | null
  can_manage_digital_bill?: boolean | null
  can_view_payment_history?: boolean | null
  can_view_simulator: boolean
}

/**
 * A bill still owed. sampleBills looks it up by external_id and takes over its amount, issue date
 * and first expiry; a bill without a debt gets a paid_on instead.
 */
export type BackendDebt = {
  /**
   * The last four characters of the client number and the bill's serial in eight digits:
   * 10-1001002 with serial 303 gives 1002-00000303. If it differs by one character, the bill
   * counts as paid.
   */
  external_id: string
  client_number: string
  amount: number
  /**
   * Equal to the amount in every sample, as none is paid in part.
   */
  balance: number
  balance_details: string | null
  period: string
  period_started_on: string
  period_ended_on: string
  issued_on: string
  /**
   * A moment with its time, whereas issued_on is a plain date.
   */
  first_expiration_on: string
  settlement_number: string
  document_type: string
  document_number: string
  name: string
  status: 'impaga' | 'vencido' | 'pendiente' | 'por vencer' | 'en proceso'
  payable: boolean
  required: boolean
  downloadable: boolean
  payable_by_interbanking: boolean
  has_subconcepts: boolean
  barcode: string
}

/** A supply as the distributor knows it; it becomes an account when a customer associates it. */
export type Supply = {
  /**
   * Not an account number yet: a supply has no id of ours until it is associated.
   */
  client_number: string
  address: string
  city: string
  district: string
  holder_name: string
  category: string
  document_type: 'dni' | 'cuit'
  document_number: string
  /**
   * Never null here, unlike in an account.
   */
  meter_number: string
}

/**
 * What an account has unless it says otherwise. The four omitted fields have no usual value, so
 * the type makes each account give them. It is spread first, so that later fields win. The spread
 * is shallow: accounts that don't set their own arrays share these, so replace an array instead of
 * changing it in place.
 */
export const USUAL_ACCOUNT: Omit<BackendAccount, 'id' | 'client_number' | 'address' | 'holder_name'> = {
  alias: null,
  relationship: 'Titular',
  city: 'Quilmes',
  district: 'Quilmes',
  latitude: -34.7206,
  longitude: -58.2546,
  profile: '3',
  rate: 'T1-R1',
  normalized_rate: 'T1R',
  chart_type: 'T1',
  is_social_rate: false,
  subsidy_level: '',
  status: 'active',
  status_label: 'Activa',
  balance: 0,
  balance_message: 'Estás al día',
  payment_blocked: false,
  premium: false,
  smart_meter: false,
  depends_on_electricity: false,
  is_prepaid: false,
  meter_number: null,
  meter_prepaid_number: null,
  service_points_external_ids: [],
  adherence_to_digital_bill: 'unsubscribed',
  adherence_to_automatic_debit: 'unsubscribed',
  suggest_digital_bill_adherence: false,
  contact_emails: [],
  groups_names: [],
  new_notifications: 0,
  client_document_type: 'dni',
  client_document_number: '28456123',
  custom_attributes: {},
  can_view_simulator: true,
}

/**
 * These ids join the accounts to their plans and debts. Bill ids are built from them as id * 100 +
 * age, so Casa's 30 known bills run from 4100100 to 4100129 and stay clear of Local's, which start
 * at 4100200.
 */
export const CASA = 41001
/**
 * Its three debts are its three newest bills, serials 303 to 301. They expire at 6, -24 and -54
 * days, the same steps of thirty that paid bills follow.
 */
export const LOCAL = 41002
/**
 * Needs no plan of bills, being prepaid.
 */
export const QUINTA = 41003
/**
 * The one account whose projections begin with two earlier readings.
 */
export const MAMA = 41004
export const CONSORCIO = 41005
/**
 * Its newest bill is nine months back, and its list holds six.
 */
export const DEPTO_VIEJO = 41006

/** Belongs to nobody and is in no list: the app brings it along, to be shown with. */
export const demoAccount: BackendAccount = {
  ...USUAL_ACCOUNT,
  id: 29593,
  client_number: '0000029593',
  holder_name: 'Banco de la Ribera SA',
  address: 'Av. del Puerto 1250 Piso 4',
  rate: 'T3',
  normalized_rate: 'T3',
  smart_meter: true,
}

/**
 * A function, so each call builds new account objects and a change to one doesn't reach the next
 * caller's.
 */
export const sampleAccounts = (): BackendAccount[] => [
  {
    ...USUAL_ACCOUNT,
    id: CASA,
    client_number: '10-1001001',
    alias: 'Casa',
    holder_name: 'Lucía Ferreyra',
    address: 'Av. Mitre 1480 2° B',
    meter_number: '00412233001',
    smart_meter: true,
    subsidy_level: 'nivel_2',
    service_points_external_ids: ['SP-1001001'],
    adherence_to_digital_bill: 'subscribed_from_utility',
    contact_emails: ['lucia.ferreyra@example.com'],
  },
  {
    ...USUAL_ACCOUNT,
    id: LOCAL,
    client_number: '10-1001002',
    alias: 'Local',
    holder_name: 'Lucía Ferreyra',
    address: 'Rivadavia 325',
    rate: 'T2',
    normalized_rate: 'T2',
    chart_type: 'T2',
    meter_number: '00412233002',
    service_points_external_ids: ['SP-1001002'],
    balance_message: 'Tenés facturas vencidas',
    suggest_digital_bill_adherence: true,
    groups_names: ['Trabajo'],
    new_notifications: 3,
  },
  {
    ...USUAL_ACCOUNT,
    id: QUINTA,
    client_number: '10-1001003',
    alias: 'Quinta',
    relationship: 'Propietario',
    profile: '2',
    holder_name: 'Lucía Ferreyra',
    address: 'Los Aromos 2250',
    city: 'Ranelagh',
    district: 'Berazategui',
    latitude: -34.7936,
    longitude: -58.2019,
    is_prepaid: true,
    can_view_simulator: false,
    meter_prepaid_number: '04123456789',
  },
  {
    ...USUAL_ACCOUNT,
    id: MAMA,
    client_number: '10-1001004',
    alias: 'Mamá',
    relationship: 'Familiar',
    profile: '0',
    holder_name: 'Marta Susana Gallo',
    address: 'Belgrano 871',
    city: 'Bernal',
    meter_number: '00412233004',
    depends_on_electricity: true,
    service_points_external_ids: ['SP-1001004'],
    balance_message: 'Vence pronto',
    adherence_to_automatic_debit: 'subscribed_from_utility',
    client_document_number: '6114820',
    can_delegate: false,
    can_manage_digital_bill: false,
    can_view_payment_history: false,
  },
  {
    ...USUAL_ACCOUNT,
    id: CONSORCIO,
    client_number: '10-1001005',
    alias: 'Consorcio',
    relationship: 'Representante',
    holder_name: 'Consorcio Edificio Alem 1020',
    address: 'Av. Leandro N. Alem 1020',
    city: 'Ciudad Autonoma de Bs As',
    district: 'Ciudad Autonoma de Bs As',
    latitude: -34.5955,
    longitude: -58.3739,
    rate: 'T3-BT',
    normalized_rate: 'T3',
    chart_type: 'T3',
    smart_meter: true,
    meter_number: '00412233005',
    service_points_external_ids: ['SP-1001005-1', 'SP-1001005-2', 'SP-1001005-3'],
    balance_message: 'Tenés facturas impagas',
    adherence_to_digital_bill: 'subscribed_from_utility',
    contact_emails: ['administracion.alem@example.com', 'lucia.ferreyra@example.com'],
    groups_names: ['Trabajo'],
    client_document_type: 'cuit',
    client_document_number: '30712345671',
  },
  {
    ...USUAL_ACCOUNT,
    id: DEPTO_VIEJO,
    client_number: '10-1001006',
    alias: 'Depto viejo',
    profile: '1',
    holder_name: 'Lucía Ferreyra',
    address: 'Alsina 44 5° A',
    city: 'Avellaneda',
    district: 'Avellaneda',
    latitude: -34.6624,
    longitude: -58.3649,
    meter_number: '00412233006',
    status: 'inactive',
    status_label: 'Servicio dado de baja',
    payment_blocked: true,
  },
]

/**
 * The parts of a debt that vary. Its dates are offsets from today, so the samples never grow old.
 */
type DebtRow = {
  id: string
  amount: number
  /**
   * Written by hand and not derived from the expiry: 'impaga' stands both on a debt that expires
   * in 3 days and on one that did 27 days ago.
   */
  status: BackendDebt['status']
  /** Days from today to the first expiry. */
  expires: number
  /** Months from the current one to the billed one. */
  month: number
}

/**
 * Issue comes 18 days before expiry, so a debt that expires in 6 days was issued 12 days ago. Day
 * 28 exists in every month. The barcode joins the digits of the id and the cents in ten places:
 * 63920 becomes 0006392000. Rounding matters there, since an amount times 100 may not come out
 * whole.
 */
const debt = (calendar: Calendar, client_number: string, row: DebtRow): BackendDebt => ({
  external_id: row.id,
  client_number,
  amount: row.amount,
  balance: row.amount,
  balance_details: null,
  period: calendar.period(row.month),
  period_started_on: calendar.dayOfMonth(row.month, 1),
  period_ended_on: calendar.dayOfMonth(row.month, 28),
  issued_on: calendar.date(row.expires - 18),
  first_expiration_on: calendar.moment(row.expires),
  settlement_number: '1',
  document_type: 'Factura',
  document_number: row.id,
  name: 'Energía eléctrica',
  status: row.status,
  payable: true,
  required: false,
  downloadable: true,
  payable_by_interbanking: false,
  has_subconcepts: false,
  barcode: `0447${row.id.replaceAll(/\D/g, '')}${String(Math.round(row.amount * 100)).padStart(10, '0')}`,
})

/** The newest debt first: customers pay the oldest one before the others. */
export const sampleDebts = (calendar: Calendar): [accountId: number, debts: BackendDebt[]][] => [
  [
    LOCAL,
    [
      { id: '1002-00000303', amount: 63920, status: 'por vencer', expires: 6, month: -1 } as const,
      { id: '1002-00000302', amount: 58920.3, status: 'vencido', expires: -24, month: -2 } as const,
      { id: '1002-00000301', amount: 61480.25, status: 'vencido', expires: -54, month: -3 } as const,
    ].map((row) => debt(calendar, '10-1001002', row)),
  ],
  [
    MAMA,
    [
      debt(calendar, '10-1001004', {
        id: '1004-00000210',
        amount: 23410,
        status: 'por vencer',
        expires: 9,
        month: -1,
      }),
    ],
  ],
  [
    CONSORCIO,
    [
      { id: '1005-00000118', amount: 600000, status: 'impaga', expires: 3, month: -1 } as const,
      { id: '1005-00000117', amount: 650300.1, status: 'impaga', expires: -27, month: -2 } as const,
    ].map((row) => debt(calendar, '10-1001005', row)),
  ],
]

/**
 * Eight streets against five cities: with no common factor, a pair repeats only after 40 places,
 * which is as many as the administrator has. Adding or removing one changes that.
 */
const STREETS = [
  'San Martín',
  'Moreno',
  'Sarmiento',
  'Lavalle',
  'Brandsen',
  'Colón',
  'Andrade',
  'Humberto 1°',
]
/**
 * Each city with its district. The constant type tells the compiler that the first entry exists,
 * so it can serve as a fallback in `place`.
 */
const CITIES = [
  ['Quilmes', 'Quilmes'],
  ['Bernal', 'Quilmes'],
  ['Wilde', 'Avellaneda'],
  ['Ranelagh', 'Berazategui'],
  ['Lanús Oeste', 'Lanús'],
] as const

/** The nth place of a long list: all differ, and some share a street or a city. */
export const place = (index: number) => {
  // Index 9 gives city 4, Lanús Oeste, and street 1, Moreno, at number 163. The number grows by 7
  // each time, so no address comes twice.
  const [city, district] = CITIES[index % CITIES.length] ?? CITIES[0]
  return { address: `${STREETS[index % STREETS.length]} ${100 + index * 7}`, city, district }
}

/** What the association's lookup finds: two supplies of the sample customer, and an administrator's forty. */
export const sampleSupplies = (): Supply[] => [
  {
    client_number: '10-2002001',
    address: 'Castelli 610',
    city: 'Bernal',
    district: 'Quilmes',
    holder_name: 'Lucía Ferreyra',
    category: 'Residencial',
    document_type: 'dni',
    document_number: '28456123',
    meter_number: '00412234001',
  },
  {
    client_number: '10-2002002',
    address: 'Castelli 612 PB',
    city: 'Bernal',
    district: 'Quilmes',
    holder_name: 'Lucía Ferreyra',
    category: 'Comercial',
    document_type: 'dni',
    document_number: '28456123',
    meter_number: '00412234002',
  },
  ...Array.from({ length: 40 }, (_, index): Supply => ({
    ...place(index),
    client_number: `10-30030${String(index + 1).padStart(2, '0')}`,
    holder_name: 'Administración del Sur S.R.L.',
    category: 'Comercial',
    document_type: 'cuit',
    document_number: '30709876546',
    meter_number: `004122350${String(index + 1).padStart(2, '0')}`,
  })),
]
