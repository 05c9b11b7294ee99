/*
 * Runs the clean-stack helpers and the shared navigation ref against a real navigator. The tree
 * has the shape that the helpers build: a root stack whose home route holds the tabs. Each test
 * renders its own container and waits for the navigation root before it asserts. The ref is shared
 * by the whole module, so the first two tests unmount their tree to leave it detached.
 */
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { NavigationContainer } from '@react-navigation/native'
import { createStackNavigator } from '@react-navigation/stack'
import { act, render } from '@testing-library/react-native'

import { goToDashboardWithCleanStack, navigateWithCleanStack } from './cleanStack'
import { navigationRef } from './navigationRef'
import { ROUTES } from './routes'

const Stack = createStackNavigator()
const Tabs = createBottomTabNavigator()
const Nothing = () => null

const Home = () => (
  <Tabs.Navigator>
    <Tabs.Screen name={ROUTES.Dashboard} component={Nothing} />
    <Tabs.Screen name={ROUTES.Orders} component={Nothing} />
  </Tabs.Navigator>
)

const App = () => (
  <NavigationContainer ref={navigationRef.container}>
    <Stack.Navigator>
      <Stack.Screen name={ROUTES.AuthWelcome} component={Nothing} />
      <Stack.Screen name={ROUTES.Home} component={Home} />
      <Stack.Screen name={ROUTES.FormsResponses} component={Nothing} />
    </Stack.Navigator>
  </NavigationContainer>
)

/**
 * Names only the root stack's routes. A tab inside the home route does not appear here, so the
 * tests read it through `current`.
 */
const history = () => navigationRef.getRootState()?.routes.map(({ name }) => name)
const current = () => navigationRef.getCurrentRoute()

it('does what was asked while there was no container, each time it comes back', async () => {
  // Nothing is mounted yet, so the request has to be held until `App` is ready. If it were
  // dropped, the stack would open on its first screen, `AuthWelcome`.
  navigationRef.navigate(ROUTES.FormsResponses, { type: 'claim' })
  const first = render(<App />)
  await act(() => navigationRef.waitForNavigationRoot())
  expect(current()).toMatchObject({ name: ROUTES.FormsResponses, params: { type: 'claim' } })

  first.unmount()
  expect(navigationRef.getCurrentRoute()).toBeUndefined()
  // The second round proves that requests are held again after an unmount, here for a tab nested
  // inside the home route.
  navigationRef.navigate({ name: ROUTES.Orders })
  const second = render(<App />)
  await act(() => navigationRef.waitForNavigationRoot())
  expect(current()?.name).toBe(ROUTES.Orders)
  second.unmount()
})

it('goes back to a screen that is open already', async () => {
  const { unmount } = render(<App />)
  await act(() => navigationRef.waitForNavigationRoot())
  act(() => navigationRef.navigate(ROUTES.FormsResponses))
  act(() => navigationRef.navigate(ROUTES.AuthWelcome, { previousEmail: true }))
  expect([history(), current()?.params]).toEqual([[ROUTES.AuthWelcome], { previousEmail: true }])
  unmount()
})

it('ends flows without a way back into them', async () => {
  render(<App />)
  await act(() => navigationRef.waitForNavigationRoot())

  act(() => goToDashboardWithCleanStack(navigationRef))
  expect([history(), current()?.name]).toEqual([[ROUTES.Home], ROUTES.Dashboard])

  act(() => goToDashboardWithCleanStack(navigationRef, { name: ROUTES.Orders, params: { a: 1 } }))
  expect([history(), current()]).toEqual([
    [ROUTES.Home],
    expect.objectContaining({ name: ROUTES.Orders, params: { a: 1 } }),
  ])

  const claims = { navigation: navigationRef, routeName: ROUTES.FormsResponses, params: { type: 'claim' } }
  // Without home the reset holds one route at index 0. With it, below, there are two and index 1
  // is active, so going back lands on the dashboard.
  act(() => navigateWithCleanStack({ ...claims, homeRouteEnabled: false }))
  expect(history()).toEqual([ROUTES.FormsResponses])

  act(() => navigateWithCleanStack(claims))
  expect(history()).toEqual([ROUTES.Home, ROUTES.FormsResponses])
  act(() => navigationRef.goBack())
  expect(current()).toMatchObject({ name: ROUTES.Dashboard, params: { forceNotShowAccountList: true } })
})
