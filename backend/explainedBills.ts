/**
 * What the bill explainer gets. Small supplies are read every two months and pay that reading in two bills; the
 * others are read and billed every month, with their power. All of it follows from the bills themselves, so that
 * consumptions, readings and amounts add up.
 */
import { type BackendAccount, debtsOf, LOCAL } from './accounts'
import type { BackendState } from './core'
import { type BackendBill, conceptsOf, sampleBills } from './sampleBills'

const DAY = 24 * 60 * 60 * 1000
/** The bills that the comparisons reach back to; the account's list ends earlier. */
const MONTHS_KNOWN = 30
/** The current period, those since the same one a year before, and that one. */
const BIMESTERS_SHOWN = 7
/**
 * The period asked for and the six before it. These don't reach a year back, so explainBill adds
 * that month apart; seven bimesters do reach it, since six steps of two are twelve months.
 */
const MONTHS_SHOWN = 7

const round = (value: number, decimals = 0) => Math.round(value * 10 ** decimals) / 10 ** decimals
const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)

/**
 * Both ends count: 1 June to 30 June are 29 days apart and give 30.
 */
const daysOf = ({ period_started_on, period_ended_on }: BackendBill) =>
  Math.round((Date.parse(period_ended_on) - Date.parse(period_started_on)) / DAY) + 1

/**
 * Decides how many bills make a period, and with that which periods are shown and how consumption
 * is brought back to a month.
 */
const isBimonthly = ({ chart_type }: BackendAccount) => chart_type === 'T1'

type Consumption = { magnitude: string; type?: string; unit: string; value: number; alert_message?: string }
const energy = (value: number, type?: string): Consumption => ({
  magnitude: 'Energía activa',
  ...(type ? { type } : {}),
  unit: 'kWh',
  value,
})

/**
 * Types that aren't listed have no purchased power, and demandOf then gives no entries for them.
 */
const PURCHASED_POWER: Record<string, number | undefined> = { T2: 20, T3: 60 }

/** What is measured of larger supplies besides their energy. The first of them has taken more power than it pays for. */
function demandOf(account: BackendAccount, consumed: number): Consumption[] {
  const purchased = PURCHASED_POWER[account.chart_type]
  if (!purchased) return []
  const isOver = account.id === LOCAL
  // For T2, with 20 kW purchased, the account that exceeds registers 24, which is 4 too many, and
  // the others 17. For T3, with 60, it is 72 against 51. The excess entry appears just in the
  // first case.
  const registered = isOver ? purchased * 1.2 : purchased * 0.85
  const total = (magnitude: string, unit: string, value: number, alert_message?: string): Consumption => ({
    magnitude,
    type: 'total',
    unit,
    value,
    ...(alert_message ? { alert_message } : {}),
  })
  return [
    total('Energía reactiva', 'kVArh', round(consumed * 0.32)),
    account.chart_type === 'T2' ? total('Coseno fi', '', 0.95) : total('Tangente fi', '', 0.32),
    total('Potencia convenida', 'kW', purchased),
    total('Potencia registrada', 'kW', registered),
    ...(isOver
      ? [
          total(
            'Potencia excedida',
            'kW',
            registered - purchased,
            'Usaste más potencia que la contratada: el excedente tiene recargo.',
          ),
        ]
      : []),
  ]
}

