/** Screens in a unit test, as the app draws them: themed, with a store, and each under its route. */
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render } from '@testing-library/react-native'
import type { ComponentType } from 'react'
import { Provider } from 'react-redux'

import { AppTheme } from '@app/components/theme'
import { navigationRef } from '@app/navigation/navigationRef'
import type { RouteName } from '@app/navigation/routes'
import type { createAppStore } from '@app/store'
import { ThemeProvider } from '@kit'

const Stack = createStackNavigator()

export const Nothing = () => null

type Options = { initialRouteName?: RouteName; params?: object }

/** The first screen opens, unless another one is named; it gets the parameters. */
export async function renderScreens(
  store: ReturnType<typeof createAppStore>,
  screens: Partial<Record<RouteName, ComponentType>>,
  { initialRouteName, params }: Options = {},
) {
  const first = initialRouteName ?? Object.keys(screens)[0]
  render(
    <ThemeProvider theme={AppTheme}>
      <Provider store={store}>
        <NavigationContainer ref={navigationRef.container}>
          <Stack.Navigator initialRouteName={first} screenOptions={{ animation: 'none' }}>
            {Object.entries(screens).map(([name, component]) => (
              <Stack.Screen
                key={name}
                component={component}
                initialParams={name === first ? params : undefined}
                name={name}
              />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </Provider>
    </ThemeProvider>,
  )
  await act(() => navigationRef.waitForNavigationRoot())
}
