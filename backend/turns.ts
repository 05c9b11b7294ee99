/** Appointments at the commercial offices, and where the distributor attends. */
import { ApiError, type BackendState, definePart, raw, type Routes } from './core'
import { SAMPLE_USER } from './users'

/**
 * Index, counted from 0, of the time that slotOf reports as unavailable on every day. With the
 * values below, index 2 is 09:00 to 09:30.
 */
const CLOSING = 2
const SLOT_MINUTES = 30
/**
 * Must not exceed 100, because a slot id keeps just two decimal digits for the index within the
 * day.
 */
const SLOTS_A_DAY = 10
/**
 * In minutes since midnight, so 480. Ten slots of 30 minutes add 300, which puts the end of the
 * last one at 780, that is 13:00, in line with the opening hours text.
 */
const OPENS_AT = 8 * 60

const HOURS = 'channel?Lunes a viernes de 8 a 13?Con turno previo'

/**
 * checkSlot and shown look for offices in this list alone, so an office has to be here to be
 * booked. Those that appear only in PLACES, such as 21 and 31, can be displayed on the map of
 * zones but not reserved.
 */
const offices = [
  {
    id: 12,
    utility_id: 1,
    name: 'Quilmes Centro',
    city: 'Quilmes',
    address: 'Rivadavia 325',
    phone: '0800-555-0100',
    order: 1,
    latitude: -34.7203,
    longitude: -58.2546,
    link: 'https://www.kalvexdigital.example/oficinas/quilmes',
    information: HOURS,
    attention_types: ['Presencial', 'Videollamada'],
    hidden_forms: [] as string[],
  },
  {
    id: 14,
    utility_id: 1,
    name: 'Bernal',
    city: 'Bernal',
    address: '9 de Julio 148',
    phone: '0800-555-0100',
    order: 2,
    latitude: -34.7094,
    longitude: -58.2806,
    link: '',
    information: HOURS,
    attention_types: ['Presencial'],
    hidden_forms: ['new_supply'],
  },
]

/**
 * Offices built from offices[0] inherit every field they do not override, such as the city of
 * office 31, and share its attention_types and hidden_forms arrays instead of having copies.
 */
const PLACES = {
  commercial: [
    { name: 'Zona Sur', offices },
    {
      name: 'Zona Oeste',
      offices: [
        {
          ...offices[0],
          id: 21,
          name: 'Morón',
          city: 'Morón',
          address: 'Brown 946',
          latitude: -34.6509,
          longitude: -58.6197,
          link: '',
        },
      ],
    },
  ],
  payment: [
    {
      name: 'Quilmes',
      offices: [
        {
          ...offices[0],
          id: 31,
          name: 'Pago Ágil Alsina',
          address: 'Alsina 76',
          phone: '',
          link: '',
          information: 'Lunes a sábado de 9 a 19',
        },
      ],
    },
  ],
}

/** A day's id tells its office and date, a time's id its day: nothing has to be kept of those that are free. */
const toDayId = (officeId: number, date: string) => officeId * 1e8 + Number(date.replaceAll('-', ''))
/**
 * Undoes toDayId. For 1220250307 the remainder by 1e8 is 20250307, cut after the fourth and sixth
 * digit, and the quotient is office 12. This relies on years of four digits, since a number drops
 * leading zeros.
 */
const readDayId = (dayId: number) => {
  const digits = String(dayId % 1e8)
  return {
    officeId: Math.floor(dayId / 1e8),
    date: `${digits.slice(0, 4)}-${digits.slice(4, 6)}-${digits.slice(6)}`,
  }
}

/**
 * Both halves are padded to two digits: 480 gives 08:00 and 630 gives 10:30.
 */
const clock = (minutes: number) =>
  `${String(Math.floor(minutes / 60)).padStart(2, '0')}:${String(minutes % 60).padStart(2, '0')}`

/**
 * Office, date and time are not stored separately, because all three can be read from slotId. A
 * canceled turn stays in the list with its status changed.
 */
type Turn = {
  id: number
  user_id: number
  status: 'pending' | 'canceled'
  procedure_name: string
  attention_type: string | null
  slotId: number
}

/**
 * Noon in UTC together with getUTCDay keeps the weekday independent of the time zone of the
 * machine. 0 is Sunday and 6 is Saturday.
 */
const isWeekend = (date: string) => [0, 6].includes(new Date(`${date}T12:00:00Z`).getUTCDay())