/** A period of one or two bills, the newest first. */
function periodOf(
  account: BackendAccount,
  bills: BackendBill[],
  yearBefore: BackendBill[],
  billed: BackendBill | undefined,
) {
  const [newest] = bills
  const oldest = bills.at(-1)
  // The caller drops incomplete periods, so this isn't expected to happen; it also tells the
  // compiler that both bills exist.
  if (!newest || !oldest) throw new Error('A period has a bill')
  const consumed = sum(bills.map(({ consumption }) => consumption))
  const consumedBefore = sum(yearBefore.map(({ consumption }) => consumption))
  const days = sum(bills.map(daysOf))
  const month = Number(newest.period.slice(4))
  // Numbered from the oldest, so in a bimester the earlier bill is settlement 1. toReversed makes
  // a copy, so `bills` keeps its newest-first order for what follows.
  const settlements = bills.toReversed().map((bill, index) => ({
    number: index + 1,
    days: daysOf(bill),
    issued_on: bill.issued_on,
    consumptions: [energy(bill.consumption)],
  }))
  // Compares the objects themselves, so `billed` has to come from the same array as `bills`; an
  // equal copy would match nothing. In periods other than the one asked for, the newest bill
  // counts as the current settlement. The index is that of the reversed list, as in `settlements`.
  const isBilled = (_: unknown, index: number) => bills.toReversed()[index] === (billed ?? newest)

  // Month 8 is number 4 in a bimester and 8 for a monthly period. 300 kWh against 400 a year
  // before is a saving of 25 percent, and 500 would give -25. Without consumption a year before
  // the percentage is left out, which also avoids dividing by zero. The total goes first among the
  // consumptions because explainBill reads it from there.
  return {
    current: billed !== undefined,
    number: String(bills.length > 1 ? Math.ceil(month / 2) : month),
    year: newest.period.slice(0, 4),
    issued_on: (billed ?? newest).issued_on,
    additional_information: consumedBefore
      ? { savings_percentage: round((1 - consumed / consumedBefore) * 100) }
      : {},
    consumptions: [
      energy(consumed, 'total'),
      energy(round(consumed / days, 1), 'diario'),
      ...demandOf(account, consumed),
    ],
    settlements: {
      periodicity: bills.length > 1 ? 'BIMESTRAL' : 'MENSUAL',
      total_settlements: bills.length,
      total_settlements_days: days,
      start_date: oldest.period_started_on,
      end_date: newest.period_ended_on,
      current: settlements.find(isBilled),
      remaining: settlements.filter((one, index) => !isBilled(one, index)),
    },
  }
}

/**
 * What the meter read before the oldest known bill; readings grow from here.
 */
const METER_START = 12000
/** By calendar month, in the province of Buenos Aires. */
const TEMPERATURES = [24.6, 23.5, 21.4, 17.6, 14.2, 11.3, 10.7, 12.8, 14.6, 17.5, 20.4, 23.1]
/**
 * A month that isn't 1 to 12, or isn't a number, gets 18.
 */
const temperatureOf = (month: number) => TEMPERATURES[month - 1] ?? 18

/**
 * Finds the bill in a longer generated history, groups that history into periods, and draws
 * readings, comparisons and category from the same figures. The bill has to be one that
 * sampleBills makes for this account, since it is looked up there by its id.
 */
