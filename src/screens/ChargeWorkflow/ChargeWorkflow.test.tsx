/*
 * Checks how typed energy is read, and how the workflow opens depending on the number of free
 * sockets. The second part renders the real component on a real store, so the selection, the
 * reducers and the steps are exercised together.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'

import { createAppStore } from '@app/store'
import { actionCreators } from '@app/store/locations/actions'

import { normalizeEnergy } from './energy'
import { ChargeWorkflow } from '.'

// The limit is 22000 Wh: "22" meets it exactly and passes, "22.001" makes 22001 and doesn't. "-5"
// and "1e1" are numbers to JavaScript, but the pattern refuses them.
it.each([
  ['12.5', 12500],
  ['12,5', 12500],
  ['12,', 12000],
  ['', 0],
  ['.', 0],
  ['22', 22000],
  ['22.001', undefined],
  ['-5', undefined],
  ['1e1', undefined],
])('reads "%s" kWh as %s Wh', (text, energy) => expect(normalizeEnergy(text, 22000)).toBe(energy))

/**
 * The id is part of the connector's text, so that a test can find one given socket on the screen.
 */
const socket = (id: number, status: string) => ({
  id,
  status,
  power: 22,
  max_energy: 22000,
  max_time: 90,
  connectors: [{ code: 'CCS2', type: `Conector ${id}` }],
})

/**
 * Ids follow the order of the statuses and start at 1. The charger must be in the store before the
 * render, because the workflow looks for a single free socket when it mounts.
 */
const open = (...statuses: string[]) => {
  const store = createAppStore()
  const sockets = statuses.map((status, index) => socket(index + 1, status))
  store.dispatch(actionCreators.setActiveCharger({ id: 'A', name: 'Norte', sockets }))
  render(
    <Provider store={store}>
      <ChargeWorkflow />
    </Provider>,
  )
  return store
}

it('takes the only free socket by itself, and asks when there are more', () => {
  const store = open('unavailable', 'available')
  expect(screen.getByText('Conectá el cargador a tu vehículo')).toBeOnTheScreen()
  expect(store.getState().locations.activeSocket?.id).toBe(2)
  screen.unmount()

  open('available', 'unavailable', 'available')
  expect(screen.getByRole('button', { name: 'Continuar' })).toBeDisabled()
  // Socket 2 is unavailable and so isn't listed.
  expect(screen.queryByText('Conector 2')).toBeNull()
  fireEvent.press(screen.getByText('Conector 3'))
  expect(screen.getByRole('button', { name: 'Continuar' })).toBeEnabled()
  // A second press on the chosen socket gives it up again.
  fireEvent.press(screen.getByText('Conector 3'))
  expect(screen.getByRole('button', { name: 'Continuar' })).toBeDisabled()
  screen.unmount()

  open('unavailable')
  expect(screen.getByText('No hay cargadores para mostrar')).toBeOnTheScreen()
})