const turnsPart = definePart('turns', ({ calendar }) => {
  // A weekend covers two days in a row, so one of three consecutive days is a working day and find
  // cannot come back empty. If day 5 is a Saturday, day 7, a Monday, is chosen.
  const day = [5, 6, 7].map((days) => calendar.date(days)).find((date) => !isWeekend(date))!
  return {
    turns: [
      {
        id: 8101,
        user_id: SAMPLE_USER,
        status: 'pending',
        procedure_name: 'Cambio de titularidad',
        attention_type: 'Presencial',
        // The sixth time of the day begins at 10:30.
        slotId: toDayId(12, day) * 100 + 5,
      },
    ] as Turn[],
    /** Times that somebody else has taken. */
    taken: new Set<number>(),
  }
})

/**
 * Slots are worked out from the id on demand. Only what blocks one is stored: the taken set and
 * the pending turns.
 */
function slotOf(state: BackendState, slotId: number) {
  const { taken, turns } = state.get(turnsPart)
  const index = slotId % 100
  // The user is not compared, so a pending turn of any customer blocks the time. Canceled turns do
  // not count, which is how a cancelation frees the slot again.
  const isMine = turns.some((turn) => turn.slotId === slotId && turn.status === 'pending')
  return {
    id: slotId,
    working_day_id: Math.floor(slotId / 100),
    available: index !== CLOSING && !taken.has(slotId) && !isMine,
    total_turns: 1,
    begins_at: clock(OPENS_AT + index * SLOT_MINUTES),
    ends_at: clock(OPENS_AT + (index + 1) * SLOT_MINUTES),
  }
}

/**
 * In the order of getUTCDay, which starts with Sunday at 0. dayOf uses that number as the index.
 */
const DAY_TYPES = ['domingo', 'lunes', 'martes', 'miércoles', 'jueves', 'viernes', 'sábado']

function dayOf({ calendar }: BackendState, officeId: number, date: string) {
  // Dates written as year, month and day with padded zeros sort as text in calendar order. Equal
  // dates are not ahead, so the current day cannot be booked.
  const isAhead = date > calendar.date()
  return {
    id: toDayId(officeId, date),
    day: Number(date.slice(-2)),
    date,
    day_type: DAY_TYPES[new Date(`${date}T12:00:00Z`).getUTCDay()],
    available: isAhead,
    available_turns: isAhead,
  }
}

/**
 * Replaces the bare slotId with the whole slot, plus the office and date read from it. The slot of
 * a pending turn shows as unavailable because that turn itself occupies it.
 */
function shown(state: BackendState, { slotId, ...turn }: Turn) {
  const slot = slotOf(state, slotId)
  const { date, officeId } = readDayId(slot.working_day_id)
  const office = offices.find(({ id }) => id === officeId)
  return {
    ...turn,
    office_name: office?.name,
    office_city: office?.city,
    office_address: office?.address,
    date,
    working_day_slot: slot,
  }
}

/**
 * Has to run before a turn is created or moved. An unknown office, an index beyond the day's
 * slots, a date that is not ahead and an occupied time all give the same 422.
 */
function checkSlot(state: BackendState, slotId: number) {
  const { date, officeId } = readDayId(Math.floor(slotId / 100))
  const exists = offices.some(({ id }) => id === officeId) && slotId % 100 < SLOTS_A_DAY
  if (!exists || date <= state.calendar.date() || !slotOf(state, slotId).available)
    throw new ApiError(422, 'slot_taken', 'Ese horario ya no está disponible. Elegí otro.')
}

/**
 * Shared by booking and changing a turn. Of these fields only the slot, the procedure and the
 * attention type are kept; phone, client number and e-mail are accepted without being stored.
 */