export function explainBill(state: BackendState, account: BackendAccount, bill: BackendBill) {
  const size = isBimonthly(account) ? 2 : 1
  const known = sampleBills(state.calendar, account, MONTHS_KNOWN)
  const index = known.findIndex(({ external_id }) => external_id === bill.external_id)
  // Start of the period that holds the bill. With two bills a period, bill 5 gives 5 - 1 = 4, so
  // bills 4 and 5 go together; with one, it is the index itself. Pairs are counted from the newest
  // bill.
  const first = index - (index % size)
  const billsFrom = (from: number) => known.slice(from, from + size)
  // Positions where the periods begin. From 0, a bimonthly account gives 0, 2, 4 and so on to 12,
  // and a monthly one gives 0 to 6 and then 12.
  const shown = isBimonthly(account)
    ? Array.from({ length: BIMESTERS_SHOWN }, (_, place) => first + place * size)
    : [...Array.from({ length: MONTHS_SHOWN }, (_, place) => first + place), first + 12]
  // Periods that run past the known history are dropped: for a monthly bill at 18, the one that
  // would begin at 30 has no bill. The year before may be missing without dropping the period,
  // which then has no savings. The bill is passed as known[index], not as `bill`, because periodOf
  // compares objects.
  const periods = shown
    .filter((from) => billsFrom(from).length === size)
    .map((from) =>
      periodOf(account, billsFrom(from), billsFrom(from + 12), from === first ? known[index] : undefined),
    )

  // The first start is the bill's own period, so the first entry is the one being explained.
  const [current] = periods
  const month = Number(billsFrom(first)[0]?.period.slice(4))
  const concepts = conceptsOf(bill, Boolean(account.subsidy_level))
  // Looks at the whole account's debts, not just this bill. Dates written year first compare
  // correctly as text, and a debt that expires today isn't overdue yet.
  const overdue = debtsOf(state, account.id).some(
    (debt) => debt.first_expiration_on.slice(0, 10) < state.calendar.date(),
  )
  // The first consumption of a period is its total energy; changing that order in periodOf would
  // break the readings and the category.
  const consumed = current?.consumptions[0]?.value ?? 0
  // Adds this period and all the older known ones. If the older ones sum 5000 and this one is 300,
  // the meter ends at 17300 and began at 17000, which is also where the period before it ended.
  const reading = METER_START + sum(known.slice(first).map(({ consumption }) => consumption))

  // The charges rely on the order of the first concept's lines: the first is taken as the fixed
  // charge and the others as variable. The start reading is the end one less the period's
  // consumption, so the two differ by exactly what was consumed.
  return {
    bill_type: 'B',
    bill_number: bill.document_number,
    meter_number: account.meter_number ?? '',
    debt_status_label: overdue ? 'Con deuda pendiente' : 'Sin deuda',
    warning: overdue,
    expirations: [
      { number: 1, date: bill.first_expiration_on.slice(0, 10), amount: bill.amount },
      { number: 2, date: bill.second_expiration_on.slice(0, 10), amount: bill.amount },
    ],
    periods,
    client: {
      holder_name: account.holder_name,
      client_number: account.client_number,
      account_address: `${account.address}, ${account.city}`,
      postal_address: `${account.address}, ${account.city}`,
      city: account.city,
      district: account.district,
      adherence_to_digital_bill: account.contact_emails.length > 0,
      email_digital_bill: account.contact_emails[0] ?? '',
      iva_condition: account.client_document_type === 'cuit' ? 'Responsable inscripto' : 'Consumidor final',
      ...(isBimonthly(account)
        ? {}
        : { transformation_center: 'Cámara 4471', feeder_line: 'Subestación Quilmes / 12' }),
      ...(account.id === LOCAL && overdue ? { delinquency: { title: 'Cuenta en mora' } } : {}),
      rate: {
        purchased: account.chart_type,
        category: categoryOf(account, consumed),
        description:
          account.chart_type === 'T1' ? 'Pequeñas demandas, uso residencial' : 'Medianas y grandes demandas',
        charges: (concepts[0]?.lines ?? []).map(({ amount }, position) => ({
          concept: position === 0 ? 'cargo fijo' : 'cargo variable',
          amount,
        })),
      },
    },
    particular_conditions: overdue
      ? ['Tenés facturas vencidas de períodos anteriores.', 'El pago fuera de término genera intereses.']
      : [],
    reading_periods: [
      { moment: 'inicio', date: current?.settlements.start_date ?? '', value: reading - consumed },
      { moment: 'fin', date: current?.settlements.end_date ?? '', value: reading },
    ].map(({ moment, date, value }) => ({
      moment,
      date,
      type: account.smart_meter ? 'Telemedición' : 'Real',
      records: [{ unit: 'kWh', magnitude: 'Energía activa', value }],
    })),
    detail: { total_amount: bill.amount, concepts },
    current_period_avg_temperature: temperatureOf(month),
    previous_period_avg_temperature: round(temperatureOf(month) + 0.9, 1),
    reiteration: false,
  }
}

/**
 * Both ends belong to the range; null means that it has no upper limit.
 */
type Category = { name: string; color: string; range: [from: number, to: number | null] }

/** By the consumption of a month, as bills charge it. */
const SMALL_DEMAND_STAGES: Category[][] = [
  [{ name: 'R1', color: '#4A8D83', range: [0, 150] }],
  [
    { name: 'R2', color: '#A86600', range: [151, 325] },
    { name: 'R3', color: '#8A5200', range: [326, 500] },
  ],
  [{ name: 'R4', color: '#B23A2E', range: [501, null] }],
]

