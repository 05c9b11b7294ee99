/*
 * Runs the address thunks through a complete store, with a test network for the backend and the
 * storage module for the remembered choice. Each call of start builds a new store, while the
 * storage keeps its content within a test, so a second call plays the restart of the app.
 */
import { userConfigStorage } from '@app/services/storage'
import { network } from '@platform/testing/network'

import { createAppStore } from '..'
import { initialState as authState } from '../auth/reducer'
import { actionCreators as addressActions } from './actions'
import { getAddressData } from './place'

const PREMISES = '/api/v1/persons/P1/premises'
const home = {
  premise_external_id: 12,
  address: 'Mitre 1480',
  complete_address: { street: 'Mitre', floor: '2', reference: 'Portón verde' },
}
const work = { premise_external_id: 13, address: 'Alsina 76', complete_address: { street: 'Alsina' } }
const currentUser = { id: 1, email: 'ana@example.com', person_external_id: 'P1' }

const start = async (premises = [home, work]) => {
  network.answerJob('GET', PREMISES, { body: { premises } })
  const store = createAppStore({ auth: { ...authState, currentUser } })
  await store.dispatch(addressActions.getAddresses())
  // A function, so that each check reads the state as it is then.
  const current = () => store.getState().address.currentAddress
  return { store, current }
}

beforeEach(async () => {
  network.reset()
  // This matches no premise id, so a test begins without a remembered choice.
  await userConfigStorage.setCurrentAddress('none')
})

it('begins with the first address, and after that with the one chosen last, of which nothing of the other is left', async () => {
  const first = await start()
  expect(first.current()).toEqual(home)
  await first.store.dispatch(addressActions.updateCurrentAddress(work))
  expect(first.current()).toEqual(work)

  // The new store has no current address and home is first in the list, so only the stored id 13
  // can lead to work.
  const next = await start()
  expect(next.current()).toEqual(work)
})

it('adds an address in parts, which a list that arrives late does not take away, and remembers it', async () => {
  const { current, store } = await start()
  store.dispatch(addressActions.cleanCurrentAddress())
  // Not awaited, so that the next update falls while the list is on its way.
  const loading = store.dispatch(addressActions.getAddresses())
  await store.dispatch(addressActions.updateCurrentAddress({ address: 'Brown 9' }))
  await loading
  // Street and floor come in separate updates to show that nested parts are merged: the street
  // must outlive the floor.
  await store.dispatch(addressActions.updateCurrentAddress({ complete_address: { street: 'Brown' } }))
  await store.dispatch(addressActions.updateCurrentAddress({ complete_address: { floor: '1' } }))
  const built = { address: 'Brown 9', complete_address: { street: 'Brown', floor: '1' } }
  expect(current()).toEqual(built)

  network.answerJob('POST', PREMISES, { body: { premise_external_id: 14, message: 'Lista' } })
  const successCallback = jest.fn()
  await store.dispatch(addressActions.addAddress({ successCallback }))
  expect(network.sent.find(({ method }) => method === 'POST')?.body).toEqual({
    ...built,
    person_external_id: 'P1',
  })
  const saved = { ...built, person_external_id: 'P1', premise_external_id: 14 }
  expect(successCallback).toHaveBeenCalledWith(saved, 'Lista')
  const { current: afterRestart } = await start([home, saved])
  expect(afterRestart()).toEqual(saved)
})

it('sends an empty second area as the backend takes it, and keeps it empty', async () => {
  const { current, store } = await start()
  network.answerJob('PUT', `${PREMISES}/12`, { body: {} })
  await store.dispatch(addressActions.editAddress())
  // The address has no second area, so the placeholder is sent, while its floor goes along
  // unchanged.
  expect(network.sent.find(({ method }) => method === 'PUT')?.body).toMatchObject({
    complete_address: { administrative_area_level_2: '\u0002', floor: '2' },
  })
  expect(current().complete_address).not.toHaveProperty('administrative_area_level_2')
})

it('goes on with the next address when the current one is deleted', async () => {
  const { current, store } = await start()
  network.answerJob('DELETE', `${PREMISES}/12`, { body: {} })
  network.answerJob('GET', PREMISES, { body: { premises: [work] } })
  await store.dispatch(addressActions.deleteAddress(12))
  // The deleted address was the current one, so nothing is left of it. The next list holds only
  // work, and with no stored match its first entry is taken.
  expect(current()).toEqual({})
  await store.dispatch(addressActions.getAddresses())
  expect(current()).toEqual(work)
})

it('reads the parts of a place, also where some are missing', () => {
  // Short and long names differ, so the expectations show which one each part is read from. The
  // leading 'political' matches no key, so the later types must be searched too.
  const part = (type: string, short_name: string) => ({
    types: ['political', type],
    short_name,
    long_name: `${short_name} (entero)`,
  })
  // There is no third level here, so the locality fills it, and the missing street number stays
  // undefined.
  const components = [part('route', 'Av. Mitre'), part('locality', 'Quilmes'), part('country', 'AR')]
  const coordinates = { latitude: -34, longitude: -58 }
  expect(getAddressData({ name: 'Av. Mitre', coordinates, components }, {})).toMatchObject({
    address: 'Av. Mitre',
    complete_address: {
      street: 'Av. Mitre',
      street_number: undefined,
      administrative_area_level_3: 'Quilmes',
      country: 'AR (entero)',
      coordinates,
    },
  })
})
