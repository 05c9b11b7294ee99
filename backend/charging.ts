/** Charging of electric vehicles. A socket on which a charge was started stays taken. */
import { ApiError, definePart, type Routes } from './core'

type Rates = { type: string; price: number }[]

const TYPE_2 = { code: 'TYPE-2-F', type: 'Tipo 2' }
const CCS_2 = { code: 'CCS2', type: 'CCS 2' }
const CHADEMO = { code: 'CHADEMO', type: 'CHAdeMO' }

const energy = (price: number) => ({ type: 'energy', price })

/**
 * The energy limit follows from the power: 22 gives 22000 and 7.4 gives 7400. The status comes
 * last so that free sockets can leave it out.
 */
const socket = (
  id: number,
  power: number,
  rates: Rates,
  connectors: (typeof TYPE_2)[],
  status = 'available',
) => ({
  id,
  status,
  power,
  max_energy: power * 1000,
  max_time: 90,
  rates,
  connectors,
})

/**
 * A function and not a constant, so each call builds new sockets. Starting a charge writes to
 * their status, and shared objects would carry that change into whatever else used them. The
 * samples also cover the sparse cases: sockets without rates, a place without chargers and one
 * with null opening hours.
 */
const createLocations = () => [
  {
    address: 'Av. Corrientes 3247, Balvanera',
    latitude: -34.6037,
    longitude: -58.4106,
    opening_hours: 'Todos los días, de 8 a 22',
    chargers: [
      {
        id: 'AB-101',
        name: 'Cochera norte',
        sockets: [
          socket(101, 22, [energy(185.5)], [TYPE_2]),
          socket(102, 50, [energy(240), { type: 'flat', price: 500 }], [CCS_2, CHADEMO]),
          socket(103, 7.4, [], [TYPE_2], 'unavailable'),
        ],
      },
      {
        id: 'AB-102',
        name: 'Cochera sur',
        sockets: [socket(111, 22, [energy(185.5)], [TYPE_2], 'unavailable')],
      },
    ],
  },
  {
    address: 'Av. Cabildo 2040, Belgrano',
    latitude: -34.5622,
    longitude: -58.4563,
    opening_hours: 'Las 24 horas',
    chargers: [{ id: 'BE-201', name: 'Estación Belgrano', sockets: [socket(201, 7.4, [], [TYPE_2])] }],
  },
  {
    address: 'Av. Rivadavia 5212, Caballito',
    latitude: -34.6189,
    longitude: -58.4383,
    opening_hours: null,
    chargers: [],
  },
]

const chargingPart = definePart('charging', createLocations)

export function charging({ on, state }: Routes) {
  // Hands out the same objects that a charge session changes, so a socket just taken shows as
  // unavailable in the next listing.
  on('GET', '/api/v1/ev/locations', {}, () => ({ locations: state.get(chargingPart) }))

  on(
    'POST',
    '/api/v1/ev/charge_session',
    { body: { socket_id: 'int', energy_limit: 'num?', time_limit: 'num?', money_limit: 'num?' } },
    ({ body }) => {
      // Flattening copies the arrays but not the sockets in them, so the one found below is the
      // object held in the state.
      const sockets = state
        .get(chargingPart)
        .flatMap(({ chargers }) => chargers.flatMap((one) => one.sockets))
      const chosen = sockets.find(({ id }) => id === body.socket_id)
      // An unknown id leaves chosen undefined, which isn't 'available' either, so it gets the same
      // 422 as a taken socket. Past this line chosen is known to exist.
      if (chosen?.status !== 'available')
        throw new ApiError(422, 'socket_taken', 'Ese conector está ocupado. Elegí otro.')
      // A missing limit counts as 0 and passes. On a socket of power 22, a limit of 22000 is
      // accepted and 22001 is refused.
      if ((body.energy_limit ?? 0) > chosen.max_energy)
        throw new ApiError(422, 'invalid_param', 'Ese conector no entrega tanta energía en una carga.')
      // Comes after both checks, so a refused request leaves the socket free.
      chosen.status = 'unavailable'
      return { message: 'Tu vehículo comenzó a cargar', alert: 'success' }
    },
  )
}
