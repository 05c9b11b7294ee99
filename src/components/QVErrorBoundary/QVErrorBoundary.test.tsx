/*
 * Mounts the boundary in a stack navigator with content that throws on demand, then presses the
 * fallback's button. With a screen behind, the press must go back; with none, it must reset the
 * boundary and draw the content again.
 */
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { fireEvent, render, screen } from '@testing-library/react-native'
import { View } from 'react-native'
import { Provider } from 'react-redux'
import { QVButton, QVLabel } from '@kit'

import { createAppStore } from '@app/store'

import { QVErrorBoundary } from '.'

/**
 * Read at each render of Content, so a test can mend the content between failure and reset.
 */
let broken = false

function Content() {
  if (broken) throw new Error('This drawing fails')
  return <QVLabel>Contenido</QVLabel>
}

const Stack = createStackNavigator<{ First: undefined; Second: undefined }>()

const draw = (initial: 'First' | 'Second') =>
  render(
    <Provider store={createAppStore()}>
      <NavigationContainer>
        <Stack.Navigator initialRouteName={initial}>
          <Stack.Screen name="First">
            {({ navigation }) => <QVButton onPress={() => navigation.navigate('Second')}>Abrir</QVButton>}
          </Stack.Screen>
          <Stack.Screen name="Second">
            {() => (
              <View>
                <QVErrorBoundary>
                  <Content />
                </QVErrorBoundary>
              </View>
            )}
          </Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  )

// The second test clears the flag, so it is set again before each one. React logs caught errors
// through console.error, which is silenced here.
beforeEach(() => {
  broken = true
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
})
afterEach(() => jest.restoreAllMocks())

it('leads back from a failed screen', async () => {
  draw('First')
  fireEvent.press(screen.getByText('Abrir'))
  fireEvent.press(await screen.findByText('Volver'))
  expect(await screen.findByText('Abrir')).toBeTruthy()
})

it('draws the first screen again, where nothing lies behind it', async () => {
  // Starting at Second leaves one route in the stack, so canGoBack() is false.
  draw('Second')
  const back = await screen.findByText('Volver')
  // Must come before the press: the reset renders Content again, which would otherwise throw once
  // more.
  broken = false
  fireEvent.press(back)
  expect(await screen.findByText('Contenido')).toBeTruthy()
})
