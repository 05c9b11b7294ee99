/*
 * Runs the location actions against a real store and a faked network. The first tests cover
 * starting a charge, which must not be sent twice and may end without a known outcome. The last
 * one follows the chosen socket while the locations are read again.
 */
import type { ErrorValue } from '@common/errors'
import { type Answer, network } from '@platform/testing/network'

import { createAppStore } from '..'
import { isUnconfirmed } from '../messages'
import { actionCreators } from './actions'
import { filterChargers } from './selection'

const SESSION = '/api/v1/ev/charge_session'
const LOCATIONS = '/api/v1/ev/locations'

const socket = (id: number, status = 'available') => ({
  id,
  status,
  power: 22,
  max_energy: 22000,
  max_time: 90,
})
/**
 * Only socket 1 takes the given status; socket 2 is always unavailable.
 */
const place = (status?: string) => ({
  address: 'Alsina 76',
  latitude: -34.7,
  longitude: -58.2,
  chargers: [{ id: 'A', name: 'Norte', sockets: [socket(1, status), socket(2, 'unavailable')] }],
})
const charge = { socketId: 1, energyLimit: 5000 }

beforeEach(() => network.reset())

it('starts one charge however often it is asked while the first is under way', async () => {
  let answer: (value: Answer) => void = () => {}
  // The promise hands its resolve to answer, so the first request stays open until the test calls
  // it.
  network.answer('POST', SESSION, () => new Promise((resolve) => (answer = resolve)))
  const store = createAppStore()
  const onAnswer = jest.fn()
  const first = store.dispatch(actionCreators.startCharge(charge, { onAnswer }))
  // This await ends while the first request still hangs, which shows that the second call doesn't
  // wait for it.
  await store.dispatch(actionCreators.startCharge(charge, { onAnswer }))
  answer({ body: {} })
  await first

  expect(network.sent.map(({ body }) => body)).toEqual([{ energy_limit: 5000, socket_id: 1 }])
  expect(onAnswer).toHaveBeenCalledTimes(1)
  expect(store.getState().snackbar.message).toBe('Su transacción fue procesada exitosamente')
})

// A 422 is a clear refusal. After a 504, a timeout or a lost connection the charge may have
// started.
it.each<[Answer, boolean]>([
  [{ status: 422, body: { errors: [{ message: 'Ocupado' }] } }, false],
  [{ status: 504 }, true],
  ['timeout', true],
  ['offline', true],
])('tells after %j whether a charge may run all the same: %s', async (answer, isUncertain) => {
  network.answer('POST', SESSION, answer)
  const store = createAppStore()
  let error: ErrorValue | undefined
  const onAnswer = (outcome: { error?: ErrorValue }) => void ({ error } = outcome)
  await store.dispatch(actionCreators.startCharge(charge, { onAnswer }))
  expect(error && isUnconfirmed(error)).toBe(isUncertain)
  // However it ended, the loading flag is down again, so another attempt is possible.
  expect(store.getState().locations).toMatchObject({ startCharge: null, startChargeLoading: false })
})

it('keeps the choice true when the places are read again, and gives it up with the place', async () => {
  const store = createAppStore()
  store.dispatch(actionCreators.setActiveLocation(place()))
  store.dispatch(actionCreators.setActiveSocket(socket(1)))
  network.answer('GET', LOCATIONS, { body: { locations: [place()] } })
  expect(await store.dispatch(actionCreators.checkActiveSocket())).toBe('free')

  // A failed read proves nothing about the socket: the check gives undefined, and the choice
  // stays.
  network.answer('GET', LOCATIONS, 'offline')
  expect(await store.dispatch(actionCreators.checkActiveSocket())).toBeUndefined()
  expect(store.getState().locations.activeSocket).toEqual(socket(1))

  // Now socket 1 has become unavailable, so the choice is dropped.
  network.answer('GET', LOCATIONS, { body: { locations: [place('unavailable')] } })
  expect(await store.dispatch(actionCreators.checkActiveSocket())).toBe('taken')
  // The active location was renewed as well: with both sockets unavailable, no charger passes the
  // filter.
  expect(filterChargers(store.getState().locations.activeLocation?.chargers, 'available')).toEqual([])

  // Called without a location, it clears the place and the socket together.
  store.dispatch(actionCreators.setActiveLocation())
  expect(store.getState().locations).toMatchObject({ activeLocation: null, activeSocket: null })
})