const TURN = {
  working_day_slot_id: 'int',
  procedure_name: 'text',
  phone: 'text?',
  client_number: 'text?',
  email: 'text?',
  attention_type: 'text?',
} as const

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" width="240" height="100" viewBox="0 0 240 100">
<rect width="240" height="100" rx="8" fill="#EBF8FD"/><path d="M60 84V40l60-24 60 24v44z" fill="#C1C7D0"/>
<path d="M76 48h16v14H76zM104 48h32v36h-32zM148 48h16v14h-16z" fill="#FFF"/><path d="M40 84h160v4H40z" fill="#8893A5"/></svg>`

export function turns({ on, state, app }: Routes) {
  const data = () => state.get(turnsPart)
  const findTurn = (userId: number, id: string) => {
    const turn = data().turns.find((one) => one.id === Number(id) && one.user_id === userId)
    // One 404 covers an unknown id, a turn of another customer and one already canceled. The
    // optional chaining also lets the compiler know that turn is defined after this line.
    if (turn?.status !== 'pending') throw new ApiError(404, 'not_found', 'Ese turno ya no existe.')
    return turn
  }

  // Slot ids begin with the office, so the result is ordered by office first and then by date and
  // time. Sorting works on the mapped array and leaves the stored order alone.
  on('GET', '/api/v1/users/turns/', { query: { status: 'text' } }, ({ userId, query }) =>
    data()
      .turns.filter(({ user_id, status }) => user_id === userId && status === query.status)
      .map((turn) => shown(state, turn))
      .sort((one, other) => one.working_day_slot.id - other.working_day_slot.id),
  )

  on(
    'POST',
    '/api/v1/users/turns',
    { body: { ...TURN, document_type: 'text?', document_number: 'text?' } },
    ({ userId, body }) => {
      checkSlot(state, body.working_day_slot_id)
      data().turns.push({
        id: state.nextId(),
        user_id: userId,
        status: 'pending',
        procedure_name: body.procedure_name,
        attention_type: body.attention_type ?? null,
        slotId: body.working_day_slot_id,
      })
    },
  )

  on('PUT', '/api/v1/users/turns/:id', { body: TURN }, ({ userId, params, body }) => {
    const turn = findTurn(userId, params.id)
    // Checked before the first assignment, so a refused slot leaves the turn as it was.
    checkSlot(state, body.working_day_slot_id)
    turn.slotId = body.working_day_slot_id
    turn.procedure_name = body.procedure_name
    turn.attention_type = body.attention_type ?? null
  })

  on('PUT', '/api/v1/users/turns/:id/cancelation', {}, ({ userId, params }) => {
    // Only the status changes. A second cancelation finds no pending turn and gets the 404 of
    // findTurn.
    findTurn(userId, params.id).status = 'canceled'
  })

  on('GET', '/api/v1/turns/offices', { job: true, query: { client_number: 'text' } }, () => offices)

  on(
    'GET',
    '/api/v1/offices/:id/working_days',
    { query: { month: 'int', year: 'int' } },
    ({ params, query: { month, year } }) => {
      const first = `${year}-${String(month).padStart(2, '0')}`
      // The month arrives counted from 1 while Date.UTC counts from 0, so it already points to the
      // following month, and day 0 steps back to the last day of the wanted one. Month 2 of 2024
      // gives 29.
      return Array.from({ length: new Date(Date.UTC(year, month, 0)).getUTCDate() }, (_, index) =>
        dayOf(state, Number(params.id), `${first}-${String(index + 1).padStart(2, '0')}`),
      ).filter(({ date }) => !isWeekend(date))
    },
  )

  // The office comes from the path and the date from day_id, while the slots are built on day_id
  // alone. Both must name the same office for the slots to belong to the day returned.
  on('GET', '/api/v1/offices/:id/working_days/:day_id', {}, ({ params }) => {
    const dayId = Number(params.day_id)
    const { date } = readDayId(dayId)
    return {
      ...dayOf(state, Number(params.id), date),
      working_day_slots: Array.from({ length: SLOTS_A_DAY }, (_, index) =>
        slotOf(state, dayId * 100 + index),
      ),
    }
  })

  // Every category other than payment gets the commercial zones, and the category is echoed as it
  // was sent. Office ids become text here, unlike in the plain office list. Zone ids are
  // positions, so 1 exists in both categories.
  on('GET', '/api/v1/zones', { query: { category: 'text' } }, ({ query, origin }) => {
    const zones = query.category === 'payment' ? PLACES.payment : PLACES.commercial
    return zones.map((zone, index) => ({
      id: String(index + 1),
      order: index + 1,
      name: zone.name,
      offices: zone.offices.map((office) => ({
        ...office,
        id: String(office.id),
        category: query.category,
        image: `${origin}/peers/offices/front.svg`,
        image_description: office.name,
        zone_id: String(index + 1),
      })),
    }))
  })

  app.get('/peers/offices/front.svg', (_request, reply) => raw(reply, 'image/svg+xml', PICTURE))
}