/**
 * T1 accounts get the table above; any other gets a single stage named after its own rate, open at
 * the top.
 */
export function rateStagesOf(account: BackendAccount) {
  const whole: Category = { name: account.rate, color: '#1B444F', range: [0, null] }
  const stages = account.chart_type === 'T1' ? SMALL_DEMAND_STAGES : [[whole]]
  // A group spans from its first category to its last, so the second goes from 151 to 500. The
  // category number is what follows the first letter, 3 for R3; where that isn't a number, or is
  // 0, it is 1.
  return stages.map((categories, index) => ({
    group: index + 1,
    range: [categories[0]?.range[0], categories.at(-1)?.range[1]],
    unit: 'kWh',
    sub_rate_stages: categories.map((one) => ({ category: Number(one.name.slice(1)) || 1, ...one })),
  }))
}

/** The stage that a month of the period's consumption falls into. */
function categoryOf(account: BackendAccount, consumed: number): string {
  // Larger supplies have no stages by consumption: their category is the piece after the first
  // hyphen of the rate, or empty when there is none.
  if (account.chart_type !== 'T1') return account.rate.split('-')[1] ?? ''
  // T1 periods hold two bills while the stages are for one month, so 640 kWh count as 320 and fall
  // into R2.
  const monthly = consumed / 2
  const stages = rateStagesOf(account).flatMap(({ sub_rate_stages }) => sub_rate_stages)
  // Takes the first stage whose top isn't passed, so the stages have to stay in rising order.
  // Lower ends aren't compared, which leaves no gap between stages: 651 kWh are 325.5 a month and
  // give R3.
  return stages.find(({ range }) => !range[1] || monthly <= range[1])?.name ?? ''
}

/** The printed bill as a drawing, with the part that a page of the glossary is about. */
const glossaryPage = (top: number, height: number) => {
  // Eleven bars that stand for the text, 30 apart from 96 to 396; every third one is shorter.
  const lines = Array.from(
    { length: 11 },
    (_, line) =>
      `<rect x="24" y="${96 + line * 30}" width="${line % 3 === 2 ? 150 : 250}" height="8" rx="4" fill="#C1C7D0"/>`,
  )
  // The marked area is drawn last so that it lies over the bars, with a fill clear enough to let
  // them show through.
  const drawing = `<svg xmlns="http://www.w3.org/2000/svg" width="320" height="440"><rect width="320" height="440" rx="12" fill="#fff" stroke="#E4E6EA" stroke-width="2"/><rect x="24" y="24" width="90" height="28" rx="6" fill="#1B444F"/>${lines.join('')}<rect x="12" y="${top}" width="296" height="${height}" rx="8" fill="#0D675922" stroke="#0D6759" stroke-width="3"/></svg>`
  // The image travels inside the answer, so it needs no address of its own. Base64 keeps the
  // drawing's quotes and # signs from breaking the data address.
  return `data:image/svg+xml;base64,${Buffer.from(drawing).toString('base64')}`
}

/**
 * Each section's page_id has to match the id of a page above. The two marked areas meet without
 * overlapping: the first begins at 82 and is 90 high, so it ends at 172, where the second begins.
 */
export const GLOSSARY = {
  pages: [
    { id: 1, image: glossaryPage(82, 90) },
    { id: 2, image: glossaryPage(172, 120) },
  ],
  sections: [
    {
      title: 'Cargo fijo',
      description: 'Es lo que pagás por tener el servicio disponible, **consumas o no**.',
      page_id: 1,
    },
    {
      title: 'Cargo variable',
      description: 'Es el precio de cada **kWh** por lo que consumiste en el período.',
      page_id: 1,
    },
    {
      title: 'Impuestos y tasas',
      description: 'Tributos que recaudamos por ley:\n- IVA\n- Contribución provincial\n- Tasa municipal',
      page_id: 2,
    },
  ],
}
