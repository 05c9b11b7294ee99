import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { fireEvent, render, screen } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'

import { AppTheme } from '@app/components/theme'
import { UtilityConfiguration } from '@app/config'
import { navigationRef } from '@app/navigation/navigationRef'
import { ROUTES } from '@app/navigation/routes'
import { createAppStore } from '@app/store'
import { actionCreators as accountActions } from '@app/store/account/actions'
import type { Account } from '@app/store/account/types'
import { ThemeProvider } from '@kit'

import { EnergyProfile } from './EnergyProfile'
import { KeyboardBinding } from './KeyboardBinding'

const Stack = createStackNavigator()
const Nothing = () => null

function open(Card: ComponentType, facts: Partial<Account>) {
  const store = createAppStore()
  const account = { id: 1, client_number: '10-1', holder_name: 'Lucía', rate: 'T1', ...facts }
  store.dispatch(accountActions.getCurrentAccountSuccess(account))
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <NavigationContainer ref={navigationRef.container}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            <Stack.Screen component={Card} name={ROUTES.Dashboard} />
            <Stack.Screen component={Nothing} name={ROUTES.ConsumptionSimulator} />
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </ThemeProvider>,
  )
}

it.each([
  { can_view_simulator: true, lands: ROUTES.ConsumptionSimulator },
  { can_view_simulator: undefined, lands: ROUTES.Dashboard },
])('opens the simulator only for accounts that have it: $can_view_simulator', ({ lands, ...facts }) => {
  open(EnergyProfile, facts)
  fireEvent.press(screen.getByText('Realizá una simulación de tu consumo'))
  expect(navigationRef.getCurrentRoute()?.name).toBe(lands)
  expect(screen.queryByText(/No contás con permisos/) !== null).toBe(lands === ROUTES.Dashboard)
})

it.each([
  { meter_prepaid_number: '04123456789', offered: false },
  { meter_prepaid_number: '99123456789', offered: true },
  { meter_prepaid_number: null, offered: true },
])('offers to bind the keypad of $meter_prepaid_number: $offered', ({ offered, ...facts }) => {
  const { parameters } = UtilityConfiguration.recharge
  parameters.keyboardBindindMeterRegexp = '^04'
  open(KeyboardBinding, facts)
  parameters.keyboardBindindMeterRegexp = null
  expect(screen.queryByText('Vinculá tu teclado') !== null).toBe(offered)
})
