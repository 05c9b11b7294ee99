/*
 * Checks that two dashboard cards obey the facts of the current account: whether it may open the
 * simulator, and whether its meter number lets the keypad be bound. Each case renders one card as
 * the Dashboard route, then looks at the route reached or at the text shown.
 */
import { fireEvent, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'

import { UtilityConfiguration } from '@app/config'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { Nothing, renderScreens } from '@app/setup/testing'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'

import { EnergyProfile } from './EnergyProfile'
import { KeyboardBinding } from './KeyboardBinding'

/**
 * The facts are spread last, so they win over the defaults. The card itself stands as the
 * Dashboard route, so a press that is refused leaves that route current.
 */
async function open(Card: ComponentType, facts: Partial<Account>) {
  const store = createAppStore()
  const account = { id: 1, client_number: '10-1', holder_name: 'Lucía', rate: 'T1', ...facts }
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  await renderScreens(store, { Dashboard: Card, ConsumptionSimulator: Nothing })
}

it.each([
  { can_view_simulator: true, lands: ROUTES.ConsumptionSimulator },
  { can_view_simulator: undefined, lands: ROUTES.Dashboard },
])('opens the simulator only for accounts that have it: $can_view_simulator', async ({ lands, ...facts }) => {
  await open(EnergyProfile, facts)
  fireEvent.press(screen.getByText('Realizá una simulación de tu consumo'))
  expect(navigationRef.getCurrentRoute()?.name).toBe(lands)
  // The refusal must appear exactly when the route hasn't changed; undefined counts as not
  // permitted.
  expect(screen.queryByText(/No contás con permisos/) !== null).toBe(lands === ROUTES.Dashboard)
})

it.each([
  { meter_prepaid_number: '04123456789', offered: false },
  { meter_prepaid_number: '99123456789', offered: true },
  { meter_prepaid_number: null, offered: true },
])('offers to bind the keypad of $meter_prepaid_number: $offered', async ({ offered, ...facts }) => {
  const { parameters } = UtilityConfiguration.recharge
  // Numbers that match the pattern are left out: '04123456789' begins with 04 and gets no offer,
  // while '99123456789' and a missing number do. The configuration object is shared, so it is
  // changed before the card renders.
  parameters.keyboardBindindMeterRegexp = '^04'
  await open(KeyboardBinding, facts)
  // Put back before the assertion, so that a failed expectation can't leave the pattern behind for
  // later cases.
  parameters.keyboardBindindMeterRegexp = null
  expect(screen.queryByText('Vinculá tu teclado') !== null).toBe(offered)
})
